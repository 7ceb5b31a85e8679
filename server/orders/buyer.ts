/*
 * Plays the buying point's side of an order, so that a pasture's side can be tried out alone. Each
 * trigger finds an order or an animal that is in the right state and then takes a step on it
 * through `world.orders`. `move` takes the order as a whole a step further, `moveAnimals` does so
 * for animals under an existing receipt, and `begin` is for steps that start from the animals,
 * with the details given. A usual course is to order, answer, collect and pay, with the pasture's
 * own answers in between.
 */
import { refuse } from '../answer'
import type { Trigger } from '../area'
import { owed, type OrderAnimal, type Receipt } from './records'
import { isPaidFor, orderStatus, receiptStatus } from './states'
import { animalSteps, type AnimalStepName, type OrderStep } from './steps'
import { animalFor, animalId, isDue, orderFor, orderId, trigger } from './trigger'

const no = { no: 'true: it refuses' }
/**
 * Compared as text, so that both `true` and "true" count; a field left out means yes.
 */
const isNo = ({ no }: Record<string, unknown>) => String(no) === 'true'

/** What an order waits for from its buying point: its yes, and its no. */
const answers: Record<number, [yes: OrderStep, no: OrderStep]> = {
  1: ['confirm', 'refuseOrder'],
  3: ['payDeposit', 'refuseOrder'],
  5: ['agreeToCancelling', 'refuseCancelling'],
  8: ['confirmPart', 'refuseOrder'],
}

/** What the managers of the buying points do with the orders. */
export const buyer: Trigger[] = [
  trigger(
    'buyerOrders',
    'a buying point orders animals that a pasture has on sale',
    { ranchId: 'the pasture; 1 unless told', songgeId: 'the buying point; 19 unless told', count: 'how many animals; 3 unless told' },
    ({ ranchId = 1, songgeId = 19, count = 3 }, world) => {
      // Takes the first animals with status 4, in the order the registry holds them. Fewer than
      // asked for is fine, none is refused.
      const onSale = [...world.registry.of(Number(ranchId)).animals.values()].filter(({ status }) => status === 4).slice(0, Number(count))
      if (!onSale.length) refuse('nothing is on sale')
      const animals = onSale.map((animal) => ({ ...world.offers.of(animal), animal }))
      return world.orders.add({ ranchId: Number(ranchId), songgeId: Number(songgeId), orderType: 0 }, animals)
    },
  ),
  trigger(
    'buyerAnswers',
    'the buying point does what an order waits for: confirms it, pays the deposit, agrees to a part or to a cancellation',
    { ...orderId, ...no },
    (fields, world) => {
      // The keys of `answers` are the statuses in which an order waits for the buying point. With
      // status 3, for example, yes pays the deposit and no refuses the order.
      const order = orderFor(fields, world, ({ status }) => status in answers)
      const [yes, no] = answers[order.status] ?? refuse('this order does not wait for its buying point')
      world.orders.move(order, isNo(fields) ? no : yes)
      return order
    },
  ),
  trigger(
    'buyerWantsPart',
    'the buying point wants only some of the animals',
    { ...orderId, count: 'how many; 1 unless told' },
    (fields, world) => {
      // A part can only be taken of more than one animal.
      const order = orderFor(fields, world, ({ status, animals }) => status === orderStatus.buyerConfirms && animals.length > 1)
      world.orders.move(order, 'wantPart')
      // With a count of 2 and five animals, the first two get '9-0' and the other three '9-1'. A
      // count that is missing, 0 or not a number becomes 1.
      order.animals.forEach((one, at) => world.orders.put(one, at < (Number(fields.count) || 1) ? '9-0' : '9-1'))
      return order
    },
  ),
  trigger('buyerCancels', 'the buying point asks to cancel an order that awaits delivery', orderId, (fields, world) => {
    // A single animal that is paid for already rules the order out.
    const order = orderFor(fields, world, (one) => isDue(one) && !one.animals.some(({ pair }) => isPaidFor(pair)))
    world.orders.move(order, 'askToCancel')
    return order
  }),
  trigger(
    'buyerCollects',
    'the buying point files a request to collect animals, with their weights',
    { ...orderId, count: 'how many animals; all that can be collected unless told' },
    (fields, world) => {
      // The step itself lists the pairs it can start from, so this follows any change to the step
      // table.
      const ready = ({ pair }: OrderAnimal) => pair in animalSteps.collect.leads
      const order = orderFor(fields, world, (one) => isDue(one) && one.animals.some(ready))
      // Without a usable count the end is `undefined`, and `slice` then takes all that are ready.
      const animals = order.animals.filter(ready).slice(0, Number(fields.count) || undefined)
      return world.orders.begin(animals, 'collect', { isCollection: true, processingMethod: 2 })
    },
  ),
  trigger('buyerPays', 'the buying point pays for animals, once the pasture has agreed to their weights', orderId, (fields, world) => {
    const isAgreed = ({ isCollection, status }: Receipt) => isCollection && status === receiptStatus.agreed
    const order = orderFor(fields, world, (one) => isDue(one) && world.orders.receiptsOf(one).some(isAgreed))
    const receipt = world.orders.receiptsOf(order).find(isAgreed) ?? refuse('nothing to pay for')
    // An order can have several receipts, so only the animals pending under this very one are paid
    // for.
    world.orders.moveAnimals(
      order.animals.filter(({ pending }) => pending === receipt),
      'payBalance',
      receipt,
    )
    return receipt
  }),
  trigger(
    'buyerAnswersAnimal',
    'the buying point answers the refusal to deliver an animal, or says whether cash has arrived',
    { ...animalId, ...no },
    (fields, world) => {
      // Two different questions share this trigger: the pair '20-20' means a refusal to deliver,
      // anything else is about cash. The local `no` is a step and hides the field description
      // above, while `isNo` still reads the request.
      const one = animalFor(fields, world, 'acceptRefusal', 'confirmCash')
      const [yes, no]: AnimalStepName[] = one.pair === '20-20' ? ['acceptRefusal', 'rejectRefusal'] : ['confirmCash', 'missCash']
      world.orders.moveAnimals([one], isNo(fields) ? no! : yes!, owed(one)!)
      return one
    },
  ),
  trigger(
    'buyerOffersRefund',
    'the buying point says what it wants back for a lost animal',
    { ...animalId, amount: 'yuan; its deposit unless told' },
    (fields, world) => {
      // An amount that is missing or 0 falls back to the deposit of this one animal.
      const one = animalFor(fields, world, 'offerRefund')
      world.orders.begin([one], 'offerRefund', {
        amount: Number(fields.amount) || one.unitDeposit,
        reasonId: '牲畜遗失',
        description: '请退还订金',
      })
      return one
    },
  ),
  trigger(
    'buyerRefusesAnimal',
    'the buying point refuses to collect an animal',
    { ...animalId, amount: 'yuan that it wants back; its deposit unless told' },
    (fields, world) => {
      // Unlike the refund for a lost animal, this gives its reason as a number.
      const one = animalFor(fields, world, 'refuseToCollect')
      world.orders.begin([one], 'refuseToCollect', {
        amount: Number(fields.amount) || one.unitDeposit,
        reasonId: 221,
        description: '体重没有达到约定',
      })
      return one
    },
  ),
]
