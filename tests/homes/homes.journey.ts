/*
 * Walks through starting the app, losing a login, signing in again and landing on the right page.
 * The local server is told beforehand to end a login or to fail certain requests, and the browser
 * then has to arrive where the user meant to go. Answers are delayed or held where the order of
 * events is the point of the case. Waits for a request or an answer are therefore set up before
 * the step that causes it.
 */
import { words } from '../../src/common/texts/words'
import { texts as mine } from '../../src/screens/homes/mine/texts'
import { expect, local, pause, test } from '../journey'

test('each role has its home, also after a start over broken storage', async ({ visit, world }) => {
  const page = await visit('/pages/index/index?userType=villageAdmin', { as: '13800000003' })
  const tabs = page.getByRole('tab')
  await expect(tabs).toHaveText(['业务', '消息', '我的'])
  await tabs.nth(1).click()
  await expect(page.getByText('管理员通知')).toBeVisible()

  await page.evaluate(() => {
    localStorage.setItem('systemLanguage', 'mn')
    localStorage.setItem('userCurrentRole', '{"type":"object","data":{"userType":"herdsman"}}')
    // The values are cut off in the middle, so parsing them throws. The app must still start, with
    // the role and language that were stored whole.
    for (const key of ['pasture', 'homeLocation', 'lifedata', 'localMsgList3']) localStorage.setItem(key, '{"broken')
  })
  // The `?again` makes this a different document. With a change after the # alone, the app would
  // keep running and would not read the storage again.
  await page.goto(`${world.url}/?again#/pages/index/index`)
  await expect(tabs).toHaveText(['', '', '', ''])
  await expect(page.getByText(words.moreClassify.mn)).toBeVisible()
})

test('whoever is no longer signed in learns it, and goes on where a link wanted to lead him', async ({ visit, world }) => {
  const page = await visit('/pages/tabBar/post', { as: '13800000001' })
  const posts = page.getByText('出售')
  await expect(posts.first()).toBeVisible()
  // The login ends only on the server; the browser still holds its token and learns of it with the
  // next request.
  await local(world, 'endSignIn', { mobile: '13800000001' })
  await page.locator('.uni-tabbar__item').nth(3).click()
  await expect(page.getByText('登录已失效，请重新登录')).toBeVisible()
  await expect(page).toHaveURL(/pages\/login\/cn\/login/)

  const { part } = world.local.world.posts.onShelf(0)[0]!
  await page.goto(`${world.url}/?open=${encodeURIComponent(`lanxi://qrcode/release/${part.id}/mn`)}`)
  // A phone begins at the home, and goes on to the login page.
  const begun = page.waitForResponse(/appversion/)
  await page.evaluate(() => (location.hash = '/pages/tabBar/home'))
  await begun
  await expect(page).toHaveURL(/pages\/login\/cn\/login/)
  await page.locator('input').nth(0).fill('13800000001')
  await page.locator('input').nth(1).fill('123456')
  await page.getByText('使用需同意', { exact: true }).click()
  await page.getByText('登录', { exact: true }).click()
  await expect(page).toHaveURL(new RegExp(`mn/home/detail\\?id=${part.id}`))
})

test('who has only passed through his own page goes on in his diary, whatever a busy server said there', async ({ page, visit, world }) => {
  // Both attempts fail, each after 4 seconds, so the user is already in the diary when the last
  // refusal arrives.
  await local(world, 'fail', { path: 'user/user/', method: 'GET', code: 500, msg: '服务繁忙', times: 2, delay: 4000 })
  let answers = 0
  // It is asked once more after a moment.
  const refusedTwice = page.waitForResponse((answer) => /user\/user\/\?/.test(answer.url()) && ++answers === 2)
  await visit('/pages/tabBar/mine', { as: '13800000001' })
  await page.getByText(mine.diary.cn).click()
  await refusedTwice
  // The page would stay for another second.
  await page.waitForTimeout(1500)
  await expect(page).toHaveURL(/diary/)
  const again = page.waitForRequest(/user\/user\/\?/)
  await page.goBack()
  await again
})

for (const [how, failure] of [
  ['', undefined],
  [', also when that shows only after the post has opened', { code: 500, msg: '服务繁忙' }],
] as const)
  test(`whose login has ended when a link opens the app signs in, and finds its post${how}`, async ({ visit, world }) => {
    // A picture is opened instead of a page of the app, so the login can be ended before the app
    // has started.
    const page = await visit('/static/logo.png', { as: '13800000001' })
    await local(world, 'endSignIn', { mobile: '13800000001' })
    // In the second variant the renewal of the login answers with a server error, which by itself
    // does not say that the login has ended.
    if (failure) await local(world, 'fail', { path: 'user/auth/refresh/token', ...failure })
    const { part } = world.local.world.posts.onShelf(0)[0]!
    await page.goto(`${world.url}/?open=${encodeURIComponent(`lanxi://qrcode/release/${part.id}/cn`)}`)
    await expect(page).toHaveURL(/pages\/login\/cn\/login/)
    await page.locator('input').nth(0).fill('13800000001')
    await page.locator('input').nth(1).fill('123456')
    await page.getByText('使用需同意', { exact: true }).click()
    await page.getByText('登录', { exact: true }).click()
    await expect(page).toHaveURL(new RegExp(`cn/home/detail\\?id=${part.id}`))
    await page.goBack()
    // Going back from the post must lead home, not to the login page that was passed on the way.
    await expect(page).toHaveURL(/#\/($|pages\/tabBar\/home)/)
  })

test('the quick menu has the pastures of a herdsman who has opened the app before the line was there, however often he looks', async ({
  page,
  visit,
}) => {
  const lost = page.waitForEvent('requestfailed', (request) => request.url().includes('realauthentication/user'))
  await page.route(/realauthentication\/user/, (route) => route.abort())
  let [asked, answer] = [0, () => {}]
  // The executor runs at once, so `answer` is already the real resolver when the route is set up.
  // Until it is called, each request for the pastures is held.
  const answered = new Promise<void>((come) => (answer = come))
  await page.route(/ranch\/ranch\/user/, async (route) => {
    asked += 1
    await answered
    await route.continue()
  })
  await visit('/pages/tabBar/home', { as: '13800000001' })
  await lost
  await page.unroute(/realauthentication\/user/)
  const menu = page.locator('uni-page:visible .menu')
  await menu.click()
  await pause(page)
  await page.goBack()
  await pause(page)
  await menu.click()
  await pause(page)
  // The menu has been opened twice while the first request is still held, and must not have asked
  // again. Only then is the answer let through.
  expect(asked).toBe(1)
  answer()
  await expect(page.getByText('我的牧场').first()).toBeVisible({ timeout: 15_000 })
})
