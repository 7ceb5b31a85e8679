import type { Call } from '../call'
import { noRight } from '../pastures/rights'
import type { User } from '../people/people'
import { gone, herdsman, manager, type VillageApply } from '../roles/villageApplies'
import type { World } from '../world'
import type { Villager } from './villagers'

/** The village that somebody manages: its register, its people's numbers and their applications are for him alone. */
export const managedBy = (user: User, { villageApplies }: World): number | undefined =>
  villageApplies.find((one) => one.userId === user.id && one.roleId === manager && one.status === 2)?.regionId

/** The village that the caller manages. */
export function ownVillage(call: Call): number {
  const village = managedBy(call.user, call.world)
  if (!village) throw noRight(call)
  return village
}

/** Somebody in the register of the caller. */
export function ownVillager(call: Call, isHe: (villager: Villager) => boolean = ({ id }) => id === call.number('id')): Villager {
  const villager = call.world.villagers.of(ownVillage(call)).find(isHe)
  if (!villager) throw call.missing('牧民不存在', 'ᠲᠤᠰ ᠮᠠᠯᠴᠢᠨ ᠦᠭᠡᠢ')
  return villager
}

/** The applications that the caller decides on. */
export function ownApplications(call: Call): VillageApply[] {
  const village = ownVillage(call)
  return call.world.villageApplies.filter(({ roleId, regionId }) => roleId === herdsman && regionId === village)
}

/** One of them that nobody has decided on. */
export function waitingApplication(call: Call): VillageApply {
  const found = ownApplications(call).find(({ id, status }) => id === call.number('id') && status === 1)
  if (!found) throw gone(call)
  return found
}
