/*
 * Checks the numbers behind the charts without drawing them: the marks of an axis, the path of a
 * line with its gaps, and the shares of a ring.
 */
import { expect, test } from 'vitest'
import { lineOf, marksOf, ringOf } from './scale'

test.each([
  [
    [42, 48.5, 51],
    [40, 45, 50, 55],
  ],
  [[7], [5, 7.5]],
  [
    [0, 0],
    [0, 0.5],
  ],
  [
    [0.02, 0.05],
    [0.02, 0.03, 0.04, 0.05],
  ],
  [
    [-3, 9],
    [-5, 0, 5, 10],
  ],
  [[], [0, 1]],
])('%j is read off at round marks around it', (values, marks) => {
  const found = marksOf(values)
  // The ends are compared and the count is bounded; the inner marks of the table are not. For 42
  // to 51 a third of the span is 3, so the step is 5 and the marks run from 40 to 55.
  expect([found[0], found[found.length - 1]]).toEqual([marks[0], marks[marks.length - 1]])
  expect(found.length).toBeLessThan(7)
})

test('a line has a gap where nothing was measured', () => {
  const points = [{ label: 'a', value: 0 }, { label: 'b', value: 10 }, { label: 'c' }, { label: 'd', value: 5 }]
  const { path, dots } = lineOf(points, [0, 10], 300, 100)
  // Value 0 lies at the bottom, y 100. 'd' starts with M because 'c' before it has no place.
  expect(path).toBe('M0.0 100.0L100.0 0.0M300.0 50.0')
  expect(dots).toHaveLength(3)
})

test('shares fill the ring, and none of nothing is drawn', () => {
  expect(
    ringOf([
      { label: 'a', value: 3 },
      { label: 'b', value: 1 },
    ]),
  ).toEqual([
    { start: 0, length: 0.75 },
    { start: 0.75, length: 0.25 },
  ])
  // A sum of 0 must give length 0, not 0 / 0.
  expect(ringOf([{ label: 'a', value: 0 }])).toEqual([{ start: 0, length: 0 }])
})
