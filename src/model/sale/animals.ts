import { changes } from '@/common/client/changes'
import { $api, type ApiResponse, type Page } from '@/common/client/request'
import type { Animal, AnimalStatus, AnimalTerms } from '../livestock/animal'
import { animalsWith, inPortions, type Outcome } from '../livestock/many'

/** An animal on sale as the search finds it. */
export interface FoundAnimal {
  id: number
  child_livestock_id: number
  child_livestock_code: string
  child_livestock_weight?: number
  child_livestock_variety_id?: number | string
  child_livestock_sex_id?: number
  /** A date's text */
  child_livestock_birthday?: string
  child_livestock_data_rate?: number
  child_unit_price: number
  child_unit_deposit: number
  /** A date's text, with or without a time */
  child_column_time?: string
}

interface Search {
  saleId: number
  livestockTypeId: number
  page: number
}

export const animalsOnSale = (query: Search) => $api.GET<Page<FoundAnimal>>('search/salelivestock', { limit: 20, ...query })

/** What the search tells of an animal, and what else the registry `knows` of it. */
export function termsOf(found: FoundAnimal, known?: Animal): AnimalTerms {
  const { child_livestock_birthday: birthday, child_livestock_variety_id: variety } = found
  return {
    livestockEntity: {
      livestockVarietyName: variety ? String(variety) : undefined,
      ...known,
      status: 4,
      id: found.child_livestock_id,
      code: found.child_livestock_code,
      weight: found.child_livestock_weight,
      sexId: found.child_livestock_sex_id,
      birthday: (birthday && Date.parse(birthday)) || undefined,
      dataRate: found.child_livestock_data_rate,
    },
    unitPrice: found.child_unit_price,
    unitDeposit: found.child_unit_deposit,
    columnTime: found.child_column_time?.slice(0, 10),
  }
}

interface Offer {
  ranchId: number
  /** The species */
  livestockSoldType: number
  livestockIdList: number[]
  unitPrice: number
  unitDeposit: number
  /** "YYYY-MM-DD" or "yyyy/MM/dd" */
  columnTime: string
}

async function idsIn(status: AnimalStatus, ids: number[]): Promise<ApiResponse<number[]>> {
  const { result, ...answer } = await animalsWith(ids)
  return { ...answer, result: result?.filter((animal) => animal.status === status).map(({ id }) => id) }
}

/** Brings animals from one state into another. What a colleague has sold or a buying point has ordered meanwhile stays as it is. */
async function bring(ids: number[], from: AnimalStatus, to: AnimalStatus, send: (livestockIdList: number[]) => Promise<ApiResponse>): Promise<ApiResponse<Outcome>> {
  const { result: ready = [], ...read } = await idsIn(from, ids)
  if (read.code !== 0) return read
  // The server says why when it can be done to none.
  const sent = inPortions(ready.length ? ready : ids, (list) => send(JSON.parse(list) as number[]), {
    findDone: async (some) => (await idsIn(to, some)).result ?? [],
  })
  const { result, ...answer } = await changes('sales', sent)
  const done = new Set(result?.done)
  return { ...answer, result: result && { ...result, left: ids.filter((id) => !done.has(id)) } }
}

export const putOnSale = ({ livestockIdList, ...terms }: Offer) =>
  bring(livestockIdList, 0, 4, (some) => $api.POST('purchase/salelivestock', { ...terms, livestockIdList: some }, 'JSON'))

export const takeOffSale = (ids: number[]) =>
  bring(ids, 4, 0, (livestockIdList) => $api.POST('purchase/salelivestock/off/sale', { livestockIdList }, 'JSON'))
