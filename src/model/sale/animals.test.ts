/*
 * Runs putOnSale against a local server that starts once for all tests. Each test begins with a
 * new store and logs in again, but the animals on the server are not reset, so inStock looks them
 * up afresh.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest'
import { $url } from '@/common/config'
import { serve, type Running } from '../../../server/serve'
import '../../../tests/uni'
import { saveWeight } from '@/store/unsentWeights'
import { useUserinfoStore } from '@/store/userinfoStore'
import { putOnSale } from './animals'

let server: Running
beforeAll(async () => void (server = await serve()))
afterAll(() => server.close())

beforeEach(async () => {
  setActivePinia(createPinia())
  $url.url_config = `${server.url}/api/`
  const login = { mobile: '13800000001', password: 'lanxi123', system: 'lanxi' }
  const headers = { 'Content-Type': 'application/json' }
  const answer = await fetch(`${$url.url_config}user/auth/mobile/login`, { method: 'POST', headers, body: JSON.stringify(login) })
  $url.adminToken = ((await answer.json()) as { result: { token: string } }).result.token
})

const inStock = () =>
  Array.from(server.local.world.registry.of(1).animals.values()).filter((one) => one.livestockTypeId === 2 && one.status === 0)
/**
 * The date has slashes here and is a timestamp on the server; both are formatted as a day before
 * they are compared.
 */
const terms = { ranchId: 1, livestockSoldType: 2, unitPrice: 20.05, unitDeposit: 100, columnTime: '2030/05/01' }

it.each([
  ['takes for sold what an earlier try of his own has put on sale', 20.05, ''],
  ['sends nothing for what stands on sale at another price, and tells it', 3, '已上架：单价￥3/kg，订金￥100/头，出栏时间2030-05-01'],
])('%s', async (_, unitPrice, why) => {
  const animals = inStock()
    .filter(({ weight }) => weight)
    .slice(0, 2)
  // With none left in stock, bring sends nothing and compares terms: 20.05 matches and counts as
  // done, 3 does not and is told in words.
  server.local.world.offers.put(animals, { unitPrice, unitDeposit: 100, columnTime: Date.parse('2030-05-01') })
  const ids = animals.map(({ id }) => id)
  const answer = await putOnSale(ids, terms)
  expect(answer).toMatchObject({ code: 0, result: { done: why ? [] : ids, left: why ? ids : [], why } })
})

it('does not blame the line for an animal that a colleague has marked as lost', async () => {
  const animals = inStock()
    .filter(({ weight }) => weight)
    .slice(0, 4)
  const [lost, ...ids] = animals.map(({ id }) => id)
  // Neither in stock nor on sale, so it ends in `left`; as no animal still in stock was refused,
  // `why` stays empty in spite of the failure.
  animals[0]!.status = 3
  const failure = { path: 'purchase/salelivestock', after: true, silent: true }
  await fetch(`${server.url}/local/fail`, { method: 'POST', body: JSON.stringify(failure) })
  expect(await putOnSale([lost!, ...ids], terms)).toMatchObject({ code: 0, result: { done: ids, left: [lost], why: '' } })
})

it('sells what was weighed without a network once the server has its weight', async () => {
  useUserinfoStore().updateUserInfo({ id: 1 })
  const [animal] = inStock().filter(({ weight }) => !weight)
  // Nothing is reachable here, so the weight of 41 stays unsent until the address is set back; the
  // login before the test still had the real one.
  $url.url_config = 'http://127.0.0.1:9/'
  await saveWeight(animal!, 41)
  expect(await putOnSale([animal!.id], terms)).toMatchObject({ code: -1, unsure: false, msg: expect.stringContaining('体重还没有发送') })
  $url.url_config = `${server.url}/api/`
  expect(await putOnSale([animal!.id], terms)).toMatchObject({ code: 0, result: { done: [animal!.id] } })
})
