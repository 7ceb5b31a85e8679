/*
 * Runs signing in, signing out and refreshing against a real local server, with only push, the
 * back button and the chat socket replaced. Each test resets the server's data, the stores, the
 * storage and the lists of opened pages, toasts and chat addresses. Logins come from answerTo and
 * go through loginSuccess, which sets the tokens, opens the chat and leads home. The tests then
 * compare three places that must agree: the storage, the user store and the tokens that requests
 * use.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { $url, odooConfig } from '@/common/config'
import { bindAliasAndTag, unbindAlias } from '@/platform/push'
import { serve, type Running } from '../../server/serve'
import { opened, stack, storage, toasts } from '../../tests/uni'
import { beginSignIn, loginSuccess, refreshLogin, signOut } from './session'
import { useUserinfoStore, type LoginRecord } from './userinfoStore'
import { useWebsocketStore } from './websocketStore'

vi.mock('@/platform/push', () => ({ bindAliasAndTag: vi.fn(), unbindAlias: vi.fn(), pushClientId: () => 'phone' }))
vi.mock('@/platform/backButton', () => ({ closeQuestion() {}, allowSwipeBack() {} }))

let server: Running
// One server serves the whole file, and the app's addresses are pointed at it before the first
// test.
beforeAll(async () => {
  server = await serve()
  $url.url_config = `${server.url}/api/`
  $url.websocketUrl = 'ws://chat/chat?'
})
afterAll(() => server.close())

const chats: string[] = []
const post = (path: string, fields: object) =>
  fetch(server.url + path, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(fields),
  })

/**
 * Fetches a login record from the server without signing the app in, so a test can hold several
 * users' answers and choose when each is used.
 */
async function answerTo(mobile: string): Promise<LoginRecord> {
  const response = await post('/api/user/auth/mobile/login', { mobile, password: 'lanxi123', system: 'lanxi' })
  return ((await response.json()) as { result: LoginRecord }).result
}

beforeEach(async () => {
  await post('/local/reset', {})
  setActivePinia(createPinia())
  storage.clear()
  vi.clearAllMocks()
  opened.length = toasts.length = chats.length = 0
  const socket = { onOpen() {}, onClose() {}, onError() {}, onMessage() {}, close() {}, send() {}, readyState: 1 }
  // Notes the address of each chat that is opened and connects to nothing.
  Object.assign(uni, { connectSocket: ({ url }: { url: string }) => (chats.push(url), socket) })
})

it('leaves nothing of one user to the next on the same phone', async () => {
  const [users, chat] = [useUserinfoStore(), useWebsocketStore()]
  const [first, second] = [await answerTo('13800000001'), await answerTo('13800000002')]
  storage.set('clientid', 'phone')
  storage.set('search_cache_cn', ['绵羊'])
  await loginSuccess(first)
  expect(bindAliasAndTag).toHaveBeenCalledWith(String(first.id), expect.anything())
  expect(chats).toEqual([`ws://chat/chat?client=lanxi&clientId=phone&token=${first.token}`])
  expect([$url.adminToken, odooConfig.token]).toEqual([first.token, first.odooToken])

  // The update brings no tokens, and the ones from the login must survive it.
  users.updateUserInfo({ id: first.id, nickname: '巴雅尔' })
  expect([users.userInfo.token, users.userInfo.odooToken]).toEqual([first.token, first.odooToken])

  users.setSystemLanguage('cn')
  users.setUserCurrentRole({ userType: 'villageAdmin' })
  users.setPasture({ id: 7, createUid: first.id })
  users.setCurrentUseType('pasture')
  chat.WEBSOCKET_SET_FROMRANCHID(7)
  chat.SET_CURRENTSTOREID({ status: 0, currentStoreId: 9, storeName: '其其格' })

  await signOut({ tellServer: true, unbindAlias: true })
  expect(unbindAlias).toHaveBeenCalledWith(String(first.id))
  // Signing out empties memory as well as storage; a token left in either could still be sent for
  // the next user.
  expect([$url.adminToken, odooConfig.token, users.userInfo]).toEqual(['', '', {}])
  expect(['token', 'odooToken', 'userInfo'].filter((key) => storage.has(key))).toEqual([])

  // Back again he is himself as before, only outside the pasture.
  await loginSuccess(await answerTo('13800000001'))
  expect([users.userCurrentRole.userType, users.pasture.id]).toEqual(['villageAdmin', 7])
  expect([users.currentUseType, chat.fromRanchId]).toEqual(['herdsman', 0])
  await signOut()

  // Without an odooToken of her own, the second user must end up with none rather than inherit the
  // first one's.
  await loginSuccess({ ...second, odooToken: undefined })
  expect([$url.adminToken, odooConfig.token, storage.has('odooToken')]).toEqual([second.token, '', false])
  expect([users.userCurrentRole, users.pasture, users.currentUseType, chat.fromRanchId]).toEqual([{}, {}, '', 0])
  expect([chat.message, storage.get('systemLanguage'), storage.has('search_cache_cn')]).toEqual([{}, 'cn', false])
  // The first user's chats stay on the phone under a key with his id, out of the second user's
  // sight.
  expect(storage.get(`localMsgList${first.id}`)).toContain('其其格')
  const [home, login] = ['/pages/tabBar/home', '/pages/login/cn/login']
  expect(opened).toEqual([home, login, home, login, home])
})

