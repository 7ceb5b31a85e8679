import { $api, expected, noAnswer, noSuchRecord, postKept, reported, silently } from '@/common/client/request'
import type { Bilingual } from '@/common/texts/dictionary'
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

/** How a payment stands, and which one the post waits for by now: the server may have made another. */
async function readDue({ releaseInfoId }: TranslationPayment) {
  const { code, msg, result } = await readRelease(releaseInfoId)
  if (code !== 0 && code !== noSuchRecord) throw noOrder(msg)
  const payments = [result?.releaseInfoCn?.payment, result?.releaseInfoMn?.payment]
  return { standing: standingIn(result), due: payments.find((payment) => payment?.status === unpaid)?.id }
}

/** What the server has heard of a payment. */
export const readStanding = async (payment: TranslationPayment) => (await readDue(payment)).standing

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

/** By its part, the last receipt that was credited, or whose answer was lost before the part was being translated. */
const creditedFor = new Map<number, string>()

async function validate(payment: TranslationPayment, receiptData: string) {
  const { id, releaseInfoId } = payment
  const look = () => silently(() => readDue(payment)).catch(() => undefined)
  const isCredited = (standing?: Standing) => standing === 'paid' && creditedFor.get(releaseInfoId) === receiptData
  const send = async (paymentId: number) =>
    (await postKept('release/payment/iap/verify', { paymentId, receiptData }).catch(reported)) ?? { code: noAnswer, msg: '' }
  const { standing: before, due = id } = (await look()) ?? {}
  if (isCredited(before)) return { code: 0, msg: '', before }
  // Unread, it could never prove what comes of a lost answer.
  if (!before) return { code: noAnswer, msg: '' }
  let { code, msg } = await send(id)
  if (code > 0 && due !== id) ({ code, msg } = await send(due))
  const isLost = code === noAnswer && before === 'waiting'
  if (code === 0 || isLost) creditedFor.set(releaseInfoId, receiptData)
  return { code: isLost && isCredited((await look())?.standing) ? 0 : code, msg, before }
}

let crediting: Promise<unknown> = Promise.resolve()

/**
 * Has the server credit a receipt, one after the other. When its answer was lost, now or at an earlier try, the post tells, if it
 * was not being translated before; a server that fails is no answer, too.
 */
export function validatePaymentResult(payment: TranslationPayment, receiptData: string) {
  const credited = crediting.then(() => validate(payment, receiptData))
  crediting = credited.catch(() => {})
  return credited
}
