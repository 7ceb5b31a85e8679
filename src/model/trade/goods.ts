import type { Lang } from '@/common/language'

/** A related record as the purchasing platform gives it: its id, and a text that may hold the Chinese and the Mongolian name. */
export type Pair = [id: number, text: string] | '' | undefined

export const idOf = (pair: Pair) => (pair ? pair[0] : undefined)

/** The name in one language; empty where there is none. */
export function pairName(pair: Pair, lang: Lang): string {
  const [cn, mn] = String((pair && pair[1]) ?? '').split(',')
  return (lang === 'cn' ? cn : mn) ?? ''
}

/** A name that has no languages, such as a merchant's. */
export const plainName = (pair: Pair) => String((pair && pair[1]) || '')

/** 1 stands for grown animals, and for herding on the grassland. */
export const isOne = (code: unknown) => String(code) === '1'

/** Which animals are traded, how many, and for how much a kilogram. */
export interface Goods {
  livestock_type: Pair
  livestock_variety: Pair
  livestock_age: string | number
  livestock_count?: number | string
  gutted_livestock_price: number | string
  traceability_price: number | string
  male_livestock_price: number | string
}
