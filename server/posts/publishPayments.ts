/*
 * Paid translation, and the providers that take the money.
 *
 * On a phone the app hands the order to Alipay, WeChat Pay or the Apple store. In a browser its payment
 * layer asks these instead, each a POST with a JSON body:
 *
 *   /local/pay             {orderInfo}                     → {outcome, message}   Alipay and WeChat Pay
 *   /local/storeBuy        {productId, username, browser}  → {outcome, message, transaction?}
 *   /local/storeUnfinished {browser}                       → [transaction]        what a restore finds
 *   /local/storeFinish     {id}
 *
 * `outcome` is "paid", "cancelled", "failed" or "unanswered": then the money has gone, and the provider never
 * answers the app. A transaction is {id, productId, username?, state: "purchased" | "failed", receipt}.
 * POST /local/nextPayment {outcome, message} says beforehand how the next payment ends; it is paid unless told. After
 * "late" the main server hears of the money only by POST /local/moneyArrives.
 * POST /local/translated {releaseInfoId} then brings the translation.
 */
import { refuse } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import type { World } from '../world'
import { PRODUCT, type Outcome } from './paymentProviders'
import { AMOUNTS, type Payment } from './payments'
import { ownPost } from './publishChecks'
import { translate } from './publishTranslation'

const OUTCOMES: Outcome[] = ['paid', 'cancelled', 'failed', 'unanswered', 'late']

function ownPayment(call: Call): Payment {
  const payment = call.world.payments.get(call.needNumber('paymentId'))
  ownPost(call, payment?.post)
  return payment!
}

function waiting(call: Call): Payment {
  const payment = ownPayment(call)
  if (payment.status === 2) throw call.refusal('该订单已支付', 'ᠲᠤᠰ ᠵᠠᠬᠢᠶᠠᠯᠭ᠎ᠠ ᠶᠢ ᠨᠢᠭᠡᠨᠲᠡ ᠲᠥᠯᠥᠭᠰᠡᠨ')
  if (payment.status === 3) throw call.refusal('该订单已关闭', 'ᠲᠤᠰ ᠵᠠᠬᠢᠶᠠᠯᠭ᠎ᠠ ᠶᠢ ᠨᠢᠭᠡᠨᠲᠡ ᠬᠠᠭᠠᠭᠰᠠᠨ')
  return payment
}

export const publishPayments: Area = {
  main(routes, { posts, payments, providers }) {
    routes.open.get('config/config/key', (call) =>
      call
        .text('keys')
        .split(',')
        .map((key) => ({ key, value: AMOUNTS[key] ?? '' })),
    )

    routes.post('release/releaseinfo/:id/translate', (call) => {
      const found = posts.withPart(call.needNumber('id'))
      const post = ownPost(call, found?.post)
      const { part } = found!
      if (part.content || part.translating) throw call.refusal('该内容不需要翻译', 'ᠲᠤᠰ ᠠᠭᠤᠯᠭ᠎ᠠ ᠶᠢ ᠣᠷᠴᠢᠭᠤᠯᠬᠤ ᠬᠡᠷᠡᠭ ᠦᠭᠡᠢ')
      const { id, status } = payments.ask(post, part)
      return { payment: { id, status } }
    })

    routes.post('release/payment/prepay', (call) => {
      const payment = waiting(call)
      const type = call.text('amountType')
      if (type === 'alipay') return { alipayData: providers.alipayOrder(payment) }
      if (type === 'wechat_pay') return { wechatData: providers.wechatOrder(payment) }
      if (type === 'apple_pay') return { apProductId: PRODUCT }
      throw call.refusal('请选择支付方式', 'ᠲᠥᠯᠥᠬᠦ ᠠᠷᠭ᠎ᠠ ᠰᠣᠩᠭᠣᠭᠠᠷᠠᠢ')
    })
    routes.post('release/payment/iap/verify', (call) => {
      const payment = ownPayment(call)
      if (!providers.accept(payment, call.need('receiptData'))) {
        throw call.refusal('支付凭证无效', 'ᠲᠥᠯᠥᠭᠰᠡᠨ ᠭᠡᠷᠡᠴᠢᠯᠡᠬᠦ ᠪᠢᠴᠢᠭ ᠬᠦᠴᠦᠨ ᠦᠭᠡᠢ')
      }
    })
  },

  triggers: [
    {
      name: 'nextPayment',
      does: 'says how the next payment at Alipay, WeChat Pay or the Apple store ends',
      fields: { outcome: OUTCOMES.join(', '), message: 'what the provider says about it' },
      run: ({ outcome, message }, { providers }) => {
        const known = OUTCOMES.find((one) => one === outcome) ?? refuse('no such outcome')
        providers.prepare(known, message ? String(message) : undefined)
      },
    },
    {
      name: 'moneyArrives',
      does: 'tells the main server of the payments at Alipay and WeChat Pay that it has not heard of yet',
      fields: {},
      run: (_, { providers }) => ({ paymentIds: providers.bringMoney() }),
    },
    {
      name: 'pay',
      does: 'pays an order at Alipay or WeChat Pay, as the app in a browser does',
      fields: { orderInfo: 'the order, as the app would hand it to the provider' },
      run: ({ orderInfo }, { providers }) => providers.pay(orderInfo),
    },
    {
      name: 'storeBuy',
      does: 'buys a product in the Apple store, as the app in a browser does',
      fields: { productId: 'the product', username: 'what the store gives back with it, if it is a UUID', browser: 'where it is bought' },
      run: ({ productId, username, browser }, { providers }) =>
        providers.buy(String(productId), String(username ?? ''), String(browser ?? '')),
    },
    {
      name: 'storeUnfinished',
      does: 'lists the transactions of the Apple store that were never finished',
      fields: { browser: 'as given when buying; all without it' },
      run: ({ browser }, { providers }) => providers.unfinished(String(browser ?? '')),
    },
    {
      name: 'storeFinish',
      does: 'finishes a transaction of the Apple store',
      fields: { id: 'the transaction' },
      run: ({ id }, { providers }) => providers.finish(String(id)),
    },
    {
      name: 'translated',
      does: 'brings the translation that a part of a post waits for',
      fields: {
        releaseInfoId: 'either part of the post; every waiting part without it',
        title: 'the translated title',
        details: 'the translated description',
      },
      run: ({ releaseInfoId, title, details }, world: World) => translate(world, Number(releaseInfoId) || 0, { title, details }),
    },
  ],
}
