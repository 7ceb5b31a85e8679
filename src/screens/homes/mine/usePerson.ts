import { computed, shallowRef, watch } from 'vue'
import { loginsEnded, noAnswer, reported, whileSignedIn } from '@/common/client/request'
import { refusal } from '@/common/forms/useSending'
import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import { cut } from '@/common/texts/cut'
import { useFace } from '@/components/person/useFace'
import { account, type Account } from '@/model/people/account'
import { signOut } from '@/store/session'
import { useUserinfoStore } from '@/store/userinfoStore'
import { texts } from './texts'

const longest = 80

/** Who the user is: his picture, his name and what he says of himself. */
export function usePerson() {
  const { here, say } = usePage()
  const { cn, t } = useLang()
  const users = useUserinfoStore()
  const record = shallowRef<Account>({})
  const face = useFace(() => record.value)

  const name = computed(() => record.value.nickname ?? users.userInfo.nickname ?? '')
  const introduction = computed(() => {
    const text = (cn ? users.userInfo.profile : (record.value.profileMn ?? users.userInfo.profileMn)) || t(texts.noProfile)
    return cn ? text : cut(text, longest)
  })

  /** A busy server refuses as one does that knows the user no longer: only its second word counts. */
  async function read() {
    const answer = await account.read()
    if (answer.code === 0 || answer.code === noAnswer) return answer
    await whileSignedIn(new Promise((passed) => setTimeout(passed, 2000)))
    return account.read()
  }

  let saves = 0
  // What he has saved is newer than what was read before. Each by itself: the login knows nothing of other phones.
  for (const field of ['nickname', 'headimage', 'profileMn'] as const)
    watch(
      () => users.userInfo[field],
      (saved) => {
        saves += 1
        record.value = { ...record.value, [field]: saved }
      },
    )

  let run = 0
  async function load() {
    const mine = ++run
    const before = saves
    const logins = loginsEnded()
    const answer = await read().catch(reported)
    if (!answer || logins !== loginsEnded()) return
    if (answer.code === 0 && answer.result) {
      if (before === saves) record.value = answer.result
      return
    }
    // Who has only passed through is at something else by now. It is read again when he comes back, and that reading counts.
    await here()
    if (mine !== run) return
    say(refusal(answer), 2000)
    // Without a network the login is as good as it was.
    if (answer.code !== noAnswer) await signOut({ pause: 1000 })
  }

  return { name, face, introduction, load }
}
