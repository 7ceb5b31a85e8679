import { computed, shallowRef } from 'vue'
import { useLang } from '@/common/language'
import { usePage } from '@/common/usePage'
import { sayRefusal } from '@/common/useSending'
import { useFace } from '@/components/person/useFace'
import { account, type Account } from '@/model/people/account'
import { signOut } from '@/store/session'
import { useUserinfoStore } from '@/store/userinfoStore'
import { texts } from './texts'

const longest = 80

/** Who the user is: his picture, his name and what he says of himself. */
export function usePerson() {
  const { leaveSoon } = usePage()
  const { cn, t } = useLang()
  const users = useUserinfoStore()
  const record = shallowRef<Account>({})
  const face = useFace(() => record.value)

  const name = computed(() => record.value.nickname ?? users.userInfo.nickname ?? '')
  const introduction = computed(() => {
    const text = (cn ? users.userInfo.profile : record.value.profileMn) || t(texts.noProfile)
    return cn || text.length <= longest ? text : `${text.slice(0, longest)}᠂᠂᠂`
  })

  async function load() {
    const answer = await account.get().catch(() => undefined)
    if (answer?.code === 0 && answer.result) {
      record.value = answer.result
    } else if (answer) {
      sayRefusal(answer)
      // Without a network the login is as good as it was.
      if (answer.code !== -1) leaveSoon(() => void signOut(), 1000)
    }
  }

  return { name, face, introduction, load }
}
