/*
 * Declares the ranch catalogue and records as parts of the world and lists their makers with the
 * areas that answer from them.
 */
import type { Area } from '../area'
import { answers } from './answers'
import { catalogue, makeCatalogue, type RanchCatalogue } from './catalogue'
import { makeRanchRecords, type RanchRecords } from './records'

declare module '../world' {
  interface World {
    ranchCatalogue: RanchCatalogue
    ranchRecords: RanchRecords
  }
}

/**
 * makeRanchRecords reads ranchCatalogue from the world, so the catalogue has to exist before it
 * runs.
 */
const records: Area['records'] = {
  ranchCatalogue: ({ species }) => makeCatalogue(species),
  ranchRecords: makeRanchRecords,
}

export const areas: Area[] = [{ records }, catalogue, answers]
