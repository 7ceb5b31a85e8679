/*
 * Gives a page the buttons with which the pasture answers a collection, chosen by the question
 * that the collection puts. Each press goes through `act` with two things from `asSeen`: a check
 * that the collection still is as it was seen, and a sending that can be proved by reading anew.
 * Taking the money also waits for a password, which the page hands in through `takePassword`.
 */
import { shallowRef } from 'vue'
import { becoming, proof } from '@/common/client/becoming'
import type { ApiResponse } from '@/common/client/request'
import { otherThanSeen } from '@/common/forms/asSeen'
import { useActing } from '@/common/forms/useActing'
import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import type { Bilingual } from '@/common/texts/dictionary'
import { meanwhile } from '@/common/texts/meanwhile'
import {
  agreeToCollection,
  answeredCollection,
  collectionTerms,
  hasWeightsOf,
  isDecided,
  isWeighed,
  questionOf,
  refuseCollection,
  sumsOf,
} from '@/model/orders/collections'
import { answer, confirmMoney, type CollectRequest } from '@/model/orders/receipts'
import { aboutTerms } from '@/model/sale/texts'
import { submitted } from '../animal/texts'
import { decisions } from '../order/texts'
import { answered, texts } from './texts'

/**
 * What the pasture answers to a collection: to its weights, and later to the question whether the money came. It is `read` anew
 * before, with the weights that the user has corrected.
 */
export function useCollectionAnswers(read: () => Promise<ApiResponse<CollectRequest>>) {
  const { t } = useLang()
  const { say } = usePage()
  const { acting, act, lastTry } = useActing()
  /** Takes the password, while it is asked for */
  const takePassword = shallowRef<(password?: string) => void>()

  // Stays pending until the page calls `takePassword`. An empty string keeps the question open for
  // another try, while a call without a value ends it with undefined.
  const password = () =>
    new Promise<string | undefined>((answer) => {
      takePassword.value = (typed) => {
        if (typed === '') return say(texts.password)
        takePassword.value = undefined
        answer(typed)
      }
    })

  /** For an answer to the collection as its user sees it now. When the server's is lost, the collection tells whether his has arrived. */
  const asSeen = <A>(seen: CollectRequest, send: (seen: CollectRequest, given: A) => Promise<ApiResponse>, leadsTo: number) => ({
    other: () => otherThanSeen('orders', seen, read, collectionTerms),
    // The status reached shows that the answer has arrived, the status seen that it has not. With
    // `agreed` the weights must match too, since a colleague may have agreed to others: 50.5 is
    // taken for the seen 50.54, 45 is not.
    send: (given: A) =>
      becoming(send(seen, given), read, (now) =>
        proof(now.status === leadsTo, now.status === seen.status, leadsTo !== answeredCollection.agreed || hasWeightsOf(now, seen)),
      ),
  })
  const reply = (request: CollectRequest, send: typeof agreeToCollection, leadsTo: number, ask?: Bilingual) =>
    act({ ...answered, ...asSeen(request, send, leadsTo), ask, leave: 1 })

  function agree(request: CollectRequest) {
    // Weights are needed only until the collection is decided; after that it can be agreed to
    // without this check.
    if (!isDecided(request) && !isWeighed(request)) return say(texts.noWeight)
    const question = aboutTerms({ balance: sumsOf(request).balance }, decisions.askToAcceptPart)
    return reply(request, agreeToCollection, answeredCollection.agreed, question)
  }

  // The status expected here is what a lost answer is judged by, so it has to be the one that the
  // server sets: arbitration once the collection is decided, a plain refusal before.
  const refuse = (request: CollectRequest) =>
    reply(request, refuseCollection, isDecided(request) ? answeredCollection.inArbitration : answeredCollection.refused)

  // This leads to `agreed` as well, so a lost answer is proved by the weights too.
  const missMoney = (request: CollectRequest) =>
    act({
      ...submitted,
      ...asSeen(request, (seen) => answer('missMoney', seen), answeredCollection.agreed),
      ask: texts.askNoMoney,
      leave: 1,
    })

  const takeMoney = (request: CollectRequest) =>
    act({ ...submitted, ...asSeen(request, confirmMoney, answeredCollection.paid), ask: password, sign: meanwhile.submitting, leave: 2 })

  function buttonsFor(request: CollectRequest) {
    // Texts and `disabled` are read when the buttons are made, so `buttonsFor` has to be called
    // again to follow `acting`.
    const button = (text: keyof typeof texts, press: () => unknown, kind?: 'danger') => ({
      text: t(texts[text]),
      press,
      kind,
      disabled: acting.value,
    })
    const question = questionOf(request)
    if (question === 'weights') {
      return [button('refuse', () => refuse(request), 'danger'), button('agree', () => agree(request))]
    }
    if (question !== 'money') return []
    return [button('noMoney', () => missMoney(request), 'danger'), button('money', () => takeMoney(request))]
  }

  return { takePassword, buttonsFor, lastTry }
}
