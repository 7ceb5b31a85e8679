import { missing, refuse } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import { formatDay } from '../common/time'

function hearts(call: Call, name: string): number {
  const given = call.needNumber(name)
  return [1, 2, 3, 4, 5].includes(given) ? given : refuse('评分须为1至5')
}

/** A review belongs to the pasture and the buying point of its order. */
function reviewedOrder(call: Call) {
  const { id: livestockOrderId, ranchId, songgeId } = call.world.orders.get(call.needNumber('livestockOrderId')) ?? missing('订单不存在')
  return { livestockOrderId, ranchId, songgeId }
}

/** What people write after an order. Chinese forms go to the purchasing platform, Mongolian ones to the main server. */
export const orderReviews: Area = {
  main(routes, { pastureReviews }) {
    routes.post('purchase/ordercomment/songge', (call) => {
      const pictures = call.list<{ fileId: number }>('orderCommentPictureEntityList')
      const [score, comment] = [hearts(call, 'score'), call.text('comment')]
      pastureReviews.add({ ...reviewedOrder(call), score, comment, orderCommentPictureEntityList: pictures })
    })
  },
  purchasing(routes, { trade, files, nextId }) {
    routes.post('api/lx_ranch/songge/review', (call) => {
      const pictures = call.list<{ fileId: number }>('attachment_ids').filter(({ fileId }) => files.get(Number(fileId)))
      const { ranchId } = reviewedOrder(call)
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
