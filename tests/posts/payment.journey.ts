/*
 * Follows the payment for a translation through lost answers, late money, cancelled purchases and
 * closed pages. Each test puts a Chinese post straight into the server's world, opens it, and
 * starts paying with `payFor`; in a browser `byWeChat` then picks the app, while on an iPhone the
 * purchase goes to the store without that choice. The next payment's outcome has to be ordered
 * before the payment starts. Tests then compare what the page says with the live post and the
 * providers, where payment status 1 waits and 2 is paid.
 */
import type { Page, Route } from '@playwright/test'
import type { Post } from '../../server/posts/posts'
import type { Running } from '../../server/serve'
import { expect, local, press, sayYes, test, top } from '../journey'

/**
 * The request is carried out first and its answer thrown away afterwards: the server has acted,
 * yet the page sees a failed connection. Aborting at once would mean that nothing had been asked.
 */
const loseAnswer = (route: Route) => route.fetch().then(() => route.abort())
const sayNo = (page: Page) => page.locator('.uni-modal__btn_default:visible').click()

/** A post without its Mongolian part, whose translation costs money */
function chinesePost({ local: { world } }: Running) {
  const { id: categoryId, props } = world.categories.all.find(({ nameCn }) => nameCn === '绒毛')!
  const title = { propertyId: props.find(({ code }) => code === 'title')!.id, value: '羊绒' }
  const written = { props: [title], phone: '13800000001', images: [] }
  // The contents stand in the order of the languages, so `undefined` leaves out the Mongolian one.
  // The post that is returned belongs to the running server, and tests read later changes from it.
  return world.posts.add({ userId: 1, categoryId, regions: [15], isRelease: 1, contents: [written, undefined], time: Date.now() })
}

async function payFor(page: Page) {
  await press(page, '申请翻译')
  await page.locator('.pay').click()
}
const byWeChat = (page: Page) => page.locator('.uni-actionsheet__cell', { hasText: '微信' }).click()

/**
 * The page is opened by the id of the Chinese part, not by that of the post.
 */
const route = (post: Post) => `/pages/herdsman/cn/post/release?releaseId=${post.parts[0].id}`
const readsPost = '**/api/release/release/by/releaseinfo*'

test('a payment that nobody has answered is not made again, nor closed, without a yes', async ({ visit, world }) => {
  const { providers } = world.local.world
  const post = chinesePost(world)
  const page = await visit(route(post), { as: '13800000001' })
  await local(world, 'nextPayment', { outcome: 'late' })
  await payFor(page)
  await byWeChat(page)
  // The payment must have reached the provider before the reload, or the page could be gone before
  // there is anything to pay twice.
  await expect.poll(() => providers.taken.length).toBe(1)

  // The app was ended meanwhile.
  await page.reload()
  await payFor(page)
  await expect(page.getByText('可能会重复扣款')).toBeVisible()
  await sayNo(page)
  await press(page, '删除发布')
  await sayYes(page)
  await expect(page.getByText('继续操作后将不再翻译')).toBeVisible()

  // The money comes while that question is open: he has not agreed to lose it.
  await local(world, 'moneyArrives')
  // This yes answers a question asked before the money came. It must not delete the post, which is
  // being translated by now.
  await sayYes(page)
  await expect(page.getByText('内容已变更')).toBeVisible()
  await expect(page.getByText('翻译中...')).toBeVisible()
  expect([providers.taken.length, post.deleteTime]).toEqual([1, undefined])
})

// The last entry of a row lists the messages in the order in which they have to appear. Two
// messages also mean that the first reading of the post after paying fails.
for (const [what, answer, told] of [
  ['the answer of the payment app is lost', loseAnswer, ['支付成功!']],
  ['and the server cannot be read at first', loseAnswer, ['无法确认是否已付款', '支付成功!']],
  [
    'he thinks better of it',
    (route: Route) => route.fulfill({ json: { outcome: 'cancelled', message: '用户取消' } }),
    ['支付失败,原因为: 用户取消'],
  ],
] as const) {
  test(`the end of a payment is told truly: ${what}`, async ({ visit, world }) => {
    const post = chinesePost(world)
    const page = await visit(route(post), { as: '13800000001' })
    await page.route('**/local/pay', async (route) => {
      // Set up inside the payment's handler, so that the one reading to fail is one after the
      // payment and not that which opened the page.
      if (told.length > 1) await page.route(readsPost, (reading) => reading.abort(), { times: 1 })
      await answer(route)
    })
    await payFor(page)
    await byWeChat(page)
    for (const words of told) await expect(page.getByText(words)).toBeVisible()
  })
}

test('a payment app that calls failed what it has taken money for is corrected by the server', async ({ visit, world }) => {
  const page = await visit(route(chinesePost(world)), { as: '13800000001' })
  await local(world, 'nextPayment', { outcome: 'late' })
  await page.route('**/local/pay', async (paying) => {
    // The payment does reach the server, but its true answer is replaced by a failure.
    await paying.fetch()
    await paying.fulfill({ json: { outcome: 'failed', message: '网络异常' } })
  })
  await payFor(page)
  await byWeChat(page)
  await expect(page.getByText('支付失败,原因为: 网络异常')).toBeVisible()
  await local(world, 'moneyArrives')
  await sayYes(page)
  await expect(page.getByText('支付成功!')).toBeVisible()
})

