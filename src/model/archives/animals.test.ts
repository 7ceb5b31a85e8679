/*
 * Runs `changeAnimalsIn` and `recordMaker` against a mocked `$api` that refuses requests or loses
 * their answers. A lost answer has code -1 and `unsure`, and what arrived is then read back from
 * the archive or from an animal's records.
 */
import { expect, it, vi } from 'vitest'
import '../../../tests/uni'
import { $api } from '@/common/client/request'
import type { Animal } from '../livestock/animal'
import { changeAnimalsIn } from './animals'
import { recordMaker } from './archive'

it.each([
  ['one species is refused', [2], 0, [31, 9], [21]],
  ['nothing is taken', [2, 3, 9], 500, [], [21, 31, 9]],
])('tells which animals an archive has taken when %s', async (_, refused, code, done, left) => {
  // The species picks the answer, and 9 stands for the removal. With only species 2 refused, 31
  // goes in, 9 goes out and 21 is left, yet the code is 0 because something was done.
  const answer = (what: number) => (refused.includes(what) ? { code: 500, msg: '服务繁忙' } : { code: 0, msg: '' })
  vi.spyOn($api, 'POST').mockImplementation(async (_path, data) => answer((data as { livestockTypeId: number }).livestockTypeId))
  vi.spyOn($api, 'DELETE').mockImplementation(async () => answer(9))
  const animals = [
    { id: 21, livestockTypeId: 2 },
    { id: 31, livestockTypeId: 3 },
  ] as Animal[]
  const found = await changeAnimalsIn(1, animals, [9])
  expect([found.code, found.result]).toEqual([code, { done, left, why: '服务繁忙' }])
})

it('finds in the archive what it has taken although no answer came, and knows nothing when that cannot be read', async () => {
  const lost = { code: -1, msg: '没有网络', unsure: true }
  vi.spyOn($api, 'POST').mockImplementation(async () => ({ ...lost }))
  vi.spyOn($api, 'DELETE').mockImplementation(async () => ({ ...lost }))
  // The archive holds 21 and no longer 9, which proves both the adding and the removal.
  const read = vi.spyOn($api, 'GET').mockResolvedValue({ code: 0, msg: '', result: { list: [{ livestockEntity: { id: 21 } }] } })
  const change = () => changeAnimalsIn(1, [{ id: 21, livestockTypeId: 2 }] as Animal[], [9])
  expect(await change()).toMatchObject({ code: 0, result: { done: [21, 9], left: [] } })
  read.mockResolvedValue(lost)
  expect(await change()).toMatchObject({ code: -1, unsure: true, result: { done: [], left: [21, 9] } })
})

it('finds a weight that was recorded for an archive although no answer came', async () => {
  const send = vi.spyOn($api, 'POST').mockResolvedValue({ code: -1, msg: '没有网络', unsure: true })
  // Only 23 has records, so the search succeeds just when 21 is passed over for its status and 22
  // for its missing weight.
  const animals = [
    { id: 21, weight: 45.5, status: 2 },
    { id: 22, status: 0 },
    { id: 23, weight: 45.5, status: 0 },
  ]
  // A colleague has weighed it since.
  const weights = { 23: ['46', '45.5'].map((data) => ({ type: 'WEIGHT', data, createTime: Date.now() })) }
  vi.spyOn($api, 'GET').mockImplementation(async (path, query) => {
    const { livestockId, limit } = query as { livestockId: keyof typeof weights; limit: number }
    // The wanted weight is the second record, so a search that asks for one row would miss it.
    const records = (weights[livestockId] ?? []).slice(0, limit)
    const list = path.includes('lifedatalivestock') ? animals.map((livestockEntity) => ({ livestockEntity })) : records
    return { code: 0, msg: '', result: { list } } as never
  })
  // Forgets calls that earlier tests made on the same spy, which would spoil the count below.
  send.mockClear()
  // Weights are compared as numbers, so `45.50` finds the recorded `45.5`.
  expect(await recordMaker()({ lifeDataId: 1, type: 'WEIGHT', data: '45.50' })).toMatchObject({ code: 0 })
  expect(send).toHaveBeenCalledTimes(1)
})
