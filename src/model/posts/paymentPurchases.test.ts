/*
 * Plays an app store that answers late, not at all or with the wrong purchase, and checks against
 * a local server which payment each purchase is credited to. Every test starts with two open
 * payments, whose calls to the store wait in `asked` until the test takes, answers or refuses
 * them. What was bought lies in `unfinished` until the app finishes it. The app can be restarted
 * by loading its modules anew, while the storage, the store and the server keep their state.
 * Longer stories are written as strings of steps, and purchases are restored after each step.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import type { Transaction } from '@/platform/appleStore'
import type { Payment } from '../../../server/posts/payments'
import { testServers } from '../../../server/testClient'
import { storage, toasts } from '../../../tests/uni'

const servers = testServers()

/** What the store was asked to sell, as long as it has not told the app how that ended. */
let asked: { take(): Transaction; answer(transaction: Transaction): void; refuse(): void }[]
/**
 * Bought, but not yet finished by the app. When this is empty at the end of a test, no purchase
 * was left lying in the store.
 */
let unfinished: Transaction[]

/**
 * When false, reading the unfinished purchases rejects, as if there were no store.
 */
let isReadable: boolean
/** Whether the store gives back what a purchase was made under */
let isNamed: boolean
/** How long the store takes to tell what is unfinished */
let reading: Promise<void> | undefined
/** How long it takes to say that a purchase is finished */
let finishing: Promise<void> | undefined

// The functions read their state from the variables above at the time of each call, so a restart
// of the app does not reset the store.
vi.mock('@/platform/appleStore', () => ({
  async unfinishedTransactions() {
    // Copied before the wait, so the app may get a list that is out of date by the time it
    // arrives.
    const found = [...unfinished]
    await reading
    return isReadable ? found : Promise.reject(new Error('no store'))
  },
  finishTransaction({ id }: Transaction) {
    // Removed at once, even when the promise that is returned never settles.
    unfinished = unfinished.filter((one) => one.id !== id)
    return finishing ?? Promise.resolve()
  },
  buyProduct: (productId: string, username: string) =>
    new Promise((answer, refuse) => {
      // Buying is kept apart from answering: a purchase can exist while its call is still open or
      // was refused long ago.
      const take = () => {
        // `isNamed` is looked up when the purchase is made and not when the call begins, so a test
        // can still set it for the calls that beforeEach has made.
        const { transaction } = servers.world().providers.buy(productId, isNamed ? username : '')
        unfinished.push(transaction!)
        return transaction!
      }
      asked.push({ take, answer, refuse: () => refuse(new Error('用户取消')) })
    }),
}))

/**
 * Filled again by each start of the app, so tests must go through this variable and not keep a
 * function of an earlier start.
 */
let purchases: typeof import('./paymentPurchases')
/**
 * The server's own objects, whose status changes as soon as a purchase is credited.
 */
let payments: Payment[]
/** What came of paying for each */
let ends: Promise<unknown>[]

async function startApp() {
  // Forgets what the app's modules hold in memory. Everything below is imported only afterwards,
  // so that token, address and user reach the same fresh modules that `purchases` works with.
  vi.resetModules()
  const [{ setToken }, { $url }] = await Promise.all([import('@/common/client/request'), import('@/common/config')])
  $url.url_config = `${servers.url()}/api/`
  setToken((await servers.as('13800000001')).token)
  setActivePinia(createPinia())
  const { useUserinfoStore } = await import('@/store/userinfoStore')
  useUserinfoStore().userInfo = { id: 1 }
  purchases = await import('./paymentPurchases')
}

async function pay({ id, part }: Payment) {
  // A failure is kept as a value, so a refused payment does not break the test and its error can
  // be compared later.
  ends.push(
    purchases
      .payInStore(
        { id, releaseInfoId: part.id },
        async () => {},
        async () => {},
      )
      .catch((error) => error),
  )
  // Waits until the store was asked, so that call and end share one index: `asked[2]` belongs to
  // `ends[2]`.
  await vi.waitFor(() => expect(asked).toHaveLength(ends.length))
}

