// How the chat bears years of talk: the time until a conversation of so many messages shows, and until the next one shows
// and is on the socket, on a slow phone.
import { chromium } from '@playwright/test'
import { beginWith, keptOf, login, median } from './frames.mjs'

const [short, long, runs, slowdown] = [100, 10_000, 9, 4]

const kept = (userId, messagesList) => ({ [`localMsgList${userId}`]: JSON.stringify({ [`${userId}ranch0`]: { unread: 0, messagesList } }) })

/** A phone that has talked with so many people. */
const acquaintances = (userId, count) =>
  kept(
    userId,
    Array.from({ length: count }, (_, at) => ({
      storeId: 5000 + at,
      storeName: `牧民${at}`,
      unread: 0,
      msgList: [{ uid: 1, id: at, type: 'TEXT', message: '羊还在吗？', createTime: '2025-12-23 09:00:00' }],
    })),
  )

/** A phone that has talked with user 2 for a long time. */
function history(userId, count) {
  const msgList = Array.from({ length: count }, (_, at) => ({
    uid: at % 2,
    id: at % 2 ? at + 1 : undefined,
    clientMessageId: `message${at}`,
    fromUserId: at % 2 ? 2 : undefined,
    toUserId: at % 2 ? undefined : 2,
    type: 'TEXT',
    message: `第${at}条消息：羊群今天在东边的草场，水井修好了。`,
    createTime: '2025-12-23 09:00:00',
  }))
  return kept(userId, [{ storeId: 2, storeName: '其其格', storeImg: '', toRanchId: 0, unread: 0, msgList }])
}

/** Runs in the page: the milliseconds from a tap until the text stands in a bubble, and with `sent` on the socket too. */
function timed([selector, text, sent]) {
  const begin = performance.now()
  globalThis.sentAt = undefined
  const button = [...document.querySelectorAll(selector)].pop()
  button.click()
  return new Promise((done) => {
    const look = () => {
      const last = [...document.querySelectorAll('uni-page:last-of-type .bubble')].pop()
      if (!last?.textContent.includes(text) || (sent && !globalThis.sentAt)) return requestAnimationFrame(look)
      done(performance.now() - begin)
    }
    look()
  })
}

/** A phone with such a history; each round opens the conversation and sends a message. */
async function phone(browser, url, mobile, count) {
  const user = await login(url, mobile)
  const context = await browser.newContext({ viewport: { width: 390, height: 780 } })
  const page = await context.newPage()
  await page.addInitScript(
    (kept) => {
      if (!localStorage.getItem('userInfo')) for (const [key, value] of Object.entries(kept)) localStorage.setItem(key, value)
      const { send } = WebSocket.prototype
      WebSocket.prototype.send = function (data) {
        if (String(data).includes('"TEXT"')) globalThis.sentAt = performance.now()
        return send.call(this, data)
      }
    },
    { ...keptOf(user), ...history(user.id, count) },
  )
  await page.goto(`${url}/#/pages/tabBar/message`)
  const session = await context.newCDPSession(page)
  let last = `第${count - 1}条`

  return async function round(run) {
    await page.getByText('其其格').waitFor()
    await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
    const open = await page.evaluate(timed, ['.row:has(.preview)', last, false])
    last = `next ${run}.`
    await page.locator('textarea').fill(last)
    await page.waitForTimeout(300)
    const send = await page.evaluate(timed, ['.send', last, true])
    await session.send('Emulation.setCPUThrottlingRate', { rate: 1 })
    await page.waitForTimeout(1100)
    const saved = await page.evaluate((key) => localStorage.getItem(key), `localMsgList${user.id}`)
    if (!saved.includes(last)) throw new Error('the message was not saved within a second')
    await page.goBack()
    await page.waitForTimeout(300)
    return { open, send }
  }
}

/** Milliseconds from the tap on the message tab until its conversations show, on a phone that has so many. */
async function openTab(browser, url, count) {
  const user = await login(url, '13800000001')
  const context = await browser.newContext({ viewport: { width: 390, height: 780 } })
  const page = await context.newPage()
  await beginWith(page, { ...keptOf(user), ...acquaintances(user.id, count) })
  await page.goto(url)
  await page.locator('.post').first().waitFor()
  await page.waitForTimeout(500)
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  const time = await page.evaluate(() => {
    const begin = performance.now()
    document.querySelectorAll('.uni-tabbar__item')[2].click()
    return new Promise((done) => {
      const look = () =>
        document.querySelector('.row .preview') ? requestAnimationFrame(() => done(performance.now() - begin)) : requestAnimationFrame(look)
      look()
    })
  })
  await context.close()
  return time
}

export async function measureMessageTab(url) {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
  try {
    const times = { few: [], many: [] }
    for (let run = 0; run < runs; run += 1) {
      times.few.push(await openTab(browser, url, 20))
      times.many.push(await openTab(browser, url, 500))
    }
    return { few: median(times.few), many: median(times.many) }
  } finally {
    await browser.close()
  }
}

export async function measureChat(url) {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
  try {
    // By turns, so that whatever else the machine does meets both.
    const phones = {
      short: await phone(browser, url, '13800000001', short),
      long: await phone(browser, url, '13800000003', long),
    }
    const rounds = { short: [], long: [] }
    for (let run = 0; run <= runs; run += 1) for (const one of ['short', 'long']) rounds[one].push(await phones[one](run))
    const middle = (one, what) => median(rounds[one].slice(1).map((round) => round[what]))
    return {
      short: { open: middle('short', 'open'), send: middle('short', 'send') },
      long: { open: middle('long', 'open'), send: middle('long', 'send') },
    }
  } finally {
    await browser.close()
  }
}

if (process.argv[2]) console.log(await measureMessageTab(process.argv[2]), await measureChat(process.argv[2]))
