import { onScopeDispose } from 'vue'
import { announce } from '@/common/client/changes'
import { loginsEnded, silently } from '@/common/client/request'
import { support } from '@/common/config'
import { systemLanguage } from '@/common/language'
import { onHide, onShow } from '@/common/page/hooks'
import type { Message } from '@/common/page/messages'
import { usePage } from '@/common/page/usePage'
import { fillBoth } from '@/common/texts/fill'
import { closePayment, isOpen, openPayment, openPaymentFor, type OpenPayment } from '@/model/posts/openPayments'
import { PaymentFailure, getOrderInfo, readStanding, unclear, type TranslationPayment } from '@/model/posts/payment'
import { isBought, mayComplete, payInStore, restorePurchases } from '@/model/posts/paymentPurchases'
import { GivenUp } from '@/platform/givenUp'
import { hasStore, paymentApps, payWith } from '@/platform/payment'
import { texts } from './texts'

const firstPause = 3000

/** Payments of which their user has heard that they were made, on whichever page */
const made = new Set<number>()

/** Looks again and again, less and less often, as long as its user waits for it. */
async function goOnAsking(isWaiting: () => boolean, look: () => Promise<unknown>) {
  const logins = loginsEnded()
  for (let pause = firstPause; ; pause *= 1.5) {
    await new Promise((passed) => setTimeout(passed, pause))
    if (logins !== loginsEnded() || !isWaiting()) return
    await silently(look).catch(() => {})
  }
}

/**
 * The way through the payment of a translation: Apple's store on its phones, Alipay or WeChat Pay on others. `paid` tells
 * once of every payment that was made, also of one of an earlier day whose answer had been lost. Whoever has left the page
 * hears it all the same.
 */
