import { computed, ref } from 'vue'
import { $api } from '@/common/client/request'

interface RegionItem {
  /** None: all regions of the level */
  id?: number
  label: string
}

interface Level {
  items: RegionItem[]
  chosen: RegionItem
}

const deepest = 4
const all: RegionItem = { label: '全部' }

/** Regions level by level: a choice shows what lies under it. */
export function useRegionLevels() {
  const levels = ref<Level[]>([])

  /** The region that the choices come to; none for the whole land. */
  const region = computed(() =>
    levels.value
      .map(({ chosen }) => chosen)
      .filter(({ id }) => id)
      .pop(),
  )

  async function show(path: string) {
    const above = levels.value
    const answer = await $api.GET<RegionItem[]>(`config/dict/child/${path}`).catch(() => undefined)
    const items = Array.isArray(answer?.result) ? answer.result : []
    if (levels.value === above && items.length) levels.value = [...above, { items: [all, ...items], chosen: all }]
  }

  function choose(index: number, chosen: RegionItem) {
    levels.value = [...levels.value.slice(0, index), { items: levels.value[index]!.items, chosen }]
    if (chosen.id && levels.value.length < deepest) void show(String(chosen.id))
  }

  void show('code/region')
  return { levels, region, choose }
}
