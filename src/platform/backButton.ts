// #ifdef H5
/** What a browser has open over the pages. The framework's goes by the Escape key. On a phone it goes by the phone's button. */
const popup = 'dialog[open], uni-modal:not([style*="none"]), .uni-actionsheet_toggle, #u-a-p > *'

function closePopup() {
  const open = document.querySelector(popup)
  if (open instanceof HTMLDialogElement) open.close()
  else if (open) document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }))
  return Boolean(open)
}

interface HistoryEntry {
  /** The router numbers the entries. An address that was typed has no number yet, and is no way back. */
  position?: number
  /** True for the entry beneath the first page's, which has it false; without it the next tap lays one. */
  floor?: boolean
  /** How the framework has opened the page */
  __type__?: string
  /** The address, as the router writes it */
  current?: string
  /** By this it tells pages apart. It closes all whose id is above that of the page that it opens. */
  __id__?: number
}
const entry = () => history.state as HistoryEntry | null

type Open = (page: { state: HistoryEntry }) => Promise<unknown>
interface Router {
  go(delta: number): void
  push: Open
  replace: Open
  afterEach(hear: () => void): void
  /** The entry that it stands at: that of the page one leaves, until it hears of that */
  options: { history: { state: Required<HistoryEntry> } }
}

/** An open page, as the framework counts it: a tab only while it is active */
export interface OpenPage {
  $page: { id: number }
  $: { __isTabBar?: boolean; __isActive?: boolean }
}
export const openPages = () => getCurrentPages() as unknown as OpenPage[]
const isAt = (page: HistoryEntry | null) => (one: OpenPage) => one.$page.id === (page?.__id__ ?? 1)

/** The framework does not count a page that still loads, or could not be fetched, though it has its entry. */
const isCounted = (page: HistoryEntry | null) => openPages().some(isAt(page))

/** Tells how many of the topmost pages are tabs. Back leaves them, and does not close them: they stay built, and would never count again. */
function leaveTabs(pages: number) {
  const tabs = openPages()
    .slice(-pages || Infinity)
    .filter(({ $ }) => $.__isTabBar)
  for (const tab of tabs) tab.$.__isActive = isAt(entry())(tab)
  return tabs.length
}

/** The router gives a typed address the number of the entry before it. */
let typed = false

/** From its first page a browser would leave the app unheard: it gets an entry more to go back to. */
function layFloor() {
  if (!isCounted(entry()) || getCurrentPages().length !== 1 || entry()?.floor !== undefined) return
  history.replaceState({ ...entry(), floor: true }, '')
  history.pushState({ ...entry(), floor: false }, '')
}
// #endif

/** Answers the question that is open with no, where code can do so: on phones it stands until its user has answered. */
export function closeQuestion() {
  // #ifdef H5
  closePopup()
  // #endif
}

/** Leads back from a page that could not be fetched. */
export function leaveUnfetched() {
  // #ifdef H5
  history.back()
  // #endif
}

/**
 * A browser's back button leaves without asking. Here that is undone, and the page is asked as by a phone's button. So is the
 * first page, which the title bar's arrow leaves for the app's start: `stays` tells whether it stays.
 * To be called before the router is there: who listens first hears first.
 */
export function askPagesBeforeBack(stays: () => boolean) {
  // #ifdef H5
  const stopArrow = (event: MouseEvent) => {
    if (!(event.target as Element).closest('.uni-page-head-hd')) return
    const isThere = isCounted(entry())
    // It would speak to the page below.
    if (!isThere) history.back()
    if (!isThere || (getCurrentPages().length === 1 && stays())) event.stopPropagation()
  }
  window.addEventListener('click', stopArrow, true)
  let router: Router | undefined
  let agreed = false
  let undone = 0

  window.addEventListener('popstate', (event) => {
    if (!router) return
    // The framework has what the app opens wait for the first page. So does a typed address, unless that page never comes.
    if (!history.state && !getCurrentPages().length && performance.now() < 10_000) {
      event.stopImmediatePropagation()
      return void setTimeout(() => history.state ?? dispatchEvent(new PopStateEvent('popstate')), 20)
    }
    // A typed address has no id yet: its title bar would speak to another page.
    if (!history.state && getCurrentPages().length) {
      history.replaceState({ __id__: Date.now() }, '')
      typed = true
    }
    const left = router.options.history.state
    const place = entry()?.position ?? left.position
    const open = getCurrentPages().length
    const leaves = open === 1 && Boolean(entry()?.floor) && isCounted(left)
    const entries = leaves ? 1 : left.position - place
    const pages = Math.min(isCounted(left) ? entries : entries - 1, open)
    if (undone) {
      if (!closePopup()) uni.navigateBack({ delta: undone, from: 'backbutton', fail: () => {} } as UniApp.NavigateBackOptions)
      undone = 0
    } else if (!agreed && pages > 0 && (leaves || open > pages)) {
      undone = entries
      history.go(entries)
    } else if (leaves) {
      agreed = false
      // Below a bookmark nothing lies beneath: the app stays. So the entry becomes that of the page in sight, and the next tap lays
      // another floor.
      history.replaceState({ ...left, floor: undefined }, '', `#${left.current}`)
      history.back()
    } else {
      agreed = false
      // Now a page stands on the floor: the next tap lays another one.
      if (entry()?.floor) history.replaceState({ ...entry(), floor: undefined }, '')
      // The framework closes a page an entry: here as many as there are.
      if (entries > 0) left.position = place + pages - leaveTabs(pages)
      return
    }
    event.stopImmediatePropagation()
  })

  // Browsers skip entries that were made before the user did anything.
  window.addEventListener('click', layFloor, true)

  setTimeout(() => {
    const { $router } = getApp() as unknown as { $router: Router }
    router = $router
    const { go } = $router
    for (const way of ['push', 'replace'] as const) {
      const open = $router[way]
      $router[way] = (page) => {
        // The framework counts from 1, below the ids of typed addresses. A tab keeps the one that it has.
        if (page.state.__type__ !== 'switchTab') page.state.__id__ = Date.now()
        return open(page)
      }
    }
    $router.afterEach(() => {
      const { state } = $router.options.history
      if (typed) history.replaceState({ ...entry(), position: (state.position += 1) }, '')
      typed = false
    })
    $router.go = (delta) => {
      agreed = true
      // The framework counts no way back from its first page.
      go(delta || -1)
    }
  })
  // #endif
}

interface PhonePage {
  /** None once the page is being closed */
  $getAppWebview?(): { setStyle(style: { popGesture: 'close' | 'none' }): void } | undefined
  /** What pages.json says: `none` where `disableSwipeBack` stands */
  $page?: { meta: { popGesture?: 'none' } }
}

/** An iPhone leaves a page by a swipe, which asks nobody. Off while something there would be lost. */
export function allowSwipeBack(allowed: boolean) {
  // #ifdef APP-PLUS
  const [page, below] = (getCurrentPages() as unknown as PhonePage[]).reverse()
  // From the first page no swipe leads back: it would leave nothing but an empty screen.
  if (!page || !below) return
  const swipe = page.$page?.meta.popGesture ?? 'close'
  page.$getAppWebview?.()?.setStyle({ popGesture: allowed ? swipe : 'none' })
  // #endif
}
