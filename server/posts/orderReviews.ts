import { refuse } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import { formatDay } from '../common/time'

/** The orders of the little world all come from the first pasture, and go to the first buying point. */
const [ranchId, songgeId] = [1, 19]

function hearts(call: Call, name: string): number {
  const given = call.needNumber(name)
  return [1, 2, 3, 4, 5].includes(given) ? given : refuse('评分须为1至5')
}

/** What people write after an order. Chinese forms go to the purchasing platform, Mongolian ones to the main server. */
export const orderReviews: Area = {
  main(routes, { pastureReviews }) {
    routes.post('purchase/ordercomment/songge', (call) => {
      const pictures = call.list<{ fileId: number }>('orderCommentPictureEntityList')
      const [livestockOrderId, score, comment] = [call.needNumber('livestockOrderId'), hearts(call, 'score'), call.text('comment')]
      pastureReviews.add({ ranchId, songgeId, livestockOrderId, score, comment, orderCommentPictureEntityList: pictures })
    })
  },
  purchasing(routes, { trade, files, nextId }) {
    routes.post('api/lx_ranch/songge/review', (call) => {
      const pictures = call.list<{ fileId: number }>('attachment_ids').filter(({ fileId }) => files.get(Number(fileId)))
      call.needNumber('livestockOrderId')
      trade.reviews.unshift({
        id: nextId(),
        ranch_id: ranchId,
        author_id: [call.user.id, call.user.nickname],
        date: formatDay(new Date()),
        // Five hearts are read as ten.
        rating_value: 2 * hearts(call, 'rating_value'),
        body: call.text('rating_feedback').replace(/[<>&]/g, (sign) => `&#${sign.charCodeAt(0)};`),
        attachment_ids: pictures.map(({ fileId }) => ({ url: `/web/image/${fileId}` })),
      })
    })
  },
}
