/*
 * Adds the phones and the push service to the world, both in its type and as records made anew.
 */
import type { Area } from '../area'
import { Phones } from './phones'
import { Push } from './push'
import { phone } from './services'

declare module '../world' {
  interface World {
    phones: Phones
    push: Push
  }
}

const records: Area['records'] = {
  phones: () => new Phones(),
  push: () => new Push(),
}

export const areas: Area[] = [{ records }, phone]
