import type { RanchCatalogue } from '../ranch/catalogue'

/** A related record as the purchasing platform names it: its id and a text, of which a part may be Mongolian. */
export type Pair = [id: number, text: string]

export const pairOf = ({ id, name, nameMn }: { id: number; name: string; nameMn?: string }): Pair => [
  id,
  nameMn ? `${name},${nameMn}` : name,
]

/** A merchant or a factory, and the app's user who speaks for it. */
export interface Partner {
  id: number
  name: string
  userId: number
  phone: string
  mobile: string
}

interface Goods {
  livestock_type: Pair
  livestock_variety: Pair
  framing_method: string
  livestock_age: string
  livestock_count: number
  gutted_livestock_price: number | string
  traceability_price: number | string
  male_livestock_price: number | string
}

export interface PurchaseInfo extends Goods {
  id: number
  create_uid: Pair
  purchase_time: string
  start_production_time: string
  factory_id: Pair | false
  views: number
}

export interface Presale extends Omit<Goods, 'framing_method' | 'livestock_count'> {
  id: number
  framing_method: Pair
  livestock_count: number | string
  planned_launch_time: string
  ranch_id: number
  create_date: string
  views: number
}

export interface TradeOrder extends Goods {
  id: number
  /** The pasture's owner */
  userId: number
  ranch_id: number
  state: 'ranch_pending' | 'merchant_pending' | 'ordered' | 'delivery_pending' | 'done' | 'cancel'
  slaughter_state: 'pending' | 'done'
  payment_state: 'processing' | 'done' | ''
  platform: 'purchase_platform' | 'presale_platform'
  merchant_id: Pair
  purchase_time?: string
  planned_launch_time?: string
  factory_id: Pair | false
  factory_num: string
  send_factory_time: string
  slaughter_time?: string
  trade_gutted_livestock_price?: number
  trade_male_livestock_weight?: number
  trade_female_livestock_weight?: number
  trade_totals?: number
  create_date: string
  ranch_reject_reason: string
  merchant_reject_reason: string
}

/** A factory tells when the animals of an order are to come. */
export interface Reminder {
  id: number
  order: TradeOrder
  create_date: string
  /** Whether the pasture has acknowledged it */
  state: boolean
}

interface PurchasingReview {
  id: number
  ranch_id: number
  author_id: Pair
  date: string
  /** 2 to 10 */
  rating_value: number
  body: string
  attachment_ids: { url: string }[]
}

export interface Trade {
  partners: Partner[]
  purchases: PurchaseInfo[]
  presales: Presale[]
  orders: TradeOrder[]
  reminders: Reminder[]
  reviews: PurchasingReview[]
}

/** One kind of animal with its usual prices a kilogram. */
export function goodsOf({ types }: RanchCatalogue, at: number, count: number, price: number): Goods {
  const type = types[at % types.length]!
  return {
    livestock_type: pairOf(type),
    livestock_variety: pairOf(type.varieties[at % type.varieties.length]!),
    framing_method: at % 3 ? '1' : '2',
    livestock_age: at % 4 ? '1' : '0',
    livestock_count: count,
    gutted_livestock_price: price,
    traceability_price: 2,
    male_livestock_price: 1.5,
  }
}
