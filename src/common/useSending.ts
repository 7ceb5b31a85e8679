import { getCurrentScope, onScopeDispose, ref } from 'vue'
import type { ApiResponse } from './request'
import { say, type Message } from './messages'
import { stayHere } from './pages'
import { serverError } from './texts/failures'

/** What to say about a refusal: words for when the server gives no reason, or the reason put into words. */
export type Failure = Message | ((reason: string) => Message)

/**
 * One guard for everything a screen sends. From the first tap until the page has gone or the server refused,
 * further taps do nothing. `send` gives the answer's result on success, after `then` was told.
 */
export function useSending() {
  const sending = ref(false)
  let left = false
  if (getCurrentScope()) onScopeDispose(() => (left = true))

  async function send<T>(
    request: () => Promise<ApiResponse<T>>,
    then: {
      /** Runs on success. Return 'stay' when the page stays open and may send again. */
      done: (result: T) => 'stay' | void | Promise<'stay' | void>
      failed?: Failure
    },
  ) {
    if (sending.value) return
    sending.value = true
    let stay: 'stay' | void = 'stay'
    try {
      const answer = await request()
      const done = () => then.done(answer.result as T)
      if (answer.code === 0) stay = await (left ? stayHere(done) : done())
      else sayRefusal(answer, then.failed)
    } catch {
      // The client has already said what happened.
    } finally {
      if (stay) sending.value = false
    }
  }

  return { sending, send }
}

/** Shows why the server refused. What came back without a word from it is a server error. */
export function sayRefusal({ msg }: { msg?: unknown }, failed?: Failure) {
  const reason = typeof msg === 'string' ? msg : ''
  say(typeof failed === 'function' ? failed(reason) : reason || failed || (msg === undefined ? serverError : ''), 2000)
}
