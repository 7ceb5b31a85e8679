/*
 * Plays the account pages in a real browser: signing in and out, a new password, a changed number,
 * binding by WeChat, the profile, collected posts and the address. The tests open a page with
 * `visit`, and many use `local(world, ...)` to make a server path fail, lag or lose its answer.
 * Such an order has to be given before the tap whose request it should meet. What counts is then
 * read from the screen, from the browser's storage, from the server's log of requests or straight
 * from its records in `world.local.world`.
 */
import type { Page } from '@playwright/test'
import { mayHaveArrived } from '../../src/common/texts/failures'
import { herdsman } from '../../src/common/texts/herdsman'
import { expect, local, pause, sayYes, test, top } from '../journey'

/** Signs out from the Mongolian settings. */
async function signOut(page: Page, url: string) {
  await page.goto(`${url}/#/pages/herdsman/mn/my/systemSettings/systemSettings`)
  await page.getByText(herdsman.settings.logout.mn, { exact: true }).click()
  await page.locator('.buttons .yes').click()
  // Callers read the storage or fill the sign-in fields right after this returns, so it has to
  // wait until the sign-in page is there. That is the `cn` page, although the settings were the
  // Mongolian ones.
  await expect(page).toHaveURL(/pages\/login\/cn\/login/)
}

