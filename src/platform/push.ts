import { callAndroid } from './native'
// #ifdef H5
import { browserId } from './browser/local'
import { hearPushes, showNotice } from './browser/notices'
// #endif

/** What the server sends along with a push message. */
interface PushParams {
  /** Set when the app is to show a notification of its own */
  isCreateNotice?: unknown
  type?: string
  message?: string
  /** Comes back when the shown notification is tapped */
  extrasparam?: unknown
}

export interface PushMessage {
  title: string
  payload: PushParams
}

interface PushListeners {
  receive(message: PushMessage): void
  click(payload: PushParams): void
}

/** A payload arrives as a record or as its JSON text. */
function paramsOf(payload: unknown): PushParams {
  if (typeof payload === 'object' && payload) return payload
  try {
    const parsed: unknown = JSON.parse(String(payload))
    return typeof parsed === 'object' && parsed ? parsed : {}
  } catch {
    return {}
  }
}

/** Without a push service the app goes on, only without notifications. */
function ifServed(step: () => void) {
  try {
    step()
  } catch (error) {
    console.warn('push: no service', error)
  }
}

let clicked: PushListeners['click'] = () => {}

/** Names this phone to the push service; empty while, or where, there is no such service. */
export function pushClientId(): string {
  // #ifdef H5
  return browserId()
  // #endif
  // #ifdef APP-PLUS
  let id: string | undefined
  ifServed(() => (id = plus.push.getClientInfo().clientid))
  return id ?? ''
  // #endif
}

/** Tells of messages that arrive while the app runs, and of notifications that the user taps. */
export function listenToPush({ receive, click }: PushListeners) {
  clicked = click
  const arrived = (message: unknown) => {
    const { title = '', payload } = message as PlusPushPushMessage
    receive({ title, payload: paramsOf(payload) })
  }
  // #ifdef H5
  void hearPushes(arrived)
  // #endif
  // #ifdef APP-PLUS
  ifServed(() => {
    plus.push.addEventListener('receive', arrived)
    plus.push.addEventListener('click', (message: unknown) => click(paramsOf((message as PlusPushPushMessage).payload)))
  })
  // #endif
}

/** Shows a notification of the app's own. A tap on it hands the payload to the click listener. */
export function showNotification(title: string, text: string, payload: unknown) {
  // #ifdef H5
  showNotice({ title, text }, () => clicked(paramsOf(payload)))
  // #endif
  // #ifdef APP-PLUS
  const params = typeof payload === 'string' ? payload : JSON.stringify(payload ?? {})
  ifServed(() => plus.push.createMessage(text, params, { title }))
  // #endif
}

interface AppleGeTui {
  bindAliasandSequenceNum(alias: string, sequence: string): void
  unbindAliasandSequenceNumandIsSelf(alias: string, sequence: string, thisPhoneOnly: boolean): void
  setTags(tags: string[]): void
  resetBadge(): void
}

const appleGeTui = () => plus.ios.importClass('GeTuiSdk') as AppleGeTui
const androidGeTui = () => callAndroid('com.igexin.sdk.PushManager', 'getInstance')

function bindOnAndroid(alias: string, city: string) {
  const context = callAndroid(plus.android.runtimeMainActivity(), 'getApplicationContext')
  callAndroid(androidGeTui(), 'bindAlias', context, alias)
  if (!city) return
  const tag = plus.android.newObject('com.igexin.sdk.Tag')
  callAndroid(tag, 'setName', city)
  callAndroid(androidGeTui(), 'setTag', context, [tag], String(Date.now()))
}

/** Lets the push service reach the user by his alias, and everybody of his city by a tag. */
export function bindAliasAndTag(alias: string, city: string) {
  // #ifdef APP-PLUS
  ifServed(() => {
    if (plus.os.name === 'Android') return bindOnAndroid(alias, city)
    appleGeTui().bindAliasandSequenceNum(alias, alias)
    if (city) appleGeTui().setTags([city])
  })
  // #endif
}

export function unbindAlias(alias: string) {
  // #ifdef APP-PLUS
  ifServed(() => {
    if (plus.os.name === 'iOS') appleGeTui().unbindAliasandSequenceNumandIsSelf(alias, alias, true)
    else callAndroid(androidGeTui(), 'unBindAlias', plus.android.runtimeMainActivity(), alias, true)
  })
  // #endif
}

/** Takes the count of unread notifications off the app's icon. Only Apple's phones keep one. */
export function resetBadges() {
  // #ifdef APP-PLUS
  ifServed(() => {
    if (plus.os.name !== 'iOS') return
    plus.runtime.setBadgeNumber(0)
    appleGeTui().resetBadge()
  })
  // #endif
}
