import { systemName } from '@/platform/system'

interface PageWindow {
  $page?: { meta?: { navigationBar?: { style?: string }; isTabBar?: boolean } }
}

/** What uni-app draws around the page that is being built: with or without a title bar of its own. */
export function pageWindow() {
  const pages = getCurrentPages() as unknown as PageWindow[]
  const meta = pages[pages.length - 1]?.$page?.meta
  return { titleBar: meta?.navigationBar?.style !== 'custom', tab: meta?.isTabBar === true, first: pages.length < 2 }
}

/** Height of the status bar, which pages without a title bar leave free. A browser draws none, and is slow to ask. */
export const statusBar = systemName() === 'browser' ? 0 : (uni.getWindowInfo().statusBarHeight ?? 0)
