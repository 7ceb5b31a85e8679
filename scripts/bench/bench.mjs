// Measures the built app beside an empty one of the same framework: what loads and how long it takes until the
// sign-in page shows, and the work until a phone shows its first page. Then the size of every page's own script, how the
// market's feed behaves when it is long, the chat after years of talk, a large herd, an order for many animals, and
// the register of a large village; and what stays in memory of what was left.
import { cpSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { gzipSync } from 'node:zlib'
import { chromium } from '@playwright/test'
import { createServer } from 'vite'
import { buildPhone } from '../buildPhone.mjs'
import { buildWeb } from '../buildWeb.mjs'
import { run } from '../run.mjs'
import { measureChat, measureMessageTab } from './chat.mjs'
import { measureFeed } from './feed.mjs'
import { measureHerds } from './herd.mjs'
import { measureOrders } from './order.mjs'
import { measureMemory } from './memory.mjs'
import { measurePhones } from './phone.mjs'
import { measureRegister } from './register.mjs'
import { measureStart } from './start.mjs'

const work = mkdtempSync(join(tmpdir(), 'bench-'))
cpSync('scripts/bench/empty', work, { recursive: true })
symlinkSync(resolve('node_modules'), join(work, 'node_modules'))
console.log('Building both apps …')
await run('uni', ['build'], { quiet: true, cwd: work })
await buildWeb()
await run('uni', ['build', '-p', 'app'], { quiet: true, cwd: work })
await buildPhone(join(work, 'phone'))

// The local servers are written in TypeScript: vite reads them for us.
const reader = await createServer({ configFile: false, server: { middlewareMode: true, hmr: false }, appType: 'custom' })
const { serve } = await reader.ssrLoadModule('/server/serve.ts')
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM })

/** The start, and the libraries that are only fetched when someone records a clip, reads a code from a picture or looks for a name. */
const beyondPages = /^(index-|mp3|readQr\.|pinyin\.)/

const limits = []
function tell(what, value, limit, unit = '') {
  const good = limit === undefined || value <= limit
  limits.push(good)
  const number = Number.isInteger(value) ? value : value.toFixed(2)
  console.log(`${good ? ' ' : '✗'} ${what}: ${number}${unit}${limit === undefined ? '' : ` (at most ${limit})`}`)
}

try {
  const empty = await serve(0, join(work, 'dist/build/h5'))
  const app = await serve(0, 'dist/test/h5')
  const floor = await measureStart(browser, `${empty.url}/`, '.shown')
  const start = await measureStart(browser, `${app.url}/`, '.languages')
  tell('script of an empty app', floor.script / 1024, undefined, ' KB')
  tell('script until the sign-in page shows', start.script / 1024, undefined, ' KB')
  tell('… beside the empty app', start.script / floor.script, 2, ' times')
  tell('time of an empty app, CPU slowed fourfold', floor.time, undefined, ' ms')
  tell('time until the sign-in page shows', start.time, undefined, ' ms')
  tell('… beside the empty app', start.time / floor.time, 1.5, ' times')

  const phone = await measurePhones(app.url, { empty: join(work, 'dist/build/app'), app: join(work, 'phone') })
  tell('work of an empty phone app until its first page shows', phone.empty, undefined, ' ms')
  tell('work of this one', phone.app, undefined, ' ms')
  tell('… beside the empty app', phone.app / phone.empty, 10, ' times')

  const assets = 'dist/test/h5/assets'
  const chunks = readdirSync(assets, { recursive: true })
    .filter((name) => name.endsWith('.js') && !beyondPages.test(name))
    .map((name) => ({ name, size: gzipSync(readFileSync(join(assets, name))).length / 1024 }))
    .sort((a, b) => b.size - a.size)
  tell(`largest script of a page's own (${chunks[0].name})`, chunks[0].size, 40, ' KB')

  const feed = await measureFeed(app.url)
  tell('appending page 25 of the feed, beside page 2', feed.page25 / feed.page2, 2, ' times')
  tell('work of a frame while 500 cards are scrolled, beside 40', feed.scroll.many / feed.scroll.few, 2, ' times')

  const tab = await measureMessageTab(app.url)
  tell('opening the message tab with 500 conversations, beside 20', tab.many / tab.few, 1.5, ' times')

  const chat = await measureChat(app.url)
  tell('opening a conversation of 10,000 messages, beside one of 100', chat.long.open / chat.short.open, 1.5, ' times')
  tell('sending its next message, until it shows and is on the socket', chat.long.send / chat.short.send, 1.5, ' times')

  const { open, tick, scroll } = await measureHerds(app.url)
  tell('work of a frame while a herd of 1,500 opens, beside one of 50', open.large / open.small, 2, ' times')
  tell('… while all its animals are ticked', tick.large / tick.small, 2, ' times')
  tell('… while it is scrolled to its end', scroll.large / scroll.small, 2, ' times')

  const order = await measureOrders(app.url)
  tell('work of a frame while an order for 300 animals opens, beside a small one', order.large / order.small, 2, ' times')

  const { scrolled, tabs } = await measureMemory(app.url)
  tell('memory after five ways through 300 animals, beside one', scrolled, 2, ' times')
  tell('… after 100 changes of tab, beside one way through the tabs', tabs.often / tabs.once, 2, ' times')

  const register = await measureRegister(app.url)
  tell('work of a frame while a register of 2,000 people opens, beside one of 50', register.open.large / register.open.small, 2, ' times')
  tell('… while all who have an account are ticked for a notice', register.tick.large / register.tick.small, 2, ' times')
} finally {
  await browser.close()
  await reader.close()
  rmSync(work, { recursive: true, force: true })
}
process.exit(limits.every(Boolean) ? 0 : 1)
