/*
 * Tests the chat over real sockets against one running server. `phone` signs a mobile number in
 * and opens its line; the tests then send frames on one line and await what arrives on another.
 * The server and its world are shared by all tests, so sign-ins and undelivered messages carry
 * over from one to the next.
 */
import { afterAll, beforeAll, expect, it } from 'vitest'
import { WebSocket } from 'ws'
import { serve, type Running } from '../serve'
import { TestClient } from '../testClient'
import type { Frame } from './messages'

let running: Running

beforeAll(async () => {
  running = await serve()
})
afterAll(() => running.close())

/** A signed-in phone's line to the chat; `next` waits for the next frame it gets. */
async function connect({ id, token }: { id: number; token: string }) {
  const socket = new WebSocket(`${running.url.replace('http', 'ws')}/chat?client=lanxi&clientId=&token=${token}`)
  const frames: Frame[] = []
  let wake = () => {}
  // Listening starts before the line is open, so that messages kept for this user, which are sent
  // right on connecting, are not missed.
  socket.on('message', (data) => {
    frames.push(JSON.parse(String(data)) as Frame)
    wake()
  })
  await new Promise((opened) => socket.once('open', opened))
  const next = async () => {
    // Frames that came early wait in the list; otherwise this sleeps until the listener above
    // calls `wake`.
    while (!frames.length) await new Promise<void>((resolve) => (wake = resolve))
    return frames.shift()
  }
  const send = (frame: Frame) => socket.send(JSON.stringify(frame))
  // Resolves only when the line is really closed, so that what is sent afterwards finds this phone
  // away.
  const close = () => new Promise((closed) => socket.once('close', closed).close())
  return { id, socket, next, send, close }
}

const phone = async (mobile: string) => connect(await new TestClient(running.url).signIn(mobile))

it('carries messages under the name of who signed in, and keeps them for who is away', async () => {
  const one = await phone('13800000001')
  const two = await phone('13800000002')
  one.send({ type: 'HEART_BEAT' })
  // The sender claims to be user 3, but the message has to arrive under the id of the sign-in. The
  // receiver's id may also be text.
  one.send({ type: 'TEXT', message: 'sain uu', toUserId: String(two.id), fromUserId: 3 })
  expect(await two.next()).toMatchObject({ type: 'TEXT', message: 'sain uu', fromUserId: one.id, toRanchId: 0 })

  await two.close()
  one.send({ type: 'TEXT', message: 'later', toUserId: two.id })
  one.send({ type: 'TEXT', message: 'unknown', toUserId: 99999 })
  one.send({ type: 'DISCONNECT', toUserId: two.id })
  // The heartbeat and the message for the absent user bring no answer, so the first two frames are
  // the errors for the unknown receiver and for a type that a phone may not send.
  for (const _ of ['unknown', 'DISCONNECT']) expect(await one.next()).toEqual({ type: 'ERROR' })
  expect(await (await phone('13800000002')).next()).toMatchObject({ message: 'later' })
})

it('shows a post that is sent by its id to both sides', async () => {
  const seller = await phone('13800000001')
  const buyer = await phone('13800000003')
  const post = running.local.world.posts.onShelf(0)[0]!
  // Only the id of the post's part travels; the server puts the card together.
  buyer.send({ type: 'RELEASE', message: post.part.id, toUserId: seller.id, toRanchId: 0 })
  const echo = (await buyer.next())!
  // The sender gets the card back as RELEASE_BACK, the receiver the same one as RELEASE.
  expect(echo).toMatchObject({ type: 'RELEASE_BACK', releaseId: post.post.id, receiveUserId: seller.id, status: 1 })
  expect(JSON.parse(String(echo.message))).toMatchObject({
    releaseInfoCn: { id: post.part.id, props: expect.arrayContaining([expect.objectContaining({ isTitle: 1 })]) },
    releaseInfoMn: { props: expect.any(Array) },
    userId: post.post.userId,
  })
  expect(await seller.next()).toMatchObject({ type: 'RELEASE', fromUserId: buyer.id, message: echo.message })
})

it('tells the older phone when the account signs in elsewhere', async () => {
  const older = await phone('13800000004')
  // A second sign-in is a new session, and that is what makes the chat drop the older phone.
  await phone('13800000004')
  expect(await older.next()).toEqual({ type: 'DISCONNECT' })
})

it('reaches every tab of a sign-in, also under a renewed token', async () => {
  const client = new TestClient(running.url)
  const login = await client.signIn('13800000004')
  const first = await connect(login)
  const { result } = await client.post<{ token: string }>('user/auth/refresh/token')
  // The renewed token replaces the one from the login but belongs to the same session, so the
  // first tab must stay connected.
  const second = await connect({ ...login, ...result })
  const friend = await phone('13800000003')
  friend.send({ type: 'TEXT', message: 'sain uu', toUserId: login.id })
  for (const tab of [first, second]) expect(await tab.next()).toMatchObject({ type: 'TEXT', message: 'sain uu' })
})

it('refuses a connection without a good token', async () => {
  const socket = new WebSocket(`${running.url.replace('http', 'ws')}/chat?token=none`)
  // The refusal comes during the handshake, so the socket reports an error and never opens.
  const error = await new Promise<Error>((failed) => socket.once('error', failed))
  expect(error.message).toContain('401')
})
