import { defineStore } from 'pinia'
import { computed, reactive, toRaw } from 'vue'
import { sameId } from '@/common/client/sameId'
import type { ProductInfo } from './chat/cards'
import { useConnection } from './chat/connection'
import { peerMessage, releaseCard } from './chat/frames'
import { useInboxes } from './chat/inboxes'
import { conversationsOf } from './chat/keeping'
import { apartOf, useOutbox, type Unsent } from './chat/outbox'
import { isOwn, type MsgItem, type UserId } from './chat/records'

let kickedOut = () => {}

/** Says what to do when the server reports that the account signed in on another phone. */
export function onKickedOut(handler: () => void) {
  kickedOut = handler
}

interface Sending {
  /** The pasture for which it was written, if the user may have left it since */
  ranchId?: number
  /** How a post looks until the server has sent its card */
  card?: ProductInfo
}

/** The chat of the signed-in user: its connection, its conversations, and what waits to be sent. */
export const useWebsocketStore = defineStore('websocketStore', () => {
  const inboxes = useInboxes()
  const { keeping } = inboxes
  const connection = useConnection({ receive, opened, waits: () => outbox.unsent.length > 0 })
  const outbox = useOutbox({
    send: connection.actions.SOCKETTASK_SEND,
    arrives: connection.arrives,
    marked() {
      keeping.writeFresh()
      keeping.saveSoon()
    },
  })

  function opened() {
    outbox.begin()
    void inboxes.bringStraysHome()
  }

  function receive(frame: MsgItem) {
    // These two come from the server, about the user himself. Under another's name a stranger has sent them.
    const isForged = Boolean(frame.fromUserId) && !sameId(frame.fromUserId, inboxes.state.userId.value)
    if (isForged && (frame.type === 'DISCONNECT' || frame.type === 'RELEASE_BACK')) return
    switch (frame.type) {
      case 'ERROR':
      case 'SYSTEM':
      case 'ONLINE':
      case 'ACK':
        return
      case 'DISCONNECT':
        return kickedOut()
      case 'RELEASE':
      case 'RELEASE_BACK':
        return void fileCard(reactive(releaseCard(frame)))
      default:
        inboxes.filePeerMessage(peerMessage(frame))
    }
  }

  async function fileCard(card: MsgItem) {
    const reader = inboxes.state.userId.value
    // The server's copy does not name the pasture for which the post was sent.
    const { ranchId = card.toRanchId, next } = (isOwn(card) && outbox.returned(card.clientMessageId)) || {}
    if (isOwn(card)) inboxes.fileOwn(card, card.receiveUserId, ranchId, next)
    else inboxes.filePeerMessage(card)
    // Loaded with the first card: the app starts without it.
    const message = await import('./chat/covers').then(({ withCovers }) => withCovers(card)).catch(() => undefined)
    // Somebody else may have signed in while the covers were asked for.
    if (!message || !sameId(reader, inboxes.state.userId.value)) return
    card.message = message
    keeping.saveSoon()
  }

  /** Keeps the message and sends it, now or as soon as there is a connection. */
  function WEBSOCKET_SEND(own: MsgItem, { ranchId = inboxes.state.fromRanchId.value, card }: Sending = {}) {
    const record = outbox.stamp(own)
    const posts = own.type === 'RELEASE' || own.type === 'NOTICE'
    outbox.add({ record, ranchId, card, apart: posts || !inboxes.fileOwn(record, own.toUserId, ranchId) })
    void outbox.flush()
    connection.reopen()
  }

  /** Tries again what waits for this peer, and all else with it. */
  function sendWaiting() {
    connection.reopen()
    outbox.sendAgain()
  }

  /** Whether a message waits for its user or a socket, rather than being on its way */
  const waits = (one: Unsent) => outbox.unsent.includes(one) && !(connection.state.connected.value && outbox.isOnWay(one))

  function dropWaiting(gone: readonly Unsent[]) {
    outbox.drop(gone)
    for (const { record, ranchId, apart } of gone) if (!apart) inboxes.removeOwn(record, ranchId)
  }

  function DELETE_MESSAGESLIST_ITEM(peer: UserId, ranchId = inboxes.state.fromRanchId.value) {
    outbox.drop(outbox.unsent.filter((one) => one.ranchId === ranchId && sameId(one.record.toUserId, peer)))
    inboxes.deleteConversation(peer, ranchId)
  }

  function GET_STOREMSG_DATA(id: UserId) {
    inboxes.GET_STOREMSG_DATA(id)
    outbox.load(id, inboxes.state.message.value)
  }

  /** Another tab of the browser has kept something: of this user's chat it is the newest there is. */
  function takeIn(key: string) {
    const { userId, message } = inboxes.state
    if (![conversationsOf(userId.value), apartOf(userId.value)].includes(key)) return
    inboxes.readAnew()
    outbox.close()
    outbox.load(userId.value, message.value)
  }

  /** Whether an unsent message would still be there after the app has ended. */
  const isKept = ({ apart, record }: Unsent) => (apart ? outbox.apartIsKept.value : !keeping.unkept.value.includes(toRaw(record)))

  /** The storage is full: messages will be gone when the app ends. */
  const losesMessages = computed(() => keeping.unkept.value.length > 0 || !outbox.apartIsKept.value)

  function keepAll() {
    keeping.saveNow()
    if (!outbox.apartIsKept.value) outbox.keepApart()
  }

  /** For when the app is left: keeps what has not been kept yet. */
  function SET_STOREMSG_DATA() {
    if (keeping.waits() || losesMessages.value) keepAll()
  }

  function WEBSOCKET_CLOSE() {
    inboxes.closeInboxes()
    outbox.close()
    connection.closeConnection()
  }

  return {
    ...inboxes.state,
    ...inboxes.actions,
    ...connection.state,
    ...connection.actions,
    unsent: outbox.unsent,
    waits,
    isKept,
    losesMessages,
    takeIn,
    keepAll,
    SET_STOREMSG_DATA,
    GET_STOREMSG_DATA,
    WEBSOCKET_SEND,
    WEBSOCKET_CLOSE,
    DELETE_MESSAGESLIST_ITEM,
    sendWaiting,
    dropWaiting,
  }
})
