// #ifdef H5
import { isReachable } from './outsidePage'
// #endif

/** Has the app begin at this page. A phone app always begins at its first page, and goes on from there. */
export function beginAt(page: string) {
  // #ifdef H5
  location.replace(`#${page}`)
  // #endif
  // #ifdef APP-PLUS
  void page
  // #endif
}

/** Whether a browser opened this very page first. */
export function beginsAt(page: string): boolean {
  // #ifdef H5
  return location.hash.slice(1).split('?')[0] === page
  // #endif
  // #ifdef APP-PLUS
  return false
  // #endif
}

/** A browser's address may name no page of the app, at the start and later: then it leads to this one. */
export function leadFromUnknownTo(page: string) {
  // #ifdef H5
  const lead = () => {
    const { __uniRoutes: routes = [] } = globalThis as { __uniRoutes?: Route[] }
    const [path] = location.hash.slice(1).split('?')
    if (!path || routes.some((route) => path === route.path || path === route.alias)) return false
    location.replace(`#${page}`)
    return true
  }
  lead()
  // The framework has turned to its empty page by then: only a new start shows another one.
  addEventListener('hashchange', () => lead() && location.reload())
  // #endif
  // #ifdef APP-PLUS
  void page
  // #endif
}

interface Route {
  path: string
  alias?: string
  loader(): Promise<unknown>
}

/** Has a browser fetch a page before it is opened. A phone has them all. */
export function fetchAhead(page: string) {
  // #ifdef H5
  const { __uniRoutes: routes = [] } = globalThis as { __uniRoutes?: Route[] }
  routes
    .find(({ path, alias }) => page === path || page === alias)
    ?.loader()
    .catch(() => {})
  // #endif
}

/** Has a browser ask before it loads the app anew, or closes it, while something would be lost. */
export function askBeforeReload(holdsUnsaved: () => boolean) {
  // #ifdef H5
  addEventListener('beforeunload', (event) => holdsUnsaved() && event.preventDefault())
  // #endif
  // #ifdef APP-PLUS
  void holdsUnsaved
  // #endif
}

/** Starts the app anew, in a browser at the page one looks at. Says no where that would only lose it. */
export async function startAgain(): Promise<boolean> {
  // #ifdef H5
  // Without a network the browser would put its own error page in place of the app.
  if (!(await isReachable(location.pathname))) return false
  location.reload()
  // #endif
  // #ifdef APP-PLUS
  plus.runtime.restart()
  // #endif
  return true
}
