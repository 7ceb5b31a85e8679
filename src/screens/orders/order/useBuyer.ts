/*
 * Lets the pasture write to, call or report the buying point of an order.
 */
import { usePage } from '@/common/page/usePage'
import { useCalling } from '@/components/person/useCalling'
import type { BuyingPoint } from '@/model/sale/buyingPoints'
import { openChat } from '@/store/chat/openChat'

/** How a pasture reaches the buying point of an order. */
export function useBuyer(buyer: () => BuyingPoint | undefined) {
  const { open } = usePage()
  const callPhone = useCalling()

  // `buyer` is asked anew at each press, so one that loads later is reached too; until then a
  // press does nothing.
  return {
    write: () => buyer() && openChat({ userId: buyer()!.createUid, userName: buyer()!.name }),
    call: () => buyer() && callPhone(buyer()!.phone),
    report: () => buyer() && open('/pages/herdsman/cn/home/report', { type: 'user', id: buyer()!.createUid }),
  }
}
