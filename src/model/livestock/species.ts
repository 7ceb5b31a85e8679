import { changes } from '@/common/client/changes'
import { dictionary } from '@/common/records/names'
import { $api, type ApiResponse, type Page } from '@/common/client/request'

export interface Breed {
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
export const speciesOf = (ranchId: number) => $api.GET<Page<LivestockType>>('livestock/livestocktype/all', { ranchId })

/** All species with their breeds. */
export const allSpecies = () => $api.GET<Page<LivestockType>>('livestock/livestocktype', { page: 1, limit: 50 })

export const breedsOf = (livestockTypeId: number) =>
  $api.GET<Page<Breed>>('livestock/livestockvariety/', { livestockTypeId })

export const sexes = () => dictionary('livestock_sex')

export interface OwnSpecies extends LivestockType {
  /** Whether the pasture can sell it */
  active: boolean
}

/** The species with what the pasture has of each: those for sale first, then the most numerous. */
export async function ownSpecies(ranchId: number): Promise<ApiResponse<OwnSpecies[]>> {
  const [species, sales] = await Promise.all([
    speciesOf(ranchId),
    $api.GET<{ livestockSoldType?: number }[]>('purchase/sale/ranch', { ranchId }),
  ])
  if (species.code !== 0 || sales.code !== 0) return { ...(species.code === 0 ? sales : species), result: undefined }
  const sold = new Set(sales.result?.map(({ livestockSoldType }) => livestockSoldType))
  const list = (species.result?.list ?? []).map((one) => ({ ...one, active: sold.has(one.id) }))
  const rank = ({ active, numberLivestockType = 0 }: OwnSpecies) => (active ? 1e9 : 0) + numberLivestockType
  return { ...species, result: sold.size ? list.sort((a, b) => rank(b) - rank(a)) : list }
}

export const activateSpecies = (ranchId: number, livestockSoldType: number) =>
  changes('sales', $api.POST('purchase/sale', { ranchId, language: 0, livestockSoldType }, 'JSON'))
