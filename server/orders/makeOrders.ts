/*
 * Builds the orders that the server starts with, from animals that are still free in the registry.
 * Each order is added with its terms, settled into a state and, if it awaits delivery, given
 * animals at different pairs. The states and pairs follow from the loop's counter, so that they
 * are all covered.
 */
import { Chance } from '../common/chance'
import { day } from '../common/time'
import type { World } from '../world'
import { settle, walk } from './jumps'
import { Orders } from './orders'
import type { OrderStatus, Pair } from './states'

/** How the animals of orders that await delivery stand, one after the other. */
const pairs: Pair[] = [
  '4-4',
  '20-20',
  '4-22',
  '30-30',
  '50-21',
  '50-31',
  '10-10',
  '50-11',
  '50-14',
  '50-25',
  '50-34',
  '52-21',
  '52-31',
  '40-40',
  '61-61',
]

/** Sixty orders of the first two pastures in all states; one is for 300 animals. */
export function makeOrders({ nextId, registry, buyingPoints, offers }: World): Orders {
  const orders = new Orders(nextId)
  const chance = new Chance(20)
  const left = new Map(
    [1, 2].map((ranchId) => [ranchId, [...registry.of(ranchId).animals.values()].filter(({ status, weight }) => status === 0 && weight)]),
  )
  let at = 0
  for (let i = 0; i < 60; i++) {
    const ranchId = i % 3 ? 2 : 1
    // Three orders in a row share a state, one of pasture 1 and two of pasture 2. Orders 0 to 2
    // get state 0, 27 to 29 get 9, and 30 begins again at 0.
    const status = (Math.floor(i / 3) % 10) as OrderStatus
    const count = i === 58 ? 300 : ranchId === 1 ? chance.between(1, 3) : chance.between(2, 9)
    // Orders lie two days apart and shift by hours only, so a later one in the loop is also the
    // younger one.
    const createTime = Date.now() - (60 - i) * 2 * day - chance.between(0, 10) * 3600000
    // Splice removes the animals from what is left, so none gets into two orders.
    const animals = left
      .get(ranchId)!
      .splice(-count)
      .map((animal) => ({ ...offers.of(animal), animal }))
    const order = orders.add(
      { ranchId, songgeId: chance.pick(buyingPoints.slice(0, 12)).id, orderType: i % 2 ? 1 : 0 },
      animals,
      createTime,
    )
    settle(orders, order, i === 58 ? 4 : status)
    // The counter runs on from order to order, so the next order continues in the list of pairs
    // where the last one stopped.
    if (order.status === 4) order.animals.slice(0, 4).forEach((one) => walk(orders, [one], pairs[at++ % pairs.length]!))
  }
  return orders
}
