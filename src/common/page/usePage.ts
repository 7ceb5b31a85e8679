import { computed, getCurrentInstance, nextTick, onUnmounted, ref, type ComponentInternalInstance, type Ref } from 'vue'
import { onHide, onShow } from './hooks'
import { endPage, isEnding, isOnTop, leavingAnswered, pageOf, stayOnPage } from './layers'
import * as messages from './messages'
import * as pages from './pages'
import type { Route } from './route'

/** What a screen may do with its user. */
interface OwnPage {
  /** Opens a page on top, see `pages.open`. */
  open<R extends Route, T>(...how: Parameters<typeof pages.open<R, T>>): void
  openIn<R extends Route, T>(...how: Parameters<typeof pages.openIn<R, T>>): void
  goBack(count?: number): void
  giveBack(result: unknown): void
  /** Leaves time to read the last message, then goes, unless the user was faster. Nothing unsaved counts then. */
  leaveSoon(leave?: () => unknown, pause?: number): void
  say: typeof messages.say
  sayDone: typeof messages.sayDone
  ask(...question: Parameters<typeof messages.ask>): Promise<boolean>
  choose: typeof messages.choose
  /** Goes on when the page is on top again; for whatever else touches the user, such as a call. */
  here(): Promise<void>
  /** Keeps the user's taps off this page, and no other, until the answer is there. */
  whileWaiting<T>(request: Promise<T>, title?: string): Promise<T>
  /** Whether its user has left before he could be asked, and may believe that he has answered. */
  leftUnasked(): boolean
  /** What the function says reaches the user wherever he is by now: for how something ended that he has sent. */
  tellAnywhere<T>(tell: () => T): T
  /** Whether the page is on its way to another one: led by this widget or, once it leaves soon, by any that is still there. */
  moving: Readonly<Ref<boolean>>
}

const known = new WeakMap<ComponentInternalInstance, OwnPage>()

/** What a page waits for: answers of a server, under a sign that keeps taps off it, and answers of its user. */
interface Waits {
  /** The last lies on top. */
  signs: { title: string; of: unknown }[]
  questions: number
}

const pageWaits = new WeakMap<object, Waits>()

/** Whether what is said now reaches the user wherever he is. */
let anywhere = false

/** The page whose sign is shown: there is one sign for all, and it stays when another page comes to lie above. */
let signOf: Waits | undefined

/**
 * The page as a screen or a widget has it: it moves, tells and asks its user only while he looks at it. What an answer
 * leads to waits until he is back on the page, and is dropped when the page, or the tab in it, is gone; only how something
 * ended that he has sent is told wherever he is.
 */
export function usePage(): OwnPage {
  const self = getCurrentInstance()
  const page = (self && known.get(self)) ?? ownPage(self)
  if (self) known.set(self, page)
  return page
}

function ownPage(self: ComponentInternalInstance | null): OwnPage {
  const leading = ref(false)
  const moving = computed(() => leading.value || isEnding(self))
  let gone = false
  const left = new Promise<void>((end) => self && onUnmounted(end))
  /** Whether a question stood open as it went: its answer counts. */
  let wasAsked = false
  let waiting: (() => void)[] = []
  let waits: Waits = { signs: [], questions: 0 }

  function whenHere(act: () => void) {
    if (gone) return
    if (isOnTop(self)) act()
    else waiting.push(act)
  }

  /** Moving takes a moment in which the page takes no second order. Ends with it. */
  function move(go: () => unknown) {
    leading.value = true
    return here().then(async () => {
      try {
        // A question before leaving would stay over the next page, and its yes would leave that one.
        await leavingAnswered()
        if (!gone) await go()
      } finally {
        leading.value = false
      }
    })
  }

  /** What this page waits for, and its other widgets with it; a page that is gone is no longer found. */
  function waitsHere() {
    const page = pageOf(self)
    if (page) waits = pageWaits.get(page) ?? waits
    if (page) pageWaits.set(page, waits)
    return waits
  }

  function showSign() {
    const page = waitsHere()
    const sign = page.signs[page.signs.length - 1]
    // On phones it lies over a question and takes its taps.
    if (!sign || page.questions || !isOnTop(self)) return
    signOf = page
    uni.showLoading({ title: sign.title, mask: true })
  }
  function hideSign() {
    if (signOf !== waitsHere()) return
    signOf = undefined
    uni.hideLoading()
  }
  const isWaiting = () => waitsHere().signs.some((sign) => sign.of === self)

  const here = () => new Promise<void>(whenHere)

  function tellAnywhere<T>(tell: () => T): T {
    const before = anywhere
    anywhere = true
    try {
      return tell()
    } finally {
      anywhere = before
    }
  }
  const speak = (message: () => void) => (anywhere ? message() : whenHere(message))

  /** Gives nothing when the page is gone before the question came. */
  async function asking<T>(question: () => Promise<T>) {
    // Its yes would lie under a finger that is about to say whether he leaves. The question about that finds none to wait for yet.
    await Promise.race([Promise.all([here(), leavingAnswered()]).then(here), left])
    if (gone) return undefined
    const page = waitsHere()
    page.questions += 1
    hideSign()
    const answer = await question()
    page.questions -= 1
    showSign()
    return answer
  }

  if (self) {
    onShow(() => {
      if (isWaiting()) showSign()
      // The widget that speaks for the page hears of its return after this.
      void nextTick(() => waiting.splice(0).forEach(whenHere))
    })
    onHide(hideSign)
    onUnmounted(() => {
      if (isWaiting()) hideSign()
      const page = waitsHere()
      page.signs = page.signs.filter((sign) => sign.of !== self)
      gone = true
      wasAsked = page.questions > 0
      waiting = []
      stayOnPage(self)
    })
  }

  return {
    moving,
    open: (...how) => move(() => pages.open(...how)),
    openIn: (...how) => move(() => pages.openIn(...how)),
    goBack: (count) => move(() => pages.goBack(count)),
    giveBack: (result) => move(() => pages.giveBack(result)),
    leaveSoon(leave = () => pages.goBack(), pause = 800) {
      leading.value = true
      // A widget that is gone leads nowhere: its page goes on.
      if (!gone) endPage(self)
      const time = Math.max(pause, messages.timeToRead())
      setTimeout(async () => {
        // A Chinese question that stands open would lie over the next page.
        await messages.nothingAsked()
        move(() => Promise.resolve(leave()).finally(() => stayOnPage(self)))
      }, time)
    },
    say: (...message) => speak(() => messages.say(...message)),
    sayDone: (message) => speak(() => messages.sayDone(message)),
    tellAnywhere,
    ask(...question) {
      const [text, , answers] = question
      // What takes no no only tells something: whoever has left hears it as a message.
      if (anywhere && gone && answers?.no === false) messages.say(text, 3000)
      return asking(() => messages.ask(...question)).then(Boolean)
    },
    choose: (...question) => asking(() => messages.choose(...question)),
    here,
    leftUnasked: () => gone && !wasAsked,
    async whileWaiting(request, title = '') {
      const page = waitsHere()
      const sign = { title, of: self }
      page.signs.push(sign)
      showSign()
      try {
        return await request
      } finally {
        hideSign()
        page.signs = page.signs.filter((other) => other !== sign)
        showSign()
      }
    },
  }
}
