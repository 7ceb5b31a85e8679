/** Under which system the app runs. */
export function systemName(): 'android' | 'ios' | 'browser' {
  // #ifdef H5
  return 'browser'
  // #endif
  // #ifdef APP-PLUS
  return plus.os.name === 'iOS' ? 'ios' : 'android'
  // #endif
}

export function lockPortrait() {
  // #ifdef APP-PLUS
  plus.screen.lockOrientation('portrait-primary')
  // #endif
}

export function closeSplash() {
  // #ifdef APP-PLUS
  plus.navigator.closeSplashscreen()
  // #endif
}

/** The link that opened the app; empty after a plain start. In a browser it stands in the address as `?open=`. */
export function launchArguments(): string {
  // #ifdef H5
  return new URLSearchParams(location.search).get('open') ?? ''
  // #endif
  // #ifdef APP-PLUS
  return plus.runtime.arguments ?? ''
  // #endif
}

/** Empties what the web view has stored of pages and pictures; the app's own storage stays. */
export async function clearWebCache(): Promise<void> {
  // #ifdef H5
  if (!('caches' in window)) return
  for (const name of await caches.keys()) await caches.delete(name)
  // #endif
  // #ifdef APP-PLUS
  await new Promise<void>((resolve) => plus.cache.clear(resolve))
  // #endif
}

/** Opens the system's page about this app, where permissions are given back. A browser has none to open. */
export function openAppSettings() {
  // #ifdef APP-PLUS
  uni.openAppAuthorizeSetting({})
  // #endif
}
