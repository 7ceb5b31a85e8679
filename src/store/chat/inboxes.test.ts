import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { newPhone, server } from '../../../tests/chat/sockets'
import { storage } from '../../../tests/uni'
import { useWebsocketStore } from '../websocketStore'
import { noChat } from './inboxes'
import type { Conversation } from './records'

const { sockets, badges } = server

beforeEach(() => {
  setActivePinia(createPinia())
  newPhone()
})

/** The chat of user 1, and what his phone hears. */
function chatting() {
  const chat = useWebsocketStore()
  chat.GET_STOREMSG_DATA(1)
  chat.WEBSOCKET_INIT({ url: 'ws://a', userId: 1 })
  let id = 0
  const hear = (frame: object) => sockets[sockets.length - 1]?.hear({ data: JSON.stringify({ id: ++id, ...frame }) })
  const from = (fromUserId: number | string, more = {}) => hear({ type: 'TEXT', message: 'hi', fromUserId, ...more })
  const inbox = (ranch = 0) =>
    (chat.message[`1ranch${ranch}`]?.messagesList ?? []).map((one: Conversation) => [one.storeId, one.msgList.length, one.unread])
  return { chat, hear, from, inbox }
}

const open = (currentStoreId: number | string) => ({ status: 0, currentStoreId, toRanchId: 0, storeName: 'B' }) as const
const close = { status: 1, currentStoreId: noChat, toRanchId: 0 } as const

/** What the server tells of the user's pastures, and of those in his recycle bin */
const answers = (own?: object, deleted: object = {}) =>
  Object.assign(uni, {
    request: ({ url, success }: { url: string; success(answer: object): void }) =>
      success({ statusCode: 200, data: { code: 0, result: url.endsWith('deleted') ? deleted : own } }),
  })
const answered = () => new Promise((resolve) => setTimeout(resolve))

it('files what peers send by conversation, and counts what was not read', () => {
  const { chat, from, inbox } = chatting()
  from(2)
  from(3)
  from(2)
  expect([inbox(), badges[badges.length - 1], chat.unreadTotal]).toEqual([
    [
      [3, 1, 1],
      [2, 2, 2],
    ],
    '3',
    3,
  ])

  chat.SET_CURRENTSTOREID(open('2'))
  chat.SET_TABBAR_BADGE({ storeId: '2', count: 2 })
  from(2)
  expect([inbox(), badges[badges.length - 1]]).toEqual([
    [
      [3, 1, 1],
      [2, 3, 0],
    ],
    '1',
  ])

  chat.SET_CURRENTSTOREID(close)
  from(2, { id: 50 })
  from(2, { id: 50 })
  expect(inbox()).toEqual([
    [3, 1, 1],
    [2, 4, 2],
  ])

  from(2, { id: null })
  from(2, { id: null })
  expect(inbox()).toEqual([
    [3, 1, 1],
    [2, 6, 4],
  ])

  from(4, { toRanchId: 7 })
  expect([inbox(7), badges[badges.length - 1]]).toEqual([[[4, 1, 1]], '5'])
  chat.DELETE_MESSAGESLIST_ITEM(3)
  expect([inbox(), badges[badges.length - 1]]).toEqual([[[2, 6, 4]], '4'])
})

it("brings home what was written to pastures that are not the user's, once the server has told which are", async () => {
  const { chat, from, inbox } = chatting()
  // In the eighth he only works.
  const pastures = (...ids: number[]) => answers({ list: ids.map((id) => ({ id, createUid: id === 8 ? 2 : 1 })), totalCount: 2 })
  for (const unsure of [() => answers(), () => answers({ list: [] }), () => pastures(8)]) {
    unsure()
    from(4, { toRanchId: 7, createTime: '2026-03-01 10:00:00' })
    from(2, { toRanchId: 'x' })
    await answered()
  }
  expect([inbox(), inbox(7)]).toEqual([[], [[4, 3, 3]]])

  pastures(7, 8)
  chat.SET_CURRENTSTOREID(open(2))
  from(2)
  from(4, { toRanchId: 8 })
  await answered()
  expect([inbox(), inbox(7), Object.keys(chat.message).sort()]).toEqual([
    [
      [4, 1, 1],
      [2, 4, 0],
    ],
    [[4, 3, 3]],
    ['1ranch0', '1ranch7'],
  ])
  chat.DELETE_MESSAGESLIST_ITEM(4)
  expect(inbox()).toEqual([[2, 4, 0]])

  // He has left one pasture and got another since.
  from(4, { createTime: '2026-09-01 10:00:00' })
  chat.WEBSOCKET_CLOSE()
  pastures(8, 9)
  const again = chatting()
  again.from(5, { toRanchId: 9 })
  await answered()
  expect([again.inbox(), again.inbox(7), again.inbox(9)]).toEqual([
    [
      [4, 4, 4],
      [2, 4, 0],
    ],
    [],
    [[5, 1, 1]],
  ])
  expect(again.chat.conversationWith(4)?.msgList.map(({ createTime }) => createTime?.slice(5, 7))).toEqual(['03', '03', '03', '09'])

  // Another tab of the browser has brought it home already.
  again.from(6, { id: 60, toRanchId: 6 })
  const msgList = [{ uid: 1, id: 60, type: 'TEXT', fromUserId: 6 }]
  storage.set('localMsgList1', JSON.stringify({ '1ranch0': { messagesList: [{ storeId: 6, unread: 1, msgList }] } }))
  again.chat.takeIn('localMsgList1')
  await answered()
  expect(again.inbox()).toEqual([[6, 1, 1]])
})

