import { sameId } from '@/common/client/sameId'

/** As a number or, out of a route, as its text */
export type UserId = number | string

/** Who wrote a message: the user, his peer, or the system. */
export const author = { user: 0, peer: 1, system: 2 } as const

/** One chat message: as a frame on the socket, in the stored conversation, and as a row of the chat page. */
export interface MsgItem {
  /** See `author` */
  uid?: (typeof author)[keyof typeof author]
  id?: number
  clientMessageId?: string
  fromUserId?: UserId
  toUserId?: UserId
  receiveUserId?: UserId
  fromRanchId?: number
  toRanchId?: number
  type: string
  message?: string | number
  fileId?: number
  url?: string
  duration?: number
  createTime?: string
  releaseId?: number
  /** Of a post's card, see `onShelf` */
  status?: number
  sendStatus?: 0
  /** Since when an own message waits for an open socket. Only on this phone: it is in no frame. */
  waiting?: number
}

/** The `status` of a card whose post is on the shelf */
export const onShelf = 1

export const isOwn = ({ uid }: Pick<MsgItem, 'uid'>) => uid === author.user

/** All messages with one peer, oldest first. */
export interface Conversation {
  storeId: UserId
  storeName: string
  storeImg: string
  toRanchId?: number
  unread: number
  msgList: MsgItem[]
}

/** What a user gets in one capacity: for himself, or for a pasture he works in. */
interface Inbox {
  unread: number
  messagesList?: Conversation[]
}

export type Inboxes = Record<string, Inbox>

/** Whether two records are one message that came, or was kept, twice. */
export const isSame = (one: MsgItem, other: MsgItem) =>
  (one.id !== undefined && one.id === other.id) ||
  (Boolean(one.clientMessageId) &&
    one.clientMessageId === other.clientMessageId &&
    (isOwn(one) ? isOwn(other) : sameId(one.fromUserId, other.fromUserId)))

export const unreadIn = (inbox?: Inbox) => (inbox?.messagesList ?? []).reduce((sum, { unread }) => sum + unread, 0)

const wholeConversation = (kept: Conversation): Conversation => ({
  ...kept,
  storeName: String(kept.storeName ?? ''),
  unread: Number(kept.unread) || 0,
  msgList: kept.msgList.filter((message) => typeof message?.type === 'string'),
})

/** The inboxes as they were kept, without what is not whole: it would stop every screen that shows conversations. */
export function wholeInboxes(kept: Inboxes): Inboxes {
  const whole = Object.entries(kept).map(([key, inbox]: [string, Inbox | null]) => {
    const { unread = 0, messagesList } = inbox ?? {}
    const list = Array.isArray(messagesList) ? messagesList.filter((one) => Array.isArray(one?.msgList)) : []
    return [key, { unread, messagesList: list.map(wholeConversation) }]
  })
  return Object.fromEntries(whole) as Inboxes
}
