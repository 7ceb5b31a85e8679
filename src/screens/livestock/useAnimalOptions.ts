import { computed } from 'vue'
import type { Lang } from '@/common/language'
import { useRecord } from '@/common/useRecord'
import { breedName, breedsOf, sexes, sexName } from '@/model/livestock/species'

/** The breeds of a species and the sexes, to choose from. */
export function useAnimalOptions(lang: Lang, livestockTypeId: number) {
  const breeds = useRecord(() => breedsOf(livestockTypeId))
  const kinds = useRecord(sexes)
  void breeds.load()
  void kinds.load()
  return {
    varieties: computed(() => (breeds.record.value?.list ?? []).map((one) => ({ value: one.id, title: breedName(one, lang) }))),
    sexOptions: computed(() => (kinds.record.value ?? []).map((one) => ({ value: one.id, title: sexName(one, lang) }))),
  }
}
