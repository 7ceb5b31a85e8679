/*
 * Sets filters in the lists of a category and checks both the posts shown and the fields that
 * reached the server. `lastAsked` reads the server's own record of requests, so a filter that is
 * shown but not sent is noticed. Controls are mostly found by their position on the visible page.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../journey'

const shown = (page: Page, part: string) => page.locator(`uni-page:visible ${part}`)

/** The fields of the last request for a list. */
async function lastAsked(url: string, path: string) {
  const requests = (await (await fetch(`${url}/local/requests`)).json()) as { path: string; fields?: Record<string, string> }[]
  // Gives undefined as long as nobody has asked for that path, so a caller has to poll or wait for
  // the list first.
  return requests.filter((request) => request.path === path).pop()?.fields
}

/**
 * The Chinese page gets the whole category as encoded JSON, the Mongolian one its id alone.
 */
const sheep = encodeURIComponent(JSON.stringify({ id: 1101, nameCn: '绵羊' }))
const routes = { cn: `cn/home/productList?item=${sheep}`, mn: 'mn/home/productList?id=1101' }

for (const lang of ['cn', 'mn'] as const) {
  test(`the posts of a category follow its filters (${lang})`, async ({ visit, world }) => {
    const page = await visit(`/pages/herdsman/${routes[lang]}`, { lang, as: '13800000001' })
    await expect(shown(page, '.post').first()).toBeVisible()

    await shown(page, '.button').nth(1).click()
    await shown(page, '.filters .row').first().click()
    await shown(page, '.row').nth(1).click()
    await shown(page, '.option').nth(4).click()
    await shown(page, lang === 'cn' ? '.uni-page-head-btn' : '[aria-label=confirm]')
      .last()
      .click()
    // In Mongolian the filters stand open again.
    if (lang === 'cn') await shown(page, '.button').nth(1).click()
    await expect(shown(page, '.filters .row').first()).toContainText(lang === 'cn' ? '赤峰市' : 'ᠤᠯᠠᠭᠠᠨᠬᠠᠳᠠ')

    await shown(page, '.filters .row').nth(1).click()
    await shown(page, '.category').nth(1).click()
    await expect(shown(page, '.post').first()).toBeVisible()
    // The request may go out a little after the tap, hence the poll. Both filters must be in the
    // same request: the later category may not drop the region.
    await expect.poll(() => lastAsked(world.url, 'search/release/search')).toMatchObject({ regionId: '1504', categoryId: '1102' })
  })
}

test('posts are narrowed by the options of their fields', async ({ visit, world }) => {
  const page = await visit('/pages/herdsman/mn/tab/herdsmanClassify?id=1101', { lang: 'mn', as: '13800000001' })
  await expect(shown(page, '.post').first()).toBeVisible()
  await shown(page, '.button').nth(2).click()
  for (const option of ['求购', '苏尼特', '乌珠穆沁']) await page.getByText(option, { exact: true }).click()
  // The second tap on 求购 takes it back. Of the other two options the later, 乌珠穆沁, replaces the
  // earlier, so a single property is sent in the end.
  await page.getByText('求购', { exact: true }).click()
  await page.getByText('确认', { exact: true }).click()

  await expect(shown(page, '.post').filter({ hasNotText: '乌珠穆沁' })).toHaveCount(0)
  // An empty list would satisfy the count of 0 above as well; this shows that posts are left.
  await expect(shown(page, '.post').first()).toBeVisible()
  const { properties } = (await lastAsked(world.url, 'release/releaseinfo'))!
  expect(JSON.parse(properties!)).toEqual([{ propertyId: 110104, value: 11010401 }])
})
