/** Where a page of the web build is looked at, as far as it matters for opening an app from there. */
export function browserKind(): 'wechat' | 'android' | 'iphone' | undefined {
  // #ifdef H5
  const { userAgent } = navigator
  if (/MicroMessenger/i.test(userAgent)) return 'wechat'
  if (/Android|Linux/.test(userAgent)) return 'android'
  if (userAgent.includes('iPhone')) return 'iphone'
  // #endif
  return undefined
}

/** Follows an address as a tapped link is followed: one of an app's own scheme starts the app, a package is downloaded. */
export function followSoon(address: string) {
  // #ifdef H5
  const link = document.createElement('a')
  link.id = 'redirectA'
  link.href = address
  link.hidden = true
  document.body.append(link)
  setTimeout(() => {
    link.click()
    link.remove()
  }, 500)
  // #endif
  // #ifdef APP-PLUS
  void address
  // #endif
}

/** Tells when the browser goes to the background, as it does when an app opens. Gives what ends the telling. */
export function whenHidden(tell: () => void): () => void {
  // #ifdef H5
  const listen = () => document.hidden && tell()
  document.addEventListener('visibilitychange', listen)
  return () => document.removeEventListener('visibilitychange', listen)
  // #endif
  // #ifdef APP-PLUS
  return tell
  // #endif
}