test('a yes to paying again counts no more when the money has come meanwhile', async ({ visit, world }) => {
  const page = await visit(route(chinesePost(world)), { as: '13800000001' })
  await local(world, 'nextPayment', { outcome: 'late' })
  await payFor(page)
  await byWeChat(page)
  await payFor(page)
  await expect(page.getByText('可能会重复扣款')).toBeVisible()
  await local(world, 'moneyArrives')
  await expect(page.getByText('支付成功!')).toBeVisible({ timeout: 20_000 })
  await sayYes(page)
  await expect(page.getByText('翻译中...')).toBeVisible()
  // The yes was given to a question that the money has overtaken, so no choice of payment apps may
  // open again.
  await expect(page.locator('.uni-actionsheet_toggle')).toBeHidden()
})

test('whoever has left hears that his money has come', async ({ visit, world }) => {
  const post = chinesePost(world)
  const page = await visit('/pages/tabBar/post', { as: '13800000001' })
  await top(page).locator('.post', { hasText: '羊绒' }).first().click()
  await local(world, 'nextPayment', { outcome: 'unanswered' })
  await payFor(page)
  await byWeChat(page)
  // Waits until the server holds the payment as paid, so that he leaves after paying and the
  // message has to find him on another page.
  await expect.poll(() => post.parts[1].payment?.status).toBe(2)
  await page.goBack()
  await expect(page).toHaveURL(/tabBar/)
  await expect(page.getByText('支付成功!')).toBeVisible()
})

test.describe('on an iPhone', () => {
  test.use({ userAgent: 'Mozilla/5.0 (iPhone; CPU iPhone OS 15_0 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Mobile/15E148' })

  test('what the store has not answered is not bought again, nor closed, without a yes, and credited when it is there', async ({
    visit,
    world,
  }) => {
    const post = chinesePost(world)
    const page = await visit(route(post), { as: '13800000001' })
    // The wait begins before the tap and is awaited later; begun after it, it could miss the
    // request.
    const buying = page.waitForRequest('**/local/storeBuy')
    // A handler that does nothing leaves the request hanging: it neither reaches the server nor
    // gets an answer.
    await page.route('**/local/storeBuy', () => {})
    await payFor(page)
    const purchase = (await buying).postDataJSON() as object

    await page.reload()
    await payFor(page)
    await expect(page.getByText('可能会重复扣款')).toBeVisible()
    await sayNo(page)
    await press(page, '删除发布')
    await sayYes(page)
    await expect(page.getByText('继续操作后将不再翻译')).toBeVisible()
    await sayNo(page)

    await payFor(page)
    await expect(page.getByText('可能会重复扣款')).toBeVisible()
    // The kept purchase is now carried out by the test itself while the question is open. The yes
    // that follows must find it and credit it instead of buying once more.
    await local(world, 'storeBuy', purchase)
    await sayYes(page)
    await expect(page.getByText('支付成功!')).toBeVisible()
    expect(post.parts[1].payment?.status).toBe(2)
  })

  test('what the store calls off and completes a little later is credited to its own post, and not bought again', async ({
    visit,
    world,
  }) => {
    const posts = [chinesePost(world), chinesePost(world)]
    const page = await visit('/pages/tabBar/post', { as: '13800000001' })
    const purchases: object[] = []
    for (const post of posts) {
      await page.goto(`${world.url}/#${route(post)}`)
      const buying = page.waitForRequest('**/local/storeBuy')
      await local(world, 'nextPayment', { outcome: 'cancelled' })
      await payFor(page)
      purchases.push((await buying).postDataJSON() as object)
      await expect(page.getByText('用户取消')).toBeVisible()
      await sayYes(page)
    }
    await local(world, 'storeBuy', purchases[0])
    await expect(page.getByText('支付成功!')).toBeVisible({ timeout: 20_000 })
    // The first purchase completes while the page of the second post is open. Status 2 for the
    // first and 1 for the second shows that the money went by its purchase, not by the page in
    // view.
    expect(posts.map(({ parts }) => parts[1].payment?.status)).toEqual([2, 1])
  })

  test('on a host without the local servers a browser has no way to pay, and says so', async ({ page, visit, world }) => {
    // The end of the pattern matters: `/local` and `/local/pay` match, but the start of a host
    // such as `//localhost` does not.
    const isLocal = /\/local(\/|$)/
    const asked: string[] = []
    page.on('request', (request) => isLocal.test(request.url()) && asked.push(request.url()))
    await page.route(isLocal, (route) => route.fulfill({ status: 404, contentType: 'text/html', body: '<!doctype html>' }))
    await visit(route(chinesePost(world)), { as: '13800000001' })
    await payFor(page)
    await expect(page.getByText('没有可用的支付方式')).toBeVisible()
    // One question to `/local` itself and none below it: after the 404 no payment is tried. The
    // listener stands before the visit to catch requests made while the app loads.
    expect(asked).toEqual([`${world.url}/local`])
  })
})
