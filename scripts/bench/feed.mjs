// How the home feed bears a long list: the work of appending a page, and how smoothly 500 cards scroll on a slow phone.
import { chromium } from '@playwright/test'
import { beginWith, keptOf, leastOfThree, login } from './frames.mjs'

const [pages, slowdown] = [25, 4]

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

/** Frames a second, of 60, that are lost while a thumb scrolls down through the whole list. */
async function scroll(page, session) {
  await page.evaluate(() => scrollTo(0, 0))
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  await page.evaluate(() => {
    const times = (globalThis.frames_ = [])
    const tick = (time) => times.push(time) && requestAnimationFrame(tick)
    requestAnimationFrame(tick)
  })
  await session.send('Input.synthesizeScrollGesture', {
    x: 195,
    y: 500,
    yDistance: -100000,
    speed: 10000,
    gestureSourceType: 'mouse',
  })
  const times = await page.evaluate(() => globalThis.frames_)
  return 60 - ((times.length - 1) * 1000) / (times.at(-1) - times[0])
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
    const costs = []
    while (costs.length < pages - 1) costs.push(await append(page, session))
    return { page2: costs[0], page25: costs.at(-1), costs, framesLost: await leastOfThree(() => scroll(page, session)) }
  } finally {
    await browser.close()
  }
}

if (process.argv[2]) console.log(await measureFeed(process.argv[2]))
