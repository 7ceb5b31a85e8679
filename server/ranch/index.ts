import type { Area } from '../area'
import { catalogue, makeCatalogue, type RanchCatalogue } from './catalogue'

declare module '../world' {
  interface World {
    ranchCatalogue: RanchCatalogue
  }
}

const records: Area['records'] = {
  ranchCatalogue: ({ species }) => makeCatalogue(species),
}

export const areas: Area[] = [{ records }, catalogue]
