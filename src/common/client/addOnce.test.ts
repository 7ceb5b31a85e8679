/*
 * Checks that a photo whose answer was lost counts as added only if the album, read afterwards,
 * holds file 7.
 */
import { expect, it } from 'vitest'
import { addOnce } from './addOnce'

it.each([
  ['is in the album', [{ fileId: 4 }, { fileId: 7 }], 0],
  ['is not', [{ fileId: 4 }], -1],
  ['is not, as there is none', undefined, -1],
])('tells of a photo whose answer was lost that it %s', async (_, photos, code) => {
  const answer = await addOnce(
    7,
    async () => ({ code: -1, msg: 'lost' }),
    async () => ({ code: 0, msg: '', result: photos }),
  )
  expect(answer.code).toBe(code)
})
