/*
 * Carries applications for herdsman and village manager from filing to their end. applicants()
 * builds one set of routes and is called once per role, so both follow the same rules. Filing or
 * changing sets status 1, decide() makes it 2 or 3, cancelling 0 and giving up the role 5. The
 * world starts with granted applications for those who hold such a role already, followed by those
 * of strangers.
 */
import { pageOf } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import { homeVillage } from '../regions/regionNames'
import { stranger } from '../village/strangers'
import type { World } from '../world'

/**
 * These numbers also stand in user.roles, so the two must agree with offeredRoles in
 * identities.ts.
 */
export const manager = 8
export const herdsman = 9

/**
 * Somebody wants to be a herdsman (9) or the manager (8) of a village. `status` 0 cancelled, 1 under review, 2 granted,
 * 3 refused, 4 ended, 5 given up.
 */
export interface VillageApply {
  id: number
  userId: number
  roleId: number
  name: string
  idNumber: string
  mobile: string
  regionId: number
  proofId?: number
  status: 0 | 1 | 2 | 3 | 4 | 5
  rejectReason?: string
}

/** Strangers who ask to be herdsmen of the first accounts' village, by status; the last one asked last. */
const asked: VillageApply['status'][] = [4, 3, 5, 3, 0, 3, ...Array.from({ length: 12 }, (): 1 => 1)]

/**
 * Eighteen strangers, one application each, which is why the user's id can serve as the
 * application's id. The first six show other states and the last twelve wait.
 */
const strangersApplies = (): VillageApply[] =>
  asked.map((status, order) => {
    const { userId, name, idNumber, mobile } = stranger(order)
    const rejectReason = status === 3 ? '户口不在本嘎查' : undefined
    return { id: userId, userId, roleId: herdsman, name, idNumber, mobile, regionId: homeVillage, status, rejectReason }
  })

/** Who is something in his village when the world begins has asked for it before. */
export function makeVillageApplies({ people, regions }: World): VillageApply[] {
  // Only people whose place is a gacha (level 5) count, as an application needs such a region.
  const settled = people.list.filter(({ city }) => regions.get(city)?.level === 5)
  // Someone with both roles gets two applications. Their ids stay apart through the role at the
  // end: user 12 has 128 as manager and 129 as herdsman.
  const granted = settled.flatMap(({ id: userId, nickname: name, mobile, city: regionId, roles, verification }) =>
    roles
      .filter((roleId) => roleId === manager || roleId === herdsman)
      .map((roleId): VillageApply => {
        const idNumber = String(verification?.personalAuthEntity?.idCard ?? '')
        return { id: userId * 10 + roleId, userId, roleId, name, idNumber, mobile, regionId, status: 2 }
      }),
  )
  return [...granted, ...strangersApplies()]
}

/**
 * Does not look at the present status, so callers pass only waiting applications. A grant adds the
 * role if the user lacks it, and for a herdsman also enters him among the villagers. A refusal
 * changes just the application.
 */
export function decide({ people, villagers }: World, apply: VillageApply, reason?: string) {
  const user = people.get(apply.userId)
  Object.assign(apply, { status: reason === undefined ? 2 : 3, rejectReason: reason })
  if (reason !== undefined) return
  if (user && !user.roles.includes(apply.roleId)) user.roles.push(apply.roleId)
  if (apply.roleId === herdsman) villagers.accept(apply)
}

export const gone = (call: Call) => call.missing('申请不存在', 'ᠲᠤᠰ ᠭᠤᠶᠤᠴᠢᠯᠠᠯᠲᠠ ᠦᠭᠡᠢ')

/**
 * Filing and changing both read the request here, so a change meets the same demands. Only a
 * manager has to send a proof.
 */
function written(call: Call, roleId: number) {
  const regionId = call.needNumber('regionId')
  // An unknown region has no level and is refused in the same way.
  if (call.world.regions.get(regionId)?.level !== 5) throw call.refusal('请填写到嘎查村', 'ᠭᠠᠴᠠᠭ᠎ᠠ ᠲᠣᠰᠬᠣᠨ ᠬᠦᠷᠲᠡᠯ᠎ᠡ ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ')
  const [name, idNumber, mobile] = [call.need('name'), call.need('idNumber'), call.text('mobile')]
  return { name, idNumber, mobile, regionId, ...(roleId === manager && { proofId: call.needNumber('proofId') }) }
}

/** The applications for one of the two roles, as their applicants use them. */
function applicants(roleId: number, path: string, standing: string): Area['main'] {
  return (routes, { villageApplies: applies, villagers, nextId }) => {
    // filter() makes a new array, so reversing it for the list leaves the shared order alone. The
    // entries are the stored ones, and what the routes below set on them lasts.
    const ownOf = (call: Call) => applies.filter((one) => one.userId === call.user.id && one.roleId === roleId)
    function own(call: Call) {
      const found = ownOf(call).find(({ id }) => id === call.number('id'))
      if (!found) throw gone(call)
      return found
    }

    routes.get(`${path}/mine`, (call) => pageOf(ownOf(call).reverse(), call))
    routes.get(`${path}/:id/mine`, own)
    routes.post(path, (call) => {
      // Only a waiting or granted application stands in the way; after cancelling, refusal, ending
      // or giving up, a new one may follow.
      if (ownOf(call).some(({ status }) => status === 1 || status === 2)) {
        throw call.refusal('您已申请该角色', 'ᠲᠠ ᠡᠨᠡ ᠳᠦᠷᠢ ᠶᠢ ᠨᠢᠭᠡᠨᠲᠡ ᠭᠤᠶᠤᠴᠢᠯᠠᠭᠰᠠᠨ')
      }
      applies.push({ id: nextId(), userId: call.user.id, roleId, status: 1, ...written(call, roleId) })
    })
    routes.put(`${path}/:id`, (call) => {
      const apply = own(call)
      if (![0, 1, 3].includes(apply.status)) throw call.refusal('该申请无法修改', 'ᠡᠨᠡ ᠭᠤᠶᠤᠴᠢᠯᠠᠯᠲᠠ ᠶᠢ ᠵᠠᠰᠠᠵᠤ ᠪᠣᠯᠬᠤ ᠦᠭᠡᠢ')
      // written() runs before the assignment, so a request that it rejects leaves the application
      // as it was. A change sends a cancelled or refused application back to review and clears the
      // old reason.
      Object.assign(apply, written(call, roleId), { status: 1, rejectReason: undefined })
    })
    routes.put(`${path}/:id/cancel`, (call) => {
      const apply = own(call)
      if (apply.status !== 1) throw gone(call)
      apply.status = 0
    })
    // Giving up a role touches three places: granted applications become 5, the role leaves the
    // user, and a herdsman's entry among the villagers goes too. Leaving one out would make them
    // disagree.
    routes.post(`${standing}/revoke`, (call) => {
      for (const apply of ownOf(call)) if (apply.status === 2) apply.status = 5
      call.user.roles = call.user.roles.filter((role) => role !== roleId)
      const villager = roleId === herdsman && villagers.withAccount(call.user)
      if (villager) villagers.remove(villager)
    })
  }
}

export const villageApplies: Area[] = [
  { main: applicants(herdsman, 'village/villageherdsmanapply', 'village/villageherdsman') },
  { main: applicants(manager, 'village/villagemanagerapply', 'village/villagemanager') },
]
