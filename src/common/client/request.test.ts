/*
 * Sends real requests through $api to a local server that can be told how to fail, and looks at
 * what comes back, what the user is told and what stays in storage. The server keeps the requests
 * it received, so the fields that were sent can be checked as well. Server, storage, messages and
 * token are set back before each case, while the client's own memory of ended logins and
 * unanswered requests lives on through all of them.
 */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { $url } from '@/common/config'
import { systemLanguage } from '@/common/language'
import { noNetwork, serverError } from '@/common/texts/failures'
import { serve, type Running } from '../../../server/serve'
import { storage, toasts } from '../../../tests/uni'
import { $api, expected, onLoginEnded, Reported, serverFailed } from './request'
import { serverNow } from './serverTime'

let server: Running
let ended = 0
const path = 'config/region/15/down'

/**
 * With fields it posts them as an order to the server; without, it reads.
 */
const local = async (what: string, fields?: object) => {
  const how = fields && { method: 'POST', body: JSON.stringify(fields) }
  return (await fetch(`${server.url}/local/${what}`, how)).json() as Promise<Record<string, unknown>[]>
}

beforeAll(async () => {
  server = await serve()
  $url.url_config = `${server.url}/api/`
  onLoginEnded(() => (ended += 1))
})
beforeEach(async () => {
  await local('reset', {})
  storage.clear()
  toasts.length = ended = 0
  // Set directly, not through setToken, so that no case counts as an ended login.
  $url.adminToken = 'token'
  systemLanguage.value = 'cn'
})
afterAll(() => server.close())

it('asks in the language of the record, else of the user', async () => {
  systemLanguage.value = 'mn'
  for (const data of [undefined, { language: 0 }, { language: '1' }, { language: 2 }]) await $api.GET(path, data)
  const requests = await local('requests')
  expect(requests.map(({ fields }) => (fields as { sys_lang: string }).sys_lang)).toEqual(['mn', 'zh_CN', 'mn', ''])
})

it('leaves out what is undefined', async () => {
  await $api.GET(path, { excludeGroupId: undefined, name: '', page: 0 })
  // The id comes from the path. Only undefined is dropped: an empty name and page 0 are still
  // sent.
  expect((await local('requests'))[0]!.fields).toEqual({ id: '15', name: '', page: '0', sys_lang: 'zh_CN' })
})

it('sends a bare list as one', async () => {
  // The language is set on the list as a named property, which JSON leaves out of an array.
  await $api.PUT(path, [{ id: 1 }] as unknown as Record<string, unknown>, 'JSON')
  expect((await local('requests'))[0]!.fields).toMatchObject({ body: [{ id: 1 }] })
})

it('knows the time of the server, whatever the clock of the phone says', async () => {
  const now = Date.now()
  const clock = vi.spyOn(Date, 'now').mockReturnValue(now + 30 * 3_600_000)
  await $api.GET(path)
  // Read while the clock is still 30 hours ahead; after the restore a plain reading of the phone's
  // clock would pass too.
  const known = serverNow()
  clock.mockRestore()
  expect(Math.abs(known - now)).toBeLessThan(5000)
})

const down = { code: -1, msg: serverError.cn }

// Whatever has no code in a record is taken for a failure on the way, even with status 200. Only
// 500 and 401 reject, shown here as 'failure': the first tells the user, the second says nothing
// itself, ends the login and clears both keys.
it.each([
  { fails: { silent: true }, gives: { code: -1, msg: noNetwork.cn } },
  { fails: { status: 404 }, gives: { ...down, statusCode: 404 } },
  { fails: { body: '<html>502</html>' }, gives: down },
  { fails: { body: ' null ' }, gives: down },
  { fails: { body: '{}' }, gives: down },
  { fails: { status: 500 }, gives: 'failure', says: [serverError.cn] },
  { fails: { status: 401 }, gives: 'failure', ends: 1, keeps: [] },
])('tells of a main server that answers $fails', async ({ fails, gives, says = [], ends = 0, keeps = ['userInfo', 'token'] }) => {
  for (const key of ['userInfo', 'token']) storage.set(key, key)
  await local('fail', { path, ...fails })
  const answer = await $api.GET(path).catch(() => 'failure')
  // Answers may hold more than is listed, such as unsure, or the rest of the response for a 404.
  expect(answer).toEqual(typeof gives === 'string' ? gives : expect.objectContaining(gives))
  expect([toasts, ended, [...storage.keys()]]).toEqual([says, ends, keeps])
})

it('gives what was asked by a user who has signed out since to nobody', async () => {
  await local('fail', { path, delay: 100, times: 1 })
  const asked = $api.GET(path).catch((error: unknown) => error)
  // Signing out raises the count of ended logins, and that count, not the token, makes the late
  // answer nobody's.
  $api.SETTOKEN('')
  $api.SETTOKEN('token of the next')
  expect(await asked).toBeInstanceOf(Reported)
  expect((await $api.GET(path)).code).toBe(0)
})

it('marks the refusal that follows a lost answer, and no other', async () => {
  const told: unknown[] = []
  // Without a login nothing is done, and nothing is settled.
  for (const fails of [{ code: 7 }, { silent: true }, { status: 401 }, { code: 7 }, { code: 7 }, { status: 401 }, { code: 7 }]) {
    await local('fail', { path, times: 1, ...fails })
    told.push((await $api.DELETE(path).catch(serverFailed)).again)
  }
  expect(told).toEqual([undefined, undefined, undefined, true, undefined, undefined, undefined])
})

it('sends what was refused once more when the token has been renewed meanwhile', async () => {
  storage.set('token', 'token')
  await local('fail', { path, status: 401, delay: 50, times: 1 })
  const asked = $api.GET(path)
  // Going from one token to another ends no login. The 401 belongs to the old token, so the
  // request goes out again with the new one, and the stored token is not removed.
  $api.SETTOKEN('renewed')
  expect((await asked).code).toBe(0)
  expect([toasts, ended, storage.has('token')]).toEqual([[], 0, true])
})

it('reads what is not set as left out, and rows that are not there as none', async () => {
  const body = JSON.stringify({
    code: 0,
    msg: null,
    result: { list: null, totalCount: 0, one: { name: null, idList: null, ids: [1, null] } },
  })
  await local('fail', { path, body })
  // The null inside ids stays, as dropping it would shift the places of a list.
  expect(await $api.GET(path)).toEqual({ code: 0, result: { list: [], totalCount: 0, one: { idList: [], ids: [1, null] } } })
})

it.each([
  [{ code: 0, msg: '', result: { id: 1 } }, 0],
  [{ code: 0, msg: '', result: undefined }, -1],
  [{ code: 0, msg: '', result: null }, -1],
  [{ code: 5, msg: 'no' }, 5],
])('takes a success without the result that it is for as a failure: %j', async (answer, code) => {
  // Code 5 passes through unchanged: only a success is checked for its result.
  expect((await expected(Promise.resolve(answer))).code).toBe(code)
})
