/*
 * Drives useList against an in-memory server whose rows the tests change or withhold between
 * requests, then compares the shown ids and the state. Outside a component keepTrue returns at
 * once, so nothing loads until reload is called. Each next goes on from what earlier calls left,
 * so their order matters.
 */
import { expect, it, vi } from 'vitest'
import type { Page } from '@/common/client/request'
import { useList } from './useList'

/** A server with so many rows, newest first. */
function listOf(count: number) {
  const rows = Array.from({ length: count }, (_, i) => ({ id: count - i }))
  let fails = false
  let lost = 0
  let removes = false
  const list = useList<{ id: number }>(
    async (page) => {
      const result: Page<{ id: number }> = { list: rows.slice(page * 2 - 2, page * 2), totalCount: rows.length }
      if (removes) rows.shift()
      return fails || page === lost ? { code: -1, msg: '没有网络' } : { code: 0, msg: '', result }
    },
    { size: 2 },
  )
  const ids = () => list.items.value.map(({ id }) => id).join('')
  return {
    ...list,
    rows,
    fail: (on: boolean) => (fails = on),
    lose: (page: number) => (lost = page),
    remove: () => (removes = true),
    ids,
  }
}

it('keeps what is shown when a refresh fails, and renews that before it goes on', async () => {
  const list = listOf(7)
  await list.reload()
  await list.next()
  list.fail(true)
  await list.reload()
  expect([list.ids(), list.state.value]).toEqual(['7654', 'failed'])
  list.fail(false)
  list.rows.splice(1, 1)
  // The failed reload left the list outdated, so next reads pages 1 and 2 again instead of page 3:
  // without 6 they hold 7, 5 and 4, 3.
  await list.next()
  expect([list.ids(), list.state.value]).toEqual(['7543', 'more'])
  await list.next()
  expect(list.ids()).toBe('754321')

  const changed = list.reload(true)
  expect(list.ids()).toBe('')
  await changed
  expect(list.ids()).toBe('75')
})

it.each([
  [null, 'end'],
  [{}, 'failed'],
])('tells a list without rows from one that did not come: %j', async (result, state) => {
  const list = useList(async () => ({ code: 0, msg: '', result: result as unknown as Page<object> }))
  await list.reload()
  expect(list.state.value).toBe(state)
})

it('shows no row twice and skips none, whatever comes or goes between two pages', async () => {
  const list = listOf(5)
  await list.reload()
  list.rows.unshift({ id: 7 }, { id: 6 })
  // Page 2 now holds 5 and 4, both shown already, so next goes straight on to page 3 for 3 and 2.
  await list.next()
  expect([list.ids(), list.state.value]).toEqual(['5432', 'more'])

  list.rows.splice(2, 1)
  // Three pages count as read though only four rows show, so renew asks for pages 1 to 3 and gets
  // all six rows.
  await list.renew()
  await list.next()
  expect([list.ids(), list.state.value]).toEqual(['764321', 'end'])
})

it('renews all that is shown at once, and keeps it when a part does not come', async () => {
  const list = listOf(7)
  await list.reload()
  await list.next()
  list.rows.splice(1, 1)
  const renewed = list.renew()
  expect(list.ids()).toBe('7654')
  await renewed
  expect([list.ids(), list.total.value, list.state.value]).toEqual(['7543', 6, 'more'])

  list.fail(true)
  await list.renew()
  expect([list.ids(), list.state.value]).toEqual(['7543', 'failed'])
})

it.each([
  ['', 0, '7654321', 'end'],
  [', though not at once when a page is lost', 2, '7654', 'failed'],
])('leaves out no row when others remove one between two pages%s', async (_how, lost, then, state) => {
  const list = listOf(7)
  await list.reload()
  await list.next()
  list.rows.splice(1, 1)
  list.lose(lost)
  // Page 3 comes with a total of 6 after 7: row 3 has moved up to page 2, so pages 2 and 3 are
  // read together. Losing page 2 shows neither.
  await list.next()
  expect([list.ids(), list.state.value]).toEqual([then, state])
  list.lose(0)
  await list.next()
  expect([list.ids(), list.state.value]).toEqual(['7654321', 'end'])
})

it.each([
  ['each page alone', (page: number) => (page === 4 ? 1 : 2)],
  ['only once', (page: number) => (page === 1 ? 7 : 0)],
  ['nothing', () => undefined],
])('comes to its end though the server counts %s', async (_how, count) => {
  const read = vi.fn(async (page: number) => {
    const totalCount = count(page) as number
    return { code: 0, msg: '', result: { list: [{ id: page }], totalCount, totalPage: 4 } }
  })
  const list = useList<{ id: number }>(read)
  await list.reload()
  while (list.state.value === 'more') await list.next()
  expect([list.items.value.map(({ id }) => id), list.state.value]).toEqual([[1, 2, 3, 4], 'end'])
  // Counting each page alone takes six requests: the total falls from 2 to 1 at page 4, so pages 3
  // and 4 are read once more.
  expect(read.mock.calls.length).toBeLessThan(13)
})

it('comes to its last row while others go on removing', async () => {
  const list = listOf(60)
  await list.reload()
  list.remove()
  // Each answer removes one more row, so a second reading finds a lower total again; it is shown
  // all the same, or the list would keep stepping back.
  while (list.state.value === 'more') await list.next()
  expect([list.state.value, list.items.value.pop()]).toEqual(['end', { id: 1 }])
})
