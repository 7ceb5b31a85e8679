import type { Page, Route as Request } from '@playwright/test'
import { createRequire } from 'node:module'
import { general } from '../src/common/texts/general'
import { expect, signIn, test, top } from './journey'
import { areasWithOpenings, languagesOf, waysIn, type Openings } from './openings'

/** What the servers do while a page opens. */
const servers = {
  /** The line is not there yet. It comes once the page has opened. */
  late: (request: Request) => request.abort(),
  healthy: (request: Request) => request.continue(),
  failing: (request: Request) => request.fulfill({ status: 500, body: '' }),
  empty: (request: Request) => request.fulfill({ json: { code: 0, msg: 'ok', result: null, data: null, error: '' } }),
  /** They answer no more than they have promised. */
  sparing: async (request: Request) => {
    const response = await request.fetch()
    const isRecord = response.headers()['content-type']?.includes('json')
    const unset = request.request().url().includes('/purchasing/') ? false : null
    await request.fulfill({ response, ...(isRecord && { body: sparing(await response.text(), unset) }) })
  },
  /** Strangers have written what they could think of. */
  hostile: async (request: Request) => {
    const response = await request.fetch()
    await request.fulfill({ response, body: hostile(await response.text()) })
  },
}
type Servers = keyof typeof servers

const outside = 'http://outside.invalid'
const markup = `<img src="${outside}/a.png" onerror="throw 1"><script>throw 1</script><b style="position:fixed">${outside}`

/** What is always there: rows, names and codes. All else may be missing. */
const promised = /^(\d+|list|items|result)$|name|title|label|type|state|status|date|time|url|token|code|data|value/i

/** An answer without its optional texts, without lists that are empty, and without every other list within a record. */
function sparing(answer: string, unset: null | false): string {
  let lists = 0
  const spare = (name: string, value: unknown) => {
    if (name === 'code' && value === 404) return 500
    if (Array.isArray(value)) return value.length && (promised.test(name) || lists++ % 2) ? value : unset
    return typeof value === 'string' && !promised.test(name) ? unset : value
  }
  return JSON.stringify(JSON.parse(answer, spare))
}

/** An answer whose free texts hold markup, links and outside pictures, and the first ones 100,000 letters. */
function hostile(answer: string): string {
  let long = 3
  return answer.replace(
    /(?<!"id":\d+,)"(nickname|value|title|content|message|profile|profileMn|address|addressMn)":"[^\d"][^"]*/g,
    (text) => {
      const letters = long-- > 0 ? '长'.repeat(100_000) : ''
      return text + JSON.stringify(markup + letters).slice(1, -1)
    },
  )
}

const isTab = (address: string) => address.startsWith('/pages/tabBar/')

/** Opens an address over another page, as the app itself does. That takes a fraction of a start, which only tabs need. */
async function go(page: Page, url: string, address: string, below: string) {
  if (isTab(address) || !page.url().endsWith(below)) {
    await page.goto(`${url}/?${Math.random()}#${isTab(address) ? address : below}`)
  }
  await page.locator('uni-page').first().waitFor()
  if (isTab(address)) return
  await page.evaluate((to) => {
    interface App extends Element {
      __vue_app__: { config: { globalProperties: { $router: { push(to: object): Promise<void> } } } }
    }
    const { $router } = document.querySelector<App>('#app')!.__vue_app__.config.globalProperties
    const [path, query] = to.split('?')
    const state = { __type__: 'navigateTo', __id__: Date.now() }
    return $router.push({ path, query: Object.fromEntries(new URLSearchParams(query)), state, force: true })
  }, address)
}

/** What the page on top shows apart from its bar, and from what else is to be left out. */
function content(page: Page, besides = '') {
  return page.evaluate((besides) => {
    const top = Array.from(document.querySelectorAll('uni-page')).pop()?.cloneNode(true) as HTMLElement | undefined
    for (const bar of top?.querySelectorAll('uni-page-head, .sheet > .bar, .sheet > .column, .bar-space' + besides) ?? []) bar.remove()
    const hasMore = top?.querySelector('img, input, textarea, [role="button"], [style*="url("]') || document.querySelector('iframe')
    const { scrollWidth, clientWidth } = document.documentElement
    return { text: `${top?.textContent?.trim() ?? ''}${hasMore ? '[more than text]' : ''}`, tooLarge: scrollWidth > clientWidth }
  }, besides)
}

/** What a page shows for good: no message, and of thousands of people none, as only those in sight are drawn. */
const lasting = async (page: Page) => (await content(page, ', .place > .box, .people')).text

