/*
 * Checks when a record or a list on a page loads again: after a change, when the user comes back,
 * and not when its page is ending or gone. Each test mounts a small app whose setup puts its own
 * instance on the page stack, then reports changes and counts the loads. The hooks of uni-app are
 * replaced by two sets, so a test shows and hides pages by calling what was registered. Time is
 * moved by replacing `Date.now`.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { getCurrentInstance } from 'vue'
import { announce, changes, reloaded } from '@/common/client/changes'
import { usePage } from '@/common/page/usePage'
import { createApp, stack, toasts } from '../../../tests/uni'
import { keepTrue } from './keepTrue'
import { useList } from './useList'
import { useRecord } from './useRecord'

/**
 * `vi.mock` is moved above the imports, so the sets its functions fill are hoisted as well. Hooks
 * are added and never removed: calling a set also calls those of pages from earlier tests.
 */
const hooks = vi.hoisted(() => ({ show: new Set<() => void>(), hide: new Set<() => void>() }))
vi.mock('@dcloudio/uni-app', () => ({
  onShow: (hook: () => void) => hooks.show.add(hook),
  onHide: (hook: () => void) => hooks.hide.add(hook),
  onBackPress() {},
}))
// Emptied in place, because the stack is one imported array that others hold too.
beforeEach(() => void (stack.length = 0))

/** A page that shows notes, and how often it has loaded them. */
async function notes() {
  const load = vi.fn()
  let page!: ReturnType<typeof usePage>
  const app = createApp({
    setup() {
      // Has to happen in setup, as `getCurrentInstance` gives nothing outside it.
      stack.push({ $: getCurrentInstance() })
      page = usePage()
      keepTrue(load, { shows: ['notes'], shared: true })
      return () => null
    },
  })
  app.mount({})
  await Promise.resolve()
  // Hides first and shows then, the order in which a user leaves a page and returns.
  const comeBack = () => [hooks.hide, hooks.show].forEach((called) => called.forEach((hook) => hook()))
  return { load, page, comeBack, close: () => app.unmount() }
}

it('loads nothing more for a tab that is gone, though its page goes on', async () => {
  const { load, comeBack, close } = await notes()
  // One return before the unmounting and one after it. The hooks stay in their set, so the second
  // return still reaches them and must not add a load.
  comeBack()
  close()
  comeBack()
  expect(load).toHaveBeenCalledTimes(2)
})

it('loads the rows of a list anew that were changed, when nothing else was', async () => {
  const readPage = vi.fn(async () => ({ code: 0, msg: '', result: { list: [{ id: 1 }, { id: 2 }], totalCount: 2 } }))
  const readRows = vi.fn(async (ids: number[]) => ({ code: 0, msg: '', result: ids.map((id) => ({ id, weight: 40 })) }))
  let list!: ReturnType<typeof useList<{ id: number; weight?: number }>>
  const app = createApp({
    setup() {
      stack.push({ $: getCurrentInstance() })
      list = useList(readPage, { shows: ['animals'], readRows })
      return () => null
    },
  })
  app.mount({})
  await vi.waitFor(() => expect(list.state.value).toBe('end'))
  await changes('animals', Promise.resolve({ code: 0, msg: '' }), [2, 7])
  await reloaded()
  expect([list.items.value, readPage.mock.calls.length]).toEqual([[{ id: 1 }, { id: 2, weight: 40 }], 1])
  // One call with one argument, the array `[2]`. Row 7 was changed too but is not in this list, so
  // it is not asked for.
  expect(readRows.mock.calls).toEqual([[[2]]])
  app.unmount()
})

it('shows what others have done to the rest when its user does something to a row, a minute after it loaded whole', async () => {
  const now = vi.spyOn(Date, 'now')
  const weights = new Map([1, 2, 3].map((id) => [id, 40]))
  const readPage = vi.fn(async (page: number) => {
    // With a size of 2 and three animals the list needs both pages: it stands at `more` after the
    // first, and `next` fetches the third animal.
    const list = page === 1 ? [1, 2] : [3]
    return { code: 0, msg: '', result: { list: list.map((id) => ({ id, weight: weights.get(id) })), totalCount: 3 } }
  })
  const readRows = async (ids: number[]) => ({ code: 0, msg: '', result: ids.map((id) => ({ id, weight: weights.get(id) })) })
  let list!: ReturnType<typeof useList<{ id: number; weight?: number }>>
  const app = createApp({
    setup() {
      stack.push({ $: getCurrentInstance() })
      list = useList(readPage, { size: 2, shows: ['animals'], readRows })
      return () => null
    },
  })
  app.mount({})
  await vi.waitFor(() => expect(list.state.value).toBe('more'))
  await list.next()
  const began = Date.now()
  /** He weighs the first animal, after a colleague has weighed the last one. */
  async function weigh(weight: number, passed: number, ids = [1]) {
    now.mockReturnValue(began + passed)
    // Both weights change on the server, but only the ids given are reported as changed. Whether
    // the third row follows shows whether the whole list was read.
    weights.set(1, weight).set(3, weight)
    readPage.mockClear()
    await changes('animals', Promise.resolve({ code: 0, msg: '' }), ids)
    await reloaded()
    await new Promise((passed) => setTimeout(passed))
    return [list.items.value.map((row) => row.weight), readPage.mock.calls.length]
  }
  // After 50 seconds only the reported row is read: the first animal has 41, the third keeps its
  // old 40, and no page was loaded.
  expect(await weigh(41, 50_000)).toEqual([[41, 40, 40], 0])
  // After 70 seconds the minute is over: both pages are read again, and the colleague's 42 appears
  // in the third row.
  expect(await weigh(42, 70_000)).toEqual([[42, 40, 42], 2])
  // The minute counts from the last whole load: 90 is only 20 seconds after 70, so the third row
  // stays at 42.
  expect(await weigh(43, 90_000)).toEqual([[43, 40, 42], 0])
  // The phone's clock was put back.
  expect(await weigh(44, -9_000_000)).toEqual([[44, 40, 44], 2])
  // The server has nothing new while a weight waits for the network.
  expect(await weigh(45, 0, [])).toEqual([[44, 40, 44], 0])
  now.mockRestore()
  app.unmount()
})

