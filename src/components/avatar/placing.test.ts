/*
 * Checks the geometry of placing a picture under a frame with numbers small enough to work out by
 * hand. Offsets run from the frame's centre.
 */
import { expect, test } from 'vitest'
import { drag, fillFrame, outputSize, quarterTurn } from './placing'

const picture = { width: 400, height: 200 }
const frame = { width: 100, height: 100 }
const at = (x: number, y: number, scale: number, turns = 0) => ({ x, y, scale, turns })

// Filling the frame takes a scale of at least 100 / 200 = 0.5, and four times that, 2, is the
// most. At 0.5 the picture measures 200 by 100, so x may reach 50 and y must be 0; a quarter turn
// swaps the two.
test.each([
  ['too small grows', at(0, 0, 0.1), at(0, 0, 0.5)],
  ['off to the side comes back', at(90, 20, 0.5), at(50, 0, 0.5)],
  ['too large shrinks', at(0, 0, 9), at(0, 0, 2)],
  ['turned on its side', at(20, -90, 0.5, 1), at(0, -50, 0.5, 1)],
])('the picture fills the frame: %s', (_, placing, filled) => expect(fillFrame(picture, frame, placing)).toEqual(filled))

test('four quarter turns lead back', () => {
  const start = at(10, 4, 1)
  expect(quarterTurn(start)).toEqual(at(-4, 10, 1, 1))
  expect([1, 2, 3, 4].reduce(quarterTurn, start)).toEqual(start)
})

test('fingers move and stretch the picture, and what lies between them stays there', () => {
  expect(drag(at(0, 0, 1), [{ x: 5, y: 5 }], [{ x: 8, y: 1 }])).toEqual(at(3, -4, 1))
  const [a, b] = [
    { x: 10, y: 0 },
    { x: 30, y: 0 },
  ]
  // The span grows from 20 to 40, so the scale doubles; the middle stays at 20, giving x = 20 - 20
  // * 2 = -20.
  expect(
    drag(
      at(0, 0, 1),
      [a, b],
      [
        { x: 0, y: 0 },
        { x: 40, y: 0 },
      ],
    ),
  ).toEqual(at(-20, 0, 2))
})

test('the result is as fine as the picture, within a limit', () => {
  expect(outputSize({ width: 150, height: 120 }, 0.5, 800)).toEqual({ width: 300, height: 240 })
  // Here 1 / 0.05 = 20 exceeds 800 / 150, so the limit decides.
  expect(outputSize({ width: 150, height: 120 }, 0.05, 800)).toEqual({ width: 800, height: 640 })
})
