/*
 * These tests drive the websocket store through a fake phone, whose socket server, storage and
 * toasts they can read and disturb. `start` reads what a user's phone has kept and then connects;
 * `restart` does the same with a fresh pinia over the same storage, so only what was written down
 * survives. `sent` sees the frames of the newest socket alone, which is how a message sent again
 * after a reconnect shows up. Time is faked, so marks, reconnects and the check whether a frame
 * arrived move only when a test advances the clock.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { newPhone, oneSecond, server } from '../../../tests/chat/sockets'
import { storage, toasts } from '../../../tests/uni'
import { useWebsocketStore } from '../websocketStore'
import { ownMessage } from './ownMessage'
import type { MsgItem } from './records'

beforeEach(() => {
  setActivePinia(createPinia())
  newPhone()
  vi.useFakeTimers()
})
afterEach(() => void vi.useRealTimers())

/**
 * What was kept is read before the socket is opened, so that messages left unsent are already in
 * the outbox when the connection can take them.
 */
function start(user = 1) {
  const chat = useWebsocketStore()
  chat.GET_STOREMSG_DATA(user)
  chat.WEBSOCKET_INIT({ url: `ws://a?token=old`, userId: user })
  return chat
}
/** The app is killed: nothing is saved any more, and it starts anew with what the phone has kept. */
function restart(user?: number) {
  // The storage is not touched here: only `newPhone` before each test gives a new one.
  setActivePinia(createPinia())
  return start(user)
}
const talk = (currentStoreId: number) => ({ status: 0, currentStoreId, toRanchId: 0, storeName: 'B' }) as const
/**
 * Each call draws a new random id, so a test that compares ids has to hold on to the message
 * itself.
 */
const text = (message: string, to = 5) => ownMessage(to, { type: 'TEXT', message })
/**
 * A post shows `undefined` as its pasture, because it goes out as it was written and `ownMessage`
 * gives it no `fromRanchId`.
 */
const sent = () => server.last.sent.map(({ message, fromRanchId }) => [message, fromRanchId])
/** The server sends a post back as a card. */
const hearCard = (post?: MsgItem) =>
  server.last.hear({
    data: JSON.stringify({ type: 'RELEASE_BACK', clientMessageId: post?.clientMessageId, receiveUserId: 5, message: 'card' }),
  })
const said = (chat: ReturnType<typeof start>) => chat.conversationWith(5)!.msgList.map(({ message }) => message)
/**
 * Both keys are joined, since a message may lie in either of them.
 */
const kept = (user = 1) => String(storage.get(`localMsgList${user}`)) + String(storage.get(`freshMsgList${user}`) ?? '')

it('sends what was written without a connection once and in order, also after a restart', async () => {
  server.reachable = false
  const chat = start()
  chat.SET_CURRENTSTOREID(talk(5))
  const first = text('1')
  chat.WEBSOCKET_SEND(first)
  // A post stands in no conversation until its card returns, so it is kept in the list apart, with
  // the card to show meanwhile.
  chat.WEBSOCKET_SEND(ownMessage(5, { type: 'RELEASE', message: 77 }), { card: { id: 77, title: 'hay' } })
  // From here on messages are written for pasture 7; the two before must still go out under 0.
  chat.WEBSOCKET_SET_FROMRANCHID(7)
  chat.SET_CURRENTSTOREID(talk(6))
  chat.WEBSOCKET_SEND(text('3', 6))
  chat.WEBSOCKET_SEND(text('4', 9))
  // `toMatchObject` wants arrays of equal length, so this also proves that the post is not in the
  // conversation.
  expect(chat.conversationWith(5, 0)?.msgList).toMatchObject([{ message: '1', waiting: expect.any(Number) }])

  const again = restart()
  // The order is put together from two places, the marked messages in the conversations and the
  // list apart. The clock stands still, so the marks are t, t+1, t+2 and t+3, and sorting by them
  // restores the order of writing.
  expect(again.unsent.map(({ record, ranchId }) => [record.message, ranchId])).toEqual([
    ['1', 0],
    [77, 0],
    ['3', 7],
    ['4', 7],
  ])
  again.WEBSOCKET_SEND(text('5'))
  expect(server.last.sent).toEqual([])
  server.reachable = true
  server.last.open()
  // Each text bears the pasture for which it was written, not the one chosen at the time of
  // sending.
  expect(sent()).toEqual([
    ['1', 0],
    [77, undefined],
    ['3', 7],
    ['4', 7],
    ['5', 0],
  ])
  // The id survives the restart, and by it a copy can be recognised as the same message.
  expect(server.last.sent[0]?.clientMessageId).toBe(first.clientMessageId)
  expect(JSON.stringify(server.last.sent)).not.toContain('waiting')

  hearCard(server.last.sent[1])
  // After this second the texts count as arrived and lose their marks; the post lost its own when
  // the card came.
  await oneSecond()
  again.SET_STOREMSG_DATA()
  expect(kept()).toContain('"message":"3"')
  expect(kept()).not.toContain('waiting')
  restart()
  expect(server.last.sent).toEqual([])
})

