/*
 * Asks for the user's verification before a new post is begun. A verified person goes on to the
 * category page in his language; others are asked, and only a yes leads to the verification page.
 */
import { useSending } from '@/common/forms/useSending'
import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import { serverError } from '@/common/texts/failures'
import { general } from '@/common/texts/general'
import { readVerification, isVerifiedPerson } from '@/model/identity/verification'
import { texts } from './texts'

/** The way to a new post: open to a verified person, while others are offered the verification. */
export function useNewPost() {
  const { ask, open, openIn, whileWaiting } = usePage()
  const { lang, cn } = useLang()
  const { sending, send } = useSending()

  async function offerVerification() {
    if (!(await ask(texts.verifyFirst, general.tips, { yes: texts.verify, no: texts.later }))) return
    open('/pages/herdsman/cn/my/realNameAuthentication/realNameAuthenticationBank')
  }

  const begin = () =>
    send(() => whileWaiting(readVerification()), {
      // The offer is awaited, so `done` is not over until the question is answered.
      async done(verification) {
        if (isVerifiedPerson(verification)) {
          // `prePage` differs by language: `post` for Chinese, `herdsmanPostMn` otherwise.
          openIn(lang, '/pages/herdsman/cn/home/classify', { prePage: cn ? 'post' : 'herdsmanPostMn' })
        } else await offerVerification()
      },
      failed: serverError,
    })

  return { sending, begin }
}
