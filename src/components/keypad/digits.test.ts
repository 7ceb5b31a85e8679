/*
 * Sends whole runs of keys through press one by one, starting from an empty text, and compares
 * what stands at the end.
 */
import { expect, it } from 'vitest'
import { erase, press } from './digits'

/**
 * Nine digits refuse a tenth and a point, yet eight still take a point and two decimals.
 */
const limits = { decimals: true, maxLength: 9, pointLength: 2 }

it.each([
  ['005', '5', 'no leading zeros'],
  ['.', '', 'no point first'],
  ['0.5', '0.5'],
  ['0.0.5', '0.05', 'one point'],
  ['1.256', '1.25', 'two decimals'],
  [`1.25${erase}`, '1.2'],
  [`1${erase}${erase}`, ''],
  ['1234567890', '123456789', 'nine digits'],
  ['123456789.', '123456789', 'no point after nine digits'],
  ['12345678.901', '12345678.90'],
  ['100', '100'],
] as [string, string, string?][])('%s gives %s: %s', (keys, typed) => {
  // The pattern tries erase before any single character, so it stays one key whatever its length.
  const pressed = keys.match(new RegExp(`${erase}|.`, 'g'))!
  expect(pressed.reduce((text, key) => press(text, key, limits), '')).toBe(typed)
})

it('takes whole numbers only when told so', () => {
  expect(press('12', '.', { ...limits, decimals: false })).toBe('12')
})
