import { keep, keptRecord } from '@/common/storage'
import type { TranslationPayment } from './payment'

/** A payment that was handed to a payment app or to Apple's store, as long as nobody knows how it ended. */
export interface OpenPayment extends TranslationPayment {
  since: number
  /** What is bought for it in Apple's store */
  product?: string
  /** By Apple's store, which may complete it all the same: it is no longer open, but remembered. */
  calledOff?: boolean
}

const key = 'openPayments'

/** By the part that is to be translated: the app may be ended meanwhile, and each page that pays for the part must know. */
const kept = () => keptRecord<Record<number, OpenPayment | undefined>>(key) ?? {}

export function openPaymentFor(releaseInfoId: number) {
  const payment = kept()[releaseInfoId]
  return payment?.calledOff ? undefined : payment
}

/** Those that buy in Apple's store: the open ones, then what it has called off, each time the last first */
export const storePayments = () =>
  Object.values(kept())
    .flatMap((payment) => (payment?.product ? payment : []))
    .sort((one, other) => Number(one.calledOff ?? 0) - Number(other.calledOff ?? 0) || other.since - one.since)

/** Another try for the same part takes the place of the one before. Nothing when it cannot be kept, which the storage has said. */
export function openPayment(payment: TranslationPayment, product?: string): OpenPayment | undefined {
  const open = { ...payment, since: Date.now(), product }
  return keep(key, { ...kept(), [payment.releaseInfoId]: open }) ? open : undefined
}

/** Calling it off makes it another one. */
export const isOpen = ({ releaseInfoId, since }: OpenPayment) => kept()[releaseInfoId]?.since === since

const replace = (payment: OpenPayment, by?: OpenPayment) => isOpen(payment) && keep(key, { ...kept(), [payment.releaseInfoId]: by })

export const closePayment = (payment: OpenPayment) => replace(payment)
export const callOff = (payment: OpenPayment) => replace(payment, { ...payment, since: Date.now(), calledOff: true })
