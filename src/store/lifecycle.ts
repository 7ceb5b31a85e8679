import { $api } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import { missingSettings } from '@/common/config'
import { holdsUnsaved, staysOnBack } from '@/common/page/layers'
import { ask, choose } from '@/common/page/messages'
import { home, loginPage } from '@/common/page/pages'
import { keptText } from '@/common/storage'
import { fillBoth } from '@/common/texts/fill'
import { general } from '@/common/texts/general'
import { askPagesBeforeBack } from '@/platform/backButton'
import { askBeforeReload, beginAt, beginsAt, leadFromUnknownTo, startAgain } from '@/platform/entry'
import { askForSourceBy } from '@/platform/files'
import { hearOtherTabs } from '@/platform/otherTabs'
import { resetBadges } from '@/platform/push'
import { closeSplash, lockPortrait } from '@/platform/system'
import { openLaunchLink } from './deepLinks'
import { getPush, listenToNotifications } from './notifications'
import { attempt, openWsMsg, secureClientId, sendKeptWeights, signOut, storedLogin, watchLogin } from './session'
import { texts } from './texts'
import { useUserinfoStore } from './userinfoStore'
import { useWebsocketStore } from './websocketStore'

/** For whoever is not signed in: where shared links lead people who may not even have the app, and in development all widgets. */
const forEverybody = ['/pages/herdsman/cn/home/download', ...(import.meta.env.DEV ? ['/widgets'] : [])]

/**
 * Before any page is built: reads back what outlives a restart. From then on what the app has in mind holds, also where a full
 * storage or another tab has kept something else. Without a login the app begins at the login page.
 */
export function prepare() {
  const users = useUserinfoStore()
  askPagesBeforeBack(staysOnBack)
  askForSourceBy(choose)
  users.getHomeLocation()
  users.getSystemLanguage()
  users.getStorageUserInfoAndToken()
  users.getPasture()
  users.getUserCurrentRole()
  watchLogin()
  hearOtherTabs((key) => (key === 'token' ? followLogin() : useWebsocketStore().takeIn(key)))
  leadFromUnknownTo(home)
  askBeforeReload(holdsUnsaved)
  if (!storedLogin() && !forEverybody.some(beginsAt)) beginAt(loginPage)
}

const isStillHere = () => sameId(storedLogin()?.id, useUserinfoStore().userInfo.id)

/** Another tab may have renewed the user's login, which ends its older token. */
function takeToken() {
  if (isStillHere()) $api.SETTOKEN(keptText('token'))
}

/** Who signs out in one tab, or lets somebody else in, is gone from all. A sign-in removes the old login first. */
function followLogin() {
  takeToken()
  setTimeout(() => useUserinfoStore().userInfo.id && !isStillHere() && startAgain(), 1000)
}

/** Once a start, with the page that the app begins at. */
export function launch(page?: string) {
  void attempt(lockPortrait)
  const login = storedLogin()
  if (login) {
    void attempt(secureClientId)
    void attempt(() => openWsMsg(login, keptText('clientid') || 'clientId'))
    void attempt(closeSplash)
  } else {
    if (![loginPage, ...forEverybody].includes(`/${page}`)) void signOut()
    setTimeout(() => attempt(closeSplash), 2500)
  }
  void attempt(listenToNotifications)
  setTimeout(() => attempt(getPush), 90000)
  reportMissingSettings()
}

/** A phone build can reach nothing without them; whoever built it must learn which. */
function reportMissingSettings() {
  const missing = missingSettings().join(', ')
  if (missing) void ask(fillBoth(texts.missingSettings, missing), general.tips, { no: false })
}

/** At the start and at each return to the app. */
export function show() {
  const chat = useWebsocketStore()
  const [{ id }, login] = [useUserinfoStore().userInfo, storedLogin()]
  // In another tab somebody else has signed in.
  if (id && login && login.id !== id) return void startAgain()
  takeToken()
  void attempt(resetBadges)
  openLaunchLink()
  if (id) void attempt(secureClientId)
  chat.WEBSOCKET_CHECK()
  chat.SOCKETTASK_SEND({ type: 'HEART_BEAT' })
  void attempt(sendKeptWeights)
}

/** When the app is left: it may be ended before it shows again. */
export function hide() {
  useWebsocketStore().SET_STOREMSG_DATA()
}
