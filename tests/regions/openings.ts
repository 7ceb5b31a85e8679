/*
 * Lists the parameters with which the pages for choosing a region are opened.
 */
import type { Openings } from '../openings'

export const openings: Openings = {
  '/pages/herdsman/cn/home/chooseCity': {},
  '/pages/herdsman/cn/home/chooseCityNew': [{}, { query: () => ({ type: 'post' }) }, { query: () => ({ type: 'address' }) }],
  '/pages/herdsman/cn/home/regionChoose': {},
}
