import type { ApiResponse } from '@/common/client/request'
import type { Answers, Message } from '@/common/page/messages'
import { usePage } from '@/common/page/usePage'
import { useSending, type Then } from './useSending'

/** A question, or the question with what its buttons say. */
type Question = Message | ({ text: Message; title?: Message } & Answers)

export interface Action<T = unknown, A = unknown> extends Then<T> {
  /**
   * Asked first, with the number and the name of what it is done to. A function asks in its own way, such as for a reason:
   * what it gives goes to `send`; nothing when the user thought better of it.
   */
  ask?: Question | (() => Promise<A | undefined>)
  /** The request, wrapped in `changes`, so that whatever shows the record loads it again */
  send: (answer: A) => Promise<ApiResponse<T> | undefined>
}

/**
 * The one way to do something with a record: ask, send once, tell how it ended, and show what has become of it, or leave.
 * Without an answer the page stays as its user has left it, over what it has read anew.
 */
export function useActing() {
  const page = usePage()
  const { sending: acting, send } = useSending()

  async function answerTo(question: Question) {
    const { text, title, ...answers } = typeof question === 'object' && 'text' in question ? question : { text: question }
    return (await page.ask(text, title, answers)) || undefined
  }

  async function request<T, A>({ ask, send: deliver }: Action<T, A>) {
    const answer = typeof ask === 'function' ? await ask() : ask === undefined || (await answerTo(ask))
    return answer === undefined ? undefined : page.whileWaiting(deliver(answer as A))
  }

  const act = <T, A = unknown>(action: Action<T, A>) => send(() => request(action), action)
  return { acting, act }
}
