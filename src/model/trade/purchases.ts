import { changes } from '@/common/client/changes'
import { makeNew } from '@/common/client/makeNew'
import { expected } from '@/common/client/request'
import { useList } from '@/common/records/useList'
import { $odooApi, asPage, asRecord } from '@/odoo/request'
import { idOf, type Goods, type Pair } from './goods'
import { tradeOrders, type TradeOrder } from './orders'

/** A merchant's request: which animals he looks for, and what he pays. */
export interface PurchaseInfo extends Goods {
  id: number
  /** The merchant */
  create_uid: Pair
  framing_method: string | number
  purchase_time?: string
  start_production_time?: string
  factory_id: Pair
  views: number
}

/** What merchants look for. Every pasture sees the same. */
export const usePurchases = (size: number) =>
  useList<PurchaseInfo>((page) => asPage($odooApi.GET('/api/lx_ranch/purchase_infos', { page, page_size: size })), {
    size,
    shows: ['trade'],
    shared: true,
  })

export const readPurchase = (id: number) => asRecord($odooApi.GET<PurchaseInfo>(`/api/lx_ranch/purchase/${id}`))

/** Offers a merchant so many animals; an order comes of it, only one though its answer was lost. */
export function provider() {
  const create = makeNew<Pick<TradeOrder, 'id'> & Partial<TradeOrder>, { merchant: Pair; offer: { livestock_count: number } }>({
    make: ({ offer }) => expected(asRecord($odooApi.POST<{ id: number }>('/api/lx_ranch/purchase/provide_livestock', offer))),
    rows: () => tradeOrders(1),
    isMadeFrom: (order, { merchant, offer }) =>
      idOf(order.merchant_id) === idOf(merchant) && Number(order.livestock_count) === offer.livestock_count,
  })
  return ({ id: purchase_info_id, create_uid: merchant }: PurchaseInfo, livestock_count: number, ranch_id: number) => {
    const offer = { purchase_info_id, livestock_count, ranch_id }
    return changes('trade', create({ merchant, offer }))
  }
}
