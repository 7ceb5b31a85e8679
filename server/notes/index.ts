import type { Area } from '../area'
import { notes } from './answers'
import type { Note } from './notes'

declare module '../world' {
  interface World {
    notes: Note[]
  }
}

const records: Area['records'] = {
  notes: () => [],
}

export const areas: Area[] = [{ records }, notes]
