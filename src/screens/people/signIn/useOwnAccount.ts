import { useLang } from '@/common/language'
import { useRecord } from '@/common/records/useRecord'
import { account } from '@/model/people/account'
import { bindTexts } from './bindTexts'

/** The signed-in user's own record, as the server has it now. */
export function useOwnAccount() {
  const { cn } = useLang()
  async function get() {
    const answer = await account.read()
    return answer.code === 0 ? answer : { ...answer, msg: bindTexts.accountNotLoaded[cn ? 'cn' : 'mn'] + answer.msg }
  }
  return useRecord(get, { shows: ['account'] })
}
