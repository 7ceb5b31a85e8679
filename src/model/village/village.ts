import { $api, existing, type Page } from '@/common/client/request'
import { plain } from '@/common/number'

/** The village that the user manages. */
interface Village {
  id: number
  name: string
  nameMn: string
  contact?: string
  contactMn?: string
  introduction?: string
  introductionMn?: string
}

export const readVillage = () => $api.GET<Village>('village/village/manager')

/** The server takes the whole: what is changed goes over what it has now. */
export async function saveVillage(changed: Partial<Village>) {
  const { result, ...answer } = await existing(readVillage())
  if (!result) return answer
  const { contact = '', contactMn = '', introduction = '', introductionMn = '' } = { ...result, ...changed }
  return $api.PUT('village/village', { contact: plain(contact), contactMn, introduction, introductionMn }, 'JSON')
}

/** Somebody of the government whom the managers of villages write to; the id is that of his account. */
export interface Official {
  id: number
  name: string
  workDepart?: string
  workUnit?: string
}

export const readOfficials = () => $api.GET<Page<Official>>('permission/roleapply/list/government', { page: 1, limit: 100, roleId: 8 })
