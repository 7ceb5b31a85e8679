import { changes } from '@/common/client/changes'
import { $api, type Page } from '@/common/client/request'
import type { Lang } from '@/common/language'
import { $odooApi, asRecord } from '@/odoo/request'
import { reviewFilters } from '../reviewFilters'

/** One of the talk under a review: the pasture's when it has a `ranchId`, the buying point's when it has a `songgeId`. */
export interface ReviewReply {
  ranchId?: number
  songgeId?: number
  comment: string
  createTime: number
}

/** What a buying point thinks of a pasture after an order. */
export interface PastureReview {
  id: number
  /** 1 to 5 */
  score: number
  comment: string
  songgeId: number
  createTime: number
  orderCommentPictureEntityList?: { fileId: number }[]
  orderCommentReplyEntityList?: ReviewReply[]
}

/** In the way of `reviewFilters` with this place, all of them at once. */
export const readReviews = (ranchId: number, filter: number) =>
  $api.GET<Page<PastureReview>>('purchase/ordercomment/ranch/', { ranchId, limit: 999, ...reviewFilters[filter] })

export const readReview = (id: number) => $api.GET<PastureReview>(`purchase/ordercomment/${id}`)

export const answerReview = (commentId: number, comment: string) =>
  $api.POST('purchase/ordercommentreply/ranch', { commentId, comment }, 'JSON')

/** What somebody thinks of an order. Chinese opinions go to the purchasing platform, Mongolian ones to the main server. */
export function reviewOrder(
  livestockOrderId: number,
  { score, text, pictures }: { score: number; text: string; pictures: number[] },
  lang: Lang,
) {
  const files = pictures.map((fileId) => ({ fileId }))
  if (lang === 'cn') {
    const form = { livestockOrderId, songge_id: 1, attachment_ids: files, rating_value: score, rating_feedback: text }
    return asRecord($odooApi.POST('/api/lx_ranch/songge/review', form))
  }
  const form = { livestockOrderId, comment: text, score, orderCommentPictureEntityList: files }
  return changes('pastures', $api.POST('purchase/ordercomment/songge', form, 'JSON'))
}

export async function countReviews(ranchId: number): Promise<number | undefined> {
  const { result } = await $api.GET<Page<PastureReview>>('purchase/ordercomment/ranch/', { limit: 999, ranchId })
  return result?.totalCount
}
