import { reported, type ApiResponse } from './request'

/** What pages load and others change. */
export type RecordName =
  | 'account'
  | 'verification'
  | 'roles'
  | 'posts'
  | 'pastures'
  | 'members'
  | 'animals'
  | 'unsentWeights'
  | 'herds'
  | 'archives'
  | 'traces'
  | 'moments'
  | 'collection'
  | 'evaluations'
  | 'footprints'
  | 'trade'
  | 'sales'
  | 'purchases'
  | 'buyingPoints'
  | 'orders'
  | 'villagers'
  | 'notices'
  | 'notes'

/** What it gives is waited for, see `reloaded`. */
type Listener = (name: RecordName, done: boolean, ids?: number[]) => unknown

const listeners = new Set<Listener>()

/** Reloads that a change has set off, as long as they run. */
const reloading = new Set<Promise<unknown>>()

/** Calls a function after each change; gives one that ends this. */
export function onChange(listener: Listener) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** Says that such records, or those with these ids, may no longer be as they were loaded; surely so when the change is `done`. */
export function announce(name: RecordName, done = false, ids?: number[]) {
  for (const listener of [...listeners]) {
    const reload = Promise.resolve(listener(name, done, ids))
      .catch(reported)
      .finally(() => reloading.delete(reload))
    reloading.add(reload)
  }
}

/** Ends when what shows the last changes has loaded again. */
export const reloaded = () => Promise.all([...reloading])

/**
 * For the functions that save: `changes('posts', $api.PUT(…))`. Whatever shows such records loads them again: at once on the
 * page that the user looks at, else when he comes back to it. Also after a refusal, which often means that somebody else was
 * faster, and after a lost answer, when the change may have been made. With the ids of the only records that are changed, long
 * lists load their rows alone.
 */
export async function changes<T>(name: RecordName, saving: Promise<ApiResponse<T>>, ids?: number[]): Promise<ApiResponse<T>> {
  let done = false
  try {
    const answer = await saving
    done = answer.code === 0
    return answer
  } finally {
    announce(name, done, ids)
  }
}
