/*
 * Says how the trade pages are opened. A query is a function of the world, so ids come from its
 * lists and hold whatever they are.
 */
import type { World } from '../../server/world'
import type { Openings } from '../openings'

/**
 * The `!` only quiets the type checker: with no purchase in the list, reading `id` throws.
 */
const purchase = ({ trade }: World) => ({ id: trade.purchases[0]!.id })

export const openings: Openings = {
  '/pages/ranch/cn/purchase/purchaseDetail': { query: purchase },
  '/pages/ranch/cn/business/order/orderConfirm': { query: purchase },
  '/pages/ranch/cn/business/order/order': {},
  '/pages/ranch/cn/business/order/orderDetail': { query: ({ trade }) => ({ id: trade.orders[4]!.id }) },
  '/pages/ranch/cn/business/presale/presale': {},
  '/pages/ranch/cn/business/presale/presaleAdd': [{}, { query: ({ trade }) => ({ id: trade.presales[0]!.id }) }],
  '/pages/ranch/cn/business/reminder/reminder': {},
  '/pages/ranch/cn/business/evaluate/evaluate': {},
  '/pages/ranch/cn/business/evaluate/evaluateDetail': { query: ({ pastureReviews }) => ({ id: pastureReviews.list[0]!.id }) },
}
