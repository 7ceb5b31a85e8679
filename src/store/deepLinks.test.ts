/*
 * These tests follow a link from outside through the real session and link code, with the
 * platform, the websocket store and the server replaced. A test sets `link` and `login`, calls
 * `openLaunchLink` and then reads `opened`, `toasts` and `asked`. The link is held in the user
 * store until the server has taken the login or some seconds have passed, and it stays there for
 * the next login if this one ends. Calls of `attempt(openWaiting)` play the part of the home page.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { setToken } from '@/common/client/request'
import { ask } from '@/common/page/messages'
import { opened, storage, toasts } from '../../tests/uni'
import { openLaunchLink, openWaiting } from './deepLinks'
import { attempt, loginSuccess, signOut, watchLogin } from './session'

let link = ''
// Vitest lifts `vi.mock` above the imports, so `link` may be read only when the function is
// called, not while the mock is made.
vi.mock('@/platform/system', () => ({ launchArguments: () => link }))

vi.mock('@/platform/push', () => ({ bindAliasAndTag() {}, pushClientId: () => 'phone' }))
vi.mock('@/platform/backButton', () => ({ closeQuestion() {}, allowSwipeBack() {} }))
// Whatever is read from this store is a function that does nothing. That includes `then`, so
// awaiting the store itself would never end.
vi.mock('./websocketStore', () => ({ onKickedOut() {}, useWebsocketStore: () => new Proxy({}, { get: () => () => {} }) }))

type Answer = { statusCode: number; data: unknown }
const taken: Answer = { statusCode: 200, data: { code: 0, result: { id: 1, token: 'token' } } }
const busy: Answer = { statusCode: 200, data: { code: 500, msg: '忙' } }
/**
 * A login can be refused in two shapes: here inside an answer with status 200, below by the status
 * itself.
 */
const renewedNoMore: Answer = { statusCode: 200, data: { code: 401, msg: '已失效', result: {} } }
const unknown: Answer = { statusCode: 401, data: 'unknown token' }
/** How the server answers to the login: as its token is renewed, after so many milliseconds, and from then on */
let login: { renewal: Answer; after?: number; then: Answer }

const asked: unknown[] = []
/**
 * `follow` names the page under `cn`; `openIn` turns it into that of the link's language.
 */
const detail = '/pages/herdsman/mn/home/detail'

beforeEach(() => {
  setActivePinia(createPinia())
  storage.clear()
  setToken('')
  // The empty token before it makes this a change even if the last test left the same text.
  setToken('token')
  login = { renewal: taken, then: taken }
  // The arrays are emptied in place, because the fakes go on writing into these same ones.
  opened.length = toasts.length = asked.length = 0
  Object.assign(uni, {
    request({ url, data, success }: { url: string; data: { code: string }; success(answer: object): void }) {
      // The delay is fixed when the renewal is asked for, but the answer is read from `login` only
      // when it is given.
      if (url.endsWith('refresh/token')) return void setTimeout(() => success(login.renewal), login.after)
      if (!url.includes('qrcode')) return success(login.then)
      asked.push([url.split('/api/')[1], data.code])
      const known = data.code === 'good'
      success({ statusCode: 200, data: known ? { code: 0, result: { id: 5 } } : { code: 500, msg: '二维码无效' } })
    },
  })
})

afterEach(() => void vi.useRealTimers())

// A link needs exactly three parts, a known language and, for a post, a number of digits only. A
// person's code is not checked here but goes to the server whole: 'good&id=1' is asked as one code
// and refused, and the refusal is shown.
it.each([
  { path: 'release/123/mn', opens: [`${detail}?id=123`] },
  { path: 'release/1&a=2#x?/mn', opens: [] },
  { path: 'release/1/mn/../../login', opens: [] },
  { path: 'release/1/..', opens: [] },
  { path: 'release/1', opens: [] },
  { path: 'release//cn', opens: [] },
  { path: 'order/1/cn', opens: [] },
  { path: 'herdsman/good/cn', opens: ['/pages/herdsman/cn/home/businessInformation?userId=5'], asks: 'good' },
  { path: 'herdsman/good&id=1/cn', opens: [], asks: 'good&id=1', says: ['二维码无效'] },
])('follows the link $path', async ({ path, opens, asks, says = [] }) => {
  link = `lanxi://qrcode/${path}`
  openLaunchLink()
  await vi.waitFor(() => expect([opened, toasts]).toEqual([opens, says]))
  expect(asked).toEqual(asks ? [['user/qrcode/user/code', asks]] : [])
})

