import { $api, loginsEnded, onLoginEnded, postKept, refuseLogin, Reported, reported, whileSignedIn } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import { $url } from '@/common/config'
import { holdsUnsaved } from '@/common/page/layers'
import { ask, endAsking, nothingAsked, say, type Message } from '@/common/page/messages'
import { allBuilt, goBack, home, loginPage, open, topPage } from '@/common/page/pages'
import { keep, keptRecord, keptText } from '@/common/storage'
import { loginEnded, pleaseSignIn } from '@/common/texts/failures'
import { $odooApi, onPurchasingLoginEnded } from '@/odoo/request'
import { bindAliasAndTag, pushClientId, unbindAlias } from '@/platform/push'
import { texts } from './texts'
import { useUserinfoStore, type LoginRecord } from './userinfoStore'
import { onKickedOut, useWebsocketStore } from './websocketStore'

/** Runs a step that must not stop those after it. */
export async function attempt(step: () => unknown) {
  try {
    await step()
  } catch (error) {
    if (!(error instanceof Reported)) console.warn('a step of signing in or out failed', error)
  }
}

/** The login that outlived the last start, if it is whole. */
export function storedLogin(): LoginRecord | undefined {
  const login = keptRecord<LoginRecord>('userInfo')
  return login?.id && keptText('token') ? login : undefined
}

/** Loads the user's conversations and connects him to the chat server. */
export function openWsMsg({ id, nickname }: LoginRecord, clientId = keptText('clientid')) {
  if (!id) return
  const chat = useWebsocketStore()
  const url = `${$url.websocketUrl}client=lanxi&clientId=${clientId}&token=${$url.adminToken}`
  chat.GET_STOREMSG_DATA(id)
  chat.WEBSOCKET_INIT({ url, userId: id, username: nickname })
  chat.WEBSOCKET_CHECK()
}

let naming: ReturnType<typeof setTimeout> | undefined

/** Ends with what the server is being told of this phone. The next word waits for it, as the last one to arrive counts. */
let telling: Promise<unknown> = Promise.resolve()

/**
 * Keeps the id under which the push service knows this phone, and tells the server where the user reads his notifications.
 * After the first start the service may need a while to give it. Only for whoever signs in, or has: he has agreed to the
 * privacy policy.
 */
export async function secureClientId() {
  clearTimeout(naming)
  const clientId = keptText('clientid') || pushClientId()
  if (!clientId) return void (naming = setTimeout(() => attempt(secureClientId), 4000))
  if (!keptText('clientid')) keep('clientid', clientId)
  telling = whileSignedIn(telling)
    .then(() => tellClientId(clientId))
    .catch(reported)
  await telling
}

async function tellClientId(clientId: string) {
  if (!useUserinfoStore().userInfo.id || keptText('pushClient') === clientId) return
  const { code } = await postKept('notice/pushclient', { clientId, type: 1 })
  // What it has not taken is sent again when the app next comes to the front.
  if (code === 0) keep('pushClient', clientId)
}

/** Most phones keep no weights: what sends them is loaded with the first. */
export const sendKeptWeights = async () => keptText('unsentWeights') && (await import('./unsentWeights')).resumeWeights()

/**
 * For every way in, when it asks the server. Gives the ending for once the server has accepted the user: it signs him in
 * whole, or not at all when somebody else has signed in meanwhile. The message is said at the home.
 */
export function beginSignIn() {
  const users = useUserinfoStore()
  const { id } = users.userInfo
  void attempt(secureClientId)
  return async (user: LoginRecord, message?: Message) => {
    if (users.userInfo.id === id) await loginSuccess(user, message)
  }
}

export async function loginSuccess(user: LoginRecord, message?: Message) {
  const users = useUserinfoStore()
  // Ends the login of whoever opened the sign-in page by a link.
  $api.SETTOKEN('')
  // The home that follows lies outside every pasture, also when the last login ended within one.
  if (users.currentUseType === 'pasture') users.setCurrentUseType('herdsman')
  useWebsocketStore().WEBSOCKET_SET_FROMRANCHID(0)
  takeLogin(user)
  await new Promise((complete) => uni.switchTab({ url: home, complete }))
  if (message) say(message)
}

function takeLogin(user: LoginRecord) {
  // What an earlier login left must not serve this one, also when its answer lacks a token or the storage is full.
  for (const key of ['userInfo', 'token', 'odooToken', 'pushClient']) uni.removeStorageSync(key)
  useUserinfoStore().setLogin(user)
  $api.SETTOKEN(user.token ?? '')
  $odooApi.SETTOKEN(user.odooToken ?? '')

  void attempt(() => openWsMsg(user))
  void attempt(secureClientId)
  void attempt(() => bindAliasAndTag(String(user.id), user.city ? String(user.city) : ''))
  void attempt(sendKeptWeights)
}

