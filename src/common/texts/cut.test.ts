/*
 * Checks `cut`: 羊🐑 at 2 would halve a surrogate pair, so 羊… is left.
 */
import { expect, it } from 'vitest'
import { cut } from './cut'

it.each([
  ['草原', 3, '草原'],
  ['草原上的羊', 3, '草原上…'],
  ['ᠮᠣᠩᠭᠣᠯ', 3, 'ᠮᠣᠩ᠂᠂᠂'],
  ['羊🐑', 2, '羊…'],
  ['ᠠᠪᠤᠨ᠎ᠠ', 5, 'ᠠᠪᠤᠨ᠂᠂᠂'],
])('cuts %s after %i letters', (text, length, shown) => expect(cut(text, length)).toBe(shown))
