/*
 * Drives the notification handlers and the question for the right to notify, with the push service
 * and the phone's settings mocked. Each test gets fresh stores and an empty storage, a server that
 * takes every request and a dialog that is confirmed at once, unless it replaces them. Taps and
 * messages go in through the handlers that listenToNotifications registered. What comes out is
 * read from the opened pages, the mock calls and the kept "isTipPush".
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { onChange } from '@/common/client/changes'
import { ask, retire, speakHere, type MessageHost } from '@/common/page/messages'
import { notificationsEnabled, openNotificationSettings } from '@/platform/notificationSettings'
import { listenToPush, showNotification } from '@/platform/push'
import { setToken } from '@/common/client/request'
import { opened, storage } from '../../tests/uni'
import { getPush, listenToNotifications } from './notifications'
import { attempt } from './session'
import { useUserinfoStore } from './userinfoStore'
import { openWaiting } from './deepLinks'

vi.mock('@/platform/push', () => ({ listenToPush: vi.fn(), showNotification: vi.fn() }))
vi.mock('@/platform/notificationSettings', () => ({ notificationsEnabled: vi.fn(), openNotificationSettings: vi.fn() }))

beforeEach(() => {
  setActivePinia(createPinia())
  storage.clear()
  opened.length = 0
  setToken('')
  setToken('token')
  const taken = { statusCode: 200, data: { code: 0, result: { token: 'token' } } }
  Object.assign(uni, {
    request: ({ success }: { success(answer: object): void }) => success(taken),
    showModal: ({ success }: { success(tap: object): void }) => success({ confirm: true }),
  })
  vi.clearAllMocks()
  // Registers after clearAllMocks, which would otherwise wipe the call that phone() looks up.
  listenToNotifications()
})
/**
 * The handlers from the latest registration; calling one plays the phone's part.
 */
const phone = () => vi.mocked(listenToPush).mock.lastCall![0]
/**
 * A timer fires after the pending promise callbacks, so whatever a tap has set going that far is
 * done.
 */
const later = () => new Promise((there) => setTimeout(there))

it('opens the page of a tapped notification for a user who is signed in', async () => {
  const users = useUserinfoStore()
  users.getStorageUserInfoAndToken()
  expect(users.hasLogin).toBe(true)
  phone().click({ type: 'publish' })
  await later()
  // hasLogin alone is not enough: navTo needs a user id to know whom the notification belongs to.
  expect(opened).toEqual([])

  users.setLogin({ id: 1 })
  // "order", "constructor" and a missing type have no page and must open nothing, which leaves two
  // pages for five taps.
  for (const type of ['ranchApply', 'publish', 'order', 'constructor', undefined]) {
    phone().click({ type })
    await later()
  }
  expect(opened).toEqual(['/pages/msg/ranchApplicationList', '/pages/msg/public'])
})

// The tap is bound to user 1. Once the login has ended the page has to wait, and the check by
// sameId then lets it open for 1 but drops it for 2.
it.each([
  { next: 1, opens: ['/pages/msg/public'] },
  { next: 2, opens: [] },
])('keeps a notification for its user when his login has ended, and he or somebody else signs in: $next', async ({ next, opens }) => {
  const users = useUserinfoStore()
  users.setLogin({ id: 1 })
  phone().click({ type: 'publish' })
  setToken('')
  await later()
  users.setLogin({ id: next })
  setToken('next')
  void attempt(openWaiting)
  await new Promise((passed) => setTimeout(passed, 50))
  expect(opened).toEqual(opens)
})

it('opens no page below a question that is about another one', async () => {
  useUserinfoStore().setLogin({ id: 1 })
  let answer!: (tap: object) => void
  // Keeps the dialog's callback instead of confirming, so the question stays open until the test
  // answers.
  Object.assign(uni, { showModal: ({ success }: { success: typeof answer }) => (answer = success) })
  void ask('delete this post?')
  phone().click({ type: 'publish' })
  await later()
  expect(opened).toEqual([])
  answer({ confirm: true })
  await later()
  expect(opened).toEqual(['/pages/msg/public'])
})

it('asks for the right to notify only when a Mongolian question is answered, or its page has gone', async () => {
  const asked: string[] = []
  let end!: (yes: boolean) => void
  // Reads end only when called, so it settles the promise of the round that is running.
  const leave = () => end(true)
  // The first round ends the question by an answer. In the second it is never answered and only
  // its page goes.
  for (const over of [() => end(true), leave]) {
    const ends = new Promise<boolean>((resolve) => (end = resolve))
    const page: MessageHost = {
      lang: 'mn',
      toast() {},
      choose: async () => 0,
      ask: (text) => (asked.push(text), over === leave ? new Promise(() => {}) : ends),
      gone: over === leave ? ends : new Promise(() => {}),
    }
    speakHere(page)
    void ask('delete this post?')
    void getPush()
    await later()
    // getPush is already waiting by now, but its question must not have reached the page.
    expect(asked).toEqual(['delete this post?'])
    over()
    await later()
    // Counts the first question and the one of getPush, and empties the list for the next round.
    expect(asked.splice(0)).toHaveLength(2)
    retire(page)
  }
})

it('shows a notification of its own where the server asks for one', () => {
  const payload = { message: '新公告', extrasparam: { type: 'publish' } }
  // Without the flag nothing is shown, and an order is announced instead even with the flag. Only
  // the third payload reaches showNotification.
  for (const more of [{}, { isCreateNotice: 1, type: 'order' }, { isCreateNotice: 1, type: 'publish' }]) {
    phone().receive({ title: '公告', payload: { ...payload, ...more } })
  }
  expect(vi.mocked(showNotification).mock.calls).toEqual([['公告', '新公告', { type: 'publish' }]])
})

it('has open pages look again after a word of an order', () => {
  const changed: string[] = []
  const forget = onChange((name) => changed.push(name))
  phone().receive({ title: '订单', payload: { isCreateNotice: 1, type: 'order' } })
  forget()
  expect(changed).toEqual(['orders'])
})

it('asks for the right to notify until the user wants to hear no more of it', async () => {
  const answer = (confirm: boolean) =>
    Object.assign(uni, { showModal: ({ success }: { success(tap: object): void }) => success({ confirm }) })
  answer(true)
  await getPush()
  expect(openNotificationSettings).toHaveBeenCalledOnce()
  // A no keeps -1, so the third getPush returns before it asks, although the dialog would now say
  // yes. The settings therefore stay at one opening.
  answer(false)
  await getPush()
  answer(true)
  await getPush()
  expect([vi.mocked(openNotificationSettings).mock.calls.length, storage.get('isTipPush')]).toEqual([1, -1])
  // Once the right is there, 0 replaces the -1, so that getPush would ask again if the right were
  // lost later.
  vi.mocked(notificationsEnabled).mockReturnValue(true)
  await getPush()
  expect(storage.get('isTipPush')).toBe(0)
})

it('asks for it again at the next start when another question has taken its place', async () => {
  // clearAllMocks drops calls but not a set return value, so the true of the test before has to be
  // overruled.
  vi.mocked(notificationsEnabled).mockReturnValue(false)
  Object.assign(uni, { showModal() {} })
  // Not awaited yet: with a dialog that never answers, it ends only when the next question
  // displaces it.
  const asked = getPush()
  await later()
  void ask('delete this post?')
  await asked
  // A displaced question is neither a yes nor a no, so nothing may be kept that would silence the
  // next start.
  expect(storage.get('isTipPush')).toBeUndefined()
})
