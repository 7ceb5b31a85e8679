/*
 * Checks how forms behave when something goes wrong or the user leaves in the middle. Faults and
 * delays are set on the server through local() just before the step they should hit, and the
 * outcome is read from the server's list of requests or its notes as well as from the screen.
 * Other tests follow a finger on the choice wheel and on the lines of a form, where Mongolian
 * lines run downwards and Chinese ones across.
 */
import type { Locator } from '@playwright/test'
import { leaveSending } from '../../src/common/texts/leaving'
import { texts as introduction } from '../../src/screens/people/introduction/texts'
import { expect, local, pause, sayYes, test } from '../journey'

test('a form marks what is missing, and asks before it sends again what may have arrived', async ({ visit, world }) => {
  const page = await visit('/pages/herdsman/cn/my/systemSettings/feedback', { as: '13800000001' })
  const submit = page.locator('.end .button')
  const text = page.locator('textarea')
  // Counts at the server and not on the screen, so a request is seen even when its answer was
  // lost.
  const sent = async () => {
    const requests = (await (await fetch(`${world.url}/local/requests`)).json()) as { path: string; method: string }[]
    return requests.filter(({ path, method }) => method === 'POST' && path.includes('feedback')).length
  }

  await submit.click()
  await expect(page.locator('.line.marked')).toBeVisible()
  await text.fill('草场的路坏了')
  await expect(page.locator('.line.marked')).toHaveCount(0)
  await text.fill('')
  // Emptying the field must not mark it again before the next submit. The pause gives a late mark
  // time to appear, because a count of zero would pass at once.
  await page.waitForTimeout(200)
  await expect(page.locator('.line.marked')).toHaveCount(0)

  for (const fails of [{ silent: true }, { status: 500 }]) {
    const before = await sent()
    await local(world, 'fail', { path: 'complaint/feedback', after: true, ...fails })
    // The number makes the text differ between the rounds: it ends in 0 in the first and in 1 in
    // the second.
    await text.fill(`草场的路坏了${before}`)
    await submit.click()
    // In the second round one request is already counted, and its answer had failed. The form
    // first asks about that one, so there is one question more to answer.
    if (before) await sayYes(page)
    await expect(page.getByText('您确定要提交吗')).toBeVisible()
    await page.waitForTimeout(500)
    await sayYes(page)
    // The request has reached the server although the page is told of a failure, which is why the
    // form may not simply send again.
    await expect.poll(sent).toBe(before + 1)
    await expect(submit).not.toHaveClass(/off/)
    await submit.click()
    await expect(page.getByText('内容可能已经送达')).toBeVisible()
    // Refusing the question keeps the text and sends nothing: the count stays at before + 1, so at
    // 1 after the first round and at 2 after the second.
    await page.locator('.uni-modal__btn_default').click()
    await expect(text).toHaveValue(`草场的路坏了${before}`)
    expect(await sent()).toBe(before + 1)
    await page.waitForTimeout(500)
  }
})

test('a wheel gives what stands in its middle, also after a drag that left nothing to align', async ({ context, visit }) => {
  const page = await visit('/pages/ranch/cn/business/presale/presaleAdd', { as: '13800000001' })
  const finger = await context.newCDPSession(page)
  // Every y stands for one finger at x 200. Called without any, as for touchEnd, it reports that
  // no finger is left on the glass.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...ys: number[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: ys.map((y) => ({ x: 200, y })) })
  const picked = page.locator('.picked').first()
  await picked.click()
  await page.waitForTimeout(500)
  const { y } = (await page.locator('.wheel').boundingBox())!
  const rows = page.locator('.wheel .row')
  // Finds the row whose top lies within 24 pixels of a point 96 pixels below the top of the wheel.
  // With the wheel at 300 that is a top between 372 and 420. The point is handed over as an
  // argument, because the function runs inside the page.
  const middle = () =>
    rows.evaluateAll((all, at) => all.find((row) => Math.abs(row.getBoundingClientRect().top - at) < 24)!.textContent, y + 96)
  const first = await middle()
  await touch('touchStart', y + 200)
  // A finger goes some way before it drags.
  for (let way = 10; way <= 110; way += 10) await touch('touchMove', y + 200 - way)
  // Read while the finger still rests on the wheel, so the value confirmed later can be compared
  // with what stood in the middle before the release.
  const dragged = await middle()
  // One that rests before it lets go gives the wheel no swing.
  await page.waitForTimeout(300)
  await touch('touchEnd')
  expect(dragged).not.toBe(first)
  await page.locator('.answer.yes').click()
  await expect(picked).toHaveText(dragged!)
})

