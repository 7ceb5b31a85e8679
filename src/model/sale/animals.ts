import { changes } from '@/common/client/changes'
import { $api, noAnswer, type ApiResponse, type Page } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import { systemLanguage } from '@/common/language'
import { fill } from '@/common/texts/fill'
import { $util } from '@/common/util'
import { sellWeighed } from '@/store/unsentWeights'
import { animalStatus, type Animal, type AnimalStatus, type AnimalTerms } from '../livestock/animal'
import { readAnimalsWith, inPortions, outcomeOf, type Outcome } from '../livestock/many'
import { readSales } from './sales'
import { soldAlready, termsInWords } from './texts'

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

export const readAnimalsOnSale = (query: Search) => $api.GET<Page<FoundAnimal>>('search/salelivestock', { limit: 20, ...query })

export type AnimalOffered = AnimalTerms & { livestockEntity: Animal }

/** What the search tells of an animal, and what else the registry `knows` of it. */
export function offerOf(found: FoundAnimal, known?: Animal): AnimalOffered {
  const { child_livestock_birthday: birthday, child_livestock_variety_id: variety } = found
  return {
    livestockEntity: {
      livestockVarietyName: variety ? String(variety) : undefined,
      ...known,
      status: animalStatus.onSale,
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

/** How animals stand in the state into which others are brought */
interface Standing {
  /** Those that are there as it is wanted */
  done: number[]
  /** How the others are there, for the user */
  otherwise: string
}

/** Compares the animals on sale with these terms. Gives nothing when it cannot be read. */
async function readStanding(terms: Terms, ids: number[]): Promise<Standing | undefined> {
  const { ranchId, livestockSoldType } = terms
  const { result: sales } = await readSales(ranchId)
  const sale = sales?.find((one) => sameId(one.livestockSoldType, livestockSoldType))
  const { result } = sale ? await readAnimalsOnSale({ saleId: sale.id, livestockTypeId: livestockSoldType, page: 1, limit: 9999 }) : {}
  const asked = new Set(ids)
  const sold = (result?.list ?? []).map((found) => offerOf(found)).filter(({ livestockEntity }) => asked.has(livestockEntity.id))
  if (sold.length < asked.size) return undefined

  const inWords = ({ unitPrice, unitDeposit, columnTime }: Omit<AnimalOffered, 'livestockEntity'>) =>
    termsInWords({ unitPrice, unitDeposit, ...(columnTime && { columnTime: $util.formatDate(columnTime) }) })[systemLanguage.value]
  const isOther = (one: AnimalOffered) => inWords(one) !== inWords(terms)
  const others = [...new Set(sold.filter(isOther).map(inWords))].join('\n')
  return {
    done: sold.flatMap((one) => (isOther(one) ? [] : one.livestockEntity.id)),
    otherwise: others && fill(soldAlready[systemLanguage.value], [others]),
  }
}

interface Change {
  from: AnimalStatus
  to: AnimalStatus
  send(livestockIdList: number[]): Promise<ApiResponse>
  /** How those stand that are in the new state already; as it is wanted unless told */
  standing?(ids: number[]): Promise<Standing | undefined>
}

/**
 * Brings animals from one state into another. What an earlier try has brought there counts as done, though its answer was lost;
 * of those that stand there otherwise the user is told how. What a colleague has sold or a buying point has ordered meanwhile
 * stays as it is.
 */
async function bring(ids: number[], { from, to, send, standing }: Change): Promise<ApiResponse<Outcome>> {
  const idsIn = (state: AnimalStatus, animals: Animal[] = []) => animals.filter(({ status }) => status === state).map(({ id }) => id)
  let otherwise = ''
  async function findDone(animals?: Animal[]) {
    const there = idsIn(to, animals)
    if (!there.length || !standing) return animals && there
    const found = await standing(there)
    otherwise ||= found?.otherwise ?? ''
    return found?.done
  }

  const { result: animals, ...read } = await readAnimalsWith(ids)
  if (read.code !== 0) return read
  let latest = animals
  const [ready, earlier] = [idsIn(from, animals), await findDone(animals)]
  if (!ready.length && !earlier) return { code: noAnswer, msg: '', unsure: true }
  const deliver = (some: number[]) =>
    inPortions(some, (list) => send(JSON.parse(list) as number[]), {
      async findDone(lost) {
        const { result } = await readAnimalsWith(lost)
        latest = result ?? latest
        return findDone(result)
      },
    })
  // The server says why when it can be done to none.
  const isThere = !ready.length && (earlier?.length || otherwise)
  const answer = await changes<Outcome>('sales', isThere ? Promise.resolve(read) : deliver(ready.length ? ready : ids))
  const done = new Set([...(earlier ?? []), ...(answer.result?.done ?? [])])
  // What a colleague has changed of the others is no fault of the line.
  const isRefused = !done.size || idsIn(from, latest).some((id) => !done.has(id))
  return outcomeOf(
    [...done],
    ids.filter((id) => !done.has(id)),
    { ...answer, msg: otherwise || (isRefused ? answer.msg : '') },
  )
}

export const putOnSale = (livestockIdList: number[], terms: Terms) =>
  sellWeighed(livestockIdList, () =>
    bring(livestockIdList, {
      from: animalStatus.inStock,
      to: animalStatus.onSale,
      send: (some) => $api.POST('purchase/salelivestock', { ...terms, livestockIdList: some }, 'JSON'),
      standing: (some) => readStanding(terms, some),
    }),
  )

export const takeOffSale = (ids: number[]) =>
  bring(ids, {
    from: animalStatus.onSale,
    to: animalStatus.inStock,
    send: (livestockIdList) => $api.POST('purchase/salelivestock/off/sale', { livestockIdList }, 'JSON'),
  })
