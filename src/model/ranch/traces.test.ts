/*
 * Runs the makers of traces, moments and their kinds against a local server that is told to lose
 * answers, and checks how a position is masked and how long a trace can be taken back. The server
 * is started once for all tests, and the token of a signed-in owner goes with the requests. What
 * was made is counted in the server's own records, so the test sees what arrived and not only what
 * the client was told.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest'
import { setToken } from '@/common/client/request'
import { $url } from '@/common/config'
import { earlierArrived } from '@/common/texts/leaving'
import { serve, type Running } from '../../../server/serve'
import { TestClient } from '../../../server/testClient'
import { momentCategoryMaker, momentMaker } from './moments'
import { isRecent, maskedPosition, traceCategoryMaker, traceMaker, type TraceRecord } from './traces'

let running: Running

beforeAll(async () => {
  running = await serve()
  $url.url_config = `${running.url}/api/`
  const owner = new TestClient(running.url)
  await owner.signIn('13800000001')
  setToken(owner.token)
})
afterAll(() => running.close())

/**
 * Arranges a failure on the server for the path and method in `how`, which can also override
 * `silent`.
 */
const fail = (how: object) => fetch(`${running.url}/local/fail`, { method: 'POST', body: JSON.stringify({ silent: true, ...how }) })

it('makes a trace, a moment and a kind of them once though the answers are lost, and does not pass over what was corrected since', async () => {
  const { ranchRecords: records, ranchCatalogue, files } = running.local.world
  const typeId = ranchCatalogue.types[1]!.id
  const { id: categoryId } = records.traceCategories.find((category) => category.typeId === typeId)!
  // The ids are turned round after the upload, so a match must not depend on the order of the
  // pictures.
  const fileIds = ['b', 'a'].map((text) => files.upload('image', 'a.png', 'image/png', Buffer.from(text)).id).reverse()
  const ranchId = () => 1
  let lat = 44
  const trace = traceMaker(ranchId, typeId)
  const [traceKind, momentKind] = [traceCategoryMaker(ranchId, typeId), momentCategoryMaker(ranchId)]
  // Each try comes from another place, 44.1, then 44.2 and so on: a repeated trace must be
  // recognised although its position differs.
  const record = (description: string) => trace({ categoryId, description, fileIds }, { lat: (lat += 0.1), lng: 117, address: '' })
  const moment = momentMaker(ranchId)
  const show = (description: string) => moment({ description, fileIds })
  // The answer where an earlier try arrived and cannot be corrected. Only moments have a
  // `correct`, so they expect code 0 below.
  const isTold = { code: 1, msg: earlierArrived.cn }
  const kinds = [
    ['ranch/ranchfarming', record, records.traces, isTold],
    ['ranch/ranchmoment', show, records.moments, { code: 0 }],
    ['ranch/ranchfarmingcategory', traceKind, records.traceCategories, isTold],
    ['ranch/momentcategory', momentKind, records.momentCategories, isTold],
  ] as const
  for (const [path, make, rows, corrected] of kinds) {
    const before = [...rows]
    // Compares the row objects themselves, so it does not matter at which end the server adds new
    // ones.
    const added = () => (rows as object[]).filter((row) => !(before as object[]).includes(row))
    // The answer is lost, and then the list.
    async function loseAll(text: string, count: number) {
      // The row is stored although its answer fails. The delay leaves time to make the list fail
      // too, before the maker looks there.
      await fail({ path, method: 'POST', after: true, delay: 200 })
      const made = make(text)
      await vi.waitFor(() => expect(added()).toHaveLength(count))
      await fail({ path, method: 'GET' })
      expect(await made).toMatchObject({ code: -1, unsure: true })
    }
    await loseAll(' 剪毛 ', 1)
    // The same text again finds the row that arrived and makes none. With that settled, the next
    // identical text is a new wish and makes a second row.
    expect(await make(' 剪毛 ')).toMatchObject({ code: 0 })
    await loseAll(' 剪毛 ', 2)
    expect(await make('剪羊毛')).toMatchObject(corrected)
    // The changed text added no third row, whether it was refused or written over the second.
    expect(added()).toHaveLength(2)
  }
  expect(records.moments.map(({ description }) => description).slice(0, 2)).toEqual(['剪羊毛', ' 剪毛 '])
})

it('tells only about where a trace was made', () => {
  // 43.9471 becomes 439.471, plus 0.5 and floored 439, so 43.9; 116.45 lies on the half and goes
  // up to 116.5.
  expect(maskedPosition({ lng: 116.4312, lat: '43.9471' })).toBe('(116.4***,43.9***)')
  expect(maskedPosition({ lng: 116.45, lat: 44 })).toBe('(116.5***,44.0***)')
})

it('lets a trace be taken back for eight days', () => {
  const hour = 3_600_000
  const at = (createTime: number) => isRecent({ createTime } as TraceRecord, 1_000 * hour)
  // 191 hours are 7.96 days, cut to 7, and still count; 192 are 8 and do not. The last trace lies
  // ten hours ahead of `now`, as with a clock that is off, and counts as recent.
  expect([1_000 - 191, 1_000 - 192, 1_010].map((hours) => at(hours * hour))).toEqual([true, false, true])
})
