import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { $api } from '@/common/client/request'
import { $url } from '@/common/config'
import { systemLanguage } from '@/common/language'
import { startAgain } from '@/platform/entry'
import { storage } from '../../tests/uni'
import { launch, prepare, show } from './lifecycle'
import { useUserinfoStore } from './userinfoStore'

vi.mock('@/platform/entry', () => ({
  beginAt() {},
  beginsAt: () => false,
  askBeforeReload() {},
  leadFromUnknownTo() {},
  startAgain: vi.fn(),
}))
vi.mock('@/platform/backButton', () => ({ askPagesBeforeBack() {}, allowSwipeBack() {} }))
vi.mock('@/platform/otherTabs', () => ({ hearOtherTabs: (hear: typeof hearTab) => void (hearTab = hear) }))
vi.mock('@/platform/push', () => ({ resetBadges() {}, listenToPush() {}, pushClientId: () => '' }))
vi.mock('@/platform/system', () => ({ systemName: () => 'browser', launchArguments: () => '', lockPortrait() {}, closeSplash() {} }))

let hearTab = (_key: string) => {}
const region = (id: number) => ({ id, level: 3, name: '', nameMn: '', path: '' })

beforeEach(() => {
  setActivePinia(createPinia())
  storage.clear()
  for (const [key, value] of Object.entries({ userInfo: '{"id":1}', token: 'a', pasture: '{"id":7}', homeLocation: '{"id":3}' }))
    storage.set(key, value)
  prepare()
})

it('stays with the login, the pasture, the region and the language of now, whatever the phone has kept', () => {
  const users = useUserinfoStore()
  expect(users.pasture.id).toBe(7)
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
  expect([$url.adminToken, users.pasture.id, users.homeLocation?.id, systemLanguage.value]).toEqual(['new', 8, 4, 'mn'])
  expect(startAgain).not.toHaveBeenCalled()
})

it('takes up the token that another tab has renewed', () => {
  storage.set('token', 'b')
  show()
  expect($url.adminToken).toBe('b')
})

it('tells the server at each start who gets the notifications, until it has taken it', async () => {
  storage.set('clientid', 'phone')
  // There is no chat here.
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const post = vi.spyOn($api, 'POST').mockResolvedValueOnce({ code: 500, msg: '' }).mockResolvedValue({ code: 0, msg: '' })
  for (const times of [1, 2, 2]) {
    launch()
    await Promise.resolve()
    expect(post).toHaveBeenCalledTimes(times)
  }
  expect(post).toHaveBeenLastCalledWith('notice/pushclient', { clientId: 'phone', type: 1 }, 'JSON')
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
  vi.useFakeTimers()
  vi.mocked(startAgain).mockClear()
  for (const [key, value] of Object.entries(kept)) storage.set(key, value)
  hearTab('token')
  vi.advanceTimersByTime(1000)
  expect(startAgain).toHaveBeenCalledTimes(times)
  vi.useRealTimers()
})