it('sends again what has not arrived, and nothing else', async () => {
  const chat = start()
  chat.SET_CURRENTSTOREID(talk(5))
  const post = ownMessage(5, { type: 'RELEASE', message: 77 })
  chat.WEBSOCKET_SEND(text('1'))
  chat.WEBSOCKET_SEND(post)
  // The socket has taken both frames, so they are on their way: unsent, but not waiting.
  expect(chat.unsent.map(chat.waits)).toEqual([false, false])
  await oneSecond()
  // Its card has not come back.
  expect(chat.unsent.map(({ record }) => record.message)).toEqual([77])
  expect(chat.unsent.map(chat.waits)).toEqual([true])
  expect(server.asked).toBe('http://a')

  // The line dies, and the socket does not notice.
  server.reachable = false
  const lost = text('2')
  chat.WEBSOCKET_SEND(lost)
  // The socket still takes '2', and the post is not repeated: over one socket a frame goes out a
  // single time.
  expect(sent()).toEqual([
    ['1', 0],
    [77, undefined],
    ['2', 0],
  ])
  await oneSecond()
  expect(chat.connected).toBe(false)
  server.reachable = true
  await vi.advanceTimersByTimeAsync(3000)
  const again = [post, lost].map(({ clientMessageId }) => clientMessageId)
  // A new socket has taken nothing yet, so both go out again, in the order of writing and with
  // their old ids. For each this is the second try.
  expect(server.last.sent.map(({ clientMessageId }) => clientMessageId)).toEqual(again)

  // The next one closes before a second has passed. After the second time its user decides.
  hearCard(post)
  server.last.lose()
  await vi.advanceTimersByTimeAsync(3000)
  // '2' has gone out twice by itself, so the third socket gets nothing and the message waits for
  // its user.
  expect([sent(), chat.unsent.map(chat.waits)]).toEqual([[], [true]])
  // This forgets the count of tries, which lets '2' go out once more.
  chat.sendWaiting()
  expect(sent()).toEqual([['2', 0]])
  await oneSecond()
  expect(chat.unsent).toEqual([])
  server.last.lose()
  await vi.advanceTimersByTimeAsync(3000)
  expect(sent()).toEqual([])
  expect(said(chat)).toEqual(['1', 'card', '2'])
})

it('sends again what was written in a dead spot, and after it, when the server answers before the socket finds out that it is dead', async () => {
  const chat = start()
  chat.SET_CURRENTSTOREID(talk(5))
  let answersAfter = 5000
  // The delay is read at each call, so changing `answersAfter` affects only later questions.
  const line = vi.spyOn(globalThis, 'fetch').mockImplementation(() => new Promise((resolve) => setTimeout(resolve, answersAfter)))
  uni.request = (() => {}) as never
  chat.WEBSOCKET_SEND(text('1'))
  await vi.advanceTimersByTimeAsync(6000)
  answersAfter = 100
  chat.WEBSOCKET_SEND(text('2'))
  await vi.advanceTimersByTimeAsync(3000)
  // The quick answer to '2' is not enough: its arrival is chained to that of '1', which has not
  // been confirmed. Neither is struck off, and both still count as on their way.
  expect([sent().length, chat.unsent.map(chat.waits)]).toEqual([2, [false, false]])
  server.last.lose()
  await vi.advanceTimersByTimeAsync(3000)
  // The new socket starts a new chain, so the doubt about '1' no longer holds back '2'.
  expect(sent().map(([message]) => message)).toEqual(['1', '2'])
  await oneSecond()
  expect(chat.unsent).toEqual([])
  line.mockRestore()
})

it('keeps the messages of one user from going out under the name of another', () => {
  server.reachable = false
  const chat = start()
  chat.SET_CURRENTSTOREID(talk(5))
  chat.WEBSOCKET_SEND(text('mine'))
  chat.WEBSOCKET_CLOSE()
  server.reachable = true
  chat.GET_STOREMSG_DATA(8)
  chat.WEBSOCKET_INIT({ url: 'ws://b', userId: 8 })
  // User 8 finds neither the message nor the conversation of user 1.
  expect([server.last.sent, chat.message]).toEqual([[], {}])
  chat.WEBSOCKET_CLOSE()
  start()
  // Closing also made the outbox forget whose it was, so the same user's marks are read from
  // storage again.
  expect(sent()).toEqual([['mine', 0]])
})

it('takes a message that comes twice for one', () => {
  const chat = start()
  const hear = (frame: Partial<MsgItem>) => server.last.hear({ data: JSON.stringify({ type: 'TEXT', fromUserId: 2, ...frame }) })
  hear({ id: 1, clientMessageId: 'a' })
  hear({ id: 2, clientMessageId: 'b' })
  // Same sender and same `clientMessageId` as the first, so the new `id` does not make it another
  // message.
  hear({ id: 3, clientMessageId: 'a' })
  hear({ id: 2 })
  // The same `clientMessageId` from another sender is a message of its own.
  hear({ id: 4, fromUserId: 3, clientMessageId: 'a' })
  expect([chat.conversationWith(2)?.msgList.length, chat.conversationWith(3)?.msgList.length]).toEqual([2, 1])
  // What came right before the app was killed is there, and still to be read.
  const again = restart()
  expect([again.conversationWith(2)?.msgList.length, again.unreadOf()]).toEqual([2, 3])
})

