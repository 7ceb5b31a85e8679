import { expect, it } from 'vitest'
import { leftAmount, sum, times, toCents, typedAmount } from './money'

it.each([
  [20.05, 30.5, 611.525, '611.53'],
  ['1.005', 1, 1.005, '1.01'],
  [0.1, 3, 0.3, '0.30'],
  ['19.90', '412.35', 8205.765, '8205.77'],
  [-1.005, 1, -1.005, '-1.01'],
  [35, undefined, 0, '0.00'],
  ['', 12, 0, '0.00'],
  ['12kg', 12, 0, '0.00'],
])('%s times %s is %s, or %s in cents', (price, count, product, cents) => {
  expect(times(price, count)).toBe(product)
  expect(toCents(times(price, count))).toBe(cents)
})

it('adds a herd to the cent', () => {
  expect(sum([0.1, '0.2', null])).toBe(0.3)
  expect(sum(Array.from({ length: 1500 }, () => times(20.05, 30.5)))).toBe(917287.5)
  expect(sum([])).toBe(0)
})

it.each([
  ['12.345', '12.34'],
  ['1.2.3', '1.23'],
  ['007', '7'],
  ['0', '0'],
  ['007.5', '7.5'],
  ['.', '0.'],
  ['.5', '0.5'],
  ['12.', '12.'],
  ['0.00', '0.00'],
  ['１２．５', '12.5'],
  ['', ''],
  ['12a', 'before'],
  ['-3', 'before'],
  ['1,500', 'before'],
])('keeps "%s" as "%s" while it is typed', (typed, kept) => expect(typedAmount(typed, 'before')).toBe(kept))

it.each([
  ['', '35.5'],
  ['0.', '35.5'],
  ['0', '0'],
  ['12.', '12'],
  ['12.50', '12.50'],
])('leaves "%s" as "%s" where 35.5 stands', (text, left) => expect(leftAmount(text, 35.5)).toBe(left))
