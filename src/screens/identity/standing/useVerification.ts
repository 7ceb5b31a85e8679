import { withReason } from '@/common/texts/fill'
import { usePage } from '@/common/page/usePage'
import { useRecord } from '@/common/records/useRecord'
import { useSending } from '@/common/forms/useSending'
import { findVerification, withdrawVerification } from '@/model/identity/verification'
import type { WithdrawalTexts } from './texts'

/** The user's own verification, read anew whenever the page shows, and the way to take it back. */
export function useVerification(texts: WithdrawalTexts) {
  const { ask, leaveSoon, say } = usePage()
  const { record: verification, state, load } = useRecord(findVerification, { shared: true })
  const { sending, send } = useSending()

  async function withdraw() {
    const id = verification.value?.id
    if (!id || sending.value || !(await ask(texts.ask))) return
    await send(() => withdrawVerification(id), {
      done() {
        say(texts.done)
        leaveSoon()
      },
      lost: load,
      failed: withReason(texts.failed),
    })
  }

  return { verification, state, load, sending, withdraw }
}
