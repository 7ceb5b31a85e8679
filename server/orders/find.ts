/*
 * Looks up orders, animals in orders and receipts for a call, and returns them only after
 * pastureAtWork has been asked about the pasture they belong to. A record that is not found ends
 * in the one answer that noOrder builds. The search reads its filters from the call once and then
 * applies them to the list of orders in memory. Amounts of money are read here too, so that a
 * missing or negative one is refused before it reaches a record.
 */
import type { Call } from '../call'
import { range, wholeDay } from '../common/range'
import { dayAt, dayOf } from '../common/time'
import { pastureAtWork } from '../pastures/rights'
import { countedIn, type Order, type OrderAnimal, type Receipt } from './records'

const noOrder = (call: Call) => call.missing('订单不存在', 'ᠲᠤᠰ ᠵᠠᠬᠢᠶᠠᠯᠭ᠎ᠠ ᠦᠭᠡᠢ')

/** An order of a pasture where the caller works. */
export function orderAtWork(call: Call, id = call.needNumber('id')): Order {
  // The order has to be found first, because only the order tells which pasture the caller must
  // work for.
  const order = call.world.orders.get(id)
  if (!order) throw noOrder(call)
  pastureAtWork(call, order.ranchId)
  return order
}

/**
 * The pasture to check is that of the order the animal stands in. The default id is read from the
 * call only when the caller of this function passes none.
 */
export function animalAtWork(call: Call, id = call.needNumber('id')): OrderAnimal {
  const animal = call.world.orders.animal(id)
  if (!animal) throw noOrder(call)
  pastureAtWork(call, animal.order.ranchId)
  return animal
}

/** A receipt, and the animals that it is still about. */
export function receiptAtWork(call: Call, id = call.needNumber('id')): { receipt: Receipt; animals: OrderAnimal[] } {
  const receipt = call.world.orders.receipt(id)
  if (!receipt) throw noOrder(call)
  pastureAtWork(call, receipt.order.ranchId)
  // An animal stays a key of weights after it has moved on to another receipt, so only those that
  // still point back to this one are kept.
  return { receipt, animals: [...receipt.weights.keys()].filter((one) => one.pending === receipt || one.arbitration === receipt) }
}

/**
 * With the name Qty this reads minQty and maxQty.
 */
const between = (call: Call, name: string, ...read: [((text: string) => number)?, number?]) =>
  range(call, `min${name}`, `max${name}`, ...read)

/** The orders of a pasture that a search asks for, the latest first. */
export function searchOrders(call: Call): Order[] {
  const { id } = pastureAtWork(call, call.needNumber('ranchId'))
  const { orders, buyingPoints } = call.world
  // Type and status are later compared with undefined because 0 is a real value of both. For the
  // buying point and the ids of kind, variety and sex, 0 means no filter.
  const [orderType, status, songgeId] = [call.number('orderType'), call.number('orderStatus'), call.number('songgeId')]
  const [type, variety, sex] = [call.number('livestockTypeId'), call.number('livestockVarietyId'), call.number('sexId')]
  const words = call.text('keyword').trim().toLowerCase()
  const counts = between(call, 'Qty')
  const made = between(call, 'CreateTime', dayOf, wholeDay)
  const leaves = between(call, 'ColumnTime', dayOf, wholeDay)
  const born = between(call, 'Birthday', dayOf, wholeDay)
  const weighs = between(call, 'Weight')
  // The words are in lower case already, so each text is lowered too. An order whose buying point
  // is not found can still match by its number or an animal's code.
  const named = ({ number, songgeId, animals }: Order) => {
    const point = buyingPoints.find((one) => one.id === songgeId)
    return [number, point?.name, point?.address, ...animals.map(({ animal }) => animal.code)].some((text) =>
      text?.toLowerCase().includes(words),
    )
  }
  // One and the same animal has to meet all the animal filters, and an order without animals
  // passes them. Filtering keeps the sequence of orders.list, so the latest come first only if
  // they do there.
  return orders.list.filter(
    (order) =>
      order.ranchId === id &&
      (orderType === undefined || order.orderType === orderType) &&
      (status === undefined || order.status === status) &&
      (!songgeId || order.songgeId === songgeId) &&
      counts(countedIn(order).length) &&
      made(dayAt(order.createTime)) &&
      (!words || named(order)) &&
      (!order.animals.length ||
        order.animals.some(
          ({ animal, columnTime }) =>
            (!type || animal.livestockTypeId === type) &&
            (!variety || animal.livestockVarietyId === variety) &&
            (!sex || animal.sexId === sex) &&
            leaves(columnTime) &&
            born(animal.birthday) &&
            weighs(animal.weight),
        )),
  )
}

/** An amount of money that is agreed on. */
export function amountOf(call: Call, name = 'amount'): number {
  const amount = call.number(name)
  // Zero is a valid amount.
  if (amount === undefined || amount < 0) throw call.refusal('金额不正确', 'ᠮᠥᠩᠭᠥᠨ ᠳ᠋ᠦᠩ ᠪᠤᠷᠤᠭᠤ')
  return amount
}
