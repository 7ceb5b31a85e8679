/*
 * Plays the start of the app and its return to the front against a mocked platform, with other
 * tabs imitated by writing to storage directly. Before each test a fresh Pinia and a filled
 * storage are set up, and prepare reads user 1 with token "a" into memory. The tests then change
 * what is kept, call show or the listener that prepare registered, and look at which token holds
 * and whether startAgain was called. The file itself clears the calls of startAgain only in the
 * last test.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { $url } from '@/common/config'
import { systemLanguage } from '@/common/language'
import { startAgain } from '@/platform/entry'
import { storage } from '../../tests/uni'
import { prepare, show } from './lifecycle'
import { loginSuccess } from './session'
import { useUserinfoStore } from './userinfoStore'

vi.mock('@/platform/entry', () => ({
  beginAt() {},
  beginsAt: () => false,
  askBeforeReload() {},
  leadFromUnknownTo() {},
  startAgain: vi.fn(),
}))
vi.mock('@/platform/backButton', () => ({ askPagesBeforeBack() {}, allowSwipeBack() {} }))
// Catches the listener that prepare hands over, so that a test can speak as another tab through
// hearTab.
vi.mock('@/platform/otherTabs', () => ({ hearOtherTabs: (hear: typeof hearTab) => void (hearTab = hear) }))
vi.mock('@/platform/push', () => ({ resetBadges() {}, bindAliasAndTag() {}, listenToPush() {}, pushClientId: () => '' }))
vi.mock('@/platform/system', () => ({ systemName: () => 'browser', launchArguments: () => '', lockPortrait() {}, closeSplash() {} }))

let hearTab = (_key: string) => {}
const region = (id: number) => ({ id, level: 3, name: '', nameMn: '', path: '' })

beforeEach(() => {
  setActivePinia(createPinia())
  storage.clear()
  for (const [key, value] of Object.entries({ userInfo: '{"id":1}', token: 'a', pasture: '{"id":7}', homeLocation: '{"id":3}' }))
    storage.set(key, value)
  // Comes after the storage is filled, because prepare reads the kept values back into the stores.
  prepare()
})

it('stays with the login, the pasture, the region and the language of now, whatever the phone has kept', () => {
  const users = useUserinfoStore()
  expect(users.pasture.id).toBe(7)
  // With each write failing, the storage still holds token "a", pasture 7 and region 3 while the
  // setters run.
  const write = vi.spyOn(uni, 'setStorageSync').mockImplementation(() => {
    throw new Error('full')
  })
  users.setRefreshedToken('new')
  users.setPasture({ id: 8 })
  users.setHomeLocation(region(4))
  users.setSystemLanguage('mn')
  write.mockRestore()
  storage.set('systemLanguage', 'cn')
  show()
  // show takes the token through keptText, so "new" here proves that the failed write does not
  // bring "a" back.
  expect([$url.adminToken, users.pasture.id, users.homeLocation?.id, systemLanguage.value]).toEqual(['new', 8, 4, 'mn'])
  expect(startAgain).not.toHaveBeenCalled()
})

it('takes up the token that another tab has renewed', () => {
  // The kept user is still 1, so takeToken accepts the new token.
  storage.set('token', 'b')
  show()
  expect($url.adminToken).toBe('b')
})

it('tells the server whenever the app comes to the front who gets the notifications, until it has taken that', async () => {
  storage.set('clientid', 'phone')
  // Holds each request open until the test answers it, to decide what happens while one is under
  // way.
  const told: { token: string; answer(code: number): void }[] = []
  const { request } = uni
  const socket = { onOpen() {}, onClose() {}, onError() {}, onMessage() {}, close() {}, send() {}, readyState: 1 }
  Object.assign(uni, {
    connectSocket: () => socket,
    request({ url, header, data, success }: { url: string; header: { token: string }; data: object; success(answer: object): void }) {
      if (!url.endsWith('notice/pushclient')) return
      expect(data).toMatchObject({ clientId: 'phone', type: 1 })
      told.push({ token: header.token, answer: (code) => success({ statusCode: 200, data: { code } }) })
    },
  })
  const heard = () => told.map(({ token }) => token)
  const later = () => new Promise((there) => setTimeout(there))
  // Shows twice in a row, so a second request for the same return would be noticed.
  async function returns() {
    show()
    show()
    await later()
  }
  await returns()
  // The next one signs in before the server has answered to the one before him: what it hears last counts.
  await loginSuccess({ id: 2, token: 'b' })
  await later()
  expect(heard()).toEqual(['a'])
  told[0]!.answer(0)
  await later()
  expect(heard()).toEqual(['a', 'b'])
  // A refusal does not count as taken: the next return tells "b" again, and only code 0 ends it.
  told[1]!.answer(500)
  await later()
  await returns()
  expect(heard()).toEqual(['a', 'b', 'b'])
  told[2]!.answer(0)
  await returns()
  expect(heard()).toEqual(['a', 'b', 'b'])
  uni.request = request
})

it('begins anew when somebody else has signed in in another tab', () => {
  storage.set('userInfo', '{"id":2}')
  show()
  expect(startAgain).toHaveBeenCalledOnce()
})

it.each([
  ['has renewed the login', { token: 'b' }, 0],
  ['has signed the user out', { token: '', userInfo: '' }, 1],
])('begins anew when another tab %s: %s, %i times', (_, kept, times) => {
  // Needed before hearTab, since followLogin sets its timer of 1000 ms at that moment.
  vi.useFakeTimers()
  vi.mocked(startAgain).mockClear()
  for (const [key, value] of Object.entries(kept)) storage.set(key, value)
  hearTab('token')
  vi.advanceTimersByTime(1000)
  expect(startAgain).toHaveBeenCalledTimes(times)
  vi.useRealTimers()
})
