// How a list of animals bears a large herd: the longest frame while it opens, while all are ticked, and while a thumb scrolls
// to its end, on a slow phone.
import { chromium } from '@playwright/test'

const [slowdown, runs] = [4, 3]

const median = (values) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)]

async function login(url) {
  const response = await fetch(`${url}/api/user/auth/mobile/login`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ mobile: '13800000001', password: 'lanxi123', system: 'lanxi' }),
  })
  return (await response.json()).result
}

/** Counts the frames from now on, and gives the longest so far. */
const watch = () => {
  globalThis.longest = 0
  let last = performance.now()
  const mine = (globalThis.watching = {})
  const tick = (now) => {
    globalThis.longest = Math.max(globalThis.longest, now - last)
    last = now
    if (globalThis.watching === mine) requestAnimationFrame(tick)
  }
  requestAnimationFrame(tick)
}

async function measureOne(context, url, { groupName, livestockCount }) {
  const page = await context.newPage()
  const session = await context.newCDPSession(page)
  await page.goto(`${url}/#/pages/pasture/cn/MyAnimal/liveist?livestockTypeId=2`)
  await page.getByText(groupName, { exact: true }).waitFor()
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  const during = async (act) => {
    await page.evaluate(watch)
    await act()
    return page.evaluate(() => globalThis.longest)
  }
  const list = page.locator('uni-page').last()
  const open = await during(async () => {
    await page.getByText(groupName, { exact: true }).click()
    await list.getByText(`${groupName} (${livestockCount})`).waitFor()
    await page.waitForTimeout(500)
  })
  await list.getByRole('button', { name: '快捷功能' }).click()
  await page.waitForTimeout(500)
  await list.getByText('批量操作').click()
  await page.waitForTimeout(500)
  const tick = await during(async () => {
    await list.getByText('全选').click()
    await list.getByText(`已选择${livestockCount}头`).waitFor()
    await page.waitForTimeout(300)
  })
  const scroll = await during(async () => {
    while ((await list.locator('.animal').count()) < livestockCount) {
      await page.evaluate(() => scrollTo(0, document.documentElement.scrollHeight))
      await page.waitForTimeout(150)
    }
  })
  await page.close()
  return { open, tick, scroll }
}

export async function measureHerds(url) {
  const user = await login(url)
  const get = async (path) => (await (await fetch(`${url}/api/${path}`, { headers: { token: user.token } })).json()).result
  const pasture = await get('ranch/ranch/2')
  const { list } = await get('livestock/livestock/group?ranchId=2&livestockTypeId=2')
  const herds = list.map(({ obj }) => obj).sort((a, b) => b.livestockCount - a.livestockCount)
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
  try {
    const context = await browser.newContext({ viewport: { width: 390, height: 780 }, hasTouch: true })
    const kept = { systemLanguage: 'cn', userInfo: JSON.stringify(user), token: user.token, odooToken: user.odooToken, pasture: JSON.stringify(pasture) }
    await context.addInitScript((kept) => Object.entries(kept).forEach(([key, value]) => localStorage.setItem(key, value)), kept)
    const [large, small] = [[], []]
    for (let run = 0; run < runs; run += 1) {
      small.push(await measureOne(context, url, herds[1]))
      large.push(await measureOne(context, url, herds[0]))
    }
    const beside = (act) => median(large.map((one) => one[act])) / median(small.map((one) => one[act]))
    return { open: beside('open'), tick: beside('tick'), scroll: beside('scroll') }
  } finally {
    await browser.close()
  }
}

if (process.argv[2]) console.log(await measureHerds(process.argv[2]))
