import { pageOf } from '../answer'
import type { Area } from '../area'
import { pastureAtWork } from '../pastures/rights'

/** An order of a buying point for animals of a pasture */
interface LivestockOrder {
  id: number
  ranchId: number
  songgeId: number
}

declare module '../world' {
  interface World {
    livestockOrders: LivestockOrder[]
  }
}

const records: Area['records'] = { livestockOrders: () => [] }

const answers: Area = {
  main(routes, { livestockOrders }) {
    routes.get('purchase/livestockorder/ranch/all', (call) => {
      const { id } = pastureAtWork(call, call.needNumber('ranchId'))
      const songgeId = call.number('songgeId')
      return pageOf(livestockOrders.filter((order) => order.ranchId === id && (!songgeId || order.songgeId === songgeId)), call)
    })
  },
}

export const areas: Area[] = [{ records }, answers]
