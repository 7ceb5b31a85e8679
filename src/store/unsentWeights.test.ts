/*
 * Runs the keeping and later sending of typed weights against a real server started in this
 * process, whose world the tests read and change directly. Being offline is played by pointing the
 * app's base address at a port that is expected not to answer. Before each test the server, the
 * store, the phone's storage and the recorded toasts start anew with user 1 in pasture 1. The
 * module's own variables, such as the weights typed last and the retry pause, live on from test to
 * test.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { onChange } from '@/common/client/changes'
import { setToken } from '@/common/client/request'
import { $url } from '@/common/config'
import type { Animal } from '../../server/livestock/registry'
import { serve, type Running } from '../../server/serve'
import { storage, toasts } from '../../tests/uni'
import { saveWeight, sellWeighed, sendWeights, unsentWeights } from './unsentWeights'
import { useUserinfoStore } from './userinfoStore'

let server: Running
beforeAll(async () => void (server = await serve()))
afterAll(() => server.close())

/**
 * Goes by the server's own address and not by the app's setting, so a test can still plan failures
 * while `network(false)` holds.
 */
const post = (path: string, fields: object) =>
  fetch(server.url + path, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(fields) })
const network = (on: boolean) => ($url.url_config = on ? `${server.url}/api/` : 'http://127.0.0.1:9/')

interface Login {
  id: number
  token: string
}
async function loginOf(mobile: string) {
  const answer = await post('/api/user/auth/mobile/login', { mobile, password: 'lanxi123', system: 'lanxi' })
  return ((await answer.json()) as { result: Login }).result
}
/**
 * The token is emptied first, as in the app's own sign-in: this ends the login before, which
 * `sellWeighed` notices by the count of ended logins.
 */
function signIn({ id, token }: Login) {
  setToken('')
  setToken(token)
  useUserinfoStore().updateUserInfo({ id })
}

beforeEach(async () => {
  await post('/local/reset', {})
  setActivePinia(createPinia())
  storage.clear()
  toasts.length = 0
  network(true)
  signIn(await loginOf('13800000001'))
  useUserinfoStore().setPasture({ id: 1 })
})

/**
 * These are the server's own objects and no copies: `animal.weight` shows at once what the server
 * holds, and passing one to `saveWeight` gives its present weight as the one the user saw.
 */
const sheep = () => Array.from(server.local.world.registry.of(1).animals.values()).filter(({ weight }) => weight)

it('sends what was typed without a network, and tells when somebody has weighed the animal since', async () => {
  const [first, second, gone] = sheep() as [Animal, Animal, Animal]
  network(false)
  for (const [at, one] of [first, second, gone].entries()) expect(await saveWeight(one, 41 + at)).toMatchObject({ code: 0, result: true })
  expect([unsentWeights().get(first.id), unsentWeights().get(second.id)]).toEqual([41, 42])

  // The weighing at 60 has to be dated after the typed 42, as `deliver` sends a weight whenever
  // the last weighing is older than it.
  await new Promise((passed) => setTimeout(passed, 1100))
  server.local.world.lifeRecords.weigh(second, 60)
  server.local.world.registry.delete(gone)
  const loads = vi.fn()
  const forget = onChange(loads)
  // Nobody tells that a weak line carries again: it is tried.
  network(true)
  // No test code starts the sending: the timer of `sendLater` does, 3 seconds after the first
  // weight was kept. The storage empties only when the messages were answered too, since `tell`
  // forgets a weight after it was read.
  await vi.waitFor(() => expect(storage.has('unsentWeights')).toBe(false), 6000)
  expect([first.weight, second.weight]).toEqual([41, 60])
  // One run settles three animals but announces them together at its end, so lists load once.
  expect(loads).toHaveBeenCalledTimes(1)
  forget()
  expect(toasts.join()).toContain(`编号${second.code}以后来称得的60kg为准，不是42kg`)
  await vi.waitFor(() => expect(toasts.join()).toContain(`编号${gone.code}的体重43kg未能保存`), 6000)
}, 15000)

