/*
 * Checks that each way of keeping file ids gives plain numbers, and that empty values, even the
 * text "undefined", give none.
 */
import { expect, it } from 'vitest'
import { fileIdsIn } from './fileIds'

it.each([
  [
    [{ fileId: 3 }, { fileId: '4' }],
    [3, 4],
  ],
  [[{ fileId: 3, pictureType: 0 }], [3]],
  [
    [5, 6],
    [5, 6],
  ],
  ['[5,6]', [5, 6]],
  [7, [7]],
  ['7', [7]],
  [0, []],
  [null, []],
  [undefined, []],
  ['', []],
  ['undefined', []],
  [[{ fileId: null }, null], []],
])('finds the files in %j', (kept, ids) => expect(fileIdsIn(kept)).toEqual(ids))
