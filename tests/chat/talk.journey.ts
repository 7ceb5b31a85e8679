/*
 * Lets two phones, each in a browser context of its own, talk through one running server. phone()
 * signs a user in, opens the chat with a peer and puts a switch on the chat's socket, so that a
 * test can cut the line and restore it. write() and hold() act as the user's hand, said() reads
 * the bubbles back, and local() makes the server send messages or fail requests. The tests follow
 * text, drafts, recordings, pictures and cards through loss, reload and resending, and check both
 * ends. Those that open phones by hand close their contexts at the end.
 */
import type { Browser, Page } from '@playwright/test'
import type { Running } from '../../server/serve'
import { animalFacts } from '../../src/common/texts/animalFacts'
import { texts } from '../../src/screens/chat/texts'
import { texts as detail } from '../../src/screens/posts/detail/texts'
import { expect, local, pause, signIn, test } from '../journey'

/**
 * Chromium then feeds a synthetic sound in place of a real microphone and answers the permission
 * prompt by itself, so recording works on a machine without either.
 */
const recording = { args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'] }
test.use({ permissions: ['microphone'], launchOptions: { executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium', ...recording } })

/**
 * Setting line.up to true only lets later sockets through. It does not reopen those that cut() has
 * closed; the page has to connect again itself.
 */
interface Phone {
  page: Page
  /** Whether its chat reaches the server */
  line: { up: boolean; cut(): Promise<void> }
}

/** Another phone in a chat with somebody. */
async function phone(browser: Browser, world: Running, lang: 'cn' | 'mn', as: string, peer: number): Promise<Phone> {
  // A context has its own storage and login. Two phones in one context would share the signed-in
  // user and the kept messages.
  const context = await browser.newContext({ viewport: { width: 390, height: 780 }, hasTouch: true, permissions: ['microphone'] })
  const page = await context.newPage()
  const open: { close(): Promise<void> }[] = []
  // The flag falls before the sockets are closed, so a page that reconnects at once is already
  // refused. splice(0) empties the list while handing it over, so a second cut does not close the
  // same sockets again.
  const line = { up: true, cut: async () => ((line.up = false), void (await Promise.all(open.splice(0).map((one) => one.close())))) }
  // Has to be set before the page is opened, because sockets that exist already are not routed.
  await page.routeWebSocket(/\/chat\?/, async (socket) => {
    if (!line.up) return socket.close()
    // Without handlers of its own the route passes messages on in both directions, so the chat
    // talks to the real test server until it is cut.
    socket.connectToServer()
    open.push(socket)
  })
  await signIn(page, world, { lang, as })
  await page.goto(`${world.url}/#/pages/msg/${lang === 'mn' ? 'mn/' : ''}chat?userId=${peer}`)
  return { page, line }
}

/**
 * Finds the button by its Chinese word, so the phone has to be in Chinese and its text field open.
 */
async function write({ page }: Phone, text: string) {
  await page.locator('textarea').fill(text)
  await page.getByText('发送', { exact: true }).tap()
  // Waits for the field to be emptied. Otherwise the next call could fill it while the last
  // message is still being taken from it.
  await expect(page.locator('textarea')).toHaveValue('')
}

/** The messages of the open chat from the first to the last. */
const said = ({ page }: Phone) => page.locator('uni-page').last().locator('.bubble').allInnerTexts()

test('people of both languages talk on a bad network, and no word is lost or comes twice', async ({ browser, world }) => {
  const one = await phone(browser, world, 'cn', '13800000001', 2)
  const two = await phone(browser, world, 'mn', '13800000002', 1)

  await write(one, '你好 <b>[微笑]')
  // The tag must arrive as plain text. The smile becomes a picture, which has no inner text, so it
  // is missing here and is counted on the next line.
  await expect.poll(() => said(two)).toEqual(['你好 <b>'])
  await expect(two.page.locator('.bubble img')).toHaveCount(1)

  // The keys open at a tap; the message stands above them.
  await two.page.getByLabel('keyboard').tap()
  for (const letter of ['ᠰ', 'ᠠ', 'ᠢ', 'ᠨ']) await two.page.locator('.key-panel .key', { hasText: letter }).first().tap()
  await two.page.getByLabel('done').tap()
  await expect(two.page.locator('.bubble').last()).toBeInViewport({ ratio: 1 })
  await expect.poll(() => said(one)).toEqual(['你好 <b>', 'ᠰᠠᠢᠨ'])

  // Written without a connection, deleted, kept over a restart, and sent in order once there is one.
  await one.line.cut()
  for (const text of ['first', 'wrong', 'second']) await write(one, text)
  await expect(one.page.locator('.unsent')).toContainText('3')
  // The clocks mark the unsent messages in order, so index 1 is the second of the three, 'wrong'.
  // Deleting it brings the count from 3 to 2.
  await one.page.getByLabel('clock').nth(1).tap()
  await one.page.getByText('删除消息').tap()
  await one.page.locator('.uni-modal__btn_primary').tap()
  await expect(one.page.locator('.unsent')).toContainText('2')
  // The switch lives in the test and not in the page, so the line is still cut after the reload
  // and the two messages have to come from storage.
  await one.page.reload()
  await expect(one.page.locator('.unsent')).toContainText('2')
  // Must come before the resend, or the new sockets would be refused as well.
  one.line.up = true
  await one.page.getByText('全部重发').tap()
  await expect(one.page.locator('.unsent')).toHaveCount(0)
  await expect.poll(() => said(two)).toEqual(['你好 <b>', 'ᠰᠠᠢᠨ', 'first', 'second'])
  // After another restart only 'third' may be added. Had the delivered messages stayed in the
  // store of unsent ones, they would arrive a second time here.
  await one.page.reload()
  await write(one, 'third')
  await expect.poll(() => said(two)).toEqual(['你好 <b>', 'ᠰᠠᠢᠨ', 'first', 'second', 'third'])
  expect(await said(one)).toEqual(await said(two))

  // Who reads further back is told of what comes, and led there.
  await local(world, 'talk', { to: 2, from: 1 })
  await expect(two.page.locator('.voice')).toBeVisible()
  // The Mongolian talk scrolls sideways. The check after it proves that the clip, the newest
  // message so far, is out of sight; otherwise the next message could simply be drawn in view and
  // no notice would be needed.
  await two.page.locator('.box').evaluate((box) => (box.scrollLeft = -1500))
  await expect(two.page.locator('.voice')).not.toBeInViewport()
  await write(one, 'newest')
  await two.page.getByText('ᠰᠢᠨ᠎ᠡ ᠴᠢᠮᠡᠭᠡ').tap()
  await expect(two.page.getByText('newest')).toBeInViewport()
  await Promise.all([one, two].map(({ page }) => page.context().close()))
})

test('a message that is still being composed arrives as the field shows it, and the next one can be written at once', async ({
  browser,
  world,
}) => {
  const one = await phone(browser, world, 'cn', '13800000001', 2)
  const two = await phone(browser, world, 'cn', '13800000002', 1)
  const { page } = one
  // Playwright's fill sets finished text. The DevTools protocol can leave text in the middle of a
  // composition, as an input method does.
  const keyboard = await page.context().newCDPSession(page)
  const compose = (text: string) =>
    keyboard.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length })
  await page.getByLabel('emoji').tap()
  await page.locator('textarea').tap()
  // Tapping the field must put the emoji panel away before anything is typed.
  await expect(page.getByLabel('[微笑]')).toHaveCount(0)
  // The first part is finished text, the second is still being composed when the button is tapped.
  // '每只 ' and '1200' must arrive as the one message '每只 1200'; in the second case there is nothing
  // but the composition.
  for (const [written, composed] of [
    ['每只 ', '1200'],
    ['', '好'],
    ['明天早上八点', '我们派车来'],
  ] as const) {
    await keyboard.send('Input.insertText', { text: written })
    await compose(composed)
    await page.getByText('发送', { exact: true }).tap()
    // Focus has to stay in the field, because the next round types without tapping it again.
    await expect(page.locator('textarea')).toBeFocused()
    // A quick hand writes on before uni-app has drawn the empty field.
    await page.waitForTimeout(160)
  }
  await expect(page.locator('textarea')).toHaveValue('')
  await expect.poll(() => said(two)).toEqual(['每只 1200', '好', '明天早上八点我们派车来'])

  // What is sent in one tab of the browser comes back in none.
  await page.locator('textarea').fill('draft')
  await page.reload()
  // A second page of the same context shares its local storage, as two tabs do. The socket switch
  // was set on the first page alone, so line has no effect on this one.
  const tab = { ...one, page: await page.context().newPage() }
  await tab.page.goto(page.url())
  await expect(tab.page.locator('textarea')).toHaveValue('draft')
  await page.getByText('发送', { exact: true }).tap()
  await expect(tab.page.locator('textarea')).toHaveValue('')
  // Both tabs are reloaded, so a draft left behind in storage by either would come back into a
  // field and fail the last check.
  await tab.page.reload()
  await page.reload()
  await expect(page.locator('.bubble').last()).toHaveText('draft')
  await expect(page.locator('textarea')).toHaveValue('')

  // What was written in the other meanwhile is not sent with it.
  await page.locator('textarea').fill('mine')
  await tab.page.locator('textarea').fill('yours')
  await page.reload()
  await tab.page.getByText('发送', { exact: true }).tap()
  await expect(tab.page.locator('.bubble').last()).toHaveText('yours')
  await page.reload()
  // Sending 'yours' from the other tab may clear that draft alone. The words written here have to
  // outlast both the sending and the reload.
  await expect(page.locator('textarea')).toHaveValue('mine')
  await Promise.all([one, two].map((each) => each.page.context().close()))
})

/** Rests a finger on the pad for a while; with `up` it slides away before it lifts. */
async function hold({ page }: Phone, time: number, up = 0) {
  // Playwright's touchscreen can only tap. Holding and sliding need single touch events, sent
  // through the DevTools protocol.
  const touches = await page.context().newCDPSession(page)
  const { x, y, width, height } = (await page.getByLabel('talk').boundingBox())!
  const at = { x: x + width / 2, y: y + height / 2 }
  await touches.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [at] })
  await page.waitForTimeout(time)
  if (up) await touches.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ ...at, y: at.y - up }] })
  // The list names the fingers still on the glass, so an empty one means that the last has been
  // lifted.
  await touches.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