test('a herdsman signs in by code and out again, in either script', async ({ visit, world }) => {
  const page = await visit('/pages/login/cn/login')
  // A locator looks its element up anew at each use, so these two outlive every redraw of the
  // form.
  const [mobile, code] = [page.locator('input').nth(0), page.locator('input').nth(1)]
  await mobile.fill('13800000001')
  await page.getByText('获取验证码').click()
  // The digits in brackets are the countdown on the button, so this waits until the request for a
  // code has been accepted.
  await expect(page.getByText(/获取验证码\(\d+\)/)).toBeVisible()
  await code.fill('123456')
  // `exact` is needed because the link 账号密码登录 on the same page contains the same two characters.
  // This first tap comes before the consent was given, and has to end in the notice instead of a
  // sign-in.
  await page.getByText('登录', { exact: true }).click()
  await expect(page.getByText('使用需同意《岚溪用户协议》及《隐私政策》')).toBeVisible()

  await page.getByText('使用需同意', { exact: true }).click()
  // With `times: 1` one request is refused and the next goes through, so the same tap can be
  // repeated below without typing anything again.
  await local(world, 'fail', { path: 'user/auth/code/login', code: 500, msg: '服务繁忙', times: 1 })
  await page.getByText('登录', { exact: true }).click()
  await expect(page.getByText('服务繁忙')).toBeVisible()
  await expect(mobile).toHaveValue('13800000001')

  await page.getByText('登录', { exact: true }).click()
  // Home may stand in the address as the bare `#/` or as `#/pages/tabBar/home`, and the pattern
  // takes either.
  await expect(page).toHaveURL(/#\/($|pages\/tabBar\/home)/)

  await page.goto(`${world.url}/#/pages/herdsman/cn/my/systemSettings/personalInformation`)
  // Who has changed nothing sends nothing.
  await expect(top(page).getByText('13800000001')).toBeVisible()
  await pause(page)
  await page.locator('.uni-page-head-btn:visible', { hasText: '保存' }).click()
  await expect(page).not.toHaveURL(/personalInformation/)
  // The local server lists the requests it has received. The page has been left by now, so a PUT
  // sent by the save button would be among them.
  const requests = (await (await fetch(`${world.url}/local/requests`)).json()) as { method: string }[]
  expect(requests.filter(({ method }) => method === 'PUT')).toEqual([])
  await signOut(page, world.url)
  // `getItem` gives null for a key that does not exist, so three nulls mean that the entries were
  // removed and not merely blanked.
  expect(await page.evaluate(() => ['token', 'odooToken', 'userInfo'].map((key) => localStorage.getItem(key)))).toEqual([null, null, null])
})

test('a forgotten password is replaced, whatever the network does, and a changed number', async ({ visit, world, context }) => {
  const page = await visit('/pages/login/cn/login')
  // Only the fields on show count here. The locator therefore serves the sign-in, the forgotten
  // password and the change of number one after the other, each with its own numbering from 0.
  const fields = page.locator('input:visible')
  await page.getByText('账号密码登录').click()
  await fields.nth(1).fill('lanxi')
  await page.getByText('忘记密码').click()
  await expect(page).toHaveURL(/forget/)
  await fields.nth(0).fill('13800000002')
  await fields.nth(1).fill('000000')
  await fields.nth(2).fill('amur')
  await page.getByText('重设密码').click()
  await expect(page.getByText('发送失败验证码错误')).toBeVisible()
  // Only the code is typed again. Number and new password must have survived the refusal, or the
  // last attempt below could not succeed.
  await fields.nth(1).fill('123456')
  // Cuts the network of the whole browser context. The form has to report this and keep its
  // contents, as the next tap after the line is back sends them unchanged.
  await context.setOffline(true)
  await page.getByText('重设密码').click()
  await expect(page.getByText('请检查网络连接')).toBeVisible()
  await context.setOffline(false)
  await page.getByText('重设密码').click()

  await expect(page).toHaveURL(/accountLogin/)
  await expect(fields.nth(1)).toHaveValue('')
  await fields.nth(0).fill('13800000002')
  await fields.nth(1).fill('lanxi123')
  await page.locator('.button:visible').click()
  await expect(page.getByText('手机号或密码错误')).toBeVisible()
  // Half a second of delay keeps the sign-in under way while the second tap of the double click
  // lands.
  await local(world, 'fail', { path: 'user/auth/mobile/login', delay: 500 })
  // Quick fingers: the tap follows the last letter at once.
  await fields.nth(1).fill('amu')
  await fields.nth(1).fill('amur')
  await page.locator('.button:visible').dblclick()
  await expect(page).toHaveURL(/#\/($|pages\/tabBar\/home)/)
  const requests = (await (await fetch(`${world.url}/local/requests`)).json()) as { path: string }[]
  // One request for the refused `lanxi123` and one for `amur` make two. If both taps of the double
  // click were sent, there would be three.
  expect(requests.filter(({ path }) => path === 'user/auth/mobile/login')).toHaveLength(2)

  await page.goto(`${world.url}/#/pages/herdsman/cn/my/systemSettings/changeMobile`)
  await expect(fields.nth(0)).toHaveValue('13800000002')
  await fields.nth(1).fill('123456')
  await fields.nth(2).fill('15000000009')
  await page.locator('.button:visible').click()
  await expect(page).toHaveURL(/changeMoileTo/)
  // Waits until the three fields of the page before are out of sight. `fields.fill` below names no
  // position and throws when more than one field matches.
  await expect(fields).toHaveCount(1)
  await fields.fill('123456')
  await page.locator('.button:visible').click()
  // Both `changeMobile` and `changeMoileTo` contain `change`, so this holds only once both steps
  // have been left.
  await expect(page).not.toHaveURL(/change/)
  await signOut(page, world.url)
  await page.getByText('账号密码登录').click()
  // The sign-in by password offers the number last used, which has to be the new one and not
  // 13800000002.
  await expect(fields.nth(0)).toHaveValue('15000000009')
})

test('whoever comes by WeChat binds a number, changes it, and leaves nothing to the next person', async ({ visit, world }) => {
  const page = await visit('/pages/login/cn/login', { lang: 'mn' })
  const fields = page.locator('input:visible')
  const button = page.locator('.button:visible')
  // As in a web view of 2020, whose fields know no columns.
  await page.addStyleTag({ content: 'input { writing-mode: horizontal-tb !important }' })
  // A ratio of 1 asks for the whole button within the window; with a smaller one a button cut off
  // at the edge would pass.
  await expect(button).toBeInViewport({ ratio: 1 })
  await page.getByLabel('ᠸᠢᠴᠠᠲ').click()
  await expect(page).toHaveURL(/mn\/bindMobile/)
  await fields.nth(0).fill('15000000001')
  await fields.nth(1).fill('123456')
  await button.click()
  await expect(page).toHaveURL(/#\/($|pages\/tabBar\/home)/)

  await page.goto(`${world.url}/#/pages/herdsman/mn/my/systemSettings/personalInformation`)
  // The row may show the number in groups, so `150 0000 0001` and `15000000001` both match.
  await page.locator('.row:visible', { hasText: /150\s*0000\s*0001/ }).click()
  await expect(fields.nth(0)).toHaveValue('15000000001')
  await fields.nth(1).fill('123456')
  await fields.nth(2).fill('15000000009')
  await button.click()
  await expect(page).toHaveURL(/changeMoileTo/)
  await expect(fields).toHaveCount(1)
  await fields.nth(0).fill('123456')
  // Its answer is lost after the server has done the work, and the line stays down. Then the account tells: the code is used up.
  await local(world, 'fail', { path: 'user/user/phone/update', method: 'POST', silent: true, after: true })
  // The page asks for the account to learn whether the change was made. With two of these reads
  // lost as well it cannot know, and may only say that the change may have arrived.
  await local(world, 'fail', { path: 'user/user', method: 'GET', silent: true, times: 2 })
  await button.click()
  await expect(page.getByText(mayHaveArrived.mn)).toBeVisible()
  await pause(page)
  // The same code goes out a second time. The change counts as done because the account already
  // carries the new number, not because the code is accepted again.
  await button.click()
  await expect(page).not.toHaveURL(/change/)
  await expect(page.locator('.row:visible', { hasText: /150\s*0000\s*0009/ })).toBeVisible()
  // The stored record may be written a moment after the page has changed, so it is read repeatedly
  // until the number turns up.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('userInfo'))).toContain('15000000009')

  await signOut(page, world.url)
  await fields.nth(0).fill('13800000001')
  await fields.nth(1).fill('123456')
  await page.getByRole('checkbox').click()
  await button.click()
  await expect(page).toHaveURL(/#\/($|pages\/tabBar\/home)/)
  // The whole storage is turned into one text, so the number of the person before is found under
  // whatever key it may have been left.
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('15000000009')
})

test('a profile is only saved over a record that was seen, with a picture cut from a photo', async ({ visit, world }) => {
  const page = await visit('/pages/herdsman/cn/my/systemSettings/systemSettings', { as: '13800000001' })
  await expect(page.getByText('个人信息')).toBeVisible()
  await local(world, 'fail', { path: 'user/user', method: 'GET', code: 500, msg: '服务繁忙' })
  await page.getByText('个人信息').click()
  await expect(top(page).getByText('服务繁忙')).toBeVisible()
  const name = page.locator('input:visible').first()
  // Waits for the stored name before typing. A record that came in later could otherwise replace
  // what the test has written.
  await expect(name).toHaveValue('巴雅尔')
  // The `&` is there on purpose: a name put unescaped into a form body or an address would be cut
  // off at it. The record is compared with the full text below.
  await name.fill('巴雅尔 & 儿子')
  const save = page.locator('.uni-page-head-btn:visible', { hasText: '保存' })
  await save.click()
  await expect(page.getByText(/^加载失败/)).toBeHidden()

  // The listener has to be in place before the tap. Awaiting it here would block for good, as the
  // chooser opens only through the next step.
  const chooser = page.waitForEvent('filechooser')
  await page.getByText('头像').click()
  // The path is relative to the directory in which the tests are started.
  await (await chooser).setFiles('src/static/logo.png')
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByText('上传成功')).toBeVisible()
  await save.click()
  await expect(page.getByText('保存成功!')).toBeVisible()
  await expect(page).toHaveURL(/systemSettings\/systemSettings/)

  const { people, files } = world.local.world
  const user = people.get(1)!
  expect(user).toMatchObject({ nickname: '巴雅尔 & 儿子', mobile: '13800000001' })
  const face = files.get(user.headimage)!
  // A PNG was chosen and a JPEG is stored, so what reached the server is the picture that was cut
  // and not the file itself.
  expect(face.name).toMatch(/jpe?g$/)
  await page.getByText('个人信息').click()
  // The `$` ties the thumbnail to the end of the address, whatever host and path stand before it.
  await expect(page.locator('.head:visible img')).toHaveAttribute('src', new RegExp(`${face.thumbnail}$`))
})

test('the sign-in page can be written on after its language was tried', async ({ visit }) => {
  const page = await visit('/pages/login/cn/login')
  await page.getByText('ᠮᠣᠩᠭᠣᠯ').first().click()
  await page.getByText('汉语').click()
  const mobile = page.locator('input').first()
  await mobile.fill('13800000001')
  // `boundingBox` gives null for an element that is not visible. A field still laid out for
  // vertical script would be taller than wide.
  const { width, height } = (await mobile.boundingBox())!
  expect(width).toBeGreaterThan(height)
})

test('a post that no longer exists leaves the collection of who lets it go', async ({ visit, world }) => {
  const { posts, people } = world.local.world
  const me = people.withMobile('13800000001')!
  // Takes the first two posts that belong to others and have some content. `gone` is deleted
  // before the page opens, `goes` while its card is on show.
  const [gone, goes] = posts.list.filter(({ userId, parts }) => userId !== me.id && parts[0].content)
  gone!.collectors.set(me.id, 1)
  goes!.collectors.set(me.id, 2)
  gone!.deleteTime = Date.now()
  const page = await visit('/pages/herdsman/cn/my/myCollection/mycollection', { as: '13800000001' })
  const cards = page.locator('.post')
  // The deleted post still has its card. Without one its collector would have nothing by which to
  // let it go.
  await expect(cards).toHaveCount(2)
  await pause(page)
  // Its owner deletes it while it stands there.
  goes!.deleteTime = Date.now()
  const { x, y } = (await cards.first().boundingBox())!
  // Playwright has no call for a finger that stays down, so the touch is sent over the DevTools
  // protocol, which only Chromium browsers offer.
  const finger = await page.context().newCDPSession(page)
  // The promise is left pending on purpose: the listener must be there before the touch begins.
  // The finger is lifted only after `longpress` has fired, since an earlier release would make it
  // a mere tap.
  const held = cards.first().evaluate((card) => new Promise((long) => card.addEventListener('longpress', () => long(true))))
  await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: x + 20, y: y + 20 }] })
  await held
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  await sayYes(page)
  await expect(cards).toHaveCount(1)
  await pause(page)
  // Here a plain tap is enough to bring up the question. It needs exactly one card, which the
  // count above has made sure of.
  await cards.tap()
  await sayYes(page)
  await expect(cards).toHaveCount(0)
})

