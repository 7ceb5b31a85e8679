// #ifdef H5
import { askLocal, findLocalServers } from './browser/local'
// #endif

export type PaymentApp = 'alipay' | 'wxpay'

/** What the main server prepared, to be handed on unchanged: a text for Alipay, a record for WeChat Pay. */
export type PaymentOrder = string | Record<string, unknown>

/** Whether Apple's phones can buy in their store: not in a browser, but for where the local servers play it. */
export async function hasStore(): Promise<boolean> {
  // #ifdef H5
  return (await findLocalServers()) !== false
  // #endif
  // #ifdef APP-PLUS
  return true
  // #endif
}

/** The payment apps that this build can pay with, in the phone's order. */
export async function paymentApps(): Promise<PaymentApp[]> {
  // #ifdef H5
  return (await findLocalServers()) ? ['alipay', 'wxpay'] : []
  // #endif
  // #ifdef APP-PLUS
  const { provider } = await uni.getProvider({ service: 'payment' })
  return (provider as string[]).filter((id): id is PaymentApp => id === 'alipay' || id === 'wxpay')
  // #endif
}

/** Why a payment failed. The phone's framework writes the name of its call before the reason. */
export const failureOf = ({ errMsg, message }: { errMsg?: string; message?: string }) =>
  new Error((errMsg ?? message)?.replace(/^requestPayment:fail\s*/, ''))

/** Has the user pay in the payment app. Rejects with its reason when he does not. */
export async function payWith(provider: PaymentApp, orderInfo: PaymentOrder): Promise<void> {
  // #ifdef H5
  const { outcome, message } = await askLocal<{ outcome: string; message: string }>('pay', { orderInfo })
  if (outcome === 'unanswered') return new Promise(() => {})
  if (outcome !== 'paid') throw new Error(message)
  // #endif
  // #ifdef APP-PLUS
  await uni.requestPayment({ provider, orderInfo }).catch((error: object) => {
    throw failureOf(error)
  })
  // #endif
}
