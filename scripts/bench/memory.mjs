// What the app keeps in memory of what its user has left: after five ways through an order for 300 animals, beside one way, and
// after 100 changes of a home's tab, beside one way through them all.
import { chromium } from '@playwright/test'
import { beginWith, leastOfThree, pastureWithOrders } from './frames.mjs'

/** Runs in the page: to its end and back, as a thumb goes. */
async function scrollThrough() {
  const drawn = () => new Promise((next) => requestAnimationFrame(next))
  const end = document.documentElement.scrollHeight
  for (let at = 0; at < end; at += 300) {
    scrollTo(0, at)
    await drawn()
  }
  scrollTo(0, 0)
  await drawn()
}

/** By how many bytes memory has grown once something was done, and once it was done often. */
async function growth(page, act, often) {
  const session = await page.context().newCDPSession(page)
  const used = async () => {
    await page.waitForTimeout(1000)
    await session.send('HeapProfiler.collectGarbage')
    return (await session.send('Runtime.getHeapUsage')).usedSize
  }
  const before = await used()
  await act()
  const once = (await used()) - before
  for (let time = 1; time < often; time += 1) await act()
  return { once, often: (await used()) - before }
}

export async function measureMemory(url) {
  const { kept, orders } = await pastureWithOrders(url)
  const [{ id, number }] = orders
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
  try {
    const context = await browser.newContext({ viewport: { width: 390, height: 780 }, hasTouch: true })
    await beginWith(context, kept)
    const scrolled = await leastOfThree(async () => {
      const page = await context.newPage()
      await page.goto(`${url}/#/pages/pasture/cn/Sell/sellnew?id=${id}`)
      await page.getByText(number).waitFor({ state: 'attached' })
      const { once, often } = await growth(page, () => page.evaluate(scrollThrough), 5)
      await page.close()
      return often / once
    })

    const home = await context.newPage()
    await home.goto(`${url}/#/pages/index/index?userType=pasture`)
    const tabs = home.locator('.role-tabs > :last-child > *')
    await tabs.first().waitFor()
    async function changeTabs() {
      for (const tab of await tabs.all()) {
        await tab.click()
        await home.waitForTimeout(100)
      }
    }
    return { scrolled, tabs: await growth(home, changeTabs, 20) }
  } finally {
    await browser.close()
  }
}

if (process.argv[2]) console.log(await measureMemory(process.argv[2]))
