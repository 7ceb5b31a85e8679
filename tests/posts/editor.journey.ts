/*
 * Drives the post editor in a browser and checks the outcome in the local server's data as well as
 * on the page. The first test runs in both languages: it adds a post, opens its form through the
 * post list, then goes through leaving, failed uploads, a refused save and an accepted one, with
 * `ways` giving the selectors and words that differ. The second saves over content that came after
 * its form was opened. Failures are ordered through `local` just before the steps they are to hit,
 * so the order of steps matters.
 */
import type { Page } from '@playwright/test'
import { readFileSync } from 'node:fs'
import { expect, local, test } from '../journey'

test.use({
  permissions: ['microphone'],
  launchOptions: {
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  },
})

/**
 * Holds characters that careless handling of URLs or markup would change. The list must show it
 * and the save must keep it exactly.
 */
const title = '羊 & 羔 #1 100% "好"'
const picture = { name: 'a.png', mimeType: 'image/png', buffer: readFileSync('src/static/logo.png') }

/**
 * The wait begins before the click, as an event fired with nobody listening would be missed.
 * Awaiting it first would hang, since the click opens the chooser.
 */
async function pickPicture(page: Page) {
  const asked = page.waitForEvent('filechooser')
  await page.locator('.add').last().click()
  await (await asked).setFiles(picture)
}

/** Where the two screens differ: the title bar, the question before leaving, and how one of a list is chosen. */
const ways = {
  cn: {
    submit: '.uni-btn-icon:text("提交")',
    back: '.uni-page-head-btn',
    leaving: '所写内容将会丢失，确定离开吗？',
    stay: '.uni-modal__btn_default',
    answers: ['终止服务', '否', '是'],
    async chooseSecond(page: Page) {
      await page.locator('.wheel .row').nth(1).click()
      await page.locator('.answer.yes').click()
    },
  },
  mn: {
    submit: '.submit',
    back: '.back',
    leaving: 'ᠭᠠᠷᠬᠤ ᠤᠤ？',
    stay: 'text=ᠦᠭᠡᠢᠰᠬᠡᠬᠦ',
    answers: ['ᠦᠢᠯᠡᠴᠢᠯᠡᠭᠡ ᠶᠢ ᠵᠣᠭᠰᠣᠭᠠᠬᠤ', 'ᠦᠭᠡᠢ', 'ᠲᠡᠢᠮᠦ'],
    chooseSecond: (page: Page) => page.locator('.columns .column').nth(1).click(),
  },
}

