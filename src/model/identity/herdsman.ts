import { changes } from '@/common/client/changes'
import { $api, type ApiResponse } from '@/common/client/request'

/** Whether the user may keep pastures. */
export async function readIsHerdsman(): Promise<ApiResponse<boolean>> {
  const answer = await $api.GET<{ code: string }[]>('permission/role/mine', { app: 1 })
  return { ...answer, result: answer.result?.some(({ code }) => code === 'herdsman') ?? false }
}

/** Every verified person may become one. */
export const becomeHerdsman = () => changes('roles', $api.POST('user/realauthentication/herdsman/apply'))
