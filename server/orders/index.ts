/*
 * Gathers what the server needs for orders: the maker of the records, the routes and the local
 * triggers, joined into one list of areas.
 */
import type { Area } from '../area'
import { buyer } from './buyer'
import { collectionAnswers } from './collectionAnswers'
import { disputeAnswers } from './disputeAnswers'
import { jumps } from './jumps'
import { makeOrders } from './makeOrders'
import { orderAnswers } from './orderAnswers'
import type { Orders } from './orders'
import { service } from './service'

/**
 * Merging into World gives call.world.orders its type wherever World is used.
 */
declare module '../world' {
  interface World {
    orders: Orders
  }
}

const records: Area['records'] = {
  orders: makeOrders,
}

export const areas: Area[] = [{ records }, orderAnswers, disputeAnswers, collectionAnswers, { triggers: [...buyer, ...service, ...jumps] }]
