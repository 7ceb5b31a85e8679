import { keep, keptRecord } from '@/common/storage'
import type { TranslationPayment } from './payment'

/** A payment that was handed to a payment app or to Apple's store, as long as nobody knows how it ended. */
export interface OpenPayment extends TranslationPayment {
  since: number
  /** What is bought for it in Apple's store */
  product?: string
}

const key = 'openPayments'

/** By the part that is to be translated: the app may be ended meanwhile, and each page that pays for the part must know. */
const kept = () => keptRecord<Record<number, OpenPayment | undefined>>(key) ?? {}

export const openPaymentFor = (releaseInfoId: number) => kept()[releaseInfoId]

/** Those that buy in Apple's store, the last begun first */
export const openPurchases = () =>
  Object.values(kept())
    .flatMap((payment) => (payment?.product ? payment : []))
    .sort((one, other) => other.since - one.since)

/** Another try for the same part takes the place of the one before. Nothing when it cannot be kept, which the storage has said. */
export function openPayment(payment: TranslationPayment, product?: string): OpenPayment | undefined {
  const open = { ...payment, since: Date.now(), product }
  return keep(key, { ...kept(), [payment.releaseInfoId]: open }) ? open : undefined
}

export const isOpen = ({ releaseInfoId, since }: OpenPayment) => openPaymentFor(releaseInfoId)?.since === since

export const closePayment = (payment: OpenPayment) => isOpen(payment) && keep(key, { ...kept(), [payment.releaseInfoId]: undefined })