/** Pays for the translations of two posts, one after the other. */
beforeEach(async () => {
  // Takes back the spies of the test before, among them a moved clock and a provider that refuses
  // receipts.
  vi.restoreAllMocks()
  Object.assign(uni, { onAppShow() {}, offAppShow() {} })
  ;[asked, unfinished, ends, isReadable, isNamed, finishing] = [[], [], [], true, false, undefined]
  // Must come before the app starts, or it would find the open payments of the test before.
  storage.clear()
  await startApp()
  const { posts, categories } = servers.world()
  const made = [1, 2].map(() =>
    posts.add({ userId: 1, categoryId: categories.all[0]!.id, regions: [15], isRelease: 1, contents: [undefined, undefined], time: 0 }),
  )
  payments = made.map((post) => servers.world().payments.ask(post, post.parts[1]))
  // One after the other, so that payment 0 belongs to call 0 and payment 1 is the one begun last.
  for (const payment of payments) await pay(payment)
})
const paid = () => payments.map(({ status }) => status === 2)

/**
 * Lets the next `times` requests to a path fail, by default those that verify a purchase; `how`
 * may replace any of these values.
 */
function fail(times: number, how: object = {}) {
  const failing = { path: 'release/payment/iap/verify', status: 500, times, ...how }
  // JSON leaves out what is undefined, so `status: undefined` in `how` takes the failing status
  // away.
  return fetch(`${servers.url()}/local/fail`, { method: 'POST', body: JSON.stringify(failing) })
}

it('credits a purchase to the payment whose call the store answers, however late', async () => {
  const [first, second] = asked
  const late = first!.take()
  // Both calls are still open, so a purchase without a name is left to the call that will be
  // answered with it.
  expect(await purchases.restorePurchases()).toEqual([])
  second!.answer(second!.take())
  await vi.waitFor(() => expect(paid()).toEqual([false, true]))
  first!.answer(late)
  await vi.waitFor(() => expect(paid()).toEqual([true, true]))
})

it('credits the next purchase though the store never says that the last one is finished', async () => {
  // Never settles: if paying waited for the store to confirm the end, the `ends` below would never
  // come.
  finishing = new Promise(() => {})
  for (const call of asked) call.answer(call.take())
  await Promise.all(ends)
  expect(paid()).toEqual([true, true])
})

it('takes what was credited while the store was read for no purchase of what it has called off', async () => {
  asked[1]!.refuse()
  await ends[1]
  const bought = asked[0]!.take()
  let told = () => {}
  // Holds the store's list back. Restoring takes its copy with `bought` in it, the open call then
  // credits that purchase, and only `told()` delivers the outdated list.
  reading = new Promise((read) => (told = read))
  const restoring = purchases.restorePurchases()
  asked[0]!.answer(bought)
  await ends[0]
  told()
  expect([await restoring, paid()]).toEqual([[], [true, false]])
  asked[1]!.take()
  // A purchase that is really made after the refusal still goes to the payment that was called
  // off.
  expect(await purchases.restorePurchases()).toEqual([payments[1]!.id])
})

it('leaves what was bought for one payment when the other is refused', async () => {
  const [first, second] = asked
  first!.take()
  second!.refuse()
  // The refusal is not awaited, so restoring is repeated until the app has taken note of it.
  await vi.waitFor(async () => expect(await purchases.restorePurchases()).toEqual([payments[0]!.id]))
  expect(paid()).toEqual([true, false])
})

it('credits what it finds after a restart to the payment begun last', async () => {
  asked[0]!.take()
  await startApp()
  await purchases.restorePurchases()
  // Bought by call 0, but the purchase bears no name and the restart has ended the calls. The
  // payment with the later `since` comes first, which is payment 1; the next purchase is left for
  // payment 0.
  expect(paid()).toEqual([false, true])
  asked[1]!.take()
  await purchases.restorePurchases()
  expect(paid()).toEqual([true, true])
})

