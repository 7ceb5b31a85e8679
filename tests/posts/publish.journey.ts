/*
 * Follows a herdsman from writing a post to its publication and the payment for its translation,
 * with refusals, lost answers, reloads and hasty steps on the way. `writePost` fills in a Chinese
 * post by means of `write`, and the tests then publish it, pay, leave or come back. Others put a
 * half-written post straight into the server's world and start from there. Besides the messages on
 * the page, the tests read the server's own lists of posts and payments, which show whether
 * anything was made twice or lost.
 */
import type { Page, Route } from '@playwright/test'
import type { Post } from '../../server/posts/posts'
import type { Running } from '../../server/serve'
import { general } from '../../src/common/texts/general'
import { leaveUnsaved } from '../../src/common/texts/leaving'
import { pasture } from '../../src/common/texts/pasture'
import { texts as fee } from '../../src/components/payment/texts'
import { texts } from '../../src/screens/posts/publish/add/texts'
import { expect, local, pause, sayYes, test, top } from '../journey'

const category = '绒毛'
const mongolian = 'ᠴᠠᠭᠠᠨ ᠨᠣᠣᠯᠣᠭᠤᠷ'
/**
 * Counts rows on the page in front, so the same number means another thing after a change of page.
 * On the page of a new post, 0 is the Chinese text, 1 the Mongolian and 2 the regions.
 */
const row = (page: Page, at: number) => top(page).locator('.row').nth(at)
const publish = (page: Page) => top(page).locator('.end .button')
const confirmRegions = (page: Page) => top(page).locator('.uni-page-head-ft .uni-btn-icon').click()
const iPhone = 'Mozilla/5.0 (iPhone; CPU iPhone OS 16_0 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148'
/**
 * A refusal in the body of an answer that itself succeeds with status 200. A bare status 500, used
 * further down, makes the page say something else.
 */
const busy = { code: 500, msg: '服务繁忙' }
/**
 * Lets the server do its work before the answer is lost, so a repeated try meets what the first
 * one has already made.
 */
const loseAnswer = (route: Route) => route.fetch().then(() => route.abort())
/**
 * Covers both looks of the choice, the platform's action sheet and the app's own list; the caller
 * gives the app's name as that language writes it.
 */
const payWith = (page: Page, app: string) => page.locator('.uni-actionsheet__cell, .choice', { hasText: app }).click()

/** What became of the payments for a post: 1 waits, 2 is paid, 3 was closed. */
const paymentsOf = ({ local: { world } }: Running, post?: Post) =>
  world.payments.list.filter((payment) => payment.post === post).map(({ status }) => status)

/** Writes a title and chooses the first of all else that is asked. */
const write = {
  async cn(page: Page, title: string) {
    // The form is there once its choices are; nothing may be filled in before that.
    await expect(top(page).locator('.choice').first()).toBeVisible()
    await top(page).locator('.line', { hasText: '标题' }).locator('textarea').fill(title)
    await top(page).getByText('出售', { exact: true }).click()
    await top(page).locator('.line', { hasText: '类型' }).locator('.picked').click()
    await page.locator('.answer.yes').click()
  },
  async mn(page: Page, title: string) {
    await top(page).locator('.line', { hasText: 'ᠭᠠᠷᠴᠠᠭ' }).locator('.field').click()
    // A Mongolian title goes through the app's keyboard: its `phone` side takes plain text,
    // `insert` hands it over and `done` closes. The wait at the end makes sure that the form has
    // it.
    await page.getByLabel('phone', { exact: true }).click()
    await page.locator('.phone textarea').fill(title)
    await page.getByLabel('insert').click()
    await page.getByLabel('done').click()
    await expect(top(page).locator('.line', { hasText: title })).toBeVisible()
  },
}

