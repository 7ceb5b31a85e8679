/*
 * Follows evaluations between a buyer and a publisher, each signed in by phone number, and
 * compares what the pages show with the local server's data. The long test runs in both languages
 * and builds on itself: the evaluation the buyer sends is the one the publisher answers and the
 * buyer replies to. The others cover pages that lie over each other, answers that come late or not
 * at all, footprints and the scroll position. Taps often wait for `look` first, since a page that
 * has just opened does not take them yet.
 */
import type { Page } from '@playwright/test'
import { earlierArrived } from '../../src/common/texts/leaving'
import { expect, local, test } from '../journey'

const [buyer, seller] = ['13800000001', '13800000002']
const tab = (page: Page, at: number) => page.getByRole('tab').nth(at).click()

/** What has just come takes no tap yet. */
const look = (page: Page) => page.waitForTimeout(1000)

/** Where the two screens differ: how a text is written, and what is asked before it is sent. */
const ways = {
  cn: {
    call: '拨打电话',
    write: (page: Page, text: string) => page.locator('textarea, input').last().fill(text),
    async sure() {},
    text: '羊很好 <b>&</b>',
  },
  mn: {
    call: 'ᠤᠲᠠᠰᠤᠳᠠᠬᠤ',
    // Ignores the text it is given and types one letter on the page's own keyboard. The checks
    // therefore compare with `way.text`, which is that letter here, and go by the number of later
    // replies, not by their words.
    async write(page: Page) {
      await page.locator('.field').last().click()
      await look(page)
      await page.locator('.ime').getByLabel('ᠮ', { exact: true }).last().click()
      await page.getByLabel('done').click()
    },
    async sure(page: Page) {
      await look(page)
      await page.getByText('ᠪᠠᠲᠤᠯᠠᠬᠤ', { exact: true }).click()
    },
    text: 'ᠮ',
  },
} as const

for (const lang of ['cn', 'mn'] as const) {
  test(`a buyer reads, keeps and evaluates a post, and its publisher answers him (${lang})`, async ({ visit, world }) => {
    const way = ways[lang]
    const { posts, contacts, people } = world.local.world
    const language = lang === 'cn' ? 0 : 1
    const [me, other] = [people.withMobile(buyer)!, people.withMobile(seller)!]
    // Takes a post that this buyer has not evaluated in this language, so `own` finds nothing
    // until his evaluation is stored.
    const post = posts
      .of(other.id)
      .find(
        ({ isRelease, parts }) => isRelease && parts[language].content && !parts[language].scores.some(({ userId }) => userId === me.id),
      )!
    const part = post.parts[language]
    const own = () => part.scores.find(({ userId }) => userId === me.id)

    const views = part.pageviews
    let page = await visit(`/pages/herdsman/${lang}/home/detail?id=${part.id}`, { lang, as: buyer })
    await page.getByRole('switch').waitFor()
    await look(page)
    await page.getByRole('switch').dblclick()
    // A double tap means one: what it ends on counts, not what it passes.
    await look(page)
    expect(post.collectors.has(me.id)).toBe(true)
    expect(part.pageviews).toBe(views + 1)

    // The answer is lost after the server has done its work: the same tap again makes no second evaluation.
    page = await visit(`/pages/msg/${lang === 'cn' ? '' : 'mn/'}evaluate?id=${part.id}`, { lang, as: buyer })
    await page.getByLabel('4', { exact: true }).waitFor()
    await look(page)
    await page.getByLabel('4', { exact: true }).click()
    await way.write(page, way.text)
    await local(world, 'fail', { path: 'release/releasescore/save/evaluate', silent: true, after: true })
    await page.locator('.end .button').click()
    await way.sure(page)
    await expect.poll(own).toMatchObject({ score: 4, entries: [{ context: way.text }] })
    expect(part.scores.filter(({ userId }) => userId === me.id)).toHaveLength(1)

    const received = lang === 'cn' ? `cn/post/tube?releaseInfoId=${part.id}` : `mn/post/tube?releaseId=${part.id}`
    page = await visit(`/pages/herdsman/${received}`, { lang, as: seller })
    const row = page.locator('.review', { hasText: way.text }).first()
    await row.waitFor()
    await look(page)
    await row.click()
    await page.waitForURL(/edittube/)
    await page.locator('.review .field').waitFor()
    // An empty answer is none.
    await look(page)
    // Nothing is written yet, so this tap must store nothing. The array match below is strict
    // about length: a stored empty answer would make two replies and fail.
    await page.locator('.review .button').click()
    await way.write(page, '谢谢')
    await page.locator('.review .button').click()
    await expect.poll(() => own()!.entries[0]!.replies).toMatchObject([{ createUid: other.id }])
    await expect(page.locator('.review .answer .own')).toHaveCount(1)

    page = await visit(lang === 'cn' ? '/pages/herdsman/cn/my/myEvaluate/myevaluate' : '/pages/herdsman/mn/my/myEvaluate/index', {
      lang,
      as: buyer,
    })
    await page.locator('.card').first().waitFor()
    await look(page)
    await page.locator('.card').first().click()
    await page.waitForURL(/evaluateList/)
    await page.locator('.review .field').waitFor()
    await way.write(page, '还有吗')
    await page.locator('.review .button').click()
    // One reply from the publisher and one from the buyer, both under the same entry: 1 + 1 = 2.
    await expect.poll(() => own()!.entries[0]!.replies).toHaveLength(2)

    // Last, as a call takes the browser's taps away.
    page = await visit(`/pages/herdsman/${lang}/home/detail?id=${part.id}`, { lang, as: buyer })
    await page.getByText(way.call, { exact: true }).waitFor()
    await look(page)
    await page.getByText(way.call, { exact: true }).click()
    await look(page)
    await page.getByText(way.call, { exact: true }).last().click()
    // The whole list is compared, so a second entry from the two taps would fail.
    await expect.poll(() => contacts).toEqual([{ userId: me.id, partId: part.id }])
  })
}

