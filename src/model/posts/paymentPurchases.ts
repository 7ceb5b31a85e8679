import { noAnswer } from '@/common/client/request'
import { keptRecord, write } from '@/common/storage'
import { since } from '@/common/util'
import { buyProduct, finishTransaction, unfinishedTransactions, type Transaction } from '@/platform/appleStore'
import { unlessGivenUp } from '@/platform/givenUp'
import { useUserinfoStore } from '@/store/userinfoStore'
import { callOff, closePayment, isOpen, openPayment, storePayments, type OpenPayment } from './openPayments'
import {
  noOrder,
  PaymentFailure,
  readDue,
  readProduct,
  unclear,
  validatePaymentResult,
  type Settling,
  type TranslationPayment,
} from './payment'

/** For which payment something was bought in Apple's store; until that is known, the payment is open or called off. */
interface Purchase extends OpenPayment {
  /** Who has sent its receipt for this payment, unless the server has refused it */
  sentBy?: number
  /** Since when the server refuses it */
  refusedSince?: number
}

/** By their ids in the store */
type Purchases = Record<string, Purchase | undefined>

const key = 'translationPurchases'
let purchases: Purchases | undefined
const kept = () => (purchases ??= keptRecord<Purchases>(key) ?? {})

/** What a full phone does not take holds as long as the app runs. */
function note(id: string, purchase?: Purchase) {
  purchases = { ...kept(), [id]: purchase }
  return write(key, purchases)
}

const digits = (id: number) => id.toString(16).padStart(12, '0')

/** What a payment's purchase is made under: Apple keeps a UUID for certain. Its first and its last 12 digits are the ids. */
const usernameOf = ({ id, releaseInfoId }: TranslationPayment) =>
  `${digits(id)}80008000${digits(releaseInfoId)}`.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-')

function paymentIn(username?: string): TranslationPayment | undefined {
  const [, id, part] = /^(.{12})80008000(.{12})$/.exec(username?.replace(/-/g, '') ?? '') ?? []
  return id && part ? { id: parseInt(id, 16), releaseInfoId: parseInt(part, 16) } : undefined
}

/** What was bought is no longer called off. */
function name({ id }: Transaction, payment: Purchase) {
  if (note(id, { ...payment, calledOff: undefined })) closePayment(payment)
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
  finished.set(transaction.id, payment)
  await finishTransaction(transaction)
  note(transaction.id)
}

const someMinutes = 10 * 60_000
const aDay = 24 * 60 * 60_000

async function deliver(transaction: Transaction, call?: OpenPayment): Promise<TranslationPayment> {
  const { id, receipt } = transaction
  const known = kept()[id]
  // Another page has ended it while this one waited for its turn, or the store has not heard that it was given up.
  if (!known) {
    void finishTransaction(transaction).catch(() => {})
    return finished.get(id) ?? Promise.reject(noOrder())
  }
  let purchase = known
  const noteThat = (changed: Partial<Purchase>) => note(id, (purchase = { ...purchase, ...changed }))
  // While it is sent, somebody else may sign in on the phone.
  const user = () => useUserinfoStore().userInfo.id
  const { due, ...before } = await readDue(purchase)
  let { code, msg } = before
  let isPaid = before.isPaid && purchase.sentBy === user()
  if (due) {
    // As the post still waits, what was sent for it before has not paid it.
    for (const [other, one] of Object.entries(kept()))
      if (one?.releaseInfoId === purchase.releaseInfoId) note(other, { ...one, sentBy: undefined })
    noteThat({ sentBy: user() })
    ;({ code, msg } = await validatePaymentResult(due, receipt))
    const after = code === 0 ? undefined : await readDue(purchase)
    isPaid = !after || (after.isPaid && purchase.sentBy === user())
    if (code > 0 && after?.due) noteThat({ sentBy: undefined })
  }
  if (isPaid) {
    void finish(transaction, purchase).catch(() => {})
    return purchase
  }
  if (code === noAnswer) throw unclear
  if (code && !purchase.refusedSince) noteThat({ refusedSince: Date.now() })
  // What one payment does not take may pay for another one soon. It is given up only when no failing server can be the reason.
  const refused = since(purchase.refusedSince ?? Date.now())
  if (!call || (code && refused < someMinutes) || call.id === purchase.id)
    throw Object.assign(noOrder(msg), { stuck: call && refused >= aDay ? transaction : undefined })
  name(transaction, { ...call, refusedSince: purchase.refusedSince })
  return deliver(transaction, call).catch((error) => {
    const { sentBy, refusedSince } = kept()[id] ?? {}
    // What was sent for the call may have been credited.
    if (!sentBy) noteThat({ refusedSince })
    throw error
  })
}

