import { animalFacts } from '@/common/texts/animalFacts'
import type { Bilingual } from '@/common/texts/dictionary'
import { fillBoth } from '@/common/texts/fill'
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

export const texts = {
  chosen: { cn: '已选择%1头', mn: '%1 ᠮᠠᠯ ᠰᠣᠩᠭᠣᠭᠰᠠᠨ' },
  all: { cn: '全选', mn: 'ᠪᠦᠬᠦᠨ ᠢ ᠰᠣᠩᠭᠣᠬᠤ' },
  hidden: { cn: '其中%1头不在当前列表', mn: 'ᠡᠭᠦᠨ ᠡᠴᠡ %1 ᠮᠠᠯ ᠡᠨᠡ ᠵᠢᠭᠰᠠᠭᠠᠯᠲᠠ ᠳᠤ ᠦᠭᠡᠢ' },
  /** Followed by the reason */
  partly: { cn: '%1头已完成，%2头未完成。%3', mn: '%1 ᠮᠠᠯ ᠲᠡᠭᠦᠰᠪᠡ᠂ %2 ᠮᠠᠯ ᠲᠡᠭᠦᠰᠦᠭᠡ ᠦᠭᠡᠢ᠃ %3' },
  /** Why, when nobody has refused it */
  changed: { cn: '牲畜状态已变更', mn: 'ᠮᠠᠯ ᠤᠨ ᠪᠠᠢᠳᠠᠯ ᠨᠢ ᠬᠤᠪᠢᠷᠠᠭᠰᠠᠨ' },
  some: { cn: '%1头已完成', mn: '%1 ᠮᠠᠯ ᠲᠡᠭᠦᠰᠪᠡ' },
  ungrouped: { cn: '未分组', mn: pasture.unGroupedLivestocks.mn },
}

/** A question about many animals tells how many. */
export function aboutMany(count: number, question: Bilingual): Bilingual {
  const chosen = fillBoth(texts.chosen, count)
  return { cn: `${chosen.cn}。${question.cn}`, mn: `${chosen.mn}᠃ ${question.mn}` }
}

const inLists = {
  ...animalFacts,
  age: { cn: '岁数：', mn: animalFacts.age.mn },
  rate: { cn: '档案率：', mn: animalFacts.rate.mn },
}
const { unknown } = words
/** The facts of an animal where it is shown, and what stands there for an age and a sex that nobody has recorded. */
export const soldFacts = {
  order: { ...inLists, noAge: { cn: '0', mn: '0' }, noSex: pasture.noEntry },
  onSale: { ...inLists, noAge: unknown, noSex: unknown },
  ownPage: { ...animalFacts, noAge: { cn: unknown.cn, mn: '' }, noSex: { cn: '', mn: unknown.mn } },
}
