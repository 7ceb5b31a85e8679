/*
 * Pins the two decimals of a result and the plain `0` for input that cannot be used.
 */
import { expect, it } from 'vitest'
import { grownWeight, growthRate } from './growth'

// Full-width figures count too: `４５。0` is 45, and (45 - 50) / 50 is -10.00 percent.
it.each([
  ['50', '55', '10.00'],
  ['50', '４５。0', '-10.00'],
  ['50', '1,200', '0'],
  ['', '55', '0'],
  ['50', '0.0', '0'],
])('from %s to %s it grows by %s percent', (from, to, rate) => expect(growthRate(from, to)).toBe(rate))

it.each([
  ['50', '10', '55.00'],
  ['50', '', '50.00'],
  ['50', '10%', '0'],
  ['0', '10', '0'],
])('%s and %s percent make %s', (from, percent, weight) => expect(grownWeight(from, percent)).toBe(weight))
