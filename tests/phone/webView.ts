import type { BrowserContext, Page } from '@playwright/test'

declare global {
  interface Window {
    toApp(message: string): Promise<void>
    __plusMessage(event: object): void
  }
}

/** What the framework finds of the phone under `plus` in a web view. */
function inside({ id, build }: { id: string; build: string }) {
  const self = { id, getStyle: () => ({}), setStyle() {}, append() {}, remove() {}, setSoftinputTemporary() {} }
  const edges = { top: 0, right: 0, bottom: 0, left: 0, deviceBottom: 0 }
  const plus = {
    os: { name: 'Android', version: '10' },
    screen: { scale: 2, getCurrentSize: () => ({ resolutionWidth: 390, resolutionHeight: 780 }) },
    navigator: {
      isImmersedStatusbar: () => true,
      getStatusbarHeight: () => 24,
      getSafeAreaInsets: () => edges,
      getUIStyle: () => 'light',
    },
    key: { showSoftKeybord() {} },
    io: { convertLocalFileSystemURL: (path: string) => path.replace(/^_www/, build).replace(/^file:\/\//, '') },
    webview: {
      currentWebview: () => self,
      postMessageToUniNView: (message: object) => window.toApp(JSON.stringify(message)),
    },
  }
  Object.assign(window, { plus })
}

interface Surroundings {
  build: string
  /** Where the app's servers are */
  served(url: string): string
  /** Takes what the page tells the app's script. */
  hear(message: object): void
  fault(text: string): void
}

/** A web view of the phone, which draws what the app's script tells it. */
export async function openWebView(context: BrowserContext, id: string, { build, served, hear, fault }: Surroundings): Promise<Page> {
  const page = await context.newPage()
  page.on('pageerror', (error) => fault(`web view: ${error.stack}`))
  await page.route('http://phone.test/**', (route) => route.continue({ url: served(route.request().url()) }))
  await page.exposeFunction('toApp', (message: string) => hear(JSON.parse(message) as object))
  await page.addInitScript(inside, { id, build })
  await page.goto(`file://${build}/__uniappview.html`)
  return page
}
