/*
 * Checks when `ending` trusts the first answer and when the record decides instead.
 */
import { expect, it } from 'vitest'
import { ending } from './ending'

const lost = { code: -1, msg: 'lost', unsure: true }
const gone = { code: 404, msg: 'no such note' }

// Rows with `found` undefined have an answer that is clear already. A refusal marked `again` is
// still checked against the record: code 7 turns into 0 if the record is gone, and stays 7 if it
// is there. A reading that itself fails, by loss or with 503, leaves `unsure` as it was.
it.each([
  { answer: { code: 0, msg: '' }, found: undefined, told: { code: 0 } },
  { answer: { code: 7, msg: 'no' }, found: undefined, told: { code: 7 } },
  { answer: { code: -1, msg: 'offline', unsure: false }, found: undefined, told: { code: -1, unsure: false } },
  { answer: lost, found: gone, told: { code: 0 } },
  { answer: { code: 7, msg: 'no such note', again: true }, found: gone, told: { code: 0 } },
  { answer: { code: 7, msg: 'locked', again: true }, found: { code: 0, msg: '', result: { id: 1 } }, told: { code: 7, msg: 'locked' } },
  { answer: lost, found: { code: 0, msg: '' }, told: { code: 0 } },
  { answer: lost, found: { code: 0, msg: '', result: { id: 1 } }, told: { code: -1, unsure: false } },
  { answer: lost, found: lost, told: { code: -1, unsure: true } },
  { answer: lost, found: { code: 503, msg: 'busy' }, told: { code: -1, unsure: true } },
])('after $answer, when reading the record gives $found, tells $told', async ({ answer, found, told }) => {
  const read = async () => found ?? expect.fail('nothing is unclear')
  expect(await ending(Promise.resolve(answer), read)).toMatchObject(told)
})
