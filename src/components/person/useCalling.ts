import { usePage } from '@/common/page/usePage'
import { general } from '@/common/texts/general'
import { callPhone } from '@/platform/call'

/** Opens the dialler with a number, or says that there is none, or that the app may not. */
export function useCalling() {
  const { say } = usePage()
  return async (phone?: string) => {
    if (!phone) say(general.noPhone)
    else if (!(await callPhone(phone))) say(general.allowCalls)
  }
}
