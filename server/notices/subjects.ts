/*
 * Makes up the text, pictures and clip of a village notice from a time and a number. The number
 * `at` settles the subject, the languages, whether there is a clip and whether there are pictures,
 * each by its own remainder, so the mixtures vary along a series. For 13 that is the second
 * subject, Chinese only, with a clip and one to three pictures.
 */
import { Chance } from '../common/chance'
import type { Files } from '../files/files'
import type { Part, Parts } from './parts'

type Words = [title: string, content: string]

/** What the administrator of a village writes about, month by month. */
const subjects: { cn: Words; mn: Words; photo: string }[] = [
  {
    cn: ['月防疫通知', '兽医站本周给牛羊打疫苗，请把牲畜留在棚圈，并带上防疫证。'],
    mn: ['ᠸᠠᠺᠼᠢᠨ ᠲᠠᠷᠢᠬᠤ ᠮᠡᠳᠡᠭᠳᠡᠯ', 'ᠡᠨᠡ ᠳᠣᠯᠣᠭᠠᠨ ᠬᠣᠨᠣᠭ ᠲᠤ ᠦᠬᠡᠷ ᠬᠣᠨᠢ ᠳᠤ ᠸᠠᠺᠼᠢᠨ ᠲᠠᠷᠢᠨ᠎ᠠ᠃'],
    photo: 'vet',
  },
  {
    cn: ['月水井维修通知', '东边的水井要修两天，请提前给牲畜饮水。'],
    mn: ['ᠬᠤᠳᠳᠤᠭ ᠵᠠᠰᠠᠬᠤ ᠮᠡᠳᠡᠭᠳᠡᠯ', 'ᠬᠤᠳᠳᠤᠭ ᠢ ᠬᠣᠶᠠᠷ ᠡᠳᠦᠷ ᠵᠠᠰᠠᠨ᠎ᠠ᠂ ᠮᠠᠯ ᠢᠶᠠᠨ ᠤᠷᠢᠳᠠ ᠤᠰᠤᠯᠠᠭᠠᠷᠠᠢ᠃'],
    photo: 'water',
  },
  {
    cn: ['月牲畜保险登记', '请到嘎查村办公室登记牲畜头数，并交保险费。'],
    mn: ['ᠮᠠᠯ ᠤᠨ ᠳᠠᠭᠠᠳᠬᠠᠯ', 'ᠮᠠᠯ ᠤᠨ ᠲᠣᠭ᠎ᠠ ᠪᠠᠨ ᠪᠦᠷᠢᠳᠬᠡᠭᠦᠯᠦᠭᠡᠷᠡᠢ᠃'],
    photo: 'cows',
  },
  {
    cn: ['月天气提醒', '明后两天降温，有大风，请把牲畜赶回棚圈，备好草料。'],
    mn: ['ᠴᠠᠭ ᠠᠭᠤᠷ ᠤᠨ ᠮᠡᠳᠡᠭᠳᠡᠯ', 'ᠮᠠᠷᠭᠠᠰᠢ ᠶᠡᠬᠡ ᠰᠠᠯᠬᠢ ᠲᠠᠢ᠂ ᠮᠠᠯ ᠢᠶᠠᠨ ᠬᠠᠰᠢᠶᠠᠨ ᠳᠤ ᠣᠷᠣᠭᠤᠯᠤᠭᠠᠷᠠᠢ᠃'],
    photo: 'winter',
  },
  {
    cn: ['月饲草分配名单', '各户的饲草数量如下，有意见请在公示期内提出。'],
    mn: ['ᠡᠪᠡᠰᠦ ᠬᠤᠪᠢᠶᠠᠷᠢᠯᠠᠬᠤ ᠮᠡᠳᠡᠭᠳᠡᠯ', 'ᠡᠷᠦᠬᠡ ᠪᠦᠷᠢ ᠶᠢᠨ ᠡᠪᠡᠰᠦᠨ ᠦ ᠲᠣᠭ᠎ᠠ ᠶᠢ ᠦᠵᠡᠭᠡᠷᠡᠢ᠃'],
    photo: 'hay',
  },
  {
    cn: ['月草场使用安排', '夏季草场从下周开始放牧，西边的草场休牧到月底。'],
    mn: ['ᠪᠡᠯᠴᠢᠭᠡᠷ ᠠᠰᠢᠭᠯᠠᠬᠤ ᠮᠡᠳᠡᠭᠳᠡᠯ', 'ᠢᠷᠡᠬᠦ ᠳᠣᠯᠣᠭᠠᠨ ᠬᠣᠨᠣᠭ ᠠᠴᠠ ᠵᠤᠨ ᠤ ᠪᠡᠯᠴᠢᠭᠡᠷ ᠲᠦ ᠪᠡᠯᠴᠢᠭᠡᠨ᠎ᠡ᠃'],
    photo: 'pasture',
  },
]

/**
 * The pictures stand apart from the parts, because callers store them under different names:
 * `fileList` for a notice, `images` for an announcement.
 */
interface Written extends Parts {
  photos: number[]
}

/** A text for the village that was written at this time: some in one language only, some with pictures and a clip. */
export function writtenAt(time: number, at: number, files: Files, languages?: (keyof Parts)[]): Written {
  const chance = new Chance(at * 131 + 7)
  const { cn, mn, photo } = subjects[at % subjects.length]!
  // `getMonth` counts from 0. The Chinese titles begin with the word for month, so the number goes
  // right before them: 12 gives "12月防疫通知".
  const month = new Date(time).getMonth() + 1
  const voiceId = at % 4 === 1 ? files.picture('clips/greeting.wav', 'audio') : null
  // Languages that are passed in win. Otherwise a remainder of 3 by five means Chinese only, 4
  // Mongolian only, and the rest both.
  const inLanguages = languages ?? ((at % 5 === 3 && ['cn']) || (at % 5 === 4 && ['mn']) || ['cn', 'mn'])
  const part = ([title, content]: Words, before = ''): Part => ({ title: before + title, content, voiceId })
  return {
    ...(inLanguages.includes('cn') && { cn: part(cn, `${month}`) }),
    ...(inLanguages.includes('mn') && { mn: part(mn) }),
    photos: Array.from({ length: at % 3 ? chance.between(1, 3) : 0 }, (_, i) => files.picture(`photos/${photo}-${i + 1}.webp`)),
  }
}
