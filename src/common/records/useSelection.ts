import { computed, onUnmounted, ref, shallowReactive, watch } from 'vue'
import { closeOnBack, settle } from '@/common/page/layers'
import { usePage } from '@/common/page/usePage'
import { someChosen } from '@/common/texts/failures'
import { fillBoth } from '@/common/texts/fill'
import type { useList } from './useList'

interface How {
  /** What is chosen from the start */
  given?: number[]
  /** The page is there for nothing else: back does not end it. */
  always?: boolean
}

/**
 * Many things, chosen by their ids, while the user chooses many. Let each row be a component that asks `ids.has(id)` for its
 * own id: a tap then draws that row alone.
 */
export function useChoosing({ given = [], always = false }: How = {}) {
  const ids = shallowReactive(new Set(given))
  const selecting = ref(always)
  closeOnBack(
    () => select(false),
    () => selecting.value && !always,
  )

  /** Begins or ends to choose; either way nothing is chosen then. */
  function select(on: boolean) {
    ids.clear()
    selecting.value = on
  }

  /** Something was done to the chosen: only those that are left stay so. */
  function keep(left: number[]) {
    if (!left.length && !always) return select(false)
    ids.clear()
    for (const id of left) ids.add(id)
  }

  return { ids, selecting, select, keep }
}

type Selectable<T extends object> = Pick<ReturnType<typeof useList<T>>, 'items' | 'state' | 'total' | 'next'>

interface HowInList<T> extends How {
  pickable?: (row: T) => boolean
  /** What the list is narrowed by: `narrowedBy` of `useNarrowedList` */
  under?: () => Record<string, unknown>
}

/**
 * Many rows of a list. They stay chosen when the list reloads, shows its next page or is narrowed less. When it is narrowed
 * otherwise, only those do that are collected for something, as nothing may be done to rows that nobody sees.
 */
export function useSelection<T extends { id: number }>(list: Selectable<T>, { pickable = () => true, under, ...how }: HowInList<T> = {}) {
  const page = usePage()
  const choosing = useChoosing(how)
  const { ids } = choosing
  const gathering = ref(false)
  const rows = () => list.items.value.filter(pickable)
  const all = computed(() => list.state.value === 'end' && rows().length > 0 && rows().every(({ id }) => ids.has(id)))

  // After a reload others may stand under a finger that was on its way.
  watch(list.items, (now, before) => {
    if (choosing.selecting.value && before.some(({ id }, at) => now[at]?.id !== id)) settle()
  })

  function toggle(id: number) {
    if (!ids.delete(id)) ids.add(id)
  }

  function stop() {
    gathering.value = false
  }
  // Also when back ends the choice.
  watch(choosing.selecting, stop)
  onUnmounted(stop)

  if (under) {
    watch(under, (now, before) => {
      stop()
      if (!how.always && Object.keys(now).some((name) => now[name] !== before[name])) ids.clear()
    })
  }

  /** Chooses all rows, also those that are not loaded yet, or none again; a tap meanwhile stops it. True when it chose all. */
  async function selectAll(): Promise<boolean> {
    if (gathering.value || all.value) {
      if (!gathering.value) for (const { id } of list.items.value) ids.delete(id)
      stop()
      return false
    }
    gathering.value = true
    // What the user unticks meanwhile stays so.
    const seen = new Set<number>()
    while (gathering.value) {
      for (const { id } of rows()) {
        if (!seen.has(id)) ids.add(id)
        seen.add(id)
      }
      if (list.state.value === 'end') break
      await list.next()
      if (list.state.value !== 'failed') continue
      if (gathering.value) page.say(fillBoth(someChosen, ids.size, list.total.value), 3000)
      break
    }
    stop()
    return list.state.value === 'end'
  }

  /** How far `selectAll` has come, such as "312 / 1840". Nothing while it does not run. */
  const progress = computed(() => (gathering.value ? `${ids.size} / ${list.total.value}` : ''))

  return { ...choosing, all, toggle, selectAll, stop, progress }
}