let crediting: Promise<unknown> = Promise.resolve()

/**
 * Has the server credit a purchase, one after the other. Until it has, the purchase stays in the store and comes back. Where nothing
 * is to be paid any more, it pays for the payment whose `call` it answers: as long as it is there, the store sells nothing else.
 */
function credit(transaction: Transaction, call?: OpenPayment) {
  const credited = crediting.then(() => deliver(transaction, call))
  crediting = credited.catch(() => {})
  return credited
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
  paymentOf(bought, payment)
  try {
    return await credit(bought, payment)
  } finally {
    // Still open, it has got nothing: the store has answered with what was bought for another one.
    callOff(payment)
  }
}

/**
 * Pays in the Apple store, with what was already bought for this translation if there is any. The store opens when the user
 * is `ready`; `giveUp` asks him whether to lose a purchase that the server never takes. He need not wait for it longer than for
 * another app: see `GivenUp`. Gives the payment that was made by it, which may be another one.
 */
export async function payInStore(
  payment: TranslationPayment,
  ready: () => Promise<void>,
  giveUp: (boughtFor: number) => Promise<void>,
): Promise<TranslationPayment> {
  try {
    const earlier = await findPurchase([payment.releaseInfoId]).catch(storeFailure)
    if (earlier) return await credit(earlier.transaction, { ...payment, since: Date.now() })
    const product = await readProduct(payment.id)
    await ready()
    // What cannot be written down could not be credited after a restart. The storage has said so.
    const open = openPayment(payment, product)
    if (!open) throw new Error('not kept')
    return await unlessGivenUp(buy(open, product))
  } catch (error) {
    const stuck = error instanceof PaymentFailure && error.stuck
    if (!stuck) throw error
    // The store hands it over still, whatever it has said before.
    finished.delete(stuck.id)
    await giveUp((paymentIn(stuck.username) ?? kept()[stuck.id] ?? payment).id)
    const paid = finished.get(stuck.id)
    if (paid) return paid
    // Forgotten first: the store may never say that it is finished.
    note(stuck.id)
    void finish(stuck).catch(() => {})
    return payInStore(payment, ready, giveUp)
  }
}

/** Whether something was bought for this part that the server has not credited. */
export function isBought({ releaseInfoId }: TranslationPayment) {
  return Object.values(kept()).some((payment) => payment?.releaseInfoId === releaseInfoId)
}

/** All that was begun in the store and is not credited yet; first what is known to be bought */
const uncredited = () => [...Object.values(kept()), ...storePayments()].flatMap((payment) => payment ?? [])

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
  return credit(found.transaction).then(
    (payment) => ({ payment, standing: 'paid' }),
    (error) => ({ payment: found.payment, standing: error === unclear ? undefined : 'waiting' }),
  )
}

/** Brings what was bought and never credited to the server. Gives the payments that are made by it. */
export async function restorePurchases(): Promise<number[]> {
  const credited: number[] = []
  for (const transaction of await unfinishedTransactions()) {
    if (transaction.state === 'failed') void finish(transaction).catch(() => {})
    const payment = transaction.state === 'purchased' && paymentOf(transaction)
    if (!payment) continue
    // What the server does not take now is brought again the next time.
    await credit(transaction).then(
      (paid) => credited.push(paid.id),
      () => {},
    )
  }
  return credited
}
