import { expect, it } from 'vitest'
import '../../../tests/uni'
import { expected } from './request'

it.each([
  [{ code: 0, msg: '', result: { id: 1 } }, 0],
  [{ code: 0, msg: '', result: undefined }, -1],
  [{ code: 0, msg: '', result: null }, -1],
  [{ code: 5, msg: 'no' }, 5],
])('takes a success without the result that it is for as a failure: %j', async (answer, code) => {
  expect((await expected(Promise.resolve(answer))).code).toBe(code)
})
