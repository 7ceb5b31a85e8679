/*
 * Lays drawers, menus, questions, pickers and messages over a page in a real browser and checks
 * how they yield. Going back has to close what lies on top and leave the address of the page
 * alone, and a second quick tap must not reach what the first one uncovered. The cases open
 * something by tapping, go back or tap twice, and then look at both the overlay and the address.
 * Half-second waits between steps give a late effect time to show, or let what has just appeared
 * begin to take taps.
 */
import type { Page } from '@playwright/test'
import { general } from '../../src/common/texts/general'
import { herdsman } from '../../src/common/texts/herdsman'
import { texts } from '../../src/screens/notes/texts'
import { expect, pause, press, swipe, test } from '../journey'

/**
 * These look only inside the page that is showing. A page kept hidden further down the stack may
 * hold the same classes, and without `:visible` its rows and buttons would be counted and tapped
 * too.
 */
const rows = (page: Page) => page.locator('uni-page:visible .row')
const options = (page: Page) => page.locator('uni-page:visible .option')
const barButton = (page: Page) => page.locator('uni-page:visible .uni-page-head-btn')

for (const lang of ['cn', 'mn'] as const) {
  test(`back closes what lies over a page, and a second tap reaches nothing below (${lang})`, async ({ visit }) => {
    const page = await visit('/pages/tabBar/home', { lang, as: '13800000001' })
    await page.locator('.place').click()
    await rows(page).nth(1).click()
    await expect(options(page).first()).toBeVisible()
    await page.goBack()
    await expect(options(page)).toHaveCount(0)
    await expect(rows(page).first()).toBeVisible()

    // The row under the option that was chosen does not open.
    await rows(page).nth(1).click()
    // What has just appeared may ignore taps for a moment, so the double tap waits. Sent sooner,
    // it could be swallowed whole and the test would prove nothing about its second half.
    await page.waitForTimeout(500)
    const { x } = (await rows(page).nth(2).boundingBox())!
    // The point is chosen by hand for each layout. In Chinese it lies 100 pixels to the right of
    // where the third row begins, at height 700; in Mongolian it is a fixed point and x is not
    // used.
    const place = lang === 'cn' ? { x: x + 100, y: 700 } : { x: 360, y: 300 }
    await page.mouse.dblclick(place.x, place.y)
    await expect(options(page)).toHaveCount(0)

    // The bar of the page below has appeared under the finger.
    await barButton(page).last().dblclick()
    // The first tap on the bar leaves the page, and the second falls on the bar of the home page.
    // Had that one taken it, the address would no longer end in the home page.
    await expect(page).toHaveURL(/tabBar\/home$/)
  })
}

const orders = { cn: '/pages/pasture/cn/Hase/order', mn: '/pages/pasture/mn/share/order/list' }

for (const lang of ['cn', 'mn'] as const) {
  test(`a finger in a drawer moves what scrolls there, and never the page (${lang})`, async ({ visit, world }) => {
    const page = await visit(orders[lang], { lang, as: '13800000001' })
    // Counts how often the page has asked the local server for its orders, from the server's own
    // list of requests. The count is taken before and after the swipes, so a reload set off by
    // pulling shows up as a 2.
    const asked = async () => {
      const requests = (await (await fetch(`${world.url}/local/requests`)).json()) as { path: string }[]
      return requests.filter(({ path }) => path === 'search/livestockorder/ranch/all').length
    }
    // The first load must be over before the finger moves, or its request could be mistaken for
    // one that a swipe caused.
    await expect.poll(asked).toBe(1)
    // Until a tap gets through, the tool scrolls the page.
    await expect(page.locator('.shield')).toHaveCount(0)
    await page.locator('.icon-filter').click()
    const list = page.locator('.drawer .list')
    await expect(list).toBeVisible()
    await pause(page)

    // Turns one distance into a point along the direction in which the drawer scrolls. at(60) is
    // [250, 60] in Chinese, where the finger moves up and down, and [60, 200] in Mongolian, where
    // it moves sideways.
    const at = (way: number): [number, number] => (lang === 'cn' ? [250, way] : [way, 200])
    const place = () =>
      list.evaluate((drawer) => {
        // Strips inside the drawer are left out, since they are meant to move. Those outside count
        // as the page, together with the scroll of the window; with no such strip the maximum is
        // simply scrollY.
        const strips = Array.from(document.querySelectorAll('.strip .uni-scroll-view')).filter((strip) => !drawer.contains(strip))
        // Adding both directions lets one number serve both languages. If the drawer held nothing
        // that scrolls, the maximum of an empty list would be -Infinity, and the comparison with 0
        // would fail rather than pass unnoticed.
        const own = Array.from(drawer.querySelectorAll('.uni-scroll-view'), (part) => part.scrollTop + part.scrollLeft)
        return { page: Math.max(scrollY, ...strips.map((strip) => strip.scrollLeft)), drawer: Math.max(...own) }
      })

    // A pull from 60 to 320 goes towards the beginning, where the drawer already stands. It has
    // nothing left to scroll, which is when a browser would hand the movement on to the page.
    await swipe(page, at(60), at(320))
    expect(await place()).toEqual({ page: 0, drawer: 0 })
    // Five swipes of 260 pixels carry the finger up to 1300 pixels, so a shorter list reaches its
    // end while the finger still moves. The page must stay at 0 even then.
    for (let time = 0; time < 5; time += 1) await swipe(page, at(320), at(60))
    const { page: moved, drawer } = await place()
    expect(moved).toBe(0)
    expect(drawer).toBeGreaterThan(100)
    expect(await asked()).toBe(1)
  })
}

