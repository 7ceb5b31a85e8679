import { ref } from 'vue'
import { useActing } from '@/common/forms/useActing'
import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import { actionsFor, actOnOrder, type OrderAction, type TradeOrder } from '@/model/trade/orders'
import { actions, order as texts } from './texts'

/** What the pasture does with a trade order. In Chinese it may say why it refuses or cancels. */
export function useOrderActions({ leavesDeleted = false } = {}) {
  const { cn, t } = useLang()
  const { ask } = usePage()
  const { act } = useActing()
  /** A question that takes a reason, while it is open */
  const asking = ref<{ question: string; answer: (reason?: string) => void }>()

  async function reasonFor(action: OrderAction): Promise<string | undefined> {
    const { sure } = actions[action]
    if (!cn || action === 'accept' || action === 'delete') {
      return (await ask(sure, undefined, { danger: action !== 'accept' })) ? '' : undefined
    }
    const reason = await new Promise<string | undefined>((answer) => (asking.value = { question: t(sure), answer }))
    asking.value = undefined
    return reason
  }

  const take = ({ id }: TradeOrder, action: OrderAction) =>
    act({
      ask: () => reasonFor(action),
      send: (reason: string) => actOnOrder(id, action, reason),
      done: actions[action].done,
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
