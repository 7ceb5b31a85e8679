import { usePage } from '@/common/page/usePage'
import { general } from '@/common/texts/general'
import { callPhone } from '@/platform/call'

/** Opens the dialler with a number, or says that the app may not. */
export function useCalling() {
  const { say } = usePage()
  return async (phone = '') => {
    if (!(await callPhone(phone))) say(general.allowCalls)
  }
}
