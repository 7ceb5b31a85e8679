import { expect, local, test } from '../journey'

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
  await text.fill('')
  await page.waitForTimeout(200)
  await expect(page.locator('.line.marked')).toHaveCount(0)

  for (const fails of [{ silent: true }, { status: 500 }]) {
    const before = await sent()
    await local(world, 'fail', { path: 'complaint/feedback', after: true, ...fails })
    await text.fill(`草场的路坏了${before}`)
    await submit.click()
    if (before) await page.locator('.uni-modal__btn_primary').click()
    await expect(page.getByText('您确定要提交吗')).toBeVisible()
    await page.waitForTimeout(500)
    await page.locator('.uni-modal__btn_primary').click()
    await expect.poll(sent).toBe(before + 1)
    await expect(submit).not.toHaveClass(/off/)
    await submit.click()
    await expect(page.getByText('内容可能已经送达')).toBeVisible()
    await page.locator('.uni-modal__btn_default').click()
    await expect(text).toHaveValue(`草场的路坏了${before}`)
    expect(await sent()).toBe(before + 1)
    await page.waitForTimeout(500)
  }
})
