/*
 * Gives the world its file store, with ids from `nextId`, and adds the upload routes.
 */
import type { Area } from '../area'
import { Files } from './files'
import { files } from './uploads'

declare module '../world' {
  interface World {
    files: Files
  }
}

const records: Area['records'] = {
  files: ({ nextId }) => new Files(nextId),
}

export const areas: Area[] = [{ records }, files]
