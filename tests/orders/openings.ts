import { shownAnimal, shownReceipt } from '../../server/orders/shown'
import type { Pair } from '../../server/orders/states'
import type { World } from '../../server/world'
import type { Opening, Openings } from '../openings'

/** An animal of an order that stands so. */
const animalIn = ({ orders }: World, pair: Pair) => orders.list.flatMap(({ animals }) => animals).find((animal) => animal.pair === pair)!

/** Its page. */
const animal = (pair: Pair): Opening => ({
  query(world) {
    const item = shownAnimal(animalIn(world, pair))
    return { item, orderId: item.livestockOrderId }
  },
})

/** A page about its open request, with the reason in words, or about that of customer service. */
const request = (pair: Pair, by: 'pending' | 'arbitration' = 'pending'): Opening => ({
  query: (world) => ({ data: { ...shownReceipt(animalIn(world, pair)[by]!), reason: '牲畜生病' } }),
})
const requestId = (pair: Pair): Opening => ({ query: (world) => ({ id: animalIn(world, pair).pending!.id }) })

const orderIn = (status: number): Opening => ({ pasture: 1, query: ({ orders }) => ({ id: orders.list.find((order) => order.ranchId === 1 && order.status === status)!.id }) })
const inPasture = { pasture: 1 }

export const openings: Openings = {
  '/pages/pasture/cn/Sell/sellnew': [2, 4, 6, 9].map(orderIn),
  '/pages/pasture/cn/Hase/order': { ...inPasture, query: () => ({ orderType: 1 }) },
  '/pages/pasture/cn/My/myorder': inPasture,
  '/pages/pasture/cn/Sell/sellord': inPasture,
  '/pages/pasture/cn/Hase/orderlist': { ...inPasture, query: ({ orders }) => ({ songgeId: orders.list.find(({ ranchId }) => ranchId === 1)!.songgeId }) },
  '/pages/pasture/cn/Sell/trationtask': inPasture,
  '/pages/msg/toBeEvaluatedList': { ...inPasture, query: ({ buyingPoints }) => ({ songge_user_id: buyingPoints[0]!.createUid }) },
  '/pages/pasture/cn/Sell/livestockDetail': (['4-4', '4-22', '30-30', '50-14', '50-31'] as const).map(animal),
  '/pages/pasture/cn/Sell/refuse': {
    query(world) {
      const { id, order } = animalIn(world, '4-4')
      return { id, orderId: order.id }
    },
  },
  '/pages/pasture/cn/Sell/refuseReason': request('20-20'),
  '/pages/pasture/cn/Sell/refuseReason2': request('30-30'),
  '/pages/pasture/cn/Sell/refuseReason3': request('50-31'),
  '/pages/pasture/cn/Sell/refuseReason4': request('50-34', 'arbitration'),
  '/pages/pasture/cn/Sell/refuseReason5': request('50-11'),
  '/pages/pasture/cn/Sell/refuseReason6': request('50-14', 'arbitration'),
  '/pages/pasture/cn/Sell/payShoulan': request('50-21'),
  '/pages/pasture/cn/Sell/requestArbitration': requestId('50-31'),
  '/pages/pasture/cn/Sell/requestArbitration2': requestId('4-22'),
  '/pages/pasture/cn/Sell/collectRequest': { query: (world) => ({ orderId: animalIn(world, '40-40').order.id }) },
  '/pages/pasture/cn/Sell/collectRequestDetail': (['40-40', '61-61'] as const).map((pair) => ({
    query(world) {
      const { order, pending } = animalIn(world, pair)
      return { orderId: order.id, id: pending!.id }
    },
  })),
}
