import { systemLanguage } from '@/common/language'
import { changedMeanwhile } from '@/common/texts/failures'
import { ending } from './ending'
import { noSuchRecord, type ApiResponse } from './request'

/**
 * Whether a deed was done, as far as a state can tell that others change, too: only the one that the deed leads to proves it, and
 * only one that it can still start from proves the contrary.
 */
export const proof = (isThere: boolean, isOpen: boolean) => isThere || (isOpen ? false : undefined)

/** Whether a record `isSo`. When it tells neither, it has moved on, and the deed is not to be tried again. */
export async function whether<R>(asked: Promise<ApiResponse<R>>, isSo: (record: R) => boolean | undefined): Promise<ApiResponse<boolean>> {
  const { result: now, ...answer } = await asked
  const told = now ? isSo(now) : false
  if (told !== undefined) return { ...answer, result: told }
  return { code: noSuchRecord, msg: changedMeanwhile[systemLanguage.value], again: true }
}

/**
 * For a deed that brings a record into another state. When the answer is lost, the record tells whether it `isSo` by now; one
 * that cannot be read tells nothing, nor does one that gives no `proof`.
 */
export const becoming = <T, R>(
  request: Promise<ApiResponse<T>>,
  read: () => Promise<ApiResponse<R>>,
  isSo: (record: R) => boolean | undefined,
): Promise<ApiResponse<T>> =>
  ending(request, async () => {
    const { code, msg, result } = await whether(read(), isSo)
    // What ends is the state of before: only a record that was read can tell.
    return { code: code && -1, msg, result: !result }
  })
