import { randomUUID } from 'node:crypto'
import type { Payment, Payments } from './payments'

export type Outcome = 'paid' | 'cancelled' | 'failed' | 'unanswered' | 'late'

/** An order that the main server placed with Alipay or WeChat Pay. */
interface Order {
  number: string
  payment: Payment
  /** What the app must hand to the provider, unchanged */
  info: string | Record<string, string>
}

/** A purchase in the Apple store. It stays listed until the app finishes it. */
export interface Transaction {
  id: string
  productId: string
  /** What the app bought it under, if that is a UUID: Apple drops any other */
  username?: string
  browser: string
  state: 'purchased' | 'failed'
  receipt: string
  finished: boolean
}

const MESSAGES: Record<Outcome, string> = { paid: '', cancelled: '用户取消', failed: '支付失败', unanswered: '未收到支付结果', late: '' }

const uuid = /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i

export const PRODUCT = 'lanxi.translation'

/** Alipay, WeChat Pay and the Apple store. */
export class PaymentProviders {
  private readonly orders: Order[] = []
  /** What Alipay and WeChat Pay have taken money for */
  readonly taken: Payment[] = []
  private readonly store: Transaction[] = []
  /** Which payment each receipt was used for */
  private readonly used = new Map<string, Payment>()
  private next: { outcome: Outcome; message?: string } = { outcome: 'paid' }

  constructor(private readonly payments: Payments) {}

  /** How the next payment ends. */
  prepare(outcome: Outcome, message?: string) {
    this.next = { outcome, message }
  }

  private take(): { outcome: Outcome; message: string } {
    const { outcome, message = MESSAGES[outcome] } = this.next
    this.next = { outcome: 'paid' }
    return { outcome, message }
  }

  alipayOrder(payment: Payment): string {
    const number = randomUUID()
    const info = new URLSearchParams({
      app_id: 'local',
      method: 'alipay.trade.app.pay',
      out_trade_no: number,
      total_amount: payment.amount,
      sign: randomUUID(),
    }).toString()
    this.orders.push({ number, payment, info })
    return info
  }

  wechatOrder(payment: Payment) {
    const number = randomUUID()
    const [appid, nonceStr, packageVal, partnerId, sign] = ['local', randomUUID(), 'Sign=WXPay', 'local', randomUUID()]
    const timestamp = String(Math.floor(Date.now() / 1000))
    const info = { appid, noncestr: nonceStr, package: packageVal, partnerid: partnerId, prepayid: number, sign, timestamp }
    this.orders.push({ number, payment, info })
    return { appid, nonceStr, packageVal, partnerId, prepayId: number, sign, timestamp }
  }

  /** The user is at Alipay or WeChat Pay with an order. */
  pay(info: unknown): { outcome: Outcome; message: string } {
    const order = this.orders.find((one) => sameInfo(one.info, info))
    if (!order) return { outcome: 'failed', message: '订单信息有误' }
    if (order.payment.status !== 1) return { outcome: 'failed', message: '订单已关闭' }
    const end = this.take()
    if (end.outcome === 'cancelled' || end.outcome === 'failed') return end
    this.taken.push(order.payment)
    if (end.outcome === 'late') return { ...end, outcome: 'unanswered' }
    this.payments.settle(order.payment)
    return end
  }

  /** Tells the main server of all that was paid. */
  bringMoney() {
    return this.taken.filter((payment) => this.payments.settle(payment)).map(({ id }) => id)
  }

  /** The user is at the Apple store. */
  buy(productId: string, username: string, browser = ''): { outcome: Outcome; message: string; transaction?: Transaction } {
    if (productId !== PRODUCT) return { outcome: 'failed', message: '商品不存在' }
    const end = this.take()
    if (end.outcome === 'cancelled') return end
    const transaction: Transaction = {
      id: randomUUID(),
      productId,
      username: uuid.test(username) ? username : undefined,
      browser,
      state: end.outcome === 'failed' ? 'failed' : 'purchased',
      receipt: randomUUID(),
      finished: false,
    }
    this.store.push(transaction)
    return end.outcome === 'paid' ? { ...end, transaction } : end
  }

  /** What was bought and never finished; in every browser without one. */
  unfinished(browser: string): Transaction[] {
    return this.store.filter((one) => !one.finished && (!browser || one.browser === browser))
  }

  finish(id: string) {
    const transaction = this.store.find((one) => one.id === id)
    if (transaction) transaction.finished = true
  }

  /** Whether the receipt pays this payment. One receipt pays once, however often it is sent. */
  accept(payment: Payment, receipt: string): boolean {
    if (this.used.get(receipt) === payment) return true
    const bought = this.store.some((one) => one.receipt === receipt && one.state === 'purchased')
    if (!bought || this.used.has(receipt) || !this.payments.settle(payment)) return false
    this.used.set(receipt, payment)
    return true
  }
}

function sameInfo(info: Order['info'], given: unknown): boolean {
  if (typeof info === 'string') return info === given
  const fields = typeof given === 'string' ? parse(given) : given
  return Object.entries(info).every(([name, value]) => String((fields as Record<string, unknown>)?.[name]) === value)
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}
