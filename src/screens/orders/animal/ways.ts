import type { Route } from '@/common/page/route'
import type { AnimalStep, AnimalView } from '@/model/orders/states'

/** A step that leads to a page of its own, with the request that it is about. */
interface Way {
  route: Route
  /** Who made the request: the two sides, or customer service */
  by: 'pending' | 'arbitration'
  /** The page takes its id alone. */
  byId?: boolean
}

const pay: Way = { route: '/pages/pasture/cn/Sell/payShoulan', by: 'pending' }
const readOnly: Way = { route: '/pages/pasture/cn/Sell/refuseReason3', by: 'pending' }

export const ways: Partial<Record<AnimalStep | AnimalView, Way>> = {
  payRefund: pay,
  payCompensation: pay,
  payDecision: { ...pay, by: 'arbitration' },
  arbitrateRefund: { route: '/pages/pasture/cn/Sell/requestArbitration', by: 'pending', byId: true },
  arbitrateRefusal: { route: '/pages/pasture/cn/Sell/requestArbitration2', by: 'pending', byId: true },
  ownRefusal: { route: '/pages/pasture/cn/Sell/refuseReason', by: 'pending' },
  buyersRefusal: { route: '/pages/pasture/cn/Sell/refuseReason2', by: 'pending' },
  collectionRefusal: readOnly,
  returnStatus: readOnly,
  refund: readOnly,
  decision: { route: '/pages/pasture/cn/Sell/refuseReason4', by: 'arbitration' },
  lossRefund: { route: '/pages/pasture/cn/Sell/refuseReason5', by: 'pending' },
  refundDecision: { route: '/pages/pasture/cn/Sell/refuseReason6', by: 'arbitration' },
}
