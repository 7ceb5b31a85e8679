import type { Area } from '../area'
import { pastureAtWork } from '../pastures/rights'

/** A species that a pasture sells. */
export interface Sale {
  id: number
  ranchId: number
  /** The species */
  livestockSoldType: number
  language: 0 | 1
  /** Animals on sale */
  qty: number
  /** File id, 0 = none */
  fileId: number
}

export const makeSales = (nextId: () => number): Sale[] =>
  [[1, 2, 12], [1, 1, 4], [1, 4, 0], [2, 2, 7]].map(([ranchId = 0, livestockSoldType = 0, qty = 0]) => ({
    id: nextId(), ranchId, livestockSoldType, language: 0, qty, fileId: 0,
  }))

export const sales: Area = {
  main(routes, world) {
    routes.get('purchase/sale/ranch', (call) => world.sales.filter(({ ranchId }) => ranchId === call.number('ranchId')))
    routes.post('purchase/sale', (call) => {
      const { id: ranchId } = pastureAtWork(call, call.needNumber('ranchId'))
      const livestockSoldType = call.needNumber('livestockSoldType')
      if (world.sales.some((sale) => sale.ranchId === ranchId && sale.livestockSoldType === livestockSoldType)) return
      world.sales.push({ id: world.nextId(), ranchId, livestockSoldType, language: 0, qty: 0, fileId: 0 })
    })
  },
}
