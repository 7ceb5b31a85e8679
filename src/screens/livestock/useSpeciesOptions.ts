import { useOptions } from '@/common/records/useOptions'
import { speciesOf } from '@/model/livestock/species'

/** The species of a pasture, to choose from. */
export const useSpeciesOptions = (ranchId: number) => useOptions(() => speciesOf(ranchId), { of: () => ranchId })
