import { $api, type Page } from '@/common/client/request'

/** What a buying point wants to buy. */
export interface Purchase {
  id: number
  title: string
  /** A file; 0 for none */
  coverId?: number
  livestockTypeId: number
  livestockVarietyId?: number
  qty: number
  remainingQty: number
  /** Yuan a head */
  unitDeposit: number
  /** Yuan a kg */
  unitPrice: number
  pickUpTime: number
  views: number
  createTime: number
}

/** All that a buying point wants, at once. */
export const purchasesOf = (songgeId: number) => $api.GET<Page<Purchase>>(`purchase/purchase/?songgeId=${songgeId}`)
