import { $api, type Page } from '@/common/client/request'

/** How many orders of buying points the pasture has. */
export async function countOrders(ranchId: number): Promise<number | undefined> {
  const { result } = await $api.GET<Page<unknown>>('purchase/livestockorder/ranch/all', { limit: 0, ranchId })
  return result?.totalCount
}
