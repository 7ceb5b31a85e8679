import type { Bilingual } from '@/common/texts/dictionary'
import { fillBoth } from '@/common/texts/fill'
import { pasture } from '@/common/texts/pasture'

const terms = {
  count: { cn: '%1头', mn: '%1 ᠮᠠᠯ' },
  weight: { cn: '体重%1kg', mn: `${pasture.weight.mn} %1 kg` },
  unitPrice: { cn: '单价￥%1/kg', mn: `${pasture.unitPrice.mn} ￥%1/kg` },
  unitDeposit: { cn: '订金￥%1/头', mn: `${pasture.deposit.mn} ￥%1/ᠮᠠᠯ` },
  balance: { cn: '尾款￥%1元', mn: `${pasture.balancePayment.mn} ￥%1${pasture.yuan.mn}` },
  columnTime: { cn: '出栏时间%1', mn: `${pasture.outTime.mn} %1` },
}

type Named = { [name in keyof typeof terms]?: number | string }

/** How many animals are sold or weighed, and on what terms: those that are given. */
export function termsInWords(given: Named): Bilingual {
  const named = Object.entries(given).map(([name, value]) => fillBoth(terms[name as keyof Named], value))
  return { cn: named.map(({ cn }) => cn).join('，'), mn: named.map(({ mn }) => mn).join('᠂ ') }
}

/** A question about a sale, or a weight for many, names its terms; one about new terms only those that change. */
export function aboutTerms(given: Named, question: Bilingual): Bilingual {
  const { cn, mn } = termsInWords(given)
  return cn ? { cn: `${cn}。${question.cn}`, mn: `${mn}᠃ ${question.mn}` } : question
}

/** With the terms */
export const soldAlready = { cn: '已上架：%1', mn: 'ᠬᠤᠳᠠᠯᠳᠤᠭᠠᠨ ᠳᠤ ᠭᠠᠷᠭᠠᠭᠰᠠᠨ᠄ %1' }
