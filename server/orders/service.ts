/*
 * Lets a caller play customer service on orders: one trigger brings up what the pasture refused,
 * the other decides it. Each returns the moved animal, from which the pasture is told.
 */
import type { Trigger } from '../area'
import type { OrderAnimal } from './records'
import { isLostAnimal } from './states'
import { animalFor, animalId, trigger } from './trigger'

/** The animals of a request that stand where one of them does. */
const together = ({ order, pending, pair }: OrderAnimal) => order.animals.filter((one) => one.pending === pending && one.pair === pair)

/** What customer service does, and what the buying points bring to it. */
export const service: Trigger[] = [
  trigger(
    'buyerAsksService',
    'the buying point asks customer service about a refund, or a collection, that the pasture has refused',
    animalId,
    (fields, world) => {
      const one = animalFor(fields, world, 'bringLoss', 'bringCollection')
      // Animals sharing the receipt and pair move together: from 10-12 as a loss, from 4-44 as a
      // collection.
      world.orders.bring(together(one), isLostAnimal(one.pair) ? 'bringLoss' : 'bringCollection')
      return one
    },
  ),
  trigger(
    'serviceDecides',
    'customer service decides what was brought to it',
    { ...animalId, for: 'ranch: half of what is asked for; songge: all of it, as unless told', amount: 'yuan that it decides on instead' },
    (fields, world) => {
      const one = animalFor(fields, world, 'decide', 'decideCollection')
      // A collection is decided for its whole group, without share or amount. Otherwise a missing
      // amount becomes NaN, which falls back to the share: 300 asked gives the ranch 150.
      if (one.pair === '53-44') world.orders.moveAnimals(together(one), 'decideCollection', one.pending!)
      else world.orders.decide(one, fields.for === 'ranch' ? 0.5 : 1, Number(fields.amount))
      return one
    },
  ),
]
