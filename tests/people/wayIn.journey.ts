/*
 * Tests how one gets into pages and back out when addresses are wrong, scripts or stylesheets come
 * late or not at all, and the back button is used early. Most of this is done with `page.route`,
 * which holds up, aborts or replaces the files of single pages. A route must be set before the
 * page concerned is first opened, as a script that has been loaded is not fetched again.
 * Afterwards the tests check which page is on show and whether unsaved writing is still asked
 * about.
 */
import { herdsman } from '../../src/common/texts/herdsman'
import { texts as mine } from '../../src/screens/homes/mine/texts'
import { expect, pause, sayYes, signIn, test, top } from '../journey'

test('an address that names no page leads home, at the start and later', async ({ visit, world }) => {
  const page = await visit('/pages/nowhere?id=7', { as: '13800000001' })
  const post = page.locator('.post').first()
  await expect(post).toBeVisible()
  // The app is already running here, so this is a change of hash within it, unlike the fresh start
  // above.
  await page.goto(`${world.url}/#/pages/login/cn/nowhere`)
  await expect(page).toHaveURL(/#\/($|pages\/tabBar\/home)/)
  await expect(post).toBeVisible()
})

for (const late of [0, 2000])
  test(`a form whose address was typed ${late ? 'before' : 'after'} the first page arrived asks before it is left`, async ({
    visit,
    world,
    page,
  }) => {
    // Holds back the script of the first page by `late` milliseconds. The `[^/]*` leaves room for
    // whatever the build puts between the name and `.js`.
    await page.route(/tabBar\/mine[^/]*\.js$/, (route) => setTimeout(() => void route.continue(), late))
    await visit('/pages/tabBar/mine', { as: '13800000001' })
    // With 0 the first page is awaited before the address is typed; with 2000 the address
    // overtakes it.
    if (!late) await expect(page.getByText('我的地址')).toBeVisible()
    await page.goto(`${world.url}/#/pages/herdsman/cn/my/address/address`)
    await page.locator('textarea:visible').fill('东街12号')
    // Lets the late first page arrive while the form is open. It must neither cover the form nor
    // make it forget that something was written.
    await page.waitForTimeout(late)
    await page.goBack()
    await expect(page.getByText('所写内容将会丢失，确定离开吗？')).toBeVisible()
    await page.waitForTimeout(500)
    await sayYes(page)
    await expect(page).toHaveURL(/tabBar\/mine/)
    await expect(page.getByText('我的地址')).toBeVisible()
  })

test('a tab that arrives when its user has gone on to another one lies over nothing', async ({ visit, page }) => {
  let arrive = () => {}
  // The function given to a promise runs at once, so `arrive` is already the real resolver when
  // the next line is reached. The empty one above only gives the variable its type and a first
  // value.
  const arrived = new Promise<void>((there) => (arrive = there))
  const code = /tabBar\/post[^/]*\.js$/
  await page.route(code, (route) => arrived.then(() => route.continue()))
  await visit('/pages/tabBar/home', { as: '13800000001' })
  await expect(page.locator('.post').first()).toBeVisible()
  const tab = (place: number) => page.locator('.uni-tabbar__item').nth(place).click()
  await tab(1)
  await expect(page).toHaveURL(/tabBar\/post/)
  await tab(3)
  const row = page.getByText('我的收藏')
  await expect(row).toBeVisible()
  // Listening has to begin before the script is let go, or its arrival could be missed.
  const coming = page.waitForResponse(code)
  arrive()
  await coming
  await page.waitForTimeout(1000)
  // Playwright clicks only where the element itself would receive the click. If the late tab lay
  // over this row, the step would time out.
  await row.click()
  await expect(page).toHaveURL(/mycollection/)
  await page.goBack()
  await expect(row).toBeVisible()
  await pause(page)
  await tab(1)
  await expect(top(page).getByText('发布').first()).toBeVisible()
})

test('a page whose stylesheets did not arrive has them when it opens again', async ({ visit, page }) => {
  await visit('/pages/login/cn/login')
  const styles = /accountLogin[^/]*\.css$/
  await page.route(styles, (route) => route.abort())
  await page.getByText('账号密码登录').click()
  await expect(page.getByText(/^加载失败/)).toBeVisible()
  await page.unroute(styles)
  await page.goBack()
  await page.getByText('账号密码登录').click()
  // Reads the computed style. `flex` has to come from a stylesheet, so the text being there would
  // not be enough.
  await expect(page.locator('.line:visible').first()).toHaveCSS('display', 'flex')
})

for (const down of ['refuses', 'is broken'])
  test(`the agreement that was packed with the app shows while the web front end ${down}`, async ({ visit, page }) => {
    // Two ways to be down: an aborted request never gets an answer, while a 502 is an answer
    // without the agreement in it. Both have to lead to the packed text.
    await page.route('**/web/**', (route) => (down === 'refuses' ? route.abort() : route.fulfill({ status: 502 })))
    await visit('/pages/login/cn/login')
    await page.getByText('《隐私政策》').click()
    await expect(page.getByText('信息安全').first()).toBeVisible()
  })

test('who goes back before a slow page has arrived finds the page below as he left it', async ({ visit }) => {
  const page = await visit('/pages/tabBar/mine', { as: '13800000001' })
  await page.getByText('我的地址').click()
  const detail = top(page).locator('textarea')
  await detail.fill('东街12号')
  await pause(page)
  let arrive = () => {}
  const arrived = new Promise<void>((there) => (arrive = there))
  // One promise holds up every request for this script. Once it is resolved, later requests pass
  // without delay.
  await page.route(/chooseCityNew[^/]*\.js$/, (route) => arrived.then(() => route.continue()))
  async function chooseRegion() {
    await top(page).locator('.picked').click()
    await expect(page).toHaveURL(/chooseCityNew/)
  }
  const arrow = () => page.locator('uni-page:visible .uni-page-head-btn').first().click()
  // Leaves the page that has not arrived once by the arrow in its head and once by the browser's
  // back. Neither may touch the text in the form below.
  for (const goBack of [arrow, () => page.goBack()]) {
    await chooseRegion()
    await goBack()
    await expect(detail).toHaveValue('东街12号')
    await pause(page)
  }
  arrive()
  await chooseRegion()
  await expect(page.getByText('内蒙古自治区')).toBeVisible()
  await page.goBack()
  await expect(detail).toHaveValue('东街12号')
  await pause(page)
  await page.goBack()
  // The form was never saved, so the question still has to come after all the going to and fro.
  await sayYes(page)
  await expect(page).toHaveURL(/tabBar\/mine/)
})

for (const again of ['', ' and a look at it'])
  test(`his own page has its settings after a change of language${again}, and a form opened from there asks before it is left`, async ({
    visit,
  }) => {
    const page = await visit('/pages/tabBar/mine', { lang: 'mn', as: '13800000001' })
    // Only the page on show is searched, since those below it stay in the document and may have a
    // button of the same name.
    const settings = page.locator('uni-page:visible').getByRole('button', { name: mine.settings.mn })
    await settings.click()
    await pause(page)
    await page.getByText(herdsman.settings.changeLanguage.mn, { exact: true }).click()
    await pause(page)
    await page.getByText('中文').click()
    await expect(page.locator('.post').first()).toBeVisible()
    if (again) {
      // Only one of the two runs looks at his own page before going back. The way back must be the
      // same with and without this step.
      await page.locator('.uni-tabbar__item').nth(3).click()
      await expect(page).toHaveURL(/tabBar\/mine/)
      await pause(page)
    }
    await page.goBack()
    await expect(page).toHaveURL(/systemSettings/)
    await pause(page)
    await page.goBack()
    // This page was opened in Mongolian and now has to carry the Chinese name on its settings
    // button.
    await expect(page.locator('uni-page:visible').getByRole('button', { name: mine.settings.cn })).toBeVisible()
    await page.getByText('我的地址').click()
    await top(page).locator('textarea').fill('东街12号')
    await pause(page)
    await page.goBack()
    await expect(page.getByText('所写内容将会丢失，确定离开吗？')).toBeVisible()
  })

test('back leads back, and never out of the app, from a tab and a page that have not arrived', async ({ context, page: first, world }) => {
  await signIn(first, world, { as: '13800000001' })
  // As from a bookmark: nothing lies below.
  const opened = context.waitForEvent('page')
  // A tab opened like this starts with a history of its own and a single entry. It shares the
  // storage of the context, so the account from above is signed in there too.
  await first.evaluate((address) => void window.open(address, '_blank', 'noopener'), `${world.url}/#/pages/tabBar/home`)
  const page = await opened
  const post = page.locator('uni-page:visible .post').first()
  await expect(post).toBeVisible()
  let isSlow = true
  // `isSlow` is read at each request, so setting it to false later speeds up new requests but not
  // those already held back.
  await page.route(/(tabBar\/post|Search-vue)[^/]*\.js$/, (route) => setTimeout(() => void route.continue(), isSlow ? 2000 : 0))
  await page.locator('.uni-tabbar__item').nth(1).click()
  await expect(page).toHaveURL(/tabBar\/post/)
  await page.goBack()
  await post.click()
  await expect(page).toHaveURL(/home\/detail/)
  await pause(page)
  await page.goBack()
  await expect(post).toBeVisible()

  // Goes back from the first entry, where nothing lies below. The app has to catch this and stay
  // on show.
  const leaveFirst = async () => {
    await pause(page)
    await page.evaluate(() => history.back())
    await pause(page)
  }
  const scan = page.getByText('扫一扫', { exact: true })
  await leaveFirst()
  await page.locator('uni-page:visible .menu').click()
  await expect(scan).toBeVisible()
  // With the menu open, back closes the menu and does not leave the page.
  await page.goBack()
  await expect(scan).toHaveCount(0)
  await leaveFirst()
  await page.locator('uni-page:visible .search').click()
  await expect(page).toHaveURL(/home\/search/)
  await page.goBack()
  await expect(post).toBeVisible()
  isSlow = false
  // Longer than the two seconds of delay, so a script still held back has come in. Home must stay
  // on show even then.
  await page.waitForTimeout(2500)
  await expect(page).toHaveURL(/tabBar\/home/)
  await expect(post).toBeVisible()
})

test('from a page that could not be fetched there is a way back', async ({ page, visit }) => {
  await visit('/pages/login/cn/login')
  const code = /accountLogin[^/]*\.js$/
  await page.route(code, (route) => route.abort())
  const link = page.getByText('账号密码登录')
  await link.click()
  // The page itself is missing, and its own arrow with it, so the message about the failure has to
  // offer a button that leads back.
  await page.getByRole('button', { name: '返回' }).click()
  await expect(link).toBeVisible()

  // The page below leads on as before.
  await page.unroute(code)
  await page.waitForTimeout(500)
  await link.click()
  await expect(page.locator('.line:visible').first()).toBeVisible()
  await page.goBack()
  await expect(link).toBeVisible()
})
