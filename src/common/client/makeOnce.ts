import { systemLanguage } from '@/common/language'
import { mayHaveArrived } from '@/common/texts/failures'
import { earlierArrived } from '@/common/texts/leaving'
import { reported, type ApiResponse } from './request'

interface Making<T, W> {
  /** Looks on the server for the record that was made from what was sent. */
  find(sent: W): Promise<ApiResponse<T | undefined>>
  /** Shows the record that an earlier try has made, when the user has written something else since. */
  showEarlier?(record: T): unknown
}

/**
 * For a record that must not be made twice. When the answer to its making is lost, it is looked for; when that cannot be told
 * either, the next try looks first. Gives what was found, or the server's answer. What the user has corrected since his first
 * try is not taken for sent.
 */
export function makeOnce<T, W = void>({ find, showEarlier }: Making<T, W>) {
  let unsure: { sent: W } | undefined
  const answer = (code: number, text: typeof mayHaveArrived) => ({ code, msg: text[systemLanguage.value] })

  async function look(sent: W) {
    const found = await find(sent).catch(reported)
    if (found?.code === 0) unsure = undefined
    return found
  }

  return async function create(request: () => Promise<ApiResponse<T>>, written: W): Promise<ApiResponse<T>> {
    // A form goes on changing the record that it hands in.
    const now = written === undefined ? written : (JSON.parse(JSON.stringify(written)) as W)
    if (unsure) {
      const { sent } = unsure
      const earlier = await look(sent)
      if (earlier?.code !== 0) return answer(-1, mayHaveArrived)
      if (earlier.result) {
        if (JSON.stringify(sent) === JSON.stringify(now)) return earlier as ApiResponse<T>
        void showEarlier?.(earlier.result)
        return answer(1, earlierArrived)
      }
    }
    const made = (await request().catch(reported)) ?? { code: -1, msg: '' }
    if (made.code !== -1) return made
    unsure = { sent: now }
    const found = await look(now)
    if (found?.code !== 0) return answer(-1, mayHaveArrived)
    return found.result ? (found as ApiResponse<T>) : made
  }
}
