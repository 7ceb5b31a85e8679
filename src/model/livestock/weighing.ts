import type { Bilingual } from '@/common/texts/dictionary'
import { fillBoth } from '@/common/texts/fill'
import { pasture } from '@/common/texts/pasture'
import { $util } from '@/common/util'

/** When an animal was weighed last, and its weight then */
export const lastWeighing = { cn: '上次测重%1，重量%2KG', mn: 'ᠤᠷᠢᠳᠤ ᠤᠳᠠᠭ᠎ᠠ ᠵᠢᠩᠨᠡᠭᠰᠡᠨ ᠡᠳᠦᠷ %1᠂ ᠬᠦᠨᠳᠦ %2 KG' }
const lastWeight = { cn: '上次体重%1kg', mn: `${pasture.lastWeight.mn} %1 kg` }
/** Follows `lastWeighing` or `lastWeight` */
const askUnlikely = { cn: '。当前体重%1kg，确认保存吗？', mn: `᠃ ${pasture.currentWeight.mn} %1 kg᠃ ${pasture.tips.confirmSubmit.mn}` }

/** What the server makes of an animal's weighings */
interface Weighings {
  estimatedWeight?: number
  /** 0 or nothing when it was never weighed */
  lastDate?: number
  weight?: number
}

/** The question before a weight that can hardly be true, such as 352 for 35.2; nothing for a first one, which cannot be compared. */
export function aboutUnlikely(
  now: number,
  { weight: known }: { weight?: number },
  { estimatedWeight, lastDate, weight: last }: Weighings = {},
): Bilingual | undefined {
  const expected = [estimatedWeight, last, known].find((weight) => Number(weight) > 0)
  if (!expected || (now <= expected * 4 && now >= expected / 4)) return undefined
  const before = lastDate ? fillBoth(lastWeighing, $util.formatDate(lastDate), last ?? 0) : fillBoth(lastWeight, last || known!)
  const question = fillBoth(askUnlikely, now)
  return { cn: before.cn + question.cn, mn: before.mn + question.mn }
}
