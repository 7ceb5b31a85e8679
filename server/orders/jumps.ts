/*
 * Brings orders and their animals into a wanted state by taking the steps that lead there, so that
 * the receipts of the way exist as well. For an animal, roadTo searches the table of steps for the
 * shortest way, and walk clears what was open, puts the animal at the start and takes the steps
 * one by one. For a whole order, settle resets its animals first and then enters the state. The
 * triggers at the end offer both, and a third one moves a deadline.
 */
import { refuse } from '../answer'
import type { Trigger } from '../area'
import type { World } from '../world'
import type { Orders } from './orders'
import { owed, type Order, type OrderAnimal, type Receipt } from './records'
import { isOver, orderStatus, receiptStatus, type OrderStatus, type Pair } from './states'
import { animalSteps, type AnimalStepName } from './steps'
import { animalFor, isDue, orderFor, trigger } from './trigger'

/** What the two usually write when they begin a matter. */
const beginnings: Partial<Record<AnimalStepName, Partial<Receipt>>> = {
  refuseToDeliver: { reasonId: 211, description: '这头牲畜前天开始不吃草，兽医让先留下观察。' },
  offerRefund: { reasonId: '牲畜遗失', description: '请退还订金。' },
  refuseToCollect: { reasonId: 221, description: '现场称重比约定的轻十公斤。' },
  collect: { isCollection: true, processingMethod: 2, amount: undefined },
}

/** The steps from a normal or a lost animal to a pair: the shortest way. */
function roadTo(pair: Pair): { start: Pair; steps: AnimalStepName[] } {
  // This is a breadth-first search from both starts at once. Roads are appended to the array while
  // the loop runs over it, so shorter ones are looked at first and the first hit is a shortest
  // way. A start itself is reached with no steps.
  const roads = (['4-4', '10-10'] as const).map((start) => ({ now: start as Pair, start, steps: [] as AnimalStepName[] }))
  const seen = new Set<Pair>(['4-4', '10-10'])
  for (const road of roads) {
    if (road.now === pair) return road
    for (const [name, { leads }] of Object.entries(animalSteps) as [AnimalStepName, { leads: Partial<Record<Pair, Pair>> }][]) {
      const now = leads[road.now]
      // A pair seen before was reached by a road at most as long, and skipping it also keeps
      // circles of steps from running forever.
      if (!now || seen.has(now)) continue
      seen.add(now)
      roads.push({ ...road, now, steps: [...road.steps, name] })
    }
  }
  return refuse('no such pair')
}

/** Takes animals a step as those do whose turn it is. */
function take(orders: Orders, animals: OrderAnimal[], step: AnimalStepName) {
  // The first animal speaks for the group: its deposit and what is owed for it are used for the
  // step, and a decision is made on it alone.
  const [one] = animals
  // The spread comes last so that a beginning can override the deposit. For collect it does so
  // with undefined, as a spread copies a key even when its value is undefined.
  if (beginnings[step]) orders.begin(animals, step, { amount: one!.unitDeposit, ...beginnings[step] })
  else if (step === 'decide') orders.decide(one!, 1)
  else if (step.startsWith('bring')) orders.bring(animals, step)
  else orders.moveAnimals(animals, step, owed(one!)!)
}

/** What was open about an animal is over once it has jumped elsewhere. */
function release(one: OrderAnimal) {
  // A paid receipt keeps its status, since that matter ended properly.
  if (one.pending && one.pending.status !== receiptStatus.paid) one.pending.status = receiptStatus.cancelled
  Object.assign(one, { pending: undefined, arbitration: undefined })
}

/** Has animals of an order walk to a pair, so that they have all the receipts of their road. */
export function walk(orders: Orders, animals: OrderAnimal[], pair: Pair) {
  // The road is looked up before anything is changed, so a pair that no step leads to is refused
  // with the animals untouched.
  const { start, steps } = roadTo(pair)
  animals.forEach(release)
  for (const one of animals) orders.put(one, start)
  for (const step of steps) take(orders, animals, step)
}

/** Puts an order into any state, with its animals as they are then. */
export function settle(orders: Orders, order: Order, status: OrderStatus) {
  for (const one of order.animals) {
    const place = orders.placeOf(one.animal)
    // An animal that was given back may stand in a newer order by now, and it must not be in two
    // at once.
    if (place && place !== one) refuse('one of its animals is in another order by now')
    release(one)
    orders.put(one, '4-4')
  }
  const isPart = status === orderStatus.buyerConfirmsPart || status === orderStatus.pastureConfirmsPart
  // Every third animal, beginning with the first, gets 1 and the others 0. In state 8 four animals
  // stand at 8-1, 8-0, 8-0 and 8-1.
  if (isPart) order.animals.forEach((one, at) => orders.put(one, `${status}-${at % 3 ? 0 : 1}`))
  // A done order is not entered directly. It awaits delivery first, and then its animals walk to
  // 70-70 and collect their receipts on the way.
  orders.enter(order, status === orderStatus.done ? orderStatus.awaitsDelivery : status)
  if (status === orderStatus.done) walk(orders, order.animals, '70-70')
}

/**
 * Only the shape is checked here; whether steps lead to the pair is found out by roadTo.
 */
const isPair = (text: string): text is Pair => /^\d+-\d+$/.test(text)

function late(fields: Record<string, unknown>, world: World): Order | Receipt {
  // Missing, unreadable and zero seconds all become 10. A negative number is kept, so -1 sets a
  // deadline that passed a second ago.
  const end = Date.now() + (Number(fields.seconds) || 10) * 1000
  if (!fields.animalId)
    return Object.assign(
      orderFor(fields, world, ({ status }) => status === orderStatus.pastureConfirms),
      { autoCancelTime: end },
    )
  return Object.assign(animalFor(fields, world).pending ?? refuse('nothing is open about it'), { autoCancelTime: end })
}

/** Shortcuts to any state, and to the end of a deadline. */
export const jumps: Trigger[] = [
  trigger(
    'orderState',
    'puts an order into a state, with its animals as they are then',
    { orderId: 'the order; the latest one unless told', status: '0 cancelled to 9' },
    (fields, world) => {
      const order = orderFor(fields, world, () => true)
      settle(world.orders, order, Number(fields.status) as OrderStatus)
      return order
    },
  ),
  trigger(
    'orderAnimalState',
    'puts an animal of an order into a pair of states, with the receipts that belong to it',
    { animalId: 'the animal in its order; one that stands normally unless told', pair: 'such as 50-21' },
    (fields, world) => {
      const one = fields.animalId ? animalFor(fields, world) : orderFor({}, world, isDue).animals.find(({ pair }) => !isOver(pair))
      const pair = String(fields.pair)
      if (!one || !isPair(pair)) refuse('no such animal or pair')
      // Settling puts all animals of the order back to 4-4, not only the one that is asked for.
      if (!isDue(one.order)) settle(world.orders, one.order, orderStatus.awaitsDelivery)
      walk(world.orders, [one], pair)
      return one
    },
  ),
  trigger(
    'orderDeadline',
    'sets the time until when the pasture has to confirm an order, or to pay for an animal',
    { orderId: 'the order', animalId: 'or the animal in its order', seconds: 'from now; 10 unless told' },
    late,
  ),
]
