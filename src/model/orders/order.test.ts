/*
 * Covers accepting animals when the answer to the sending is lost: the order is then read, and its
 * state alone must tell whether this acceptance arrived, another one did, or none. Each row gives
 * the order's status, the pair of each animal and the expected result.
 */
import { expect, it, vi } from 'vitest'
import { $api } from '@/common/client/request'
import { changedMeanwhile } from '@/common/texts/failures'
import { answerAnimals } from './order'

const changed = { code: 404, msg: changedMeanwhile.cn }

it.each([
  ['a part of them, which the buying point looks at', 8, ['8-0', '8-0', '8-1'], { code: 0 }],
  ['a part of them, which it has agreed to', 4, ['4-4', '55-21'], { code: 0 }],
  ['them, and the third was lost', 4, ['4-4', '4-4', '10-10'], { code: 0 }],
  ['them, as far as a server tells that says nothing of a part', 8, ['4-4', '4-4', '4-4'], { code: 0 }],
  ['others', 8, ['8-0', '8-1', '8-0'], changed],
  ['all', 3, ['4-4', '4-4', '4-4'], changed],
  ['one alone', 3, ['4-4'], changed],
  ['none yet', 2, ['4-4', '4-4', '4-4'], { code: -1, unsure: false }],
])('tells who has accepted two of three animals, and lost the answer, that the pasture has accepted %s', async (_, status, pairs, told) => {
  // Ids count from 1, so the accepted animals 1 and 2 are the first two pairs; 8-0, 8-1, 8-0 means
  // 1 and 3, hence others.
  const animals = pairs.map((pair, at) => {
    const [status, secondStatus] = pair.split('-').map(Number)
    return { id: at + 1, status, secondStatus, livestockEntity: { status: status === 10 ? 3 : 1 } }
  })
  vi.spyOn($api, 'PUT').mockResolvedValue({ code: -1, msg: '', unsure: true })
  vi.spyOn($api, 'GET').mockResolvedValue({ code: 0, msg: '', result: { status, livestockOrderLivestockEntityList: animals } as never })
  expect(await answerAnimals(1, [1, 2], true)).toMatchObject(told)
})
