/*
 * Ties each kind of record to its name and to a sentence in both languages, which `summaryOf`
 * fills from the server's statistics. `%1` takes the total, or the current weight, and `%2` the
 * average. A new kind needs its code in `LifeKind`, an entry in `kinds` and a picture named by
 * that code.
 */
import type { Bilingual } from '@/common/texts/dictionary'
import { fillBoth } from '@/common/texts/fill'
import { words } from '@/common/texts/words'
import type { Statistics } from './history'

export type LifeKind = 'DRINKING_WATER' | 'FEED' | 'FEEDING_GRASS' | 'GRAZE' | 'GROW_SEEDLINGS' | 'SHEARER' | 'TREATMENT' | 'WEIGHT'

interface KindTexts {
  name: Bilingual
  /** How often it was done: the whole number, and how many days lie between, or how often a year */
  often: Bilingual
  /**
   * Makes `%2` the times a year instead of the days between, so it has to agree with the wording
   * of `often`.
   */
  yearly?: boolean
}

/** What can be recorded about animals. */
export const kinds: Record<LifeKind, KindTexts> = {
  DRINKING_WATER: {
    name: words.drink,
    often: { cn: '共饮水%1次，平均%2天一次', mn: 'ᠨᠡᠢᠲᠡ %1 ᠤᠳᠠᠭ᠎ᠠ ᠤᠰᠤᠯᠠᠭᠰᠠᠨ᠂ ᠳᠤᠮᠳᠠᠵᠢᠯᠠᠨ %2 ᠡᠳᠦᠷ ᠲᠦ ᠨᠢᠭᠡ ᠤᠳᠠᠭ᠎ᠠ' },
  },
  FEED: {
    name: words.feeding,
    often: { cn: '共喂料%1次，平均%2天一次', mn: 'ᠨᠡᠢᠲᠡ %1 ᠤᠳᠠᠭ᠎ᠠ ᠲᠡᠵᠢᠭᠡᠯ ᠥᠭᠭᠦᠭᠰᠡᠨ᠂ ᠳᠤᠮᠳᠠᠵᠢᠯᠠᠨ %2 ᠡᠳᠦᠷ ᠲᠦ ᠨᠢᠭᠡ ᠤᠳᠠᠭ᠎ᠠ' },
  },
  FEEDING_GRASS: {
    name: words.feedGrass,
    often: { cn: '共喂草%1次，平均%2天一次', mn: 'ᠨᠡᠢᠲᠡ %1 ᠤᠳᠠᠭ᠎ᠠ ᠡᠪᠡᠰᠦ ᠥᠭᠭᠦᠭᠰᠡᠨ᠂ ᠳᠤᠮᠳᠠᠵᠢᠯᠠᠨ %2 ᠡᠳᠦᠷ ᠲᠦ ᠨᠢᠭᠡ ᠤᠳᠠᠭ᠎ᠠ' },
  },
  GRAZE: {
    name: words.graze,
    often: { cn: '共放牧%1次，平均%2天一次', mn: 'ᠨᠡᠢᠲᠡ %1 ᠤᠳᠠᠭ᠎ᠠ ᠪᠡᠯᠴᠢᠭᠡᠭᠰᠡᠨ᠂ ᠳᠤᠮᠳᠠᠵᠢᠯᠠᠨ %2 ᠡᠳᠦᠷ ᠲᠦ ᠨᠢᠭᠡ ᠤᠳᠠᠭ᠎ᠠ' },
  },
  GROW_SEEDLINGS: {
    name: words.growSeedlings,
    often: { cn: '共疫苗%1次，平均每年%2次', mn: 'ᠨᠡᠢᠲᠡ %1 ᠤᠳᠠᠭ᠎ᠠ ᠸᠠᠺᠼᠢᠨ ᠲᠠᠷᠢᠭᠰᠠᠨ᠂ ᠳᠤᠮᠳᠠᠵᠢᠯᠠᠨ ᠵᠢᠯ ᠪᠦᠷᠢ %2 ᠤᠳᠠᠭ᠎ᠠ' },
    yearly: true,
  },
  SHEARER: {
    name: words.shearing,
    often: { cn: '共剪毛绒%1次，平均每年%2次', mn: 'ᠨᠡᠢᠲᠡ %1 ᠤᠳᠠᠭ᠎ᠠ ᠨᠣᠣᠰᠤ ᠨᠣᠣᠯᠣᠭᠤᠷ ᠬᠢᠷᠭᠠᠭᠰᠠᠨ᠂ ᠳᠤᠮᠳᠠᠵᠢᠯᠠᠨ ᠵᠢᠯ ᠪᠦᠷᠢ %2 ᠤᠳᠠᠭ᠎ᠠ' },
    yearly: true,
  },
  TREATMENT: {
    name: words.treatIllness,
    often: { cn: '共治病%1次，平均每年%2次', mn: 'ᠨᠡᠢᠲᠡ %1 ᠤᠳᠠᠭ᠎ᠠ ᠡᠮᠴᠢᠯᠡᠭᠰᠡᠨ᠂ ᠳᠤᠮᠳᠠᠵᠢᠯᠠᠨ ᠵᠢᠯ ᠪᠦᠷᠢ %2 ᠤᠳᠠᠭ᠎ᠠ' },
    yearly: true,
  },
  WEIGHT: {
    name: words.weight,
    often: { cn: '当前重量%1kg，平均日增长%2%', mn: 'ᠣᠳᠣᠬᠠᠨ ᠤ ᠬᠦᠨᠳᠦ %1 kg᠂ ᠡᠳᠦᠷ ᠦᠨ ᠳᠤᠮᠳᠠᠵᠢ ᠨᠡᠮᠡᠯᠲᠡ %2%' },
  },
}

/**
 * Looks at own keys only, so an inherited name such as `toString` is no kind.
 */
export const isKind = (text: string): text is LifeKind => Object.keys(kinds).includes(text)

export const iconOf = (kind: LifeKind) => `/static/pasture/Raise/${kind}.png`

export const notWeighed = { cn: '未测重', mn: 'ᠵᠢᠩᠨᠡᠭᠡ ᠦᠭᠡᠢ' }

/** A kind's records in one sentence. */
export function summaryOf(kind: LifeKind, { total, days, years, weight, ratio }: Statistics): Bilingual {
  const { often, yearly } = kinds[kind]
  // `SHEARER` with a total of 4 and `years` of 2 reads 共剪毛绒4次，平均每年2次. A missing total counts as 0,
  // and a missing average leaves its place empty.
  if (kind !== 'WEIGHT') return fillBoth(often, total ?? 0, (yearly ? years : days) ?? '')
  // A weight of 0 counts as never weighed, like a missing one; a missing growth is shown as 0.
  return weight ? fillBoth(often, weight, ratio ?? 0) : notWeighed
}
