/*
 * Follows four queued questions across pages that are shown, hidden and left. A fake host records
 * what is asked and lets the test answer or leave at will.
 */
import { expect, it, vi } from 'vitest'
import '../../../tests/uni'
import { systemLanguage } from '@/common/language'
import { askInTurn, endAsking, retire, speakHere, type MessageHost } from './messages'

vi.mock('@/platform/backButton', () => ({ closeQuestion() {}, allowSwipeBack() {} }))

const asked: string[] = []

/** A Mongolian page: its user answers the question that lies over it, or leaves. */
function page() {
  // Both start as empty functions: `answer` is replaced with each question, `end` as soon as the
  // host is built.
  let [answer, end] = [(_yes: boolean) => {}, () => {}]
  const host: MessageHost = {
    lang: 'mn',
    toast() {},
    ask: (text) => (asked.push(text), new Promise((resolve) => (answer = resolve))),
    choose: async () => 0,
    gone: new Promise<void>((gone) => (end = gone)),
  }
  speakHere(host)
  return { answer: (yes: boolean) => answer(yes), hide: () => retire(host), leave: () => (retire(host), end()) }
}
const later = () => new Promise((passed) => setTimeout(passed, 10))

// "version" is asked twice because the first page leaves before it is answered.
it('asks what comes unasked one after the other, and anew when its page has gone, until the login ends', async () => {
  systemLanguage.value = 'mn'
  const answers = ['weight', 'version', 'push', 'order'].map((text) => askInTurn(text))
  const first = page()
  await later()
  expect(asked).toEqual(['weight'])
  first.answer(true)
  await later()
  first.leave()
  const second = page()
  await later()
  expect(asked.splice(0)).toEqual(['weight', 'version', 'version'])

  // On another tab nothing is asked yet.
  second.hide()
  const third = page()
  await later()
  // "push" already lies on the third page while "version" still waits on the hidden second one, so
  // both answers count.
  second.answer(false)
  third.answer(false)
  await later()
  expect(asked.splice(0)).toEqual(['push', 'order'])
  // "order" is still open here: it ends as undefined, and the next page is asked nothing.
  endAsking()
  third.leave()
  page()
  expect(await Promise.all(answers)).toEqual([true, false, false, undefined])
  expect(asked).toEqual([])
})
