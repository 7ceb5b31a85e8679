import { keep, keptRecord } from '@/common/storage'
import { buyProduct, finishTransaction, unfinishedTransactions, type Transaction } from '@/platform/appleStore'
import { readRelease } from './ownPosts'
import { noOrder, PaymentFailure, productFor, validatePaymentResult, type TranslationPayment } from './payment'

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
  const { [transaction.id]: _finished, ...others } = kept()
  keep(key, others)
}

/** Has the server credit a purchase. Until it has, the purchase stays in the store and comes back. */
async function credit(transaction: Transaction, { id }: TranslationPayment) {
  const { code, msg } = await validatePaymentResult(id, transaction.receipt)
  if (code !== 0) throw noOrder(msg)
  await finish(transaction).catch(() => {})
}

function storeFailure({ message }: Error): never {
  throw new PaymentFailure({ cn: message, mn: message })
}

/**
 * Pays in the Apple store, with what was already bought for this translation if there is any. The store opens when the user
 * is `here`.
 */
export async function payInStore(payment: TranslationPayment, here: () => Promise<void>) {
  for (const one of await unfinishedTransactions().catch(storeFailure)) {
    const earlier = one.state === 'purchased' && paymentOf(one)
    if (earlier && earlier.releaseInfoId === payment.releaseInfoId) return credit(one, earlier)
  }
  const product = await productFor(payment.id)
  await here()
  // What cannot be written down could not be credited after a restart. The storage has said so.
  if (!keep(key, { ...kept(), begun: payment })) throw new Error('not kept')
  const bought = await buyProduct(product).catch(storeFailure)
  await credit(bought, paymentOf(bought) ?? payment)
}

interface BroughtPurchase {
  payment: TranslationPayment
  /** 0 credited, above 0 refused, -1 nobody knows */
  code: number
  msg: string
}

/** Brings what was bought for this post to the server, before the post or its missing language closes the payment. */
export async function bringPurchaseOf(postId: number): Promise<BroughtPurchase | undefined> {
  const begun = Object.values(kept()).find(Boolean)
  if (!begun) return undefined
  const transactions = await unfinishedTransactions().catch(() => undefined)
  // The store does not tell what came of it.
  if (!transactions) return { payment: begun, code: -1, msg: '' }
  for (const transaction of transactions) {
    const payment = transaction.state === 'purchased' && paymentOf(transaction)
    if (!payment) continue
    const { code, result: post, msg } = await readRelease(payment.releaseInfoId)
    if (code === -1) return { payment, code, msg }
    if (String(post?.id) !== String(postId)) continue
    const answer = await validatePaymentResult(payment.id, transaction.receipt)
    if (answer.code === 0) await finish(transaction).catch(() => {})
    return { payment, ...answer }
  }
  return undefined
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