test('who leaves while a file is on its way sends nothing, and who leaves later hears how it ended, wherever he is', async ({
  visit,
  world,
}) => {
  const page = await visit('/pages/herdsman/cn/my/myDiary/diary', { as: '13800000001' })
  // Reads the notes in the server's own world, so it tells what was really saved, whatever the
  // page shows.
  const mine = () => world.local.world.notes.filter(({ content }) => content === '今天下雪了').length
  // Pages further down the stack stay in the document under uni-app, so the locators are limited
  // to what is visible.
  const text = page.locator('textarea:visible')
  const save = page.locator('.end .button:visible')
  const write = async () => {
    await page.getByLabel('新建日记').first().click()
    await text.fill('今天下雪了')
  }

  await write()
  // The delay has to outlast the click on save and the step back, so that the question comes up
  // while the upload is still running. The later wait of 3000 is longer than these 2500, so the
  // upload ends with the question open.
  await local(world, 'fail', { path: 'file/file/image', delay: 2500 })
  const chooser = page.waitForEvent('filechooser')
  await page.getByLabel('+', { exact: true }).click()
  await (await chooser).setFiles('src/static/logo.png')
  await save.click()
  await page.goBack()
  await expect(page.getByText('所写内容将会丢失，确定离开吗？')).toBeVisible()
  // The file arrives while he still thinks about it.
  await page.waitForTimeout(3000)
  await sayYes(page)
  await expect(page).toHaveURL(/myDiary\/diary/)
  // Leaves time for a note that would be sent by mistake after the page is gone, before the count
  // is taken.
  await page.waitForTimeout(700)
  expect(mine()).toBe(0)

  await write()
  // This time the file is not at issue: the note itself is on its way when he leaves, so it can no
  // longer be called back and he has to be told how it ended.
  await local(world, 'fail', { path: 'note/note', method: 'POST', delay: 2000 })
  await save.click()
  await expect(text).toBeDisabled()
  await page.goBack()
  await expect(page.getByText('正在提交，如果没有送达')).toBeVisible()
  await page.waitForTimeout(500)
  await sayYes(page)
  await expect(page.getByText('正在提交，完成后会通知您')).toBeVisible()
  await expect(page.getByText('保存成功')).toBeVisible()
  await expect(page.getByText('今天下雪了')).toBeVisible()
  // Still one, although save was clicked in both halves of the test: the note he abandoned was not
  // sent later.
  expect(mine()).toBe(1)
})

test('a Mongolian question whether he leaves goes with the answer, and he hears that it is done', async ({ visit, world }) => {
  const page = await visit('/pages/tabBar/mine', { lang: 'mn', as: '13800000001' })
  await page.locator('.introduction:visible').click()
  await page.locator('.field:visible').first().click()
  const key = (name: string) => page.locator('.ime').getByLabel(name, { exact: true }).last()
  await key('ᠮ').click()
  await key('done').click()
  await pause(page)
  await local(world, 'fail', { path: 'user/user', method: 'PUT', delay: 3000 })
  await page.locator('.uni-page-head-btn:visible').last().click()
  await page.goBack()
  const question = page.getByText(leaveSending.mn)
  await expect(question).toBeVisible()
  await expect(page.getByText(introduction.saved.mn)).toBeVisible()
  // Nobody has answered the question. It must vanish by itself once the delayed request has
  // succeeded, and the page then goes back on its own.
  await expect(question).toHaveCount(0)
  await expect(page).toHaveURL(/tabBar.mine$/)
})

for (const lang of ['cn', 'mn'] as const) {
  test(`a finger anywhere on a line writes in its field, and moves the cursor where it writes already (${lang})`, async ({
    visit,
    world,
  }) => {
    const { parts, categoryId } = world.local.world.posts.of(1).find((post) => post.categoryId === 1202)!
    // The two parts of a post are picked by language: index 0 for Chinese, 1 for Mongolian.
    const part = parts[lang === 'cn' ? 0 : 1].id
    const page = await visit(`/pages/herdsman/${lang}/post/editreleasetwo?releaseId=${part}&categoryId=${categoryId}`, {
      lang,
      as: '13800000001',
    })
    /** Taps a line at a part of its length and of its width. */
    async function tap(line: Locator, along: number, across: number) {
      await line.scrollIntoViewIfNeeded()
      const { x, y, width, height } = (await line.boundingBox())!
      // A Mongolian line runs from top to bottom, so the two shares change places. For 0.3 along
      // and 0.2 across, the tap lands at 30% of the width and 20% of the height in Chinese, and at
      // 20% and 30% in Mongolian.
      const [right, down] = lang === 'cn' ? [along, across] : [across, along]
      await page.touchscreen.tap(x + right * width, y + down * height)
    }
    const typed = page.locator('.line:has(input)')
    const [phone, price] = [typed.first(), typed.nth(1)]
    await expect(phone).toBeVisible()
    await pause(page)

    for (const line of [phone, price, ...(lang === 'cn' ? await page.locator('.line:has(textarea)').all() : [])])
      for (const [along, across] of [
        [0.3, 0.2],
        [0.5, 0.78],
        [0.97, 0.5],
      ] as const) {
        const field = line.locator('input, textarea')
        // Without this the field could still hold the focus from the tap before, and the check
        // would prove nothing.
        await field.evaluate((one) => one.blur())
        await tap(line, along, across)
        await expect(field).toBeFocused()
      }

    const number = phone.locator('input')
    await number.fill('13800000001')
    // The handle keeps the array inside the page, so entries added by later blur events are seen
    // when it is read at the end.
    const left = await number.evaluateHandle((field) => {
      const times: string[] = []
      field.addEventListener('blur', () => times.push('left'))
      return times
    })
    // Two pixels from the start of the field, which is the left edge in Chinese and the upper one
    // in Mongolian. The cursor must go before the first digit, so the typed 9 becomes the first
    // character.
    await number.tap({ position: lang === 'cn' ? { x: 2, y: 22 } : { x: 22, y: 2 } })
    await page.keyboard.type('9')
    await expect(number).toHaveValue('913800000001')
    // An empty list means the field kept its focus during the tap. Leaving and entering again
    // would have been noted here.
    expect(await left.jsonValue()).toEqual([])

    if (lang === 'cn') return
    // Below the price half the column is empty.
    await price.locator('input').fill('')
    // A share above 1 lies outside the line's own box: at 1.6 the tap falls below its end by 60%
    // of its height, and must still reach the price.
    await tap(price, 1.6, 0.5)
    await page.keyboard.type('35')
    await expect(price.locator('input')).toHaveValue('35')
    // Its own keyboard opens once.
    await tap(page.locator('.line', { has: page.locator('.field.tap') }).first(), 0.9, 0.8)
    await expect(page.locator('.key-panel')).toHaveCount(1)
  })
}
