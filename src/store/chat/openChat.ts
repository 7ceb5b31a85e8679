import { open } from '@/common/page/pages'
import { inMemory } from '@/common/page/routes'
import { cut } from '@/common/texts/cut'
import type { LivestockInfo, OrderInfo, ProductInfo } from './cards'
import type { UserId } from './records'

interface Opening {
  userId: UserId
  /** The name in the chat's title */
  userName?: string
  /** Lies ready above the input bar, to be sent or put away */
  productInfo?: ProductInfo
  livestockInfo?: LivestockInfo
  orderInfo?: OrderInfo
}

/** Opens the chat with a person, for a tap on any page. After an answer wait for `usePage().here()` first. */
export const openChat = ({ userId, userName = '', productInfo, livestockInfo, orderInfo }: Opening) =>
  open('/pages/msg/chat', {
    userId,
    userName: cut(userName),
    // In the address a card that was sent would lie ready again after a reload.
    productInfo: inMemory(productInfo),
    livestockInfo: inMemory(livestockInfo),
    orderInfo: inMemory(orderInfo),
  })
