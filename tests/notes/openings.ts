/*
 * Maps the diary, government and social service pages to the queries they are opened with. Ids are
 * looked up in the world by language or type, so a page gets a record that suits it, and an empty
 * object means no query.
 */
import type { World } from '../../server/world'
import type { Openings } from '../openings'

const diary = '/pages/herdsman/cn/my/myDiary'
const mongolian = '/pages/herdsman/mn/my/myDiary'

const government = '/pages/herdsman/cn/my/governmentServices'
const kind = () => ({ type: 'case' })
/**
 * Uses the first report of type `case`; without one, reading `.id` throws when the query is
 * called.
 */
const report = ({ reports }: World) => ({ type: 'case', id: reports.find(({ type }) => type === 'case')!.id })

const chineseNote = ({ notes }: World) => ({ id: notes.find(({ language }) => language === 0)!.id })
const mongolianNote = ({ notes }: World) => ({ id: notes.find(({ language }) => language === 1)!.id })

/**
 * A list gives one page several openings: the Mongolian detail has one with a note and one
 * without.
 */
export const openings: Openings = {
  [`${diary}/myDiary`]: {},
  [`${diary}/diary`]: {},
  [`${diary}/DiaryDetail`]: { query: chineseNote },
  [`${mongolian}/detail`]: [{ query: mongolianNote }, {}],
  [`${diary}/DiaryInformation`]: {},
  [`${diary}/DiaryUpdate`]: { query: chineseNote },
  [`${government}/governmentServices`]: {},
  [`${government}/governmentList`]: { query: kind },
  [`${government}/governmentEdit`]: { query: kind },
  [`${government}/governmentUpdate`]: { query: report },
  [`${government}/governmentDetail`]: { query: report },
  '/pages/herdsman/cn/my/socialServices/socialServices': {},
}
