import { nextTick, ref, shallowRef, type Ref } from 'vue'
import { askLater } from '@/common/client/lookup'
import { askSilently, noAnswer, noSuchRecord, reported, silently, type ApiResponse } from '@/common/client/request'
import { refusal } from '@/common/forms/useSending'
import { usePage } from '@/common/page/usePage'
import { keepTrue, type Loading } from './keepTrue'

/** `none`: the server answered that there is no such record. A refusal comes with the server's words. */
export type RecordState = 'loading' | 'ready' | 'none' | 'failed' | { refused: string }

/** Whether it did not come, for whatever reason. */
export const hasFailed = (state?: RecordState) => state === 'failed' || typeof state === 'object'

let failuresShown = 0

/** For what stands in place of a record that did not come: it tells so itself, and no message needs to. */
export const showFailure = () => void (failuresShown += 1)

let failing = Promise.resolve(false)

/** Whether something shows a record's failure. One after the other, as several that fail together are each to know their own. */
const isShown = (fail: () => void) =>
  (failing = failing.then(async () => {
    const before = failuresShown
    fail()
    await nextTick()
    return failuresShown > before
  }))

interface Reading extends Loading {
  /** It stands beside what the user came for: nothing is told where it does not come. */
  beside?: boolean
}

/**
 * One record that a screen shows. It loads by itself, see `Loading`; a late answer to an earlier load is dropped. What the network
 * has lost is asked for again in silence, unless what stands in its place offers to try again.
 */
export function useRecord<T>(fetchRecord: () => Promise<ApiResponse<T>>, { beside = false, ...loading }: Reading = {}) {
  const page = usePage()
  const record = shallowRef<T>() as Ref<NonNullable<T> | undefined>
  const state = ref<RecordState>('loading')
  let run = 0
  /** Something was done to what is shown: it is true no longer. */
  let outdated = false

  async function load(after?: { done: boolean }) {
    const mine = ++run
    outdated ||= Boolean(after?.done)
    // Where nothing was, there may be something now: nobody is to be offered to add it again.
    const { list = record.value } = (record.value ?? {}) as { list?: unknown }
    const isEmpty = Array.isArray(list) && !list.length
    if (record.value === undefined || (outdated && isEmpty)) state.value = 'loading'
    const answer = await (beside ? askSilently(fetchRecord) : fetchRecord()).catch(reported)
    if (mine !== run) return
    if (answer?.code === 0 || answer?.code === noSuchRecord) {
      outdated = false
      record.value = answer.result ?? undefined
      state.value = record.value === undefined ? 'none' : 'ready'
    } else {
      const isTold = await isShown(() => {
        if (mine !== run) return
        if (outdated) record.value = undefined
        const why = answer && answer.code > 0 && answer.msg ? { refused: answer.msg } : 'failed'
        state.value = record.value === undefined ? why : 'ready'
      })
      if (answer && !after && !isTold && !beside) page.say(refusal(answer), 2000)
      if (answer?.code === noAnswer && !isTold) askLater(() => void again(mine))
      return false
    }
  }

  /** Nobody needs it before he looks at the page again, nor when it was asked for since. */
  async function again(lost: number) {
    await page.here()
    if (lost === run && (loading.of?.() ?? true)) void silently(() => load({ done: false }))
  }

  function loadOther() {
    record.value = undefined
    return load()
  }
  keepTrue(load, loading, loadOther)

  return { record, state, load: () => load() }
}

/** One list that comes whole. Where the server answers with nothing, there are no rows yet. */
export function useRows<T>(fetchRows: () => Promise<ApiResponse<T[] | { list: T[] }>>, reading?: Reading) {
  const {
    record: rows,
    state,
    load,
  } = useRecord(async () => {
    const { result, ...answer } = await fetchRows()
    return { ...answer, result: (Array.isArray(result) ? result : result?.list) ?? [] }
  }, reading)
  return { rows, state, load }
}