it('sends what its user has weighed without a network as soon as he is back', async () => {
  const [owner, member] = [await answerTo('13800000001'), await answerTo('13800000002')]
  const [sheep] = server.local.world.registry.of(1).animals.values()
  // A weight of 41 that the owner entered offline, marked with his id.
  storage.set('unsentWeights', JSON.stringify([{ user: owner.id, animal: sheep!.id, code: sheep!.code, weight: 41, time: Date.now() }]))
  // Someone else's sign-in must neither send nor drop the weight.
  await loginSuccess(member)
  await signOut()
  expect(storage.has('unsentWeights')).toBe(true)
  await loginSuccess(owner)
  // The sending runs on after loginSuccess has returned, so the test waits for the entry to
  // vanish.
  await vi.waitFor(() => expect(storage.has('unsentWeights')).toBe(false), 10_000)
  expect(sheep!.weight).toBe(41)
})

it('signs nobody in over a user who was faster', async () => {
  const [slow, fast] = [await answerTo('13800000001'), await answerTo('13800000002')]
  // Started before the faster login, so by the time it finishes somebody else is signed in.
  const finish = beginSignIn()
  await loginSuccess(fast)
  await finish(slow, '绑定成功!')
  expect([$url.adminToken, useUserinfoStore().userInfo.id, storage.get('token')]).toEqual([fast.token, fast.id, fast.token])
  // The late sign-in leaves no trace: one chat, one way home and no toast.
  expect([chats.length, opened, toasts]).toEqual([1, ['/pages/tabBar/home'], []])
})

it('keeps a login that finds the storage full while the app runs', async () => {
  const [user, { setStorageSync }] = [await answerTo('13800000001'), uni]
  // An older login that the failing writes cannot replace. Reading the storage again must not
  // bring user 2 back.
  storage.set('userInfo', '{"id":2}')
  uni.setStorageSync = () => {
    throw new Error('full')
  }
  await loginSuccess(user)
  uni.setStorageSync = setStorageSync
  useUserinfoStore().getStorageUserInfoAndToken()
  expect([$url.adminToken, odooConfig.token]).toEqual([user.token, user.odooToken])
  expect(useUserinfoStore().userInfo.id).toBe(user.id)
})

it('signs out once for many who ask, and to the end when a step fails', async () => {
  const user = await answerTo('13800000001')
  await loginSuccess(user)
  // Makes one step of signing out throw, to show that the steps after it still run.
  vi.mocked(unbindAlias).mockImplementation(() => {
    throw new Error('no push service')
  })
  const warned = vi.spyOn(console, 'warn').mockImplementation(() => {})
  // The three calls share one sign-out: the login page opens once and the failed step warns once.
  await Promise.all([signOut({ unbindAlias: true }), signOut(), signOut()])
  expect(opened).toEqual(['/pages/tabBar/home', '/pages/login/cn/login'])
  expect(warned).toHaveBeenCalledOnce()
})

it('reaches the login page also on a phone that was busy with another page', async () => {
  await loginSuccess(await answerTo('13800000001'))
  vi.useFakeTimers()
  // The phone swallows the first call without an error; a second one goes through.
  vi.spyOn(uni, 'reLaunch').mockImplementationOnce(() => {})
  stack.push({ $: {} })
  // Not awaited, since it can end only after the fake clock has moved on.
  const leaving = signOut()
  // As long as that page has not come, the call may still be under way.
  await vi.advanceTimersByTimeAsync(9000)
  expect(opened).toEqual(['/pages/tabBar/home'])
  // The other page has arrived without the login page, which proves the first call lost, so it is
  // made again within these 3 seconds.
  stack.push({ $: {} })
  await vi.advanceTimersByTimeAsync(3000)
  vi.useRealTimers()
  await leaving
  // beforeEach does not empty the stack, so the pages are taken off here.
  stack.length = 0
  expect(opened).toEqual(['/pages/tabBar/home', '/pages/login/cn/login'])
})

const refreshed = { body: '{"code":0,"msg":"ok","result":{"token":"new"}}' }

// Only the 401 with its empty result ends the login. A refusal without a result, silence and a
// broken server leave the old token in use, so a bad connection signs nobody out. "old" stands for
// the token that the login has just brought, and a row without "stored" expects none.
it.each([
  { server: 'gives a new token', fails: refreshed, stored: 'new', stays: true },
  { server: 'refuses', fails: { body: '{"code":401,"msg":"已过期","result":{}}' }, stays: false, says: ['已过期'] },
  { server: 'refuses without a result', fails: { code: 500, msg: '忙' }, stored: 'old', stays: true },
  { server: 'does not answer', fails: { silent: true }, stored: 'old', stays: true },
  { server: 'is broken', fails: { status: 500 }, stored: 'old', stays: true, says: ['服务器错误, 请稍后再试'] },
])('refreshes the login when the server $server', async ({ fails, stored, stays, says = [] }) => {
  await loginSuccess(await answerTo('13800000001'))
  const users = useUserinfoStore()
  const token = users.userInfo.token
  // Set after the login, so that the failure meets the refresh.
  await post('/local/fail', { path: 'user/auth/refresh/token', ...fails })
  await refreshLogin()
  expect(storage.get('token')).toBe(stored === 'old' ? token : stored)
  expect(users.userInfo.token).toBe(stored === 'old' ? token : stored)
  expect($url.adminToken).toBe(!stays ? '' : stored === 'old' ? token : stored)
  expect(opened.includes('/pages/login/cn/login')).toBe(!stays)
  expect(toasts).toEqual(says)
})

it('keeps a late answer to the token of somebody who has left from the next user', async () => {
  await loginSuccess(await answerTo('13800000001'))
  // Fetched beforehand, so that the change of users takes less time than the delayed answer.
  const next = await answerTo('13800000002')
  await post('/local/fail', { path: 'user/auth/refresh/token', ...refreshed, delay: 100 })
  const refreshing = refreshLogin()
  await signOut()
  await loginSuccess(next)
  // Waits for the first user's late answer to arrive; only then does the check mean anything.
  await refreshing
  expect([storage.get('token'), useUserinfoStore().userInfo.token]).toEqual([next.token, next.token])
})
