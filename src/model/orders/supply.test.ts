/*
 * Offers two animals to a purchase post on a local server, has that request fail, then puts two
 * misleading orders into the server's world and offers again. Each test first logs in anew, and
 * the shared $url carries the server's address and the token.
 */
import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest'
import { $url } from '@/common/config'
import { serve, type Running } from '../../../server/serve'
import '../../../tests/uni'
import { supplyMaker } from './supply'

let server: Running
beforeAll(async () => void (server = await serve()))
afterAll(() => server.close())

beforeEach(async () => {
  $url.url_config = `${server.url}/api/`
  const login = { mobile: '13800000001', password: 'lanxi123', system: 'lanxi' }
  const headers = { 'Content-Type': 'application/json' }
  const answer = await fetch(`${$url.url_config}user/auth/mobile/login`, { method: 'POST', headers, body: JSON.stringify(login) })
  $url.adminToken = ((await answer.json()) as { result: { token: string } }).result.token
})

it('takes neither what another buyer has ordered nor what a colleague has offered for a lost offer that has arrived', async () => {
  const { buyingPoints, offers, orders, purchases, registry } = server.local.world
  const wanted = purchases.find((one) => one.livestockTypeId === 2 && !one.livestockVarietyId && one.remainingQty > 10)!
  const ready = Array.from(registry.of(1).animals.values()).filter((one) => one.livestockTypeId === 2 && !one.status && one.weight)
  // At least three ready animals are needed: two are offered, and the third goes into the
  // colleague's order.
  const [first, second, colleagues] = ready.map((animal) => ({ ...offers.of(animal), animal }))
  const supply = supplyMaker(() => 1)
  const offer = () => supply(wanted, [first!.animal.id, second!.animal.id])

  const failure = { path: 'purchase/livestockorder/purchase', silent: true }
  await fetch(`${server.url}/local/fail`, { method: 'POST', body: JSON.stringify(failure) })
  expect(await offer()).toMatchObject({ code: -1 })
  const other = buyingPoints.find(({ id }) => id !== wanted.songgeId)!
  // This order holds the same animals under another songgeId, so a search by the post's songgeId
  // should miss it. The next has the right songgeId but an animal that was not offered, which
  // `isHis` turns down.
  orders.add({ ranchId: 1, songgeId: other.id, orderType: 1 }, [first!, second!])
  orders.add({ ranchId: 1, songgeId: wanted.songgeId, orderType: 1 }, [colleagues!])
  expect(await offer()).toMatchObject({ code: 500, again: true })
})
