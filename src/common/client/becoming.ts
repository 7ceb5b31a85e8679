import { systemLanguage } from '@/common/language'
import { changedMeanwhile } from '@/common/texts/failures'
import { ending } from './ending'
import { noAnswer, noSuchRecord, type ApiResponse } from './request'

/** Whether a deed was done, or somebody else's `other` one in its place; nothing when that cannot be told. */
export type Proof = boolean | 'other' | undefined

/**
 * What a state proves that others change, too: only the one that the deed leads to proves it, where what was sent stands as `own`,
 * and only one that it can still start from proves the contrary.
 */
export const proof = (isThere: boolean, isOpen: boolean, own = true): Proof => (isThere ? own || 'other' : isOpen ? false : undefined)

/** Whether a record `isSo`. After another deed this one is not to be tried again. */
export async function whether<R>(asked: Promise<ApiResponse<R>>, isSo: (record: R) => Proof): Promise<ApiResponse<boolean>> {
  const { result: now, ...answer } = await asked
  const told = now ? isSo(now) : false
  if (told === 'other') return { code: noSuchRecord, msg: changedMeanwhile[systemLanguage.value], again: true }
  return told === undefined ? { code: noAnswer, msg: '' } : { ...answer, result: told }
}

/**
 * For a deed that brings a record into another state. When the answer is lost, the record tells whether it `isSo` by now; one
 * that cannot be read tells nothing, nor does one that gives no `proof`.
 */
export const becoming = <T, R>(
  request: Promise<ApiResponse<T>>,
  read: () => Promise<ApiResponse<R>>,
  isSo: (record: R) => Proof,
): Promise<ApiResponse<T>> =>
  ending(request, async () => {
    const { code, msg, result, again } = await whether(read(), isSo)
    // What ends is the state of before: only a record that was read can tell.
    return { code: again ? code : code && noAnswer, msg, result: !result, again }
  })
