/*
 * Pins exact decimal arithmetic: products keep their decimals, and only `toCents` rounds, with
 * halves going away from zero, so -1.005 becomes -1.01.
 */
import { expect, it } from 'vitest'
import { sum, times, toCents } from './money'

it.each([
  [20.05, 30.5, 611.525, '611.53'],
  ['1.005', 1, 1.005, '1.01'],
  [0.1, 3, 0.3, '0.30'],
  ['19.90', '412.35', 8205.765, '8205.77'],
  [-1.005, 1, -1.005, '-1.01'],
  [35, undefined, 0, '0.00'],
  ['', 12, 0, '0.00'],
  ['32。5', '1 000', 32500, '32500.00'],
  ['12kg', 12, 0, '0.00'],
])('%s times %s is %s, or %s in cents', (price, count, product, cents) => {
  expect(times(price, count)).toBe(product)
  expect(toCents(times(price, count))).toBe(cents)
})

it('adds a herd to the cent', () => {
  expect(sum([0.1, '0.2', null])).toBe(0.3)
  // 2005 × 305 / 1000 is 611.525, and 1500 of these must add up without drift.
  expect(sum(Array.from({ length: 1500 }, () => times(20.05, 30.5)))).toBe(917287.5)
  expect(sum([])).toBe(0)
})
