import type { Area } from '../area'
import { announced } from './announced'
import { Announcements } from './announcements'
import { Notices } from './notices'
import { received } from './received'
import { sent } from './sent'
import { triggers } from './triggers'

declare module '../world' {
  interface World {
    notices: Notices
    announcements: Announcements
  }
}

const records: Area['records'] = {
  notices: (world) => new Notices(world),
  announcements: (world) => new Announcements(world),
}

// What has a path of its own comes before the notice with an id.
export const areas: Area[] = [{ records, triggers }, received, sent, announced]
