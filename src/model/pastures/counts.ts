import { $api, type ApiResponse, type Page } from '@/common/client/request'

type Counted = ApiResponse<{ totalCount: number }>
const total = async (answer: Promise<Counted>) => (await answer).result?.totalCount

/** How much there is of what a pasture has, each with a request of its own. */
export const countInPasture = {
  async livestock(ranchId: number) {
    const { result } = await $api.GET<Page<{ numberLivestockType?: number }>>('livestock/livestocktype/all/', { ranchId })
    return result?.list.reduce((sum, { numberLivestockType = 0 }) => sum + numberLivestockType, 0)
  },
  areas: (ranchId: number) => total($api.GET('ranch/breedingarea', { limit: 999, ranchId })),
  async members(ranchId: number) {
    const { result } = await $api.GET<unknown[]>('ranch/ranchmember', { ranchId })
    return result && result.length + 1
  },
}