it('reads what others have done once, though its user does one thing after another meanwhile, and keeps his own', async () => {
  const now = vi.spyOn(Date, 'now')
  const weights = new Map([1, 2].map((id) => [id, 40]))
  const rows = () => [...weights].map(([id, weight]) => ({ id, weight }))
  let answer = () => {}
  const readPage = vi.fn(async () => {
    // Copied before the wait, so a late answer brings the weights as they were when it was asked
    // for, not as they are when it arrives.
    const result = { list: rows(), totalCount: 2 }
    // The running call is already counted: the first load passes with a count of 1, and any later
    // one hangs until `answer` is called.
    if (readPage.mock.calls.length > 1) await new Promise<void>((there) => (answer = there))
    return { code: 0, msg: '', result }
  })
  const readRows = async (ids: number[]) => ({ code: 0, msg: '', result: rows().filter(({ id }) => ids.includes(id)) })
  let list!: ReturnType<typeof useList<{ id: number; weight: number }>>
  const app = createApp({
    setup() {
      stack.push({ $: getCurrentInstance() })
      list = useList(readPage, { shows: ['animals'], readRows })
      return () => null
    },
  })
  app.mount({})
  await vi.waitFor(() => expect(list.state.value).toBe('end'))
  // The real time is read before the clock is fixed, so it stands still 70 seconds ahead, past the
  // minute.
  now.mockReturnValue(Date.now() + 70_000)
  weights.set(2, 55)
  for (const weight of [41, 42, 43]) {
    weights.set(1, weight)
    await changes('animals', Promise.resolve({ code: 0, msg: '' }), [1])
    await reloaded()
  }
  answer()
  // 43 is the user's last weight and must outlast the older answer; 55 was never reported and can
  // come only from reading the page again.
  await vi.waitFor(() => expect(list.items.value.map(({ weight }) => weight)).toEqual([43, 55]))
  expect(readPage).toHaveBeenCalledTimes(2)
  now.mockRestore()
  app.unmount()
})

it('does not load what has just been deleted, when that ends the page', async () => {
  const { load, page } = await notes()
  announce('notes')
  await reloaded()
  announce('notes')
  // Called in the same turn as the announcement, before the reload is awaited. `leaveSoon` marks
  // the page as moving at once, though it goes only later.
  page.leaveSoon()
  await reloaded()
  expect(load).toHaveBeenCalledTimes(2)
})

it.each([
  ['a success', 0, 'failed'],
  ['a refusal', 7, 'ready'],
  ['a lost answer', -1, 'ready'],
])('after %s says nothing over it, though what is shown cannot be read anew before the user comes back', async (_how, code, state) => {
  // Holds a single answer, which the first load takes; every further load gets `lost` until the
  // test adds more.
  const answers = [{ code: 0, msg: '', result: { id: 1 } }]
  const rows = [{ code: 0, msg: '', result: { list: [{ id: 1 }], totalCount: 1 } }]
  const lost = { code: -1, msg: 'no network', result: undefined }
  let shown!: { record: ReturnType<typeof useRecord<{ id: number }>>; list: ReturnType<typeof useList<{ id: number }>> }
  const app = createApp({
    setup() {
      stack.push({ $: getCurrentInstance() })
      shown = {
        record: useRecord<{ id: number }>(async () => answers.pop() ?? lost, { shows: ['notes'] }),
        list: useList<{ id: number }>(async () => rows.pop() ?? lost, { shows: ['notes'] }),
      }
      return () => null
    },
  })
  app.mount({})
  await vi.waitFor(() => expect([shown.record.state.value, shown.list.state.value]).toEqual(['ready', 'end']))
  await changes('notes', Promise.resolve({ code, msg: '' }))
  await reloaded()
  // Only a success makes the shown record outdated, hence `failed` for code 0 alone. The list
  // keeps its row in all three cases, and no message appears.
  expect([shown.record.state.value, shown.list.items.value.length, toasts]).toEqual([state, 1, []])

  // From here the server can be reached again, and showing the page has to bring both the new
  // record and the emptied list.
  answers.push({ code: 0, msg: '', result: { id: 2 } })
  rows.push({ code: 0, msg: '', result: { list: [], totalCount: 0 } })
  hooks.show.forEach((hook) => hook())
  await vi.waitFor(() => expect([shown.record.record.value, shown.list.items.value]).toEqual([{ id: 2 }, []]))
  app.unmount()
})
