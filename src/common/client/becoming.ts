import { ending } from './ending'
import type { ApiResponse } from './request'

/**
 * For a deed that brings a record into another state. When the answer is lost, the record tells whether it `isSo` by now; one
 * that cannot be read tells nothing.
 */
export const becoming = <T, R>(
  request: Promise<ApiResponse<T>>,
  read: () => Promise<ApiResponse<R>>,
  isSo: (record: R) => boolean,
): Promise<ApiResponse<T>> =>
  ending(request, async () => {
    const { code, msg, result } = await read()
    // What ends is the state of before: only a record that was read can tell.
    return { code: code && -1, msg, result: !result || !isSo(result) }
  })