test('a clip, a picture and a card reach the one they are meant for, also at the second try', async ({ browser, world }) => {
  const one = await phone(browser, world, 'cn', '13800000001', 2)
  const two = await phone(browser, world, 'mn', '13800000002', 1)
  const { page } = one
  const top = page.locator('uni-page').last()

  // A short tap and a finger that slides away leave nothing behind, and the microphone off.
  await page.getByLabel('voice').tap()
  // The first touch is too short to record. The second lasts long enough, but slides 200 pixels
  // above the middle of the pad before it lifts.
  await hold(one, 30)
  await hold(one, 1500, 200)
  // A count of zero is met at once on an empty chat, so without this pause a clip sent by mistake
  // a moment later would go unseen.
  await page.waitForTimeout(800)
  await expect(page.locator('.sign')).toHaveCount(0)
  await expect(top.locator('.item')).toHaveCount(0)

  // The fault is set before the recording, so that it is in place when the clip is uploaded. The
  // resend below must then get through.
  await local(world, 'fail', { path: 'file/file/audio', silent: true })
  await hold(one, 2400)
  await expect(top.getByLabel('warning')).toBeVisible()
  await page.getByText('全部重发').tap()
  // Holding for 2400 milliseconds gives a clip that is shown as 2 seconds.
  await expect(two.page.locator('.voice')).toContainText('2"')
  await two.page.locator('.voice').tap()
  await expect(two.page.locator('.voice .icon-stop')).toBeVisible()

  await local(world, 'fail', { path: 'file/file/image', code: 500, msg: '服务繁忙' })
  // The wait starts before the tap, because the event would be missed if it were fired first. It
  // is awaited only once the tap is done.
  const asked = page.waitForEvent('filechooser')
  await page.getByLabel('picture').tap()
  await (await asked).setFiles('src/static/logo.png')
  await expect(page.getByText('上传失败! 服务繁忙')).toBeVisible()
  await top.getByLabel('warning').tap()
  await page.getByText('重新发送').tap()
  await expect(two.page.locator('.picture')).toBeVisible()

  // Over this chat lies another one, whose card is its own.
  await page.evaluate(() => {
    const app = document.querySelector('#app') as unknown as {
      __vue_app__: { config: { globalProperties: { $router: { push(to: object): void } } } }
    }
    const state = { __type__: 'navigateTo', __id__: Date.now() }
    // Pushing through the app's own router lays the new chat over the old one within the same
    // document. The state marks the step as a navigateTo, so that going back finds the first chat
    // as it was.
    app.__vue_app__.config.globalProperties.$router.push({ path: '/pages/msg/chat', query: { userId: '3' }, state, force: true })
  })
  await page.waitForTimeout(600)
  await page.locator('uni-page').last().locator('.uni-btn-icon').last().tap()
  await page.waitForTimeout(600)
  await page.getByText('发送商品信息').tap()
  const post = page.locator('uni-page').last().locator('.post').first()
  const title = await post.locator('.title').innerText()
  await page.waitForTimeout(600)
  await post.tap()
  await page.locator('.uni-modal__btn_primary').tap()
  await expect(page.locator('uni-page').last().locator('.small')).toContainText(title)
  await expect(page.locator('uni-page').last().getByText('发送评价请求')).toBeVisible()
  await page.waitForTimeout(600)
  await page.goBack()
  // The clip and the picture are the two items. The card sent in the chat above belongs to user 3
  // and must not show up here.
  await expect(page.locator('uni-page').last().locator('.item')).toHaveCount(2)
  // The chat was left in voice mode. This brings back the text field that write() fills.
  await page.getByLabel('keyboard').tap()
  await write(one, 'still here')
  await expect(two.page.locator('.bubble').last()).toHaveText('still here')
  // Clip, picture and text make three, so nothing meant for user 3 has reached this phone and no
  // resend came twice.
  await expect(two.page.locator('.item')).toHaveCount(3)

  await local(world, 'elsewhere', { mobile: '13800000001' })
  await expect(page.getByText('您的账号在别处登录，您已经被踢下线')).toBeVisible()
  await Promise.all([one, two].map((each) => each.page.context().close()))
})

