import { $api } from '@/common/client/request'

/** A species that a pasture has on sale. */
export interface Sale {
  id: number
  livestockSoldType?: number
  qty: number
}

/** What a pasture sells, the most animals first. */
export async function salesOf(ranchId: number) {
  const answer = await $api.GET<Sale[]>(`purchase/sale/ranch?ranchId=${ranchId}`)
  if (!Array.isArray(answer.result)) return answer
  const sold = answer.result.filter(({ livestockSoldType }) => livestockSoldType)
  return { ...answer, result: sold.sort((one, other) => other.qty - one.qty) }
}
