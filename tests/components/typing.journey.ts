/*
 * Types on the app's own Mongolian keyboard and on the field for the phone's keyboard, using real
 * touches where two fingers overlap. The text passes from the keys into the keyboard's own line
 * and reaches the field of the page only with the done key, so the cases check each of these
 * places. They also check that going back drops no text unasked, that a finger on the text does
 * not move the page, and that the page rises by the height of the phone's keyboard.
 */
import type { CDPSession, Locator } from '@playwright/test'
import { general } from '../../src/common/texts/general'
import { herdsman } from '../../src/common/texts/herdsman'
import { expect, swipe, test } from '../journey'

/** Touches key after key with two thumbs: each lifts only once the other is down. */
async function twoThumbs(phone: CDPSession, keys: Locator[]) {
  const touch = (type: 'touchStart' | 'touchEnd', ...touchPoints: { x: number; y: number; id: number }[]) =>
    phone.send('Input.dispatchTouchEvent', { type, touchPoints })
  let last: { x: number; y: number; id: number } | undefined
  // The thumbs alternate as 0 and 1. For three keys, thumb 0 goes down, thumb 1 goes down before 0
  // is lifted, then 0 goes down before 1 is lifted. The call after the loop lifts the one that is
  // left.
  for (const [at, key] of keys.entries()) {
    // Measured just before each touch, because an earlier key may have changed the layout. A key
    // that is not shown has no box, and the test stops there.
    const { x, y, width, height } = (await key.boundingBox())!
    const thumb = { x: x + width / 2, y: y + height / 2, id: at % 2 }
    await touch('touchStart', ...(last ? [last, thumb] : [thumb]))
    if (last) await touch('touchEnd', last)
    last = thumb
  }
  await touch('touchEnd')
}

