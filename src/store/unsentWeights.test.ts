import { createPinia, setActivePinia } from 'pinia'
import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest'
import { $url } from '@/common/config'
import type { Animal } from '../../server/livestock/registry'
import { serve, type Running } from '../../server/serve'
import { storage, toasts } from '../../tests/uni'
import { saveWeight, sendWeights, unsentWeightOf } from './unsentWeights'
import { useUserinfoStore } from './userinfoStore'

let server: Running
beforeAll(async () => void (server = await serve()))
afterAll(() => server.close())

const post = (path: string, fields: object) =>
  fetch(server.url + path, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(fields) })
const network = (on: boolean) => ($url.url_config = on ? `${server.url}/api/` : 'http://127.0.0.1:9/')

beforeEach(async () => {
  await post('/local/reset', {})
  setActivePinia(createPinia())
  storage.clear()
  toasts.length = 0
  network(true)
  const answer = await post('/api/user/auth/mobile/login', { mobile: '13800000001', password: 'lanxi123', system: 'lanxi' })
  const { result } = (await answer.json()) as { result: { id: number; token: string } }
  $url.adminToken = result.token
  useUserinfoStore().updateUserInfo({ id: result.id })
})

const sheep = () => Array.from(server.local.world.registry.of(1).animals.values()).filter(({ weight }) => weight)

it('sends what was typed without a network, unless somebody has weighed the animal since', async () => {
  const [first, second, gone] = sheep() as [Animal, Animal, Animal]
  network(false)
  for (const [at, one] of [first, second, gone].entries()) expect(await saveWeight(one, 41 + at)).toMatchObject({ code: 0, result: true })
  expect(await saveWeight(first, 44, true)).toMatchObject({ code: -1 })
  expect([unsentWeightOf(first.id), unsentWeightOf(second.id)]).toEqual([44, 42])

  network(true)
  await new Promise((passed) => setTimeout(passed, 1100))
  server.local.world.lifeRecords.weigh(second, 60)
  server.local.world.registry.delete(gone)
  await sendWeights()
  expect([first.weight, second.weight]).toEqual([44, 60])
  expect(toasts.join()).toContain(gone.code)
  expect(storage.has('unsentWeights')).toBe(false)
})

it('keeps the weights of one user from the next on the same phone', async () => {
  const [animal] = sheep()
  network(false)
  await saveWeight(animal!, 43)
  const users = useUserinfoStore()
  const { id } = users.userInfo
  users.updateUserInfo({ id: 2 })
  network(true)
  await sendWeights()
  expect([unsentWeightOf(animal!.id), animal!.weight === 43]).toEqual([undefined, false])
  users.updateUserInfo({ id })
  expect(unsentWeightOf(animal!.id)).toBe(43)
})
