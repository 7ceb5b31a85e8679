import { computed } from 'vue'
import { useChoosing } from '@/common/records/useSelection'
import type { LivestockGroup } from '@/model/livestock/herd'

interface How {
  /** The animals that are ticked from the start */
  given?: number[]
  always?: boolean
  /** Which animals of a herd may be ticked; all that are there unless told. */
  pickable?: (herd: LivestockGroup) => number[]
}

/** Animals ticked by whole herds. Those of other species that were ticked before stay so. */
export function useHerdTicks(herds: () => LivestockGroup[], { pickable = (herd) => herd.there, ...how }: How = {}) {
  const choosing = useChoosing(how)
  const { ids } = choosing
  const holdsAll = (herd: LivestockGroup) => pickable(herd).every((id) => ids.has(id))
  const all = computed(() => ids.size > 0 && herds().every(holdsAll))
  /** Whether all of it is ticked that may be. */
  const isTicked = (herd: LivestockGroup) => holdsAll(herd) && herd.livestockIdList.some((id) => ids.has(id))

  function tick(herd: LivestockGroup, on: boolean) {
    for (const id of on ? pickable(herd) : herd.livestockIdList)
      if (on) ids.add(id)
      else ids.delete(id)
  }

  function selectAll() {
    const on = !all.value
    for (const herd of herds()) tick(herd, on)
  }

  return { ...choosing, all, isTicked, tick, selectAll }
}
