import { nextTick, ref, shallowRef, type Ref } from 'vue'
import { noSuchRecord, reported, type ApiResponse } from '@/common/client/request'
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

/** One record that a screen shows. It loads by itself, see `Loading`; a late answer to an earlier load is dropped. */
export function useRecord<T>(fetchRecord: () => Promise<ApiResponse<T>>, loading: Loading = {}) {
  const page = usePage()
  const record = shallowRef<T>() as Ref<NonNullable<T> | undefined>
  const state = ref<RecordState>('loading')
  let run = 0
  /** Something was done to what is shown: it is true no longer. */
  let outdated = false

  async function load(after?: { done: boolean }) {
    const mine = ++run
    outdated ||= Boolean(after?.done)
    if (record.value === undefined) state.value = 'loading'
    const answer = await fetchRecord().catch(reported)
    if (mine !== run) return
    if (answer?.code === 0 || answer?.code === noSuchRecord) {
      outdated = false
      record.value = answer.result ?? undefined
      state.value = record.value === undefined ? 'none' : 'ready'
    } else {
      const before = failuresShown
      if (outdated) record.value = undefined
      const why = answer && answer.code > 0 && answer.msg ? { refused: answer.msg } : 'failed'
      state.value = record.value === undefined ? why : 'ready'
      await nextTick()
      if (answer && !after && failuresShown === before) page.say(refusal(answer), 2000)
      return false
    }
  }

  function loadOther() {
    record.value = undefined
    return load()
  }
  keepTrue(load, loading, loadOther)

  return { record, state, load: () => load() }
}

/** One list that comes whole. Where the server answers with nothing, there are no rows yet. */
export function useRows<T>(fetchRows: () => Promise<ApiResponse<T[] | { list: T[] }>>, loading?: Loading) {
  const {
    record: rows,
    state,
    load,
  } = useRecord(async () => {
    const { result, ...answer } = await fetchRows()
    return { ...answer, result: (Array.isArray(result) ? result : result?.list) ?? [] }
  }, loading)
  return { rows, state, load }
}
