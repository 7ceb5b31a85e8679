/*
 * Opens the pages for selling and buying, most of them with parameters taken from the world. The
 * helpers pick a sale, an animal ready for sale and one on sale. Each of them needs at least one
 * match in the data, otherwise the query throws.
 */
import type { World } from '../../server/world'
import type { Openings } from '../openings'

const sale = ({ sales }: World) => {
  const { id, livestockSoldType } = sales[0]!
  // Only the id and the type come from the sale; the quantity is a fixed 4.
  return { id, livestockSoldType, qty: 4 }
}
/**
 * An animal without a weight does not qualify, even with status 0.
 */
const weighed = ({ registry }: World) => Array.from(registry.of(1).animals.values()).find(({ status, weight }) => status === 0 && weight)!
const sold = ({ registry }: World) => Array.from(registry.of(1).animals.values()).find(({ status }) => status === 4)!

export const openings: Openings = {
  '/pages/pasture/cn/Sell/Selladd': [
    { pasture: 1, query: (world) => ({ saleId: sale(world).id, livestockSoldType: sale(world).livestockSoldType }) },
    { pasture: 1, query: (world) => ({ type: 'livestock', livestock: weighed(world) }) },
  ],
  '/pages/pasture/cn/Sell/pastureList': [
    { pasture: 1, query: (world) => ({ item: sale(world) }) },
    { pasture: 1, query: (world) => ({ item: sale(world), type: 'chat' }) },
  ],
  '/pages/pasture/cn/Sell/detail': {
    pasture: 1,
    // Only the animal's id is looked up. Price, deposit and date are fixed values.
    query: (world) => ({
      item: { child_livestock_id: sold(world).id, child_unit_price: 33.5, child_unit_deposit: 100, child_column_time: '2027-01-05' },
    }),
  },
  '/pages/pasture/cn/Hase/spit': { pasture: 1 },
  '/pages/pasture/cn/Hase/spitMy': { pasture: 1, query: () => ({ id: 19 }) },
  '/pages/pasture/cn/Hase/purch': { pasture: 1, query: () => ({ songgeId: 19 }) },
  '/pages/pasture/cn/Hase/Dieles': { pasture: 1, query: ({ purchases }) => ({ id: purchases[1]!.id }) },
}
