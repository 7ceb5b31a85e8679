import { useSending } from '@/common/forms/useSending'
import { usePage } from '@/common/page/usePage'
import { useCalling } from '@/components/person/useCalling'
import type { Pair } from '@/model/trade/goods'
import { phoneOf, readPartner, type Partner } from '@/model/trade/partners'
import { openChat } from '@/store/chat/openChat'
import { request } from './texts'

/** The ways to reach a merchant or a factory: each time the purchasing platform is asked who speaks for him. */
export function useMerchant() {
  const { here, say, whileWaiting } = usePage()
  const dial = useCalling()
  const { sending, send } = useSending()

  const reach = (partner: Pair, by: (found: Partner) => unknown) =>
    send(() => whileWaiting(readPartner(partner)), {
      async done(found) {
        await here()
        await by(found)
      },
      failed: (reason) => reason || request.noUser,
    })

  // Not everybody there has an account here, or a number.
  const write = (partner: Pair) => reach(partner, ({ id, name }) => (id ? openChat({ userId: id, userName: name }) : say(request.noUser)))
  const call = (partner: Pair) => reach(partner, (found) => (phoneOf(found) ? dial(phoneOf(found)) : say(request.noUser)))

  return { sending, write, call }
}