it('keeps what a failing server has not credited, also on a full phone, and brings it again in silence', async () => {
  asked[1]!.refuse()
  await ends[1]
  const full = vi.spyOn(uni, 'setStorageSync').mockReturnValue()
  // One failure meets the answer of the store and one the first restoring after the restart, so
  // the second restoring is the one that succeeds.
  await fail(2)
  asked[0]!.answer(asked[0]!.take())
  expect(await ends[0]).toMatchObject({ message: '无法确认是否已付款，确认后会通知您' })
  full.mockRestore()
  // Emptied here, so that the comparison below sees only what was shown after the restart.
  toasts.length = 0
  await startApp()
  const calledOff = { [payments[1]!.part.id]: expect.objectContaining({ calledOff: true }) }
  expect([await purchases.restorePurchases(), storage.get('openPayments'), toasts]).toEqual([[], calledOff, []])
  expect(await purchases.restorePurchases()).toEqual([payments[0]!.id])
})

/**
 * The words of the stories below. The number after a word is a call or a payment, for `busy` a
 * count of failures, and NaN where none is given.
 */
const steps: Record<string, (which: number) => unknown> = {
  refuse(call) {
    asked[call]!.refuse()
    return ends[call]
  },
  answer(call) {
    asked[call]!.answer(asked[call]!.take())
    return ends[call]
  },
  // Takes a purchase from call 0 without answering it, as a store does that completes something in
  // the background.
  complete: () => asked[0]!.take(),
  // The store sells nothing else as long as something is unfinished.
  handAgain(call) {
    // Hands over the oldest unfinished purchase, whichever payment it was made for.
    asked[call]!.answer(unfinished[0]!)
    return ends[call]
  },
  pay: (which) => pay(payments[which]!),
  delete(which) {
    const { post, part } = payments[which]!
    post.deleteTime = Date.now()
    servers.world().payments.close(part)
  },
  // He writes the missing language himself, on another phone.
  write(which) {
    const { post, part } = payments[which]!
    for (const one of post.parts) one.content = { props: [], phone: '', images: [] }
    servers.world().payments.close(part)
  },
  fail: () => fail(1),
  // The request itself gets through, and the refusal stands in the code of the answer.
  busy: (times) => fail(times, { status: undefined, code: 500, msg: '服务繁忙' }),
  // The post can be read before the purchase is credited, but not after its answer was lost.
  async lose() {
    const path = 'release/release/by/releaseinfo'
    await fail(1, { after: true })
    // This one does no harm. It has no status and only a tiny delay, and is used up by the first
    // reading of the post, so that the failure set next meets the second.
    await fail(1, { path, status: undefined, delay: 1 })
    await fail(1, { path })
  },
  // The post can be read neither before the purchase is credited nor after, and its answer is lost.
  async unread() {
    await fail(1, { after: true })
    await fail(2, { path: 'release/release/by/releaseinfo' })
  },
  // The part was paid twice, and both answers are lost; the server has credited none or one.
  async together(credited) {
    // The delay keeps the first request under way while the second is made. With `credited` 1 the
    // server does the work before it fails, with 0 it does not.
    await fail(1, { after: credited === 1, delay: 300 })
    await fail(1)
    const bought = [asked[0]!.take(), asked[2]!.take()]
    asked[0]!.answer(bought[0]!)
    asked[2]!.answer(bought[1]!)
    await Promise.all([ends[0], ends[2]])
  },
  // The server takes nothing for what is paid, not even the same again.
  strict() {
    const { providers } = servers.world()
    // Bound before the spy replaces it; otherwise the replacement would call itself.
    const accept = providers.accept.bind(providers)
    vi.spyOn(providers, 'accept').mockImplementation((payment, receipt) => payment.status === 1 && accept(payment, receipt))
  },
  // It closes the payment of a part when it is asked for another one.
  renew(which) {
    const { post, part } = payments[which]!
    servers.world().payments.close(part)
    // The new payment takes the old one's place, so `paid` looks at the one that can still be
    // credited.
    payments[which] = servers.world().payments.ask(post, part)
  },
  // A payment that was asked for bears another status until it is made.
  prepare(which) {
    const { payments: all } = servers.world()
    const settle = all.settle.bind(all)
    Object.assign(payments[which]!, { status: 4 })
    // Sets status 4 back to 1 just before settling. For any other status Object.assign gets false
    // and changes nothing.
    vi.spyOn(all, 'settle').mockImplementation((payment) => settle(Object.assign(payment, Number(payment.status) === 4 && { status: 1 })))
  },
  // Does nothing itself, but `play` restores purchases after it, which gives the app one more try.
  wait: () => {},
  restart: startApp,
  restartNameless() {
    // Without the name a purchase no longer tells which payment it was made for.
    unfinished.forEach((one) => delete one.username)
    return startApp()
  },
}

