import { computed, ref, shallowReactive } from 'vue'
import { closeOnBack } from '@/common/layers'
import type { LivestockGroup } from '@/model/livestock/herd'

interface How {
  /** The animals that are ticked from the start */
  given?: number[]
  /** The page is there for nothing else: back does not end it. */
  always?: boolean
  /** Which animals of a herd may be ticked; all unless told. */
  pickable?: (herd: LivestockGroup) => number[]
}

/** Animals ticked by whole herds. Those of other species that were ticked before stay so. */
export function useHerdTicks(herds: () => LivestockGroup[], { given = [], always = false, pickable = (herd) => herd.livestockIdList }: How = {}) {
  const ids = shallowReactive(new Set(given))
  const selecting = ref(always)
  closeOnBack(() => select(false), () => selecting.value && !always)
  const all = computed(() => ids.size > 0 && herds().every((herd) => pickable(herd).every((id) => ids.has(id))))

  /** Begins or ends to tick; either way nothing is ticked then. */
  function select(on: boolean) {
    ids.clear()
    selecting.value = on
  }

  function tick(herd: LivestockGroup, on: boolean) {
    for (const id of on ? pickable(herd) : herd.livestockIdList) if (on) ids.add(id)
    else ids.delete(id)
  }

  function tickAll() {
    const on = !all.value
    for (const herd of herds()) tick(herd, on)
  }

  return { ids, selecting, all, select, tick, tickAll }
}
