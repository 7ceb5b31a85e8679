import { ref, shallowRef, type Ref } from 'vue'
import type { ApiResponse } from './request'
import { sayRefusal } from './useSending'

/** One record, or one unpaged list, that a screen shows. A late answer to an earlier load is dropped. */
export function useRecord<T>(fetchRecord: () => Promise<ApiResponse<T>>) {
  const record = shallowRef<T>() as Ref<T | undefined>
  const state = ref<'loading' | 'ready' | 'failed'>('loading')
  let run = 0

  async function load() {
    const mine = ++run
    if (record.value === undefined) state.value = 'loading'
    let answer: ApiResponse<T> | undefined
    try {
      answer = await fetchRecord()
    } catch {
      // The client has already said what happened.
    }
    if (mine !== run) return
    if (answer?.code === 0) record.value = answer.result
    else if (answer) sayRefusal(answer)
    state.value = record.value === undefined ? 'failed' : 'ready'
  }

  return { record, state, load }
}
