/*
 * Follows one account's application for a qualification through the page and the local server:
 * sent, refused, mended, granted and given up. The steps build on each other, as the later ones
 * need the state that the earlier ones have left. What the page shows is awaited, while the
 * holders in the world are read once, after the trigger or the page has shown that the work is
 * done.
 */
import { expect, local, pause, test } from '../journey'

const herder = '13800000001'

test('a refused qualification is mended, granted, and given up', async ({ visit, world }) => {
  const { categories } = world.local.world
  const holders = () => world.local.world.categories.professions[0]!.holders
  const page = await visit('/pages/herdsman/cn/my/myQualifications/myQualifications', { as: herder })
  const row = page.locator('.row:visible', { hasText: categories.professions[0]!.nameCn })
  const line = (label: string) => page.locator('.line:visible', { hasText: label })
  const go = page.locator('.end .button:visible')

  await row.getByText('申请', { exact: true }).click()
  await line('姓名').locator('textarea').fill('巴雅尔')
  // The last digit is a check digit: the weighted sum of the first 17 is 302, which leaves 5 when
  // divided by 11, and 5 calls for a 7. So this 8 is refused, and the 7 typed below passes.
  await line('身份证号').locator('input').fill('152525199104231278')
  await line('证件编号').locator('textarea').fill('NM-2019-0031')
  await pause(page)
  await go.click()
  await expect(page.getByText('请输入正确的身份证号')).toBeVisible()
  await line('身份证号').locator('input').fill('152525199104231277')
  await go.click()
  await expect(page.getByText('请填写完整')).toBeVisible()
  const chooser = page.waitForEvent('filechooser')
  await page.locator('[aria-label="+"]:visible').click()
  await (await chooser).setFiles('src/static/logo.png')
  // The application arrives but its answer is lost, so the row must come to say so without that
  // answer.
  await local(world, 'fail', { path: 'profession/professionapply', method: 'POST', silent: true, after: true })
  await go.click()
  await expect(row.getByText('已申请')).toBeVisible()

  await local(world, 'reviewQualification', { mobile: herder, reason: '证件照片不清楚' })
  await page.reload()
  await row.getByText('已驳回').click()
  await expect(page.getByText('证件照片不清楚')).toBeVisible()
  await expect(line('证件编号').locator('textarea')).toHaveValue('NM-2019-0031')
  await local(world, 'fail', { path: 'profession/professionapply', method: 'PUT', silent: true, after: true })
  await go.click()
  await expect(row.getByText('已申请')).toBeVisible()

  // Without a reason the same trigger grants instead of refusing.
  await local(world, 'reviewQualification', { mobile: herder })
  expect(holders()).toContain(1)
  await page.reload()
  await local(world, 'fail', { path: 'profession/professionapply', method: 'DELETE', code: 500, msg: '暂时无法注销' })
  async function giveUp() {
    await row.getByText('注销').click()
    await page.locator('uni-modal').getByText('确认', { exact: true }).click()
    // Until the question is gone, the next round could tap the one that is just closing.
    await expect(page.locator('uni-modal')).toBeHidden()
  }
  await giveUp()
  await expect(page.getByText('暂时无法注销')).toBeVisible()
  await giveUp()
  await expect(row.getByText('未授权')).toBeVisible()
  expect(holders()).not.toContain(1)
})
