import type { Area } from '../area'
import type { ReadCards } from './cards'
import { makeApplications, qualifications, type Application } from './qualifications'
import { verification, type FaceCheck } from './verification'

declare module '../world' {
  interface World {
    /** By user */
    cards: ReadCards
    faceChecks: FaceCheck[]
    /** Ends a face check on an outside page */
    webChecks: Map<string, () => void>
    /** How the next face checks fail */
    nextFace: number[]
    qualificationApplications: Application[]
  }
}

const records: Area['records'] = {
  cards: () => new Map(),
  faceChecks: () => [],
  webChecks: () => new Map(),
  nextFace: () => [],
  qualificationApplications: makeApplications,
}

export const areas: Area[] = [{ records }, verification, qualifications]
