import type { Route } from '@/common/page/route'
import type { AnimalStep } from '@/model/orders/states'

const pay = '/pages/pasture/cn/Sell/payShoulan'
const readOnly = '/pages/pasture/cn/Sell/refuseReason3'

/** The steps that lead to a page of their own, which reads by the animal's place in its order what it is about. */
export const ways: Partial<Record<AnimalStep, Route>> = {
  refuse: '/pages/pasture/cn/Sell/refuse',
  payRefund: pay,
  payCompensation: pay,
  payDecision: pay,
  arbitrateRefund: '/pages/pasture/cn/Sell/requestArbitration',
  arbitrateRefusal: '/pages/pasture/cn/Sell/requestArbitration2',
  ownRefusal: '/pages/pasture/cn/Sell/refuseReason',
  buyersRefusal: '/pages/pasture/cn/Sell/refuseReason2',
  collectionRefusal: readOnly,
  returnStatus: readOnly,
  refund: readOnly,
  decision: '/pages/pasture/cn/Sell/refuseReason4',
  lossRefund: '/pages/pasture/cn/Sell/refuseReason5',
  refundDecision: '/pages/pasture/cn/Sell/refuseReason6',
}

/** The steps that lead to a page: it is about nothing else. */
export const stepsTo = (route: Route) => (Object.keys(ways) as AnimalStep[]).filter((step) => ways[step] === route)
