import { Chat } from './chat/messages'
import { makeDictionaries } from './world/dictionary'
import { Files } from './files/files'
import { makeMarket } from './posts/records'
import { makeNodes } from './sale/nodes'
import { makePastures } from './pastures/pastures'
import { makePeople } from './people/people'
import type { Note } from './notes/notes'
import type { Notice } from './notices/notices'
import { Phones } from './phone/phones'
import { Push } from './phone/push'
import { makeRegions } from './regions/regions'
import { Sessions } from './people/sessions'
import { makeSpecies } from './livestock/species'

export type { User } from './people/people'
export type { Region } from './regions/regions'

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
