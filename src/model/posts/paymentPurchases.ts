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

const digits = (id: number) => id.toString(16).padStart(12, '0')

/** What a payment's purchase is made under: Apple keeps a UUID for certain. Its first and its last 12 digits are the ids. */
const usernameOf = ({ id, releaseInfoId }: TranslationPayment) =>
  `${digits(id)}80008000${digits(releaseInfoId)}`.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-')

function paymentIn(username?: string): TranslationPayment | undefined {
  const [, id, part] = /^(.{12})80008000(.{12})$/.exec(username?.replace(/-/g, '') ?? '') ?? []
  return id && part ? { id: parseInt(id, 16), releaseInfoId: parseInt(part, 16) } : undefined
}

/** What was bought is no longer called off. */
function name({ id }: Transaction, payment: OpenPayment) {
  if (keep(key, { ...kept(), [id]: { ...payment, calledOff: undefined } })) closePayment(payment)
  return payment
}

/** Calls that the store has not answered yet */
let calls = 0

/** What was paid by each purchase that was finished since the app began: a late answer of the store may still tell of them. */
const finished = new Map<string, TranslationPayment | undefined>()

/**
 * What is written down, or what the purchase was made under. Where the store has lost that, it is for the payment whose `call` it
 * answers, if that is still open. Where several are open for its product, a call that is still out will tell; after a restart it
 * is the last. Where none is, the store has completed what it called off last.
 */
function paymentOf(transaction: Transaction, call?: OpenPayment): OpenPayment | undefined {
  const { id, productId, username } = transaction
  const known = kept()[id]
  if (known || finished.has(id)) return known
  const begun = storePayments()
  const named = paymentIn(username)
  if (named) {
    const open = begun.find(({ releaseInfoId }) => releaseInfoId === named.releaseInfoId)
    return name(transaction, { ...named, since: Date.now(), ...open })
  }
  if (call && isOpen(call)) return name(transaction, call)
  const [last, other] = begun.filter(({ product }) => !productId || product === productId)
  const isUnclear = calls && other && !other.calledOff
  const guess = last && !isUnclear ? last : call
  return guess && name(transaction, guess)
}

async function finish(transaction: Transaction, payment?: TranslationPayment) {
  await finishTransaction(transaction)
  finished.set(transaction.id, payment)
  keep(key, { ...kept(), [transaction.id]: undefined })
}

/**
 * Has the server credit a purchase. Until it has, the purchase stays in the store and comes back. Where nothing is to be paid any
 * more, it pays for the payment whose `call` it answers: as long as it is there, the store sells nothing else.
 */
async function credit(transaction: Transaction, payment: OpenPayment, call?: OpenPayment): Promise<TranslationPayment> {
  const { code, msg, before } = await validatePaymentResult(payment, transaction.receipt)
  if (code === noAnswer) throw unclear
  if (code === 0) {
    await finish(transaction, payment).catch(() => {})
    return payment
  }
  if (!call || !before || before === 'waiting') throw noOrder(msg)
  return credit(transaction, name(transaction, call)).catch((error) => {
    // Its own payment may have been made by it, and only the answer been lost.
    if (error !== unclear) name(transaction, payment)
    throw error
  })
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

async function buy(payment: OpenPayment, product: string): Promise<TranslationPayment> {
  calls += 1
  const bought = await buyProduct(product, usernameOf(payment))
    .finally(() => (calls -= 1))
    .catch(async (error: Error) => {
      // It may be bought though the store's answer was lost.
      const found = await findPurchase([payment.releaseInfoId]).catch(() => undefined)
      if (found) return found.transaction
      callOff(payment)
      return storeFailure(error)
    })
  const paid = paymentOf(bought, payment)
  try {
    return paid ? await credit(bought, paid, payment) : (finished.get(bought.id) ?? payment)
  } finally {
    // Still open, it has got nothing: the store has answered with what was bought for another one.
    callOff(payment)
  }
}

/**
 * Pays in the Apple store, with what was already bought for this translation if there is any. The store opens when the user
 * is `ready`. He need not wait for it longer than for another app: see `GivenUp`. Gives the payment that was made by it, which
 * may be another one.
 */
export async function payInStore(payment: TranslationPayment, ready: () => Promise<void>) {
  const earlier = await findPurchase([payment.releaseInfoId]).catch(storeFailure)
  if (earlier) return credit(earlier.transaction, earlier.payment)
  const product = await readProduct(payment.id)
  await ready()
  // What cannot be written down could not be credited after a restart. The storage has said so.
  const open = openPayment(payment, product)
  if (!open) throw new Error('not kept')
  return unlessGivenUp(buy(open, product))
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
  if (code === 0) await finish(found.transaction, found.payment).catch(() => {})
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
