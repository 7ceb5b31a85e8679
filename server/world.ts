import { Files } from './world/files'
import { makePeople } from './world/people'
import { makeRegions } from './world/regions'
import { Sessions } from './world/sessions'

export type { User } from './world/people'
export type { Region } from './world/regions'

/** Everything the servers know. Made anew at each start, with the same ids each time. */
export function makeWorld() {
  let lastId = 1000
  /** The id of any new record. */
  const nextId = () => ++lastId

  const files = new Files(nextId)
  const regions = makeRegions()
  const people = makePeople(regions, files)

  return { nextId, files, regions, people, sessions: new Sessions() }
}

export type World = ReturnType<typeof makeWorld>