test('what a buyer has done with a post above, or on another phone, is known below and here', async ({ visit, world }) => {
  const { posts, people } = world.local.world
  const me = people.withMobile(buyer)!
  const post = posts
    .of(people.withMobile(seller)!.id)
    .find(({ isRelease, parts: [part] }) => isRelease && part.content && !part.scores.some(({ userId }) => userId === me.id))!
  const [part] = post.parts
  const path = '/pages/herdsman/cn/home/detail'
  const { pageviews } = part

  // The post lies open twice, and its star is turned above. Each reading counts as a view.
  const page = await visit(`${path}?id=${part.id}`, { as: buyer })
  await expect(page.getByRole('switch')).not.toBeChecked()
  // Pushes a second copy of the same page through the app's own router, as loading the address
  // anew would drop the first copy, which must stay below. The function runs in the browser and
  // sees no variables of the test, so path and query are handed over as an argument.
  await page.evaluate(
    (to) => {
      const app = document.querySelector('#app') as unknown as {
        __vue_app__: { config: { globalProperties: { $router: { push(to: object): void } } } }
      }
      const state = { __type__: 'navigateTo', __id__: Date.now() }
      app.__vue_app__.config.globalProperties.$router.push({ ...to, state, force: true })
    },
    { path, query: { id: String(part.id) } },
  )
  // One view for each opened copy makes `pageviews` + 2. The number must not move after this,
  // neither when the star is turned nor when going back uncovers the first copy.
  await expect.poll(() => part.pageviews).toBe(pageviews + 2)
  await look(page)
  await page.getByRole('switch').click()
  await expect.poll(() => post.collectors.has(me.id)).toBe(true)
  await look(page)
  expect(part.pageviews).toBe(pageviews + 2)
  await page.goBack()
  await expect(page.getByRole('switch')).toBeChecked()
  expect(part.pageviews).toBe(pageviews + 2)

  // What he has written on another phone does not pass for what he sends now.
  await visit(`/pages/msg/evaluate?id=${part.id}`, { as: buyer })
  await page.getByLabel('1', { exact: true }).click()
  await ways.cn.write(page, ways.cn.text)
  // The other phone's evaluation comes after the form is filled and before it is sent, and has the
  // same text. Equal words alone must thus not count as proof that this form's own evaluation
  // arrived.
  await local(world, 'evaluate', { mobile: buyer, releaseInfoId: part.id, text: ways.cn.text })
  await local(world, 'fail', { path: 'release/releasescore/save/evaluate', silent: true })
  await page.locator('.end .button').click()
  await expect(page.getByText(earlierArrived.cn)).toBeVisible()
  await page.waitForURL(/evaluateList/)
})

