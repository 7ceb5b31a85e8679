import { animalFacts } from '@/common/texts/animalFacts'
import type { Bilingual } from '@/common/texts/dictionary'
import { fillBoth } from '@/common/texts/fill'
import { pasture } from '@/common/texts/pasture'

export const texts = {
  chosen: { cn: '已选择%1头', mn: '%1 ᠮᠠᠯ ᠰᠣᠩᠭᠣᠭᠰᠠᠨ' },
  all: { cn: '全选', mn: 'ᠪᠦᠬᠦᠨ ᠢ ᠰᠣᠩᠭᠣᠬᠤ' },
  hidden: { cn: '其中%1头不在当前列表', mn: 'ᠡᠭᠦᠨ ᠡᠴᠡ %1 ᠮᠠᠯ ᠡᠨᠡ ᠵᠢᠭᠰᠠᠭᠠᠯᠲᠠ ᠳᠤ ᠦᠭᠡᠢ' },
  /** Followed by the reason */
  partly: { cn: '%1头已完成，%2头未完成。%3', mn: '%1 ᠮᠠᠯ ᠲᠡᠭᠦᠰᠪᠡ᠂ %2 ᠮᠠᠯ ᠲᠡᠭᠦᠰᠦᠭᠡ ᠦᠭᠡᠢ᠃ %3' },
  some: { cn: '%1头已完成', mn: '%1 ᠮᠠᠯ ᠲᠡᠭᠦᠰᠪᠡ' },
  ungrouped: { cn: '未分组', mn: pasture.unGroupedLivestocks.mn },
}

/** A question about many animals tells how many. */
export function aboutMany(count: number, question: Bilingual): Bilingual {
  const chosen = fillBoth(texts.chosen, count)
  return { cn: `${chosen.cn}。${question.cn}`, mn: `${chosen.mn}᠃ ${question.mn}` }
}

const terms = {
  count: { cn: '%1头', mn: '%1 ᠮᠠᠯ' },
  unitPrice: { cn: '单价￥%1/kg', mn: `${pasture.unitPrice.mn} ￥%1/kg` },
  unitDeposit: { cn: '订金￥%1/头', mn: `${pasture.deposit.mn} ￥%1/ᠮᠠᠯ` },
  columnTime: { cn: '出栏时间%1', mn: `${pasture.outTime.mn} %1` },
}

/** A question about a sale names its terms; one about new terms only those that change. */
export function aboutTerms(given: { [name in keyof typeof terms]?: number | string }, question: Bilingual): Bilingual {
  const named = Object.entries(given).map(([name, value]) => fillBoth(terms[name as keyof typeof terms], value))
  if (!named.length) return question
  return {
    cn: `${named.map(({ cn }) => cn).join('，')}。${question.cn}`,
    mn: `${named.map(({ mn }) => mn).join('᠂ ')}᠃ ${question.mn}`,
  }
}

/** The facts of an animal on sale or in an order. */
export const soldFacts = {
  ...animalFacts,
  age: { cn: '岁数：', mn: animalFacts.age.mn },
  rate: { cn: '档案率：', mn: animalFacts.rate.mn },
}
