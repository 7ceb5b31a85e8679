import { changes } from '@/common/client/changes'
import { expected } from '@/common/client/request'
import { useList } from '@/common/records/useList'
import { $odooApi, asPage, asRecord } from '@/odoo/request'
import type { Goods, Pair } from './goods'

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
  useList<PurchaseInfo>((page) => asPage($odooApi.GET('/api/lx_ranch/purchase_infos', { page, page_size: size })), { size, shows: ['trade'], shared: true })

export const readPurchase = (id: number) => asRecord($odooApi.GET<PurchaseInfo>(`/api/lx_ranch/purchase/${id}`))

/** Offers a merchant so many animals; an order comes of it. */
export const provideLivestock = (purchase_info_id: number, livestock_count: number, ranch_id: number) =>
  changes(
    'trade',
    expected(asRecord($odooApi.POST<{ id: number }>('/api/lx_ranch/purchase/provide_livestock', { purchase_info_id, livestock_count, ranch_id }))),
  )
