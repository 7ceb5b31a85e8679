import { computed, ref, shallowReactive } from 'vue'
import type { useList } from './useList'

type Selectable<T extends object> = Pick<ReturnType<typeof useList<T>>, 'items' | 'state' | 'total' | 'next'>

/**
 * Many rows of a list, chosen by their ids. They stay chosen when the list reloads, is filtered or shows its next page.
 * Let each row be a component that asks `ids.has(id)` for its own id: a tap then draws that row alone.
 */
export function useSelection<T extends { id: number }>(list: Selectable<T>) {
  const ids = shallowReactive(new Set<number>())
  const gathering = ref(false)

  function toggle(id: number) {
    if (!ids.delete(id)) ids.add(id)
  }

  /** Chooses all rows, also those that are not loaded yet. False when `stop` or a page that did not come ended it. */
  async function selectAll(): Promise<boolean> {
    if (gathering.value) return false
    gathering.value = true
    let loaded = -1
    while (gathering.value && list.items.value.length > loaded) {
      loaded = list.items.value.length
      for (const { id } of list.items.value) ids.add(id)
      await list.next()
    }
    gathering.value = false
    return list.state.value === 'end'
  }

  function stop() {
    gathering.value = false
  }

  /** How far `selectAll` has come, such as "312 / 1840". Nothing while it does not run. */
  const progress = computed(() => (gathering.value ? `${ids.size} / ${list.total.value}` : ''))

  return { ids, toggle, selectAll, stop, progress }
}
