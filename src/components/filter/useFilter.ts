import { reactive, ref, type Ref } from 'vue'
import { serverNow } from '@/common/client/serverTime'
import { useLang } from '@/common/language'
import { numberIn } from '@/common/number'
import { format } from '@/common/util'
import { readFilterOptions, type ChoiceItem, type FilterItem, type FilterOption, type FilterResult, type RangeItem } from './filterList'

export interface FilterReport {
  result: FilterResult
  /** The same with lists as text. */
  str_result: FilterResult
  hasChoose: boolean
  keywords: string
}

export type Bound = 'min' | 'max'

const none = (item: FilterItem) =>
  item.type === 'range' || item.type === 'rangetime' || (item.type === 'custom' && item.isMutiple) ? [] : ''

/** The last day until now, for the first date picked. */
const lastDay = (pattern: string) => [serverNow() - 86400000, serverNow()].map((time) => format(new Date(time), pattern))

/** The choices of a filter drawer. They outlive its closing. */
export function useFilter(list: FilterItem[], keywords: Ref<string> = ref('')) {
  const { lang } = useLang()
  const empty = (): FilterResult => Object.fromEntries(list.map((item) => [item.key, none(item)]))
  const emptyBounds = () => Object.fromEntries(list.map(({ key }) => [key, { min: '', max: '' }]))

  const result = ref(empty())
  const bounds = ref<Record<string, Record<Bound, string>>>(emptyBounds())
  const showMoreList = ref<Record<string, boolean>>({})

  /** Each date range starts from the one picked last. */
  const lastRange = reactive({ range: lastDay('yyyy/MM/dd'), rangetime: lastDay('yyyy/MM/dd hh:mm') })

  function isChosen({ key }: ChoiceItem, { value }: FilterOption) {
    const entry = result.value[key]
    return Array.isArray(entry) ? entry.includes(value) : entry === value
  }

  function choose(item: ChoiceItem, option: FilterOption) {
    const entry = result.value[item.key]
    const chosen = isChosen(item, option)
    if (Array.isArray(entry)) {
      result.value[item.key] = chosen ? entry.filter((value) => value !== option.value) : [...entry, option.value]
      return
    }
    result.value[item.key] = chosen ? '' : option.value
    if (item.associatedKey) void follow(item)
  }

  /** Fills the item that depends on this one. An answer to a choice that has changed since is dropped. */
  async function follow(parent: ChoiceItem) {
    const item = list.find(({ key }) => key === parent.associatedKey)
    if (item?.type !== 'custom') return
    item.detailList = []
    result.value[item.key] = none(item)
    const chosen = result.value[parent.key]
    if (chosen === undefined || chosen === '' || Array.isArray(chosen) || !item.getMethod) return
    const options = await readFilterOptions(item.getMethod, lang, chosen)
    if (result.value[parent.key] === chosen) item.detailList = options
  }

  /** Without any choice there is nothing to depend on. */
  function begin() {
    for (const item of list) if (item.type === 'custom' && item.associatedKey) void follow(item)
  }
  begin()

  /** Takes the typed bounds as numbers, the lower one first. What is none stays to be corrected, and false is given. */
  function settle({ key }: FilterItem) {
    const { min, max } = bounds.value[key]!
    const numbers = [min, max].map((text) => (text.trim() ? (numberIn(text) ?? NaN) : ''))
    if (numbers.some(Number.isNaN)) return false
    if (!numbers.includes('') && numbers[0]! > numbers[1]!) numbers.reverse()
    bounds.value[key] = { min: String(numbers[0]), max: String(numbers[1]) }
    result.value[key] = numbers.some((number) => number !== '') ? numbers : ''
    return true
  }

  const settleAll = () =>
    list
      .filter(({ type }) => type === 'rangenumber')
      .map(settle)
      .every(Boolean)

  function setDates({ key, type }: RangeItem, dates: string[]) {
    result.value[key] = dates
    if (type !== 'rangenumber') lastRange[type] = dates
  }

  function reset() {
    result.value = empty()
    bounds.value = emptyBounds()
    keywords.value = ''
    begin()
  }

  function report(): FilterReport {
    const texts = Object.entries(result.value).map(([key, entry]) => [key, Array.isArray(entry) ? entry.join() : entry] as const)
    return {
      result: { ...result.value },
      str_result: Object.fromEntries(texts),
      // Chinese screens load anew on every confirmation.
      hasChoose: lang === 'cn' || texts.some(([, text]) => text !== ''),
      keywords: keywords.value,
    }
  }

  return { result, bounds, keywords, showMoreList, lastRange, isChosen, choose, settle, settleAll, setDates, reset, report }
}
