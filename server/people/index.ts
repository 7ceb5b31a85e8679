/*
 * Brings together the routes for signing in, accounts, settings and roles, and declares and
 * creates the records they keep in the world.
 */
import type { Area } from '../area'
import { account } from './account'
import { makePeople, type People } from './people'
import { roles } from './roles'
import { Sessions } from './sessions'
import { settings, type Feedback } from './settings'
import { signInRoads } from './signIn'

declare module '../world' {
  interface World {
    people: People
    sessions: Sessions
    feedback: Feedback[]
    /** The newest Android package: its version code, what is new, and its file */
    newestApp: { androidVersion: number; updateContent: string; fileId: number }
  }
}

const records: Area['records'] = {
  // Regions and files must be there first, since the seeded users take their place names and head
  // images from them.
  people: ({ regions, files }) => makePeople(regions, files),
  sessions: () => new Sessions(),
  feedback: () => [],
  newestApp: () => ({ androidVersion: 100, updateContent: '', fileId: 0 }),
}

export const areas: Area[] = [{ records }, signInRoads, account, settings, roles]
