import { reported } from '@/common/client/request'
import { support } from '@/common/config'
import { usePage } from '@/common/page/usePage'
import { fillBoth } from '@/common/texts/fill'
import { closePayment, openPaymentFor } from '@/model/posts/openPayments'
import { readStanding, unclear, type Settling } from '@/model/posts/payment'
import { bringPurchaseFor } from '@/model/posts/paymentPurchases'
import { texts } from './texts'

/** What was handed to a payment app for one of these parts */
async function readOpenPayment(parts: number[]): Promise<Settling | undefined> {
  const payment = parts.map(openPaymentFor).find(Boolean)
  if (!payment) return undefined
  const standing = await readStanding(payment).catch(() => undefined)
  if (standing && standing !== 'waiting') closePayment(payment)
  return { payment, standing }
}

/**
 * Writing the missing language or deleting the post closes the payment of its translation. Asks first whether somebody has
 * paid for one of these parts what the server has not credited: true when the payment may be closed.
 */
export function useUnsettledPurchase() {
  const { ask, say, whileWaiting } = usePage()

  async function settle(parts: number[]) {
    const found = await whileWaiting(bringPurchaseFor(parts).then((bought) => bought ?? readOpenPayment(parts)))
    if (!found || found.standing === 'over') return true
    if (found.standing === 'waiting') return ask(fillBoth(texts.notCredited, found.payment.id, support.phone))
    say(found.standing ? texts.underWay : unclear.words, 2500)
    return false
  }

  // Without an answer nothing is closed: what was paid would be lost.
  return async (...parts: number[]): Promise<boolean> => Boolean(await settle(parts).catch(reported))
}
