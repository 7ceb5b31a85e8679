/*
 * Breaks off the requests for people's pictures, waits until one has failed, then lets them
 * through and expects the face to get its picture within fifteen seconds.
 */
import { expect, test } from '../journey'

test('a picture that the network lost comes with it', async ({ page, visit }) => {
  const pictures = /\/files\/pictures\/people\//
  // Begun before the visit, so a failure during loading is not missed.
  const lost = page.waitForEvent('requestfailed', (request) => pictures.test(request.url()))
  await page.route(pictures, (route) => route.abort())
  await visit('/pages/tabBar/mine', { as: '13800000001' })
  await lost
  await page.unroute(pictures)
  await expect(page.locator('.face img')).toHaveAttribute('src', pictures, { timeout: 15_000 })
})
