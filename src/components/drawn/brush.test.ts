/*
 * Checks how `broken` splits a text, with the number of characters as its length.
 */
import { expect, test } from 'vitest'
import { broken } from './brush'

// A word longer than the limit stays whole, like the eleven digits under 4; the empty text still
// gives one line.
test.each([
  ['锡林郭勒盟', 3, ['锡林郭', '勒盟']],
  ['ᠮᠣᠩᠭᠣᠯ ᠬᠡᠯᠡ', 8, ['ᠮᠣᠩᠭᠣᠯ', 'ᠬᠡᠯᠡ']],
  ['a\nb', 9, ['a', 'b']],
  ['13800000001 a', 4, ['13800000001', 'a']],
  ['', 4, ['']],
])('%j is written in pieces of %i', (text, long, lines) => {
  expect(broken(text, long, ({ length }) => length)).toEqual(lines)
})