it('leaves the talks of a pasture in the recycle bin there, and looks again after an answer without a list', async () => {
  const { from, inbox } = chatting()
  const none = { totalCount: 0 }
  for (const [own, deleted] of [[{}], [none, { list: [{ id: 7 }] }]]) {
    answers(own, deleted)
    from(4, { toRanchId: 7 })
    await answered()
  }
  expect([inbox(), inbox(7)]).toEqual([[], [[4, 2, 2]]])

  answers(none)
  from(5, { toRanchId: 9 })
  await answered()
  expect([inbox().sort(), inbox(7)]).toEqual([
    [
      [4, 2, 2],
      [5, 1, 1],
    ],
    [],
  ])
})

it('sends what the user writes and keeps it in the open chat', () => {
  const { chat, inbox } = chatting()
  const text = { uid: 0, type: 'TEXT', message: 'hi', toUserId: 5, toRanchId: 0, clientMessageId: 'x' } as const
  chat.SET_CURRENTSTOREID(open(5))
  for (const type of ['TEXT', 'NOTICE', 'RELEASE']) chat.WEBSOCKET_SEND({ ...text, type })
  chat.SET_CURRENTSTOREID(close)
  chat.WEBSOCKET_SEND(text)
  expect(inbox()).toEqual([[5, 1, 0]])
  expect(sockets[0]?.sent.map(({ type, sendStatus, uid }) => [type, sendStatus, uid])).toEqual([
    ['TEXT', 0, undefined],
    ['TEXT', undefined, 0],
    ['RELEASE', undefined, 0],
    ['TEXT', 0, undefined],
  ])
})

it.each(['', 'no JSON', '[]', 'null', '{"type":"ACK"}', '{"type":"TEXT"}', '{"type":"RELEASE","message":"{}"}'])(
  'drops the frame %j',
  (data) => {
    const { chat } = chatting()
    sockets[0]?.hear({ data })
    expect(chat.message).toEqual({})
  },
)

it('keeps the conversations of each user under his own name', () => {
  const { chat, from, inbox } = chatting()
  from(2)
  const old = sockets[0]
  chat.WEBSOCKET_CLOSE()
  old?.hear({ data: '{"type":"TEXT","fromUserId":3}' })
  expect(chat.message).toEqual({})
  chat.GET_STOREMSG_DATA(8)
  expect(chat.message).toEqual({})
  chat.GET_STOREMSG_DATA(1)
  expect(inbox()).toEqual([[2, 1, 1]])
})

it.each(['5', '{"1ranch0":null}', '{"1ranch0":{"messagesList":5}}', '{"1ranch0":{"messagesList":[null,{"storeId":2}]}}'])(
  'shows no conversations out of the broken storage %s',
  (text) => {
    storage.set('localMsgList1', text)
    const { chat, from, inbox } = chatting()
    expect([inbox(), chat.unreadTotal]).toEqual([[], 0])
    from(2)
    expect(inbox()).toEqual([[2, 1, 1]])
  },
)

it('keeps what is whole of a broken conversation', () => {
  const msgList = [null, { type: 5 }, { type: 'TEXT', message: 'hi' }]
  storage.set('localMsgList1', JSON.stringify({ '1ranch0': { messagesList: [{ storeId: 2, storeName: null, msgList }] } }))
  const { chat, inbox } = chatting()
  expect([inbox(), chat.conversationWith(2)?.storeName]).toEqual([[[2, 1, 0]], ''])
})

it('opens a lost connection again at the next heartbeat or with the network, until the user leaves', () => {
  vi.useFakeTimers()
  const { chat } = chatting()
  chat.WEBSOCKET_CHECK()
  vi.advanceTimersByTime(60000)
  expect([sockets.length, sockets[0]?.sent]).toEqual([1, [{ type: 'HEART_BEAT' }]])
  sockets[0]!.readyState = 3
  vi.advanceTimersByTime(60000)
  expect(sockets.map(({ url }) => url)).toEqual(['ws://a', 'ws://a'])
  server.network({ isConnected: true, networkType: 'wifi' })
  expect(sockets).toHaveLength(2)
  sockets[1]!.readyState = 3
  server.network({ isConnected: false, networkType: 'none' })
  expect(sockets).toHaveLength(2)
  server.network({ isConnected: true, networkType: 'wifi' })
  expect(sockets).toHaveLength(3)
  chat.WEBSOCKET_CLOSE()
  vi.advanceTimersByTime(600000)
  server.network({ isConnected: true, networkType: 'wifi' })
  expect(sockets).toHaveLength(3)
  vi.useRealTimers()
})

it('lets a connection that is still being opened be, for a minute', () => {
  vi.useFakeTimers()
  server.reachable = false
  const { chat } = chatting()
  chat.WEBSOCKET_CHECK()
  server.network({ isConnected: true, networkType: 'wifi' })
  expect(sockets).toHaveLength(1)
  vi.advanceTimersByTime(60000)
  expect(sockets).toHaveLength(2)
  chat.WEBSOCKET_CLOSE()
  vi.useRealTimers()
})

it('tries again soon after a loss, and each time waits longer', () => {
  vi.useFakeTimers()
  const { chat } = chatting()
  server.reachable = false
  const waits = [3000, 6000, 12000, 24000].map((wait) => {
    server.last.lose()
    const count = sockets.length
    vi.advanceTimersByTime(wait - 1)
    expect(sockets).toHaveLength(count)
    vi.advanceTimersByTime(1)
    return sockets.length - count
  })
  expect(waits).toEqual([1, 1, 1, 1])
  chat.WEBSOCKET_CLOSE()
  vi.useRealTimers()
})
