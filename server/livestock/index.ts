import type { Area } from '../area'
import { catalogue } from './catalogue'
import { makeSpecies, type Species } from './species'

declare module '../world' {
  interface World {
    species: Species[]
  }
}

const records: Area['records'] = {
  species: ({ files }) => makeSpecies((path) => files.picture(path)),
}

export const areas: Area[] = [{ records }, catalogue]
