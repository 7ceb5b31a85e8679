/*
 * Adds the species list and the animal registry to the world and gathers the livestock areas into
 * one list. The registry is made from the species, so it needs that record.
 */
import type { Area } from '../area'
import { animals } from './animals'
import { catalogue } from './catalogue'
import { herds } from './herds'
import type { Registry } from './registry'
import { makeSpecies, type Species } from './species'
import { makeRegistry } from './stocks'

declare module '../world' {
  interface World {
    species: Species[]
    registry: Registry
  }
}

const records: Area['records'] = {
  species: ({ files }) => makeSpecies((path) => files.picture(path)),
  registry: ({ species, files }) => makeRegistry(species, files),
}

export const areas: Area[] = [{ records }, catalogue, animals, herds]
