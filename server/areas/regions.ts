/*
 * Looks up a region's children and parents by its id, also for people not signed in.
 */
import type { Area } from '../area'

export const regions: Area = {
  main(routes, world) {
    routes.open.get('config/region/:id/down', (call) => world.regions.children(call.needNumber('id')))
    routes.open.get('config/region/:id/parents', (call) => world.regions.parents(call.needNumber('id')))
  },
}
