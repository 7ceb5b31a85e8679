interface Router {
  go(delta: number): void
  afterEach(hear: () => void): void
}

// #ifdef H5
/** What the framework has open over the pages in a browser, which goes by the Escape key. On a phone it goes by the phone's button. */
const popup = 'uni-modal:not([style*="none"]), .uni-actionsheet_toggle, #u-a-p > *'

function closePopup() {
  const open = document.querySelector(popup)
  if (open) document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }))
  return Boolean(open)
}
// #endif

/**
 * A browser's back button leaves without asking. Here that is undone, and the page is asked as by a phone's button.
 * To be called before the router is there: who listens first hears first.
 */
export function askPagesBeforeBack() {
  // #ifdef H5
  let place = 0
  let agreed = false
  let undone = 0
  // The router numbers the entries of the history. An address that was typed has no number yet, and is no way back.
  const numbered = () => (history.state as { position?: number } | null)?.position ?? place

  window.addEventListener('popstate', (event) => {
    // The framework tells pages apart by this id, which a typed address lacks: its title bar would speak to another page.
    if (!history.state && getCurrentPages().length) history.replaceState({ __id__: Date.now() }, '')
    const pages = place - numbered()
    if (undone) {
      if (!closePopup()) uni.navigateBack({ delta: undone, from: 'backbutton', fail: () => {} } as UniApp.NavigateBackOptions)
      undone = 0
    } else if (!agreed && pages > 0 && getCurrentPages().length > pages) {
      undone = pages
      history.go(pages)
    } else if (pages > getCurrentPages().length) {
      // Faster than the pages come, as after a reload: the framework would lose count of them.
      location.reload()
    } else {
      agreed = false
      return
    }
    event.stopImmediatePropagation()
  })

  setTimeout(() => {
    const { $router: router } = getApp() as unknown as { $router: Router }
    const { go } = router
    place = numbered()
    router.afterEach(() => (place = numbered()))
    router.go = (delta) => {
      agreed = true
      go(delta)
    }
  })
  // #endif
}

interface WebView {
  setStyle(style: { popGesture: 'close' | 'none' }): void
}

/** An iPhone leaves a page by a swipe, which asks nobody. Off while something there would be lost. */
export function allowSwipeBack(allowed: boolean) {
  // #ifdef APP-PLUS
  const pages = getCurrentPages() as unknown as { $getAppWebview?(): WebView }[]
  pages[pages.length - 1]?.$getAppWebview?.().setStyle({ popGesture: allowed ? 'close' : 'none' })
  // #endif
}
