/*
 * Checks how a selection gathers ids from a paged list: choosing all, stopping, unticking, and
 * what a new filter or an unmounted page does to it. The list loads only when asked, and selectAll
 * is often left pending while rows, filter or list change, then awaited for its true or false.
 * Pages hold twenty rows, the default of useList.
 */
import { expect, it, vi } from 'vitest'
import { effect, nextTick, ref } from 'vue'
import { settling } from '@/common/page/layers'
import { createApp, toasts } from '../../../tests/uni'
import { useList } from './useList'
import { useSelection } from './useSelection'

vi.mock('@dcloudio/uni-app', () => ({ onShow() {}, onHide() {} }))
// Only closeOnBack is replaced: settling stays the real one, which the last test reads.
vi.mock('@/common/page/layers', async (load) => ({ ...(await load<object>()), closeOnBack() {} }))

/** A list of so many animals; the page with this number does not come. */
function herd(count: number, lost = 0, how?: Parameters<typeof useSelection>[1]) {
  const animals = Array.from({ length: count }, (_, i) => ({ id: i + 1 }))
  // The list is made outside setup and so has no hook on unmounting: close can end the selection
  // alone.
  const list = useList<{ id: number }>(async (page) => {
    if (page === lost) return { code: -1, msg: '没有网络' }
    return { code: 0, msg: '', result: { list: animals.slice(page * 20 - 20, page * 20), totalCount: animals.length } }
  })
  let selection!: ReturnType<typeof useSelection>
  const app = createApp({ setup: () => ((selection = useSelection(list, how)), () => null) })
  app.mount({})
  return { animals, list, ...selection, close: () => app.unmount() }
}

it.each([
  [50, 0, true, 50],
  [50, 3, false, 40],
  [0, 0, true, 0],
])('chooses all of %i rows, when page %i is lost: %s', async (count, lost, all, chosen) => {
  const { list, ids, selectAll } = herd(count, lost)
  void list.reload()
  toasts.length = 0
  expect([await selectAll(), ids.size, toasts]).toEqual([all, chosen, all ? [] : [`部分内容加载失败，已选择${chosen}/${count}`]])
})

it('goes on choosing all while the list loads anew', async () => {
  const { list, ids, selectAll } = herd(90)
  await list.reload()
  await list.next()
  const gathering = selectAll()
  // Renewing pages 1 and 2 drops the answer to any request still on its way, yet all 90 must be
  // chosen.
  void list.renew()
  expect([await gathering, ids.size]).toEqual([true, 90])
})

it('passes over nobody when a colleague removes some while it gathers', async () => {
  const { animals, list, ids, selectAll } = herd(90)
  await list.reload()
  const gathering = selectAll()
  // Without 6, 7 and 8 the later rows move up three places, on to pages that may have been read;
  // useList sees the total fall from 90 to 87 and starts a page earlier.
  animals.splice(5, 3)
  expect([await gathering, animals.every(({ id }) => ids.has(id))]).toEqual([true, true])
})

it('leaves out whom the user unticks while it gathers', async () => {
  const { list, ids, selectAll, toggle } = herd(90)
  await list.reload()
  const gathering = selectAll()
  toggle(3)
  expect([await gathering, ids.size, ids.has(3)]).toEqual([true, 89, false])
})

it('tells how far it is, can be stopped, and keeps what was chosen when the list changes', async () => {
  const { list, ids, selectAll, stop, progress, toggle } = herd(1840)
  await list.reload()
  const gathering = selectAll()
  // Answers need no timers, so stepping through microtasks stops as soon as the third page of
  // twenty is in.
  while (ids.size < 60) await Promise.resolve()
  expect(progress.value).toBe('60 / 1840')
  stop()
  expect([await gathering, progress.value]).toEqual([false, ''])
  toggle(1)
  await list.reload(true)
  expect([ids.size, ids.has(1), ids.has(60)]).toEqual([59, false, true])
})

it.each([
  ['under a new filter, what is managed is chosen no more', false, {}, { sexId: 1 }, []],
  ['nor under another one', false, { sexId: 1 }, { sexId: 2 }, []],
  ['what is collected for something stays chosen', true, {}, { sexId: 1 }, [1]],
  ['a filter that is dropped unticks nobody', false, { sexId: 1, name: '羊' }, { name: '羊' }, [1]],
])('%s', async (_, always, before, now, chosen) => {
  const narrowedBy = ref<Record<string, unknown>>(before)
  const { ids, toggle } = herd(3, 0, { always, under: () => narrowedBy.value })
  toggle(1)
  narrowedBy.value = now
  await nextTick()
  expect([...ids]).toEqual(chosen)
})

it.each(['close', 'select', 'narrow'])('loads no more for a choice that has ended: %s', async (end) => {
  const narrowedBy = ref({})
  const { list, ids, selectAll, select, close } = herd(1840, 0, { always: end === 'narrow', under: () => narrowedBy.value })
  select(true)
  await list.reload()
  const gathering = selectAll()
  if (end === 'close') close()
  else if (end === 'select') select(false)
  else narrowedBy.value = { sexId: 1 }
  // A page already on its way may still come, 20 + 20 = 40 rows, so 60 would mean that loading
  // went on.
  expect([await gathering, ids.size < 60, list.items.value.length < 60]).toEqual([false, true, true])
})

it('draws only the row that was tapped', () => {
  const { ids, toggle } = herd(0)
  const drawn: number[] = []
  for (const id of [1, 2, 3]) effect(() => void drawn.push(ids.has(id) ? id : 0))
  // Each effect has run once on creation; from here only reruns are recorded, and ids.has ties an
  // effect to its own id.
  drawn.length = 0
  toggle(2)
  expect(drawn).toEqual([2])
})

it('takes no tap for a moment when the rows have moved, as another may be under the finger', async () => {
  const { list, select } = herd(30)
  await list.reload()
  select(true)
  await list.next()
  expect(settling.value).toBe(false)
  // Rows appended at the foot moved none above them; dropping the first one shifts all the others
  // up.
  list.items.value = list.items.value.slice(1)
  await nextTick()
  expect(settling.value).toBe(true)
})
