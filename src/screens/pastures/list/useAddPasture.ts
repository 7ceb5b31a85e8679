/*
 * Decides where a tap on adding a pasture leads. A herdsman goes straight to the page for adding
 * one. Anybody else is led by the state of his verification: a verified person is offered to
 * become a herdsman, others are sent to verify themselves.
 */
import { reported } from '@/common/client/request'
import { useActing } from '@/common/forms/useActing'
import { refusal, useSending } from '@/common/forms/useSending'
import { usePage } from '@/common/page/usePage'
import { becomeHerdsman, readIsHerdsman } from '@/model/identity/herdsman'
import { readVerification, isFirm, isVerifiedPerson, verificationStatus } from '@/model/identity/verification'
import { texts } from './texts'

/** Only herdsmen have pastures: leads who is none on the way there. */
export function useAddPasture() {
  const { ask, here, open, say, whileWaiting } = usePage()
  const { sending, send } = useSending()
  const { act } = useActing()
  const verify = () => open('/pages/herdsman/cn/my/realNameAuthentication/realNameAuthenticationBank')

  async function leadOn() {
    const { result, ...answer } = await whileWaiting(readVerification())
    if (!result) return say(refusal(answer), 2000)
    // Who has left meanwhile is asked nothing.
    await here()
    // Somebody whose verification is still under review is asked first whether he wants to start
    // again. Without a review under way the verification page opens at once.
    const underReview = !isFirm(result) && result.status === verificationStatus.underReview
    if (isVerifiedPerson(result)) {
      await act({ ask: texts.askHerdsman, send: becomeHerdsman, done: () => say(texts.nowHerdsman, 2000) })
    } else if (!underReview || (await ask(texts.askVerifyAgain, undefined, { yes: texts.verifyAgain }))) verify()
  }

  return async () => {
    if (sending.value) return
    // Stays undefined when the question to the server fails. That is why false is tested for
    // explicitly below: a failed read must not be taken for "no herdsman".
    let herdsman: boolean | undefined
    await send(() => whileWaiting(readIsHerdsman()), { done: (is) => (herdsman = is) })
    if (herdsman) open('/pages/pasture/cn/topasture')
    else if (herdsman === false) await leadOn().catch(reported)
  }
}
