import * as uniApp from '@dcloudio/uni-app'
import { callWithAsyncErrorHandling, getCurrentInstance, onUnmounted, type ComponentInternalInstance } from 'vue'

type Instance = ComponentInternalInstance & { $pageInstance?: ComponentInternalInstance }

/**
 * uni-app keeps on a page, as long as it lives, whatever its parts listen to, and all that they have shown. So it has one
 * listener, which calls the parts that are there in their order.
 */
function forParts<T = void>(listen: (hook: (event: T) => unknown, page: ComponentInternalInstance) => void, atOnce = false) {
  type Hook = (event: T) => unknown
  const heard = new WeakMap<ComponentInternalInstance, Set<Hook>>()

  function hooksOf(page: ComponentInternalInstance) {
    const known = heard.get(page)
    if (known) return known
    const hooks = new Set<Hook>()
    heard.set(page, hooks)
    listen(
      (event) =>
        [...hooks].map((hook) => callWithAsyncErrorHandling(hook, page, null as never, [event])).some((stays: unknown) => stays === true),
      page,
    )
    return hooks
  }

  return (listener: Hook) => {
    const self: Instance = getCurrentInstance()!
    const page = self.$pageInstance ?? self.root
    const hooks = hooksOf(page)
    const hook: Hook = (event) => listener(event)
    hooks.add(hook)
    onUnmounted(() => hooks.delete(hook))
    // What is built late finds the page shown already.
    if (atOnce && self !== page) listener(undefined as T)
  }
}

export const onShow = forParts((hook, page) => uniApp.onShow(hook, page), true)
export const onHide = forParts((hook, page) => uniApp.onHide(hook, page))
export const onUnload = forParts((hook, page) => uniApp.onUnload(hook, page))
export const onResize = forParts<Page.ResizeOption>((hook, page) => uniApp.onResize(hook, page))
export const onReachBottom = forParts((hook, page) => uniApp.onReachBottom(hook, page))
export const onPullDownRefresh = forParts((hook, page) => uniApp.onPullDownRefresh(hook, page))
export const onNavigationBarButtonTap = forParts<Page.NavigationBarButtonTapOption>((hook, page) =>
  uniApp.onNavigationBarButtonTap(hook, page),
)
export const onPageScroll = forParts<Page.PageScrollOption>((hook, page) => uniApp.onPageScroll(hook, page))
export const onBackPress = forParts<Page.BackPressOption>((hook, page) => uniApp.onBackPress(hook, page))

/** When the user comes back to the page, not when it opens. */
export function onReturn(listener: () => unknown) {
  let away = false
  onHide(() => (away = true))
  onShow(() => {
    if (away) listener()
    away = false
  })
}
