import { beforeEach, expect, it, vi } from 'vitest'
import type { Transaction } from '@/platform/appleStore'
import type { Payment } from '../../../server/posts/payments'
import { testServers } from '../../../server/testClient'
import { storage, toasts } from '../../../tests/uni'

const servers = testServers()

/** What the store was asked to sell, as long as it has not told the app how that ended. */
let asked: { take(): Transaction; answer(transaction: Transaction): void; refuse(): void }[]
let unfinished: Transaction[]

vi.mock('@/platform/appleStore', () => ({
  unfinishedTransactions: async () => [...unfinished],
  finishTransaction: async ({ id }: Transaction) => void (unfinished = unfinished.filter((one) => one.id !== id)),
  buyProduct: (productId: string) =>
    new Promise((answer, refuse) => {
      const take = () => {
        const { transaction } = servers.world().providers.buy(productId, '')
        unfinished.push(transaction!)
        return transaction!
      }
      asked.push({ take, answer, refuse: () => refuse(new Error('用户取消')) })
    }),
}))

let purchases: typeof import('./paymentPurchases')
let payments: Payment[]
/** What came of paying for each */
let ends: Promise<unknown>[]

async function startApp() {
  vi.resetModules()
  const [{ setToken }, { $url }] = await Promise.all([import('@/common/client/request'), import('@/common/config')])
  $url.url_config = `${servers.url()}/api/`
  setToken((await servers.as('13800000001')).token)
  purchases = await import('./paymentPurchases')
}

/** Pays for the translations of two posts, one after the other. */
beforeEach(async () => {
  Object.assign(uni, { onAppShow() {}, offAppShow() {} })
  ;[asked, unfinished, ends] = [[], [], []]
  await startApp()
  const { posts } = servers.world()
  const made = [1, 2].map(() =>
    posts.add({ userId: 1, categoryId: 1, regions: [15], isRelease: 1, contents: [undefined, undefined], time: 0 }),
  )
  payments = made.map((post) => servers.world().payments.ask(post, post.parts[1]))
  for (const [index, { id, part }] of payments.entries()) {
    ends.push(purchases.payInStore({ id, releaseInfoId: part.id }, async () => {}).catch((error) => error))
    await vi.waitFor(() => expect(asked).toHaveLength(index + 1))
  }
})
const paid = () => payments.map(({ status }) => status === 2)

it('credits a purchase to the payment whose call the store answers, however late', async () => {
  const [first, second] = asked
  const late = first!.take()
  expect(await purchases.restorePurchases()).toEqual([])
  second!.answer(second!.take())
  await vi.waitFor(() => expect(paid()).toEqual([false, true]))
  first!.answer(late)
  await vi.waitFor(() => expect(paid()).toEqual([true, true]))
})

it('leaves what was bought for one payment when the other is refused', async () => {
  const [first, second] = asked
  first!.take()
  second!.refuse()
  await vi.waitFor(async () => expect(await purchases.restorePurchases()).toEqual([payments[0]!.id]))
  expect(paid()).toEqual([true, false])
})

it('credits what it finds after a restart to the payment begun last', async () => {
  asked[0]!.take()
  await startApp()
  await purchases.restorePurchases()
  expect(paid()).toEqual([false, true])
  asked[1]!.take()
  await purchases.restorePurchases()
  expect(paid()).toEqual([true, true])
})

it('keeps what a failing server has not credited, also on a full phone, and brings it again in silence', async () => {
  asked[1]!.refuse()
  await ends[1]
  const full = vi.spyOn(uni, 'setStorageSync').mockReturnValue()
  const failing = { path: 'release/payment/iap/verify', status: 500, times: 2 }
  await fetch(`${servers.url()}/local/fail`, { method: 'POST', body: JSON.stringify(failing) })
  asked[0]!.answer(asked[0]!.take())
  expect(await ends[0]).toMatchObject({ message: '无法确认是否已付款，确认后会通知您' })
  full.mockRestore()
  toasts.length = 0
  await startApp()
  expect([await purchases.restorePurchases(), storage.get('openPayments'), toasts]).toEqual([[], {}, []])
  expect(await purchases.restorePurchases()).toEqual([payments[0]!.id])
})