it('keeps a refused weight until its user has read that it was not saved', async () => {
  const [gone] = sheep() as [Animal]
  network(false)
  await saveWeight(gone, 43)
  server.local.world.registry.delete(gone)
  network(true)
  const read: ((tap: object) => void)[] = []
  // The box stays open until the test calls the stored `success`, which gives it time to look at
  // the state between telling and reading.
  const box = vi.spyOn(uni, 'showModal').mockImplementation((({ success }: { success(tap: object): void }) => read.push(success)) as never)
  // The second run must not open another box: `own` leaves out what is in `unread`, so the weight
  // is still stored but no longer waits.
  for (const _ of ['twice', 'told once']) await sendWeights()
  await vi.waitFor(() => expect(read).toHaveLength(1))
  expect([storage.has('unsentWeights'), unsentWeights().size]).toEqual([true, 0])
  read[0]!({ confirm: true })
  await vi.waitFor(() => expect(storage.has('unsentWeights')).toBe(false))
  box.mockRestore()
})

it('tells who was removed from the pasture that his weights were not saved', async () => {
  signIn(await loginOf('13800000002'))
  const [animal] = sheep() as [Animal]
  network(false)
  await saveWeight(animal, 43)
  const { members } = server.local.world.pastures
  // The phone hears nothing of this. It finds out when the reading of the last weighing is refused
  // and pasture 1 is missing from the user's workplaces; without that second check the weight
  // would go on waiting.
  members.splice(
    members.findIndex(({ ranchId, userId }) => ranchId === 1 && userId === 2),
    1,
  )
  network(true)
  void sendWeights()
  await vi.waitFor(() => expect(toasts.join()).toContain(`编号${animal.code}的体重43kg未能保存：没有权限`), 10_000)
  expect(animal.weight).not.toBe(43)
}, 15_000)

it('sends the others when the server fails on one, and that one later', async () => {
  const [first, second] = sheep() as [Animal, Animal]
  network(false)
  await saveWeight(first, 51)
  await saveWeight(second, 52)
  network(true)
  // The failure is spent on one request: the same PUT gets through below without being planned
  // anew.
  await post('/local/fail', { path: `livestock/livestock/${first.id}`, method: 'PUT', status: 500 })
  await sendWeights()
  expect([first.weight === 51, second.weight, unsentWeights().get(first.id), toasts]).toEqual([false, 52, 51, []])
  // The first animal goes out by the timer, whose pause doubles from 3 seconds with each try it
  // schedules, so the limit leaves room for more than one.
  await vi.waitFor(() => expect([first.weight, storage.has('unsentWeights')]).toEqual([51, false]), 12000)
}, 15000)

it('lets a weight wait while nobody tells when its animal was weighed last, and sends the others', async () => {
  const [first, gone, third] = sheep() as [Animal, Animal, Animal]
  network(false)
  for (const [at, one] of [first, gone, third].entries()) await saveWeight(one, 61 + at)
  server.local.world.lifeRecords.weigh(first, 70)
  server.local.world.registry.delete(gone)
  // This meets the reading for the oldest weight, 61. Its user still belongs to the pasture, so
  // the refusal says nothing about the weight and `deliver` lets it wait, while the run goes on to
  // the other two.
  await post('/local/fail', { path: 'livestock/livestockdata/rate', code: 500, msg: '系统繁忙' })
  network(true)
  await vi.waitFor(async () => {
    // Returns at once when the timer's run is already under way; the check then fails and
    // `waitFor` comes round again.
    await sendWeights()
    expect(storage.has('unsentWeights')).toBe(false)
  }, 15_000)
  expect([first.weight, third.weight]).toEqual([70, 63])
  await vi.waitFor(() => expect(toasts.join()).toContain(`编号${gone.code}的体重62kg未能保存：牲畜不存在`), 15_000)
}, 40_000)

