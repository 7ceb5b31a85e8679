import { noAnswer } from '@/common/client/request'
import { keep, keptRecord } from '@/common/storage'
import { since } from '@/common/util'
import { buyProduct, finishTransaction, unfinishedTransactions, type Transaction } from '@/platform/appleStore'
import { unlessGivenUp } from '@/platform/givenUp'
import { callOff, closePayment, isOpen, openPayment, storePayments, type OpenPayment } from './openPayments'
import { noOrder, PaymentFailure, readProduct, unclear, validatePaymentResult, type Settling, type TranslationPayment } from './payment'

/** For which payment each purchase was made, by its id in the store; until that is known, the payment is open or called off. */
type Purchases = Record<string, OpenPayment | undefined>

const key = 'translationPurchases'
const kept = () => keptRecord<Purchases>(key) ?? {}

/** What was bought is no longer called off. */
function name({ id }: Transaction, payment: OpenPayment) {
  if (keep(key, { ...kept(), [id]: { ...payment, calledOff: undefined } })) closePayment(payment)
  return payment
}

/** Calls that the store has not answered yet */
let calls = 0

/** Credited and finished since the app began: a late answer of the store may still tell of them. */
const finished = new Set<string>()

/**
 * The store names no payment. Where several are open for its product, a call that is still out will tell; after a restart it is
 * the last. Where none is, the store has completed what it called off last.
 */
function paymentOf(transaction: Transaction): TranslationPayment | undefined {
  const named = kept()[transaction.id]
  if (named || finished.has(transaction.id)) return named
  const { productId } = transaction
  const [last, other] = storePayments().filter(({ product }) => !productId || product === productId)
  const isUnclear = calls && other && !other.calledOff
  return last && !isUnclear ? name(transaction, last) : undefined
}

async function finish(transaction: Transaction) {
  await finishTransaction(transaction)
  finished.add(transaction.id)
  keep(key, { ...kept(), [transaction.id]: undefined })
}

/** Has the server credit a purchase. Until it has, the purchase stays in the store and comes back. */
async function credit(transaction: Transaction, payment: TranslationPayment) {
  const { code, msg } = await validatePaymentResult(payment, transaction.receipt)
  if (code !== 0) throw code === noAnswer ? unclear : noOrder(msg)
  await finish(transaction).catch(() => {})
}

function storeFailure(error: Error): never {
  const { message } = error
  throw new PaymentFailure({ cn: message, mn: message })
}

/** What was bought for one of these parts and never credited */
async function findPurchase(parts: number[]) {
  for (const transaction of await unfinishedTransactions()) {
    const payment = transaction.state === 'purchased' && paymentOf(transaction)
    if (payment && parts.includes(payment.releaseInfoId)) return { transaction, payment }
  }
  return undefined
}

async function buy(payment: OpenPayment, product: string) {
  calls += 1
  const bought = await buyProduct(product)
    .finally(() => (calls -= 1))
    .catch(async (error: Error) => {
      // It may be bought though the store's answer was lost.
      const found = await findPurchase([payment.releaseInfoId]).catch(() => undefined)
      if (found) return found.transaction
      callOff(payment)
      return storeFailure(error)
    })
  if (finished.has(bought.id)) return
  // What the store had called off for another part may have paid for this one: then this purchase pays for that one.
  await credit(bought, (!isOpen(payment) && paymentOf(bought)) || name(bought, payment))
}

/**
 * Pays in the Apple store, with what was already bought for this translation if there is any. The store opens when the user
 * is `ready`. He need not wait for it longer than for another app: see `GivenUp`.
 */
export async function payInStore(payment: TranslationPayment, ready: () => Promise<void>) {
  const earlier = await findPurchase([payment.releaseInfoId]).catch(storeFailure)
  if (earlier) return credit(earlier.transaction, earlier.payment)
  const product = await readProduct(payment.id)
  await ready()
  // What cannot be written down could not be credited after a restart. The storage has said so.
  const open = openPayment(payment, product)
  if (!open) throw new Error('not kept')
  await unlessGivenUp(buy(open, product))
}

/** Whether something was bought for this part that the server has not credited. */
export function isBought({ releaseInfoId }: TranslationPayment) {
  return Object.values(kept()).some((payment) => payment?.releaseInfoId === releaseInfoId)
}

/** All that was begun in the store and is not credited yet; first what is known to be bought */
const uncredited = () => [...Object.values(kept()), ...storePayments()].flatMap((payment) => payment ?? [])

const someMinutes = 10 * 60_000

/** Whether the store may still complete what it has called off a short while ago, or never answered. */
export const mayComplete = () => uncredited().some((payment) => since(payment.since) < someMinutes)

/** Brings what was bought for one of these parts to the server. */
export async function bringPurchaseFor(parts: number[]): Promise<Settling | undefined> {
  const begun = uncredited().find(({ releaseInfoId }) => parts.includes(releaseInfoId))
  if (!begun) return undefined
  // The store may never answer.
  const silence = new Promise<null>((over) => setTimeout(() => over(null), 10_000))
  const found = await Promise.race([findPurchase(parts), silence]).catch(() => null)
  // The store does not tell what came of it. What it has called off stops nobody.
  if (found === null) return begun.calledOff ? undefined : { payment: begun }
  if (!found) return undefined
  const { code } = await validatePaymentResult(found.payment, found.transaction.receipt)
  if (code === 0) await finish(found.transaction).catch(() => {})
  return { payment: found.payment, standing: code === 0 ? 'paid' : code === noAnswer ? undefined : 'waiting' }
}

/** Brings what was bought and never credited to the server. Gives the payments that are made by it. */
export async function restorePurchases(): Promise<number[]> {
  const credited: number[] = []
  for (const transaction of await unfinishedTransactions()) {
    if (transaction.state === 'failed') await finish(transaction).catch(() => {})
    const payment = transaction.state === 'purchased' && paymentOf(transaction)
    if (!payment) continue
    // What the server does not take now is brought again the next time.
    await credit(transaction, payment).then(
      () => credited.push(payment.id),
      () => {},
    )
  }
  return credited
}
