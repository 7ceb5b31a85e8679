import { refuse } from '../answer'
import type { Trigger } from '../area'
import type { World } from '../world'
import type { Order, OrderAnimal, Receipt } from './records'
import { orderStatus } from './states'
import { animalSteps, type AnimalStepName } from './steps'

type Fields = Record<string, unknown>

export const orderId = { orderId: 'the order; the latest one that waits for this unless told' }
export const animalId = { animalId: 'the animal in its order; one that waits for this unless told' }

export const isDue = ({ status }: Order) => status === orderStatus.awaitsDelivery

export function orderFor({ orderId }: Fields, { orders }: World, fits: (order: Order) => boolean): Order {
  return orders.list.find((order) => (orderId ? order.id === Number(orderId) : fits(order))) ?? refuse('no such order')
}

/** The animal that is meant, or one from which one of the steps can start. */
export function animalFor({ animalId }: Fields, { orders }: World, ...steps: AnimalStepName[]): OrderAnimal {
  if (animalId) return orders.animal(Number(animalId)) ?? refuse('no such animal')
  const starts = steps.flatMap((step) => Object.keys(animalSteps[step].leads))
  const due = orders.list.filter(isDue).flatMap(({ animals }) => animals)
  return due.find(({ pair }) => starts.includes(pair)) ?? refuse('no such animal')
}

/** Whoever works in the pasture hears that something has happened to an order. */
function tell({ push, people, pastures }: World, { id, ranchId, number }: Order) {
  const pasture = pastures.get(ranchId)
  for (const user of people.list) {
    if (pasture && pastures.worksIn(pasture, user)) push.send(user, { type: 'order', title: '订单', message: number, orderId: id })
  }
}

/** Runs a move of the other side, tells the pasture, and names what was moved. */
export function trigger(
  name: string,
  does: string,
  fields: Trigger['fields'],
  move: (fields: Fields, world: World) => Order | OrderAnimal | Receipt,
): Trigger {
  return {
    name,
    does,
    fields,
    run(given, world) {
      const moved = move(given, world)
      tell(world, 'order' in moved ? moved.order : moved)
      if ('pair' in moved) return { orderId: moved.order.id, animalId: moved.id }
      return 'order' in moved ? { orderId: moved.order.id, receiptId: moved.id } : { orderId: moved.id }
    },
  }
}
