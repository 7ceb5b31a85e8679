import { lookup } from '@/common/client/lookup'
import { resultAs } from '@/common/client/readAs'
import { $api, type Page } from '@/common/client/request'
import type { Lang } from '@/common/language'
import { nameOf, readDictionary } from '@/common/records/names'
import type { Animal } from './animal'

interface Breed {
  id: number
  name: string
  nameMn?: string
}

/** A species of the registry. Its ids are not those of the traceability's catalogue. */
export interface LivestockType extends Breed {
  /** A file */
  icon?: number
  /** The animals of the pasture that was asked for */
  numberLivestockType?: number
  livestockVarietyEntitys?: Breed[]
}

/** The species with the number of the pasture's animals of each. */
export const readSpecies = (ranchId: number, all = true) =>
  $api.GET<Page<LivestockType>>(`livestock/livestocktype/${all ? 'all/' : ''}`, { ranchId })

/** All species with their breeds. */
export const readAllSpecies = () => $api.GET<Page<LivestockType>>('livestock/livestocktype', { page: 1, limit: 50 })

/** For templates, see `lookup`. */
export const speciesOf = lookup((id) => resultAs(readAllSpecies(), ({ list }) => list.find((species) => species.id === id)))

/** The name of an animal's species. Animals bear the Chinese one alone. */
export function speciesNameOf({ livestockTypeId, livestockTypeName }: Partial<Animal>, lang: Lang) {
  const species = lang === 'cn' ? undefined : speciesOf(livestockTypeId)
  return species ? nameOf(species, lang) : livestockTypeName
}

export const readBreeds = (livestockTypeId: number) => $api.GET<Page<Breed>>('livestock/livestockvariety/', { livestockTypeId })

export const readSexes = () => readDictionary('livestock_sex')

/** For templates, see `lookup`. */
export const sexOf = lookup((id) => resultAs(readSexes(), (all) => all.find((sex) => sex.id === id)))
