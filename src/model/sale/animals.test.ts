import { createPinia, setActivePinia } from 'pinia'
import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest'
import { $url } from '@/common/config'
import { serve, type Running } from '../../../server/serve'
import '../../../tests/uni'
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

it.each([
  ['takes for sold what an earlier try of his own has put on sale', 20.05, ''],
  ['sends nothing for what stands on sale at another price, and tells it', 3, '已上架：单价￥3/kg，订金￥100/头，出栏时间2030-05-01'],
])('%s', async (_, unitPrice, why) => {
  const { registry, offers } = server.local.world
  const animals = Array.from(registry.of(1).animals.values())
    .filter((one) => one.livestockTypeId === 2 && one.status === 0 && one.weight)
    .slice(0, 2)
  offers.put(animals, { unitPrice, unitDeposit: 100, columnTime: Date.parse('2030-05-01') })
  const ids = animals.map(({ id }) => id)
  const answer = await putOnSale(ids, { ranchId: 1, livestockSoldType: 2, unitPrice: 20.05, unitDeposit: 100, columnTime: '2030/05/01' })
  expect(answer).toMatchObject({ code: 0, result: { done: why ? [] : ids, left: why ? ids : [], why } })
})