it('holds nobody for a weight that it has kept, and sends it with what is kept meanwhile unless somebody was faster', async () => {
  const [first, second] = sheep() as [Animal, Animal]
  await post('/local/fail', { path: `livestock/livestock/${first.id}`, method: 'PUT', delay: 10_000, silent: true })
  await post('/local/fail', { path: `livestock/livestock/${second.id}`, method: 'PUT', silent: true })
  const begun = Date.now()
  expect(await saveWeight(first, 41)).toMatchObject({ code: 0, result: true })
  // `isAnswered` gives up after 5 seconds, while the planned delay is 10: the limit lies between
  // them and shows that the user did not wait for the answer.
  expect(Date.now() - begun).toBeLessThan(9000)
  void sendWeights()
  expect(await saveWeight(second, 42)).toMatchObject({ code: 0, result: true })
  server.local.world.lifeRecords.weigh(first, 60)
  await vi.waitFor(() => expect(storage.has('unsentWeights')).toBe(false), 25_000)
  // The 60 was weighed after 41 was typed and is neither 41 nor a weight its user had seen, so it
  // stands.
  expect([first.weight, second.weight]).toEqual([60, 42])
}, 40_000)

it.each([
  { failure: { status: 500 }, waits: true },
  { failure: { code: 500, msg: '系统繁忙' }, waits: false },
])(
  'sends nothing that was corrected: what the server fails on waits, a refusal ends both weights: $failure',
  async ({ failure, waits }) => {
    // `animal` has a 450 waiting when 45 is typed, `other` has nothing. Either way 450 may never
    // reach the server, as `saveWeight` forgets the corrected weight before it stores the new one.
    const [animal, other] = sheep() as [Animal, Animal]
    const before = animal.weight
    network(false)
    await saveWeight(animal, 450)
    network(true)
    for (const one of [animal, other]) {
      await post('/local/fail', { path: 'livestock/livestock', method: 'PUT', ...failure })
      expect(await saveWeight(one, 45)).toMatchObject(waits ? { code: 0, result: true } : failure)
      await vi.waitFor(() => expect(storage.has('unsentWeights')).toBe(false))
    }
    expect([animal.weight, toasts]).toEqual([waits ? 45 : before, []])
  },
)

it('sends nothing that was corrected on a full phone, also when others wait', async () => {
  const [animal, other] = sheep() as [Animal, Animal]
  const before = animal.weight
  network(false)
  await saveWeight(animal, 450)
  await saveWeight(other, 41)
  // Nobody types two weights within a millisecond.
  await new Promise((passed) => setTimeout(passed, 10))
  // Writing now does nothing, so 450 stays stored. That needs the second animal: with an empty
  // list `write` removes the key instead, which works on a full phone too.
  const full = vi.spyOn(uni, 'setStorageSync').mockReturnValue()
  expect(await saveWeight(animal, 45)).toMatchObject({ code: -1, result: false })
  full.mockRestore()
  network(true)
  await sendWeights()
  // The stored 450 is dropped unsent because `lastTyped` holds the later 45. The 45 itself is
  // lost, which its user learnt from the failed save.
  expect([animal.weight, other.weight, storage.has('unsentWeights')]).toEqual([before, 41, false])
})

it('takes a weight that a colleague has found since for no earlier one of the same run', async () => {
  const [animal] = sheep() as [Animal]
  // A copy keeps the weight that the screen showed, while the server's object changes with each
  // save.
  const shown = { ...animal }
  for (const weight of [38, 41]) await saveWeight(shown, weight)
  network(false)
  await saveWeight(shown, 47)
  await new Promise((passed) => setTimeout(passed, 1100))
  server.local.world.lifeRecords.weigh(animal, 38)
  network(true)
  await sendWeights()
  // For 47 the seen weights are the one shown and 41, the last to go out before it, but not 38. So
  // the later 38 counts as a colleague's finding and 47 is not sent.
  expect(animal.weight).toBe(38)
})

