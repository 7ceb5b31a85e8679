import { changes } from '@/common/client/changes'
import { $api, type ApiResponse, type Page } from '@/common/client/request'
import { sameId } from '@/common/records/sameId'
import type { Animal, AnimalStatus, AnimalTerms } from '../livestock/animal'
import { animalsWith, inPortions, outcomeOf, type Outcome } from '../livestock/many'
import { salesOf } from './sales'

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

type Field = 'livestockVarietyId' | 'sexId' | 'isPut' | `${'min' | 'max'}${'Birthday' | 'Weight' | 'DataRate'}`
export type OnSaleFilter = { [field in Field]?: string | number }

interface Search extends OnSaleFilter {
  saleId: number
  livestockTypeId: number
  page: number
  limit?: number
}

export const animalsOnSale = (query: Search) => $api.GET<Page<FoundAnimal>>('search/salelivestock', { limit: 20, ...query })

export type AnimalOffered = AnimalTerms & { livestockEntity: Animal }

/** What the search tells of an animal, and what else the registry `knows` of it. */
export function termsOf(found: FoundAnimal, known?: Animal): AnimalOffered {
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

interface Terms {
  ranchId: number
  /** The species */
  livestockSoldType: number
  unitPrice: number
  unitDeposit: number
  /** "YYYY-MM-DD" or "yyyy/MM/dd" */
  columnTime: string
}

/** Those of them that are on sale on these very terms. */
async function soldAs(
  { ranchId, livestockSoldType, unitPrice, unitDeposit, columnTime }: Terms,
  ids: number[],
): Promise<number[] | undefined> {
  const { result: sales } = await salesOf(ranchId)
  const sale = sales?.find((one) => sameId(one.livestockSoldType, livestockSoldType))
  const { result } = sale ? await animalsOnSale({ saleId: sale.id, livestockTypeId: livestockSoldType, page: 1, limit: 9999 }) : {}
  if (!result) return undefined
  const day = columnTime.replace(/\//g, '-')
  const offered = result.list.map((found) => termsOf(found))
  const same = offered.filter(
    (one) => Number(one.unitPrice) === unitPrice && Number(one.unitDeposit) === unitDeposit && one.columnTime === day,
  )
  const sold = new Set(same.map(({ livestockEntity }) => livestockEntity.id))
  return ids.filter((id) => sold.has(id))
}

interface Change {
  from: AnimalStatus
  to: AnimalStatus
  send(livestockIdList: number[]): Promise<ApiResponse>
  /** Which of those that are in the new state are there as it is wanted; all unless told */
  wanted?(ids: number[]): Promise<number[] | undefined>
}

/**
 * Brings animals from one state into another. What an earlier try has brought there counts as done, though its answer was lost.
 * What a colleague has sold or a buying point has ordered meanwhile stays as it is.
 */
async function bring(ids: number[], { from, to, send, wanted = async (some) => some }: Change): Promise<ApiResponse<Outcome>> {
  const idsIn = (state: AnimalStatus, animals: Animal[] = []) => animals.filter(({ status }) => status === state).map(({ id }) => id)
  async function doneOf(animals?: Animal[]) {
    const there = idsIn(to, animals)
    return there.length ? wanted(there) : animals && []
  }

  const { result: animals, ...read } = await animalsWith(ids)
  if (read.code !== 0) return read
  const [ready, earlier = []] = [idsIn(from, animals), await doneOf(animals)]
  const deliver = (some: number[]) =>
    inPortions(some, (list) => send(JSON.parse(list) as number[]), { findDone: async (lost) => doneOf((await animalsWith(lost)).result) })
  // The server says why when it can be done to none.
  const sent = ready.length || !earlier.length ? deliver(ready.length ? ready : ids) : Promise.resolve(read)
  const answer: ApiResponse<Outcome> = await changes('sales', sent)
  const done = new Set([...earlier, ...(answer.result?.done ?? [])])
  return outcomeOf(
    [...done],
    ids.filter((id) => !done.has(id)),
    answer,
  )
}

export const putOnSale = (livestockIdList: number[], terms: Terms) =>
  bring(livestockIdList, {
    from: 0,
    to: 4,
    send: (some) => $api.POST('purchase/salelivestock', { ...terms, livestockIdList: some }, 'JSON'),
    wanted: (some) => soldAs(terms, some),
  })

export const takeOffSale = (ids: number[]) =>
  bring(ids, { from: 4, to: 0, send: (livestockIdList) => $api.POST('purchase/salelivestock/off/sale', { livestockIdList }, 'JSON') })
