import { computed, reactive, ref, shallowRef, watch } from 'vue'
import type { ApiResponse, Page } from '@/common/client/request'
import { useLang } from '@/common/language'
import { soughtIn } from '@/common/number'
import { onShow } from '@/common/page/hooks'
import { useList, type ListOptions } from '@/common/records/useList'
import { filterFields, readFilterOptions, type FilterFields, type FilterItem } from './filterList'
import type { FilterReport } from './useFilter'

interface How<T extends object> extends ListOptions<T> {
  /** The request's name for the words */
  keyword?: string
  /** What was chosen in the drawer holds until the user leaves the page or pulls it down. */
  forgets?: boolean
}

/**
 * A list that the user narrows by words, and by a `FilterDrawer` with these items. What he chose comes as `fields` for the
 * list's request.
 */
export function useNarrowedList<T extends object, Fields extends object = FilterFields>(
  items: FilterItem<Fields>[],
  fetchPage: (page: number, fields: Fields) => Promise<ApiResponse<Page<T>>>,
  { keyword = 'name', forgets = false, ...how }: How<T> = {},
) {
  const { lang } = useLang()
  const filterList = reactive(items)
  const visible = ref(false)
  const filterParams = shallowRef<FilterFields>({})
  const isFiltered = computed(() => Object.keys(filterParams.value).length > 0)
  const words = ref('')
  /** The words that the list was last searched for */
  const sought = ref('')
  const narrowedBy = computed<FilterFields>(() => ({ ...(sought.value && { [keyword]: sought.value }), ...filterParams.value }))

  /** What stands in the drawer's own field, in Mongolian: of these words and the others those count that were given last. */
  const keywords = ref('')

  /** The drawer's key: under a new one nothing is marked in it. */
  const marks = ref(0)
  function forget() {
    if (!forgets || !isFiltered.value) return
    filterParams.value = {}
    keywords.value = ''
    marks.value += 1
  }
  // Before the list, which loads at a show too.
  if (forgets) onShow(forget)

  const list = useList<T>((page) => fetchPage(page, narrowedBy.value as Fields), how)

  async function getFilter() {
    for (const item of filterList) {
      if (item.type === 'custom' && item.getMethod && !item.hide && !item.detailList?.length)
        item.detailList = await readFilterOptions(item.getMethod, lang)
    }
  }
  void getFilter()
  // What did not come is asked for again when it is needed.
  watch(visible, (open) => open && getFilter())

  let typing: ReturnType<typeof setTimeout> | undefined
  function search() {
    clearTimeout(typing)
    sought.value = soughtIn(words.value)
    if (sought.value && keyword in filterParams.value) {
      keywords.value = ''
      const { [keyword]: _, ...others } = filterParams.value
      filterParams.value = others
    }
    return list.reload(true)
  }
  /** Words count as soon as the user pauses: not everybody looks for the search key of his keyboard. */
  watch(words, (_now, _before, whenOver) => {
    typing = setTimeout(() => soughtIn(words.value) !== sought.value && search(), 600)
    whenOver(() => clearTimeout(typing))
  })

  function refresh() {
    forget()
    return search()
  }

  /** Takes what was confirmed in the drawer. */
  function resultConditon({ result, keywords: given }: FilterReport) {
    visible.value = false
    filterParams.value = { ...filterFields(filterList, result), ...(given && { [keyword]: given }) }
    if (given) words.value = ''
    return search()
  }

  return { list, words, search, refresh, filterList, narrowedBy, isFiltered, marks, keywords, visible, resultConditon }
}
