/*
 * Follows one weighing of a whole archive through the routes, from the animals it reaches to the
 * statistics of one of them, and checks that a stranger is turned away.
 */
import { beforeEach, expect, test } from 'vitest'
import { testServers, type TestClient } from '../testClient'

const servers = testServers()
let owner: TestClient
beforeEach(async () => void (owner = await servers.as('13800000001')))

interface Row {
  livestockEntity: { id: number; weight?: number; status: number }
}
const animals = async (id: number) => (await owner.get<{ list: Row[] }>(`livestock/lifedatalivestock/?lifeDataId=${id}`)).result.list

test('a weight is recorded for those animals of an archive alone that were weighed before and are still there, and their statistics follow', async () => {
  const { result: lists } = await owner.get<{ list: { id: number }[] }>('livestock/lifedata/?ranchId=1')
  const { id } = lists.list[0]!
  // The first of the weighed animals is reported lost next; the rest are the ones that the
  // weighing should reach.
  const [lost, ...there] = (await animals(id)).filter(({ livestockEntity }) => livestockEntity.weight && livestockEntity.status !== 2)
  await owner.put(`livestock/livestock/livestockloss/${lost!.livestockEntity.id}`)
  const { result: light } = await owner.get<unknown[]>(`livestock/livestockdata/no/weight?lifeDataId=${id}`)
  // Without unweighed animals in the archive, the count below could not show that they are
  // skipped.
  expect(light.length).toBeGreaterThan(0)
  expect(await owner.post('livestock/livestockdata/', { lifeDataId: id, type: 'WEIGHT', data: '50' })).toMatchObject({ code: 0 })
  const after = await animals(id)
  // Neither the lost animal nor the unweighed ones may have received the 50.
  expect(after.filter(({ livestockEntity }) => livestockEntity.weight === 50)).toHaveLength(there.length)

  const { id: sheep } = after.find(({ livestockEntity }) => livestockEntity.weight === 50)!.livestockEntity
  await owner.put(`livestock/livestock/${sheep}`, { weight: 55 })
  const { result } = await owner.get<{ weight: number; lastDate: number; dateTableMapList: { count: number }[] }>(
    `livestock/livestockdata/rate/?livestockId=${sheep}&type=WEIGHT`,
  )
  // The 50 comes from the archive and the 55 from editing the animal, so both ways have to add to
  // the same history.
  expect([result.weight, result.dateTableMapList.slice(-2).map(({ count }) => count)]).toEqual([55, [50, 55]])

  const stranger = await servers.as('13800000004')
  expect(await stranger.post('livestock/livestockdata/', { lifeDataId: id, type: 'FEED', data: '玉米' })).toMatchObject({ code: 500 })
})
