import type { ApiResponse } from '@/common/client/request'
import { readOwnVillager } from '@/model/people/profile'
import { readRegionsAbove } from '@/model/regions/region'
import { useUserinfoStore, type Region } from '@/store/userinfoStore'

/** Where a herdsman is at home: in the region that he chose, else in his village from now on. Nothing when he has none. */
export async function settleHerdsman(): Promise<ApiResponse<Region | undefined>> {
  const users = useUserinfoStore()
  if (users.homeLocation) return { code: 0, msg: '', result: users.homeLocation }
  const villager = await readOwnVillager()
  if (villager.code !== 0 || !villager.result?.regionId) return { ...villager, result: undefined }
  const chain = await readRegionsAbove(villager.result.regionId)
  const village = chain.code === 0 ? chain.result?.[0] : undefined
  if (village) users.setHomeLocation(village)
  return { ...chain, result: village }
}