/** From the list of his posts to a new one in Chinese that can go out. */
async function writePost(page: Page, lang: 'cn' | 'mn', title: string) {
  await page.locator('uni-page:visible .icon-plus').click()
  await top(page)
    .locator('.category', { hasText: { cn: category, mn: 'ᠨᠣᠣᠰᠤ ᠨᠣᠣᠯᠣᠭᠤᠷ' }[lang] })
    .click()

  await row(page, 0).click()
  await write.cn(page, title)
  await top(page).locator('.submit').click()
  await row(page, 2).click()
  // No region is tapped: one is proposed, and it can be confirmed as soon as the list has a second
  // row.
  await expect(row(page, 1)).toBeVisible()
  await confirmRegions(page)
}

for (const lang of ['cn', 'mn'] as const) {
  test(`a herdsman makes one post and one payment, whatever happens on the way (${lang})`, async ({ visit, world }) => {
    const { posts } = world.local.world
    // The signs &, %, " and # have a meaning in addresses or JSON and must arrive unchanged. The
    // language at the end keeps the two runs' titles apart, as `found` searches by title.
    const title = `羊绒 & 100% "好" #${lang}`
    const found = () => posts.list.filter(({ parts }) => parts[0].content?.props.some(({ value }) => value === title))
    const payments = () => paymentsOf(world, found()[0])
    const page = await visit('/pages/tabBar/post', { lang, as: '13800000001' })
    await writePost(page, lang, title)

    // A refusal, and a slow server: it makes the post of the first try while he sends the next one, with the switch turned.
    await local(world, 'fail', { path: 'release/release', method: 'POST', code: 500, msg: '服务繁忙' })
    const pay = page.locator('.pay')
    const sent: string[] = []
    page.on('request', (request) => request.method() === 'POST' && sent.push(request.url()))
    await publish(page).dblclick()
    await pay.dblclick()
    await expect(page.getByText(texts.askShelf[lang])).toBeVisible()
    // Four taps have led to a question, and nothing may be sent until it is answered.
    expect(sent).toEqual([])
    // Back is a no, by which he stands from now on.
    await page.goBack()
    await expect(page.getByText('服务繁忙')).toBeVisible()
    let first = ''
    const makeLate = async (route: Route) => {
      // On the first try nothing reaches the server and the body is kept. On the second, that old
      // body is sent on, so the post is made from outdated data just as the newer try is cut off.
      // With two times used up, the next request passes.
      if (first) await route.fetch({ postData: first })
      first = route.request().postData()!
      await route.abort()
    }
    await page.route('**/api/release/release', makeLate, { times: 2 })
    for (const tries of [1, 2]) {
      // The wait for the failure has to begin before the taps that cause it. Each round also needs
      // the button to be usable again, which is checked before the tap.
      const lost = page.waitForEvent('requestfailed')
      await expect(publish(page)).not.toHaveClass(/off/)
      await publish(page).click()
      await pay.click()
      await lost
      if (tries === 1) await top(page).locator('.switch').click()
    }
    // However many tries there were, one post exists, and it is on the shelf as the switch was
    // last turned, not as the late first body had it.
    await expect.poll(() => found().map(({ isRelease }) => isRelease)).toEqual([1])

    await local(world, 'nextPayment', { outcome: 'cancelled' })
    await payWith(page, { cn: '支付宝', mn: 'Alipay' }[lang])
    await page.getByText(/用户取消$/).waitFor()
    await page.locator('.uni-modal__btn_primary, .buttons .yes').click()
    // Calling off the payment leaves it waiting, so that a later try can go on with it instead of
    // making another.
    expect(payments()).toEqual([1])

    if (lang === 'cn') {
      // Its payment bears another status since it was asked for. He pays, and the payment app never says so.
      await page.route('**/release/release/by/releaseinfo*', async (route) => {
        const answer = await (await route.fetch()).text()
        // There is one group in the pattern, so `$14` means that group followed by a 4:
        // `"status":1` within the payment becomes `"status":4`. The server's own record stays at
        // 1.
        await route.fulfill({ contentType: 'application/json', body: answer.replace(/("payment":{"id":\d+,"status":)1/, '$14') })
      })
      await local(world, 'nextPayment', { outcome: 'unanswered' })
      await publish(page).dblclick()
      await pay.click()
      await payWith(page, '微信')
      await expect(page.getByText('支付成功!')).toBeVisible()
    } else {
      // He writes the other language himself, which costs nothing.
      await row(page, 1).click()
      await write.mn(page, mongolian)
      await top(page).locator('.submit').click()
      // The text is stored at the first try but the page does not hear of it. The second try has
      // to end well on a post that has the text already.
      await page.route('**/api/release/releaseinfo/*', loseAnswer, { times: 1 })
      const lost = page.waitForEvent('requestfailed')
      await publish(page).dblclick()
      await lost
      await expect(publish(page)).not.toHaveClass(/off/)
      await publish(page).dblclick()
    }
    await expect(page).toHaveURL(/tabBar\/post/)
    // In Chinese the waiting payment was paid (2); in Mongolian his own text made it needless and
    // it was closed (3). A list of one shows that no second payment was made.
    expect(payments()).toEqual([lang === 'cn' ? 2 : 3])
    expect(found()).toHaveLength(1)
    expect(found()[0]).toMatchObject({ isRelease: 1, parts: [{}, { translating: lang === 'cn' }] })

    // In the market it is the first of all, as he wrote it.
    await page.locator('.uni-tabbar__item').first().click()
    await expect(page.locator('uni-page:visible .post').first()).toContainText(lang === 'cn' ? title : mongolian)
  })
}

for (const lang of ['cn', 'mn'] as const)
  test(`who leaves as his post goes out once more hears that its translation is unpaid (${lang})`, async ({ visit, world }) => {
    const page = await visit('/pages/tabBar/post', { lang, as: '13800000001' })
    await writePost(page, lang, '羊绒')
    await top(page).locator('.switch').click()
    await publish(page).click()
    await page.locator('.pay').click()
    await local(world, 'nextPayment', { outcome: 'cancelled' })
    await payWith(page, { cn: '支付宝', mn: 'Alipay' }[lang])
    await page.getByText(/用户取消$/).waitFor()
    await page.locator('.uni-modal__btn_primary, .buttons .yes').click()
    await pause(page)

    // The request to be held up differs: in Chinese it is a reading of the post, in Mongolian one
    // of the account.
    const path = { cn: 'release/release/by/releaseinfo', mn: 'user/user' }[lang]
    await local(world, 'fail', { path, method: 'GET', delay: 3000 })
    const going = page.waitForRequest((request) => request.url().includes(path))
    await publish(page).click()
    // Back has to come while the slow request is under way, so its start is awaited first; the
    // 3000 ms leave room for that.
    await going
    await page.goBack()
    await expect(page.getByText(fee.unpaid[lang])).toBeVisible()
    // The message must reach him on the page he went to, without the means of payment opening
    // there.
    await expect(page.locator('.pay')).toHaveCount(0)
  })

for (const [lang, leaves] of [
  ['cn', true],
  ['mn', false],
] as const)
  test(`a post waits for whether its writer leaves it: he ${leaves ? 'does' : 'stays'} (${lang})`, async ({ visit, world }) => {
    const { people, posts } = world.local.world
    const before = posts.list.length
    const me = people.get(1)!
    const { city } = me
    // Matches the reading of the account with or without a query, but not a longer path such as
    // `user/user/5`.
    const account = /user\/user\/(\?|$)/
    const page = await visit('/pages/tabBar/post', { lang, as: '13800000001' })
    await writePost(page, lang, '羊绒')
    await top(page).locator('.switch').click()
    // The address is not known, and has to be read once more.
    me.city = 0
    await row(page, 1).click()
    await write.mn(page, mongolian)
    const read = page.waitForResponse(account)
    await top(page).locator('.submit').click()
    await read
    await pause(page)
    // Put back after the page has read the 0: the page still takes the address for unknown, and
    // its next reading will find it.
    me.city = city

    // It comes only under the question.
    const question = page.getByText(leaveUnsaved[lang])
    // Holds the account back until the question is on screen, so publishing can go on only while
    // he is being asked whether to leave.
    await page.route(account, (route) => question.waitFor().then(() => route.continue()), { times: 1 })
    const answered = page.waitForResponse(account)
    await publish(page).click()
    await page.goBack()
    await answered
    await pause(page)
    // The address has come, but he has not answered: the post must not go out under an open
    // question.
    expect(posts.list).toHaveLength(before)
    await page.getByText(general[leaves ? 'confirm' : 'cancel'][lang], { exact: true }).click()
    if (leaves) {
      await expect(page).not.toHaveURL(/torelease/)
      // The question has ended only some time after the page has gone.
      await page.waitForTimeout(1500)
    } else await expect(page.getByText(texts.published[lang])).toBeVisible()
    // Leaving adds `Number(false)`, which is 0; staying adds 1. The pause above gives a post sent
    // by mistake the time to show up in the count.
    expect(posts.list).toHaveLength(before + Number(!leaves))
  })

test.describe('on an iPhone', () => {
  test.use({ userAgent: iPhone })

  test('what was bought in the store is credited, also when the app was closed in between', async ({ visit, world }) => {
    const { posts, providers, categories } = world.local.world
    const { id, props } = categories.all.find(({ nameCn }) => nameCn === category)!
    const title = { propertyId: props.find(({ code }) => code === 'title')!.id, value: '羊绒' }
    const written = { props: [title], phone: '13800000001', images: [] }
    const post = posts.add({ userId: 1, categoryId: id, regions: [15], isRelease: 1, contents: [written, undefined], time: 1 })

    const page = await visit(`/pages/herdsman/cn/post/release?releaseId=${post.parts[0].id}`, { as: '13800000001' })
    const credit = '**/release/payment/iap/verify'
    // Stays in force across the reload, until it is taken away below, so that no receipt is
    // credited before then.
    await page.route(credit, (route) => route.fulfill({ json: busy }))
    // The store's answer is lost, and the server does not take the receipt.
    await local(world, 'nextPayment', { outcome: 'unanswered' })
    await page.getByText('申请翻译').click()
    await page.locator('.pay').dblclick()
    await expect(page.getByText('获取支付信息失败服务繁忙')).toBeVisible()
    expect(paymentsOf(world, post)).toEqual([1])

    // It makes another payment, which is the one to be paid now. It is not bought again.
    delete post.parts[1].payment
    await page.reload()
    await page.getByText('申请翻译').click()
    await page.locator('.pay').click()
    await expect(page.getByText('获取支付信息失败服务繁忙')).toBeVisible()
    // He has tapped to pay twice, but one purchase is open: the second payment has to use what was
    // already bought.
    expect(providers.unfinished('')).toHaveLength(1)

    await page.unroute(credit)
    await page.reload()
    await expect(page.getByText('翻译中...')).toBeVisible()
    // The purchase is credited to the newer payment, and the older one still waits. The purchase
    // itself is finished a little later, hence the poll below.
    expect(paymentsOf(world, post)).toEqual([1, 2])
    await expect.poll(() => providers.unfinished('')).toEqual([])
  })

  test('what was bought is credited before its payment is closed', async ({ visit, world }) => {
    const { posts, providers, categories } = world.local.world
    const { id, props } = categories.all.find(({ nameCn }) => nameCn === category)!
    const written = {
      props: [{ propertyId: props.find(({ code }) => code === 'title')!.id, value: '羊绒' }],
      phone: '13800000001',
      images: [],
    }
    const post = posts.add({ userId: 1, categoryId: id, regions: [15], isRelease: 1, contents: [written, undefined], time: 1 })

    const page = await visit(`/pages/herdsman/cn/post/release?releaseId=${post.parts[0].id}`, { as: '13800000001' })
    let credit = (route: Route) => route.fulfill({ json: busy })
    // The arrow looks up `credit` at each request, so giving the variable another function changes
    // the answer at once. Passing `credit` itself would fix the first one for good.
    await page.route('**/release/payment/iap/verify', (route) => credit(route))
    await page.getByText('申请翻译').click()
    await page.locator('.pay').click()
    await sayYes(page)
    // A bare status 500 tells nothing about the money, so the page cannot confirm anything; the
    // refusal used next tells that it is not credited yet. Both must stop the deletion, in
    // different words.
    credit = (route) => route.fulfill({ status: 500 })
    await page.getByText('删除发布').click()
    await sayYes(page)
    await expect(page.getByText('无法确认是否已付款')).toBeVisible()

    credit = (route) => route.fulfill({ json: busy })
    await page.getByText('删除发布').click()
    await sayYes(page)
    await expect(page.getByText('款项尚未入账')).toBeVisible()
    await page.locator('.uni-modal__btn_default').click()
    // After his no the post still stands, and the purchase is kept open so that it can be credited
    // later.
    expect([post.deleteTime, providers.unfinished('').length]).toEqual([undefined, 1])

    await page.getByText('删除发布').click()
    await expect(page.locator('.uni-modal__btn_primary:visible')).toBeVisible()
    // Crediting works again from here on, after the question has appeared. The yes to deletion
    // must therefore meet a payment that has just been credited.
    credit = (route) => route.continue()
    await sayYes(page)
    // The app may have brought it by itself while the question was open.
    await expect(page.getByText(/已付款，正在翻译|内容已变更/)).toBeVisible()
    await expect.poll(() => providers.unfinished('')).toEqual([])
    // The post was not deleted in spite of the yes, and its one payment is paid, not closed.
    expect([post.deleteTime, paymentsOf(world, post)]).toEqual([undefined, [2]])
  })
})

for (const [what, answer] of [
  [
    'the server tells what it has made of it',
    (route: Route) => route.fetch().then(() => route.fulfill({ json: { code: 0, msg: '', result: { id: 1 } } })),
  ],
  ['its answer is lost', loseAnswer],
] as const) {
  test(`the missing language of a post is sent once, also when ${what}`, async ({ visit, world }) => {
    const { posts, categories } = world.local.world
    const { id: categoryId, props } = categories.all.find(({ nameCn }) => nameCn === category)!
    const written = {
      props: [{ propertyId: props.find(({ code }) => code === 'title')!.id, value: mongolian }],
      phone: '13800000001',
      images: [],
    }
    // Here the Chinese part is the missing one, so the form opens empty for a post that already
    // exists.
    const post = posts.add({ userId: 1, categoryId, regions: [15], isRelease: 1, contents: [undefined, written], time: 1 })
    const sent: string[] = []
    const page = await visit(
      `/pages/herdsman/cn/post/editrelease?type=edit&categoryId=${categoryId}&releaseId=${post.id}&partId=${post.parts[0].id}`,
      { as: '13800000001' },
    )
    page.on('request', (request) => request.method() === 'PUT' && sent.push(request.url().split('/').pop()!))
    // The same address may be used with other methods; they pass untouched, and the writing alone
    // gets the altered answer.
    await page.route('**/api/release/releaseinfo/*', (route) => (route.request().method() === 'PUT' ? answer(route) : route.continue()))
    await write.cn(page, '白羊绒')
    await top(page).locator('.submit').click()
    await expect(page).not.toHaveURL(/editrelease/)
    // One request, and its address ends in the id of the post, not in that of the part. A repeat
    // after the lost answer would show up as a second entry.
    expect(sent).toEqual([String(post.id)])
    // `write.cn` types no phone number, yet the new part has to bear one.
    expect(post.parts[0].content).toMatchObject({ phone: '13800000001' })
  })
}

test('a text that nobody has sent outlives a look elsewhere, and no reload drops it unasked', async ({ visit, world }) => {
  const { id } = world.local.world.categories.all.find(({ nameCn }) => nameCn === category)!
  const page = await visit('/pages/tabBar/post', { as: '13800000001' })
  const title = () => top(page).locator('.line', { hasText: '标题' }).locator('textarea')
  const asked: string[] = []
  // With a listener in place Playwright leaves dialogs to it, and the page stands still until they
  // are answered. Accepting lets the reload go on, and the list records what was asked.
  page.on('dialog', (dialog) => {
    asked.push(dialog.type())
    void dialog.accept()
  })

  // The tab shows the app already when the address is typed.
  await expect(page.locator('uni-page:visible .post').first()).toBeVisible()
  await page.goto(`${world.url}/#/pages/herdsman/cn/post/torelease?categoryId=${id}`)
  await row(page, 0).click()
  await title().fill('白羊绒')
  await top(page).locator('.back').click()
  await expect(page).toHaveURL(/torelease/)
  await row(page, 0).click()
  await expect(title()).toHaveValue('白羊绒')
  // Going back to the post and into the text again is no loss, so nothing may have been asked so
  // far.
  expect(asked).toEqual([])

  await page.reload()
  expect(asked).toEqual(['beforeunload'])
  // The category survives the reload in the address, without which the form could not be opened
  // again.
  await expect(page).toHaveURL(new RegExp(`torelease.*=${id}`))
  await pause(page)
  await row(page, 0).click()
  await write.cn(page, '黑羊绒')
  await top(page).locator('.submit').click()
  await expect(row(page, 0)).toContainText('已提交')
})

test('whoever has an address by now is not sent there again', async ({ page, visit, world }) => {
  const me = world.local.world.people.get(1)!
  const { city } = me
  me.city = 0
  // The page reads the account while it opens, so the wait has to begin before the visit.
  const read = page.waitForResponse(/user\/user\/(\?|$)/)
  await visit('/pages/herdsman/cn/post/torelease?categoryId=1', { as: '13800000001' })
  await read
  // The page has seen no address, but the server has one from now on. Publishing must look again,
  // and then complain of the missing regions rather than send him to his address.
  me.city = city
  await publish(page).click()
  await expect(page.getByText(texts.chooseRegions.cn)).toBeVisible()
})

for (const [lang, userAgent] of [
  ['cn', undefined],
  ['mn', iPhone],
] as const) {
  // `test.use` cannot be called inside a test. The group around each run keeps the iPhone's user
  // agent to the Mongolian one.
  test.describe(() => {
    if (userAgent) test.use({ userAgent })

    test(`whoever leaves his post while it is sent, or has paid for a hidden one, hears so (${lang})`, async ({ visit, world }) => {
      const { categories, posts } = world.local.world
      const { id } = categories.all.find(({ nameCn }) => nameCn === category)!
      const page = await visit('/pages/tabBar/post', { lang, as: '13800000001' })
      await expect(top(page).locator('.post').first()).toBeVisible()
      // Two posts in one session: the first is put on the shelf and left while being sent, the
      // second is kept hidden and paid for.
      for (const isLeft of [true, false]) {
        await page.goto(`${world.url}/#/pages/herdsman/${lang}/post/torelease?status=add&categoryId=${id}`)
        await row(page, 0).click()
        await write.cn(page, '白羊绒')
        await top(page).locator('.submit').click()
        await row(page, 2).click()
        await expect(row(page, 1)).toBeVisible()
        // The county that is proposed stays on the way back, too.
        await page.goBack()
        // The delay is ordered in the first round alone. Its 3000 ms make sure that the post is
        // still being sent when he goes back after 500 ms.
        if (isLeft) await local(world, 'fail', { path: 'release/release', method: 'POST', delay: 3000 })
        await publish(page).click()
        await page.locator('.pay').click()
        await page.getByText(pasture[isLeft ? 'true' : 'false'][lang], { exact: true }).click()
        if (isLeft) {
          await page.waitForTimeout(500)
          await page.goBack()
          await page.locator('.uni-modal__btn_primary:visible, .buttons .yes').click()
          await expect(page.getByText(fee.unpaid[lang])).toBeVisible()
        } else {
          // On the iPhone the purchase goes to the store, so there is no app to choose.
          if (!userAgent) await payWith(page, '微信')
          await expect(page.getByText(texts.paidHidden[lang])).toBeVisible()
        }
      }
      // The newest post comes first: the hidden one of the second round (0), then the one on the
      // shelf from the first (1). It was made although he had left.
      expect(posts.of(1).slice(0, 2)).toMatchObject([{ isRelease: 0 }, { isRelease: 1 }])
    })
  })
}
