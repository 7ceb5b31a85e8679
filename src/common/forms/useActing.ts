import type { ApiResponse } from '@/common/client/request'
import { useLang } from '@/common/language'
import type { Answers, Message } from '@/common/page/messages'
import { usePage } from '@/common/page/usePage'
import type { Bilingual } from '@/common/texts/dictionary'
import { refusal, useSending, type Then } from './useSending'

/** A question, or the question with what its buttons say. */
type Question = Message | ({ text: Message; title?: Message } & Answers)

interface Action<T = unknown, A = unknown> extends Then<T> {
  /**
   * Reads the record anew before the question, and again after the yes, as it may stand open for long. What it gives is told
   * in place of an answer, and nothing is sent: see `otherThanSeen`.
   */
  other?: () => Promise<ApiResponse<never> | undefined>
  /**
   * Asked first, with the number and the name of what it is done to. A function asks in its own way, such as for a reason:
   * what it gives goes to `send`; nothing when the user thought better of it.
   */
  ask?: Question | (() => Promise<A | undefined>)
  /** What the waiting sign says */
  sign?: Bilingual
  /** The request, wrapped in `changes`, so that whatever shows the record loads it again */
  send: (answer: A) => Promise<ApiResponse<T> | undefined>
}

/**
 * The one way to do something with a record: ask, send once, tell how it ended, and show what has become of it, or leave.
 * Without an answer the page stays as its user has left it, over what it has read anew.
 */
export function useActing() {
  const page = usePage()
  const { t } = useLang()
  const { sending: acting, send, lastTry, unasked } = useSending()

  async function answerTo(question: Question) {
    const { text, title, ...answers } = typeof question === 'object' && 'text' in question ? question : { text: question }
    return (await page.ask(text, title, answers)) || undefined
  }

  async function request<T, A>({ other, ask, sign, send: deliver }: Action<T, A>) {
    const sendAsSeen = (answer: A) => page.whileWaiting((async () => (await other?.()) ?? deliver(answer))(), sign && t(sign))
    if (ask === undefined) return sendAsSeen(true as A)
    const changed = (other && (await page.whileWaiting(other()))) ?? unasked()
    if (changed) return changed
    const answer = typeof ask === 'function' ? await ask() : ((await answerTo(ask)) as A | undefined)
    return answer === undefined ? unasked() : sendAsSeen(answer)
  }

  function act<T, A = unknown>(action: Action<T, A>) {
    // After a lost answer the change may be his own: then only the reason is told, as nothing need have failed.
    const isUnclear = action.other && lastTry() === 'unclear'
    const failed = (reason: string) => reason || refusal({ msg: '' }, action.failed)
    return send(() => request(action), isUnclear ? { ...action, failed } : action)
  }
  return { acting, act, lastTry }
}
