import { becoming, proof, type Proof } from '@/common/client/becoming'
import { changes } from '@/common/client/changes'
import { ending } from '@/common/client/ending'
import { readRowWithId } from '@/common/records/readRowWithId'
import { useList } from '@/common/records/useList'
import { $odooApi, asPage, asRecord } from '@/odoo/request'
import { idOf, type Goods, type Pair } from './goods'

export type TradeState = 'ranch_pending' | 'merchant_pending' | 'ordered' | 'delivery_pending' | 'done' | 'cancel'

/** A deal between a pasture and a merchant on the purchasing platform. */
export interface TradeOrder extends Goods {
  id: number
  state: TradeState
  /** Cancelling is possible while this is "pending" */
  slaughter_state: string
  payment_state?: string
  platform: string
  merchant_id: Pair
  framing_method: string | number
  purchase_time?: string
  planned_launch_time?: string
  factory_id: Pair
  factory_num?: string
  send_factory_time?: string
  slaughter_time?: string
  trade_gutted_livestock_price?: number
  trade_male_livestock_weight?: number
  trade_female_livestock_weight?: number
  trade_totals?: number
  create_date: string
  ranch_reject_reason?: string
  merchant_reject_reason?: string
}

export type OrderAction = 'accept' | 'reject' | 'cancel' | 'delete'

/** What the pasture may do with an order as it stands. */
export function actionsFor({ state, slaughter_state }: TradeOrder): OrderAction[] {
  if (state === 'ranch_pending') return ['accept', 'reject']
  if (state === 'cancel') return ['delete']
  const isRunning = ['merchant_pending', 'ordered', 'delivery_pending'].includes(state)
  return isRunning && slaughter_state === 'pending' ? ['cancel'] : []
}

/** Whether the order came of a merchant's request; else of the pasture's own offer. */
export const isRequested = ({ platform }: Pick<TradeOrder, 'platform'>) => platform === 'purchase_platform'

export const readTradeOrders = (page: number, page_size = 20) =>
  asPage<TradeOrder>($odooApi.GET('/api/lx_ranch/orders', { page, page_size }))

export const useTradeOrders = () => useList((page) => readTradeOrders(page), { shows: ['trade'], shared: true })

export const readTradeOrder = (id: number) => asRecord($odooApi.GET<TradeOrder>(`/api/lx_ranch/order/${id}`))

/** An order, or a request that a pasture offers animals for */
type Deal = Goods & Pick<TradeOrder, 'framing_method'> & Partial<Pick<TradeOrder, 'state' | 'purchase_time' | 'planned_launch_time'>>

const animalsIn = ({ livestock_type, livestock_variety, livestock_age, framing_method }: Deal) =>
  [idOf(livestock_type), idOf(livestock_variety), livestock_age, framing_method].map((term) => String(term ?? ''))

/** What a pasture decides about. What is not set comes in several ways, and a list may tell less of the animals than the deal itself. */
export const dealTerms = (seen: Deal) => (now: Deal) => [
  ...[
    now.state,
    now.livestock_count,
    now.gutted_livestock_price,
    now.traceability_price,
    now.male_livestock_price,
    now.purchase_time,
    now.planned_launch_time,
  ].map((term) => String(term || '')),
  ...animalsIn(now).map((term, at) => animalsIn(seen)[at] && term),
]

/** Where an order stands once it was done; a deleted one is no more. */
const isDone: Record<Exclude<OrderAction, 'delete'>, (order: TradeOrder) => Proof> = {
  accept: ({ state }) => proof(state !== 'ranch_pending' && state !== 'cancel', state === 'ranch_pending'),
  reject: ({ state }) => state === 'cancel',
  cancel: ({ state }) => state === 'cancel',
}

export function actOnOrder(id: number, action: OrderAction, reason: string) {
  const sending = asRecord(
    $odooApi.POST(`/api/lx_ranch/order/${id}/${action}`, action === 'reject' || action === 'cancel' ? { reason } : {}),
  )
  const ended =
    action === 'delete'
      ? ending(sending, () => readRowWithId(id, readTradeOrders))
      : becoming(sending, () => readTradeOrder(id), isDone[action])
  return changes('trade', ended)
}
