import { fileOf } from '@/common/client/files'
import type { Lang } from '@/common/language'
import { dateOf, format } from '@/common/util'
import type { Review } from '@/components/card/review'
import type { PastureReview, ReviewReply } from '@/model/orders/reviews'
import { buyingPointOf } from '@/model/sale/buyingPoints'
import { texts } from './texts'

/** Each entry says by whom it is; one that both sides signed counts for both. */
const entriesOf = ({ ranchId, songgeId, comment, createTime }: ReviewReply, lang: Lang) => {
  const said = { text: comment ?? '', when: lang === 'cn' ? format(dateOf(createTime), 'MM-dd hh:mm:ss') : undefined }
  return [ranchId && texts.fromPasture, songgeId && texts.fromBuyer].flatMap((by) => (by ? { ...said, name: by[lang] } : []))
}

/** What a buying point thinks of the pasture, as it is shown. */
export function reviewCard(review: PastureReview, lang: Lang, withThread = false): Review {
  const point = buyingPointOf(review.songgeId)
  return {
    face: fileOf(point?.icon)?.url || '/static/village/headerDefault.png',
    name: `${texts.buyer[lang]}${point?.name ?? ''}`,
    hearts: review.score,
    text: review.comment ?? '',
    files: review.orderCommentPictureEntityList,
    when: format(dateOf(review.createTime), 'yyyy-MM-dd'),
    thread: withThread ? (review.orderCommentReplyEntityList ?? []).flatMap((reply) => entriesOf(reply, lang)) : [],
  }
}
