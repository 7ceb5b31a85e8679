/*
 * Has `otherThanSeen` read a member again in five ways and passes the outcome through `orLeave`.
 * Checked together are the reason told, whether `members` was announced, and whether the page was
 * left.
 */
import { expect, it } from 'vitest'
import { onChange } from '@/common/client/changes'
import type { ApiResponse } from '@/common/client/request'
import { changedMeanwhile } from '@/common/texts/failures'
import { general } from '@/common/texts/general'
import { orLeave, otherThanSeen } from './asSeen'

interface Person {
  name: string
  age: number
}

it.each<[string, Partial<ApiResponse<Person>>, string | undefined, boolean?]>([
  ['lets a decision pass about what is as it was seen, whatever else has changed', { result: { name: 'A', age: 2 } }, undefined],
  ['refuses one about what is another by now', { result: { name: 'B', age: 1 } }, changedMeanwhile.cn, true],
  ['refuses one about what is gone, whatever the server says', { msg: 'ok' }, general.gone.cn, true],
  ['refuses one about what cannot be read, and says why', { code: -1, msg: '没有网络' }, '没有网络'],
  ['stays where a busy server refuses the reading', { code: 500, msg: '系统繁忙' }, '系统繁忙'],
])('%s', async (_does, answer, refusal, leaves = false) => {
  let left = false
  const changed: string[] = []
  const forget = onChange((name) => changed.push(name))
  // Only the name counts: age 2 instead of 1 passes, name B instead of A does not.
  const reading = otherThanSeen(
    'members',
    { name: 'A', age: 1 },
    async () => ({ code: 0, msg: '', ...answer }),
    ({ name }) => name,
  )
  // `orLeave` leaves on `noSuchRecord` alone, so a record that could not be read keeps the user on
  // his page.
  const other = await orLeave(reading, () => (left = true))
  forget()
  expect([other?.msg, changed, left]).toEqual([refusal, refusal ? ['members'] : [], leaves])
})
