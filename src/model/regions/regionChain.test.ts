/*
 * Drives the region chain step by step while its requests are held back, so that each case decides
 * when and in which order answers come. A case lists its steps, then the ids chosen from the
 * province down, the row left open and the length of each row's list. The second test looks at
 * what the user sees meanwhile: the loading sign, and the reason when a list is refused.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { $api } from '@/common/client/request'
import * as position from '@/platform/position'
import type { Region } from '@/store/userinfoStore'
import { toasts } from '../../../tests/uni'
import { useRegionChain, type RegionChain } from './regionChain'

/**
 * The level follows from the length of the id, two digits for each: 1525 is level 2 and 1525260101
 * is level 5. The chain puts regions into rows by this level.
 */
const region = (id: number): Region => ({ id, level: String(id).length / 2, name: String(id), nameMn: '', path: '' })
const [league, banner, sumu, village] = [1525, 152526, 15252601, 1525260101].map(region) as [Region, Region, Region, Region]

/** What was asked and not yet answered, the oldest first. */
const waiting: { path: string; resolve(answer: object): void }[] = []

/**
 * Answers the oldest waiting request whose path contains `path`. Such a request must be waiting,
 * so a step that asks has to come before the one that answers.
 */
function answer(path: string, result?: Region[], code = 0, msg = '') {
  const at = waiting.findIndex((asked) => asked.path.includes(path))
  waiting.splice(at, 1)[0]!.resolve({ code, msg, result })
}

beforeEach(() => {
  vi.restoreAllMocks()
  waiting.length = 0
  // No request is answered by itself: its promise stays open until `answer` resolves it.
  vi.spyOn($api, 'GET').mockImplementation((path) => new Promise((resolve) => waiting.push({ path, resolve: resolve as never })))
  // The position is known at once, so in `locate` only the request for the regions there is left
  // waiting.
  vi.spyOn(position, 'currentPosition').mockResolvedValue({ longitude: 116, latitude: 44 })
})

type Step = (chain: RegionChain) => unknown

/**
 * Row 0 is the province, which the chain fills itself, so the league goes into row 1 and the
 * village into row 4.
 */
const chooseAll: Step = (chain) => [league, banner, sumu, village].forEach((one, index) => chain.choose(index + 1, one))
/**
 * A list that was never asked for counts as 0, just like an empty one.
 */
const offered = ({ rows }: RegionChain) => rows.value.map(({ list }) => list?.length ?? 0)

// Ids start with 15 because a new chain begins with the root region. In the case of the late list,
// row 2 gets the two regions under 1501 first; the single one under 1525 comes after and must not
// replace them, so its length stays 2.
it.each<[string, Step[], { ids: number[]; opened?: number; lists?: number[] }]>([
  ['another league empties what lay under the last', [chooseAll, (c) => c.choose(1, region(1501))], { ids: [15, 1501] }],
  ['"all" empties its row and those below', [chooseAll, (c) => c.choose(2)], { ids: [15, 1525] }],
  ['a row stays closed under an empty one', [(c) => c.open(3)], { ids: [15] }],
  [
    'a list opens, and stays for the next time',
    [(c) => c.open(1), () => answer('15/down', [league]), (c) => c.choose(1, league), (c) => c.open(1)],
    { ids: [15, 1525], opened: 1, lists: [0, 1, 0, 0, 0] },
  ],
  [
    'a refused list opens nothing and can be asked for again',
    [(c) => c.open(1), () => answer('15/down', undefined, 7), (c) => c.open(1), () => answer('15/down', [league])],
    { ids: [15], opened: 1, lists: [0, 1, 0, 0, 0] },
  ],
  [
    'the late list of an earlier league is dropped',
    [
      (c) => c.choose(1, league),
      (c) => c.open(2),
      (c) => c.choose(1, region(1501)),
      (c) => c.open(2),
      () => answer('1501/down', [region(150102), region(150103)]),
      () => answer('1525/down', [banner]),
    ],
    { ids: [15, 1501], opened: 2, lists: [0, 0, 2, 0, 0] },
  ],
  [
    'the region that it began with shows with all it lies in',
    [(c) => c.show(152526), () => answer('152526/parents', [banner, league, region(15)])],
    { ids: [15, 1525, 152526] },
  ],
  [
    'it no longer shows once the user has chosen',
    [(c) => c.show(152526), (c) => c.choose(1, region(1501)), () => answer('parents', [banner, league, region(15)])],
    { ids: [15, 1501] },
  ],
  ['the place of the phone replaces all rows', [chooseAll, (c) => c.locate(), () => answer('location', [league])], { ids: [1525] }],
  [
    'a place outside of the land changes none',
    [chooseAll, (c) => c.locate(), () => answer('location', [])],
    { ids: [15, 1525, 152526, 15252601, 1525260101] },
  ],
  [
    'unless the user was faster',
    [(c) => c.locate(), (c) => c.choose(1, region(1501)), () => answer('location', [league])],
    { ids: [15, 1501] },
  ],
])('%s', async (_, steps, { ids, opened, lists = [0, 0, 0, 0, 0] }) => {
  const chain = useRegionChain()
  for (const step of steps) {
    // Not awaited: a step that asks stays pending until a later step answers it, and waiting here
    // would never end.
    void step(chain)
    // A timer runs only after the settled promises have been worked off, so the chain has taken in
    // this step before the next.
    await new Promise((passed) => setTimeout(passed))
  }
  expect(chain.chosen.value.map(({ id }) => id)).toEqual(ids)
  // Cases that leave `opened` out expect that no row is open.
  expect(chain.opened.value).toBe(opened)
  expect(offered(chain)).toEqual(lists)
})

it.each<[string, Step, string]>([
  ['a list', (c) => c.open(1), '15/down'],
  ['the region that it began with', (c) => c.show(152526), '152526/parents'],
])('shows that it waits for %s, and says why it does not come', async (_, step, path) => {
  const sign = { show: vi.spyOn(uni, 'showLoading'), hide: vi.spyOn(uni, 'hideLoading') }
  // The toasts are shared between tests, so those of earlier ones are removed first.
  toasts.length = 0
  void step(useRegionChain())
  await new Promise((passed) => setTimeout(passed))
  // While the request is open the sign was shown once and not yet hidden.
  expect([sign.show.mock.calls.length, sign.hide.mock.calls.length]).toEqual([1, 0])
  // A refusal with a text of its own: exactly that text must be shown, once, and the sign must go.
  answer(path, undefined, 7, '系统维护中')
  await new Promise((passed) => setTimeout(passed))
  expect([sign.hide.mock.calls.length, toasts]).toEqual([1, ['系统维护中']])
})
