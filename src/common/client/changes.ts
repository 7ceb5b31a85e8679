import { onHide, onShow } from '@dcloudio/uni-app'
import type { ApiResponse } from './request'

/** What pages load and others change. */
export type RecordName =
  | 'account' | 'verification' | 'roles' | 'posts' | 'pastures' | 'members' | 'animals' | 'herds' | 'archives' | 'traces'
  | 'collection' | 'evaluations' | 'footprints' | 'trade' | 'sales' | 'orders' | 'villagers' | 'notices' | 'notes'

const versions: Partial<Record<RecordName, number>> = {}

/**
 * For the functions that save: `changes('posts', $api.PUT(…))`. Every page that shows such records, wherever it lies in the
 * stack, learns that they are no longer as loaded. A change whose answer was lost may have been made as well.
 */
export async function changes<T>(name: RecordName, saving: Promise<ApiResponse<T>>): Promise<ApiResponse<T>> {
  let refused = false
  try {
    const answer = await saving
    refused = answer.code > 0
    return answer
  } finally {
    if (!refused) versions[name] = (versions[name] ?? 0) + 1
  }
}

/**
 * Reloads when the page shows again after one of these records was changed elsewhere. Gives a function for who shows a
 * change already: what was changed up to then needs no reload.
 */
export function reloadAfterChange(records: RecordName[], reload: () => void) {
  const seen = () => records.map((name) => versions[name] ?? 0).join()
  let last = seen()
  onShow(() => {
    if (seen() === last) return
    last = seen()
    reload()
  })
  return () => void (last = seen())
}

/** Reloads whenever the user comes back to the page: others change what it shows as well. */
export function reloadOnReturn(reload: () => void) {
  let away = false
  onHide(() => (away = true))
  onShow(() => {
    if (away) reload()
    away = false
  })
}
