import { $api, type Page } from '@/common/client/request'

/** What a buying point wants to buy. */
export interface Purchase {
  id: number
  title: string
  /** A file; 0 for none */
  coverId?: number
  /** A clip; 0 for none */
  voiceId?: number
  livestockTypeId: number
  /** 0 or nothing for any */
  livestockVarietyId?: number
  songgeId: number
  /** An item of the dictionary `livestock_sex`; nothing for any */
  sexId?: number
  age?: number
  qty: number
  /** How many it still lacks */
  remainingQty: number
  /** Yuan a head */
  unitDeposit: number
  /** Yuan a kg */
  unitPrice: number
  /** When the animals are collected */
  pickUpTime: number
  remarks?: string
  /** Life records a day that it asks for */
  dataCount?: number
  views: number
  /** Whom one writes to about it */
  createUid: number
  createTime: number
}

export type PurchaseRange = 'qty' | 'remainingQty' | 'unitPrice' | 'unitDeposit' | 'age' | 'dataCount' | 'createTime'
type Field = 'livestockTypeId' | 'livestockVarietyId' | 'sexId' | `${PurchaseRange}${'Lower' | 'Top'}`
export type PurchaseFilter = { [field in Field]?: string | number }

/** What all buying points want, page by page. */
export const searchPurchases = (query: PurchaseFilter & { page: number; limit?: number }) =>
  $api.GET<Page<Purchase>>('purchase/purchase/', { isPut: 1, limit: 20, ...query })

/** All that a buying point wants, at once. */
export const readPurchases = (songgeId: number) => $api.GET<Page<Purchase>>(`purchase/purchase/?songgeId=${songgeId}`)

export const readPurchase = (id: number) => $api.GET<Purchase>(`purchase/purchase/${id}`)

/** On what an order is made that comes of a purchase post */
export const purchaseTerms = ({ unitPrice, unitDeposit, pickUpTime }: Purchase) => [unitPrice, unitDeposit, pickUpTime]
