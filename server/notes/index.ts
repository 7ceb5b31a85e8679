/*
 * Adds diary notes and reports to the world, both made with its files, and lists the areas that
 * serve them.
 */
import type { Area } from '../area'
import { notes } from './answers'
import { makeNotes, type Note } from './notes'
import { makeReports, reports, type Report } from './reports'

declare module '../world' {
  interface World {
    notes: Note[]
    reports: Report[]
  }
}

const records: Area['records'] = {
  notes: ({ files }) => makeNotes(files),
  reports: ({ files }) => makeReports(files),
}

export const areas: Area[] = [{ records }, notes, reports]
