/*
 * Fills forms, submits them through `useForm` and looks at what reaches `send`. `begin` marks the
 * values that later ones are compared with, so it has to follow the filling. The first two tests
 * call `useForm` on its own; the last mounts an app, because lines find their form through the
 * components around them.
 */
import { expect, it, vi } from 'vitest'
import { h, reactive, ref } from 'vue'
import { systemLanguage } from '@/common/language'
import { staysOnBack } from '@/common/page/layers'
import { provideStrip } from '@/common/page/sideStrip'
import { leaveUnclear } from '@/common/texts/leaving'
import { createApp } from '../../../tests/uni'
import { joinLine, useForm } from './useForm'

// Vitest lifts this above the imports, so the modules under test get page hooks that do nothing.
vi.mock('@dcloudio/uni-app', () => ({ onShow() {}, onHide() {}, onLoad() {}, onUnload() {}, onBackPress() {} }))

it('sends what its user has changed, emptied fields too and what belongs to them, and leaves the others to his colleagues', async () => {
  // Outside a component Vue warns about `provide`, `inject` and its hooks; that noise is kept out.
  vi.spyOn(console, 'warn').mockReturnValue()
  const form = reactive<{ name: string; sexId?: number; earTag: string; files: number[]; from: string; to: string }>({
    name: '',
    sexId: undefined,
    earTag: '',
    files: [],
    from: '',
    to: '',
  })
  const sent: object[] = []
  const { begin, submit } = useForm({
    written: () => form,
    together: [
      ['from', 'to'],
      ['name', 'files'],
    ],
    async send(edited) {
      sent.push(edited)
      return { code: 0, msg: '' }
    },
  })
  Object.assign(form, { name: '巴图', sexId: 1, earTag: 'A7', files: [3], from: '12-01', to: '12-20' })
  begin()
  // `from` is unchanged but goes along with `to`, its partner. `name` and `files` stay out, as
  // neither of them has changed, and the emptied `earTag` is sent as an empty text.
  Object.assign(form, { sexId: 2, earTag: '', to: '12-25' })
  await submit()
  expect(sent).toEqual([{ sexId: 2, earTag: '', from: '12-01', to: '12-25' }])
})

it('counts what went out without a clear answer as changed, though its user has put the old value back', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  // Answers the question about leaving with cancel, so the user stays on the form.
  const asked = vi
    .spyOn(uni, 'showModal')
    .mockImplementation(((how: UniApp.ShowModalOptions) => how.success?.({ confirm: false, cancel: true })) as never)
  const form = reactive({ price: '58', count: '3' })
  const lost = { code: -1, msg: '', unsure: true }
  // One answer for each submit, in order: lost, refused, accepted, lost.
  const answers = [lost, { code: 500, msg: '服务繁忙' }, { code: 0, msg: '' }, lost]
  const sent: object[] = []
  const { begin, changed, submit } = useForm({
    written: () => form,
    async send(edited) {
      sent.push(edited)
      return answers.shift()!
    },
    repeatable: true,
    savesChanges: true,
  })
  begin()
  form.price = '12'
  await submit()
  form.price = '58'
  // Price 58 is what `begin` saw, yet 12 may have arrived, so 58 still counts as a change. The
  // first round is answered with the refusal, which settles nothing about the 12; the second with
  // code 0, which does.
  for (const _ of ['no answer', 'a refusal']) {
    expect(staysOnBack('navigateBack')).toBe(true)
    await vi.waitFor(() => expect(asked).toHaveBeenLastCalledWith(expect.objectContaining({ content: leaveUnclear.cn })))
    asked.mockClear()
    await submit()
  }
  expect(sent).toEqual([{ price: '12' }, { price: '58' }, { price: '58' }])
  expect(changed()).toBe(false)

  form.count = '4'
  await submit()
  expect(changed()).toBe(true)
  // It was read anew.
  begin()
  expect(changed()).toBe(false)
})

it.each([
  ['cn', 2],
  ['mn', 3],
] as const)('leads to the first line that is wrong: in %s to %s', async (lang, first) => {
  systemLanguage.value = lang
  const shown: object[] = []
  const places = { 1: { top: 300, left: 0 }, 2: { top: 0, left: 60 }, 3: { top: 200, left: 0 } }
  let submit!: () => unknown
  const line = (name: keyof typeof places) => ({
    setup() {
      // Called in the line's own setup, where the form around it can be injected. The text it
      // gives is never empty, so each line counts as wrong.
      joinLine(
        () => String(name),
        async () => places[name],
      )
      return () => null
    },
  })
  const app = createApp({
    setup() {
      // Handed out of the setup so that the test can submit once the lines are mounted and have
      // joined.
      submit = useForm({ written: () => '', send: async () => ({ code: 0, msg: '' }) }).submit
      provideStrip({ scrolled: ref(0), show: (place) => void shown.push(place), goTo() {} })
      return () =>
        h(
          'form',
          ([1, 2, 3] as const).map((name) => h(line(name))),
        )
    },
  })
  app.mount({})
  await submit()
  expect(shown).toEqual([places[first]])
  app.unmount()
})
