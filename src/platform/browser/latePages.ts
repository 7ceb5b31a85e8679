import { getCurrentInstance, onActivated, onBeforeActivate, onDeactivated, ref, type VNode } from 'vue'
import { openPages, type OpenPage } from '../backButton'

declare module '@vue/runtime-core' {
  /** Only the framework's own Vue has it: it runs before a page is drawn again, `onActivated` only after. */
  export function onBeforeActivate(hook: () => void): void
}

interface Route {
  component: { setup(): () => VNode | null }
}

/**
 * The code of a page may arrive when its user has gone on to another one. The framework would build it all the same, with the
 * query of the other one, and take it for the page on top. Here it is built when he comes back to it.
 */
export function buildPagesInSight() {
  const { __uniRoutes: routes } = globalThis as unknown as { __uniRoutes: Route[] }
  for (const { component } of routes) {
    const { setup } = component
    component.setup = () => {
      const draw = setup()
      const frame = getCurrentInstance()!
      const waits = ref(false)
      // The framework refers to the page as `page` once it is built.
      onDeactivated(() => (waits.value = !frame.refs.page))
      onActivated(() => (waits.value = false))
      onBeforeActivate(() => {
        const page = frame.refs.page as unknown as OpenPage | undefined
        if (!page?.$.__isTabBar) return
        // It counts a tab as open only when it has switched to it, not when back leads there.
        for (const { $ } of openPages()) $.__isActive = false
        page.$.__isActive = true
      })
      return () => (waits.value ? null : draw())
    }
  }
}
