/*
 * Asks the user to confirm, then ends his session or his account. Both ways finish in `signOut`,
 * which is told to inform the server and unbind the alias. Giving up the account first sends
 * `account.cancel`, and signs out only from `done`.
 */
import { useActing } from '@/common/forms/useActing'
import { usePage } from '@/common/page/usePage'
import { herdsman } from '@/common/texts/herdsman'
import { words } from '@/common/texts/words'
import { account } from '@/model/people/account'
import { signOut } from '@/store/session'

const { tips } = herdsman
const confirmLogout = { cn: '确认退出？', mn: tips.confirmLogout.mn }
const loggedOut = { cn: '', mn: tips.logoutOk.mn }
const confirmCancel = { cn: '您确认要注销账号吗?', mn: words.set.confirmCancelAccount.mn }
const cancelled = { cn: '注销成功', mn: tips.logoutOk.mn }

/** The two ends of an account on this phone: signing out, and giving it up. */
export function useAccountEnds() {
  const { ask, say } = usePage()
  const { act } = useActing()

  async function logout() {
    // A refusal ends here, with the session untouched.
    if (await ask(confirmLogout)) await signOut({ tellServer: true, unbindAlias: true, message: loggedOut })
  }

  const cancelAccount = () =>
    act({
      ask: { text: confirmCancel, danger: true },
      send: account.cancel,
      done() {
        say(cancelled)
        // Returned so that `act` can wait for the sign-out.
        return signOut({ tellServer: true, unbindAlias: true, pause: 1000 })
      },
    })

  return { logout, cancelAccount }
}
