import { computed } from 'vue'
import { useLang } from '@/common/language'
import { optionsOf } from '@/common/records/names'
import { useRecord } from '@/common/records/useRecord'
import { breedsOf, sexes } from '@/model/livestock/species'

/** The breeds of a species and the sexes, to choose from. */
export function useAnimalOptions(livestockTypeId: number) {
  const { lang } = useLang()
  const breeds = useRecord(() => breedsOf(livestockTypeId))
  const kinds = useRecord(sexes)
  return {
    varieties: computed(() => optionsOf(breeds.record.value?.list, lang)),
    sexOptions: computed(() => optionsOf(kinds.record.value, lang)),
  }
}
