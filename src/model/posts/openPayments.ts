import { keep, keptRecord } from '@/common/storage'
import type { TranslationPayment } from './payment'

/** A payment that was handed to a payment app, as long as nobody knows how it ended. */
export interface OpenPayment extends TranslationPayment {
  since: number
}

const key = 'openPayments'

/** By the part that is to be translated: the app may be ended meanwhile, and each page that pays for the part must know. */
const kept = () => keptRecord<Record<number, OpenPayment | undefined>>(key) ?? {}

export const openPaymentFor = (releaseInfoId: number) => kept()[releaseInfoId]

/** Another try for the same part takes the place of the one before. Nothing when it cannot be kept, which the storage has said. */
export function openPayment(payment: TranslationPayment): OpenPayment | undefined {
  const open = { ...payment, since: Date.now() }
  return keep(key, { ...kept(), [payment.releaseInfoId]: open }) ? open : undefined
}

export const isOpen = ({ releaseInfoId, since }: OpenPayment) => openPaymentFor(releaseInfoId)?.since === since

export const closePayment = ({ releaseInfoId }: TranslationPayment) => keep(key, { ...kept(), [releaseInfoId]: undefined })
