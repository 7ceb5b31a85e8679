// #ifdef APP-PLUS
function currentWebView(): PlusWebviewWebviewObject | undefined {
  const pages = getCurrentPages()
  const page = pages[pages.length - 1] as unknown as { $getAppWebview?(): PlusWebviewWebviewObject } | undefined
  return page?.$getAppWebview?.().children()[0]
}
// #endif

/** Gives the current page's web view its frame: the space between a title and a foot, zoomed as the user likes. */
export function showOutsidePage() {
  // #ifdef APP-PLUS
  const webView = currentWebView()
  const { windowWidth, windowHeight } = uni.getWindowInfo()
  const [top, bottom] = [88, 83]
  webView?.setStyle({
    top: `${top}px`,
    bottom: `${bottom}px`,
    width: `${windowWidth}px`,
    height: `${windowHeight - top - bottom}px`,
    scalable: true,
  })
  // #endif
}

/**
 * Tells when the page in the current page's web view goes on of its own. On a phone it is held back, and goes where `next`
 * lets it; a browser goes there by itself, and `loaded` is to be called at each load of its web view.
 */
export function followOutsidePage(next: (url: string) => string | undefined) {
  let loads = 0
  // #ifdef APP-PLUS
  function hold(how: PlusWebviewWebviewOverrideUrlOptions) {
    currentWebView()?.overrideUrlLoading(how, ({ url }: { url: string }) => {
      const address = next(url)
      if (!address) return
      // Some phones hold back what the app itself loads as well.
      hold({ mode: 'allow', match: address.replace(/[^\w]/g, '\\$&') })
      currentWebView()?.loadURL(address)
    })
  }
  setTimeout(() => hold({ mode: 'reject', match: '.*' }), 1000)
  // #endif
  return {
    loaded() {
      // #ifdef H5
      if (loads++) next('')
      // #endif
    },
  }
}

/** Goes back from a page whose web view has shown so many pages: the usual way would lead through all of them first. */
export function leaveOutsidePage(shown: number) {
  // #ifdef H5
  history.go(-shown)
  // #endif
  // #ifdef APP-PLUS
  currentWebView()?.close('none')
  uni.navigateBack()
  // #endif
}

/** Whether an outside page can be reached now. One that takes longer than a few seconds counts as down. */
export function isReachable(url: string): Promise<boolean> {
  const answer = new Promise<boolean>((resolve) => {
    // #ifdef H5
    // Another origin may keep its answer to itself; that there is one is all that counts.
    fetch(url, { mode: 'no-cors' }).then(
      ({ ok, type }) => resolve(ok || type === 'opaque'),
      () => resolve(false),
    )
    // #endif
    // #ifdef APP-PLUS
    uni.request({ url, success: ({ statusCode }) => resolve(statusCode === 200), fail: () => resolve(false) })
    // #endif
  })
  return Promise.race([answer, new Promise<boolean>((resolve) => setTimeout(() => resolve(false), 5000))])
}
