/*
 * Runs the purchasing platform's client against a local server, which each test first tells how to
 * fail or what to answer. The tests then check what a call resolves or rejects with, which toasts
 * were shown and how often the handler for an ended login ran. Toasts and that count are shared,
 * so they start empty before each test.
 */
import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest'
import { odooConfig } from '@/common/config'
import { systemLanguage } from '@/common/language'
import { noNetwork, serverError } from '@/common/texts/failures'
import { serve, type Running } from '../../server/serve'
import { toasts } from '../../tests/uni'
import { $odooApi, asPage, onPurchasingLoginEnded } from './request'

let server: Running
let ended = 0

const fail = (how: object) => fetch(`${server.url}/local/fail`, { method: 'POST', body: JSON.stringify({ path: 'api/lx_ranch', ...how }) })

beforeAll(async () => {
  server = await serve()
  odooConfig.url_config = `${server.url}/purchasing`
  onPurchasingLoginEnded(() => (ended += 1))
})
beforeEach(() => {
  toasts.length = ended = 0
  // With a token set, a request does not turn to the storage for one.
  odooConfig.token = 'token'
  systemLanguage.value = 'cn'
})
afterAll(() => server.close())

// A body of "{}" parses but has no code, so GET and POST both resolve to a failure. Text that is
// no JSON makes only the POST show a toast and reject.
it.each([
  { fails: { silent: true }, gives: { code: -1, error: noNetwork.cn } },
  { fails: { status: 500 }, gives: { code: -1, error: serverError.cn, statusCode: 500 } },
  { fails: { body: '{}' }, gives: { code: -1, error: serverError.cn } },
  { fails: { body: 'no JSON' }, gives: { code: -1, error: serverError.cn }, posted: 'failure' },
])('tells of a server that answers $fails', async ({ fails, gives, posted = expect.objectContaining(gives) }) => {
  await fail({ times: 2, ...fails })
  expect(await $odooApi.GET('/api/lx_ranch/orders')).toMatchObject(gives)
  expect(await $odooApi.POST('/api/lx_ranch/orders').catch(() => 'failure')).toEqual(posted)
  expect([toasts, ended]).toEqual([posted === 'failure' ? [serverError.cn] : [], 0])
})

it('tells of a login that has ended, and that nothing was done', async () => {
  await fail({ times: 2, code: 401, msg: '请登录' })
  // The handler leaves the token as it is, so both calls count: 2.
  for (const ask of [$odooApi.GET, $odooApi.POST])
    expect(await ask('/api/lx_ranch/orders').catch((error: unknown) => error)).toMatchObject({ isSignedOut: true, unsure: false })
  expect([toasts, ended]).toEqual([[], 2])
})

it('reads false as what is not set', async () => {
  const data = { items: [{ id: 1, livestock_variety: false, views: 0, purchase_time: false }], total_count: 1 }
  await fail({ body: JSON.stringify({ code: 200, data, error: false }) })
  expect(await asPage($odooApi.GET('/api/lx_ranch/orders'))).toEqual({
    code: 0,
    msg: '',
    result: { list: [{ id: 1, views: 0 }], totalCount: 1 },
  })
  // Here the list itself is false, and must still come out as an empty one.
  await fail({ body: JSON.stringify({ code: 200, data: { items: false, total_count: 0 } }) })
  expect((await asPage($odooApi.GET('/api/lx_ranch/orders'))).result).toEqual({ list: [], totalCount: 0 })
})
