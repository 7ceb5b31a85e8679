import type { Area } from '../area'
import { notices } from './answers'
import { makeNotices, type Notice } from './notices'

declare module '../world' {
  interface World {
    notices: Notice[]
  }
}

const records: Area['records'] = {
  notices: () => makeNotices(),
}

export const areas: Area[] = [{ records }, notices]
