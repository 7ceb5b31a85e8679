/*
 * Tries out how a page tells, asks, sends and leaves, above all when these overlap or the page is
 * covered or gone. Most tests mount a page with `screen`, start something on it, and then answer,
 * cover, uncover or close it by hand. What comes of it is read from the shared `toasts` and
 * `opened`, while `stack` holds the open pages with the top one last. The clock is a fake one:
 * nothing timed happens until a test moves it on, and `settle` lets promises run without moving
 * it.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { getCurrentInstance, h, ref } from 'vue'
import { Reported, setToken } from '@/common/client/request'
import { useActing } from '@/common/forms/useActing'
import { useSending } from '@/common/forms/useSending'
import { systemLanguage } from '@/common/language'
import { useRecord } from '@/common/records/useRecord'
import { mayHaveArrived, notGoneOn, serverError } from '@/common/texts/failures'
import { withReason } from '@/common/texts/fill'
import { leaveUnsaved } from '@/common/texts/leaving'
import { createApp, opened, stack, toasts } from '../../../tests/uni'
import { staysOnBack } from './layers'
import { askBeforeLeaving, type LastTry } from './leaving'
import { retire, say, speakHere, type MessageHost } from './messages'
import { usePage } from './usePage'

/**
 * Vitest lifts `vi.mock` above the imports, so what its factory uses has to be lifted as well. The
 * sets collect the hooks of whatever is mounted, and `cover` and `uncover` run them by hand.
 * Closing a page does not take its hooks out again; they go before the next test.
 */
const hooks = vi.hoisted(() => ({ show: new Set<() => void>(), hide: new Set<() => void>() }))
vi.mock('@dcloudio/uni-app', () => ({
  onShow: (hook: () => void) => hooks.show.add(hook),
  onHide: (hook: () => void) => hooks.hide.add(hook),
  onBackPress() {},
}))

/** Lets everything run that has no time to wait for. */
const settle = () => vi.advanceTimersByTimeAsync(0)

/** A page on top that sends something, and answers when it is told to. */
function screen(unsaved = false, lastTry?: () => LastTry) {
  // `setStyle` writes into this object, so a test can read what the page has last told the phone
  // about its swipe.
  const swipe = { popGesture: 'close' }
  const page = { $: undefined as unknown, $getAppWebview: () => ({ setStyle: (style: object) => Object.assign(swipe, style) }) }
  let made!: ReturnType<typeof usePage> & ReturnType<typeof useSending> & Pick<ReturnType<typeof useActing>, 'act'>
  const app = createApp({
    setup() {
      page.$ = getCurrentInstance()
      made = { ...usePage(), ...useSending(), act: useActing().act }
      // Both conditions are functions because they are asked anew at each try to leave; `made` is
      // filled by then.
      askBeforeLeaving(() => unsaved || made.lastTry() === 'out', lastTry, 1)
      return () => null
    },
  })
  // On the stack before it is mounted, so that whatever looks for the top page during setup finds
  // this one.
  stack.push(page)
  app.mount({})
  type Answer = { code: number; msg: string; result?: unknown }
  let arrive!: (answer: Answer) => void
  return {
    ...made,
    swipe,
    // Each call replaces `arrive`, so `answer` ends the latest request, and needs one that has
    // been made already.
    request: () => new Promise<Answer>((resolve) => (arrive = resolve)),
    async answer(code = 0, msg = '') {
      arrive({ code, msg, result: 1 })
      await settle()
    },
    /** Another page opens above. */
    async cover() {
      // Runs the hide hooks of each page that was mounted in this test, not just of the one below.
      stack.push({ $: {} })
      hooks.hide.forEach((hook) => hook())
      await settle()
    },
    async uncover() {
      stack.pop()
      hooks.show.forEach((hook) => hook())
      await settle()
    },
    close() {
      // Found by its place and not popped, because a test may close a page while another one lies
      // above it.
      stack.splice(stack.indexOf(page), 1)
      app.unmount()
    },
  }
}

