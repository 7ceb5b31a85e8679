/*
 * Walks one session through the browser: a code is asked for, the sign-in is held back for missing
 * consent and then refused by the server, a third press gets in, and signing out empties the
 * storage.
 */
import { expect, local, test } from './journey'

test('a herdsman signs in by code and out again, in either script', async ({ visit, world }) => {
  const page = await visit('/pages/login/cn/login')
  const [mobile, code] = [page.locator('input').nth(0), page.locator('input').nth(1)]
  await mobile.fill('13800000001')
  await page.getByText('获取验证码').click()
  await expect(page.getByText(/获取验证码\(\d+\)/)).toBeVisible()
  await code.fill('123456')
  await page.getByText('登录', { exact: true }).click()
  await expect(page.getByText('使用需同意《岚溪用户协议》及《隐私政策》')).toBeVisible()

  await page.getByText('使用需同意', { exact: true }).click()
  // With `times: 1` only this attempt is refused; the next press, with the same number and code,
  // goes through.
  await local(world, 'fail', { path: 'user/auth/code/login', code: 500, msg: '服务繁忙', times: 1 })
  await page.getByText('登录', { exact: true }).click()
  await expect(page.getByText('服务繁忙')).toBeVisible()
  await expect(mobile).toHaveValue('13800000001')

  await page.getByText('登录', { exact: true }).click()
  await expect(page).toHaveURL(/#\/($|pages\/tabBar\/home)/)

  await page.goto(`${world.url}/#/pages/herdsman/mn/my/systemSettings/systemSettings`)
  await page.locator('.row').last().click()
  await page.locator('.buttons .yes').click()
  await expect(page).toHaveURL(/pages\/login\/cn\/login/)
  // `getItem` gives null only for an absent key, so a key left behind with an empty value would
  // fail here.
  expect(await page.evaluate(() => ['token', 'odooToken', 'userInfo'].map((key) => localStorage.getItem(key)))).toEqual(
    [null, null, null],
  )
})
