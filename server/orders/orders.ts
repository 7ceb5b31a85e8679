import { refuse } from '../answer'
import { day, formatDay } from '../common/time'
import type { Animal } from '../livestock/registry'
import type { Terms } from '../sale/offers'
import type { Order, OrderAnimal, Receipt } from './records'
import { isOver, isPaidFor, orderStatus, receiptStatus, isLostAnimal, registryStatusOf, type OrderStatus, type Pair } from './states'
import { animalSteps, needState, next, orderSteps, type AnimalStepName, type OrderStep } from './steps'

/** All orders. They move only by the steps of `steps.ts`, whoever asks for it. */
export class Orders {
  private readonly orders: Order[] = []
  private readonly receipts: Receipt[] = []

  constructor(private readonly nextId: () => number) {}

  /** The latest first, each as it stands by now. */
  get list(): Order[] {
    for (const order of this.orders) this.endLate(order)
    return this.orders
  }

  get(id?: number): Order | undefined {
    return this.list.find((order) => order.id === id)
  }

  /** Ids tell the order that an animal belongs to. */
  animal(id?: number): OrderAnimal | undefined {
    return this.get(Math.floor(Number(id) / 1000))?.animals.find((one) => one.id === id)
  }

  receipt(id?: number): Receipt | undefined {
    void this.list
    return this.receipts.find((receipt) => receipt.id === id)
  }

  /** What came of an application to customer service. */
  decisionOf(application: number): Receipt | undefined {
    return this.receipts.find(({ isArbitration }) => isArbitration === application)
  }

  receiptsOf(order: Order): Receipt[] {
    return this.receipts.filter((receipt) => receipt.order === order)
  }

  /** How many animals a purchase post has got, or is to get: none that was lost or given back. */
  suppliedTo(purchase: number): number {
    const animals = this.list.filter(({ purchaseId }) => purchaseId === purchase).flatMap((order) => order.animals)
    return animals.filter(({ pair }) => [1, 2].includes(registryStatusOf(pair))).length
  }

  /** A buying point orders animals, or a pasture offers them to one of its posts: the registry holds them from now on. */
  add(
    given: Pick<Order, 'ranchId' | 'songgeId' | 'orderType' | 'purchaseId'>,
    animals: (Terms & { animal: Animal })[],
    createTime = Date.now(),
  ): Order {
    const id = this.orders.length + 1
    const order: Order = {
      id,
      number: `LX${formatDay(new Date(createTime)).replace(/-/g, '')}${String(id).padStart(4, '0')}`,
      status: orderStatus.buyerConfirms,
      createTime,
      autoCancelTime: 0,
      cancellationId: 0,
      animals: [],
      ...given,
    }
    order.animals = animals.map((one, at) => ({ ...one, id: id * 1000 + at + 1, order, pair: '4-4' }))
    for (const one of order.animals) this.put(one, '4-4')
    this.orders.unshift(order)
    return order
  }

  /** Takes an order a step further. Its animals follow. */
  move(order: Order, step: OrderStep) {
    const cancels = step === 'applyForCancelling' || step === 'askToCancel'
    if (cancels && order.animals.some(({ pair }) => isPaidFor(pair))) refuse('有款项待确认，不能取消订单')
    this.enter(order, next<OrderStatus>(orderSteps[step], order.status))
  }

  /** Puts an order into a state, from wherever it stands. */
  enter(order: Order, status: OrderStatus) {
    order.status = status
    if (status === orderStatus.pastureConfirms) order.autoCancelTime = Date.now() + 2 * day
    if (status === orderStatus.pastureAnswersCancelling) order.cancellationId = this.nextId()
    if (status === orderStatus.buyerPaysDeposit)
      this.leaveOut(
        order,
        order.animals.filter(({ pair }) => pair === '8-1' || pair === '9-1'),
      )
    if (status !== orderStatus.cancelled) return
    for (const one of order.animals) {
      if (isOver(one.pair) || isLostAnimal(one.pair)) continue
      if (one.pending && one.pending.status !== receiptStatus.paid) one.pending.status = receiptStatus.cancelled
      this.put(one, '0-0')
    }
  }

  /** Gives back animals that the order goes on without. */
  leaveOut(order: Order, animals: OrderAnimal[]) {
    for (const one of animals) if (!isLostAnimal(one.pair)) this.put(one, '0-0')
    order.animals = order.animals.filter((one) => !animals.includes(one))
    for (const one of order.animals) if (/^[89]-0/.test(one.pair)) this.put(one, '4-4')
  }