/** Gives the payments in the order in which they were made. */
async function play(order: string) {
  const inOrder: number[] = []
  for (const step of order.split(', ')) {
    const [what, which] = step.split(' ')
    await steps[what!]!(Number(which))
    // What is called off a moment later is the last.
    await new Promise((passed) => setTimeout(passed, 2))
    await purchases.restorePurchases()
    // Notes what became paid during this step. If both did in the same step, 0 is put before 1.
    inOrder.push(...[0, 1].filter((index) => paid()[index] && !inOrder.includes(index)))
  }
  return inOrder
}

// The payments 0 and 1 are begun by the calls 0 and 1; paying again is call 2.
it.each([
  ['refuse 0, refuse 1, complete, complete', [1, 0]],
  ['refuse 1, refuse 0, restart, complete, complete', [0, 1]],
  ['refuse 1, restart, complete, complete', [0, 1]],
  ['refuse 0, complete, answer 1', [1, 0]],
  ['refuse 0, refuse 1, pay 0, complete, answer 2', [0, 1]],
  ['refuse 0, refuse 1, pay 0, refuse 2, complete, complete', [0, 1]],
])('credits what the store completes after it has called it off, and names no more: %s', async (order, credited) => {
  // `unfinished` is replaced whenever a purchase is finished, so it must be read after `play` has
  // ended. In the first story payment 1 is called off last and therefore gets the first purchase:
  // [1, 0].
  expect([await play(order), unfinished]).toEqual([credited, []])
})

it.each([
  ['refuse 0, refuse 1, complete', [0]],
  ['refuse 0, refuse 1, delete 1, complete', [0]],
  ['refuse 0, prepare 1, answer 1', [1]],
  ['refuse 0, refuse 1, fail, complete, restartNameless', [0]],
  ['pay 0, refuse 2, refuse 1, answer 0', [0]],
  ['refuse 0, busy 2, complete, handAgain 1', [0]],
  ['refuse 0, delete 0, complete, handAgain 1', [1]],
  ['refuse 0, fail, complete, write 0, handAgain 1', [1]],
  ['pay 0, answer 0, fail, answer 2, handAgain 1', [0, 1]],
  ['refuse 0, refuse 1, strict, lose, complete, wait', [0]],
  ['refuse 0, refuse 1, lose, complete, busy 4, restart, pay 1, handAgain 2', [0]],
  ['refuse 0, refuse 1, renew 0, pay 0, refuse 2, complete', [0]],
  ['refuse 0, refuse 1, renew 0, complete', [0]],
  ['refuse 0, refuse 1, busy 2, complete, renew 0, pay 1, handAgain 2', [0]],
  ['refuse 0, strict, unread, complete, wait, handAgain 1', [0]],
  ['pay 0, refuse 1, together 0, pay 1, handAgain 3', [0, 1]],
  ['pay 0, refuse 1, together 1, pay 1, handAgain 3', [0, 1]],
  ['refuse 0, refuse 1, strict, lose, complete, restart', [0]],
])('credits a purchase to the payment that it names, or else to the one that it is handed over for: %s', async (order, credited) => {
  isNamed = true
  // A name does not always decide. In "refuse 0, delete 0, complete, handAgain 1" the purchase
  // names payment 0, whose post is gone, so it is credited to payment 1, for which the store hands
  // it over.
  expect([await play(order), unfinished]).toEqual([credited, []])
})

