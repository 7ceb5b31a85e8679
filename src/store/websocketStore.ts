import { defineStore } from 'pinia'
import { useConnection } from './chat/connection'
import { peerMessage, releaseCard } from './chat/frames'
import { useInboxes } from './chat/inboxes'
import type { MsgItem } from './chat/records'

let kickedOut = () => {}

/** Says what to do when the server reports that the account signed in on another phone. */
export function onKickedOut(handler: () => void) {
  kickedOut = handler
}

/** The chat of the signed-in user: its connection and its conversations. */
export const useWebsocketStore = defineStore('websocketStore', () => {
  const inboxes = useInboxes()
  const connection = useConnection(receive)

  function receive(frame: MsgItem) {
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
        return void fileCard(frame)
      default:
        inboxes.filePeerMessage(peerMessage(frame))
    }
  }

  async function fileCard(frame: MsgItem) {
    const reader = inboxes.state.userId.value
    const card = await releaseCard(frame)
    // Somebody else may have signed in while the covers were asked for.
    if (!card || reader !== inboxes.state.userId.value) return
    if (frame.type === 'RELEASE') inboxes.filePeerMessage(card)
    else inboxes.fileOwnEcho(card)
  }

  function WEBSOCKET_SEND(own: MsgItem) {
    const { SOCKETTASK_SEND } = connection.actions
    if (own.type === 'NOTICE') return SOCKETTASK_SEND({ ...own, type: 'TEXT' })
    if (own.type === 'RELEASE') return SOCKETTASK_SEND(own)
    const { clientMessageId, toUserId, toRanchId, type, message, fileId, url, duration } = own
    const fromRanchId = inboxes.state.fromRanchId.value
    inboxes.fileOwnMessage(own)
    SOCKETTASK_SEND({
      clientMessageId, toUserId, fromRanchId, toRanchId, type, message, fileId, url, duration, sendStatus: 0,
    })
  }

  function WEBSOCKET_CLOSE() {
    inboxes.closeInboxes()
    connection.closeConnection()
  }

  return {
    ...inboxes.state, ...inboxes.actions, ...connection.state, ...connection.actions, WEBSOCKET_SEND, WEBSOCKET_CLOSE,
  }
})
