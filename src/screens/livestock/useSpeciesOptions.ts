import { computed } from 'vue'
import { useLang } from '@/common/language'
import { optionsOf } from '@/common/records/names'
import { useRecord } from '@/common/records/useRecord'
import { speciesOf } from '@/model/livestock/species'

/** The species of a pasture, to choose from. */
export function useSpeciesOptions(ranchId: number) {
  const { lang } = useLang()
  const { record } = useRecord(() => speciesOf(ranchId), { of: () => ranchId })
  return computed(() => optionsOf(record.value?.list, lang))
}
