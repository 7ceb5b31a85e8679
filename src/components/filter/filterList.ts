import { $api } from '@/common/client/request'
import type { Lang } from '@/common/language'
import { optionsOf, type DictionaryItem } from '@/common/records/names'

export type FilterValue = string | number | boolean

export interface FilterOption {
  title: string
  value: FilterValue
}

/** Where options come from. `associatedValue` among the data stands for the choice that they depend on. */
interface FilterSource {
  url: string
  data?: Record<string, FilterValue | undefined>
}

export interface ChoiceItem {
  key: string
  title: string
  type: 'custom'
  /** Shown once it has options. */
  detailList?: FilterOption[]
  isMutiple?: boolean
  /** The item whose options depend on the choice made here. */
  associatedKey?: string
  /** Its options wait for a choice in another item. */
  hide?: boolean
  getMethod?: FilterSource
}

export interface RangeItem {
  key: string
  title: string
  /** Days, days with a time, or numbers. */
  type: 'range' | 'rangetime' | 'rangenumber'
  /** The request's names for the two bounds. */
  lowerKey: string
  topKey: string
}

export type FilterItem = ChoiceItem | RangeItem

/** The choice in each item by its key: a value, a list of them, or the two bounds; the empty text is none. */
export type FilterResult = Record<string, FilterValue | FilterValue[]>

export const associatedValue = '${associatedValue}'

/** The options of a source; none when it cannot be reached. */
export async function loadOptions({ url, data = {} }: FilterSource, lang: Lang, chosen?: FilterValue): Promise<FilterOption[]> {
  const fields = Object.entries(data).map(([name, value]) => [name, value === associatedValue ? chosen : value])
  try {
    const { result } = await $api.GET<DictionaryItem[] | { list?: DictionaryItem[] }>(url, Object.fromEntries(fields))
    return optionsOf(Array.isArray(result) ? result : result?.list, lang)
  } catch {
    return []
  }
}

/** The choices as the fields of a list request. A range with one bound sends the other as the empty text. */
export function filterFields(list: FilterItem[], result: FilterResult): Record<string, FilterValue> {
  const fields: Record<string, FilterValue> = {}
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
