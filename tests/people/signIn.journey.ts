/*
 * Tries the edges of signing in: a forged link, a binding that was left or whose answer was lost,
 * a missing consent, an account given up and a second phone. Slow or lost answers are ordered from
 * the local server before the tap that they should meet. Who is signed in is read from `userInfo`
 * in the browser's storage.
 */
import type { Page } from '@playwright/test'
import { mayHaveArrived } from '../../src/common/texts/failures'
import { bindTexts } from '../../src/screens/people/signIn/bindTexts'
import { texts } from '../../src/screens/people/signIn/texts'
import { expect, local, sayYes, signIn, test } from '../journey'

const atHome = /#\/($|pages\/tabBar\/home)/
/**
 * Gives undefined when nobody is stored, since the `{}` put in its place has no id.
 */
const userId = (page: Page) => page.evaluate(() => (JSON.parse(localStorage.getItem('userInfo') ?? '{}') as { id?: number }).id)

test('a link to the binding page hands no account over', async ({ visit, world }) => {
  // Has the form of a server's answer with somebody's token in it. A page that believed its own
  // address would bind the number to that account.
  const answer = JSON.stringify({ id: 2, token: 'of-the-sender' })
  const page = await visit(`/pages/login/cn/bindMobile?data=${encodeURIComponent(answer)}`)
  await expect(page).toHaveURL(/login\/cn\/login/)
  const requests = (await (await fetch(`${world.url}/local/requests`)).json()) as { path: string }[]
  expect(requests.filter(({ path }) => path.includes('phone/bind'))).toEqual([])
})

test('a binding that was left signs nobody in, and leaves the next sign-in alone', async ({ visit, world }) => {
  const page = await visit('/pages/login/cn/login')
  const fields = page.locator('input:visible')
  await page.getByLabel('微信').click()
  await expect(page).toHaveURL(/bindMobile/)
  await fields.nth(0).fill('15000000001')
  await fields.nth(1).fill('123456')
  // The answer takes four seconds, so going back happens while the binding is still under way.
  await local(world, 'fail', { path: 'user/user/phone/bind', delay: 4000 })
  await page.locator('.button:visible').click()
  await page.goBack()

  await fields.nth(0).fill('13800000002')
  await fields.nth(1).fill('123456')
  await page.getByText('使用需同意', { exact: true }).click()
  await page.getByText('登录', { exact: true }).click()
  await expect(page).toHaveURL(atHome)
  const signedIn = await userId(page)
  // Longer than the four seconds of delay, so the answer to the abandoned binding has come in by
  // now and had its chance to replace the account.
  await page.waitForTimeout(4500)
  expect(await userId(page)).toBe(signedIn)
  await expect(page.getByText('绑定成功!')).toHaveCount(0)
})

for (const lang of ['cn', 'mn'] as const)
  test(`after a lost answer nobody reads that his own number belongs to somebody else (${lang})`, async ({ visit, world }) => {
    const page = await visit('/pages/login/cn/login', { lang })
    const fields = page.locator('input:visible')
    await page.getByLabel(texts.withWeixin[lang]).click()
    await expect(page).toHaveURL(/bindMobile/)
    await fields.nth(0).fill('13800000003')
    await fields.nth(1).fill('123456')
    // `after` lets the server do the binding before the answer is lost. The number is then bound,
    // though the page has not heard of it.
    await local(world, 'fail', { path: 'user/user/phone/bind', silent: true, after: true })
    const bind = page.locator('.button:visible')
    await bind.click()
    await expect(page.getByText(mayHaveArrived[lang])).toBeVisible()
    const mayBeBound = page.getByText(bindTexts.mayBeBound[lang])
    // The code that he types next is refused, too.
    for (const code of ['123456', '000000']) {
      // The notice of the round before has to be gone first, or the check after the tap would find
      // the old one and prove nothing.
      await expect(mayBeBound).toBeHidden()
      await fields.nth(1).fill(code)
      await bind.click()
      await expect(mayBeBound).toBeVisible()
    }
  })

for (const lang of ['cn', 'mn'] as const)
  test(`a refused sign-in marks the box that was not ticked, until it is (${lang})`, async ({ visit }) => {
    const page = await visit('/pages/login/cn/login', { lang })
    const consent = page.getByRole('checkbox')
    const red = page.locator('.choice.marked')
    // An empty page has no marked box either, so the count of zero means something only once the
    // box is there.
    await expect(consent).toBeVisible()
    await expect(red).toHaveCount(0)
    await page.locator('.button:visible').filter({ hasText: texts.signIn[lang] }).click()
    await expect(red).toBeVisible()
    await consent.click()
    await expect(red).toHaveCount(0)
  })

test('giving up the account waits where one sees it, asks once, and ends at the sign-in page', async ({ visit, world }) => {
  const page = await visit('/pages/herdsman/cn/my/systemSettings/systemSettings', { as: '13800000005' })
  const question = page.getByText('您确认要注销账号吗?')
  await page.getByText('注销账号', { exact: true }).click()
  await expect(question).toBeVisible()
  // Keeps the request open for two seconds, in which the second tap on the same row falls.
  await local(world, 'fail', { path: 'user/user/cancel', delay: 2000 })
  await sayYes(page)
  await expect(page.locator('.uni-loading')).toBeVisible()
  // `force` skips the check that nothing covers the row, which would otherwise hold the tap back
  // until the loading sign is gone. The tap must not bring up a second question.
  await page.getByText('注销账号', { exact: true }).click({ force: true })
  await expect(page).toHaveURL(/login\/cn\/login/)
  await expect(question).toBeHidden()
})

test('whoever signs in on a second phone is told so on the first', async ({ visit, world, browser }) => {
  const first = await visit('/pages/tabBar/home', { as: '13800000001' })
  await expect(first.locator('.post').first()).toBeVisible()
  // A new context has its own storage and so stands for another phone. The test made it without a
  // fixture and has to close it itself at the end.
  const second = await (await browser.newContext()).newPage()
  await signIn(second, world, { as: '13800000001' })
  await second.goto(`${world.url}/#/pages/tabBar/home`)
  await expect(first.getByText('您的账号在别处登录，您已经被踢下线')).toBeVisible()
  await expect(first).toHaveURL(/login\/cn\/login/)
  await expect(second.locator('.post').first()).toBeVisible()
  await second.context().close()
})
