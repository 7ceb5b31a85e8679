import { ref } from 'vue'
import type { ApiResponse } from './request'
import { say, type Message } from './messages'

/**
 * One guard for everything a screen sends. From the first tap until the page has gone or the server refused,
 * further taps do nothing. `send` gives the answer's result on success, after `then` was told.
 */
export function useSending() {
  const sending = ref(false)

  async function send<T>(
    request: () => Promise<ApiResponse<T>>,
    then: {
      /** Runs on success. Return 'stay' when the page stays open and may send again. */
      done: (result: T) => 'stay' | void | Promise<'stay' | void>
      /** Stands before the server's own reason. */
      failed?: Message
    },
  ) {
    if (sending.value) return
    sending.value = true
    let stay: 'stay' | void = 'stay'
    try {
      const answer = await request()
      if (answer.code === 0) stay = await then.done(answer.result as T)
      else sayRefusal(answer, then.failed)
    } catch {
      // The client has already said what happened.
    } finally {
      if (stay) sending.value = false
    }
  }

  return { sending, send }
}

/** Shows why the server refused, with the screen's own words where it gave no reason. */
export function sayRefusal(answer: { msg?: unknown }, otherwise?: Message) {
  const reason = typeof answer.msg === 'string' ? answer.msg : ''
  if (reason || otherwise) say(reason || (otherwise as Message), 2000)
}
