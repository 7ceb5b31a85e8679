/*
 * Joins the parts that concern villages. It adds the herdsmen, the profiles and the sent text
 * messages to the world, offers a trigger that files an application to a village, and lists the
 * areas that answer requests. The application waits in villageApplies until it is decided.
 */
import { refuse } from '../answer'
import type { Area } from '../area'
import { homeVillage } from '../regions/regionNames'
import { herdsman } from '../roles/villageApplies'
import { applications } from './applications'
import { messages, type TextMessage } from './messages'
import { makeProfiles, village, type VillageProfile } from './profile'
import { register } from './register'
import { stranger } from './strangers'
import { Villagers } from './villagers'

declare module '../world' {
  interface World {
    villagers: Villagers
    villageProfiles: Map<number, VillageProfile>
    textMessages: TextMessage[]
  }
}

const records: Area['records'] = {
  villagers: (world) => new Villagers(world),
  villageProfiles: makeProfiles,
  textMessages: () => [],
}

const triggers: Area['triggers'] = [
  {
    name: 'applyToVillage',
    does: 'has somebody ask to be a herdsman of a village',
    fields: { village: 'the region; that of the first accounts unless told' },
    run: ({ village = homeVillage }, { regions, villageApplies }) => {
      const regionId = Number(village)
      if (regions.get(regionId)?.level !== 5) refuse('no such village')
      // Goes through fifty strangers in a fixed order and takes the first without an application,
      // so repeated runs bring new people until all fifty have asked.
      const free = Array.from({ length: 50 }, (_, order) => stranger(order)).find(({ userId }) =>
        villageApplies.every((one) => one.userId !== userId),
      )
      const { userId, name, idNumber, mobile } = free ?? refuse('everybody has asked')
      // Status 1 marks the application as waiting; the register's user route looks for it.
      villageApplies.push({ id: userId, userId, roleId: herdsman, name, idNumber, mobile, regionId, status: 1 })
      return { name, mobile }
    },
  },
]

export const areas: Area[] = [{ records, triggers }, register, messages, applications, village]
