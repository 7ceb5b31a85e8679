import { test as base, type Page } from '@playwright/test'
import { serve, type Running } from '../server/serve'

export { expect } from '@playwright/test'

interface Visit {
  lang?: 'cn' | 'mn'
  /** The mobile number of the account that is signed in; nobody without. */
  as?: string
  /** The id of the pasture that he entered last; 0 on a new phone, where he has entered none. */
  pasture?: number
}

export type Visiting = (route: string, how?: Visit) => Promise<Page>

interface LoginAnswer {
  code: number
  result: { id: number; token: string; odooToken: string }
}

/** Each worker has servers of its own, and each test a world made anew. */
export const test = base.extend<{ visit: Visiting; world: Running }, { servers: Running }>({
  servers: [
    async ({}, use) => {
      // eslint-disable-next-line @typescript-eslint/no-require-imports
      const running = await serve(0, 'dist/test/h5', (name) => require(`../server/${name}/index.ts`))
      await use(running)
      await running.close()
    },
    { scope: 'worker' },
  ],
  world: async ({ servers }, use) => {
    await local(servers, 'reset')
    await use(servers)
  },
  /** Opens a route cold, as from a link, with the language and the login of a phone in use. */
  visit: async ({ page, world }, use) => {
    await use(async (route, how) => {
      await signIn(page, world, how)
      await page.goto(`${world.url}/#${route}`)
      return page
    })
  },
})

/** What a phone in use has kept. */
export async function keptBy(world: Running, { lang = 'cn', as, pasture }: Visit): Promise<Record<string, string>> {
  const kept: Record<string, string> = { systemLanguage: lang }
  if (as) {
    const response = await fetch(`${world.url}/api/user/auth/mobile/login`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ mobile: as, password: 'lanxi123', system: 'lanxi' }),
    })
    const { result } = (await response.json()) as LoginAnswer
    Object.assign(kept, {
      userInfo: JSON.stringify(result),
      token: result.token,
      odooToken: result.odooToken,
      lastUserId: String(result.id),
    })
    // The pasture that he worked in last.
    const { pastures, people } = world.local.world
    const [own] = pastures.of(people.withMobile(as)!)
    if (own && pasture !== 0) kept.pasture = JSON.stringify(own)
  }
  if (pasture) kept.pasture = JSON.stringify(world.local.world.pastures.get(pasture))
  return kept
}

/** Leaves in the browser what a phone in use has kept. */
export async function signIn(page: Page, world: Running, how: Visit = {}) {
  const kept = await keptBy(world, how)
  // Not a page of the app, which would keep something of its own.
  const picture = `${world.url}/static/logo.png`
  // A page of the app that is still on its way elsewhere wins the first time.
  await page.goto(picture).catch(() => page.goto(picture))
  await page.evaluate((entries) => {
    localStorage.clear()
    for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value)
  }, kept)
}

/** Has another party do something: a trigger of the local servers, see `GET /local`. */
export function local({ url }: Running, what: string, fields: object = {}) {
  return fetch(`${url}/local/${what}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(fields),
  })
}

/** The page that lies over the others */
export const top = (page: Page) => page.locator('uni-page').last()

/** Sooner the next tap would be the second one of a double. */
export const pause = (page: Page) => page.waitForTimeout(450)

/** Draws a finger over the page. */
export async function swipe(page: Page, from: [number, number], to: [number, number]) {
  // One that lies behind others feels nothing.
  await page.bringToFront()
  const finger = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...way: number[]) =>
    finger.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: way.map((part) => ({ x: from[0] + part * (to[0] - from[0]), y: from[1] + part * (to[1] - from[1]) })),
    })
  await touch('touchStart', 0)
  for (let step = 1; step <= 10; step += 1) await touch('touchMove', step / 10)
  await touch('touchEnd')
  await pause(page)
}

export async function press(page: Page, text: string | RegExp) {
  await top(page).getByText(text).last().click()
  await pause(page)
}

/** The answer to a question of a Chinese page */
export const sayYes = (page: Page) => page.locator('.uni-modal__btn_primary:visible').click()
