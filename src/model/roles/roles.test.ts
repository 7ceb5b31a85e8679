/*
 * Checks the order in which roles are listed, and where giving up a role leads, with faked timers
 * and a page stack that the test fills itself.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { useUserinfoStore } from '@/store/userinfoStore'
import { opened, stack } from '../../../tests/uni'
import { enterRole, leaveRole, productionHelp, roleRows, villageManager } from './roles'

const roles = [3, 4, 5, 7, 8, 9].map((roleId) => ({ roleId, roleName: String(roleId) }))
const apply = (id: number, roleId: number, status: number) => ({ id, status, identityEntity: { roleId } })

it('sorts roles by how far the user is with each, and bears incomplete applications', () => {
  const applies = [apply(1, 4, 1), apply(2, 4, 0), { id: 3, status: 1 }, apply(4, 5, 1)]
  const rows = roleRows(roles, applies, 8)
  // Role 8 is the one of now and 7 needs no application; 3 and 9 keep the order in which they were
  // offered. Application 3 names no identity, so it counts for no role.
  expect(rows.map(({ roleId, status, id }) => [roleId, status, id])).toEqual([
    [8, 4, undefined],
    [7, 3, undefined],
    [5, 1, 4],
    [4, 0, 2],
    [3, undefined, undefined],
    [9, undefined, undefined],
  ])
})

const [market, roleHome] = ['pages/tabBar/home', 'pages/index/index']

it.each([
  { where: 'at home in it', from: roleHome, to: roleHome, leads: true, role: productionHelp },
  { where: 'in the market', from: market, to: market, leads: false, role: undefined },
  { where: 'at home in it, and is in the market a moment later', from: roleHome, to: market, leads: true, role: productionHelp },
])('leads who gives up a role $where on from where he is', ({ from, to, leads, role }) => {
  vi.useFakeTimers()
  setActivePinia(createPinia())
  const go = (route: string) =>
    stack.splice(0, 9, ...[route, 'pages/herdsman/cn/my/myRole/ApplicationRoleapply'].map((one) => ({ $: {}, route: one })))
  enterRole(villageManager)
  vi.runAllTimers()
  // Forgets the page that entering the role opened, so that only what leaveRole opens is counted.
  opened.length = 0
  go(from)
  expect(leaveRole(villageManager)).toBe(leads)
  // The timer of leaveRole asks again for the lowest page: in the third case nothing opens, though
  // the role has changed already.
  go(to)
  vi.runAllTimers()
  vi.useRealTimers()
  stack.length = 0
  expect(opened).toEqual(to === roleHome ? [`/${roleHome}`] : [])
  expect(useUserinfoStore().userCurrentRole.roleId).toBe(role)
})
