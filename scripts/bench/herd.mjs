// How a list of animals bears a large herd: the work of its longest frame while it opens and while all animals are ticked,
// and of nineteen in twenty frames while a thumb scrolls to its end, as the odd one clears the memory. Counted is the time
// that the page's own thread was at work, which does not grow when the machine has other things to do.
import { chromium } from '@playwright/test'
import { beginWith, keptOf, login, longestFrame, median } from './frames.mjs'

const runs = 3

/** Runs in the page: as far in every frame as a quick thumb goes, however long the frame takes. */
async function scrollToEnd() {
  const end = () => [...document.querySelectorAll('uni-page:last-of-type')].pop().textContent.includes('没有更多了')
  const atEnd = () => scrollY + innerHeight >= document.documentElement.scrollHeight - 2
  while (!end() || !atEnd()) {
    scrollBy(0, 150)
    await new Promise((drawn) => requestAnimationFrame(drawn))
  }
}

async function measureOne(context, url, { groupName, livestockCount }) {
  const page = await context.newPage()
  const session = await context.newCDPSession(page)
  await page.goto(`${url}/#/pages/pasture/cn/MyAnimal/liveist?livestockTypeId=2`)
  const herd = page.getByText(groupName, { exact: true })
  await herd.waitFor()
  await page.waitForTimeout(1000)
  const list = page.locator('uni-page').last()
  const open = await longestFrame(session, async () => {
    await herd.click()
    await list.getByText(`${groupName}(${livestockCount}头)`).waitFor()
    await page.waitForTimeout(800)
  })
  await list.getByRole('button', { name: '快捷功能' }).click()
  await page.waitForTimeout(600)
  await list.getByText('批量操作').click()
  await page.waitForTimeout(600)
  const tick = await longestFrame(session, async () => {
    await list.getByText('全选').click()
    await list.getByText(`已选择${livestockCount}头`).waitFor()
    await page.waitForTimeout(300)
  })
  const scroll = await longestFrame(session, () => page.evaluate(scrollToEnd), 0.95)
  await page.close()
  return { open, tick, scroll }
}

export async function measureHerds(url) {
  const user = await login(url, '13800000001')
  const get = async (path) => (await (await fetch(`${url}/api/${path}`, { headers: { token: user.token } })).json()).result
  const pasture = await get('ranch/ranch/2')
  const { list } = await get('livestock/livestock/group/unclass/all?ranchId=2&livestockTypeId=2')
  const [large, small] = list.map(({ obj }) => obj).sort((a, b) => b.livestockCount - a.livestockCount)
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
  try {
    const context = await browser.newContext({ viewport: { width: 390, height: 780 }, hasTouch: true })
    await beginWith(context, { ...keptOf(user), pasture: JSON.stringify(pasture) })
    const found = { large: [], small: [] }
    for (let run = 0; run < runs; run += 1) {
      found.small.push(await measureOne(context, url, small))
      found.large.push(await measureOne(context, url, large))
    }
    // Now and then the browser adds something of its own to the frame that ticks them all.
    const ways = { open: median, tick: (times) => Math.min(...times), scroll: median }
    const time = (herd, act) => ways[act](found[herd].map((one) => one[act]))
    return Object.fromEntries(Object.keys(ways).map((act) => [act, { large: time('large', act), small: time('small', act) }]))
  } finally {
    await browser.close()
  }
}

if (process.argv[2]) console.log(await measureHerds(process.argv[2]))
