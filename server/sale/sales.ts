/*
 * Keeps which species a pasture has opened for sale, and sums up the animals offered under them. A
 * sale holds no animals: they are found in the registry by pasture, species and state 4 when a
 * request comes, so counts and totals follow the registry at once. Their prices and deposits come
 * from the world's offers.
 */
import { missing } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import { pastureAtWork } from '../pastures/rights'
import type { World } from '../world'

/** A species that a pasture sells. */
export interface Sale {
  id: number
  ranchId: number
  /** The species */
  livestockSoldType: number
  language: 0 | 1
  /** File id, 0 = none */
  fileId: number
}

const newSale = (id: number, ranchId: number, livestockSoldType: number): Sale => ({
  id,
  ranchId,
  livestockSoldType,
  language: 0,
  fileId: 0,
})

/** The species of the pastures that are opened for sale */
const opened: Record<number, number[]> = { 1: [2, 1, 4], 2: [2, 3], 3: [2], 4: [4, 5], 5: [2, 1] }

/**
 * Object keys are text, hence Number. Whole-number keys come in rising order, so pasture 1 gets
 * the first three ids.
 */
export const makeSales = (nextId: () => number): Sale[] =>
  Object.entries(opened).flatMap(([ranchId, species]) => species.map((type) => newSale(nextId(), Number(ranchId), type)))

/** The animals that are on sale under a sale. */
export const soldUnder = ({ ranchId, livestockSoldType }: Sale, { registry }: World) =>
  [...registry.of(ranchId).animals.values()].filter(({ status, livestockTypeId }) => status === 4 && livestockTypeId === livestockSoldType)

/**
 * Ends with the "missing" answer when no sale has the id, so callers can use the result without a
 * check.
 */
export const saleOf = (call: Call, id: number) => call.world.sales.find((sale) => sale.id === id) ?? missing('出售信息不存在')

export const sales: Area = {
  main(routes, world) {
    const { offers } = world

    routes.get('purchase/sale/ranch', (call) =>
      world.sales
        .filter(({ ranchId }) => ranchId === call.number('ranchId'))
        .map((sale) => ({ ...sale, qty: soldUnder(sale, world).length })),
    )
    routes.get('purchase/sale/admin/:id', (call) => {
      const animals = soldUnder(saleOf(call, call.needNumber('id')), world)
      // Rounds the sum to cents, as adding fractions drifts: 0.1 + 0.2 gives 0.30000000000000004,
      // which becomes 0.3.
      const total = (amounts: number[]) => Math.round(amounts.reduce((sum, one) => sum + one, 0) * 100) / 100
      // Keeps one animal for each variety, the last one met, to take the name from. Animals
      // without a variety share the key 0, and the count below treats them the same way.
      const varieties = new Map(animals.map((one) => [one.livestockVarietyId ?? 0, one]))
      return {
        totalCurrentPrice: total(animals.map((one) => offers.of(one).unitPrice * (one.weight ?? 0))),
        totalUnitDeposit: total(animals.map((one) => offers.of(one).unitDeposit)),
        saleLivestockVarietyDto: [...varieties].map(([varietyId, one]) => ({
          varietyId,
          varietyName: (call.language ? one.livestockVarietyNameMn : one.livestockVarietyName) ?? '',
          count: animals.filter(({ livestockVarietyId = 0 }) => livestockVarietyId === varietyId).length,
        })),
      }
    })
    routes.post('purchase/sale/', (call) => {
      const { id: ranchId } = pastureAtWork(call, call.needNumber('ranchId'))
      const livestockSoldType = call.needNumber('livestockSoldType')
      // Opening a species that is open already changes nothing and is no error, so a pasture has
      // one sale for a species.
      if (world.sales.some((sale) => sale.ranchId === ranchId && sale.livestockSoldType === livestockSoldType)) return
      world.sales.push(newSale(world.nextId(), ranchId, livestockSoldType))
    })
  },
}
