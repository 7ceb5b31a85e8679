import type { Area } from './area'

/** Everything the servers know. Each area adds its records, see `Area`. */
export interface World {
  /** The id of any new record */
  nextId: () => number
}

/** Makes the world anew, with the same ids each time. A record is made when it is first asked for, at the latest here. */
export function makeWorld(areas: Area[]): World {
  let lastId = 1000
  const world = { nextId: () => ++lastId } as World
  const names = areas.flatMap(({ records = {} }) =>
    Object.entries(records).map(([name, make]) => {
      const get = () => {
        const value = (make as (world: World) => unknown)(world)
        Object.defineProperty(world, name, { value, writable: true })
        return value
      }
      Object.defineProperty(world, name, { get, configurable: true, enumerable: true })
      return name
    }),
  )
  for (const name of names) void world[name as keyof World]
  return world
}