interface Leaving {
  /** Takes this phone off the server's list of those that the user's notifications go to. */
  tellServer?: boolean
  unbindAlias?: boolean
  /** Says on the login page why the user is there. */
  message?: Message
  /** How long the page of now stays, for its last message to be read. */
  pause?: number
}

/** A phone that still prepares another page drops the call without a word: it is made again once that page is there. */
function showLogin() {
  return new Promise<void>((there) => {
    let from = topPage()
    const end = () => (clearInterval(looking), there())
    const call = () => uni.reLaunch({ url: loginPage, complete: end })
    const looking = setInterval(() => {
      const top = topPage()
      if (`/${top?.route}` === loginPage) return end()
      // A start calls before its first page is there, and is heard.
      if (from && top !== from) call()
      from = top
    }, 3000)
    call()
  })
}

let leaving: Promise<void> | undefined

/** The one way out. It ends on the login page whatever fails, and runs once however many ask for it at once. */
export function signOut(how: Leaving = {}): Promise<void> {
  leaving = leaving ?? leave(how).finally(() => (leaving = undefined))
  return leaving
}

async function leave({ tellServer, unbindAlias: unbind, message, pause }: Leaving) {
  const users = useUserinfoStore()
  const { id } = users.userInfo
  void attempt(endAsking)
  if (tellServer) {
    // He has seen what a link led him to.
    users.setArgsStatus(false)
    const forgetting = $api.DELETE('notice/pushclient').catch(reported)
    telling = telling.then(() => forgetting)
  }
  void attempt(() => $api.SETTOKEN(''))
  void attempt(() => $odooApi.SETTOKEN(''))
  void attempt(() => users.logout())
  void attempt(() => useWebsocketStore().WEBSOCKET_CLOSE())
  if (unbind && id) void attempt(() => unbindAlias(String(id)))
  if (pause) await new Promise((passed) => setTimeout(passed, pause))
  // A page that is still on its way would come to lie over the login page.
  await allBuilt()
  await showLogin()
  if (message) say(message, 2000)
}

/** The login that the server has taken since the app began, by the number of those that had ended before */
let taken = -1
export const isLoginTaken = () => taken === loginsEnded()

/** Renewals of tokens that are under way, by their logins */
const refreshing = new Map<number, Promise<void>>()

/** Renews the login's token, once however many ask for it at once: the first renewal ends the old token. */
export function refreshLogin(): Promise<void> {
  const login = loginsEnded()
  const renewal = refreshing.get(login) ?? refresh().finally(() => refreshing.delete(login))
  refreshing.set(login, renewal)
  return renewal
}

/** A refusal that brings a result ends the login; any other failure changes nothing. */
async function refresh() {
  const token = $url.adminToken
  if (!token) return signOut()
  const answer = await $api.POST<{ token?: string }>('user/auth/refresh/token').catch(() => undefined)
  // The answer may come when the user has left, or when somebody else has signed in.
  if (!answer?.result || token !== $url.adminToken) return
  if (answer.code === 0) {
    taken = loginsEnded()
    useUserinfoStore().setRefreshedToken(answer.result.token ?? '')
  } else await endLogin(answer.msg)
}

const signInAgainPage = '/pages/login/cn/signInAgain'

async function openSignIn() {
  await whileSignedIn(nothingAsked().then(allBuilt))
  if (!getCurrentPages().some(({ route }) => `/${route}` === signInAgainPage)) await open(signInAgainPage)
}

/** A server no longer knows the login. Whoever would lose what he has written signs in over it, as soon as he does something. */
async function endLogin(message: Message, isSilent = false) {
  if (!holdsUnsaved()) return signOut({ message })
  refuseLogin()
  if (!isSilent) await attempt(openSignIn)
}

/** For whoever has signed in over what he writes: he goes on there. His number may have another account by now. */
export async function resumeLogin(user: LoginRecord) {
  if (!sameId(user.id, useUserinfoStore().userInfo.id)) return loginSuccess(user)
  takeLogin(user)
  // He may have gone back meanwhile.
  if (`/${topPage()?.route}` === signInAgainPage) await goBack()
}

/** Ends the login here as soon as a server no longer knows it. */
export function watchLogin() {
  onLoginEnded((isSilent) => endLogin(loginEnded, isSilent))
  onPurchasingLoginEnded((isSilent) => endLogin(pleaseSignIn, isSilent))
  onKickedOut(async () => {
    await signOut({ unbindAlias: true })
    await ask(texts.kickedOut, texts.kickedOutTitle, { no: false })
  })
}
