import { isLost, noSuchRecord, reported, type ApiResponse } from './request'

/** Another refusal, such as that of a busy server, says nothing about the record. */
const isNoMore = ({ code, result }: ApiResponse<unknown>) => code === noSuchRecord || (code === 0 && !result)

/**
 * For the end of a record, or of its present state. When the answer is lost, the record itself tells: one that is no more has
 * ended. So it does when the next try is refused, as the lost one may have done it.
 */
export async function ending<T>(request: Promise<ApiResponse<T>>, read: () => Promise<ApiResponse<unknown>>): Promise<ApiResponse<T>> {
  const isUnclear = await request.then(
    (answer) => isLost(answer) || answer.again,
    () => true,
  )
  const found = isUnclear ? await read().catch(reported) : undefined
  // Another deed was done in its place.
  if (found?.again) return { ...found, result: undefined }
  if (found && isNoMore(found)) return { code: 0, msg: '' }
  return found?.code === 0 ? { ...(await request), unsure: false } : request
}
