import { isLost, reported, type ApiResponse } from './request'

const isNoMore = ({ code, result }: ApiResponse<unknown>) => code > 0 || (code === 0 && !result)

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
  if (found && isNoMore(found)) return { code: 0, msg: '' }
  return found?.code === 0 ? { ...(await request), unsure: false } : request
}
