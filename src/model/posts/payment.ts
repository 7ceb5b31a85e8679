import { $api, expected, noSuchRecord, postKept, serverFailed, silently } from '@/common/client/request'
import type { Bilingual } from '@/common/texts/dictionary'
import type { Transaction } from '@/platform/appleStore'
import type { PaymentApp, PaymentOrder } from '@/platform/payment'
import { readRelease } from './ownPosts'
import { translationService, unpaid, type Release } from './release'

/** The payment for a translation. The server may make another one for the same part when it is asked again. */
export interface TranslationPayment {
  id: number
  /** The part that is to be translated into */
  releaseInfoId: number
}

/** Why a payment did not come about, in words for the user. */
export class PaymentFailure extends Error {
  /** No payment takes this purchase, and as long as it is there, the store sells nothing else. */
  stuck?: Transaction

  constructor(readonly words: Bilingual) {
    super(words.cn)
  }
}

export const noOrder = (reason = '') =>
  new PaymentFailure({
    cn: `获取支付信息失败${reason}`,
    mn: ['ᠲᠥᠯᠥᠪᠥᠷᠢ ᠶᠢᠨ ᠮᠡᠳᠡᠭᠡ ᠠᠪᠴᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ', reason].filter(Boolean).join('᠂ '),
  })

/** The money may be gone: the server is asked until it tells. */
export const unclear = new PaymentFailure({
  cn: '无法确认是否已付款，确认后会通知您',
  mn: 'ᠲᠥᠯᠥᠭᠰᠡᠨ ᠡᠰᠡᠬᠦ ᠶᠢ ᠮᠡᠳᠡᠵᠦ ᠴᠢᠳᠠᠬᠤ ᠦᠭᠡᠢ᠂ ᠮᠡᠳᠡᠭᠰᠡᠨ ᠦ ᠳᠠᠷᠠᠭ᠎ᠠ ᠲᠠᠨ ᠳᠤ ᠮᠡᠳᠡᠭᠳᠡᠨ᠎ᠡ',
})

/** What a translation costs: first the full price, then what is charged. */
export const getAmount = () =>
  $api.GET<{ value: string }[]>('config/config/key', {
    keys: 'translation_service_original_amount,translation_service_amount',
  })

/** Has the missing part of a post translated, once its payment is made. */
export const applyForTranslation = (releaseInfoId: number) =>
  expected($api.POST<{ payment: { id: number } }>(`release/releaseinfo/${releaseInfoId}/translate`))

/** `paid`: the translation is being made, which it is only for money. `over`: it is there, or nobody needs it any more. */
export type Standing = 'waiting' | 'paid' | 'over'

/** A payment that somebody has begun to make, and what is known of it by now */
export interface Settling {
  payment: TranslationPayment
  standing?: Standing
}

function standingIn(post: Release | undefined): Standing {
  const parts = [post?.releaseInfoCn, post?.releaseInfoMn]
  if (parts.some((part) => part?.translationServiceStatus === translationService.atWork)) return 'paid'
  return parts.some((part) => part?.payment?.status === unpaid || part?.translationServiceStatus === translationService.offered)
    ? 'waiting'
    : 'over'
}

/** What the server has heard of a payment. */
export async function readStanding({ releaseInfoId }: TranslationPayment) {
  const { code, msg, result } = await readRelease(releaseInfoId)
  if (code !== 0 && code !== noSuchRecord) throw noOrder(msg)
  return standingIn(result)
}

/**
 * Which payment a post waits for: the server may have made another one than is `known`. A prepared one may bear any status, so the
 * known one is due as long as the translation is offered.
 */
export function dueIn(post: Release | undefined, known?: number) {
  const payments = [post?.releaseInfoCn, post?.releaseInfoMn].map((part) => part?.payment)
  return payments.find((payment) => payment?.status === unpaid)?.id ?? (standingIn(post) === 'waiting' ? known : undefined)
}

/** What a post tells of a payment: which one is due by now, or that it was paid. Neither, when nobody needs the money. */
export async function readDue({ id, releaseInfoId }: TranslationPayment) {
  const { code, msg, result } = await silently(() => readRelease(releaseInfoId).catch(serverFailed))
  const parts = [result?.releaseInfoCn, result?.releaseInfoMn].flatMap((part) => part ?? [])
  const due = dueIn(result, id)
  // Whoever has paid has the service; whoever writes the missing part himself has none.
  const { atWork, open } = translationService
  const isPaid =
    standingIn(result) !== 'waiting' && parts.some(({ translationServiceStatus: status }) => status === atWork || status === open)
  return { code: code === noSuchRecord ? 0 : code, msg, due, isPaid }
}

interface Prepaid {
  alipayData?: string
  wechatData?: Record<'appid' | 'nonceStr' | 'packageVal' | 'partnerId' | 'prepayId' | 'sign' | 'timestamp', string>
  apProductId?: string
}

async function prepay(paymentId: number, amountType: string): Promise<Prepaid> {
  const { code, msg, result } = await $api.POST<Prepaid>('release/payment/prepay', { paymentId, amountType }, 'JSON')
  if (code !== 0) throw noOrder(msg)
  return result ?? {}
}

/** What the payment app is to be handed. */
export async function getOrderInfo(paymentId: number, app: PaymentApp): Promise<PaymentOrder> {
  const { alipayData, wechatData } = await prepay(paymentId, app === 'alipay' ? 'alipay' : 'wechat_pay')
  if (app === 'alipay' && alipayData) return alipayData
  if (app === 'alipay' || !wechatData) throw noOrder()
  const { appid, nonceStr, packageVal, partnerId, prepayId, sign, timestamp } = wechatData
  return { appid, noncestr: nonceStr, package: packageVal, partnerid: partnerId, prepayid: prepayId, sign, timestamp }
}

/** What is to be bought in the Apple store. */
export async function readProduct(paymentId: number): Promise<string> {
  const { apProductId } = await prepay(paymentId, 'apple_pay')
  if (!apProductId) throw noOrder()
  return apProductId
}

/** Has the server check what was bought in Apple's store for a payment, and credit it. */
export const validatePaymentResult = (paymentId: number, receiptData: string) =>
  postKept('release/payment/iap/verify', { paymentId, receiptData }).catch(serverFailed)
