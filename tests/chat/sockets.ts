import { vi } from 'vitest'
import type { MsgItem } from '../../src/store/chat/records'
import { storage } from '../uni'

type Listener = (event: { data: string }) => void

/** The chat server as a phone's platform shows it to unit tests. */
export const server = {
  reachable: true,
  /** The address at which the app has looked for a line */
  asked: '',
  sockets: [] as { url: string; readyState: number; hear: Listener; open(): void; lose(): void; sent: MsgItem[] }[],
  /** What stood on the message tab, one after the other */
  badges: [] as string[],
  network: (_change: { isConnected: boolean; networkType: string }) => {},
  get last() {
    return server.sockets[server.sockets.length - 1]!
  },
}

/** The time in which a message has arrived, where there is a line */
export const oneSecond = () => vi.advanceTimersByTimeAsync(1000)

/** A phone without conversations, and a server that can be reached. */
export function newPhone() {
  storage.clear()
  server.sockets.length = server.badges.length = 0
  server.reachable = true
  Object.assign(uni, {
    setTabBarBadge: ({ text }: { text: string }) => server.badges.push(text),
    removeTabBarBadge: () => server.badges.push(''),
    request({ url, success, fail }: { url: string; success(answer: object): void; fail(): void }) {
      server.asked = url
      if (server.reachable) success({ statusCode: 200, data: { code: 0 } })
      else fail()
    },
    onNetworkStatusChange: (listener: typeof server.network) => (server.network = listener),
    connectSocket({ url, success }: { url: string; success(): void }) {
      const sent: MsgItem[] = []
      const socket = { url, readyState: server.reachable ? 1 : 3, hear: (() => {}) as Listener, open: () => {}, lose: () => {}, sent }
      server.sockets.push(socket)
      success()
      return Object.assign(socket, {
        onError() {},
        close() {},
        onClose(listener: () => void) {
          socket.lose = () => ((socket.readyState = 3), listener(), listener())
        },
        onOpen(listener: () => void) {
          socket.open = () => ((socket.readyState = 1), listener())
          if (server.reachable) listener()
        },
        onMessage: (listener: Listener) => (socket.hear = listener),
        send: ({ data }: { data: string }) => sent.push(JSON.parse(data) as MsgItem),
      })
    },
  })
}
