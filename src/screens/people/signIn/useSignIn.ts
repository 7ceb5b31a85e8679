import type { ApiResponse } from '@/common/client/request'
import { useSending } from '@/common/forms/useSending'
import { home } from '@/common/page/pages'
import { inMemory } from '@/common/page/routes'
import { usePage } from '@/common/page/usePage'
import type { Account } from '@/model/people/account'
import { fetchAhead } from '@/platform/entry'
import { beginSignIn } from '@/store/session'
import { reasonOr, texts } from './texts'

/** Has the home at hand when the sign-in is done, on a slow network too. */
export const fetchHome = () => fetchAhead(home)

/** What all roads in share: one attempt at a time, and the page that the accepted user comes to. */
export function useSignIn(failed = texts.loginFailed) {
  const { here, open, whileWaiting } = usePage()
  const { sending, send } = useSending()

  function enter(request: () => Promise<ApiResponse<Account> | undefined>, title = '') {
    const finish = beginSignIn()
    async function ask(): Promise<ApiResponse<Account> | undefined> {
      const answer = await whileWaiting(request(), title)
      // An answer without its user lets nobody in.
      return answer?.code === 0 && !answer.result ? { code: 1, msg: '' } : answer
    }
    return send(ask, {
      async done(user) {
        await here()
        if (user.mobile) return finish(user)
        open('/pages/login/cn/bindMobile', { data: inMemory(user) })
      },
      failed: reasonOr(failed),
    })
  }

  return { sending, enter }
}
