import { systemLanguage, type Lang } from '@/common/language'
import { since } from '@/common/util'
import { staysOnBack } from './layers'
import type { Route } from './route'
import { inLanguage, routeTo } from './routes'
import type { Query } from './values'

export const home = '/pages/tabBar/home'
export const loginPage = '/pages/login/cn/login'

type Taker = (result: unknown) => void

/**
 * Who takes the result of a page, by the page's place in the stack. uni-app has channels for this, but a browser
 * loses them once another page was on top.
 */
const takers: (Taker | undefined)[] = []

/**
 * Opens a page on top, in the reader's language: name the Chinese page, a Mongolian reader gets its twin. With `onResult`
 * the page can hand something back, see `giveBack`.
 */
export function open<R extends Route, T>(route: R, query?: Query<R>, onResult?: (result: T) => void) {
  return openIn(systemLanguage.value, route, query, onResult)
}

/** As `open`, in a language that is not the reader's choice: of a text that is written in it, or of a link. */
export function openIn<R extends Route, T>(lang: Lang, route: R, query?: Query<R>, onResult?: (result: T) => void) {
  return openAddress(routeTo(inLanguage(route, lang), query), onResult as Taker | undefined)
}

let going: Promise<unknown> | undefined

/** Ends when the page that was opened last is there. Sooner it opens no other one, see `openAddress`. */
export const arrived = async () => void (await going)

/** The page that was opened last, and when */
let opened = { route: '', at: 0 }

/** Ends when no page is on its way: a browser builds one only some time after it was opened. */
export async function allBuilt() {
  await going
  const isMissing = () => getCurrentPages().length && !getCurrentPages().some(({ route }) => `/${route}` === opened.route)
  while (since(opened.at) < 3000 && isMissing()) await new Promise((later) => setTimeout(later, 50))
}

/** Opens an address that came from outside; one that names no page does nothing. Ends when the page is there, or could not be opened. */
export async function openAddress(url: string, onResult?: Taker) {
  // The second tap of a double tap comes while the page is still on its way.
  if (going) return
  takers[getCurrentPages().length] = onResult
  opened = { route: url.split('?')[0]!, at: Date.now() }
  let there!: () => void
  going = new Promise<void>((end) => (there = end))
  // A phone makes the next page within this call, and that page may ask whether it has arrived.
  uni.navigateTo({ url, fail: () => {}, complete: there })
  setTimeout(there, 5000)
  await going
  going = undefined
}

/** For a page that is no use since the app has started anew: another one opens instead, with a way back to the home page. */
export async function openInstead<R extends Route>(route: R, query?: Query<R>) {
  await new Promise((gone) => void uni.switchTab({ url: home, complete: gone }))
  // A browser builds the home page only now: what opened sooner would lie below it.
  while (!getCurrentPages().length) await new Promise((later) => setTimeout(later, 20))
  await open(route, query)
}

/** Who takes the result of the page on top. */
export const resultTaker = () => takers[getCurrentPages().length - 1]

export function topPage(): { route?: string } | undefined {
  const pages = getCurrentPages()
  return pages[pages.length - 1]
}

let leaving: object | undefined

/** Goes back n pages; from a page that nothing lies below of, home. A second tap while it goes does nothing. */
export async function goBack(pages = 1) {
  const page = topPage()
  if (page && page === leaving) return
  leaving = page
  if (getCurrentPages().length > pages) uni.navigateBack({ delta: pages, fail: () => (leaving = undefined) })
  else if (!staysOnBack('navigateBack')) uni.switchTab({ url: home })
  await new Promise((passed) => setTimeout(passed, 500))
  leaving = undefined
}

/** Whether the page that the user looks at is on its way back already. */
export const isGoingBack = () => leaving !== undefined && leaving === topPage()

/** Hands a result to the page that opened this one, and goes back to it. */
export function giveBack(result: unknown) {
  resultTaker()?.(result)
  return goBack()
}