const nonsense = /undefined|\bfalse\b|NaN|\bnull\b|\[object |Invalid Date/

/** What is wrong with the page on top, once nothing is on its way any more. */
function look({ text, tooLarge }: Awaited<ReturnType<typeof content>>, lang: 'cn' | 'mn'): string {
  if (!text) return 'it is blank'
  if (text.includes(general.loading[lang])) return 'it loads for ever'
  if (tooLarge) return 'something runs off the page'
  return nonsense.exec(text)?.[0] ?? ''
}

/** Tells whether no request has begun or ended for a moment. One that listens to the push service never ends. */
function watchRequests(page: Page) {
  const open = new Set<unknown>()
  let last = 0
  page.on('request', (request) => {
    if (!request.url().includes('/local/push')) open.add(request)
    last = Date.now()
  })
  for (const end of ['requestfinished', 'requestfailed'] as const) {
    page.on(end as 'requestfinished', (request) => {
      open.delete(request)
      last = Date.now()
    })
  }
  return () => !open.size && Date.now() - last > 50
}

declare global {
  /** What the app would do in five seconds: ask again for what the network has lost, see `askLater` */
  var lost: (() => void)[]
}

function keepLost() {
  const wait = window.setTimeout
  window.lost = []
  window.setTimeout = ((act: () => void, time: number) => (time === 5000 ? lost.push(act) : wait(act, time))) as typeof setTimeout
}

/** Brings what the network has lost: by a tap where the page offers to try again, else by itself. */
function bringBack(page: Page, quiet: () => boolean) {
  const retry = top(page)
    .getByText(new RegExp(`^(${general.retry.cn}|${general.retry.mn})$`))
    .first()
  const isBack = async () => {
    const taps = await retry.isVisible()
    // It may just be gone.
    if (taps) await retry.click({ timeout: 1000 }).catch(() => {})
    const asked = await page.evaluate(() => lost.splice(0).map((ask) => ask()).length)
    return !taps && !asked && quiet()
  }
  return expect.poll(isBack, { intervals: [100], timeout: 20_000 }).toBe(true)
}

const numbers = /\d+([.:]\d+)*/g

/** Whether two texts say the same, but for numbers that have changed since, such as how many have read it. */
function isSame(one: string, other: string) {
  const isThere = (text: string) => Array.from(text.matchAll(numbers), ([number]) => parseFloat(number) > 0)
  return one.replace(numbers, '') === other.replace(numbers, '') && String(isThere(one)) === String(isThere(other))
}

const load = createRequire(__filename)

/** So many ways in make one test, for the workers to share. */
const portion = 10

/** `npm test posts` opens the pages of that area alone. */
const { AREAS = '' } = process.env

for (const area of areasWithOpenings.filter((name) => !AREAS || AREAS.split(' ').includes(name))) {
  const { openings } = load(`./${area}/openings`) as { openings: Openings }
  for (const lang of ['cn', 'mn'] as const) {
    const ways = waysIn(openings).filter(([route]) => languagesOf(route).includes(lang))
    // Each once more on a new phone, where no pasture was entered yet.
    const all = [...ways, ...ways.map(([route, way]): (typeof ways)[0] => [route, { ...way, pasture: 0 }])]
    for (let first = 0; first < all.length; first += portion) {
      test(`the pages of ${area} open, whatever the servers do (${lang}, from ${first})`, async ({ page, world }) => {
        test.slow()
        const faults: string[] = []
        let now = ''
        const fault = (text: string) => faults.push(`${now}: ${text}`)
        page.on('pageerror', (error) => fault(error.message))
        page.on('console', (line) => line.type() === 'error' && !line.text().startsWith('Failed to load') && fault(line.text()))
        const quiet = watchRequests(page)
        await page.addInitScript(keepLost)

        let state: Servers = 'healthy'
        page.on('response', (answer) => {
          if (state === 'healthy' && answer.status() === 404) fault(`nobody answers ${answer.url()}`)
        })
        await page.route(/\/(api|purchasing)\//, (request) => servers[state](request))
        page.on('request', (request) => request.url().startsWith(outside) && fault('it calls an outside address'))

        let user: string | undefined
        for (const [route, { as = '13800000001', pasture, query }] of all.slice(first, first + portion)) {
          if (`${as} ${pasture}` !== user) await signIn(page, world, { as, lang, pasture })
          user = `${as} ${pasture}`
          const below = as ? '/pages/herdsman/cn/my/systemSettings/connectUs' : '/pages/login/cn/login'
          const values = Object.entries(query?.(world.local.world) ?? {}).map(
            ([name, value]) => `${name}=${encodeURIComponent(typeof value === 'object' ? JSON.stringify(value) : String(value))}`,
          )
          const address = values.length ? `${route}?${values.join('&')}` : route
          const states = (pasture === 0 ? ['healthy'] : Object.keys(servers)) as Servers[]
          // Tabs load again whenever their user comes back to them.
          const isHome = /\/(tab|tabBar|index)\//.test(route)
          const visits = states.filter((how) => !(isHome && how === 'late')).map((how): [Servers, string] => [how, address])
          if (address !== route && pasture !== 0) visits.push(['healthy', route])
          /** What the page shows when the line came after it, until that is compared */
          let late = ''
          let isSecond = false
          for (const [how, where] of visits) {
            state = how
            now = `${where} (${how} servers${pasture === 0 ? ', a new phone' : ''})`
            // The app starts anew where a browser went back faster than its pages come.
            await go(page, world.url, where, below).catch(() => go(page, world.url, where, below))
            let wrong = ''
            await expect
              .poll(async () => quiet() && !(wrong = look(await content(page), lang)), { intervals: [30], timeout: 20_000 })
              .toBe(true)
              .catch(() => fault(wrong || 'it asks for ever'))
            if (how === 'late') {
              state = 'healthy'
              await bringBack(page, quiet).catch(() => fault('it does not come back'))
              // On a busy machine it may not have drawn all of it the first time.
              if (isSecond) await page.waitForTimeout(3000)
              late = await lasting(page)
            } else if (late) {
              let whole = ''
              await expect
                .poll(async () => isSame(late, (whole = await lasting(page))), { intervals: [50], timeout: 2000 })
                .toBe(true)
                .catch(() => {
                  if (isSecond) return fault(`after the line was down it shows\n    ${late}\n  in place of\n    ${whole}`)
                  visits.push(['late', where], ['healthy', where])
                  isSecond = true
                })
              late = ''
            }
            if (isTab(where) || page.url().endsWith(below)) continue
            await page.goBack()
            await page.waitForURL((url) => url.hash.endsWith(below), { timeout: 1000 }).catch(() => {})
          }
        }
        await page.unrouteAll({ behavior: 'ignoreErrors' })
        expect(faults).toEqual([])
      })
    }
  }
}
