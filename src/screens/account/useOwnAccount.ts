import { useRecord } from '@/common/useRecord'
import { account, type Account } from '@/model/account'
import { useUserinfoStore } from '@/store/userinfoStore'
import { bindTexts } from './bindTexts'

/** The signed-in user's own record, as the server has it now. */
export function useOwnAccount(cn: boolean) {
  return useRecord(async () => {
    const answer = await account.get()
    return answer.code === 0 ? answer : { ...answer, msg: bindTexts.accountNotLoaded[cn ? 'cn' : 'mn'] + answer.msg }
  })
}

/** Takes what the server accepted into the login record, unless somebody else has signed in since. */
export function useRemember() {
  const users = useUserinfoStore()
  const { id } = users.userInfo
  return (changes: Partial<Account>) => {
    if (users.userInfo.id === id) users.setLogin({ ...users.userInfo, ...changes })
  }
}
