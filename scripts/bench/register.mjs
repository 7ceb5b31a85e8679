// How the register of a village bears 2,000 people: the work of its longest frame while it opens and everybody arrives.
import { chromium } from '@playwright/test'
import { login, longestFrame, median } from './frames.mjs'

const runs = 3
const managers = { large: '13800000003', small: '13900000005' }

async function open(browser, url, mobile) {
  const user = await login(url, mobile)
  const context = await browser.newContext({ viewport: { width: 390, height: 780 }, hasTouch: true })
  const kept = { systemLanguage: 'cn', userInfo: JSON.stringify(user), token: user.token, odooToken: user.odooToken }
  await context.addInitScript((kept) => Object.entries(kept).forEach(([key, value]) => localStorage.setItem(key, value)), kept)
  const page = await context.newPage()
  const session = await context.newCDPSession(page)
  await page.goto(`${url}/#/pages/villageAdmin/cn/tab/villageAdminHome`)
  await page.getByText('嘎查村牧民').waitFor()
  await page.waitForTimeout(1000)
  const work = await longestFrame(session, async () => {
    await page.getByText('嘎查村牧民').click()
    await page.getByText('已认证').first().waitFor()
    await page.waitForTimeout(1500)
  })
  await context.close()
  return work
}

export async function measureRegister(url) {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
  try {
    const found = { large: [], small: [] }
    for (let run = 0; run < runs; run += 1) for (const size of ['small', 'large']) found[size].push(await open(browser, url, managers[size]))
    return { large: median(found.large), small: median(found.small) }
  } finally {
    await browser.close()
  }
}

if (process.argv[2]) console.log(await measureRegister(process.argv[2]))
