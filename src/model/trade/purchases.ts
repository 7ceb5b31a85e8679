import { changes } from '@/common/client/changes'
import { makeNew } from '@/common/client/makeNew'
import { expected } from '@/common/client/request'
import { useList } from '@/common/records/useList'
import { $odooApi, asPage, asRecord } from '@/odoo/request'
import { idOf, type Goods, type Pair } from './goods'
import { isRequested, readTradeOrders, type TradeOrder } from './orders'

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

export const readPurchaseInfo = (id: number) => asRecord($odooApi.GET<PurchaseInfo>(`/api/lx_ranch/purchase/${id}`))

interface Offer {
  /** No more of the request than tells its order: how often it was looked at changes with each reading. */
  wanted: Pick<PurchaseInfo, 'id' | 'livestock_type' | 'livestock_variety'>
  livestock_count: number
  ranch_id: number
}

/**
 * Offers a merchant so many animals; an order comes of it, only one though its answer was lost. It is known by its animals, as
 * the merchant may have another id there. Who has corrected the number since then is shown that order.
 */
export function offerMaker(showEarlier: (order: Pick<TradeOrder, 'id'>) => unknown) {
  const create = makeNew<Pick<TradeOrder, 'id'> & Partial<TradeOrder>, Offer>({
    showEarlier,
    make: ({ wanted, ...offer }) =>
      expected(
        asRecord($odooApi.POST<{ id: number }>('/api/lx_ranch/purchase/provide_livestock', { purchase_info_id: wanted.id, ...offer })),
      ),
    rows: () => readTradeOrders(1),
    isMadeFrom: ({ livestock_type, livestock_variety, livestock_count, platform = '' }, { wanted, ...offer }) =>
      isRequested({ platform }) &&
      idOf(livestock_type) === idOf(wanted.livestock_type) &&
      idOf(livestock_variety) === idOf(wanted.livestock_variety) &&
      Number(livestock_count) === offer.livestock_count,
  })
  return ({ id, livestock_type, livestock_variety }: PurchaseInfo, livestock_count: number, ranch_id: number) =>
    changes('trade', create({ wanted: { id, livestock_type, livestock_variety }, livestock_count, ranch_id }))
}
