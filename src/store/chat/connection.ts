import { ref, shallowRef } from 'vue'
import { readFrame } from './frames'
import type { MsgItem, UserId } from './records'

export interface WsData {
  /** Carries the login's token: it must not reach a log. */
  url: string
  userId: UserId
  username?: string
}

/** The platform's socket, with a member that its type lacks. */
type Socket = UniApp.SocketTask & { readonly readyState: number }

const heartbeatEvery = 60000
const closing = 2

/** The one socket to the chat server. Once lost it is opened again: with the network, the next heartbeat or the app's next show. */
export function useConnection(receive: (frame: MsgItem) => void) {
  const socketTask = shallowRef<Socket>()
  const is_open_socket = ref(false)
  const online = ref(false)
  const wsData = shallowRef<WsData>()
  let inter: ReturnType<typeof setInterval> | undefined
  /** Phones call a socket closed until it has opened. */
  let opening = false

  function SET_SOCKETTASK(socket?: Socket) {
    socketTask.value = socket
  }

  function WEBSOCKET_INIT(data: WsData) {
    online.value = true
    if (is_open_socket.value && data.url === wsData.value?.url) return
    dropSocket()
    wsData.value = data
    const socket = uni.connectSocket({
      url: data.url,
      success: () => (is_open_socket.value = true),
      fail: () => console.warn('the chat connection was refused'),
    }) as Socket
    SET_SOCKETTASK(socket)
    opening = true
    // A socket that was replaced may still report; that is not about the connection of now.
    const current = () => socketTask.value === socket
    const report = (open: boolean) => {
      if (!current()) return
      opening = false
      is_open_socket.value = open
    }
    socket.onOpen(() => report(true))
    socket.onClose(() => report(false))
    socket.onError(() => {
      console.warn('the chat connection failed')
      report(false)
    })
    socket.onMessage(({ data: text }) => {
      const frame = current() && readFrame(text)
      if (frame) receive(frame)
    })
  }

  function dropSocket() {
    const socket = socketTask.value
    SET_SOCKETTASK()
    is_open_socket.value = false
    socket?.close({ fail: () => {} })
  }

  /** What is sent while the socket is not open is lost. */
  function SOCKETTASK_SEND(frame: MsgItem) {
    socketTask.value?.send({ data: JSON.stringify(frame), fail: () => {} })
  }

  /** Opens the connection anew when it was lost. */
  function reopen() {
    const socket = socketTask.value
    if (!socket || !wsData.value || opening || socket.readyState < closing) return
    is_open_socket.value = false
    WEBSOCKET_INIT(wsData.value)
  }

  function WEBSOCKET_CHECK() {
    reopen()
    clearInterval(inter)
    inter = setInterval(() => {
      if (!online.value) return clearInterval(inter)
      SOCKETTASK_SEND({ type: 'HEART_BEAT' })
      opening = false
      reopen()
    }, heartbeatEvery)
  }

  // Who comes out of a dead spot need not wait for the next heartbeat.
  uni.onNetworkStatusChange(({ isConnected }) => isConnected && reopen())

  function closeConnection() {
    online.value = false
    wsData.value = undefined
    dropSocket()
    clearInterval(inter)
  }

  return {
    state: { socketTask, is_open_socket, online, wsData },
    actions: { SET_SOCKETTASK, WEBSOCKET_INIT, SOCKETTASK_SEND, WEBSOCKET_CHECK },
    closeConnection,
  }
}
