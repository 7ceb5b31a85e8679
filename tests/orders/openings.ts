/*
 * Tells a test over the app's pages how each page about orders is to be opened: with which
 * pasture, and with which query. The queries are functions of the server's world, so ids are
 * looked up when a page is opened and follow the data of that moment. A page that looks different
 * by state gets an array, with one opening for each state.
 */
import type { Pair } from '../../server/orders/states'
import type { World } from '../../server/world'
import type { Opening, Openings } from '../openings'

/** An animal of an order that stands so. */
const standing = ({ orders }: World, pair: Pair) => orders.list.flatMap(({ animals }) => animals).find((animal) => animal.pair === pair)!

/** A page about it is handed its place. */
const animalIn = (pair: Pair): Opening => ({
  // Sets no pasture, unlike orderIn. With '4-4' it yields the id of the first animal whose pair is
  // '4-4', and the id of its order.
  query(world) {
    const { id, order } = standing(world, pair)
    return { id, orderId: order.id }
  },
})

const orderIn = (status: number): Opening => ({
  pasture: 1,
  // The ! means that pasture 1 must have an order in this status, or reading its id throws.
  query: ({ orders }) => ({ id: orders.list.find((order) => order.ranchId === 1 && order.status === status)!.id }),
})
const inPasture = { pasture: 1 }

export const openings: Openings = {
  '/pages/pasture/cn/Sell/sellnew': [2, 4, 6, 9].map(orderIn),
  '/pages/pasture/cn/Hase/order': { ...inPasture, query: () => ({ orderType: 1 }) },
  '/pages/pasture/cn/My/myorder': inPasture,
  '/pages/pasture/cn/Sell/sellord': inPasture,
  '/pages/pasture/cn/Hase/orderlist': {
    ...inPasture,
    query: ({ orders }) => ({ songgeId: orders.list.find(({ ranchId }) => ranchId === 1)!.songgeId }),
  },
  '/pages/pasture/cn/Sell/trationtask': inPasture,
  '/pages/msg/toBeEvaluatedList': { ...inPasture, query: ({ buyingPoints }) => ({ songge_user_id: buyingPoints[0]!.createUid }) },
  '/pages/pasture/cn/Sell/livestockDetail': (['4-4', '4-22', '30-30', '50-14', '50-31'] as const).map(animalIn),
  '/pages/pasture/cn/Sell/refuse': animalIn('4-4'),
  '/pages/pasture/cn/Sell/refuseReason': animalIn('20-20'),
  '/pages/pasture/cn/Sell/refuseReason2': animalIn('30-30'),
  '/pages/pasture/cn/Sell/refuseReason3': animalIn('50-31'),
  '/pages/pasture/cn/Sell/refuseReason4': animalIn('50-34'),
  '/pages/pasture/cn/Sell/refuseReason5': animalIn('50-11'),
  '/pages/pasture/cn/Sell/refuseReason6': animalIn('50-14'),
  '/pages/pasture/cn/Sell/payShoulan': animalIn('50-21'),
  '/pages/pasture/cn/Sell/requestArbitration': animalIn('50-31'),
  '/pages/pasture/cn/Sell/requestArbitration2': animalIn('4-22'),
  '/pages/pasture/cn/Sell/collectRequest': animalIn('40-40'),
  '/pages/pasture/cn/Sell/collectRequestDetail': (['40-40', '61-61'] as const).map((pair) => ({
    // Here id is that of the animal's pending entry, not of the animal, so a pair without one
    // would throw.
    query(world) {
      const { order, pending } = standing(world, pair)
      return { orderId: order.id, id: pending!.id }
    },
  })),
}
