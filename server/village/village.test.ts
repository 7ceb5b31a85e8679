/*
 * Sends requests as a herder and as the managers of two villages, and checks who reaches a
 * village's register and applications. The last test follows one herder out of the register and
 * back in, comparing her own view, the manager's list and the records in the world after each
 * step.
 */
import { expect, test } from 'vitest'
import { testServers, type TestClient } from '../testClient'
import type { Villager } from './villagers'

const servers = testServers()
const { as } = servers
const [herder, manager, otherManager] = ['13800000001', '13800000003', '13900000005']
const village = 1525260201
const path = 'village/villageherdsman'
/**
 * The limit is above the 2000 rows of the largest register, so `list` is complete and can be
 * counted.
 */
const register = async (client: TestClient) =>
  (await client.get<{ list: Villager[]; totalCount: number }>(`${path}/manager?limit=5000`)).result

/**
 * Looked up anew at each call, so that paths and bodies name a row that stands in the register at
 * that moment.
 */
const withoutAccount = () =>
  servers
    .world()
    .villagers.of(village)
    .find(({ userId }) => !userId)!
const waiting = () => servers.world().villageApplies.find(({ status }) => status === 1)!

/** What happens to a herder and to the manager of another village: he is refused (500), finds nothing (404), or has his own (0). */
const calls: [method: string, path: string, codes: [herder: number, other: number], body?: () => object][] = [
  ['GET', 'village/village/manager', [500, 0]],
  ['PUT', 'village/village', [500, 0], () => ({ contact: '13800000009' })],
  ['POST', path, [500, 0], () => ({ name: '新人', idNumber: '152526199001010011' })],
  ['PUT', `${path}/:villager`, [500, 404], withoutAccount],
  ['DELETE', `${path}/:villager`, [500, 404]],
  ['POST', 'notice/notice/SMS/addnomads', [500, 404], withoutAccount],
  ['POST', 'notice/notice/SMS/confirmation', [500, 404], () => ({ ...withoutAccount(), id_number: withoutAccount().idNumber })],
  ['GET', 'village/villageherdsmanapply/manager', [500, 0]],
  ['PUT', 'village/villageherdsmanapply/:application/pass', [500, 404]],
  ['PUT', 'village/villageherdsmanapply/:application/reject', [500, 404], () => ({ reason: '' })],
  ['GET', 'permission/roleapply/list/government', [500, 0]],
]

// The address is fixed before the loop, so all three callers aim at the same row. The village's
// own manager comes last, because his call succeeds: a row that he had deleted first would be
// missing for the others, too. For DELETE the codes are 500, 404 and 0.
test.each(calls)('%s %s is for the manager of the village', async (method, path, others, body) => {
  const address = path.replace(':villager', `${withoutAccount().id}`).replace(':application', `${waiting().id}`)
  const codes: (number | undefined)[] = []
  for (const mobile of [herder, otherManager, manager]) codes.push((await (await as(mobile)).call(method, address, body?.())).code)
  expect(codes).toEqual([...others, 0])
})

test('the register goes to its manager alone, and is large', async () => {
  const lists = await Promise.all([herder, otherManager, manager].map(async (mobile) => register(await as(mobile))))
  // The herder is not refused here but gets an empty register.
  expect(lists.map(({ totalCount }) => totalCount)).toEqual([0, 50, 2000])
  const { list } = lists[2]!
  expect(list.filter(({ userId }) => userId)).toHaveLength(1200)
  expect(new Set(list.map(({ idNumber }) => idNumber)).size).toBe(2000)
  // About 3 in 100 strangers draw a Mongolian or Latin name, some 60 of 2000, so 20 leaves room
  // for chance.
  expect(list.filter(({ name }) => !/^[\u4e00-\u9fff]+$/.test(name)).length).toBeGreaterThan(20)
})

test('register, accounts and applications agree', async () => {
  const [his, hers] = [await as(manager), await as('13800000002')]
  const standing = async () => (await hers.get(`${path}/user`)).result
  const row = async () => (await register(his)).list.find(({ userId }) => userId === 2)
  // In her standing 1 is a member and 2 an open application; in the application itself 1 is
  // waiting and 2 accepted.
  expect(await standing()).toEqual({ status: 1, regionId: village })

  await his.call('DELETE', `${path}/${(await row())!.id}`)
  expect([await standing(), await row()]).toEqual([null, undefined])
  const { villagers, people } = servers.world()
  expect(villagers.accountsIn(village)).toHaveLength(1199)
  expect(people.get(2)!.roles).not.toContain(9)

  // She applies with the id number of a row that has no account, so accepting her must link that
  // row and not add another: 2000 less the deleted one stays 1999.
  const apply = { name: '其其格', idNumber: withoutAccount().idNumber, mobile: '13800000002', regionId: village }
  await hers.post('village/villageherdsmanapply', apply)
  expect(await standing()).toEqual({ status: 2, regionId: village })
  // Her number changes between applying and being accepted; the row must get the account's present
  // one.
  people.get(2)!.mobile = '13800000022'
  const { result } = await his.get<{ list: { id: number }[] }>('village/villageherdsmanapply/manager')
  // Passes the first application in the list, so hers has to stand there.
  await his.put(`village/villageherdsmanapply/${result.list[0]!.id}/pass`)
  expect(await standing()).toEqual({ status: 1, regionId: village })
  expect(await row()).toMatchObject({ idNumber: apply.idNumber, mobile: '13800000022' })
  expect((await register(his)).totalCount).toBe(1999)

  // Leaving by herself must end the same way as being deleted by the manager.
  await hers.post(`${path}/revoke`)
  expect([await standing(), await row()]).toEqual([null, undefined])
})
