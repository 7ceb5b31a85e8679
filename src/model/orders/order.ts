import { changes } from '@/common/client/changes'
import { $api, type ApiResponse, type Page } from '@/common/client/request'
import { rowsAs } from '@/common/records/readAs'
import { $util } from '@/common/util'
import { orderAnimalOf, settles, type LivestockOrder, type OrderAnimal } from './orders'

/** An order among others. */
export interface OrderRow {
  id: number
  songgeId: number
  /** See `orderStates` */
  status: number
  fromPost: boolean
  totalDeposit: number
  totalPrice: number
  created: number | string
  /** Its animals: how many, or how many of each species */
  animals: string
  /** The animal whose picture stands for the order */
  coverLivestockId?: number
}

/** The search tells a time in words: one that ends in "Z" is the world's, any other stays as it was sent. */
export const createdOn = ({ created }: OrderRow) =>
  typeof created === 'string' && !created.endsWith('Z') ? created : $util.formatDate(created)

/** An order as the search finds it. */
interface FoundOrder {
  id: number
  songgeId: number
  status: number
  order_type?: number | string
  total_deposit: number
  total_price: number
  create_time: string
  children?: { child_livestock_id: number }[]
}

const rowOfFound = ({ children = [], ...order }: FoundOrder): OrderRow => ({
  id: order.id,
  songgeId: order.songgeId,
  status: order.status,
  fromPost: Number(order.order_type) === 1,
  totalDeposit: order.total_deposit,
  totalPrice: order.total_price,
  created: order.create_time,
  animals: `x${children.length}`,
  coverLivestockId: children[0]?.child_livestock_id,
})

/** Such as "绵羊 30,牛 2" */
const speciesIn = ({ saleLivestockTypeCount: types }: Partial<LivestockOrder>) =>
  (types ?? []).filter(({ count }) => count > 0).map(({ typeName, count }) => `${typeName} ${count}`).join(',')

const rowOf = (order: LivestockOrder): OrderRow => ({
  ...order,
  fromPost: Number(order.orderType) === 1,
  created: order.createTime,
  animals: speciesIn(order),
})

/** The pasture's orders, narrowed by what the drawer of the list has chosen. */
export const searchOrders = (query: { ranchId: number; page: number }) =>
  rowsAs($api.GET<Page<FoundOrder>>('search/livestockorder/ranch/all', { limit: 20, ...query }), rowOfFound)

/** The pasture's orders with one buying point. */
export const ordersWith = (songgeId: number, ranchId: number, page: number) =>
  rowsAs($api.GET<Page<LivestockOrder>>('purchase/livestockorder/ranch/all', { ranchId, songgeId, page, limit: 20, name: '' }), rowOf)

/** The pasture's orders that this manager of a buying point can still review. */
export const ordersToReview = (managerId: string | number, ranchId: number, page: number) =>
  rowsAs($api.GET<Page<LivestockOrder>>('purchase/livestockorder/ranch/comment', { ranch_id: ranchId, songge_user_id: managerId, page, limit: 20 }), rowOf)

const answers = 'purchase/livestockordercancel'

/** Accepts or refuses some animals of a new order, by their places in it. */
export const answerAnimals = (orderId: number, childIds: number[], isYes: boolean) =>
  settles($api.PUT(`${answers}/ranch/${orderId}`, { childIds, status: isYes ? 0 : 1 }, 'JSON'))

/** Says whether the pasture also sells the part that the buying point wants. */
export const answerPart = (orderId: number, isYes: boolean) => settles($api.PUT(`${answers}/ranch/${orderId}/confirm?status=${isYes ? 0 : 1}`))

/** Takes back an order that the buying point has not confirmed yet. */
export const cancelOrder = (orderId: number) => settles($api.PUT(`${answers}/ranch/cancel/${orderId}`, 'JSON'))

export const askToCancel = (orderId: number) => settles($api.POST(`${answers}/apply/ranch`, { orderId: String(orderId), returnAmount: 0, reason: '' }, 'JSON'))

/** Answers the buying point's wish to cancel, which has an id of its own. */
export async function answerCancelling(orderId: number, isYes: boolean): Promise<ApiResponse> {
  const wish = await $api.GET<{ id: number }>(`${answers}/${orderId}`)
  if (!wish.result?.id) return { ...wish, code: wish.code || 1 }
  return settles($api.PUT(`${answers}/operation/ranch/${wish.result.id}`, { status: isYes ? 1 : 0 }, 'JSON'))
}

type Terms = Pick<OrderAnimal, 'unitPrice' | 'unitDeposit' | 'columnTime'>

/** Changes what the pasture has touched of an animal's terms; the rest is sent as it stands by now. */
export async function changeTerms({ id, livestockOrderId }: OrderAnimal, touched: Partial<Terms>): Promise<ApiResponse> {
  const { result: now, ...answer } = await orderAnimalOf(livestockOrderId, id)
  if (!now) return { ...answer, code: answer.code || 1 }
  const { unitPrice, unitDeposit, columnTime } = { ...now, ...touched }
  return changes('orders', $api.PUT(`purchase/livestockorderlivestock/update/${id}`, { unitPrice, unitDeposit, columnTime }, 'JSON'))
}

/** The animals that the pasture still has to deliver, the next ones first. */
export const dueAnimals = (ranchId: number) => $api.GET<Page<OrderAnimal>>(`purchase/livestockorderlivestock/task?ranchId=${ranchId}`)

/** How many orders the pasture has. */
export async function countOrders(ranchId: number): Promise<number | undefined> {
  const { result } = await $api.GET<Page<LivestockOrder>>('purchase/livestockorder/ranch/all', { limit: 0, ranchId })
  return result?.totalCount
}
