/*
 * Exercises the livestock routes over HTTP as a signed-in owner, with sheep as the animals. Each
 * test reads herds and their rows through two small helpers, changes something, then reads again
 * to compare. Statuses that the tests need are set through the local animalState endpoint.
 */
import { beforeEach, expect, test } from 'vitest'
import { testServers, type TestClient } from '../testClient'

const servers = testServers()
let owner: TestClient
// The void keeps the hook from returning the client, since Vitest takes a function returned by
// beforeEach as a cleanup.
beforeEach(async () => void (owner = await servers.as('13800000001')))

interface Row {
  id: number
  livestockLivestockGroupId: number
}
interface Herd {
  type: string
  obj: { id: number; livestockCount: number; livestockIdList: number[] }
}
const herds = async (ranchId: number) =>
  (await owner.get<{ list: Herd[] }>(`livestock/livestock/group/unclass/all?ranchId=${ranchId}&livestockTypeId=2`)).result.list
/**
 * The pasture is fixed at 1, so only herds of that pasture can be asked for here.
 */
const rows = async (groupId: number) =>
  (await owner.get<{ list: Row[] }>(`livestock/livestock/all?ranchId=1&livestockTypeId=2&groupId=${groupId}`)).result.list

test('an animal in two herds leaves the one whose row is named', async () => {
  const { result: born } = await owner.post<number[]>('livestock/livestock/batch/', { number: '10', ranchId: 1, livestockTypeId: 2 })
  expect(born).toHaveLength(10)
  const [first, second] = (await herds(1)).map(({ obj }) => obj.id) as [number, number]
  for (const livestockGroupId of [first, second]) {
    await owner.post('livestock/livestocklivestockgroup/batch', { livestockGroupId, livestockIdListStr: JSON.stringify(born) })
  }
  // Each membership has a row id of its own, so this row stands for the animal's place in the
  // second herd alone.
  const { livestockLivestockGroupId: row } = (await rows(second)).find(({ id }) => id === born[0])!
  await owner.call('DELETE', `livestock/livestocklivestockgroup/batch/?livestockLivestockGroupListStr=[${row}]`)
  const held = async (herd: number) => (await rows(herd)).some(({ id }) => id === born[0])
  expect([await held(first), await held(second)]).toEqual([true, false])
})

test('a refused change of many leaves all of them as they were', async () => {
  const [{ id: kept }, { id: sold }] = (await rows((await herds(1))[0]!.obj.id)) as [Row, Row]
  // Status 1 means held by an order; one such animal has to make the whole batch fail.
  await fetch(`${servers.url()}/local/animalState`, { method: 'POST', body: JSON.stringify({ id: sold, status: 1 }) })
  expect(await owner.call('DELETE', `livestock/livestock/batch/?livestockIdListStr=[${kept},${sold}]`)).toMatchObject({ code: 500 })
  // Variety 11 belongs to cattle, while sheep have 21 to 24, so the change is refused.
  expect(await owner.put('livestock/livestock/batch', { livestockIdListStr: `[${kept}]`, livestockVarietyId: 11 })).toMatchObject({
    code: 500,
  })
  // Variety 21 is what every generated sheep starts with, so finding it shows that neither refused
  // call touched this animal.
  expect(await owner.get(`livestock/livestock/${kept}`)).toMatchObject({ result: { id: kept, livestockVarietyId: 21 } })
  const stranger = await servers.as('13800000004')
  expect(await stranger.put(`livestock/livestock/${kept}`, { name: '我的' })).toMatchObject({ code: 500 })
})

test('who was delivered counts no more, and stays in the lists', async () => {
  const count = async () => {
    const { result } = await owner.get<{ list: { id: number; numberLivestockType: number }[] }>('livestock/livestocktype/all/?ranchId=1')
    const [{ obj }] = (await herds(1)) as [Herd]
    return [result.list.find(({ id }) => id === 2)!.numberLivestockType, obj.livestockCount, obj.livestockIdList.length]
  }
  const [sheep, inHerd, listed] = (await count()) as [number, number, number]
  const animals = (await rows((await herds(1))[0]!.obj.id)) as (Row & { status: number })[]
  // It has to be in stock at first, or the counts might not drop by one.
  const sold = animals.find(({ status }) => status === 0)!
  await fetch(`${servers.url()}/local/animalState`, { method: 'POST', body: JSON.stringify({ id: sold.id, status: 2 }) })
  expect(await count()).toEqual([sheep - 1, inHerd - 1, listed])
})

test('the large pasture has 3,000 sheep in 40 herds', async () => {
  const list = await herds(2)
  // Counts ids in the lists rather than reading livestockCount, which leaves out delivered
  // animals.
  const counts = list.map(({ obj }) => obj.livestockIdList.length)
  expect([list.length, counts.reduce((sum, count) => sum + count, 0), Math.max(...counts)]).toEqual([40, 3000, 1500])
})
