import { computed, ref, shallowRef, type Ref } from 'vue'
import type { ApiResponse, Page } from './request'
import { sayRefusal } from './useSending'

export const pageSize = 20

/** What the foot of a list shows: `more` can be tapped, `failed` too. */
export type ListState = 'loading' | 'more' | 'end' | 'failed'

type Fetch<T> = (page: number) => Promise<ApiResponse<Page<T>>>

/**
 * A paged list. One request for a page at a time; `reload` starts anew and whatever was asked before it is dropped;
 * the page number rises only with a good answer.
 */
export function useList<T>(fetchPage: Fetch<T>) {
  const items = shallowRef<T[]>([]) as Ref<T[]>
  const state = ref<ListState>('loading')
  const total = ref(0)
  let page = 0
  let run = 0
  let busy = false

  async function load() {
    const mine = run
    busy = true
    state.value = 'loading'
    let answer: ApiResponse<Page<T>> | undefined
    try {
      answer = await fetchPage(page + 1)
    } catch {
      // The client has already said what happened.
    }
    if (mine !== run) return
    busy = false
    const result = answer?.code === 0 ? answer.result : undefined
    if (!result || !Array.isArray(result.list)) {
      const refused = answer && answer.code > 0
      state.value = refused ? 'more' : 'failed'
      if (answer) sayRefusal(answer.code === 0 ? {} : answer)
      return
    }
    page += 1
    items.value = page === 1 ? result.list : items.value.concat(result.list)
    total.value = result.totalCount
    const pages = result.totalPage ?? Math.ceil(result.totalCount / pageSize)
    state.value = page >= pages ? 'end' : 'more'
  }

  /** Loads the first page again. The old items stay until the new ones are there, unless `clear` is set. */
  function reload(clear = false) {
    run += 1
    page = 0
    if (clear) items.value = []
    return load()
  }

  /** Loads the next page, or the one that did not come. */
  function next() {
    if (busy || state.value === 'end') return
    return load()
  }

  return { items, state, total, reload, next, empty: computed(() => state.value === 'end' && !items.value.length) }
}
