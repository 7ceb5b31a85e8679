import { animals } from './categoryAnimals'
import type { FormName, Goods } from './categoryForms'
import { crops, feed, produce } from './categoryGoods'
import { equipment, land, services } from './categoryOthers'

export type Words = readonly [cn: string, mn: string]

/** One kind of goods, with the prices it usually has. */
export type Kind = readonly [cn: string, mn: string, low: number, high: number]

export interface CategoryRow extends Goods {
  name: Words
  form: FormName
  /** Pictures of its posts, one for each kind or fewer for all; the first is the category's icon as well */
  pictures: readonly string[]
  /** How much one post offers */
  amounts: readonly number[]
  /** How many posts the little world has of it */
  posts: number
  /** Only people with this qualification may post here */
  profession?: Words
}

export interface ClassRow {
  name: Words
  categories: CategoryRow[]
}

/** Industries with their classes; the app browses the first. */
export const industries: { name: Words; classes: ClassRow[] }[] = [
  { name: ['畜牧业', 'ᠮᠠᠯ ᠠᠵᠤ ᠠᠬᠤᠢ'], classes: [animals, produce, feed, land, equipment, services] },
  { name: ['农业', 'ᠲᠠᠷᠢᠶᠠᠯᠠᠩ'], classes: [crops] },
]