beforeEach(() => {
  vi.useFakeTimers()
  // Emptied in place: the helpers in tests/uni hold the same arrays, and new ones here would cut
  // that tie.
  toasts.length = opened.length = stack.length = 0
  hooks.show.clear()
  hooks.hide.clear()
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

it('tells at once how it ended, and keeps what that leads to for the page that asked, also after further calls', async () => {
  const { say, open, sending, send, ...page } = screen()
  void send(page.request, {
    // The waiting step in the middle puts `open` into a later turn than `say`: the message comes
    // at once though the page is covered, but the opening has to wait for `uncover`.
    async done() {
      say('saved')
      await Promise.resolve()
      open('/pages/login/cn/forget')
    },
  })
  await page.cover()
  await page.answer()
  // The button stays busy too, as the sending has not ended before its page has been led on.
  expect([toasts, opened, sending.value]).toEqual([['saved'], [], true])
  await page.uncover()
  expect([toasts, opened.length]).toEqual([['saved'], 1])
  await vi.advanceTimersByTimeAsync(1000)
  expect(sending.value).toBe(false)
})

it('tells how it ended when the page is gone, and leads nowhere', async () => {
  const { ask, say, goBack, send, ...page } = screen()
  void send(page.request, {
    async done() {
      say('saved')
      // With `no: false` it asks nothing and only tells, so it still reaches the user after his
      // page has closed. The `goBack` behind it must not move the page he is on now.
      await ask('you will hear from us', undefined, { no: false })
      goBack()
    },
  })
  await page.cover()
  page.close()
  await page.answer()
  await page.uncover()
  expect([toasts, opened]).toEqual([['saved', 'you will hear from us'], []])
})

it('leaves once, when the user who was asked about leaving has answered', async () => {
  let answer!: (said: { confirm: boolean }) => void
  // Keeps the callback instead of answering, so the question stands open until the test calls
  // `answer`. Later tests do the same.
  vi.spyOn(uni, 'showModal').mockImplementation((({ success }: { success: typeof answer }) => void (answer = success)) as never)
  const { goBack, ...page } = screen(true)
  // A page below, without which there would be nothing to go back to.
  stack.unshift({ $: {} })
  expect(staysOnBack()).toBe(true)
  goBack()
  await settle()
  expect(opened).toEqual([])
  answer({ confirm: true })
  await settle()
  page.close()
  // Two things want to leave here, the yes and the waiting `goBack`. The extra second gives a
  // second 'back' time to show up.
  await vi.advanceTimersByTimeAsync(1000)
  expect(opened).toEqual(['back'])
})

it('takes no second order until it has left', async () => {
  const { goBack, leaveSoon, moving } = screen()
  stack.unshift({ $: {} })
  leaveSoon(() => goBack())
  await vi.advanceTimersByTimeAsync(1000)
  // The way back has been ordered, but this page never closes, so `moving` has to end by time,
  // within the next second.
  expect([opened, moving.value]).toEqual([['back'], true])
  await vi.advanceTimersByTimeAsync(1000)
  expect(moving.value).toBe(false)
})

it('takes the phone its swipe back while something is sent, and no longer when its user thinks better of it', async () => {
  const { send, swipe } = screen()
  stack.unshift({ $: {} })
  let thinkBetter!: (answer: undefined) => void
  void send(() => new Promise<undefined>((answer) => (thinkBetter = answer)), {})
  await settle()
  expect(swipe.popGesture).toBe('none')
  // A request that ends with undefined stands for a user who called it off: neither a success nor
  // a failure.
  thinkBetter(undefined)
  await settle()
  expect(swipe.popGesture).toBe('close')
})

it('leaves by itself when the question that stands open is answered', async () => {
  let answer!: () => void
  vi.spyOn(uni, 'showModal').mockImplementation((({ success }: { success: (said: object) => void }) => {
    answer = () => success({ confirm: true })
  }) as never)
  const { ask, leaveSoon } = screen()
  stack.unshift({ $: {} })
  void ask('accept?')
  leaveSoon()
  // Longer than `leaveSoon` would wait by itself. The open question holds it up, and after the
  // answer it leaves without any further time passing.
  await vi.advanceTimersByTimeAsync(2000)
  expect(opened).toEqual([])
  answer()
  await settle()
  expect(opened).toEqual(['back'])
})

it('stays when the answer was faster, or lost sooner, than the yes to leaving while it is sent', async () => {
  let answer!: (said: { confirm: boolean }) => void
  vi.spyOn(uni, 'showModal').mockImplementation((({ success }: { success: typeof answer }) => void (answer = success)) as never)
  let lastTry: LastTry
  screen(true, () => lastTry)
  stack.unshift({ $: {} })
  for (const meanwhile of [undefined, 'unclear', 'out'] as const) {
    // Each round asks while the try is still 'out' and changes it before the yes comes. With
    // undefined or 'unclear' that yes leads nowhere; with 'out' it goes back. This case comes last
    // because the page leaves with it.
    lastTry = 'out'
    expect(staysOnBack()).toBe(true)
    await settle()
    lastTry = meanwhile
    answer({ confirm: true })
    await settle()
    expect(opened).toEqual(meanwhile === 'out' ? ['back'] : [])
  }
})

it('leaves as he says, though a message came while he was asked', async () => {
  let answer!: (said: { confirm: boolean }) => void
  vi.spyOn(uni, 'showModal').mockImplementation((({ success }: { success: typeof answer }) => void (answer = success)) as never)
  const { ask, goBack } = screen(true)
  stack.unshift({ $: {} })
  expect(staysOnBack()).toBe(true)
  // Both the yes to leaving and the `goBack` after this question could lead away, yet one 'back'
  // is expected.
  void ask('arrived').then(() => goBack())
  await settle()
  answer({ confirm: true })
  await settle()
  expect(opened).toEqual(['back'])
})

describe('a deed that looks at its record before it asks', () => {
  const questions: string[] = []
  let answer!: (said: { confirm: boolean }) => void
  let look!: (found?: undefined) => void
  const send = vi.fn(async () => ({ code: 0, msg: '' }))
  // `other` is the look at the record and stays open until the test calls `look`, which leaves
  // room for a press on back in between.
  const deed = { other: () => new Promise<undefined>((found) => (look = found)), ask: 'accept?', send, failed: 'not accepted' }

  beforeEach(() => {
    questions.length = 0
    send.mockClear()
    // Set up for each test, because the outer `afterEach` takes the spies away again.
    vi.spyOn(uni, 'showModal').mockImplementation((({ content, success }: { content: string; success: typeof answer }) => {
      questions.push(content)
      answer = success
    }) as never)
  })

  it('asks only once its user has said whether he leaves, and after a yes never: he hears so', async () => {
    const { act, ...page } = screen(true)
    stack.unshift({ $: {} })
    // In the first round he stays: the question about leaving is followed by 'accept?', which
    // makes two, and he says no to that. In the second he leaves: it remains at one question and
    // one 'back'.
    for (const leaves of [false, true]) {
      void act(deed)
      expect(staysOnBack()).toBe(true)
      look()
      await settle()
      expect(questions).toEqual([leaveUnsaved.cn])
      answer({ confirm: leaves })
      await settle()
      expect([questions.length, opened]).toEqual(leaves ? [1, ['back']] : [2, []])
      if (leaves) break
      answer({ confirm: false })
      await settle()
      questions.length = 0
    }
    page.close()
    await settle()
    // After the yes to leaving the deed is dropped unsent, and its user is told that it failed.
    expect([questions.length, send.mock.calls.length, toasts]).toEqual([1, 0, ['提交失败']])
  })

  it.each([
    ['yes', true, 1],
    ['no', false, 0],
  ])('takes a %s to a question that stands open, also when its row has gone meanwhile', async (_, confirm, sent) => {
    const { act, ...page } = screen()
    void act(deed)
    look()
    await settle()
    page.close()
    answer({ confirm })
    await settle()
    // Answers a further look at the record, should the deed take one after the yes. If it takes
    // none, this resolves a promise that has ended already, which does nothing.
    look()
    await settle()
    expect([send.mock.calls.length, toasts]).toEqual([sent, []])
  })
})

it('does not call failed what may have been done, nor while the line stays down afterwards', async () => {
  const lost = vi.fn()
  const { send } = screen()
  // The third answer is as sure as the first, but follows an unclear one. It may not be called a
  // failure either, as the earlier try could have arrived. So `lost` is called for two of the
  // three.
  for (const unsure of [false, true, false])
    await send(async () => ({ code: -1, msg: 'no network', unsure }), { failed: withReason({ cn: 'not saved: ', mn: '' }), lost })
  expect([toasts, lost.mock.calls.length]).toEqual([['not saved: no network', mayHaveArrived.cn, mayHaveArrived.cn], 2])
})

it('tells of a server that fails once, also while something loads in silence, and takes no reading for sent', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const { send, lastTry } = screen()
  const told: unknown[] = []
  // The first failure has been told elsewhere and adds no message. The second has not, so it is
  // told here, but leaves no unclear try behind. The third is unsure as well, and `lastTry` then
  // says 'unclear'.
  for (const [isTold, unsure] of [
    [true, false],
    [false, false],
    [false, true],
  ]) {
    toasts.length = 0
    await send(() => Promise.reject(new Reported('', isTold, unsure)), {})
    told.push([...toasts, lastTry()])
  }
  expect(told).toEqual([[undefined], [serverError.cn, undefined], [serverError.cn, 'unclear']])
})

it('says at once how it ended, but not to the next user', async () => {
  const { send, ...page } = screen()
  void send(page.request, {})
  await page.cover()
  await page.answer(1, 'full')
  expect(toasts).toEqual(['full'])
  for (const code of [0, 1]) {
    // The token changes between sending and answer, as when one user logs out. Neither his 'saved'
    // nor his 'full' may then appear, so the list keeps the one message from before.
    setToken('his')
    void send(page.request, { done: 'saved' })
    setToken('')
    await page.answer(code, 'full')
  }
  expect(toasts).toEqual(['full'])
})

it('goes on with a Mongolian message over the next page, unless its user has tried again meanwhile', async () => {
  const told: string[] = []
  // Made anew for each page, since `retire` finds a host by identity.
  const host = (): MessageHost => ({
    lang: 'mn',
    toast: (text) => void told.push(text),
    ask: async () => true,
    choose: async () => 0,
    gone: new Promise(() => {}),
  })
  const [first, second, third] = [host(), host(), host()]
  speakHere(first)
  const { send } = screen()
  await send(async () => ({ code: 1, msg: 'wrong password' }), {})
  speakHere(second)
  // Told once by the first host and once more by the second, because part of its time was left
  // when that one began to speak.
  expect(told).toHaveLength(2)
  void send(async () => ({ code: 0, msg: '' }), {})
  await settle()
  speakHere(third)
  expect(told).toHaveLength(2)
  // The hosts stand in a list that outlives the test; one left behind would go on speaking in the
  // tests that follow.
  for (const one of [first, second, third]) retire(one)
})

it('tells no Mongolian message that had to wait for a page over a newer one', async () => {
  const told: string[] = []
  const asks = async () => undefined
  const host: MessageHost = { lang: 'mn', toast: (text) => void told.push(text), ask: asks, choose: asks, gone: new Promise(() => {}) }
  // Without a host the system's language decides, and a Mongolian message then waits for a page
  // instead of being shown.
  systemLanguage.value = 'mn'
  say('under way')
  speakHere(host)
  // `speakHere` has set a timer for the waiting message, and this one comes before the timer runs.
  // It raises the count, so the older one finds that it is no longer the newest and keeps silent.
  say('failed')
  await vi.advanceTimersByTimeAsync(100)
  expect(told).toEqual(['failed'])
  retire(host)
  // Saying this also ends the time of 'failed'; otherwise the host would repeat that when it
  // speaks again.
  say('under way')
  speakHere(host)
  await vi.advanceTimersByTimeAsync(100)
  expect(told).toEqual(['failed', 'under way'])
  retire(host)
  // The language is shared by the whole file, and the tests below expect Chinese.
  systemLanguage.value = 'cn'
})

it('ends what one widget has sent as another one does: told wherever its user is, and not sent again while the page leaves', async () => {
  const page = { $: undefined as unknown }
  const hasTab = ref(true)
  let [tab, editor]: (ReturnType<typeof usePage> & ReturnType<typeof useSending>)[] = []
  // The outer brackets run the setup function and return an empty drawing, so a widget exists just
  // for what it calls.
  const widget = (setup: () => void) => ({ setup: () => (setup(), () => null) })
  const Tab = widget(() => (tab = { ...usePage(), ...useSending() }))
  const Editor = widget(() => (editor = { ...usePage(), ...useSending() }))
  const app = createApp({
    setup() {
      page.$ = getCurrentInstance()
      return () => h('view', [h(Editor), hasTab.value && h(Tab)])
    },
  })
  stack.push({ $: {} }, page)
  app.mount({})
  let sent = 0
  // The count rises inside the request, so a save that is turned away leaves it as it was. `done`
  // looks up `tab` when it runs and gets the widget that was mounted last.
  const save = (leave = true) =>
    editor!.send(async () => ({ code: 0, msg: '', result: (sent += 1) }), {
      done() {
        tab!.sayDone('saved')
        if (leave) tab!.leaveSoon()
      },
    })

  // A tab that was left leads nowhere, whether it was to do so before or after, and holds nobody up.
  void save()
  await vi.advanceTimersByTimeAsync(500)
  expect([editor!.sending.value, tab!.sending.value]).toEqual([true, true])
  // Turned away, since the page is about to leave: `sent` stays at 1. Taking the tab out then
  // calls the leaving off and frees the editor.
  void save()
  hasTab.value = false
  await settle()
  expect([sent, editor!.sending.value]).toEqual([1, false])
  void save()
  await vi.advanceTimersByTimeAsync(2000)
  // The second save was sent and its message told through the tab that is gone, but its
  // `leaveSoon` came to nothing.
  expect([sent, editor!.sending.value, toasts, opened]).toEqual([2, false, ['saved', 'saved'], []])

  hasTab.value = true
  await settle()
  void save()
  stack.push({ $: {} })
  await vi.advanceTimersByTimeAsync(2000)
  void save()
  // While another page lies above, the leaving waits and still blocks: the save after it is not
  // sent, so `sent` stays at 3. It goes back once the page is shown again.
  expect([sent, toasts.length, opened]).toEqual([3, 3, []])
  stack.pop()
  hooks.show.forEach((hook) => hook())
  await vi.advanceTimersByTimeAsync(2000)
  expect(opened).toEqual(['back'])
  app.unmount()
})

it.each([
  ['nothing leads on', () => {}, false, []],
  ['the page is about to go', 'leaveSoon', true, []],
  ['the page goes', 'goBack', true, []],
  ['a fault stops it', () => JSON.parse('{'), false, [notGoneOn.cn]],
  ['a further call fails', () => Promise.reject(new Reported()), false, []],
] as const)('after a success the button is busy as long as it must: %s', async (_, then, busy, says) => {
  const logged = vi.spyOn(console, 'error').mockReturnValue()
  const { sending, send, ...page } = screen()
  // A string names a method of the page, which does not exist yet when the rows are written.
  void send(page.request, { done: () => (typeof then === 'string' ? page[then]() : then()) })
  await page.answer()
  // The second tap of a double one is still to come.
  expect(sending.value).toBe(true)
  await vi.advanceTimersByTimeAsync(400)
  // `says.length` also counts the logged errors: a fault in the code is both told and logged,
  // while a further call that was `Reported` is neither.
  expect([sending.value, toasts, logged.mock.calls.length]).toEqual([busy, says, says.length])
  await vi.advanceTimersByTimeAsync(2000)
  expect(sending.value).toBe(false)
})

it('covers only the page that waits, and no question', async () => {
  const shown: boolean[] = []
  vi.spyOn(uni, 'showLoading').mockImplementation(() => void shown.push(true) as never)
  vi.spyOn(uni, 'hideLoading').mockImplementation(() => void shown.push(false))
  const { ask, whileWaiting, ...page } = screen()
  const waited = whileWaiting(page.request())
  await page.cover()
  expect(shown).toEqual([true, false])
  await page.uncover()
  let answer!: (how: { confirm: boolean }) => void
  vi.spyOn(uni, 'showModal').mockImplementationOnce((options) => void (answer = options!.success as typeof answer) as never)
  const asked = ask('sure?')
  await settle()
  // A call comes while the question is open.
  await page.cover()
  await page.uncover()
  expect(shown.pop()).toBe(false)
  answer({ confirm: true })
  expect(await asked).toBe(true)
  expect(shown.pop()).toBe(true)
  shown.length = 0
  await page.answer()
  await waited
  expect(shown).toEqual([false])
})

it('ends a waiting sign with its page, whatever lies above it, and never that of the page above', async () => {
  const shown: boolean[] = []
  vi.spyOn(uni, 'showLoading').mockImplementation(() => void shown.push(true) as never)
  vi.spyOn(uni, 'hideLoading').mockImplementation(() => void shown.push(false))
  const page = screen()
  const wait = ({ request, whileWaiting }: typeof page) => void whileWaiting(request())
  wait(page)
  // The sign-in page comes without a word to the one below.
  stack.push({ $: {} })
  await page.answer()
  expect(shown).toEqual([true, false])

  stack.pop()
  wait(page)
  wait(screen())
  page.close()
  // The two last entries are the signs of the lower page and of the one above. No false may follow
  // when the lower one closes, as that would hide the sign of the page on top.
  expect(shown).toEqual([true, false, true, true])
})

it('says what is too long for a tick without it, and leaves time to read it', async () => {
  const icons: unknown[] = []
  vi.spyOn(uni, 'showToast').mockImplementation(((how: { icon: string }) => void icons.push(how.icon)) as never)
  const { sayDone, leaveSoon } = screen()
  stack.unshift({ $: {} })
  sayDone('地址保存成功!')
  sayDone('没有连上网络，体重已存在手机里，联网后自动发送')
  // The first text has exactly seven signs and keeps its tick; the second has 23 and loses it. At
  // 110 ms a sign it stands for 2530 ms, so the page is still there after 2000 and has left after
  // 3000.
  expect(icons).toEqual(['success', 'none'])
  leaveSoon()
  await vi.advanceTimersByTimeAsync(2000)
  expect(opened).toEqual([])
  await vi.advanceTimersByTimeAsync(1000)
  expect(opened).toEqual(['back'])
})

// Code 404 counts as an answer that there is no record, just like a success with an empty result.
// Code 7 is a refusal and keeps its reason, while -1 means that no answer came.
it.each([
  [{ code: 0, msg: '', result: { id: 1 } }, 'ready'],
  [{ code: 0, msg: '', result: null }, 'none'],
  [{ code: 0, msg: '', result: undefined }, 'none'],
  [{ code: 404, msg: 'gone', result: undefined }, 'none'],
  [{ code: 7, msg: 'no', result: undefined }, { refused: 'no' }],
  [{ code: -1, msg: 'no network', result: undefined }, 'failed'],
])('tells a record that is not there from one that did not come: %j', async (answer, state) => {
  const { state: found, load } = useRecord(async () => answer as { code: number; msg: string; result?: object })
  await load()
  expect(found.value).toEqual(state)
})
