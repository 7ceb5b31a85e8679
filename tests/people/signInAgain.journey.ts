/*
 * Ends a login on the server while something unsaved is on the screen, then checks that the
 * writing outlasts the new sign-in. A request or a tapped notification brings up the sign-in page
 * above the form, which stays as it was below. Signing in leads on to the form or to what was
 * tapped; choosing another account has to clear the form away.
 */
import { loginEnded } from '../../src/common/texts/failures'
import { texts } from '../../src/screens/people/signIn/texts'
import { presale } from '../../src/screens/trade/texts'
import { expect, local, pause, press, sayYes, test, top } from '../journey'

const [owner, again] = ['13800000001', /login\/cn\/signInAgain/]

for (const lang of ['cn', 'mn'] as const)
  test(`whoever writes as his login ends signs in over it and goes on in his pasture (${lang})`, async ({ visit, world }) => {
    // This is the server's own record and not a copy read over the network, so the last line of
    // the test sees in it what the form has saved.
    const [first] = world.local.world.trade.presales
    const page = await visit(`/pages/ranch/${lang}/business/presale/presale`, { lang, as: owner })
    await top(page).getByRole('button', { name: presale.edit[lang], exact: true }).first().click()
    const count = top(page).locator('.line', { hasText: presale.count[lang] }).locator('input')
    await expect(count).toHaveValue(String(first!.livestock_count))
    await count.fill('77')
    // The browser is not told. The page learns of it only from the refusal of its next request.
    await local(world, 'endSignIn', { mobile: owner })
    const send = top(page).locator('.end .button')
    await send.click()
    await expect(top(page).getByText(loginEnded[lang])).toBeVisible()
    // He may look once more at what he has written.
    await page.goBack()
    await expect(count).toHaveValue('77')
    await pause(page)
    // Going back must not throw him onto the sign-in page again by itself; only the next attempt
    // to send does that.
    await expect(page).not.toHaveURL(again)
    await send.click()
    await expect(page).toHaveURL(again)
    await top(page).locator('input').last().fill('123456')
    await press(page, texts.signIn[lang])
    await expect(page).toHaveURL(/presaleAdd/)
    await pause(page)
    // Signing in does not send the form for him. He comes back to it and taps once more.
    await send.click()
    await expect(page).toHaveURL(/presale\/presale$/)
    // The count is compared as the text `'77'`, the way the form has sent it, and not as a number.
    expect(first).toMatchObject({ livestock_count: '77' })
  })

test('a notification that is tapped while one writes waits for the sign-in, and another account finds nothing of it', async ({
  visit,
  world,
}) => {
  const page = await visit('/pages/herdsman/cn/my/myDiary/diary', { as: owner })
  const text = page.locator('textarea:visible')
  await page.getByLabel('新建日记').first().click()
  await text.fill('今天下雪了')
  await local(world, 'endSignIn', { mobile: owner })
  await local(world, 'push', { mobile: owner, type: 'publish', title: '公告', message: '明天停水' })
  await page.getByLabel('公告 明天停水').click()
  await expect(page).toHaveURL(again)
  await top(page).locator('input').last().fill('123456')
  await press(page, texts.signIn.cn)
  await expect(page).toHaveURL(/msg\/public/)
  await pause(page)
  await page.goBack()
  await expect(text).toHaveValue('今天下雪了')

  await local(world, 'endSignIn', { mobile: owner })
  await pause(page)
  await page.locator('.button:visible', { hasText: '保存' }).click()
  await expect(page).toHaveURL(again)
  await pause(page)
  await press(page, texts.otherAccount.cn)
  await sayYes(page)
  await expect(page).toHaveURL(/login\/cn\/login/)
  // Pages that lie below stay in the document, so the count also covers hidden ones. None with the
  // old text may remain for the next account.
  await expect(page.locator('textarea')).toHaveCount(0)
  expect(world.local.world.notes.filter(({ content }) => content === '今天下雪了')).toEqual([])
})

test('what stands in the Mongolian keyboard alone is kept, too', async ({ visit, world }) => {
  const page = await visit('/pages/herdsman/mn/my/myDiary/detail', { lang: 'mn', as: owner })
  await page.locator('.field:visible').first().click()
  await pause(page)
  // The letter now stands in the keyboard's panel and has not been handed to the field, which
  // happens only with `done` at the end.
  await page.locator('.key-panel .key', { hasText: 'ᠰ' }).first().click()
  await local(world, 'endSignIn', { mobile: owner })
  await local(world, 'push', { mobile: owner, type: 'publish', title: '公告', message: '明天停水' })
  await page.getByLabel('公告 明天停水').click()
  await expect(page).toHaveURL(again)
  await pause(page)
  await page.goBack()
  await page.getByLabel('done').last().click()
  await expect(page.locator('.field:visible').first()).toHaveText('ᠰ')
})
