/*
 * Checks how `runsOf` cuts a text into what stands in a column.
 */
import { expect, test } from 'vitest'
import { runsOf } from './figures'

test.each([
  ['5', ['5']],
  ['2026-12-23 10:30', ['2026', '12-23', ' ', '10:30']],
  ['9:04:13', ['9:04', ':13']],
  ['13800000001', ['138', '0000', '0001']],
  ['1280.50', ['1280', '.50']],
  ['¥1280元/只', ['¥', '1280', '元/只']],
  ['LX202612230017', ['LX', '2026', '1223', '0017']],
  ['98.5%', ['98.5%']],
  ['', []],
  ['没有', ['没有']],
])('%s stands in a column as %j', (text, shown) => {
  // A run without pieces counts as its whole text, so `元/只` stays beside the pieces of `1280`.
  expect(runsOf(text).flatMap(({ text, pieces }) => pieces ?? text)).toEqual(shown)
})
