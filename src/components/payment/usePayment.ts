import { onHide, onShow } from '@dcloudio/uni-app'
import { onScopeDispose } from 'vue'
import { systemLanguage } from '@/common/language'
import type { Message } from '@/common/page/messages'
import { usePage } from '@/common/page/usePage'
import { fillBoth } from '@/common/texts/fill'
import { getOrderInfo, isPaid, PaymentFailure, type TranslationPayment } from '@/model/posts/payment'
import { payInStore, restorePurchases } from '@/model/posts/paymentPurchases'
import { paymentApps, payWith } from '@/platform/payment'
import { texts } from './texts'

const pause = 3000

/**
 * The way through the payment of a translation: Apple's store on its phones, Alipay or WeChat Pay on others. `paid` is
 * told once for every payment that was made, as soon as the page is on top: also for one of an earlier day whose
 * answer had been lost.
 */
export function usePayment(paid: (paymentId: number) => void) {
  const { ask, choose, here, sayDone, whileWaiting } = usePage()
  const tell = (message: Message, title = '') => void ask(message, title, { no: false })
  const apple = uni.getSystemInfoSync().platform === 'ios'
  let storeReady = apple
  const made = new Set<number>()
  let shown = true
  let whenShown: (() => void)[] = []
  let restoring = Promise.resolve()
  let buying = false
  /** Counts what was handed to payment apps. Only the last one is waited for. */
  let attempt = 0

  onShow(() => {
    shown = true
    for (const tellPage of whenShown.splice(0)) tellPage()
    if (storeReady && !buying) restoring = restore()
  })
  onHide(() => (shown = false))
  onScopeDispose(() => {
    shown = false
    whenShown = []
    attempt += 1
  })

  function arrived(paymentId: number) {
    if (made.has(paymentId)) return
    made.add(paymentId)
    attempt += 1
    if (shown) paid(paymentId)
    else whenShown.push(() => paid(paymentId))
  }

  async function restore() {
    try {
      for (const paymentId of await restorePurchases()) arrived(paymentId)
    } catch (error) {
      storeReady = false
      tell((error as Error).message, 'init')
    }
  }

  async function iOSPay(payment: TranslationPayment) {
    buying = true
    try {
      await whileWaiting(payInStore(payment, here), texts.buying[systemLanguage.value])
    } finally {
      buying = false
    }
    arrived(payment.id)
  }

  function success(payment: TranslationPayment) {
    if (!made.has(payment.id)) sayDone(texts.paid)
    arrived(payment.id)
  }

  /** A payment app may never answer, so the server is asked as well. */
  async function watch(payment: TranslationPayment, mine: number) {
    while (mine === attempt) {
      await new Promise((resolve) => setTimeout(resolve, pause))
      if (mine === attempt && (await isPaid(payment))) success(payment)
    }
  }

  async function androidPay(payment: TranslationPayment) {
    const apps = await paymentApps().catch(() => [])
    if (!apps.length) return tell(texts.noApps)
    const app = apps[(await choose(apps.map((one) => texts[one]))) ?? -1]
    if (!app) return
    const order = await whileWaiting(getOrderInfo(payment.id, app))
    // Who has left the page pays nothing, and finds no payment app open elsewhere.
    await here()
    const mine = ++attempt
    payWith(app, order).then(
      () => success(payment),
      ({ message }: Error) => {
        if (mine !== attempt) return
        attempt += 1
        tell(fillBoth(texts.notPaid, message))
      },
    )
    watch(payment, mine).catch(() => {})
  }

  /** Ends when the user may tap again; the payment app may still be open then. */
  async function pay(payment: TranslationPayment) {
    try {
      const isMade = restoring.then(() => made.has(payment.id) || isPaid(payment))
      if (await whileWaiting(isMade)) success(payment)
      else if (shown) await (apple ? iOSPay(payment) : androidPay(payment))
    } catch (error) {
      // Of anything else the client has already said what happened.
      if (error instanceof PaymentFailure) tell(error.words)
    }
  }

  return { pay }
}
