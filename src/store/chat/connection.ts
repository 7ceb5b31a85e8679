import { ref, shallowRef } from 'vue'
import { $url } from '@/common/config'
import { since } from '@/common/util'
import { readFrame } from './frames'
import type { MsgItem, UserId } from './records'

interface WsData {
  /** Carries the login's token: it must not reach a log. */
  url: string
  userId: UserId
  username?: string
}

/** uni-app's socket, with a member that its type lacks. */
type Socket = UniApp.SocketTask & { readonly readyState: number }

const heartbeatEvery = 60000
/** A lost connection is tried again after this time, and after each failure it takes twice as long. */
const retryAfter = 3000
/** While messages wait, no longer than this: a hill with signal is soon left behind. */
const retryWaiting = 10000
/** A server that takes longer counts as out of reach. */
const answersWithin = 20000
const closing = 2

/** A login's token is renewed now and then: the server refuses the older one. */
const withPresentToken = (url: string) => url.replace(/([?&]token=)[^&]*/, `$1${$url.adminToken}`)

/** Any answer from where the socket leads shows that there is a line. */
const serverAnswers = (socketUrl: string) =>
  new Promise<boolean>((resolve) => {
    const url = socketUrl.replace(/^ws/, 'http').replace(/\?.*/, '')
    const [yes, no] = [() => resolve(true), () => resolve(false)]
    // #ifdef H5
    // A browser lets nobody read what another origin answers: that it does is all that counts.
    fetch(url, { mode: 'no-cors' }).then(yes, no)
    setTimeout(no, answersWithin)
    // #endif
    // #ifdef APP-PLUS
    uni.request({ url, timeout: answersWithin, success: yes, fail: no })
    // #endif
  })

interface Hearing {
  receive(frame: MsgItem): void
  /** The socket takes messages from now on. */
  opened(): void
  /** Whether there is something to send. */
  waits(): boolean
}

/** The one socket to the chat server. Once lost it is opened again: with the network, the next heartbeat or the app's next show. */
export function useConnection({ receive, opened, waits }: Hearing) {
  const socketTask = shallowRef<Socket>()
  const is_open_socket = ref(false)
  const online = ref(false)
  const wsData = shallowRef<WsData>()
  /** Whether the socket takes messages */
  const connected = ref(false)
  let inter: ReturnType<typeof setInterval> | undefined
  let retrying: ReturnType<typeof setTimeout> | undefined
  /** Phones call a socket closed until it has opened. */
  let opening = false
  let network: string | undefined
  let openedAt = 0
  /** When the socket was made, or the last heartbeat was due */
  let aliveAt = 0
  let failures = 0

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
    aliveAt = Date.now()
    opening = true
    // A socket that was replaced may still report; that is not about the connection of now.
    const current = () => socketTask.value === socket
    const report = (open: boolean) => {
      // A failure is told twice: as an error and as the end.
      if (!current() || (!open && !opening && !connected.value)) return
      opening = false
      is_open_socket.value = connected.value = open
      if (!open) return retry()
      failures = 0
      openedAt = Date.now()
      uni.getNetworkType({ success: ({ networkType }) => (network = networkType) })
      opened()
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

  /** In time the heartbeat is sooner. */
  function retry() {
    clearTimeout(retrying)
    const wait = Math.min(retryAfter * 2 ** failures, waits() ? retryWaiting : Infinity)
    if (wait >= heartbeatEvery) return
    failures += 1
    retrying = setTimeout(reopen, wait)
  }

  function dropSocket() {
    const socket = socketTask.value
    SET_SOCKETTASK()
    opening = is_open_socket.value = connected.value = false
    socket?.close({ fail: () => {} })
  }

  /** Whether an open socket took the frame */
  function SOCKETTASK_SEND(frame: MsgItem): boolean {
    const socket = socketTask.value
    if (!socket || !connected.value || socket.readyState >= closing) return false
    socket.send({ data: JSON.stringify(frame), fail: () => giveUp(socket) })
    return true
  }

  function giveUp(socket: Socket) {
    if (socketTask.value !== socket) return
    dropSocket()
    retry()
  }

  /**
   * Whether what the socket has just taken arrives. No message is confirmed, and a line may die without a word. The chat server may
   * answer before a socket finds out that it has lost its line: it gets as long again, and a second at least.
   */
  async function arrives(): Promise<boolean> {
    const [socket, asked] = [socketTask.value, Date.now()]
    const answers = await serverAnswers(wsData.value!.url)
    const took = Math.min(since(asked), answersWithin)
    await new Promise((resolve) => setTimeout(resolve, Math.max(1000 - took, answers ? took : 0)))
    if (socket && connected.value && !answers) giveUp(socket)
    return connected.value && socketTask.value === socket
  }

  /** Opens the connection anew when it was lost. */
  function reopen() {
    const [data, socket] = [wsData.value, socketTask.value]
    if (!data || opening || (socket && socket.readyState < closing)) return
    is_open_socket.value = false
    WEBSOCKET_INIT({ ...data, url: withPresentToken(data.url) })
  }

  /** The clocks of an app that was left stand still. Its line is given up meanwhile, and the socket does not hear of it. */
  function dropAfterSleep() {
    if (since(aliveAt) > heartbeatEvery * 2) dropSocket()
    aliveAt = Date.now()
  }

  function WEBSOCKET_CHECK() {
    dropAfterSleep()
    reopen()
    clearInterval(inter)
    inter = setInterval(() => {
      if (!online.value) return clearInterval(inter)
      dropAfterSleep()
      SOCKETTASK_SEND({ type: 'HEART_BEAT' })
      opening = false
      reopen()
    }, heartbeatEvery)
  }

  // A socket of another network, or of none, takes messages for minutes that go nowhere. On the new one nobody need wait for
  // the next heartbeat.
  uni.onNetworkStatusChange(({ isConnected, networkType }) => {
    let isOther = !isConnected || (network && networkType !== network)
    // #ifdef APP-PLUS
    // Phones tell of a step into the next network of the same kind, and of each step twice; browsers of every change in speed.
    isOther ||= connected.value && since(openedAt) > 2000
    // #endif
    if (isOther) dropSocket()
    network = networkType
    if (isConnected) reopen()
  })

  function closeConnection() {
    online.value = false
    wsData.value = undefined
    dropSocket()
    clearInterval(inter)
  }

  return {
    state: { socketTask, is_open_socket, online, wsData, connected },
    actions: { SET_SOCKETTASK, WEBSOCKET_INIT, SOCKETTASK_SEND, WEBSOCKET_CHECK },
    arrives,
    reopen,
    closeConnection,
  }
}
