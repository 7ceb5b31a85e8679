import { Chat } from './world/chat'
import { makeDictionaries } from './world/dictionary'
import { Files } from './world/files'
import { makeMarket } from './world/market'
import { makeNodes } from './world/nodes'
import { makePastures } from './world/pastures'
import { makePeople } from './world/people'
import type { Note } from './world/notes'
import type { Notice } from './world/notices'
import { Phones } from './world/phones'
import { Push } from './world/push'
import { makeRegions } from './world/regions'
import { Sessions } from './world/sessions'
import { makeSpecies } from './world/species'

export type { User } from './world/people'
export type { Region } from './world/regions'

export interface Feedback {
  userId: number
  title: string
  content: string
  score?: number
  language: 0 | 1
}

/** Everything the servers know. Made anew at each start, with the same ids each time. */
export function makeWorld() {
  let lastId = 1000
  /** The id of any new record. */
  const nextId = () => ++lastId

  const files = new Files(nextId)
  const regions = makeRegions()
  const people = makePeople(regions, files)

  return {
    nextId,
    files,
    regions,
    people,
    sessions: new Sessions(),
    chat: new Chat(nextId),
    push: new Push(),
    phones: new Phones(),
    dictionaries: makeDictionaries(),
    species: makeSpecies((path) => files.picture(path)),
    nodes: makeNodes(people, files),
    pastures: makePastures(nextId, regions, people, files),
    ...makeMarket(nextId, people, files),
    notes: [] as Note[],
    notices: [] as Notice[],
    feedback: [] as Feedback[],
    /** The newest Android package: its version code, what is new, and its file */
    newestApp: { androidVersion: 100, updateContent: '', fileId: 0 },
  }
}

export type World = ReturnType<typeof makeWorld>
