import { expect, test } from '../journey'

test('a form marks what is missing, and asks before it sends again what may have arrived', async ({ visit, world }) => {
  const page = await visit('/pages/herdsman/cn/my/systemSettings/feedback', { as: '13800000001' })
  const submit = page.locator('.end .button')
  const text = page.locator('textarea')
  const sent = async () => {
    const requests = (await (await fetch(`${world.url}/local/requests`)).json()) as { path: string; method: string }[]
    return requests.filter(({ path, method }) => method === 'POST' && path.includes('feedback')).length
  }

  await submit.click()
  await expect(page.locator('.line.marked')).toBeVisible()
  await text.fill('草场的路坏了')
  await expect(page.locator('.line.marked')).toHaveCount(0)

  await page.route('**/feedback*', (route) => route.fetch().then(() => route.abort()), { times: 1 })
  await submit.click()
  await page.locator('.uni-modal__btn_primary').click()
  await expect(submit).not.toHaveClass(/off/)
  await submit.click()
  await expect(page.getByText('内容可能已经送达')).toBeVisible()
  await page.locator('.uni-modal__btn_default').click()
  await expect(text).toHaveValue('草场的路坏了')
  expect(await sent()).toBe(1)
})
