/*
 * Stands in for vue-router: the router starts with the first route alone, and the others wait in a
 * map by path. Each is added once, just before a navigation that needs it, be it the first
 * address, a push, a replace or a move that the history reports.
 */
import { createRouter as create, type Router, type RouterOptions } from 'vue-router'

export * from 'vue-router'

const pathOf = (address: string) => address.split(/[?#]/)[0]

/** The framework's router, which learns a route when someone goes there: hundreds at once would hold up the start. */
export function createRouter({ routes, history, ...options }: RouterOptions): Router {
  const [entry, ...others] = routes
  const unknown = new Map(others.map((route) => [route.path, route]))
  function learn(path = '') {
    const route = unknown.get(path)
    if (route) router.addRoute(route)
    unknown.delete(path)
  }

  const listen = history.listen.bind(history)
  history.listen = (hear) =>
    listen((to, from, how) => {
      // Learned before the router hears of the move, or it would find no match.
      learn(pathOf(to))
      hear(to, from, how)
    })

  const router = create({ ...options, history, routes: [entry] })
  learn(pathOf(history.location))
  for (const way of ['push', 'replace'] as const) {
    const go = router[way]
    router[way] = (to) => {
      learn(typeof to === 'string' ? pathOf(to) : 'path' in to ? to.path : '')
      return go(to)
    }
  }
  return router
}
