/*
 * Brings the two kinds of role application together in the world and offers a trigger that settles
 * whatever one user is waiting for. The two kinds number their states differently: waiting is 0
 * for identities and 1 for villages, so the filters must not be made alike.
 */
import { refuse } from '../answer'
import type { Area } from '../area'
import { certificates } from './certificates'
import { identityApplies, type IdentityApply } from './identityApplies'
import { decide, makeVillageApplies, villageApplies, type VillageApply } from './villageApplies'

declare module '../world' {
  interface World {
    identityApplies: IdentityApply[]
    villageApplies: VillageApply[]
  }
}

const records: Area['records'] = { identityApplies: () => [], villageApplies: makeVillageApplies }

const triggers: Area['triggers'] = [
  {
    name: 'reviewRole',
    does: 'has a reviewer decide on all roles that a user asks for',
    fields: { mobile: 'the user', reason: 'why he refuses; he grants them without' },
    run: ({ mobile, reason }, world) => {
      const user = world.people.withMobile(String(mobile)) ?? refuse('no such user')
      const identities = world.identityApplies.filter(({ userId, status }) => userId === user.id && status === 0)
      const villages = world.villageApplies.filter(({ userId, status }) => userId === user.id && status === 1)
      // The trigger fails rather than doing nothing when neither kind has an application waiting.
      if (!identities.length && !villages.length) refuse('this user waits for none')
      for (const apply of identities) {
        // Granting depends on the reason being absent. The role is added here for identities,
        // whereas decide() sees to it for villages.
        apply.status = reason === undefined ? 1 : 2
        if (reason === undefined) user.roles.push(apply.identity.roleId)
      }
      for (const apply of villages) decide(world, apply, reason === undefined ? undefined : String(reason))
    },
  },
]

export const areas: Area[] = [{ records, triggers }, identityApplies, certificates, ...villageApplies]
