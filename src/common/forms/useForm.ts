import { onUnmounted, ref, shallowRef, watch } from 'vue'
import type { ApiResponse } from '@/common/client/request'
import { useLang } from '@/common/language'
import { leavingAnswered } from '@/common/page/layers'
import { askBeforeLeaving } from '@/common/page/leaving'
import type { Message } from '@/common/page/messages'
import { useStrip, type Offset } from '@/common/page/sideStrip'
import { usePage } from '@/common/page/usePage'
import { sendAgain } from '@/common/texts/leaving'
import { provideForm, useFormAround, type Line } from './formAround'
import { useSendingFields } from './sendingFields'
import { useSending, type Then } from './useSending'

interface FormToSend<T, W> extends Then<T> {
  /** All that the user fills in. */
  written(): W
  /** What is wrong that no line tells. */
  wrong?(): Message | false | undefined
  /**
   * Sends what is written; nothing when the user thought better of it. Only what he has `edited` is his own: a colleague may
   * have changed the other fields since they were loaded.
   */
  send(edited: Partial<W>): Promise<ApiResponse<T> | undefined>
  /**
   * Fields that mean something only side by side, such as a first and a last day: with one that was edited the others are sent
   * as its user sees them, whatever a colleague has made of them.
   */
  together?: string[][]
  /** Sent twice it is there once. Else the user is asked before another try when the answer to the last was lost. */
  repeatable?: boolean
  /** How many pages the way back leads; one unless told. */
  backPages?: number
  /** The page below keeps what is unfinished. */
  keptBelow?: boolean
  /** Sends what was changed in a record: whoever has changed nothing since `begin` only goes back. */
  savesChanges?: boolean
}

/**
 * A form from the first letter to the answer: it asks before what is written is lost, waits for the files of its fields,
 * leads to the first line that is wrong, and sends once, while its fields take nothing. Its lines are `FormLine`s, its end
 * is a `FormEnd`.
 */
export function useForm<T, W = unknown>(form: FormToSend<T, W>) {
  const page = usePage()
  const { cn } = useLang()
  const files = useSendingFields()
  const { sending, send, lastTry: lastSent, unasked } = useSending()
  /** The fields that went out without a clear answer, as long as nothing tells what the server has of them */
  const unclear = shallowRef<string[]>()
  /** No clear answer came to what was sent of it. */
  const leaveOpen = (sent: Partial<W> = edited()) => (unclear.value = Object.keys(sent))
  const lines = new Set<Line>()
  const checked = ref(false)

  const now = () => JSON.stringify(form.written() ?? null)
  const begun = ref(now())
  const changed = () => Boolean(unclear.value) || now() !== begun.value
  function edited() {
    const before = Object(JSON.parse(begun.value)) as Record<string, unknown>
    const fields = Object.entries(Object(form.written()) as object)
    const isOwn = (name: string, value: unknown) => unclear.value?.includes(name) || JSON.stringify(value) !== JSON.stringify(before[name])
    const own = fields.flatMap(([name, value]) => (isOwn(name, value) ? name : []))
    const sent = own.concat(...(form.together ?? []).filter((group) => group.some((name) => own.includes(name))))
    return Object.fromEntries(fields.filter(([name]) => sent.includes(name))) as Partial<W>
  }
  let left = false
  const lastTry = () => (lastSent() === 'out' ? 'out' : unclear.value && 'unclear')
  askBeforeLeaving(() => files.unsent() || (changed() && !form.keptBelow), lastTry, form.backPages)
  onUnmounted(() => (left = true))

  /** From now on only what is written counts as changed; nothing is missing yet. */
  function beginAnew() {
    begun.value = now()
    unclear.value = undefined
    checked.value = false
  }

  let hasRecord = false
  /** What stands there now is what the server has. */
  function begin() {
    hasRecord = true
    beginAnew()
  }
  // Who has emptied the form begins anew.
  watch(now, (written) => written === begun.value && (checked.value = false))

  async function firstWrong() {
    const wrong = [...lines].filter((line) => line.wrong())
    const placed = await Promise.all(wrong.map(async (line) => ({ line, place: await line.place() })))
    const [line, within] = cn ? (['top', 'left'] as const) : (['left', 'top'] as const)
    const [first] = placed.sort(({ place: a }, { place: b }) => a[line] - b[line] || a[within] - b[within])
    first?.line.show(first.place)
    return first?.line.wrong()
  }

  async function isComplete() {
    // The waiting sign comes first: over a message of `ready` it would end that one.
    if (files.unsent() && !(await page.whileWaiting(Promise.resolve().then(files.ready)))) return false
    checked.value = true
    const wrong = form.wrong?.() || (await firstWrong())
    if (wrong) page.say(wrong, 2000)
    return !wrong
  }

  async function isReady() {
    if (!(await isComplete())) return false
    if (unclear.value && !form.repeatable && !(await page.ask(sendAgain))) return false
    // While the files were on their way the user may have begun to leave.
    await leavingAnswered()
    return !left
  }

  function submit() {
    if (form.savesChanges && hasRecord && !files.unsent() && !changed()) return page.goBack(form.leave)
    function done(result: T) {
      beginAnew()
      const following = typeof form.done === 'function' ? form.done(result) : form.done && page.sayDone(form.done)
      // A form that stays has emptied its fields for the next time.
      beginAnew()
      return following
    }
    let sent: Partial<W> = {}
    function lost() {
      leaveOpen(sent)
      return form.lost?.()
    }
    return send(async () => (await form.send((sent = edited()))) ?? unasked(), { ...form, done, lost }, isReady)
  }

  provideForm({ lines, checked, sending, submit })
  return { sending, submit, begin, changed, edited, leaveOpen }
}

function scrollPage({ top }: Offset) {
  const scroll = ({ scrollTop = 0 }) => uni.pageScrollTo({ scrollTop: Math.max(0, scrollTop + top - 120), duration: 200 })
  uni
    .createSelectorQuery()
    .selectViewport()
    .scrollOffset((offset) => scroll(offset as { scrollTop?: number }))
    .exec()
}

/** Has the form look at this line before it sends. */
export function joinLine(wrong: Line['wrong'], place: Line['place']) {
  const form = useFormAround()
  const line = { wrong, place, show: useStrip()?.show ?? scrollPage }
  form?.lines.add(line)
  onUnmounted(() => form?.lines.delete(line))
  return form
}