export function usePayment(paid: (paymentId: number) => void) {
  const { ask, choose, say, tellAnywhere, whileWaiting } = usePage()
  const apple = uni.getSystemInfoSync().platform === 'ios'
  let storeReady = true
  let shown = true
  let left = false
  const whenSeen: (() => void)[] = []
  let restoring = Promise.resolve()
  let buying = false
  let rounds = 0

  const goOn = () => whenSeen.splice(0).forEach((act) => act())
  onShow(() => {
    shown = true
    goOn()
    if (!apple || buying) return
    if (storeReady) restoring = restore()
    bringRest()
  })
  onHide(() => (shown = false))
  onScopeDispose(() => {
    left = true
    goOn()
  })

  /** Ends when the user looks at the page, and no longer at a payment app; or when he has left it. */
  const seen = () => new Promise<void>((act) => (shown || left ? act() : whenSeen.push(act)))

  /** Whoever has left pays nothing, and finds no payment app open elsewhere. */
  async function here() {
    await seen()
    if (left) throw new PaymentFailure(texts.unpaid)
  }

  /** What nobody has answered yet is paid again only with a yes, and not when it is answered while he is asked. */
  async function agree({ releaseInfoId }: TranslationPayment) {
    const before = openPaymentFor(releaseInfoId)
    if (!before) return
    const again = await ask(fillBoth(texts.payAgain, before.id, support.phone))
    if (again && apple) await bring().catch(() => {})
    if (!again || !isOpen(before)) throw new Error('not again')
  }

  /** What the server never takes is given up only with a yes, and after a last try. */
  async function giveUp(boughtFor: number) {
    await here()
    if (!(await ask(fillBoth(texts.payAgain, boughtFor, support.phone)))) throw new Error('not again')
    await bring().catch(() => {})
  }

  async function tell(message: Message, title = '') {
    await seen()
    const read = tellAnywhere(() => ask(message, title, { no: false }))
    if (!left) await read
  }

  async function arrived(paymentId: number) {
    announce('posts')
    if (made.has(paymentId)) return
    made.add(paymentId)
    await seen()
    tellAnywhere(() => paid(paymentId))
  }

  async function bring() {
    for (const paymentId of await restorePurchases()) void arrived(paymentId)
  }
  async function restore() {
    await bring().catch((error: Error) => {
      storeReady = false
      void tell(error.message, 'init')
    })
  }

  /** Goes on until what was bought for the payment is credited, and while the page is shown for what the store may still complete. */
  function bringRest(payment?: TranslationPayment) {
    const round = (rounds += 1)
    const isExpected = () => round === rounds && shown && !left && !buying && mayComplete()
    void goOnAsking(() => (payment && isBought(payment)) || isExpected(), bring)
  }

  function tellWhy(error: unknown) {
    // Anything else is the user's own decision, or the client has said it already.
    if (error instanceof PaymentFailure) void tell(error.words)
  }

  /** The store may have answered with what was bought for another one. */
  async function credited(payment: TranslationPayment, paid: TranslationPayment) {
    if (paid.releaseInfoId === payment.releaseInfoId) return arrived(payment.id)
    await arrived(paid.id)
    throw new PaymentFailure(texts.paidForOther)
  }

  async function iOSPay(payment: TranslationPayment) {
    const ready = () => here().then(() => agree(payment))
    let paid: TranslationPayment
    buying = true
    try {
      paid = await whileWaiting(payInStore(payment, ready, giveUp), texts.buying[systemLanguage.value])
    } catch (error) {
      if (!(error instanceof GivenUp)) throw error
      // A late answer of the store counts as well, unless its purchase was found there meanwhile.
      const ended = (error.late as Promise<TranslationPayment>).then((late) => credited(payment, late))
      return void ended.catch((failure) => made.has(payment.id) || tellWhy(failure)).then(() => bringRest(payment))
    } finally {
      buying = false
      bringRest(payment)
    }
    await credited(payment, paid)
  }

  /** The server has the last word about what a payment app tells, or never tells. */
  async function settle(payment: OpenPayment) {
    const standing = await readStanding(payment)
    if (standing === 'waiting') return false
    closePayment(payment)
    if (standing === 'paid') void arrived(payment.id)
    return true
  }

  async function fail(payment: OpenPayment, reason: string) {
    // Another try has taken its place.
    if (!isOpen(payment)) return
    const isSettled = await settle(payment).catch(() => undefined)
    if (isSettled === undefined) return tellAnywhere(() => say(unclear.words, 3000))
    if (isSettled) return
    await tell(fillBoth(texts.notPaid, reason))
    // The server may hear of the money while he reads.
    if (isOpen(payment) && (await settle(payment).catch(() => undefined)) === false) closePayment(payment)
  }

  /** Tells so when there is nothing more to pay. */
  async function isPaid(payment: TranslationPayment) {
    if (made.has(payment.id)) say(texts.underWay, 2500)
    else if ((await whileWaiting(readStanding(payment))) === 'paid') await arrived(payment.id)
    else return false
    return true
  }

  async function androidPay(payment: TranslationPayment) {
    await agree(payment)
    const apps = await paymentApps().catch(() => [])
    if (!apps.length) return tell(texts.noApps)
    const app = apps[(await choose(apps.map((one) => texts[one]))) ?? -1]
    // The money of the last time may have come meanwhile.
    if (!app || (await isPaid(payment))) return
    const order = await whileWaiting(getOrderInfo(payment.id, app))
    await here()
    const open = openPayment(payment)
    if (!open) return
    payWith(app, order).then(
      () => arrived(payment.id),
      ({ message }: Error) => fail(open, message),
    )
    void goOnAsking(
      () => isOpen(open),
      () => settle(open),
    )
  }

  /** Ends when the user may tap again; the payment app may still be open then. */
  async function pay(payment: TranslationPayment) {
    try {
      await whileWaiting(restoring)
      if (await isPaid(payment)) return
      await here()
      await (apple && (await hasStore()) ? iOSPay(payment) : androidPay(payment))
    } catch (error) {
      tellWhy(error)
    }
  }

  return { pay }
}
