/*
 * Puts a Regions object into the world and lists the area that answers from it.
 */
import type { Area } from '../area'
import { regions } from './answers'
import { makeRegions, type Regions } from './regions'

declare module '../world' {
  interface World {
    regions: Regions
  }
}

const records: Area['records'] = {
  regions: makeRegions,
}

export const areas: Area[] = [{ records }, regions]
