import { $api, type Page } from '@/common/request'

/** How many people work in the pasture, its owner with them. */
export async function countMembers(ranchId: number): Promise<number | undefined> {
  const { code, result } = await $api.GET<unknown[]>('ranch/ranchmember', { ranchId })
  return code === 0 && Array.isArray(result) ? result.length + 1 : undefined
}

/** How many orders of buying points the pasture has. */
export async function countOrders(ranchId: number): Promise<number | undefined> {
  const { result } = await $api.GET<Page<unknown>>('purchase/livestockorder/ranch/all', { limit: 0, ranchId })
  return result?.totalCount
}

export const saveInformation = (ranchId: number, type: 'name' | 'introduction', content: string) =>
  $api.PUT<{ id: number; name: string; introduction?: string }>(`ranch/ranch/${ranchId}`, { [type]: content }, 'JSON')
