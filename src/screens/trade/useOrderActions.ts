/*
 * Builds the buttons of a trade order and carries out what they stand for. A press goes through
 * `take`, which hands `act` the question, the comparison with what was seen, the request and the
 * words for its outcome. Where a reason may be given, the open question sits in `asking` until its
 * `answer` is called; drafts are kept by order id.
 */
import { ref } from 'vue'
import { otherThanSeen } from '@/common/forms/asSeen'
import { useActing } from '@/common/forms/useActing'
import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import type { Bilingual } from '@/common/texts/dictionary'
import { general } from '@/common/texts/general'
import { actionsFor, actOnOrder, readTradeOrder, dealTerms, type OrderAction, type TradeOrder } from '@/model/trade/orders'
import { actions, order as texts } from './texts'

/** What the pasture does with a trade order. In Chinese it may say why it refuses or cancels. */
export function useOrderActions({ leavesDeleted = false } = {}) {
  const { cn, t } = useLang()
  const { ask, sayDone } = usePage()
  const { act } = useActing()
  /** A question that takes a reason, while it is open */
  const asking = ref<{ question: string; no?: Bilingual; reason: string; answer: (reason?: string) => void }>()
  /** What he has written, by the order's id, until it has arrived */
  const reasons = new Map<number, string>()

  // An empty string means agreed without a reason, undefined means that he backed out, so the two
  // must not be merged.
  async function reasonFor(id: number, action: OrderAction): Promise<string | undefined> {
    const { sure } = actions[action]
    const no = action === 'cancel' ? general.back : undefined
    if (!cn || action === 'accept' || action === 'delete') {
      return (await ask(sure, undefined, { no, danger: action !== 'accept' })) ? '' : undefined
    }
    // Waits until `answer` is called, and starts from the draft kept for this order, if there is
    // one.
    const reason = await new Promise<string | undefined>(
      (answer) => (asking.value = { question: t(sure), no, reason: reasons.get(id) ?? '', answer }),
    )
    // The draft is kept whether he agreed or not, and has to be read before `asking` is cleared.
    reasons.set(id, asking.value!.reason)
    asking.value = undefined
    return reason
  }

  const take = (order: TradeOrder, action: OrderAction) =>
    act({
      ask: () => reasonFor(order.id, action),
      other: () => otherThanSeen('trade', order, () => readTradeOrder(order.id), dealTerms(order)),
      send: (reason: string) => actOnOrder(order.id, action, reason),
      done() {
        // Only success drops the draft; after a failure the next question shows it again.
        reasons.delete(order.id)
        sayDone(actions[action].done)
      },
      leave: leavesDeleted && action === 'delete' ? 1 : 0,
      failed: (refusal) => refusal || actions[action].failed,
    })

  const buttonsOf = (order: TradeOrder) =>
    actionsFor(order).map((action) => ({
      text: t(actions[action].name),
      press: () => take(order, action),
      danger: action !== 'accept',
    }))

  const noteOf = ({ state, ranch_reject_reason, merchant_reject_reason }: TradeOrder) =>
    state === 'cancel' ? t(texts.reason) + (ranch_reject_reason || merchant_reject_reason || '') : ''

  return { asking, buttonsOf, noteOf }
}
