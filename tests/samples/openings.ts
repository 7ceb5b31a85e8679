/*
 * Gives each route of the samples an empty opening, then writes five routes out by hand, which win
 * over equal keys because they come after the spread.
 */
import { samples } from '../../src/screens/samples/samples'
import type { Openings } from '../openings'

export const openings: Openings = {
  ...Object.fromEntries(Object.keys(samples).map((route) => [route, {}])),
  '/pages/herdsman/cn/my/myRole/cese': {},
  '/pages/pasture/cn/Hase/myPost': {},
  '/pages/pasture/cn/Raise/archives': { query: () => ({ type: 'takePhotos' }) },
  '/pages/pasture/cn/Raise/groupPhotos': { pasture: 1, query: () => ({ option: { group: '{"obj":{"id":0}}', type: 2 } }) },
  '/pages/pasture/cn/Raise/inputPhotos': {},
}
