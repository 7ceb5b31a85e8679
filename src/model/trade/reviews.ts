import { shallowRef } from 'vue'
import { odooConfig } from '@/common/config'
import { useList } from '@/common/records/useList'
import { decode } from '@/common/texts/richText'
import { $odooApi, asPage, asRecord } from '@/odoo/request'
import type { Pair } from './goods'

/** What a merchant thinks of a pasture. */
export interface RanchReview {
  id: number
  author_id: Pair
  date: string
  /** 2 to 10 */
  rating_value: number
  /** Markup, of which only the text is shown */
  body: string
  attachment_ids?: { url: string }[]
}

/** All, with pictures, good, middling, bad */
export const reviewTypes = ['null', 'has_pic', 'positive', 'neutral', 'negative'] as const

interface Answer {
  items: RanchReview[]
  total_count: number
  rating_stats?: { total: number; avg: number }
}

/** The reviews of a pasture by type, and what they come to. */
export function useRanchReviews(ranchId: () => number, type: () => (typeof reviewTypes)[number]) {
  const stats = shallowRef<Answer['rating_stats']>()
  const list = useList<RanchReview>(async (page) => {
    const path = `/api/lx_review/ranch/${ranchId()}`
    const asked = $odooApi.GET<Answer>(path, { rating_include: true, review_type: type(), page, page_size: 20 })
    const { result } = await asRecord(asked)
    if (result?.rating_stats) stats.value = result.rating_stats
    return asPage(asked)
  })
  return { list, stats }
}

/** The words of a review, its paragraphs as lines. */
export const textOf = ({ body }: RanchReview) =>
  decode(
    String(body ?? '')
      .replace(/<\/p>\s*<p[^>]*>|<br[^>]*>/g, '\n')
      .replace(/<[^<>]*>/g, ''),
  ).trim()

export const filesOfReview = ({ attachment_ids }: RanchReview) =>
  (attachment_ids ?? []).map(({ url }) => ({ url: odooConfig.url_config + url }))
