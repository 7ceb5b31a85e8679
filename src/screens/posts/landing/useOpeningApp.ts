/*
 * Tries to open an app by its own link scheme and, while the page stays in view, leads on to a
 * package or the store. The timer doubles as the sign that the attempt is still on: `leave` clears
 * it.
 */
import { onUnmounted } from 'vue'
import { storePage } from '@/common/config'
import type { PageQuery } from '@/common/page/routes'
import { apps, readPackageAddress, type App } from '@/model/posts/installation'
import { browserKind, followSoon, whenHidden } from '@/platform/openApp'

const patience = 3000

/** Hands a link on to the app that it is for, or, when no app answers, leads to where the app is had. */
export function useOpeningApp(query: PageQuery) {
  const app = apps.find((one) => one === query.text('app'))
  const kind = browserKind()
  let timer: ReturnType<typeof setInterval> | undefined
  const stop = () => clearInterval(timer)

  async function download(of: App) {
    const address = await readPackageAddress(of)
    // The address may come after the page was left; `timer` is then undefined and nothing is
    // followed.
    if (!address || !timer) return
    leave()
    followSoon(address)
  }

  function toStore() {
    leave()
    if (storePage) followSoon(storePage)
  }

  const unlisten = whenHidden(leave)
  function leave() {
    stop()
    timer = undefined
  }
  onUnmounted(() => {
    leave()
    unlisten()
  })

  if (app && (kind === 'android' || kind === 'iphone')) {
    // Empty parts drop out: with biz `a` and nothing else the link ends in `qrcode/a`.
    followSoon([`${app}://qrcode`, query.text('biz'), query.text('val'), query.text('extra')].filter(Boolean).join('/'))
    // An interval, so that on Android a missing address is asked for again every 3000 ms until
    // `leave` stops it.
    timer = setInterval(() => (kind === 'android' ? download(app) : toStore()), patience)
  }
  return { blocked: kind === 'wechat' }
}
