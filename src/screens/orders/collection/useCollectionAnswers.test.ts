/*
 * Checks what the user is told when the answer to his PUT is lost although the server's record has
 * changed: whether the change counts as his own or as somebody else's.
 */
import { expect, it, vi } from 'vitest'
import { $api } from '@/common/client/request'
import { changedMeanwhile } from '@/common/texts/failures'
import type { CollectRequest } from '@/model/orders/receipts'
import { toasts } from '../../../../tests/uni'
import { answered, texts } from './texts'
import { useCollectionAnswers } from './useCollectionAnswers'

/**
 * Holds the seen weight as a string and the later one as a number, so the comparison has to bear
 * both.
 */
const weighing = (status: number, weight: number | string): CollectRequest => ({
  id: 1,
  status,
  livestockOrderReceiptLivestockEntityList: [{ id: 2, weight, livestockOrderLivestockEntity: { status: 40, secondStatus: 40 } as never }],
})

// 50.5 passes for the seen 50.54, but 45 does not. A refusal counts as his with 45 too, as weights
// are compared only where the answer leads to `agreed`.
it.each([
  ['his weight, as the server rounds it', texts.agree, 1, 50.5, answered.done],
  ["a colleague's weight", texts.agree, 1, 45, changedMeanwhile],
  ['the weight that he has refused', texts.refuse, 2, 45, answered.done],
])('tells by %s what was answered to a collection when the answer is lost', async (_, pressed, status, weight, told) => {
  const seen = weighing(0, '50.54')
  let now = seen
  // Until the PUT `read` gives the collection as seen, so the check before sending finds nothing
  // changed.
  vi.spyOn($api, 'PUT').mockImplementation(async () => {
    now = weighing(status, weight)
    return { code: -1, msg: '', unsure: true }
  })
  const { buttonsFor } = useCollectionAnswers(async () => ({ code: 0, msg: '', result: now }))
  await buttonsFor(seen)
    .find(({ text }) => text === pressed.cn)!
    .press()
  expect(toasts.pop()).toBe(told.cn)
})
