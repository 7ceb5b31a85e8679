import { useOptions } from '@/common/records/useOptions'
import { breedsOf, sexes } from '@/model/livestock/species'

/** The breeds of a species and the sexes, to choose from. */
export const useAnimalOptions = (livestockTypeId: number) => ({
  breeds: useOptions(() => breedsOf(livestockTypeId)),
  sexes: useOptions(sexes),
})
