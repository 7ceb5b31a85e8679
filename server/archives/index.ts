/*
 * Adds the life archives and their records to the world and exports them along with the routes
 * that use both.
 */
import type { Area } from '../area'
import { answers } from './answers'
import { Archives } from './archives'
import { LifeRecords } from './records'

declare module '../world' {
  interface World {
    archives: Archives
    lifeRecords: LifeRecords
  }
}

const records: Area['records'] = {
  archives: ({ registry }) => new Archives(registry),
  lifeRecords: () => new LifeRecords(),
}

export const areas: Area[] = [{ records }, answers]
