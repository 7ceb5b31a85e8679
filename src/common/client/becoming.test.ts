/*
 * Checks what `becoming` makes of a lost answer once the record has been read.
 */
import { expect, it } from 'vitest'
import { changedMeanwhile } from '@/common/texts/failures'
import { becoming, proof } from './becoming'

// "ordered" proves the deed, "pending" disproves it and so clears `unsure`, and "cancelled" proves
// neither. A `by` makes the order somebody else's, which gives 404. An empty answer counts as not
// done, while a refused reading leaves the doubt.
it.each([
  { found: { code: 0, msg: '', result: { state: 'ordered' } }, told: { code: 0 } },
  { found: { code: 0, msg: '', result: { state: 'pending' } }, told: { code: -1, unsure: false } },
  { found: { code: 0, msg: '', result: { state: 'cancelled' } }, told: { code: -1, unsure: true } },
  { found: { code: 0, msg: '', result: { state: 'ordered', by: 'a colleague' } }, told: { code: 404, msg: changedMeanwhile.cn } },
  { found: { code: 0, msg: '' }, told: { code: -1, unsure: false } },
  { found: { code: 403, msg: 'frozen' }, told: { code: -1, unsure: true } },
])('after a lost answer, when the record reads $found, tells $told', async ({ found, told }) => {
  const lost = Promise.resolve({ code: -1, msg: 'lost', unsure: true })
  const answer = await becoming(
    lost,
    async () => found,
    ({ state, by }: { state: string; by?: string }) => proof(state === 'ordered', state === 'pending', !by),
  )
  expect(answer).toMatchObject(told)
})