test('the evaluations that show are always those of the chosen kind', async ({ visit, world }) => {
  const { posts } = world.local.world
  const { parts } = posts.of(1).find(({ parts: both }) => both.every(({ footprints }) => footprints.length > 11))!
  const page = await visit(`/pages/herdsman/cn/home/detail?id=${parts[0].id}`, { as: buyer })
  await tab(page, 2)
  const shown = page.locator('.review')
  await expect(shown).toHaveCount(12)

  // The late answer to an earlier choice, and a choice that cannot be loaded.
  await local(world, 'fail', { path: 'release/releasescore/list/info', delay: 1000 })
  // The second choice follows while the answer to the first is held back for 1000 ms. That answer
  // comes last and must not replace the list of the newer choice.
  await page.getByRole('radio').nth(1).click()
  await page.getByRole('radio').nth(4).click()
  const bad = parts[0].scores.filter(({ score }) => score < 3).length
  await expect(shown).toHaveCount(bad)
  // Waits 1200 ms, past the 1000 ms of delay, as the check before it could pass while the late
  // answer is still on its way.
  await page.waitForTimeout(1200)
  await expect(shown).toHaveCount(bad)
  await local(world, 'fail', { path: 'release/releasescore/list/info', silent: true })
  await page.getByRole('radio').first().click()
  await expect(page.getByText('重试')).toBeVisible()
  // Evaluations left from the earlier choice would stand under the wrong kind, so a failed load
  // must leave none.
  await expect(shown).toHaveCount(0)
})

test('a publisher tells how his goods fare, with a picture, and takes it back', async ({ visit, world }) => {
  const { posts } = world.local.world
  const part = posts.of(1).find(({ parts }) => parts[0].content)!.parts[0]
  // Starts from none, so the single `.footprint` on the page and in the data is the one written
  // here.
  part.footprints = []
  // `buyer` is the number of user 1, whose post is taken above, so here he acts as the publisher.
  const page = await visit(`/pages/herdsman/cn/post/footprint?releaseInfoId=${part.id}`, { as: buyer })
  await page.getByLabel('添加足迹').click()
  await page.locator('textarea').fill('今天下雪了')
  const chooser = page.waitForEvent('filechooser')
  await page.locator('.add.first').click()
  await (await chooser).setFiles('src/static/logo.png')
  await page.locator('.end .button').click()
  await expect(page.locator('.footprint')).toHaveText(/今天下雪了/)
  expect(part.footprints).toMatchObject([{ contentCn: '今天下雪了', contentMn: '', images: [expect.any(Number)] }])

  await page.getByText('删除', { exact: true }).click()
  await page.getByText('确认', { exact: true }).click()
  await expect(page.locator('.footprint')).toHaveCount(0)
  expect(part.footprints).toEqual([])
})

for (const lang of ['cn', 'mn'] as const) {
  test(`the evaluations of a post begin at their start, however far its text was read (${lang})`, async ({ visit, world }) => {
    const parts = world.local.world.posts.of(1).map((post) => post.parts[lang === 'cn' ? 0 : 1])
    const { id } = parts.find(({ scores }) => scores.length > 11)!
    const page = await visit(`/pages/herdsman/${lang}/home/detail?id=${id}`, { as: buyer })
    // The low window makes the page longer than the screen. The pointer is then put over it,
    // because the wheel scrolls what lies under the pointer, and 5000 pixels carry it far down
    // before the tab changes.
    await page.setViewportSize({ width: 360, height: 300 })
    await page.locator('.publisher').hover()
    await page.mouse.wheel(0, 5000)
    await look(page)
    await tab(page, 2)
    await expect(page.locator('.sum .average')).toBeInViewport()
  })
}