test('the Mongolian keyboard loses no key to the other thumb, and no text to the back button', async ({ visit, context }) => {
  const page = await visit('/pages/herdsman/mn/my/systemSettings/systemSettings', { lang: 'mn', as: '13800000001' })
  await page.getByText(herdsman.settings.feedback.mn, { exact: true }).click()
  const field = page.locator('.field').last()
  const keyboard = page.locator('.ime')
  const key = (name: string) => keyboard.getByLabel(name, { exact: true })
  const letters = (word: string) => [...word].map((letter) => key(letter).last())

  await field.click()
  await expect(key('done')).toBeVisible()
  // Nothing has been typed yet, so the keyboard closes without a question. Later, with text in it,
  // the same step has to be answered with cancel to stay.
  await page.goBack()
  await expect(keyboard).toHaveCount(0)

  await field.click()
  // What has just appeared takes no tap at first.
  await page.waitForTimeout(500)
  const phone = await context.newCDPSession(page)
  await twoThumbs(phone, [...letters('ᠮᠣᠷᠢ'), key('ᠶᠢᠨ'), ...letters('ᠨᠡᠷ'), key('last vowel'), ...letters('ᠪᠢ'), key('᠃')])
  await page.goBack()
  await page.getByText(general.cancel.mn, { exact: true }).click()

  // Chinese from the phone's own keyboard is kept as well.
  await key('phone').click()
  await page.locator('.phone textarea').fill('蒙古马')
  await page.goBack()
  await page.getByText(general.cancel.mn, { exact: true }).click()
  await expect(page.locator('.phone textarea')).toHaveValue('蒙古马')
  // Confirming here gives up only the Chinese. The Mongolian text typed before it stays, as the
  // text in the field shows.
  await page.goBack()
  await page.getByText(general.confirm.mn, { exact: true }).click()
  await key('done').click()
  // No space was touched. The keyboard itself joins the ending with U+202F, sets U+180E before the
  // last vowel, and puts spaces before the next words. The Chinese that was given up does not
  // appear.
  await expect(field).toHaveText('ᠮᠣᠷᠢ\u202Fᠶᠢᠨ ᠨᠡᠷ\u180Eᠡ ᠪᠢ᠃')
  await expect(keyboard).toHaveCount(0)

  // A face is one sign wherever the cursor is put.
  await field.click()
  await key('phone').click()
  // The face takes two UTF-16 units. Deleting only one of them would leave half a sign before 马,
  // so the exact text expected below proves that both went.
  await page.locator('.phone textarea').fill('😀马')
  await key('insert').click()
  await keyboard.getByText('😀').click()
  await key('delete').click()
  await key('done').click()
  await expect(field).toHaveText('ᠮᠣᠷᠢ\u202Fᠶᠢᠨ ᠨᠡᠷ\u180Eᠡ ᠪᠢ᠃马')

  // Who writes on while one thumb still sends begins a new message.
  await page.goto(page.url().replace(/#.*/, '#/pages/msg/mn/chat?userId=2'))
  await page.getByLabel('keyboard').click()
  const panel = page.locator('.key-panel')
  const letter = (sign: string) => panel.getByLabel(sign, { exact: true }).last()
  await expect(letter('ᠰ')).toBeVisible()
  await page.waitForTimeout(500)
  // ᠪ is touched while the other thumb is still on the done key. The message must go out as ᠰᠠ,
  // and ᠪ must begin the next one instead of being lost or sent along.
  await twoThumbs(phone, [letter('ᠰ'), letter('ᠠ'), panel.getByLabel('done'), letter('ᠪ')])
  await expect(page.locator('.bubble').last()).toHaveText('ᠰᠠ')
  await expect(panel.locator('.text')).toHaveText('ᠪ', { useInnerText: true })
  // ᠢ goes down while the key for numbers is still held. It has to count as a letter although the
  // letters are hidden right afterwards.
  await twoThumbs(phone, [panel.getByLabel('numbers'), letter('ᠢ')])
  await expect(panel.locator('.text')).toHaveText('ᠪᠢ', { useInnerText: true })
  await expect(letter('ᠢ')).toBeHidden()
})

test('a finger on the Chinese that is typed between Mongolian keys moves nothing but a long text', async ({ visit }) => {
  const page = await visit('/pages/herdsman/cn/post/editfootprint?releaseInfoId=1', { as: '13800000001' })
  await page.setViewportSize({ width: 360, height: 400 })
  await page.locator('uni-view.field').click()
  await page.locator('.ime').getByLabel('phone', { exact: true }).click()
  const text = page.locator('.phone textarea')
  /** Where the page and the text stand once a finger has moved it to its end and on */
  async function moved(from: number, to: number, at = 150) {
    // Starts the page at 60 rather than 0, so that a wrong movement would show in either
    // direction. The swipes are repeated to carry the finger on after the text has reached its
    // end.
    await page.evaluate(() => scrollTo(0, 60))
    for (let time = 0; time < 3; time += 1) await swipe(page, [at, from], [at, to])
    return text.evaluate((field) => [scrollY, field.scrollTop])
  }

  await text.fill('蒙古马')
  expect(await moved(30, 0)).toEqual([60, 0])
  await text.fill('蒙古马\n'.repeat(6))
  // Six line breaks make seven lines, more than the box of 120 pixels holds, so from here on the
  // text can scroll.
  await expect.poll(() => text.evaluate((field) => field.clientHeight)).toBe(120)
  expect(await moved(20, 110)).toEqual([60, 0])
  // The edge of the box and the gap beside it belong to the text.
  const { x, width } = (await page.locator('.phone .line').boundingBox())!
  const end = await text.evaluate((field) => field.scrollHeight - field.clientHeight)
  // The middle, 6 pixels inside either edge, and 3 pixels beyond the right edge. At each of them
  // the text must stand at its end while the page stays at 60.
  for (const at of [150, x + 6, x + width - 6, x + width + 3]) expect(await moved(110, 20, at)).toEqual([60, end])
})

test('a price in the lower half of a Mongolian page is typed above the keyboard of the phone', async ({ visit, world }) => {
  const page = await visit('/pages/herdsman/mn/my/systemSettings/systemSettings', { lang: 'mn', as: '13800000001' })
  await expect(page.getByText(herdsman.settings.feedback.mn, { exact: true })).toBeVisible()
  // Takes the place of the framework's listener before the price page opens, so that page
  // registers here. The returned function plays the keyboard by telling each listener a height; a
  // handle is needed because a function cannot be passed out of the browser.
  const rise = await page.evaluateHandle(() => {
    const pages: ((keyboard: { height: number }) => void)[] = []
    uni.onKeyboardHeightChange = (follow) => void pages.push(follow)
    return (height: number) => pages.forEach((follow) => follow({ height }))
  })
  // Emptied, it has a Mongolian hint, which goes along the column.
  const { parts, categoryId } = world.local.world.posts.of(1).find((post) => post.categoryId === 1202)!
  await page.goto(`${world.url}/#/pages/herdsman/mn/post/editreleasetwo?releaseId=${parts[1].id}&categoryId=${categoryId}`)
  const price = page.locator('.place.number input').last()
  await price.fill('')
  await price.blur()
  await expect(page.locator('.place.number.turned')).toHaveCount(1)
  const top = async () => (await price.boundingBox())!.y
  // Waits until the price stands low enough for a keyboard of 330 pixels to matter, before its
  // position is taken as the starting point.
  await expect.poll(top).toBeGreaterThan(390)
  const before = await top()

  await price.click({ position: { x: 20, y: 20 } })
  await rise.evaluate((tell) => tell(330))
  // The field must rise by exactly the height of the keyboard: from 450, say, to 120. At height 0
  // it returns to where it was.
  await expect.poll(top).toBe(before - 330)
  await rise.evaluate((tell) => tell(0))
  await expect.poll(top).toBe(before)
})