it('keeps the weights of one user from the next on the same phone', async () => {
  const [animal] = sheep()
  network(false)
  await saveWeight(animal!, 43)
  const users = useUserinfoStore()
  const { id } = users.userInfo
  // Only the user's number changes here, so it alone must hide the weight, and bring it back
  // below.
  users.updateUserInfo({ id: 2 })
  network(true)
  await sendWeights()
  expect([unsentWeights().get(animal!.id), animal!.weight === 43]).toEqual([undefined, false])
  users.updateUserInfo({ id })
  expect(unsentWeights().get(animal!.id)).toBe(43)
})

it('sends and sells nothing for whoever was signed in before, though it waited for its turn', async () => {
  const [animal] = sheep()
  const [first, second] = [await loginOf('13800000001'), await loginOf('13800000002')]
  await post('/local/fail', { path: `livestock/livestock/${animal!.id}`, method: 'PUT', delay: 300 })
  const sell = vi.fn()
  const slow = saveWeight(animal!, 43)
  // By now 43 is on its way, so 44 and the sale queue behind it in `inTurn` and get their turn
  // under the next login.
  await new Promise((passed) => setTimeout(passed, 100))
  const deeds = [slow, saveWeight(animal!, 44), sellWeighed([animal!.id], sell)]
  signIn(second)
  await Promise.all(deeds)
  // For the second user nothing waits, so `sendAll` returns true; it is the changed count of ended
  // logins that keeps `sell` from being called.
  expect([animal!.weight, sell.mock.calls]).toEqual([43, []])
  signIn(first)
  await sendWeights()
  // The 43 may have arrived after 44 was typed, but it is among the weights that 44 corrects, so
  // 44 still goes out.
  expect([animal!.weight, toasts]).toEqual([44, []])
})

it('sends no weight after its correction, however slow the line is', async () => {
  const [animal] = sheep()
  network(false)
  await saveWeight(animal!, 400)
  network(true)
  // The old one is on its way already, or still asks when the animal was weighed last.
  for (const path of [`livestock/livestock/${animal!.id}`, 'livestock/livestockdata/rate']) {
    await post('/local/fail', { path, delay: 300 })
    const sending = sendWeights()
    await new Promise((passed) => setTimeout(passed, 100))
    // In the first round 40 queues behind the 400 on its way and overwrites it. In the second,
    // `deliver` finds 400 gone from the storage after its reading and never sends it. The false
    // result means that nothing had to be kept.
    expect(await saveWeight(animal!, 40)).toMatchObject({ code: 0, result: false })
    await sending
    expect([animal!.weight, storage.has('unsentWeights')]).toEqual([40, false])
    network(false)
    await saveWeight(animal!, 400)
    network(true)
  }
})

it('sends what was typed over the weight that its user saw, though the clock of the phone is behind', async () => {
  const [animal, other, sent] = sheep() as [Animal, Animal, Animal]
  const { lifeRecords } = server.local.world
  for (const one of [animal, other]) lifeRecords.weigh(one, 40)
  const shown = { ...sent }
  await saveWeight(shown, 400)
  // The value is worked out once, so the clock is two hours behind and also stands still while the
  // weights are typed.
  const clock = vi.spyOn(Date, 'now').mockReturnValue(Date.now() - 7200000)
  network(false)
  for (const one of [animal, other]) await saveWeight(one, 400)
  await saveWeight(animal, 41)
  await saveWeight(shown, 42)
  clock.mockRestore()
  // The weight that he has corrected had got through.
  lifeRecords.weigh(animal, 400)
  lifeRecords.weigh(other, 60)
  network(true)
  await sendWeights()
  // 41 corrects a 400, so finding 400 on the server does not stop it. 60 was seen by nobody here
  // and stands against 400. 42 replaces the 400 that had gone out right before it, which
  // `saveWeight` adds to the seen weights from `lastTyped`.
  expect([animal.weight, other.weight, sent.weight]).toEqual([41, 60, 42])
})
