import { computed, getCurrentInstance, onUnmounted, ref } from 'vue'
import { reloaded } from '@/common/client/changes'
import { isLost, loginsEnded, noAnswer, Reported, signInAgain, type ApiResponse } from '@/common/client/request'
import { systemLanguage } from '@/common/language'
import { doubleTap } from '@/common/page/layers'
import type { LastTry } from '@/common/page/leaving'
import { endTelling, say, type Message } from '@/common/page/messages'
import { usePage } from '@/common/page/usePage'
import { mayHaveArrived, notGoneOn, serverError } from '@/common/texts/failures'
import { herdsman } from '@/common/texts/herdsman'

/** What to say about a refusal: words for when the server gives no reason, or the reason put into words. */
export type Failure = Message | ((reason: string) => Message)

export interface Then<T> {
  /**
   * What is told on success, or what follows it. This runs also when the user has gone elsewhere: what it says follows him,
   * where it leads does not, see `usePage`.
   */
  done?: Message | ((result: T) => unknown)
  /** Goes back by so many pages after success, when there was time to read the message */
  leave?: number
  failed?: Failure
  /** Runs when the answer was lost: the server may have done it all the same, and would refuse to do it again. */
  lost?: () => unknown
}

/**
 * One guard for everything a screen sends. From the first tap until the answer was dealt with, and on until the page has
 * left or the next one is open, further taps do nothing.
 */
export function useSending() {
  const page = usePage()
  const busy = ref(false)
  const sending = computed(() => busy.value || page.moving.value)
  const lastTry = ref<LastTry>()
  let gone = false
  if (getCurrentInstance()) onUnmounted(() => (gone = true))

  /** Nothing is sent that is not `ready`. A request that gives nothing was not made: its user thought better of it. */
  async function send<T>(
    request: () => Promise<ApiResponse<T> | undefined>,
    { done, leave, failed, lost }: Then<T>,
    ready?: () => Promise<boolean>,
  ) {
    if (sending.value) return
    function succeed(result: T) {
      const following = typeof done === 'function' ? done(result) : done && page.sayDone(done)
      if (leave) page.leaveSoon(() => page.goBack(leave))
      return following
    }
    busy.value = true
    endTelling()
    const secondTap = new Promise((passed) => setTimeout(passed, doubleTap))
    const logins = loginsEnded()
    let [isAsked, isDone] = [false, false]
    try {
      if (ready && !(await ready())) return
      const before = lastTry.value
      lastTry.value = 'out'
      isAsked = true
      const told = await request().finally(() => (lastTry.value = before))
      isAsked = Boolean(told)
      // Whoever signs in next on this phone has nothing to do with it.
      if (!told || logins !== loginsEnded() || told.isSignedOut) return
      // Without a line nothing has arrived now, but what was sent before may have.
      const answer = before && told.code === noAnswer ? { ...told, unsure: true } : told
      isDone = answer.code === 0
      // A refusal says nothing about an earlier try that was never answered.
      lastTry.value = isDone ? undefined : isLost(answer) ? 'unclear' : before
      if (isDone) await page.tellAnywhere(() => succeed(answer.result as T))
      // That something did not arrive concerns its user wherever he is by now.
      else {
        sayRefusal(answer, failed)
        if (isLost(answer)) lost?.()
      }
      // A slow list would take a second tap on what is done.
      await reloaded()
    } catch (error) {
      if (error instanceof Reported) {
        if (logins !== loginsEnded()) return
        // It failed while something else was loading in silence.
        if (!error.isTold && !error.isSignedOut) say(serverError)
        if (isDone || !error.unsure) return
        // A server that fails may do so after its work.
        lastTry.value = 'unclear'
        void lost?.()
        return
      }
      console.error(error)
      page.say(isDone ? notGoneOn : serverError, 2000)
    } finally {
      // The second tap of a double one may come after a quick answer: it would do the same to what comes next.
      if (isDone) await secondTap
      else if (isAsked && !gone) signInAgain()
      busy.value = false
    }
  }

  /** The answer to a request that was not made because its user had left before he was asked; none when he thought better of it. */
  function unasked(): ApiResponse<never> | undefined {
    // `again` has these words told alone, without those that the deed has for its failures.
    const msg = herdsman.tips.submitFail[systemLanguage.value]
    return page.leftUnasked() ? { code: noAnswer, msg, unsure: false, again: true } : undefined
  }

  return { sending, send, lastTry: () => lastTry.value, unasked }
}

/**
 * Why the server refused. What came back without a word from it is a server error; what may have been done has not failed,
 * nor need it when the try before is the reason.
 */
export function refusal({ msg, unsure, again }: Partial<ApiResponse>, failed?: Failure): Message {
  if (unsure) return mayHaveArrived
  const reason = typeof msg === 'string' ? msg : ''
  if (again && reason) return reason
  return typeof failed === 'function' ? failed(reason) : reason || failed || (msg === undefined ? serverError : '')
}

export const sayRefusal = (answer: Partial<ApiResponse>, failed?: Failure) => say(refusal(answer, failed), 2000)
