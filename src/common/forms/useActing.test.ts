/*
 * Taps through `act` with readings, question and request all scripted, and checks how far each tap
 * gets and which message ends it. What a tap left unclear changes how the next one is told, so
 * taps of one case share one `useActing`.
 */
import { beforeEach, expect, it } from 'vitest'
import { mayHaveArrived } from '@/common/texts/failures'
import { toasts } from '../../../tests/uni'
import { useActing } from './useActing'

const noLine = { code: -1, msg: 'no line', unsure: false }
const changed = { code: 1, msg: 'changed' }
const lost = { code: -1, msg: 'lost', unsure: true }

beforeEach(() => void (toasts.length = 0))

/** For each tap what the record says before the question and after the yes, and how often something was sent in the end */
it.each([
  { does: 'asks nothing about what has changed', taps: [[changed]], asked: 0, sent: 0, told: 'failed: changed' },
  {
    does: 'sends nothing when it has changed while the question stood',
    taps: [[undefined, changed]],
    asked: 1,
    sent: 0,
    told: 'failed: changed',
  },
  { does: 'says so when the record cannot be read', taps: [[noLine]], asked: 0, sent: 0, told: 'failed: no line' },
  {
    does: 'cannot tell of a lost deed without a line',
    taps: [[undefined, undefined], [noLine]],
    asked: 1,
    sent: 1,
    told: mayHaveArrived.cn,
  },
  {
    does: 'calls no deed failed that may itself have made the change',
    taps: [[undefined, undefined], [changed]],
    asked: 1,
    sent: 1,
    told: 'changed',
  },
])('$does', async ({ taps, asked, sent, told }) => {
  const { act } = useActing()
  const done = { asked: 0, sent: 0 }
  for (const found of taps) {
    await act({
      // The first reading comes before the question, the second after the yes. With `[undefined,
      // changed]` the question is put, but `send` is not reached.
      other: async () => found.shift(),
      // Gives the count, 1: anything but undefined is a yes.
      ask: async () => (done.asked += 1),
      send: async () => ((done.sent += 1), lost),
      failed: (reason) => `failed: ${reason}`,
    })
  }
  // Takes the last message, as in the cases with two taps the first has already told of its lost
  // answer.
  expect({ ...done, told: toasts.pop() }).toEqual({ asked, sent, told })
})

it('tells a refusal that follows a lost answer by its reason alone', async () => {
  const { act } = useActing()
  const failed = (reason: string) => `failed: ${reason}`
  await act({ send: async () => changed, failed })
  // `again` marks a refusal that follows a lost answer, so the wording of `failed` is passed over.
  await act({ send: async () => ({ ...changed, again: true }), failed })
  expect(toasts).toEqual(['failed: changed', 'changed'])
})
