/*
 * Gives a page the user's verification and a `withdraw` that asks first, sends the withdrawal and
 * then leaves the page.
 */
import { useActing } from '@/common/forms/useActing'
import { useRecord } from '@/common/records/useRecord'
import { withReason } from '@/common/texts/fill'
import { general } from '@/common/texts/general'
import { readVerification, otherVerification, withdrawVerification } from '@/model/identity/verification'
import type { WithdrawalTexts } from './texts'

/** The user's own verification, read anew whenever the page shows, and the way to take it back. */
export function useVerification(texts: WithdrawalTexts) {
  const { record: verification, state, load } = useRecord(readVerification, { shows: ['verification'], shared: true })
  const { acting, act } = useActing()

  function withdraw() {
    // Kept for the whole action, so that the comparison and the request concern the verification
    // the user saw, even if a reload replaces the record meanwhile. Without an id nothing is
    // asked.
    const seen = verification.value
    if (!seen?.id) return
    return act({
      other: () => otherVerification(seen),
      ask: { text: texts.ask, no: general.back },
      send: () => withdrawVerification(seen.id),
      done: texts.done,
      leave: 1,
      failed: withReason(texts.failed),
    })
  }

  return { verification, state, load, acting, withdraw }
}