test('back closes a menu and a question on the first page, from which a browser would leave the app', async ({ visit }) => {
  const page = await visit('/pages/tabBar/home', { as: '13800000005' })
  const scan = page.getByText('扫一扫', { exact: true })
  await page.locator('uni-page:visible .menu').click()
  await expect(scan).toBeVisible()
  await page.goBack()
  await expect(scan).toHaveCount(0)
  await page.locator('.uni-tabbar__item').nth(1).click()
  await page.getByRole('button', { name: '发布' }).last().click()
  await expect(page.locator('uni-modal')).toBeVisible()
  await page.goBack()
  await expect(page.locator('uni-modal')).toBeHidden()
  await expect(page).toHaveURL(/tabBar.post$/)
  // Gives the closed question time to settle its history before the last step back.
  await page.waitForTimeout(500)
  await page.goBack()
  // The picture is the entry that came before the app in the browser's history. Reaching it with a
  // single step shows that the menu and the question left no entries of their own behind.
  await expect(page).toHaveURL(/logo.png$/)
})

test('a double tap opens a picker, and back closes it, as it does the window that scans', async ({ visit }) => {
  const page = await visit('/pages/pasture/cn/livestock/addLivestockGroup', { as: '13800000001', pasture: 1 })
  const picker = page.locator('.wheel')
  await page.locator('.picked').first().dblclick()
  // The second tap of the pair could close the picker again a little later, so its being visible
  // is checked only after a wait.
  await page.waitForTimeout(500)
  await expect(picker).toBeVisible()
  await page.goBack()
  await expect(picker).toHaveCount(0)
  await expect(page).toHaveURL(/addLivestockGroup$/)

  await visit('/pages/tabBar/home', { as: '13800000001' })
  await page.locator('uni-page:visible .menu').click()
  await page.getByText('扫一扫', { exact: true }).click()
  await expect(page.locator('dialog')).toBeVisible()
  await page.goBack()
  await expect(page.locator('dialog')).toHaveCount(0)
  await expect(page).toHaveURL(/tabBar.home$/)
})

test('a Mongolian question lets no second tap through to the rows beneath', async ({ visit }) => {
  const page = await visit('/pages/herdsman/mn/my/systemSettings/systemSettings', { lang: 'mn', as: '13800000001' })
  await page.getByText(herdsman.settings.logout.mn, { exact: true }).click()
  const no = page.getByText(general.cancel.mn, { exact: true })
  // The second tap lands where the question was. If a row beneath took it, the address would
  // change or the question would open again, so its absence is checked once now and once more
  // after half a second.
  await no.dblclick()
  await expect(no).toHaveCount(0)
  await expect(page).toHaveURL(/systemSettings$/)
  await page.waitForTimeout(500)
  await expect(no).toHaveCount(0)
})

test('what is open closes before the page asks about what is unsaved, and it asks once', async ({ visit }) => {
  const page = await visit('/pages/herdsman/mn/my/systemSettings/systemSettings', { lang: 'mn', as: '13800000001' })
  await page.getByText(herdsman.settings.feedback.mn, { exact: true }).click()
  const field = page.locator('uni-page:visible .field').last()
  const key = (name: string) => page.locator('.ime').getByLabel(name, { exact: true })
  await field.click()
  await key('ᠮ').last().click()
  await key('done').click()
  // The letter now in the field is what makes the page unsaved. Without it, going back would have
  // nothing to ask about.
  await expect(field).toHaveText('ᠮ')

  await field.click()
  await expect(key('done')).toBeVisible()
  // The first step back may close only the keyboard. The wait that follows catches a question that
  // would come up late from the same step.
  await page.goBack()
  await expect(key('done')).toHaveCount(0)
  await page.waitForTimeout(500)
  const no = page.getByText(general.cancel.mn, { exact: true })
  await expect(no).toHaveCount(0)
  await page.goBack()
  // Exactly one, so two questions laid over each other would fail here.
  await expect(no).toHaveCount(1)
  await no.click()
  await expect(field).toHaveText('ᠮ')
  await page.waitForTimeout(500)
  await page.locator('uni-page:visible .uni-page-head-btn').first().click()
  await page.getByText(general.confirm.mn, { exact: true }).click()
  await expect(page).toHaveURL(/systemSettings$/)
})

test('a Mongolian message goes on over the page that comes next, and lets its taps through', async ({ visit, world }) => {
  const page = await visit('/pages/tabBar/home', { lang: 'mn', as: '13800000001' })
  await expect(page.locator('.post').first()).toBeVisible()
  // Only the part after # is new, so the app keeps running with the home page under the diary
  // entry. That is the page the deletion leads back to.
  await page.goto(`${world.url}/#/pages/herdsman/mn/my/myDiary/detail?id=2`)
  await page.getByLabel(texts.edit.mn).click()
  await press(page, texts.del.mn)
  await press(page, general.confirm.mn)
  await expect(page).toHaveURL(/tabBar\/home$/)
  // Searched inside the visible page, so the message has to show on the home page and not merely
  // linger in the one that was left.
  const message = page.locator('uni-page:visible').getByText(texts.deleted.mn)
  await expect(message).toBeVisible()
  await message.evaluate((shown) => {
    const { x, y } = shown.getBoundingClientRect()
    // Asks the browser what a tap just inside the corner of the message would hit. If that is the
    // message or something in it, the error fails the test.
    if (shown.contains(document.elementFromPoint(x + 5, y + 5))) throw new Error('It takes taps')
  })
  await expect(message).toBeHidden()
})
