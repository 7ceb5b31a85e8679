import { useSending } from '@/common/forms/useSending'
import { usePage } from '@/common/page/usePage'
import { useCalling } from '@/components/person/useCalling'
import type { Pair } from '@/model/trade/goods'
import { phoneOf, readPartner } from '@/model/trade/partners'
import { openChat } from '@/store/chat/openChat'
import { request } from './texts'

/** The ways to reach a merchant or a factory: each time the purchasing platform is asked who speaks for him. */
export function useMerchant() {
  const { here } = usePage()
  const dial = useCalling()
  const { sending, send } = useSending()

  const write = (partner: Pair) =>
    send(() => readPartner(partner), {
      async done({ id, name }) {
        await here()
        openChat({ userId: id, userName: name })
      },
      failed: (reason) => reason || request.noUser,
    })

  const call = (partner: Pair) =>
    send(() => readPartner(partner), {
      async done(found) {
        await here()
        await dial(phoneOf(found))
      },
      failed: (reason) => reason || request.noUser,
    })

  return { sending, write, call }
}
