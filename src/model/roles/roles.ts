import { $api, type ApiResponse } from '@/common/client/request'
import { home } from '@/common/page/pages'
import type { Bilingual } from '@/common/texts/dictionary'
import { herdsman } from '@/common/texts/herdsman'
import { useUserinfoStore, type UserType } from '@/store/userinfoStore'

const { common } = herdsman

export const productionHelp = 7
export const villageManager = 8
export const villageHerdsman = 9

/** What each role is called, and the home of those that have one. */
const known: Record<number, { name: Bilingual; userType?: UserType }> = {
  3: { name: common.informationManager },
  4: { name: common.caseReviewer },
  5: { name: common.epidemicReviewer },
  6: { name: common.disasterReviewer },
  [productionHelp]: { name: common.herdsmanHelpMn, userType: 'herdsmanHelp' },
  [villageManager]: { name: common.villageAdmin, userType: 'villageAdmin' },
  [villageHerdsman]: { name: common.herders, userType: 'herdsman' },
  10: { name: common.disasterReviewer },
}

export const getMnRoleName = (roleId?: number) => known[roleId ?? 0]?.name.mn ?? ''

/** How far the user is with a role: what became of his application, or that it needs none, or that he is in it now. */
export const roleStatus = { underReview: 0, granted: 1, refused: 2, free: 3, current: 4 }

/** A role that the user is offered, with what became of his application. */
export interface RoleRow {
  roleId: number
  roleName: string
  /** The application */
  id?: number
  /** None when he has not applied for it */
  status?: number
}

export const roleName = ({ roleId, roleName }: RoleRow): Bilingual => ({ cn: roleName, mn: getMnRoleName(roleId) })

interface Apply {
  id: number
  status: number
  identityEntity?: { id?: number; roleId: number }
}

/** The role of now first, then what needs no application, what was granted, what waits, and the others. */
const { current, free, granted, underReview, refused } = roleStatus
const order = [current, free, granted, underReview, refused, undefined]
const placeOf = ({ status }: RoleRow) => order.indexOf(status)

/** Of several applications for a role the last one counts. */
export function roleRows(roles: readonly RoleRow[], applies: readonly Apply[], now?: number): RoleRow[] {
  const rows = roles.map(({ roleId, roleName }) => {
    const apply = applies.filter(({ identityEntity }) => identityEntity?.roleId === roleId).pop()
    const status = roleId === now ? current : roleId === productionHelp ? free : apply?.status
    return { roleId, roleName, id: apply?.id, status }
  })
  return rows.sort((a, b) => placeOf(a) - placeOf(b))
}

const roleHome = '/pages/index/index'

/** Whether the user is at home in a role. Its home is the lowest of the open pages, and every way to the market closes it. */
const isInRole = () => `/${getCurrentPages()[0]?.route}` === roleHome

/** What the user has applied for, and what was granted to him. */
export const readOwnApplies = () => $api.GET<{ list: Apply[] }>('permission/identityapply/')

export async function readRoles(): Promise<ApiResponse<RoleRow[]>> {
  const now = isInRole() ? useUserinfoStore().userCurrentRole.roleId : undefined
  const roles = await $api.GET<{ list: RoleRow[] }>('permission/role/user')
  if (roles.code !== 0 || !roles.result) return { ...roles, result: undefined }
  const applies = await readOwnApplies()
  if (applies.code !== 0) return { ...applies, result: undefined }
  return { ...applies, result: roleRows(roles.result.list, applies.result?.list ?? [], now) }
}

/** Leads to the home of a role, where the user stays at home from now on. False where the role has none. */
export function enterRole(roleId: number, pause = 0): boolean {
  const { name, userType } = known[roleId] ?? {}
  if (!name || !userType) return false
  const users = useUserinfoStore()
  users.setUserCurrentRole({ userId: users.userInfo.id, roleId, roleName: name.cn, roleNameMn: name.mn, userType })
  // During a pause he may have gone to the market.
  setTimeout(() => (!pause || isInRole()) && uni.reLaunch({ url: roleHome }), pause)
  return true
}

/** Whether the user is in a home that lacks the market. */
export const isAwayFromMarket = () => isInRole() && useUserinfoStore().userCurrentRole.userType !== 'herdsman'

/** Back to where everybody begins, in no role. */
export function goToMarket() {
  useUserinfoStore().setUserCurrentRole({})
  uni.switchTab({ url: home })
}

/**
 * Who gave up the role that he is at home in goes on as production help, whatever page he looks at by now, once he has
 * read that it is done. In the market he was in it last, and is in none from now on.
 */
export function leaveRole(roleId: number): boolean {
  const users = useUserinfoStore()
  if (users.userCurrentRole.roleId !== roleId) return false
  if (isInRole()) return enterRole(productionHelp, 1000)
  users.setUserCurrentRole({})
  return false
}
