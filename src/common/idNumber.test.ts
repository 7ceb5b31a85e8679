/*
 * Checks which identity numbers are accepted, and how numbers are masked for display.
 */
import { expect, it } from 'vitest'
import { IdentityCode, maskIdNumber } from './idNumber'

// For the first number the weighted sum is 167, and 167 % 11 = 2 picks the X.
it.each([
  ['11010519491231002X', true],
  ['11010519491231002x', true],
  ['110105194912310021', false],
  ['150102198002310014', false],
  ['15010219800231001X', false],
  ['', false],
  ['1101051949123100', false],
  ['110105491231002', false],
  ['11010519491231002', false],
  ['11010519491331002X', false],
  ['11010519491232002X', false],
  [' 11010519491231002X', false],
  ['11010519491231002X\n', false],
])('checks %j', (number, right) => expect(IdentityCode(number)).toBe(right))

it('knows the provinces, and takes any day for any month', () => {
  // Tries all eleven check characters: one match shows that 31 February passes, none that the
  // province code is refused whatever the last character.
  const withCheck = (body: string) => [...'0123456789X'].map((last) => body + last).filter(IdentityCode)
  expect(withCheck('15010219800231001')).toHaveLength(1)
  expect(withCheck('10010219800101001')).toHaveLength(0)
  expect(withCheck('92010219800101001')).toHaveLength(0)
})

// Masking asks only for digits between the outer three characters, so fifteen digits are masked
// too.
it.each([
  ['11010519491231002X', '110*********02X'],
  ['110105491231002', '110*********002'],
  ['110A0519491231002X', '110A0519491231002X'],
  ['123456', '123456'],
])('shows %s as %s', (number, shown) => expect(maskIdNumber(number)).toBe(shown))
