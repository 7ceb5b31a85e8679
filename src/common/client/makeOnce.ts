import { reported, type ApiResponse } from './request'
import { systemLanguage } from '@/common/language'
import { mayHaveArrived } from '@/common/texts/failures'

type Find<T> = () => Promise<ApiResponse<T | undefined>>

/**
 * For a record that must not be made twice. When the answer to its making is lost, `find` tells whether it is there;
 * when that cannot be told either, the next try looks first. Gives what was found, or the server's answer.
 */
export function makeOnce<T>(find: Find<T>) {
  let unsure = false
  const unknown = () => ({ code: -1, msg: mayHaveArrived[systemLanguage.value] })

  async function look() {
    const found = await find().catch(reported)
    if (found?.code === 0) unsure = false
    return found
  }

  return async function create(request: () => Promise<ApiResponse<T>>): Promise<ApiResponse<T>> {
    if (unsure) {
      const earlier = await look()
      if (earlier?.code !== 0) return unknown()
      if (earlier.result) return earlier as ApiResponse<T>
    }
    const answer = (await request().catch(reported)) ?? { code: -1, msg: '' }
    if (answer.code !== -1) return answer
    unsure = true
    const found = await look()
    if (found?.code !== 0) return unknown()
    return found.result ? (found as ApiResponse<T>) : answer
  }
}
