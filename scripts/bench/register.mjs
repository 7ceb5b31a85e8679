// How the people of a village are borne: the work of the longest frame while a register of 2,000 opens and everybody arrives, and
// while all who have an account, 1,200 of them, are ticked to get a notice.
import { chromium } from '@playwright/test'
import { beginWith, keptOf, login, longestFrame, median } from './frames.mjs'

const runs = 3
/**
 * The account that signs in decides which register is opened, so size is chosen by mobile number.
 */
const managers = { large: '13800000003', small: '13900000005' }

async function measureOne(browser, url, mobile) {
  const user = await login(url, mobile)
  const context = await browser.newContext({ viewport: { width: 390, height: 780 }, hasTouch: true })
  // What is kept has to be set before the first `goto`, since init scripts run when a document
  // loads. A new context for each measurement leaves nothing over from the last.
  await beginWith(context, keptOf(user))
  const page = await context.newPage()
  const session = await context.newCDPSession(page)
  await page.goto(`${url}/#/pages/villageAdmin/cn/tab/villageAdminHome`)
  await page.getByText('嘎查村牧民').waitFor()
  await page.waitForTimeout(1000)
  const open = await longestFrame(session, async () => {
    await page.getByText('嘎查村牧民').click()
    await page.getByText('已认证').first().waitFor()
    // The first row ends the wait above, but others may still be arriving; this pause keeps their
    // frames in the trace.
    await page.waitForTimeout(1500)
  })
  // Only the part after the hash changes, so the document stays and the app moves to the list by
  // itself.
  await page.goto(`${url}/#/pages/villageAdmin/cn/home/peopleSelectList`)
  await page.locator('.person-row:visible').first().waitFor()
  await page.waitForTimeout(1000)
  const tick = await longestFrame(session, async () => {
    await page.getByText('全选').click()
    // Two digits at least: 已选择0人 does not end the wait, 已选择1200人 does.
    await page.getByText(/已选择\d{2,}人/).waitFor()
    await page.waitForTimeout(300)
  })
  await context.close()
  return { open, tick }
}

export async function measureRegister(url) {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
  try {
    const found = { large: [], small: [] }
    for (let run = 0; run < runs; run += 1)
      for (const size of ['small', 'large']) found[size].push(await measureOne(browser, url, managers[size]))
    const middle = (size, act) => median(found[size].map((one) => one[act]))
    return Object.fromEntries(['open', 'tick'].map((act) => [act, { large: middle('large', act), small: middle('small', act) }]))
  } finally {
    await browser.close()
  }
}

if (process.argv[2]) console.log(await measureRegister(process.argv[2]))
