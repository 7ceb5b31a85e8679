import { changes } from '@/common/client/changes'
import { $api } from '@/common/client/request'
import type { CatalogueItem } from './catalogue'

/** How a pasture keeps its animals of one type of the catalogue. */
export interface HerdInformation {
  varietyId?: number
  variety?: CatalogueItem
  methodId?: number
  method?: CatalogueItem
  qty?: number | string
}

/** Nothing where the pasture has not said yet. */
export const readHerdInformation = (ranch_id: number, type_id: number) =>
  $api.GET<HerdInformation>('ranch/ranchlivestocktype', { ranch_id, type_id })

/** The server takes the whole: what is changed goes over what it has now. */
export async function saveHerdInformation(ranchId: number, typeId: number, changed: HerdInformation) {
  const { result, ...answer } = await readHerdInformation(ranchId, typeId)
  if (answer.code !== 0) return answer
  const { varietyId, methodId, qty } = { ...result, ...changed }
  return changes('traces', $api.PUT('ranch/ranchlivestocktype', { ranchId, typeId, varietyId, methodId, qty }, 'JSON'))
}

/** What traces add to the price of an animal of this type; shown as the server says it. */
export const readTracePrice = (ranchId: number, type_id: number) =>
  $api.GET<string | number>(`ranch/ranch/${ranchId}/trace/price`, { type_id })
