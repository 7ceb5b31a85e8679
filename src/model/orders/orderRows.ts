import { rowsAs } from '@/common/client/readAs'
import { $api, type Page } from '@/common/client/request'
import { $util } from '@/common/util'
import { isFromPost, type LivestockOrder, type OrderAnimal } from './order'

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
  fromPost: isFromPost(order.order_type),
  totalDeposit: order.total_deposit,
  totalPrice: order.total_price,
  created: order.create_time,
  animals: `x${children.length}`,
  coverLivestockId: children[0]?.child_livestock_id,
})

/** Such as "绵羊 30,牛 2" */
const speciesIn = ({ saleLivestockTypeCount: types }: Partial<LivestockOrder>) =>
  (types ?? [])
    .filter(({ count }) => count > 0)
    .map(({ typeName, count }) => `${typeName} ${count}`)
    .join(',')

const rowOf = (order: LivestockOrder): OrderRow => ({
  ...order,
  fromPost: isFromPost(order.orderType),
  created: order.createTime,
  animals: speciesIn(order),
})

export type OrderRange = 'Qty' | 'CreateTime' | 'ColumnTime' | 'Birthday' | 'Weight'
type OrderField = 'songgeId' | 'livestockTypeId' | 'livestockVarietyId' | 'orderStatus' | 'sexId' | `${'min' | 'max'}${OrderRange}`
export type OrderFilter = { [field in OrderField]?: string | number }

/** The pasture's orders, narrowed by what the drawer of the list has chosen. */
export const searchOrders = (query: OrderFilter & { ranchId: number; page: number }) =>
  rowsAs($api.GET<Page<FoundOrder>>('search/livestockorder/ranch/all', { limit: 20, ...query }), rowOfFound)

/** The pasture's orders with one buying point. */
export const readOrdersWith = (songgeId: number, ranchId: number, page: number) =>
  rowsAs($api.GET<Page<LivestockOrder>>('purchase/livestockorder/ranch/all', { ranchId, songgeId, page, limit: 20, name: '' }), rowOf)

/** The pasture's orders that this manager of a buying point can still review. */
export const readOrdersToReview = (managerId: string | number, ranchId: number, page: number) =>
  rowsAs(
    $api.GET<Page<LivestockOrder>>('purchase/livestockorder/ranch/comment', {
      ranch_id: ranchId,
      songge_user_id: managerId,
      page,
      limit: 20,
    }),
    rowOf,
  )

/** The animals that the pasture still has to deliver, the next ones first. */
export const readDueAnimals = (ranchId: number) => $api.GET<Page<OrderAnimal>>(`purchase/livestockorderlivestock/task?ranchId=${ranchId}`)

/** How many orders the pasture has. */
export async function countOrders(ranchId: number): Promise<number | undefined> {
  const { result } = await $api.GET<Page<LivestockOrder>>('purchase/livestockorder/ranch/all', { limit: 0, ranchId })
  return result?.totalCount
}
