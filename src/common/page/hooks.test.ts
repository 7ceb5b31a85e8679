/*
 * Mounts a page whose parts come and go, and fires the page events by hand through a replaced
 * uni-app that merely collects listeners. It shows that the page registers one listener per event,
 * which passes the call on to the parts present at that moment.
 */
import { expect, it, vi } from 'vitest'
import { h, ref } from 'vue'
import { createApp } from '../../../tests/uni'
import { onBackPress, onShow } from './hooks'

/**
 * `vi.mock` is moved above the imports, so the lists its factory uses must be hoisted too.
 */
const listeners = vi.hoisted(() => ({ show: [] as (() => void)[], back: [] as ((event: object) => unknown)[] }))
vi.mock('@dcloudio/uni-app', () => ({
  onShow: (hook: () => void) => listeners.show.push(hook),
  onBackPress: (hook: () => void) => listeners.back.push(hook),
}))

it('has a page call its parts in their order, a late one at once, and none that is gone', async () => {
  const called: string[] = []
  const part = (name: string, stays = false) => ({
    setup() {
      onShow(() => called.push(name))
      onBackPress(() => stays)
      return () => null
    },
  })
  const rows = ref(['first', 'second'])
  const parts = { first: part('first', true), second: part('second'), late: part('late') }
  const page = {
    setup() {
      onShow(() => called.push('page'))
      return () =>
        h(
          'view',
          rows.value.map((name) => h(parts[name as 'first'], { key: name })),
        )
    },
  }
  const app = createApp(page)
  app.mount({})
  // The page itself is not called at once, only its parts; it waits for the real event.
  expect(called.splice(0)).toEqual(['first', 'second'])
  const show = () => (listeners.show.forEach((hook) => hook()), called.splice(0))
  expect(show()).toEqual(['page', 'first', 'second'])
  // One `true`, here from the first part, is enough to keep the page.
  expect(listeners.back.map((hook) => hook({}))).toEqual([true])

  rows.value = ['second', 'late']
  await vi.waitFor(() => expect(called.splice(0)).toEqual(['late']))
  expect(show()).toEqual(['page', 'second', 'late'])
  // With the first part gone, nothing holds the page any more, and the late part has added no
  // second listener.
  expect([listeners.show.length, ...listeners.back.map((hook) => hook({}))]).toEqual([1, false])
  app.unmount()
})