for (const lang of ['cn', 'mn'] as const) {
  test(`a publisher changes his post, and nothing of it is lost on the way (${lang})`, async ({ visit, world }) => {
    const way = ways[lang]
    const { posts, categories, files } = world.local.world
    const category = categories.all.find(({ nameCn }) => nameCn === '种畜')!
    const field = (code: string) => category.props.find((property) => property.code === code)!
    // The post lists these uploads as third, first, second, so a save that put them back in upload
    // order would fail the comparison at the end.
    const [first, second, third] = [1, 2, 3].map(() => files.upload('image', 'a.png', 'image/png', picture.buffer).id)
    const content = {
      phone: '13800000001',
      images: [third!, first!, second!],
      props: [
        { propertyId: field('title').id, value: title },
        ...['trade', 'breed', 'kind'].map((code) => ({ propertyId: field(code).id, value: String(field(code).options[0]!.id) })),
      ],
    }
    const post = posts.add({
      userId: 1,
      categoryId: category.id,
      regions: [15],
      isRelease: 1,
      contents: [content, content],
      time: Date.now(),
    })
    const part = post.parts[lang === 'cn' ? 0 : 1]
    part.serviceOpen = true
    const value = (code: string) => part.content!.props.find(({ propertyId }) => propertyId === field(code).id)?.value
    // Counts the saves that reached the server, refused ones included, from its own request log.
    const sent = async () => {
      const requests = (await (await fetch(`${world.url}/local/requests`)).json()) as { path: string; method: string }[]
      return requests.filter(({ path, method }) => method === 'PUT' && path.startsWith('release/releaseinfo')).length
    }
    // Uses `page` before its declaration below, which works because nothing calls it until `page`
    // is set.
    const line = (code: string) => {
      const { nameCn, nameMn } = field(code)
      return page
        .locator('.line')
        .filter({ hasText: lang === 'cn' ? nameCn : nameMn })
        .last()
    }

    // Going back asks first.
    const page = await visit('/pages/tabBar/post', { lang, as: '13800000001' })
    await page.locator('.post', { hasText: title }).click()
    await page
      .locator('uni-page')
      .last()
      .locator('.row')
      .nth(lang === 'cn' ? 0 : 1)
      .click()
    await expect(page).toHaveURL(/chinarelease/)
    await page.locator('uni-page').last().locator('.row').first().click()
    await line('price').locator('input').fill('6450.5')
    // The title bar's button and the browser's back must both raise the question. Each round waits
    // until it is gone, so the next finds the form uncovered.
    for (const leave of [() => page.locator(way.back).first().click(), () => page.goBack()]) {
      await leave()
      await expect(page.getByText(way.leaving)).toBeVisible()
      await page.locator(way.stay).click()
      await expect(page.getByText(way.leaving)).toBeHidden()
    }
    await expect(line('price').locator('input')).toHaveValue('6450.5')
    // The price is filled in again after this reload, so the value saved at the end does not hang
    // on the text typed before.
    await page.reload()

    const submit = page.locator(way.submit)
    const answers = page.locator('.veil .answer')
    const recorder = page.locator('.recorder')

    // A clip that did not arrive is sent again with the form, and holds it back until it is there.
    await recorder.getByLabel('record').click()
    await expect(recorder).toContainText('00:00:01')
    // Two failures cover two attempts: the upload when recording stops and the one the submit
    // makes. The third attempt, by the upload button, goes through.
    await local(world, 'fail', { path: 'file/file/audio', status: 502, times: 2 })
    await recorder.getByLabel('stop').click()
    await expect(recorder).toHaveClass(/unsent/)
    await submit.click()
    await expect(recorder.locator('.time')).toHaveClass(/unsent/)
    await recorder.getByLabel('upload').click()
    await expect(recorder.locator('.time')).toHaveClass(/stored/)

    // So does a picture.
    await local(world, 'fail', { path: 'file/file/image', code: 500, msg: '服务繁忙', times: 2 })
    await pickPicture(page)
    await page.locator('.tile').last().locator('.failed').waitFor()
    await submit.click()
    await page.locator('.tile').last().locator('.failed').waitFor()
    expect(await sent()).toBe(0)
    await page.locator('.tile').last().getByRole('button').first().click()
    await expect(page.locator('.cover')).toHaveCount(0)

    await line('price').locator('input').fill('6450.5')
    await line('breed').locator('.picked').click()
    await way.chooseSecond(page)
    const { value: cn, valueMn: mn } = field('breed').options[1]!
    await expect(line('breed')).toContainText({ cn, mn }[lang])

    // A refusal leaves all as it was; a double tap sends it once.
    await local(world, 'fail', { path: 'release/releaseinfo', method: 'PUT', code: 500, msg: '服务繁忙' })
    await submit.click()
    await expect(answers).toHaveText(way.answers)
    // This answer still sends the form, which is then refused. That is the first of the two saves
    // counted below.
    await answers.nth(1).click()
    await expect(page.getByText('服务繁忙')).toBeVisible()

    await submit.dblclick()
    await answers.nth(2).dblclick()
    await expect(page).not.toHaveURL(/editrelease/)
    // One refused save and one accepted: 1 + 1 = 2. If the double tap on the button or on the
    // answer counted twice, there would be more.
    expect(await sent()).toBe(2)
    expect(value('title')).toBe(title)
    expect(value('price')).toBe('6450.5')
    expect(value('breed')).toBe(field('breed').options[1]!.id)
    expect(files.get(Number(value('voice')))?.kind).toBe('audio')
    expect(part.content!.images.slice(0, 3)).toEqual(content.images)
    expect(part.content!.images).toHaveLength(4)
    expect(post.parts.some(({ translating }) => translating)).toBe(true)
  })
}

test('a language that is written after a lost answer says what its writer has sent, and not what was there before', async ({
  visit,
  world,
}) => {
  const { posts, categories } = world.local.world
  // Without properties the form has one input, the phone number. The bare `input` locator below
  // relies on it, as Playwright refuses to fill several matches.
  const category = categories.all.find(({ props }) => !props.length)!
  const content = (phone: string) => ({ phone, images: [], props: [] })
  const contents = [undefined, content('13800000001')]
  const post = posts.add({ userId: 1, categoryId: category.id, regions: [15], isRelease: 1, contents, time: Date.now() })
  const [part] = post.parts
  const query = `type=edit&categoryId=${category.id}&releaseId=${post.id}&partId=${part.id}`
  const page = await visit(`/pages/herdsman/cn/post/editrelease?${query}`, { as: '13800000001' })
  await page.locator('input').fill('13800000009')
  // A translation has come, or another phone was faster.
  part.content = content('13800000002')
  await local(world, 'fail', { path: 'release/releaseinfo', method: 'PUT', silent: true })
  await page.locator('.submit').click()
  await expect(page.getByText('发布成功!')).toBeVisible()
  // Finding 13800000002 here would mean that the page took what it met on the server for its own
  // and reported success without its text being stored.
  expect(part.content.phone).toBe('13800000009')
})
