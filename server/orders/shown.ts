import type { World } from '../world'
import { countedIn, type Order, type OrderAnimal, type Receipt } from './records'
import { numbersOf } from './states'

const scale = 100000

/** Yuan with two decimals: whole numbers are multiplied and added, and rounded last. */
function total(animals: OrderAnimal[], yuan: (one: OrderAnimal) => number) {
  return Math.round(animals.reduce((sum, one) => sum + yuan(one), 0) / (scale / 100)) / 100
}
/** In kg: what it weighed at its collection, once that is agreed on */
const weightOf = (one: OrderAnimal) => (/^(60|61|70)-/.test(one.pair) && one.pending?.weights.get(one)) || one.animal.weight

const priceOf = (one: OrderAnimal) => Math.round(one.unitPrice * 100) * Math.round((weightOf(one) ?? 0) * 1000)

const sumsOf = (animals: OrderAnimal[]) => ({
  totalDeposit: total(animals, ({ unitDeposit }) => Math.round(unitDeposit * scale)),
  totalPrice: total(animals, priceOf),
})

/** An animal as its order shows it. */
export function shownAnimal(one: OrderAnimal) {
  const { id, order, animal, pair, unitPrice, unitDeposit, columnTime } = one
  return {
    id,
    livestockOrderId: order.id,
    livestockId: animal.id,
    ...numbersOf(pair),
    unitPrice,
    unitDeposit,
    columnTime,
    livestockEntity: animal.deleted ? null : { ...animal, weight: weightOf(one) },
  }
}

/** An order as lists show it: the sums are counted each time. */
export function shownOrder(order: Order) {
  const { id, number, ranchId, songgeId, status, orderType, createTime, autoCancelTime } = order
  const animals = countedIn(order)
  const counts = new Map<string, number>()
  for (const { animal } of animals) counts.set(animal.livestockTypeName, (counts.get(animal.livestockTypeName) ?? 0) + 1)
  return {
    id,
    number,
    ranchId,
    songgeId,
    status,
    orderType,
    createTime,
    autoCancelTime,
    ...sumsOf(animals),
    saleLivestockTypeCount: [...counts].map(([typeName, count]) => ({ typeName, count })),
    coverLivestockId: animals[0]?.animal.id,
  }
}

/** An order as the search finds it. */
export function foundOrder(order: Order, { buyingPoints }: World) {
  const animals = countedIn(order)
  const { totalDeposit, totalPrice } = sumsOf(animals)
  return {
    id: order.id,
    songgeId: order.songgeId,
    songge: { address: buyingPoints.find(({ id }) => id === order.songgeId)?.address },
    status: order.status,
    order_type: order.orderType,
    total_deposit: totalDeposit,
    total_price: totalPrice,
    create_time: new Date(order.createTime).toISOString(),
    children: animals.map(({ animal }) => ({ child_livestock_id: animal.id })),
  }
}

export function shownReceipt(receipt: Receipt) {
  const { order, weights, fileIds, isCollection: _, ...shown } = receipt
  return {
    ...shown,
    orderId: order.id,
    fileList: fileIds.map((fileId) => ({ fileId })),
    // The number of an animal in a request, and that in its order, are the same here.
    livestockOrderReceiptLivestockEntityList: [...weights].map(([one, weight]) => ({
      id: one.id,
      weight,
      livestockOrderLivestockEntity: shownAnimal(one),
    })),
  }
}
