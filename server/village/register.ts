/*
 * Keeps the list of a village's herdsmen: its manager searches it by name and adds, changes or
 * removes entries. The last route serves the herdsman instead, telling him whether he is
 * registered or still waiting.
 */
import { pageOf } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import { managedBy, ownVillage, ownVillager } from './rights'
import type { Villager } from './villagers'

function written(call: Call) {
  // Trimmed, so that stray blanks do not hide a number that is already registered.
  const [name, idNumber] = [call.need('name').trim(), call.need('idNumber').trim()]
  return { name, idNumber, mobile: call.text('mobile'), remarks: call.text('remarks') }
}

/** The herdsmen of a village as its manager keeps them. */
export const register: Area = {
  main(routes, world) {
    const { people, villagers } = world

    /** An account that was given up is none any more. */
    function record({ userId, ...villager }: Villager) {
      const hasAccount = userId !== undefined && !people.get(userId)?.cancelled
      // Spreading false adds nothing, so userId appears only together with isAuthentication 1.
      return { ...villager, isAuthentication: hasAccount ? 1 : 0, ...(hasAccount && { userId }) }
    }

    // A page for trying things out asks for the register of whoever opens it: most have none.
    routes.get('village/villageherdsman/manager', (call) => {
      const wanted = call.text('name')
      return pageOf(
        villagers.of(managedBy(call.user, world)).filter(({ name }) => name.includes(wanted)),
        call,
        record,
      )
    })
    routes.post('village/villageherdsman', (call) => {
      const regionId = ownVillage(call)
      const villager = written(call)
      // Looks only within this village; another one may hold the same number.
      if (villagers.of(regionId).some(({ idNumber }) => idNumber === villager.idNumber)) {
        throw call.refusal('该身份证号已登记', 'ᠡᠨᠡ ᠪᠡᠶ᠎ᠡ ᠶᠢᠨ ᠦᠨᠡᠮᠯᠡᠬᠦ ᠶᠢᠨ ᠨᠣᠮᠧᠷ ᠢ ᠪᠦᠷᠢᠳᠬᠡᠭᠰᠡᠨ')
      }
      villagers.add({ regionId, ...villager })
    })
    // The fields written replace the old ones; regionId and userId are not among them and stay.
    routes.put('village/villageherdsman/:id', (call) => void Object.assign(ownVillager(call), written(call)))
    routes.delete('village/villageherdsman/:id', (call) => villagers.remove(ownVillager(call)))

    routes.get('village/villageherdsman/user', ({ user }) => {
      // In the reply 1 means registered, 2 an application that waits, and null neither. Being
      // registered wins over an application.
      const villager = villagers.withAccount(user)
      if (villager) return { status: 1, regionId: villager.regionId }
      const waiting = world.villageApplies.find(({ userId, roleId, status }) => userId === user.id && roleId === 9 && status === 1)
      return waiting ? { status: 2, regionId: waiting.regionId } : null
    })
  },
}
