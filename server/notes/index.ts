import type { Area } from '../area'
import { notes } from './answers'
import { makeNotes, type Note } from './notes'

declare module '../world' {
  interface World {
    notes: Note[]
  }
}

const records: Area['records'] = {
  notes: ({ files }) => makeNotes(files),
}

export const areas: Area[] = [{ records }, notes]
