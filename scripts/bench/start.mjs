/*
 * Measures a cold start on a slowed processor, with a new context for each run so that no cache
 * helps. Network events add up the script's bytes while a look in every frame notes when the
 * awaited element has a width. The time is the median of the runs, the script size that of the
 * last one.
 */
import { median } from './frames.mjs'

/** Opens the address with nothing stored or cached, and gives the compressed script and the time it takes to show. */
export async function measureStart(browser, url, shown, runs = 9) {
  const times = []
  let script = 0
  for (let i = 0; i < runs; i += 1) {
    const context = await browser.newContext({ viewport: { width: 390, height: 780 } })
    const page = await context.newPage()
    const session = await context.newCDPSession(page)
    await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
    await session.send('Network.enable')
    const scripts = new Set()
    let size = 0
    // The type is known when the response arrives, the size only when loading ends; the request id
    // joins them.
    session.on('Network.responseReceived', ({ requestId, type }) => type === 'Script' && scripts.add(requestId))
    session.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
      if (scripts.has(requestId)) size += encodedDataLength
    })
    await page.addInitScript((selector) => {
      const look = () => {
        const node = document.querySelector(selector)
        if (node?.getBoundingClientRect().width) requestAnimationFrame(() => (window.shownAt = performance.now()))
        else requestAnimationFrame(look)
      }
      requestAnimationFrame(look)
    }, shown)
    // Returns as soon as the navigation commits. The page notes `shownAt` on its own clock, so
    // slow polling from here adds nothing.
    await page.goto(url, { waitUntil: 'commit' })
    times.push(await page.waitForFunction(() => window.shownAt).then((handle) => handle.jsonValue()))
    script = size
    await context.close()
  }
  return { script, time: median(times) }
}
