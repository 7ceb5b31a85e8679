/*
 * Declares the world's `dictionaries` field and names makeDictionaries as its maker.
 */
import type { Area } from '../area'
import { makeDictionaries, type Dictionaries } from './dictionary'

declare module '../world' {
  interface World {
    dictionaries: Dictionaries
  }
}

export const areas: Area[] = [{ records: { dictionaries: makeDictionaries } }]
