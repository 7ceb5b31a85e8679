/*
 * Tries each listed request as a stranger, a member and the owner of a pasture: the stranger must
 * fail, the owner succeed, and the member as the row says. Two functions send the requests, one to
 * the main server and one to the purchasing platform, and reduce a reply to whether it succeeded.
 * One server serves all rows without a reset, so what a row changes stays for the next.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { serve, type Running } from '../serve'
import { TestClient } from '../testClient'

let running: Running
beforeAll(async () => void (running = await serve()))
afterAll(() => running.close())

const [owner, member, stranger] = ['13800000001', '13800000002', '13800000004']
type Answers = (as: string, method: string, path: string, body?: object) => Promise<boolean>

const main: Answers = async (mobile, method, path, body) => {
  const client = new TestClient(running.url)
  await client.signIn(mobile)
  return (await client.call(method, path, body)).code === 0
}

const platform: Answers = async (mobile, method, path, body) => {
  // The platform takes the odooToken from the sign-in rather than the client's own token, so the
  // request is made here without call.
  const { odooToken } = await new TestClient(running.url).signIn(mobile)
  const response = await fetch(`${running.url}/purchasing/${path}`, {
    method,
    headers: { token: odooToken },
    body: body && JSON.stringify(body),
  })
  const answer = (await response.json()) as { code?: number; result?: { code: number } }
  // The code may lie within result or at the top, and success is 200 here but 0 on the main
  // server.
  return (answer.result ?? answer).code === 200
}

const world = () => running.local.world
/**
 * Paths are functions because the table is read before beforeAll has started the server.
 */
const moment = () => `ranch/ranchmoment/${world().ranchRecords.moments[0]!.id}`
/**
 * The second order made is the one in ranch_pending, the only state that accept takes.
 */
const order = () => `api/lx_ranch/order/${world().trade.orders[1]!.id}`

test.each<[name: string, answers: Answers, method: string, path: () => string, body: object | undefined, forMembers: boolean]>([
  ['traces', main, 'GET', () => 'ranch/ranchfarming?ranch_id=1&type_id=102', undefined, true],
  ['moments', main, 'GET', () => 'ranch/ranchmoment?ranch_id=1', undefined, true],
  ['a moment to delete', main, 'DELETE', moment, undefined, true],
  ['herds to describe', main, 'PUT', () => 'ranch/ranchlivestocktype', { ranchId: 1, typeId: 102, qty: 3 }, true],
  ['offers', platform, 'GET', () => 'api/lx_ranch/presale_list?ranch_id=1', undefined, false],
  ['an offer', platform, 'GET', () => `api/lx_ranch/presale/${world().trade.presales[0]!.id}`, undefined, false],
  ['an order', platform, 'GET', order, undefined, false],
  ['an order to accept', platform, 'POST', () => `${order()}/accept`, {}, false],
  ['reviews', platform, 'GET', () => 'api/lx_review/ranch/1?review_type=null', undefined, false],
])('a stranger gets nothing of a pasture: %s', async (_, answers, method, path, body, forMembers) => {
  const at = path()
  expect(await answers(stranger!, method, at, body)).toBe(false)
  // What is deleted once is gone for the next.
  if (method !== 'DELETE') expect(await answers(member!, method, at, body)).toBe(forMembers)
  // The owner comes last because his success can use the record up: an accepted order cannot be
  // accepted again.
  expect(await answers(owner!, method, at, body)).toBe(true)
})
