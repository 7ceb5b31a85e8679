import { keep, keptRecord } from '@/common/storage'
import { buyProduct, finishTransaction, unfinishedTransactions, type Transaction } from '@/platform/appleStore'
import { GivenUp } from '@/platform/givenUp'
import { noOrder, PaymentFailure, readProduct, unclear, validatePaymentResult, type Settling, type TranslationPayment } from './payment'

/** For which payment each purchase was made, by its id in the store; `begun` while the store has not named it. */
type Purchases = Record<string, TranslationPayment | undefined>

const key = 'translationPurchases'
const kept = () => keptRecord<Purchases>(key) ?? {}

function paymentOf({ id }: Transaction): TranslationPayment | undefined {
  const { begun, ...named } = kept()
  if (named[id] || !begun) return named[id]
  keep(key, { ...named, [id]: begun })
  return begun
}

async function finish(transaction: Transaction) {
  await finishTransaction(transaction)
  keep(key, { ...kept(), [transaction.id]: undefined })
}

/** Has the server credit a purchase. Until it has, the purchase stays in the store and comes back. */
async function credit(transaction: Transaction, payment: TranslationPayment) {
  const { code, msg } = await validatePaymentResult(payment, transaction.receipt)
  if (code !== 0) throw code === -1 ? unclear : noOrder(msg)
  await finish(transaction).catch(() => {})
}

function storeFailure(error: Error): never {
  const { message } = error
  throw error instanceof GivenUp ? error : new PaymentFailure({ cn: message, mn: message })
}

/** What was bought for one of these parts and never credited */
async function findPurchase(parts: number[]) {
  for (const transaction of await unfinishedTransactions()) {
    const payment = transaction.state === 'purchased' && paymentOf(transaction)
    if (payment && parts.includes(payment.releaseInfoId)) return { transaction, payment }
  }
  return undefined
}

/**
 * Pays in the Apple store, with what was already bought for this translation if there is any. The store opens when the user
 * is `here`.
 */
export async function payInStore(payment: TranslationPayment, here: () => Promise<void>) {
  const find = () => findPurchase([payment.releaseInfoId])
  const earlier = await find().catch(storeFailure)
  if (earlier) return credit(earlier.transaction, earlier.payment)
  const product = await readProduct(payment.id)
  await here()
  // What cannot be written down could not be credited after a restart. The storage has said so.
  if (!keep(key, { ...kept(), begun: payment })) throw new Error('not kept')
  // It may be bought though the store's answer was lost.
  const bought = await buyProduct(product).catch(
    async (error: Error) => (await find().catch(() => undefined))?.transaction ?? storeFailure(error),
  )
  await credit(bought, paymentOf(bought) ?? payment)
}

/** Whether something was bought for this part that the server has not credited. */
export function isBought({ releaseInfoId }: TranslationPayment) {
  const { begun: _begun, ...named } = kept()
  return Object.values(named).some((payment) => payment?.releaseInfoId === releaseInfoId)
}

/** Brings what was bought for one of these parts to the server. */
export async function bringPurchaseFor(parts: number[]): Promise<Settling | undefined> {
  const begun = Object.values(kept()).find((payment) => payment && parts.includes(payment.releaseInfoId))
  if (!begun) return undefined
  const found = await findPurchase(parts).catch(() => null)
  // The store does not tell what came of it.
  if (found === null) return { payment: begun }
  if (!found) return undefined
  const { code } = await validatePaymentResult(found.payment, found.transaction.receipt)
  if (code === 0) await finish(found.transaction).catch(() => {})
  return { payment: found.payment, standing: code === 0 ? 'paid' : code === -1 ? undefined : 'waiting' }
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
