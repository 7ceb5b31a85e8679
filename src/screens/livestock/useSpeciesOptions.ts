import { useOptions } from '@/common/records/useOptions'
import { readSpecies } from '@/model/livestock/species'

/** The species of a pasture, to choose from. */
export const useSpeciesOptions = (ranchId: number) => useOptions(() => readSpecies(ranchId), { of: () => ranchId })
