import { nextTick } from 'vue'

interface WebView {
  setTitleNViewButtonStyle(index: number, style: { width: string }): void
}

/** Takes the button out of uni-app's title bar, for a page that has no use for it now. */
export function hideTitleButton() {
  // #ifdef H5
  // A page whose code has been loaded before is set up before its bar is drawn.
  void nextTick(() => {
    const bars = document.querySelectorAll<HTMLElement>('uni-page-head .uni-page-head-ft')
    bars[bars.length - 1]?.style.setProperty('visibility', 'hidden')
  })
  // #endif
  // #ifdef APP-PLUS
  const pages = getCurrentPages() as unknown as { $getAppWebview(): WebView }[]
  pages[pages.length - 1]?.$getAppWebview().setTitleNViewButtonStyle(0, { width: '0px' })
  // #endif
}
