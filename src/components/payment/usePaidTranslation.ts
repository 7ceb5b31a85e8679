import { ref } from 'vue'
import { useSending } from '@/common/forms/useSending'
import { usePage } from '@/common/page/usePage'
import { useRecord } from '@/common/records/useRecord'
import type { Bilingual } from '@/common/texts/dictionary'
import { applyForTranslation, getAmount } from '@/model/posts/payment'
import { texts } from './texts'
import { usePayment } from './usePayment'

/**
 * Translation for money: `<TranslationFee :fee="…" />` asks with the price, then the payment runs. A page that has the
 * missing part of a post translated calls `apply`. For `paid` see `usePayment`.
 */
export function usePaidTranslation(paid?: (paymentId: number) => void) {
  const { say, sayDone, whileWaiting } = usePage()
  const question = ref<Bilingual>()
  /** They may change at any time: each question reads them anew. */
  const prices = useRecord(
    () =>
      getAmount().catch((error: Error) => {
        const { cn, mn } = texts.noPrices
        say({ cn: `${cn}, ${error.message}`, mn: `${mn}᠂ ${error.message}` })
        throw error
      }),
    { of: () => question.value },
  )
  const { pay } = usePayment(paid ?? (() => sayDone(texts.paid)))
  const { sending, send } = useSending()
  let agreed = () => {}

  /** Shows the fee; `then` runs when the user wants to pay it. */
  function ask(about: Bilingual, then: () => void) {
    question.value = about
    agreed = then
  }
  function close() {
    question.value = undefined
  }
  function agree() {
    if (!question.value) return
    close()
    agreed()
  }

  const apply = (releaseInfoId: number) =>
    ask(texts.sure, () =>
      send(() => whileWaiting(applyForTranslation(releaseInfoId)), {
        done: ({ payment }) => pay({ id: payment.id, releaseInfoId }),
      }),
    )

  return { question, prices, ask, close, agree, apply, pay, sending }
}

export type PaidTranslation = ReturnType<typeof usePaidTranslation>
