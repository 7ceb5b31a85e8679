import { systemLanguage } from '@/common/language'
import { mayHaveArrived } from '@/common/texts/failures'
import { earlierArrived } from '@/common/texts/leaving'
import { isLost, noAnswer, reported, serverFailed, whileSignedIn, type ApiResponse } from './request'

export interface Making<T, W> {
  make(written: W): Promise<ApiResponse<T>>
  /** Looks on the server for the record that was made from what was sent, or tells that none can be made any more: see `whether`. */
  find(sent: W): Promise<ApiResponse<T | undefined>>
  /** Whether what was found says what was sent, where an earlier try may have made it: else it is corrected, or shown. */
  isMadeFrom?(record: T, sent: W): boolean
  /** Gives the record that an earlier try has made what the user has written since; nothing where that cannot be. */
  correct?(record: T, written: W): Promise<ApiResponse<unknown>> | undefined
  /** Where it cannot be corrected, it is shown. */
  showEarlier?(record: T): unknown
}

/**
 * For a record that must not be made twice. When the answer to its making is lost, it is looked for, and once more before the
 * next try: a slow server may make it in between. Gives what was found, or the server's answer. What the user has corrected
 * since his first try is not taken for sent. Called once by a screen: what it gives remembers the tries.
 */
export function makeOnce<T, W = void>({ make, find, isMadeFrom, correct, showEarlier }: Making<T, W>) {
  /** The last try, while nobody knows what came of it */
  let lost: { sent: W } | undefined
  /** What an earlier try has made, until it says what the user has written since */
  let earlier: T | undefined
  const nobodyKnows = (found?: ApiResponse<T | undefined>) =>
    found?.again ? (found as ApiResponse<T>) : { code: noAnswer, msg: mayHaveArrived[systemLanguage.value], unsure: true }

  /** What cannot tell is taken for what was sent. */
  const says = (record: T, sent: W, now: W) => isMadeFrom?.(record, now) ?? JSON.stringify(sent) === JSON.stringify(now)

  async function look(sent: W) {
    const found = await find(sent).catch(reported)
    if (found?.result) lost = undefined
    return found
  }

  async function bringUpToDate(record: T, written: W): Promise<ApiResponse<T>> {
    const correcting = correct?.(record, written)
    if (!correcting) {
      earlier = undefined
      void showEarlier?.(record)
      return { code: 1, msg: earlierArrived[systemLanguage.value] }
    }
    const { code, msg, unsure } = await correcting.catch(serverFailed)
    if (code === 0) earlier = undefined
    return { code, msg, unsure, result: record }
  }

  return async function create(written: W): Promise<ApiResponse<T>> {
    // A form goes on changing the record that it hands in.
    const now = written === undefined ? written : (JSON.parse(JSON.stringify(written)) as W)
    if (lost) {
      const { sent } = lost
      const found = await look(sent)
      if (found?.code !== 0) return nobodyKnows(found)
      if (found.result && says(found.result, sent, now)) return found as ApiResponse<T>
      earlier = found.result
    }
    if (earlier) return bringUpToDate(earlier, now)
    const made = await whileSignedIn(make(written).catch(serverFailed))
    if (made.isSignedOut) return made
    lost = isLost(made) ? { sent: now } : undefined
    if (!lost) return made
    const found = await look(now)
    if (found?.code !== 0) return nobodyKnows(found)
    if (!found.result) return { ...made, unsure: false }
    if (says(found.result, now, now)) return found as ApiResponse<T>
    earlier = found.result
    return bringUpToDate(earlier, now)
  }
}