it('opens no person over a question that came while he was looked up', async () => {
  const { request } = uni
  let answer = (_: { confirm: boolean }) => {}
  const showModal = ({ success }: { success: typeof answer }) => (answer = success)
  // The question appears while the lookup is on its way. `request` was taken out before the
  // replacement, otherwise this would call itself.
  const late = (how: UniApp.RequestOptions) => (how.url.includes('qrcode') && void ask('?'), request(how))
  Object.assign(uni, { showModal, request: late })
  link = 'lanxi://qrcode/herdsman/good/cn'
  openLaunchLink()
  await vi.waitFor(() => expect(asked).toHaveLength(1))
  // Lets the answered lookup run on as far as it can, which is up to the open question.
  await new Promise((passed) => setTimeout(passed))
  expect(opened).toEqual([])
  answer({ confirm: true })
  await vi.waitFor(() => expect(opened).toHaveLength(1))
})

const post = `${detail}?id=123`
const signInPage = '/pages/login/cn/login'
const home = '/pages/tabBar/home'

it('follows a link once, and after the login when it came before it', async () => {
  link = 'lanxi://qrcode/release/123/mn'
  setToken('')
  openLaunchLink()
  openLaunchLink()
  // Without a token the link stays in the store. The second call stops earlier, as its path is the
  // one already noted.
  expect(opened).toEqual([])
  setToken('token')
  void attempt(openWaiting)
  // Both calls wait for the same link, but the first to go on notes under which login it was
  // opened, and the other then stops.
  void attempt(openWaiting)
  openLaunchLink()
  await vi.waitFor(() => expect(opened).toEqual([post]))
})

// By default the next login finds only the home, because the link is done with. Where the login
// has ended, the link is still held and opens after the home.
it.each([
  { server: 'takes the login', opens: [post] },
  { server: 'takes it late', how: { after: 9000 }, opens: [post] },
  { server: 'is busy', how: { renewal: busy, then: busy }, opens: [post] },
  { server: 'has ended the login', how: { renewal: renewedNoMore, then: unknown }, opens: [signInPage], next: [home, post] },
  {
    server: 'says late that it has ended',
    how: { renewal: renewedNoMore, after: 9000, then: busy },
    opens: [post, signInPage],
    next: [home, post],
  },
])('follows a link once the server has taken the login, or after some seconds: it $server', async ({ how, opens, next = [home] }) => {
  vi.useFakeTimers()
  watchLogin()
  Object.assign(login, how)
  link = 'lanxi://qrcode/release/123/mn'
  openLaunchLink()
  // The home of the same start, which opens what had to wait.
  void attempt(openWaiting)
  await vi.advanceTimersByTimeAsync(3000)
  // Three seconds are less than the four that the link waits for a silent server. With an answer
  // after nine seconds nothing is open yet; a quick one, even 'busy', has already decided.
  expect(opened).toEqual(how?.after ? [] : opens)
  // Long enough for the late answer at nine seconds and the four seconds after it, when a link
  // that held is let go.
  await vi.advanceTimersByTimeAsync(60_000)
  expect(opened.splice(0)).toEqual(opens)

  login = { renewal: taken, then: taken }
  await signOut()
  // Pages opened by signing out do not count; from here only the next login does.
  opened.length = 0
  await loginSuccess({ id: 2, token: 'next' })
  void attempt(openWaiting)
  await vi.advanceTimersByTimeAsync(100)
  expect(opened).toEqual(next)
})

it('opens a link at once while the app runs, and once more for the next login if this one proves to have ended', async () => {
  watchLogin()
  link = 'lanxi://qrcode/release/1/mn'
  openLaunchLink()
  await vi.waitFor(() => expect(opened.splice(0)).toEqual([`${detail}?id=1`]))
  // Gives the first link's renewal time to finish before the server changes its answers.
  await new Promise((passed) => setTimeout(passed))
  Object.assign(login, { renewal: unknown, after: 50 })
  link = 'lanxi://qrcode/release/123/mn'
  openLaunchLink()
  // The login was already taken, so the post opens without waiting; the refusal comes 50
  // milliseconds later and leads to the login page.
  await vi.waitFor(() => expect(opened.splice(0)).toEqual([post, signInPage]))
  login = { renewal: taken, then: taken }
  await loginSuccess({ id: 1, token: 'next' })
  void attempt(openWaiting)
  // The link was opened under a login that has since ended, so the new one may open it a second
  // time.
  await vi.waitFor(() => expect(opened).toEqual([home, post]))
})
