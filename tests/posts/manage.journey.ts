/*
 * Takes an own post through its management pages and checks each step on the page and in the local
 * server's data. The first test, run in both languages, is one chain on a post it adds itself: off
 * the shelf and back, a region removed, then deletion, with the home feed watched throughout.
 * Double taps and one refused request are mixed in, and each must leave a single, definite state.
 * The second test checks which pages lie under those opened from the entries for readers'
 * footprints and evaluations.
 */
import type { Page } from '@playwright/test'
import { words } from '../../src/common/texts/words'
import { expect, local, press, test, top } from '../journey'

const row = (page: Page, at: number) => top(page).locator('.row').nth(at)

/** Where the two screens differ: what a refusal reads, and the answers to a question. */
const ways = {
  cn: { refused: '服务繁忙', yes: '.uni-modal__btn_primary', no: '.uni-modal__btn_default' },
  mn: { refused: 'ᠢᠯᠡᠭᠡᠵᠦ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ', yes: '.buttons .yes', no: '.buttons .button:last-child' },
}

for (const lang of ['cn', 'mn'] as const) {
  test(`a herdsman takes a post off the shelf, puts it back, moves it and deletes it (${lang})`, async ({ visit, world }) => {
    const { posts, regions, categories } = world.local.world
    const { id: categoryId, props } = categories.all.find(({ nameCn }) => nameCn === '绒毛')!
    const title = '羊绒 & 100% "好" #1'
    const values = [{ propertyId: props.find(({ code }) => code === 'title')!.id, value: title }]
    const content = { props: values, phone: '13800000001', images: [] }
    const [first, second] = regions.all.filter(({ level }) => level === 2)
    const shown = { regions: [first!.id, second!.id], isRelease: 1 as const }
    const post = posts.add({ userId: 1, categoryId, ...shown, contents: [content, content], time: Date.now() })
    const { refused, yes, no } = ways[lang]

    const page = await visit('/pages/tabBar/home', { lang, as: '13800000001' })
    const inFeed = page.locator('uni-page:visible .post', { hasText: title })
    const tab = (at: number) => page.locator('.uni-tabbar__item').nth(at).click()
    await expect(inFeed).toBeVisible()
    // Who has only looked at another page finds the feed as he left it.
    let feeds = 0
    // Counts from here on, after the feed's first load. It has to stay 0 through the visits to
    // other pages and become 1 when the feed is opened after the deletion.
    page.on('request', (request) => (feeds += request.url().includes('search/release/search') ? 1 : 0))
    await tab(1)
    await expect(inFeed).toBeVisible()
    await tab(0)
    await tab(1)
    const open = () => top(page).locator('.post', { hasText: title }).click()
    await open()

    const onShelf = top(page).locator('uni-switch')
    const isOn = () => onShelf.locator('.uni-switch-input-checked').count()
    await local(world, 'fail', { path: 'release/release', method: 'POST', code: 500, msg: '服务繁忙' })
    await onShelf.click()
    await expect(page.getByText(refused)).toBeVisible()
    await expect.poll(isOn).toBe(1)
    expect(post.isRelease).toBe(1)
    // Sooner it would be the second tap of a double one.
    const pause = () => page.waitForTimeout(450)
    await pause()
    // If both taps counted, the switch would go off and on again and end at 1. Taken as one tap it
    // ends at 0.
    await onShelf.dblclick()
    await expect.poll(isOn).toBe(0)
    // The switch shows a tap before the server has heard of it.
    await expect.poll(() => post.isRelease).toBe(0)
    // His list tells that nobody else sees it.
    await page.goBack()
    await expect(top(page).locator('.post', { hasText: title })).toContainText(words.unrelease[lang])
    await open()
    await expect.poll(isOn).toBe(0)
    await pause()
    await onShelf.click()
    await expect.poll(() => post.isRelease).toBe(1)

    // The regions that were saved are there when they are opened again.
    await row(page, 2).click()
    await expect(row(page, 2)).toBeVisible()
    // The rows are the regions and one more, so with two regions the last has index 2. Removing
    // the first region leaves the second and that row, hence the count of 2 below.
    await row(page, 0).getByRole('button').click()
    await top(page).locator('.uni-page-head-ft .uni-btn-icon').dblclick()
    await expect.poll(() => post.regions).toEqual([second!.id])
    // In `cn` saving leads back to the list, and the post has to be opened again. In `mn` it ends
    // on the post's own page.
    if (lang === 'cn') {
      await expect(page).toHaveURL(/tabBar\/post/)
      await open()
    } else await expect(page).toHaveURL(/torelease/)
    await row(page, 2).click()
    await expect(row(page, 0)).toContainText(lang === 'cn' ? second!.name : second!.nameMn)
    await expect(top(page).locator('.row')).toHaveCount(2)
    await page.goBack()

    // A double tap asks, and answers nothing.
    const del = top(page).locator('.end .button')
    await del.dblclick()
    await page.locator(no).click()
    expect(post.deleteTime).toBeUndefined()
    await del.click()
    await page.locator(yes).click()
    await expect(page).toHaveURL(/tabBar\/post/)
    expect(post.deleteTime).toBeGreaterThan(0)
    // Waits until some post is drawn, as the count of 0 below would also hold for a list that has
    // not loaded yet.
    await expect(top(page).locator('.post').first()).toBeVisible()
    await expect(top(page).locator('.post', { hasText: title })).toHaveCount(0)
    expect(feeds).toBe(0)
    await tab(0)
    await expect(inFeed).toHaveCount(0)
    expect(feeds).toBe(1)
  })
}

test('what readers left at an own post opens at once, over the overview of its language', async ({ visit, world }) => {
  const [post] = world.local.world.posts.of(1)
  const page = await visit(`/pages/herdsman/cn/post/release?releaseId=${post!.parts[0].id}`, { as: '13800000001' })
  for (const [entry, opened] of [
    ['足迹管理', /post\/footprint/],
    ['评价管理', /post\/tube/],
  ] as const) {
    // One press puts two pages on the stack: the overview, and the entry's page over it. Two steps
    // back are therefore needed, and they return to the page where the next round starts.
    await press(page, entry)
    await expect(page).toHaveURL(opened)
    await page.goBack()
    await expect(page).toHaveURL(/post\/chinarelease/)
    await page.goBack()
    await expect(page).toHaveURL(/post\/release/)
  }
})
