/*
 * The sort orders that a search of posts offers, as pairs of a label and the field to sort by.
 */
import type { Bilingual } from '@/common/texts/dictionary'
import { herdsman } from '@/common/texts/herdsman'
import { words } from '@/common/texts/words'
import type { SortField } from '@/model/posts/marketPosts'

export interface Order {
  text: Bilingual
  /** The first order is the server's own. */
  field?: SortField
}

/**
 * The first entry must stay without a field; the others name a SortField, which the type checks.
 */
export const orders: readonly Order[] = [
  { text: herdsman.homeProductList.comprehensiveSorting },
  { text: words.pageviews, field: 'pageviews' },
  { text: words.score_count, field: 'score_count' },
  { text: words.score_avg, field: 'score_avg' },
  { text: words.create_time, field: 'create_time' },
]
