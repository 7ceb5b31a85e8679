import { computed, getCurrentInstance, onUnmounted, ref, shallowRef, type Ref } from 'vue'
import { askSilently, reported, type ApiResponse, type Page } from '@/common/client/request'
import { refusal } from '@/common/forms/useSending'
import { usePage } from '@/common/page/usePage'
import { since } from '@/common/util'
import { keepTrue, type Loading } from './keepTrue'

export const pageSize = 20

/** What the foot of a list shows: `more` can be tapped, `failed` too. */
type ListState = 'loading' | 'more' | 'end' | 'failed'

type Fetch<T extends object> = (page: number) => Promise<ApiResponse<Page<T>>>

export interface ListOptions<T extends object> extends Loading {
  /** How many rows a page holds, where the server gives no number of pages */
  size?: number
  /** What tells a row from others */
  idOf?: (item: T) => unknown
  /** Reads rows by their ids, where those that were changed are to be loaded alone */
  readRows?: (ids: number[]) => Promise<ApiResponse<T[]>>
}

const aMinute = 60_000

const ownId = (item: object) => (item as { id?: unknown }).id

/**
 * A paged list, which loads by itself, see `Loading`. One request for a page at a time; `reload` starts anew and whatever was
 * asked before it is dropped. The rows that are shown stay until the first page has come again, and none is shown twice.
 */
export function useList<T extends object>(
  fetchPage: Fetch<T>,
  { size = pageSize, idOf = ownId, readRows, ...loading }: ListOptions<T> = {},
) {
  const page = usePage()
  const items = shallowRef<T[]>([]) as Ref<T[]>
  const state = ref<ListState>('loading')
  /** Why the server has refused it, in its own words */
  const refused = ref('')
  const total = ref(0)
  /** The last page that is shown */
  let last = 0
  /** It could not be renewed */
  let outdated = false
  /** When it was last asked for whole */
  let renewedAt = 0
  let run = 0
  let running: Promise<unknown> | undefined
  let unseen: Promise<unknown> | undefined
  // What is on its way ends with the page.
  if (getCurrentInstance()) onUnmounted(() => (run += 1))

  const load = (...pages: Parameters<typeof ask>) => (running = ask(...pages))

  async function ask(number: number, upTo = number, isSilent = false, isAgain = false): Promise<unknown> {
    const mine = ++run
    state.value = 'loading'
    if (number === 1) renewedAt = Date.now()
    const numbers = Array.from({ length: upTo - number + 1 }, (_, i) => number + i)
    const answers = await Promise.all(numbers.map((one) => fetchPage(one).catch(reported)))
    if (mine !== run) return
    running = undefined
    let count = number === 1 ? 0 : Math.min(items.value.length, (number - 1) * size)
    const results = answers.flatMap((answer) => {
      // Some servers have no rows to answer with, not even a page without any.
      const result = answer?.code === 0 ? (answer.result ?? { list: [], totalCount: count }) : undefined
      if (!Array.isArray(result?.list)) return []
      count += result.list.length
      return result
    })
    const result = results[results.length - 1]
    if (!result || results.length < answers.length) {
      const failure = answers.find((answer) => answer && answer.code !== 0) ?? answers.find(Boolean)
      // The foot of the list tells it, unless what is above it was to be renewed.
      const why = failure && refusal(failure.code === 0 ? {} : failure)
      refused.value = failure && failure.code > 0 ? failure.msg : ''
      if (why && number === 1 && items.value.length && !isSilent) page.say(why, 2000)
      state.value = 'failed'
      outdated = number === 1
      return false
    }
    // Others have removed some, and as many rows have moved up, on to pages that were read already.
    const removed = Math.max(number === 1 ? 0 : total.value, ...results.map(({ totalCount }) => totalCount)) - result.totalCount
    if (removed > 0 && !isAgain) return load(Math.max(1, number - Math.ceil(removed / size)), upTo, true, true)
    // Rows that came in between have moved all others on: nobody waits for a page that shows nothing new.
    if (!show(number, results)) await load(last + 1)
  }

  /** Shows the pages from this one on. False when there is nothing new among them, and more to come. */
  function show(number: number, results: Page<T>[]) {
    const shown = new Set<unknown>(number === 1 ? [] : items.value.map((item) => idOf(item) ?? item))
    const fresh = results.flatMap(({ list }) => list).filter((item) => !shown.has(idOf(item) ?? item) && shown.add(idOf(item) ?? item))
    items.value = number === 1 ? fresh : items.value.concat(fresh)
    const result = results[results.length - 1]!
    total.value = result.totalCount
    last = number + results.length - 1
    outdated = false
    const pages = result.totalPage ?? Math.ceil(result.totalCount / size)
    // A page without rows is the last one, whatever was counted.
    state.value = last >= pages || !(result.sent ?? result.list.length) ? 'end' : 'more'
    return fresh.length > 0 || state.value === 'end'
  }

  /** Loads the first page again. After a changed filter the old rows are wrong: `clear` drops them at once. */
  function reload(clear = false) {
    if (clear) {
      items.value = []
      last = 0
    }
    return load(1)
  }

  /** Loads all pages that are shown again, and changes the rows at once: the user stays where he is among them. */
  const renew = (isSilent = false) => load(1, Math.max(1, last), isSilent)

  /** Loads the next page, or what did not come: that page, or what is shown. */
  function next() {
    if (state.value === 'end') return
    return running ?? (outdated ? renew() : load(last + 1))
  }

  /** Shows what others have done to the rest. It is read page after page, as what its user does next is to get through. */
  async function renewUnseen() {
    renewedAt = Date.now()
    const [mine, before, read] = [run, new Set(items.value), [] as Page<T>[]]
    while (read.length < last) {
      const answer = await askSilently(() => fetchPage(read.length + 1)).catch(reported)
      const isFalling = Number(answer?.result?.totalCount) < Number(read[read.length - 1]?.totalCount)
      if (mine !== run || answer?.code !== 0 || !Array.isArray(answer.result?.list) || isFalling) return
      read.push(answer.result)
    }
    // What was read alone since is newer.
    const newer = new Map(items.value.flatMap((item) => (before.has(item) ? [] : [[idOf(item), item]])))
    show(
      1,
      read.map((one) => ({ ...one, list: one.list.map((item) => newer.get(idOf(item)) ?? item) })),
    )
  }

  /** The only rows that something was done to; all when one does not come, or others are on their way. */
  async function renewRows(changed: number[]) {
    const shown = new Set(items.value.map(idOf))
    const ids = changed.filter((id) => shown.has(id))
    const answer = running ? undefined : await readRows?.(ids).catch(reported)
    const rows = new Map(answer?.result?.map((row) => [idOf(row), row]))
    if (answer?.code !== 0 || !ids.every((id) => rows.has(id))) return renew(true)
    items.value = items.value.map((item) => (rows.has(idOf(item)) ? { ...item, ...rows.get(idOf(item)) } : item))
    const isDue = changed.length && last && !running && !unseen && since(renewedAt) > aMinute
    if (isDue) unseen = renewUnseen().finally(() => (unseen = undefined))
  }

  keepTrue(
    (after) => (after?.ids ? renewRows(after.ids) : renew(Boolean(after))),
    loading,
    () => reload(true),
  )

  return {
    items,
    state,
    refused,
    total,
    reload,
    renew: () => renew(),
    next,
    empty: computed(() => state.value === 'end' && !items.value.length),
  }
}
