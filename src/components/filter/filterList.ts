import { $api } from '@/common/client/request'
import type { Lang } from '@/common/language'
import { optionsOf, type DictionaryItem } from '@/common/records/names'

type FilterValue = string | number | boolean

export type FilterFields = Record<string, FilterValue>

export interface FilterOption {
  title: string
  value: FilterValue
}

/** Where options come from. `associatedValue` among the data stands for the choice that they depend on. */
interface FilterSource {
  url: string
  data?: Record<string, FilterValue | undefined>
}

/** The names of a request's fields */
type Name<Fields> = keyof Fields & string

export interface ChoiceItem<Fields = FilterFields> {
  key: Name<Fields>
  title: string
  type: 'custom'
  /** Shown once it has options. */
  detailList?: FilterOption[]
  isMutiple?: boolean
  /** The item whose options depend on the choice made here. */
  associatedKey?: Name<Fields>
  /** Its options wait for a choice in another item. */
  hide?: boolean
  getMethod?: FilterSource
}

export interface RangeItem<Fields = FilterFields> {
  key: string
  title: string
  /** Days, days with a time, or numbers. */
  type: 'range' | 'rangetime' | 'rangenumber'
  /** The request's names for the two bounds. */
  lowerKey: Name<Fields>
  topKey: Name<Fields>
}

/** An item of a filter, for a request with these fields */
export type FilterItem<Fields = FilterFields> = ChoiceItem<Fields> | RangeItem<Fields>

/** The choice in each item by its key: a value, a list of them, or the two bounds; the empty text is none. */
export type FilterResult = Record<string, FilterValue | FilterValue[]>

export const associatedValue = '${associatedValue}'

/** The options of a source; none when it cannot be reached. */
export async function readFilterOptions({ url, data = {} }: FilterSource, lang: Lang, chosen?: FilterValue): Promise<FilterOption[]> {
  const fields = Object.entries(data).map(([name, value]) => [name, value === associatedValue ? chosen : value])
  try {
    const { result } = await $api.GET<DictionaryItem[] | { list?: DictionaryItem[] }>(url, Object.fromEntries(fields))
    return optionsOf(Array.isArray(result) ? result : result?.list, lang)
  } catch {
    return []
  }
}

/** The choices as the fields of a list request. A range with one bound sends the other as the empty text. */
export function filterFields(list: FilterItem[], result: FilterResult): FilterFields {
  const fields: FilterFields = {}
  for (const item of list) {
    const entry = result[item.key] ?? ''
    if (!Array.isArray(entry)) {
      if (entry !== '') fields[item.key] = entry
    } else if (item.type !== 'custom' && entry.some((bound) => bound !== '')) {
      fields[item.lowerKey] = entry[0]!
      fields[item.topKey] = entry[1]!
    }
  }
  return fields
}
