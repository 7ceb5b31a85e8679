/*
 * Follows a report from the form into the world's `reports`, once with a place name that comes
 * late and once with none at all. The tests intercept the requests matching `regeo`, and so decide
 * when the place is named, while `local` makes the report's own requests fail. The array is read
 * directly, because the page alone can't tell one filing from two.
 */
import { expect, local, pause, sayYes, test } from '../journey'

test('a report is filed once though the answer is lost, and deleted with its reason when refused', async ({ visit, world, context }) => {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ latitude: 44.58, longitude: 117.6 })
  const { reports } = world.local.world
  // Serves as the old length and as the index of the new report: with 4 reports at first, the new
  // one is `reports[4]`. This relies on new reports being appended to this same array.
  const before = reports.length
  const page = await visit('/pages/herdsman/cn/my/governmentServices/governmentServices', { as: '13800000001' })
  await page.getByText('疫情上报').click()
  await expect(page).toHaveURL(/governmentList/)
  await pause(page)
  await page.locator('.uni-page-head-btn:visible').last().click()
  await page.locator('input:visible').first().fill('羊群发热')
  await page.locator('textarea:visible').last().fill('已经分开圈养')
  // What is written while the place is looked for stays, and the report waits for the place.
  let answer = () => {}
  // The executor runs at once, so `answer` already resolves this promise when the route below is
  // set up.
  const answered = new Promise<void>((now) => (answer = now))
  await page.route(/regeo/, (asked) => answered.then(() => asked.continue()))
  await page.getByLabel('定位').click()
  await page.locator('textarea:visible').first().fill('北山冬营地')
  await local(world, 'fail', { path: 'report/situationreport', method: 'POST', silent: true, after: true })
  await page.locator('.uni-page-head-btn:visible').last().click()
  // Has to be seen before `answer()` releases the lookup, as it shows that the report is waiting.
  await expect(page.getByText('定位中...')).toBeVisible()
  answer()
  await expect(page.getByText('提交成功!')).toBeVisible()
  expect(reports).toHaveLength(before + 1)
  const report = reports[before]!
  expect(report).toMatchObject({ type: 'epidemik', title: '羊群发热', date: null, images: [], regionId: 0, address: '北山冬营地' })
  expect(report.coordinate).toContain('44.58')

  const row = page.locator('.swipe:visible').first()
  await expect(row).toContainText('羊群发热')
  await page.waitForTimeout(1000)
  // The function runs in the browser and can't see the test's variables, so `distance` is passed
  // in as an argument.
  const swipe = (distance: number) =>
    row.evaluate((node, distance) => {
      const touch = (clientX: number) => new Touch({ identifier: 1, target: node, clientX, clientY: 100 })
      node.dispatchEvent(new TouchEvent('touchstart', { touches: [touch(300)], changedTouches: [touch(300)], bubbles: true }))
      // No finger is left at the end of a touch, so the final position is given in
      // `changedTouches` alone.
      node.dispatchEvent(new TouchEvent('touchend', { touches: [], changedTouches: [touch(300 - distance)], bubbles: true }))
    }, distance)
  // Tries both sides of the limit: 60 pixels, from 300 to 240, leaves the row closed, and 61, from
  // 300 to 239, opens it.
  await swipe(60)
  await expect(row.locator('.action.open')).toHaveCount(0)
  await swipe(61)
  await local(world, 'fail', { path: 'report/situationreport', method: 'DELETE', code: 500, msg: '已受理，不能删除' })
  await row.locator('.action.open').click()
  await sayYes(page)
  await expect(page.getByText('已受理，不能删除')).toBeVisible()
  expect(reports).toHaveLength(before + 1)
  await page.waitForTimeout(600)
  await local(world, 'fail', { path: 'report/situationreport', method: 'DELETE', silent: true, after: true })
  await row.locator('.action.open').click()
  await sayYes(page)
  await expect(page.getByText('删除成功')).toBeVisible()
  // Compares by identity, so it waits until the very object held in `report` has left the array.
  await expect.poll(() => reports).not.toContain(report)
  // The locator is evaluated anew and now means whichever row is first. Waiting for the deleted
  // text to go keeps the click below from landing on the old row.
  await expect(row).not.toContainText('已经分开圈养')
  await pause(page)
  await row.click()
  await expect(page).toHaveURL(/governmentDetail/)
})

test('a report whose place has no name in time goes out with the point, and says so', async ({ visit, world, context }) => {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ latitude: 44.58, longitude: 117.6 })
  const { reports } = world.local.world
  const page = await visit('/pages/herdsman/cn/my/governmentServices/governmentEdit?type=epidemik', { as: '13800000001' })
  // The handler neither continues nor answers the request, so the lookup stays pending.
  await page.route(/regeo/, () => {})
  await page.getByLabel('定位').click()
  await local(world, 'fail', { path: 'report/situationreport', method: 'POST', code: 500, msg: '服务繁忙' })
  await page.locator('.end .button:visible').click()
  // The refusal can come only after the form has stopped waiting for the place, hence the longer
  // timeout.
  await expect(page.getByText('服务繁忙')).toBeVisible({ timeout: 20_000 })
  await page.locator('.end .button:visible').click()
  await expect(page.getByText('提交成功，没有找到地址')).toBeVisible()
  expect(reports[reports.length - 1]).toMatchObject({ coordinate: expect.stringContaining('44.58'), address: '' })
})
