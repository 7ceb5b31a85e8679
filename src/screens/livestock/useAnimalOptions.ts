import { useOptions } from '@/common/records/useOptions'
import { readBreeds, readSexes } from '@/model/livestock/species'

/** The breeds of a species and the sexes, to choose from. */
export const useAnimalOptions = (livestockTypeId: number) => ({
  breeds: useOptions(() => readBreeds(livestockTypeId)),
  sexes: useOptions(readSexes),
})