test('the words of the talk stay whole above the Mongolian keys of a low phone', async ({ page, visit, world }) => {
  await page.setViewportSize({ width: 360, height: 640 })
  await visit('/pages/msg/mn/chat?userId=2', { lang: 'mn', as: '13800000001' })
  await page.getByLabel('keyboard').tap()
  // Five characters in one column stand higher than 75 pixels, at more than 15 each. Broken into
  // two columns, the words would be lower than that.
  await local(world, 'message', { to: '13800000001', message: '想买十只羊' })
  // In one column
  await expect.poll(async () => (await page.locator('.bubble .words').boundingBox())?.height).toBeGreaterThan(75)
})

test('a Mongolian reader learns in his own language what kind of animal he is shown', async ({ visit, world }) => {
  const page = await visit('/pages/msg/mn/chat?userId=2', { lang: 'mn', as: '13800000001' })
  await expect(page.getByLabel('keyboard')).toBeVisible()
  await local(world, 'message', { to: '13800000001', type: 'LIVESTOCK' })
  await expect(page.locator('.item')).toContainText(`${animalFacts.species.mn}ᠬᠣᠨᠢ`)
})

for (const lang of ['cn', 'mn'] as const)
  test(`whoever has written to a seller can still tell him about which post (${lang})`, async ({ visit, world }) => {
    const { part } = world.local.world.posts.onShelf(lang === 'cn' ? 0 : 1).find(({ post }) => post.userId === 2)!
    const page = await visit(`/pages/herdsman/${lang}/home/detail?id=${part.id}`, { lang, as: '13800000001' })
    await page.getByText(detail.chat[lang]).tap()
    const card = page.locator('.ready .small')
    await expect(card).toBeVisible()
    if (lang === 'cn') await page.locator('textarea').fill('还有吗?')
    else {
      await page.getByLabel('keyboard').tap()
      await page.locator('.key-panel .key', { hasText: 'ᠰ' }).first().tap()
      await expect(card).toHaveCount(0)
    }
    // In Mongolian the 'done' key sends, so the same locator serves later to tap it with nothing
    // written.
    const send = lang === 'cn' ? page.getByText(texts.send.cn, { exact: true }) : page.getByLabel('done')
    await send.tap()
    await expect(page.locator('.bubble')).toHaveCount(1)
    await pause(page)
    // With nothing written it puts the Mongolian keys away.
    await send.tap()
    await page.getByText(texts.sendProduct[lang]).tap()
    await expect(card).toHaveCount(0)
    // The written message and the card. The card must come as an item of its own, after the text
    // was sent without it.
    await expect(page.locator('.item')).toHaveCount(2)
  })

test('an answer that comes while its talk is out of sight is still to be read after the app was ended', async ({ page, visit, world }) => {
  await visit('/pages/msg/chat?userId=2', { as: '13800000001' })
  await expect(page.locator('textarea')).toBeVisible()
  await page.evaluate(() => {
    // An own property hides the getter that the document inherits. The browser does not notice the
    // change, so the event has to be fired by hand. The reload below drops the override together
    // with the document.
    Object.defineProperty(document, 'visibilityState', { value: 'hidden', configurable: true })
    document.dispatchEvent(new Event('visibilitychange'))
  })
  await local(world, 'message', { to: '13800000001', message: '还在' })
  await expect(page.locator('.bubble')).toHaveText('还在')
  await page.goto(`${world.url}/#/pages/tabBar/message`)
  await page.reload()
  const row = page.locator('.row', { hasText: '还在' })
  // The message was drawn in the open chat but the page counted as hidden, so it must be kept as
  // unread through the reload.
  await expect(row.locator('.dot')).toBeVisible()
  await row.tap()
  await expect(page.locator('.bubble')).toHaveText('还在')
  await page.goBack()
  // Now the chat was opened in plain sight, so the mark has to be gone on the way back.
  await expect(row.locator('.dot')).toHaveCount(0)
})
