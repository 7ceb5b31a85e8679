import { reported } from '@/common/client/request'
import { support } from '@/common/config'
import { usePage } from '@/common/page/usePage'
import { noNetwork } from '@/common/texts/failures'
import { fillBoth } from '@/common/texts/fill'
import { bringPurchaseOf } from '@/model/posts/paymentPurchases'
import { texts } from './texts'

/**
 * Writing the missing language or deleting the post closes the payment of its translation. Asks first whether something
 * was bought in Apple's store that the server has not credited: true when the payment may be closed.
 */
export function useUnsettledPurchase() {
  const { ask, say } = usePage()
  const apple = uni.getSystemInfoSync().platform === 'ios'

  async function settle(postId: number) {
    const brought = await bringPurchaseOf(postId)
    if (!brought) return true
    if (brought.code > 0) return ask(fillBoth(texts.notCredited, brought.payment.id, support.phone))
    say(brought.code === 0 ? texts.underWay : noNetwork, 2500)
    return false
  }

  // Without an answer nothing is closed: what was paid would be lost.
  return async (postId: number): Promise<boolean> => !apple || Boolean(await settle(postId).catch(reported))
}
