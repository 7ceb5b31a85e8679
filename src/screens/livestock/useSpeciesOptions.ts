import { computed } from 'vue'
import type { Lang } from '@/common/language'
import { useRecord } from '@/common/useRecord'
import { breedName, speciesOf } from '@/model/livestock/species'

/** The species of a pasture, to choose from. */
export function useSpeciesOptions(lang: Lang, ranchId: number) {
  const { record, load } = useRecord(() => speciesOf(ranchId))
  if (ranchId) void load()
  return computed(() => (record.value?.list ?? []).map((one) => ({ value: one.id, title: breedName(one, lang) })))
}