it('tells which payment was made when the store answers with what was bought for another one', async () => {
  isNamed = true
  asked[1]!.answer(asked[0]!.take())
  expect([await ends[1], paid()]).toEqual([expect.objectContaining({ id: payments[0]!.id }), [true, false]])
  // Payment 1 got nothing from its call and is remembered as called off, while the record of
  // payment 0 is gone because it was credited.
  expect(storage.get('openPayments')).toEqual({ [payments[1]!.part.id]: expect.objectContaining({ calledOff: true }) })
})

it('asks whether to give up what no payment takes for a day, and then buys anew, whatever the store says of its end', async () => {
  isNamed = true
  finishing = new Promise(() => {})
  await steps.refuse!(1)
  const { providers } = servers.world()
  const [accept, stuck] = [providers.accept.bind(providers), asked[0]!.take()]
  // Refuses this one receipt for whichever payment it is brought; other purchases are accepted as
  // before.
  vi.spyOn(providers, 'accept').mockImplementation((payment, receipt) => receipt !== stuck.receipt && accept(payment, receipt))
  asked[0]!.answer(stuck)
  expect(await ends[0]).toMatchObject({ message: expect.stringContaining('获取支付信息失败') })
  const [{ id }, { id: other, part }] = payments as [Payment, Payment]
  const giveUp = vi.fn(async () => {})
  const pay = (later: number) => {
    // The clock is already replaced from the second call on, so the steps add up: 1, then 61, then
    // 1502 minutes after the start.
    const now = Date.now() + later * 60_000
    vi.spyOn(Date, 'now').mockReturnValue(now)
    return purchases.payInStore({ id: other, releaseInfoId: part.id }, async () => {}, giveUp)
  }
  for (const [later, call] of [
    [1, 2],
    [60, 3],
    [24 * 60 + 1, 4],
  ] as const) {
    const paying = pay(later)
    await vi.waitFor(() => expect(asked).toHaveLength(call + 1))
    asked[call]!.answer(stuck)
    // Less than a day has passed, so the payment fails without a question to the user.
    if (call < 4) await expect(paying).rejects.toMatchObject({ message: expect.stringContaining('获取支付信息失败') })
    else {
      // After the user has agreed, the same payment asks the store once more, which makes call 5
      // without another `pay`.
      await vi.waitFor(() => expect(asked).toHaveLength(6))
      // The question came exactly once in all three tries, with the id of the payment that the
      // purchase was made for.
      expect([unfinished, giveUp.mock.calls]).toEqual([[], [[id]]])
      // The store has not heard of it, and hands it over once more.
      unfinished.push(stuck)
      asked[5]!.answer(stuck)
      await expect(paying).rejects.toMatchObject({ message: '获取支付信息失败' })
      const last = pay(later)
      await vi.waitFor(() => expect(asked).toHaveLength(7))
      // A fresh purchase has another receipt, so it is accepted although the old one was in the
      // way until now.
      asked[6]!.answer(asked[6]!.take())
      await last
    }
  }
  expect([paid(), unfinished]).toEqual([[false, true], []])
})

it('lets nobody wait for what was called off, but for what nobody has answered, while the store cannot be read', async () => {
  isReadable = false
  asked[0]!.refuse()
  await ends[0]
  const parts = payments.map(({ part }) => part.id)
  const unanswered = { payment: expect.objectContaining({ id: payments[1]!.id }) }
  // The first part was called off, so there is nothing to wait for. With both parts asked for, the
  // answer is payment 1, whose call is still open, without a standing.
  expect([await purchases.bringPurchaseFor([parts[0]!]), await purchases.bringPurchaseFor(parts)]).toEqual([undefined, unanswered])
  isReadable = true
  asked[1]!.refuse()
  await ends[1]
  asked[1]!.take()
  // Now the store can be read, and the purchase made after the refusal is found and credited
  // within this call.
  expect(await purchases.bringPurchaseFor(parts)).toMatchObject({ standing: 'paid' })
})
