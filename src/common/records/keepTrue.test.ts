import { beforeEach, expect, it, vi } from 'vitest'
import { getCurrentInstance } from 'vue'
import { announce, reloaded } from '@/common/client/changes'
import { usePage } from '@/common/page/usePage'
import { createApp, stack } from '../../../tests/uni'
import { keepTrue } from './keepTrue'

const hooks = vi.hoisted(() => ({ show: new Set<() => void>(), hide: new Set<() => void>() }))
vi.mock('@dcloudio/uni-app', () => ({
  onShow: (hook: () => void) => hooks.show.add(hook),
  onHide: (hook: () => void) => hooks.hide.add(hook),
  onBackPress() {},
}))
beforeEach(() => void (stack.length = 0))

/** A page that shows notes, and how often it has loaded them. */
async function notes() {
  const load = vi.fn()
  let page!: ReturnType<typeof usePage>
  const app = createApp({
    setup() {
      stack.push({ $: getCurrentInstance() })
      page = usePage()
      keepTrue(load, { shows: ['notes'], shared: true })
      return () => null
    },
  })
  app.mount({})
  await Promise.resolve()
  const comeBack = () => [hooks.hide, hooks.show].forEach((called) => called.forEach((hook) => hook()))
  return { load, page, comeBack, close: () => app.unmount() }
}

it('loads nothing more for a tab that is gone, though its page goes on', async () => {
  const { load, comeBack, close } = await notes()
  comeBack()
  close()
  comeBack()
  expect(load).toHaveBeenCalledTimes(2)
})

it('does not load what has just been deleted, when that ends the page', async () => {
  const { load, page } = await notes()
  announce('notes')
  await reloaded()
  announce('notes')
  page.leaveSoon()
  await reloaded()
  expect(load).toHaveBeenCalledTimes(2)
})
