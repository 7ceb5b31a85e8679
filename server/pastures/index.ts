import type { Area } from '../area'
import { pastures } from './answers'
import { joining } from './joining'
import { makePastures, type Pastures } from './pastures'

declare module '../world' {
  interface World {
    pastures: Pastures
  }
}

const records: Area['records'] = {
  pastures: ({ nextId, regions, people, files }) => makePastures(nextId, regions, people, files),
}

export const areas: Area[] = [{ records }, pastures, joining]