it('says that the storage is full, and keeps what was there', () => {
  const chat = start()
  chat.SET_CURRENTSTOREID(talk(5))
  chat.WEBSOCKET_SEND(text('old'))
  chat.SET_STOREMSG_DATA()
  const before = kept()
  // As on phones, where it throws nothing.
  const write = vi.spyOn(uni, 'setStorageSync').mockImplementation(() => {})
  toasts.length = 0
  chat.WEBSOCKET_SEND(text('new'))
  chat.SET_STOREMSG_DATA()
  // The full storage stops only the keeping: 'new' still goes over the socket.
  expect([toasts, kept(), sent().length]).toEqual([['手机存储空间不足，无法保存'], before, 2])
  server.reachable = false
  server.last.lose()
  chat.WEBSOCKET_SEND(text('newer'))
  // No time has passed since 'old' was sent, so it is still unsent too, but it was kept before the
  // storage filled up.
  expect([chat.losesMessages, chat.unsent.map(chat.isKept)]).toEqual([true, [true, false, false]])
  // There is room again.
  write.mockRestore()
  chat.SET_STOREMSG_DATA()
  expect([chat.losesMessages, chat.unsent.map(chat.isKept)]).toEqual([false, [true, true, true]])
  expect(said(restart())).toEqual(['old', 'new', 'newer'])
})

it('takes in what another tab has kept, and keeps both', () => {
  const one = start()
  // Both stores live on over the same storage, like two tabs of one user.
  const two = restart()
  one.SET_CURRENTSTOREID(talk(5))
  two.SET_CURRENTSTOREID(talk(5))
  two.WEBSOCKET_SEND(text('2'))
  one.WEBSOCKET_SEND(text('1'))
  one.SET_STOREMSG_DATA()
  // The argument is the storage key that has changed, here that of user 1.
  two.takeIn('localMsgList1')
  expect(said(two)).toEqual(['1', '2'])
  two.SET_STOREMSG_DATA()
  one.takeIn('localMsgList1')
  // The fresh start shows that the storage itself holds both, not just the two stores.
  expect([said(one), said(restart())]).toEqual([
    ['1', '2'],
    ['1', '2'],
  ])
})

it('shows a post that was sent without a connection where it was written', () => {
  server.reachable = false
  const chat = start()
  chat.SET_CURRENTSTOREID(talk(5))
  const post = ownMessage(5, { type: 'RELEASE', message: 77 })
  chat.WEBSOCKET_SEND(text('1'))
  chat.WEBSOCKET_SEND(post, { card: { id: 77, title: 'hay' } })
  chat.WEBSOCKET_SEND(text('2'))
  server.last.open()
  hearCard(post)
  // When the card returns, the outbox names '2' as the message written to the same person after
  // the post, and the card takes its place before it.
  expect(said(chat)).toEqual(['1', 'card', '2'])
})

it('connects again with the token of now, on another network, and after a long absence', async () => {
  const { $api } = await import('@/common/client/request')
  const chat = start()
  $api.SETTOKEN('new')
  server.network({ isConnected: false, networkType: 'none' })
  server.network({ isConnected: true, networkType: 'wifi' })
  // The token in the address given at the start is replaced by the one valid at the time of
  // connecting.
  expect(server.last.url).toBe('ws://a?token=new')
  // The socket of the old network looks open for minutes.
  const count = server.sockets.length
  server.network({ isConnected: true, networkType: 'wifi' })
  expect(server.sockets).toHaveLength(count)
  server.network({ isConnected: true, networkType: '4g' })
  expect(server.sockets).toHaveLength(count + 1)
  // So does that of an app that lay in a pocket.
  chat.WEBSOCKET_CHECK()
  expect(server.sockets).toHaveLength(count + 1)
  // Ten minutes pass on the clock without any timer running, as on a phone that slept.
  vi.setSystemTime(Date.now() + 600000)
  chat.WEBSOCKET_CHECK()
  expect(server.sockets).toHaveLength(count + 2)
})

it('goes on trying every few seconds while a message waits', () => {
  const chat = start()
  server.reachable = false
  const triesIn = (seconds: number) => {
    const before = server.sockets.length
    for (let second = 0; second < seconds; second += 1) {
      // Each second the newest socket is lost, so the number of new sockets tells how often the
      // store tries.
      server.last.lose()
      vi.advanceTimersByTime(1000)
    }
    return server.sockets.length - before
  }
  // Two minutes of failures let the pauses between tries grow first.
  triesIn(120)
  expect(triesIn(60)).toBeLessThan(2)
  chat.SET_CURRENTSTOREID(talk(5))
  chat.WEBSOCKET_SEND(text('soon'))
  // At least five tries in a minute, so the pauses average twelve seconds at most.
  expect(triesIn(60)).toBeGreaterThan(4)
})
