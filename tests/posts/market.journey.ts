/*
 * Plays a reader's way through the market: paging, sorting, opening a post, searching by keyword
 * and meeting a post that has gone. The helpers look at the visible page alone, and `next` hides
 * how the two languages reach a further page, so that one journey serves both. Refusals and delays
 * are ordered from the server through `local` before the step that is to meet them. Polling waits
 * give the page time to change, while a plain expect on a count or value looks once.
 */
import type { Page } from '@playwright/test'
import { words } from '../../src/common/texts/words'
import { expect, local, test } from '../journey'

const pageSize = 20
const posts = (page: Page) => page.locator('uni-page:visible .post')
/**
 * Takes the first run of digits in each text. A text without digits gives NaN, with which no
 * comparison holds, so `sorted` below then fails instead of passing by chance.
 */
const views = async (page: Page) =>
  (await posts(page).locator('.facts:not(.date)').allTextContents()).map((text) => Number(/\d+/.exec(text)?.[0]))

/** The next page: in Chinese by a tap on the foot, in Mongolian by coming to the end of the columns. */
const next = {
  cn: (page: Page) => page.getByText('点击加载更多').dblclick(),
  mn: (page: Page) => posts(page).last().scrollIntoViewIfNeeded(),
}

for (const lang of ['cn', 'mn'] as const) {
  test(`a reader browses the market, searches it and opens a post (${lang})`, async ({ visit, world }) => {
    const page = await visit('/pages/tabBar/home', { lang, as: '13800000001' })
    await expect(posts(page).first()).toBeVisible()
    const first = await posts(page).count()

    // A refused page is said and can be asked for again; a double tap brings one page.
    await local(world, 'fail', { path: 'search/release/search', code: 500, msg: '服务繁忙' })
    await next[lang](page)
    await expect(page.locator('.foot.failed')).toBeVisible()
    expect(await posts(page).count()).toBe(first)
    await page.locator('.foot.failed').dblclick()
    await expect.poll(() => posts(page).count()).toBeGreaterThan(first)
    // With 20 posts to a page, one more page makes 40 at most; two full pages brought by the
    // double tap would make 60.
    expect(await posts(page).count()).toBeLessThanOrEqual(2 * pageSize)

    // The late answer to an earlier choice never replaces that to the last one.
    await page.locator('.quick .cell').first().click()
    await expect(page).toHaveURL(new RegExp(`${lang}/home/search\\?id=`))
    await expect(posts(page).first()).toBeVisible()
    await local(world, 'fail', { path: 'search/release/search', delay: 1500 })
    await page.locator('.order').nth(4).click()
    await page.locator('.order').nth(1).click()
    const sorted = async () => {
      const shown = await views(page)
      // Fewer than two posts would count as sorted without proving anything, hence the check of
      // the length. Equal neighbours are allowed: 9, 9, 4 passes and 4, 9 does not.
      return shown.length > 1 && shown.every((count, i) => i === 0 || count <= shown[i - 1]!)
    }
    await expect.poll(sorted).toBe(true)
    await page.waitForTimeout(1600)
    // The 1600 ms outlast the delay of 1500 ms, so the late answer has had its time. This looks
    // once, as polling could wait out a wrong order.
    expect(await sorted()).toBe(true)

    const title = await posts(page).first().locator('.title').textContent()
    await posts(page).first().click()
    await expect(page.locator('.lead .title')).toHaveText(title!)
    // Back puts away the ways to share, and no more than that.
    await page.waitForTimeout(1000)
    await page.locator('.actions .small').last().click()
    await page.waitForTimeout(1000)
    await page.goBack()
    await page.waitForTimeout(1000)
    await page.locator('.publisher').click()
    await expect(posts(page).filter({ hasText: title! }).first()).toBeVisible()
  })
}

for (const lang of ['cn', 'mn'] as const) {
  test(`a quick second tap on the end of a list opens none of the new posts, and all others open at once (${lang})`, async ({
    visit,
    world,
  }) => {
    const page = await visit('/pages/tabBar/home', { lang, as: '13800000001' })
    await expect(posts(page).first()).toBeVisible()
    const first = await posts(page).count()
    // Coming there loads more as well.
    await local(world, 'fail', { path: 'search/release/search', code: 500, msg: '服务繁忙' })
    await next[lang](page)
    // It has to be in sight, and to stand still.
    await page.locator('.foot.failed').click({ trial: true })
    // The place is kept as numbers because the second tap has to hit the same spot of the screen,
    // whatever has moved there by then. A click on the locator would look for the foot anew.
    const { x, y } = (await page.locator('.foot.failed').boundingBox())!
    await page.mouse.click(x + 10, y + 10)
    await page.waitForFunction((count) => document.querySelectorAll('.post').length > count, first)
    await page.mouse.click(x + 10, y + 10)
    await page.waitForTimeout(100)
    await expect(page).toHaveURL(/tabBar\/home$/)
    const last = posts(page).nth(first - 1)
    // Runs in the browser: is the post itself, or something within it, on top 5 px inside its
    // lower right corner? A cover laid over it, or a corner out of sight, gives false.
    const isFree = (post: Element) => {
      const { right, bottom } = post.getBoundingClientRect()
      return post.contains(document.elementFromPoint(right - 5, bottom - 5))
    }
    expect(await last.evaluate(isFree)).toBe(true)
    await last.click()
    await expect(page).toHaveURL(/home\/detail/)
  })
}

test('a keyword is searched, remembered and forgotten', async ({ visit }) => {
  const page = await visit('/pages/herdsman/cn/home/search', { as: '13800000001' })
  const keyword = page.locator('input')
  for (const word of ['羊毛', ' 牛 ', '  ', '羊毛']) {
    await keyword.fill(word)
    await keyword.press('Enter')
  }
  await expect(posts(page).first()).toContainText('羊毛')
  await keyword.click()
  // Four searches leave two entries: the blank one is not listed, and 羊毛, searched first and last,
  // stands there once.
  await expect(page.locator('.keyword')).toHaveText(['羊毛', '牛'])
  await page.getByText('牛', { exact: true }).click()
  await expect(posts(page).first()).toContainText('牛')

  await keyword.click()
  await page.locator('.trash').click()
  await page.getByText('确认', { exact: true }).click()
  await expect(page.getByText('清空成功')).toBeVisible()
  await expect(keyword).toHaveValue('')
})

test('a post that has just been taken off the shelf says so and leads back', async ({ visit, world }) => {
  const page = await visit('/pages/tabBar/home', { as: '13800000002' })
  await expect(posts(page).first()).toBeVisible()
  // Changes the server's data directly once the list is on screen, so the tap below goes to a post
  // that the page still shows but the server no longer offers.
  for (const { post } of world.local.world.posts.onShelf(0)) post.isRelease = 0
  await posts(page).first().click()
  await page.getByText(words.iknow.cn).click()
  await expect(posts(page).first()).toBeVisible()
})
