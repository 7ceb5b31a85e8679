/*
 * Uses the app with a mouse on a window of 1280 by 800, where it is drawn in a frame in the
 * middle. Elements are therefore looked up inside '#phone', while addresses, history and reloads
 * are checked on the outer page, so the two must stay in step. hold() stands in for long presses
 * and drags, and wheel turns replace the finger's scrolling. The last test checks the browser's
 * own question before a reload.
 */
import type { Locator } from '@playwright/test'
import { expect, local, signIn, test } from '../journey'

const recording = { args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'] }
test.use({
  viewport: { width: 1280, height: 800 },
  hasTouch: false,
  permissions: ['microphone'],
  launchOptions: { executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium', ...recording },
})

/** Presses the mouse on something for so long, and pulls it aside or down before it lifts. */
async function hold(what: Locator, time: number, aside = 0, down = 0) {
  const { mouse } = what.page()
  // Hovering puts the pointer on the middle of the element, from which the drag distances below
  // are counted.
  await what.hover()
  await mouse.down()
  await what.page().waitForTimeout(time)
  const { x, y, width, height } = (await what.boundingBox())!
  // The way is split into four moves, so that the page sees a drag and not one jump.
  if (aside || down) await mouse.move(x + width / 2 + aside, y + height / 2 + down, { steps: 4 })
  await mouse.up()
}

test('on a wide window the app is a phone in the middle, and back leads on after a reload', async ({ page, visit }) => {
  await visit('/pages/tabBar/home', { as: '13800000004' })
  const phone = page.frameLocator('#phone')
  const bar = (await phone.locator('uni-tabbar').boundingBox())!
  // Half of the 1280 pixels of the window: the middle of the bar must lie on the middle of the
  // window.
  expect(Math.round(bar.x + bar.width / 2)).toBe(640)
  expect(bar.width).toBeLessThan(450)

  await phone.locator('.post').first().click()
  await expect(page).toHaveURL(/home\/detail\?id=/)
  await page.reload()
  await expect(phone.getByRole('button').first()).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL(/tabBar\/home$/)
  await phone.locator('.post').first().click()
  await phone.getByText('拨打电话').click()
  const question = phone.getByText('您确定要拨打电话吗')
  await expect(question).toBeVisible()
  // The first step back may close the question and nothing more; the address stays on the post.
  // The next one leaves the page.
  await page.goBack()
  await expect(question).toBeHidden()
  await expect(page).toHaveURL(/home\/detail\?id=/)
  await page.goBack()
  await expect(phone.locator('.post').first()).toBeVisible()
})

test('a mouse speaks into a chat, reads a long message, holds a row, moves a portrait and turns Mongolian pages', async ({
  page,
  world,
  visit,
}) => {
  await visit('/pages/msg/chat?userId=2', { as: '13800000001' })
  const phone = page.frameLocator('#phone')
  await phone.getByLabel('voice').click()
  await hold(phone.getByLabel('talk'), 2400)
  await expect(phone.locator('.voice').last()).toContainText('"')

  await local(world, 'message', { to: '13800000001', message: 'ᠬᠣᠨᠢ '.repeat(400) })
  const long = phone.locator('.goes-on')
  await long.hover()
  await page.mouse.wheel(0, 60)
  // The long Mongolian message runs sideways, so 60 pixels of wheel downwards must become 60
  // pixels of scrollLeft.
  await expect.poll(() => long.evaluate(({ scrollLeft }) => scrollLeft)).toBe(60)

  await page.goto(`${world.url}/#/pages/tabBar/message`)
  await hold(phone.locator('.row', { hasText: '其其格' }), 700)
  await expect(phone.getByText('是否删除')).toBeVisible()
  await phone.getByText('取消', { exact: true }).click()

  await page.goto(`${world.url}/#/pages/herdsman/cn/my/systemSettings/personalInformation`)
  const chooser = page.waitForEvent('filechooser')
  await phone.getByText('头像').click()
  await (await chooser).setFiles('src/static/logo.png')
  await phone.getByLabel('larger').click()
  const portrait = phone.locator('.table .picture')
  const placed = (await portrait.boundingBox())!
  await hold(phone.locator('.table .frame'), 50, 20)
  // Dragging by 20 pixels must move the portrait by just as much; a precision of 0 digits allows
  // less than half a pixel of error.
  expect((await portrait.boundingBox())!.x).toBeCloseTo(placed.x + 20, 0)
  await phone.getByRole('button', { name: '取消' }).click()

  await signIn(page, world, { lang: 'mn', as: '13800000001' })
  await page.goto(`${world.url}/#/pages/tabBar/home`)
  const post = phone.locator('.post').first()
  await post.hover()
  const before = (await post.boundingBox())!
  await page.mouse.wheel(0, 200)
  // The Mongolian page goes sideways: 200 pixels of wheel downwards move the post 200 pixels to
  // the left.
  await expect.poll(async () => (await post.boundingBox())!.x).toBe(before.x - 200)
})

test('the mouse turns a wheel of choices by rows, and the end of a drag chooses nothing', async ({ page, visit }) => {
  await visit('/pages/ranch/cn/business/presale/presaleAdd', { as: '13800000001' })
  const phone = page.frameLocator('#phone')
  await phone.locator('.picked').first().click()
  const rows = phone.locator('.wheel .row')
  const chosen = () => rows.evaluateAll((all) => all.findIndex((row) => row.classList.contains('chosen')))
  await phone.locator('.wheel').hover()
  expect(await chosen()).toBe(0)
  await page.mouse.wheel(0, 120)
  await expect.poll(chosen).toBe(1)
  // Small turns add up. One of 10 pixels is less than a row, but five make 50 and move the choice
  // on by a single row, from 1 to 2.
  for (let step = 0; step < 5; step += 1) await page.mouse.wheel(0, 10)
  await expect.poll(chosen).toBe(2)
  await page.mouse.wheel(0, -120)
  await expect.poll(chosen).toBe(1)
  // Pulls the chosen row up by 48 pixels, which brings the next one to the middle. The mouse is
  // released over the wheel, and this must not count as a click that picks yet another row.
  await hold(rows.nth(1), 50, 0, -48)
  await expect.poll(chosen).toBe(2)
})

test('a reload asks before it drops what is written', async ({ page, visit }) => {
  await visit('/pages/herdsman/cn/home/report?id=1', { as: '13800000001' })
  const text = page.frameLocator('#phone').locator('textarea')
  // A real click and real keys are needed, because browsers ask before leaving only after the user
  // has acted on the page.
  await text.click()
  await page.keyboard.type('坏消息')
  const asked = page.waitForEvent('dialog')
  // Not awaited, since the reload hangs until the dialog is answered. Dismissing it cancels the
  // reload, and the catch takes the error that may follow.
  void page.reload().catch(() => {})
  await (await asked).dismiss()
  await expect(text).toHaveValue('坏消息')
})
