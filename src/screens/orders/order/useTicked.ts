import { computed, onUnmounted, shallowReactive, watch, type Ref } from 'vue'
import { keep, keptRecord } from '@/common/storage'
import type { LivestockOrder } from '@/model/orders/order'
import { orderStates } from '@/model/orders/states'

const key = 'untickedAnimals'
const kept = () => keptRecord<Record<number, number[] | undefined>>(key) ?? {}

/** Those of the orders that are on a page, by the order's id: the same one may also lie open below, as the card of a chat opens it anew. */
const shown = new Map<number, Set<number>>()

/**
 * The ticked animals of a new order: all but those that its user has unticked. These are kept on the phone until the order waits
 * for something else, as he may leave the page, or the app, before he knows what came of his answer.
 */
export function useTicked(id: number, order: Ref<LivestockOrder | undefined>) {
  const ids = computed(() => order.value?.livestockOrderLivestockEntityList.map((animal) => animal.id) ?? [])
  const unticked = shown.get(id) ?? shallowReactive(new Set(kept()[id]))
  if (!shown.has(id)) {
    shown.set(id, unticked)
    onUnmounted(() => shown.delete(id))
  }
  const ticked = computed(() => ids.value.filter((one) => !unticked.has(one)))

  const write = () => keep(key, { ...kept(), [id]: unticked.size ? [...unticked] : undefined })

  function tick(some: number[], isOn: boolean) {
    for (const one of some) {
      if (isOn) unticked.delete(one)
      else unticked.add(one)
    }
    write()
  }

  function tickAnew() {
    if (!unticked.size) return
    unticked.clear()
    write()
  }
  watch(order, (now) => now && !orderStates[now.status]?.steps.includes('accept') && tickAnew())

  let isDecided = false
  onUnmounted(() => isDecided && tickAnew())
  /** The page shows what was decided until it has gone. What is left is decided anew, also where the app ends first. */
  function decide() {
    isDecided = true
    keep(key, { ...kept(), [id]: undefined })
  }

  return { ids, ticked, tick, decide }
}
