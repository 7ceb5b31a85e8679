/*
 * Makes the diary entries that the world starts with. Each row of a compact table becomes a note,
 * with picture names exchanged for file ids and days ago for a time in milliseconds.
 */
import { day } from '../common/time'
import type { Files } from '../files/files'

/** One entry of somebody's diary. */
export interface Note {
  id: number
  userId: number
  /** 0 Chinese, 1 Mongolian */
  language: 0 | 1
  title: string
  content: string
  /** File id, 0 = none */
  voiceFileId: number
  noteFileEntityList: { fileId: number }[]
  createTime: number
}

/** What two people of the little world have written, the oldest first. */
export function makeNotes(files: Files): Note[] {
  const photos = (...names: string[]) => names.map((name) => ({ fileId: files.picture(`photos/${name}.webp`) }))
  const clip = files.picture('clips/greeting.wav', 'audio')
  // Keep the days falling from row to row: the diary shows the array reversed and does not sort by
  // time, so a row out of place would appear out of order.
  const rows: [daysAgo: number, userId: number, language: 0 | 1, content: string, pictures?: string[], clip?: number][] = [
    [41, 1, 0, '打草场的草全部拉回来了，一共一百二十捆，够吃到三月。', ['hay-1', 'tractor-1']],
    [33, 1, 1, 'ᠥᠨᠥᠳᠦᠷ ᠬᠠᠰᠢᠶ᠎ᠠ ᠪᠠᠨ ᠵᠠᠰᠠᠪᠠ᠃', ['pen-1']],
    [30, 1, 0, '苏木兽医站来了两个人，给全群打了口蹄疫疫苗，有三只没打上，下周补。', ['vet-1']],
    [19, 1, 0, '和朝鲁说好了，明年春天合用他家东边的水井，水泵的钱一家一半。', [], clip],
    [12, 1, 0, '第一场大雪，羊群早两个小时赶回棚圈。', ['winter-1', 'flock-1', 'pen-2']],
    [9, 1, 1, 'ᠦᠬᠡᠷ ᠮᠢᠨᠢ ᠲᠤᠭᠤᠯᠯᠠᠪᠠ᠃', ['cows-1']],
    [4, 1, 0, '今天补打了疫苗，下午去修了东边的围栏。', ['pen-3']],
    [3, 1, 0, '西门塔尔母牛产犊，母子平安。', ['cattle-1']],
    [2, 1, 1, 'ᠥᠨᠥᠳᠦᠷ ᠬᠣᠨᠢ ᠪᠠᠨ ᠤᠰᠤᠯᠠᠪᠠ᠃', ['water-1'], clip],
    [1, 4, 0, '给三户牧民的牛看了病。'],
  ]
  // The last row names neither pictures nor a clip; the defaults turn that into an empty list and
  // 0. Ids run from 1 in table order.
  return rows.map(([daysAgo, userId, language, content, pictures = [], voiceFileId = 0], at) => ({
    id: at + 1,
    userId,
    language,
    title: '',
    content,
    voiceFileId,
    noteFileEntityList: photos(...pictures),
    createTime: Date.now() - daysAgo * day,
  }))
}
