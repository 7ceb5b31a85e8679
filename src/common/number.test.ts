import { expect, it } from 'vitest'
import { countIn, numberIn } from './number'

it.each([
  [' 12.50 ', 12.5],
  ['１２．５', 12.5],
  ['-3', -3],
  ['0', 0],
  ['', undefined],
  ['12kg', undefined],
  ['1.2.3', undefined],
  ['1e5', undefined],
  ['1,200', undefined],
  ['138-0000', undefined],
])('reads "%s" as %s', (text, number) => expect(numberIn(text)).toBe(number))

it.each([
  ['３６', 36],
  ['36.5', undefined],
  ['', undefined],
])('counts "%s" as %s', (text, count) => expect(countIn(text)).toBe(count))
