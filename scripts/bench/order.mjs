// How an order bears 300 animals: the work of its longest frame while it opens.
import { chromium } from '@playwright/test'
import { beginWith, longestFrame, median, pastureWithOrders } from './frames.mjs'

const runs = 3

async function open(context, url, { id, number }) {
  const page = await context.newPage()
  const session = await context.newCDPSession(page)
  await page.goto(`${url}/#/pages/pasture/cn/My/myorder`)
  await page.locator('.small').first().waitFor()
  await page.waitForTimeout(1000)
  const work = await longestFrame(session, async () => {
    // The order is pushed through the running app's own router, so the trace holds the work of
    // opening a page and not that of loading the app again.
    await page.evaluate((to) => document.querySelector('#app').__vue_app__.config.globalProperties.$router.push(to), {
      path: '/pages/pasture/cn/Sell/sellnew',
      query: { id },
      state: { __type__: 'navigateTo', __id__: Date.now() },
    })
    // Being in the document is enough here; the number need not be visible. The pause after it
    // keeps later drawing inside the trace.
    await page.getByText(number).waitFor({ state: 'attached' })
    await page.waitForTimeout(800)
  })
  await page.close()
  return work
}

export async function measureOrders(url) {
  const { kept, orders } = await pastureWithOrders(url)
  // The orders come largest first, so `small` is the second largest of them. At least two are
  // needed, as `open` takes `id` and `number` from each.
  const [large, small] = orders
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
  try {
    const context = await browser.newContext({ viewport: { width: 390, height: 780 }, hasTouch: true })
    await beginWith(context, kept)
    const found = { large: [], small: [] }
    // Small and large take turns, so a slow spell of the machine touches both.
    for (let run = 0; run < runs; run += 1) {
      found.small.push(await open(context, url, small))
      found.large.push(await open(context, url, large))
    }
    return { large: median(found.large), small: median(found.small) }
  } finally {
    await browser.close()
  }
}

if (process.argv[2]) console.log(await measureOrders(process.argv[2]))
