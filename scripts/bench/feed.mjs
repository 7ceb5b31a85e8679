// How the home feed bears a long list: the work of appending a page, and of a frame while 500 cards are scrolled.
import { chromium } from '@playwright/test'
import { beginWith, keptOf, leastOfThree, login, longestFrame } from './frames.mjs'

const pages = 25

const cards = (page) => page.locator('.post').count()

/** Milliseconds in which the main thread was busy with one further page. */
async function append(page, session) {
  const busy = async () => {
    const { metrics } = await session.send('Performance.getMetrics')
    return metrics.find(({ name }) => name === 'TaskDuration').value * 1000
  }
  await page.waitForTimeout(300)
  const [before, shown] = [await busy(), await cards(page)]
  await page.getByText('点击加载更多').dispatchEvent('click')
  while ((await cards(page)) === shown) await page.waitForTimeout(50)
  await page.waitForTimeout(300)
  return (await busy()) - before
}

/** Runs in the page: down through its cards and up again, as far in every frame as a quick thumb goes. At the end more would load. */
async function scrollThrough(frames) {
  const end = document.documentElement.scrollHeight - innerHeight - 200
  for (let frame = 0, way = 150; frame < frames; frame += 1) {
    if (scrollY + way > end || scrollY + way < 0) way = -way
    scrollBy(0, way)
    await new Promise((drawn) => requestAnimationFrame(drawn))
  }
}

/** Milliseconds of work in nineteen of twenty frames while the cards that are there are scrolled. */
async function scroll(page, session) {
  await page.evaluate(() => scrollTo(0, 0))
  return longestFrame(session, () => page.evaluate(scrollThrough, 400), 0.95)
}

export async function measureFeed(url) {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
  try {
    const page = await browser.newPage({ viewport: { width: 390, height: 780 }, hasTouch: true })
    await beginWith(page, keptOf(await login(url, '13800000001')))
    await page.goto(url)
    await page.locator('.post').first().waitFor()
    const session = await page.context().newCDPSession(page)
    await session.send('Performance.enable')
    const costs = [await append(page, session)]
    const few = await leastOfThree(() => scroll(page, session))
    while (costs.length < pages - 1) costs.push(await append(page, session))
    return { page2: costs[0], page25: costs.at(-1), costs, scroll: { few, many: await leastOfThree(() => scroll(page, session)) } }
  } finally {
    await browser.close()
  }
}

if (process.argv[2]) console.log(await measureFeed(process.argv[2]))