test('what is written while the phone is being located is the address that is saved', async ({ visit, world, context }) => {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ longitude: 117.6, latitude: 44.58 })
  // The answer about the place comes 1.5 seconds late, so the address is typed and the button
  // tapped while it is still awaited.
  await local(world, 'fail', { path: 'config/region/parse/location', delay: 1500 })
  const page = await visit('/pages/herdsman/cn/my/address/address?prePage=torelease', { as: '13800000001' })
  await page.getByText('定位').click()
  await page.locator('textarea:visible').fill('新敖包路5号')
  await page.locator('.end .button:visible').click()
  await expect(page.getByText('地址已保存，请继续发布')).toBeVisible()
  expect(world.local.world.people.get(1)).toMatchObject({ address: '新敖包路5号', city: 152526 })
})

test('an address that waits for the position is not saved over that of whoever signs in next', async ({ visit, world, context }) => {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ longitude: 117.6, latitude: 44.58 })
  // Eight seconds leave room to save, change the account and sign in again before the place is
  // known.
  await local(world, 'fail', { path: 'config/region/parse/location', delay: 8000 })
  const page = await visit('/pages/herdsman/cn/my/address/address', { as: '13800000001' })
  // Set up before the tap, so that the answer is caught even if it comes before the test gets
  // round to awaiting it.
  const located = page.waitForResponse(/parse\/location/)
  await page.getByText('定位').click()
  await page.locator('textarea:visible').fill('新敖包路5号')
  await page.locator('.end .button:visible').click()
  await local(world, 'endSignIn', { mobile: '13800000001' })
  // A new hash stays in the same document. A reload would drop the waiting save, and the test
  // would pass without having tried anything.
  await page.evaluate(() => (location.hash = '/pages/tabBar/mine'))
  await page.getByText('换个账号').click()
  await sayYes(page)
  await expect(page).toHaveURL(/login\/cn\/login/)
  await page.locator('input:visible').nth(0).fill('13800000002')
  await page.locator('input:visible').nth(1).fill('123456')
  await page.getByText('使用需同意', { exact: true }).click()
  await page.getByText('登录', { exact: true }).click()
  await expect(page).toHaveURL(/#\/($|pages\/tabBar\/home)/)
  await located
  // A wrong save would start only after the answer about the place. It gets half a second to reach
  // the server, as a check made at once would pass too early.
  await page.waitForTimeout(500)
  expect(world.local.world.people.get(2)!.address).not.toBe('新敖包路5号')
})