  /** Takes animals of an order that awaits delivery a step further, together with the receipt that it is about. */
  moveAnimals(animals: OrderAnimal[], step: AnimalStepName, receipt: Receipt) {
    const { leads, receipt: status } = animalSteps[step]
    needState<OrderStatus>(receipt.order.status, orderStatus.awaitsDelivery)
    const pairs = (animals.length ? animals : [undefined]).map((one) => next<Pair>(leads, one?.pair))
    animals.forEach((one, at) => this.put(one, pairs[at]!))
    Object.assign(receipt, { status, autoCancelTime: Date.now() + 3 * day })
    if (receipt.order.animals.every(({ pair }) => isOver(pair))) this.move(receipt.order, 'finish')
  }

  /** The one place where an animal changes its state in an order; the registry agrees at once. */
  put(one: OrderAnimal, pair: Pair) {
    one.pair = pair
    one.animal.status = registryStatusOf(pair)
    if (one.animal.status === 0) delete one.animal.price
  }

  /** A new matter between the two, which begins with a step. */
  begin(animals: OrderAnimal[], step: AnimalStepName, given: Partial<Receipt>): Receipt {
    const receipt: Receipt = {
      id: this.nextId(),
      order: animals[0]!.order,
      isCollection: false,
      status: receiptStatus.open,
      processingMethod: 0,
      reasonId: '',
      description: '',
      fileIds: [],
      createTime: Date.now(),
      autoCancelTime: 0,
      isArbitration: 0,
      weights: new Map(animals.map((one) => [one, one.animal.weight ?? 0])),
      ...given,
    }
    this.moveAnimals(animals, step, receipt)
    for (const one of animals) Object.assign(one, { pending: receipt, arbitration: undefined })
    this.receipts.unshift(receipt)
    return receipt
  }

  /** Brings a matter to customer service, which names it by an id of its own from then on. */
  bring(animals: OrderAnimal[], step: AnimalStepName, receipt = animals[0]?.pending) {
    if (!receipt) refuse('没有可以仲裁的单据')
    this.moveAnimals(animals, step, receipt)
    receipt.isArbitration = this.nextId()
  }

  /** Customer service decides how much of what is asked for has to be paid. */
  decide(one: OrderAnimal, share: number, amount?: number) {
    const asked = one.arbitration ?? one.pending
    if (!asked) refuse('没有可以仲裁的单据')
    const decision = { amount: amount || Math.round((asked.amount ?? 0) * share * 100) / 100 }
    if (one.pair !== '53-12') {
      this.moveAnimals([one], 'decide', asked)
      one.arbitration = Object.assign(asked, decision)
      return
    }
    // The refund that was refused stays to be read beside the decision.
    const { reasonId, isArbitration } = asked
    one.arbitration = this.begin([one], 'decide', { ...decision, reasonId, isArbitration, description: '客服仲裁方案' })
    one.pending = Object.assign(asked, { isArbitration: 0 })
  }

  /** The order that has an animal now. */
  placeOf(animal: Animal): OrderAnimal | undefined {
    for (const { animals } of this.orders) {
      const place = animals.find((one) => one.animal === animal && !isOver(one.pair))
      if (place) return place
    }
    return undefined
  }

  /** Who loses an animal loses it in its order too, unless it has been paid for. */
  lose(animal: Animal) {
    const one = this.placeOf(animal)
    if (!one || isLostAnimal(one.pair)) return void (animal.status = 3)
    if (isPaidFor(one.pair)) refuse('该牲畜的款项待确认，不能标记为遗失')
    const { pending } = one
    if (pending?.isCollection) pending.weights.delete(one)
    if (pending && (!pending.isCollection || !pending.weights.size)) pending.status = receiptStatus.cancelled
    one.pending = one.arbitration = undefined
    this.put(one, '10-10')
  }

  private endLate(order: Order) {
    const now = Date.now()
    if (order.status === orderStatus.pastureConfirms && order.autoCancelTime < now) this.move(order, 'runOut')
    if (order.status !== orderStatus.awaitsDelivery) return
    for (const one of order.animals) {
      if (!one.pending || one.pending.autoCancelTime >= now) continue
      if (one.pair in animalSteps.cancelCompensation.leads) this.moveAnimals([one], 'cancelCompensation', one.pending)
      else if (one.pair in animalSteps.cancelLateRefund.leads) this.moveAnimals([one], 'cancelLateRefund', one.pending)
    }
  }
}
