/** Gives the current page's web view its frame: the space between a title and a foot, zoomed as the user likes. */
export function showOutsidePage() {
  // #ifdef APP-PLUS
  const pages = getCurrentPages()
  const page = pages[pages.length - 1] as unknown as { $getAppWebview?(): PlusWebviewWebviewObject } | undefined
  const webView = page?.$getAppWebview?.().children()[0]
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
