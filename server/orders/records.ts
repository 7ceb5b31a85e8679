import type { Animal } from '../livestock/registry'
import type { Terms } from '../sale/offers'
import { orderStatus, registryStatusOf, type OrderStatus, type Pair, type ReceiptStatus } from './states'

export interface OrderAnimal extends Terms {
  id: number
  order: Order
  animal: Animal
  pair: Pair
  /** What is open, or was last open, about it */
  pending?: Receipt
  /** What customer service has decided about it */
  arbitration?: Receipt
}

export interface Order {
  id: number
  number: string
  ranchId: number
  songgeId: number
  status: OrderStatus
  /** 0 from what the pasture sells, 1 from a purchase post */
  orderType: 0 | 1
  /** The purchase post that the pasture supplies */
  purchaseId?: number
  createTime: number
  /** When the pasture has to have confirmed it */
  autoCancelTime: number
  /** Names the buying point's wish to cancel */
  cancellationId: number
  animals: OrderAnimal[]
  /** The pasture has refused some of its animals */
  reduced?: true
}

/** A collection request, a refusal or a refund: one matter between the two about some animals of an order. */
export interface Receipt {
  id: number
  order: Order
  isCollection: boolean
  status: ReceiptStatus
  /** Yuan; a collection request without costs what its weights make */
  amount?: number
  /** 0 by agreement, 1 deposit and penalty, 2 paid directly */
  processingMethod: number
  /** An item of the dictionary, or the reason itself */
  reasonId: number | string
  description: string
  fileIds: number[]
  createTime: number
  /** When the pasture has to have paid */
  autoCancelTime: number
  /** The application to customer service; 0 for none */
  isArbitration: number
  /** By the animal's place in the order: final weights */
  weights: Map<OrderAnimal, number>
}

/** The animals that an order counts and sums up: once it is done, those that were sold. */
export const countedIn = ({ status, animals }: Order) =>
  status === orderStatus.done ? animals.filter(({ pair }) => registryStatusOf(pair) === 2) : animals

/** Which receipt a pasture pays: after a decision on a loss that of customer service, else what is open. */
export const owed = ({ pair, pending, arbitration }: OrderAnimal) => (/-14$/.test(pair) ? arbitration : pending)
