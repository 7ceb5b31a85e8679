/*
 * Adds the trade records to the world's type and joins their maker and the triggers with the
 * answers as areas.
 */
import type { Area } from '../area'
import { answers } from './answers'
import { makeTrade } from './makeTrade'
import type { Trade } from './records'
import { triggers } from './triggers'

declare module '../world' {
  interface World {
    /** The purchasing platform */
    trade: Trade
  }
}

const records: Area['records'] = { trade: makeTrade }

export const areas: Area[] = [{ records, triggers }, answers]
