import { computed, reactive, ref, shallowRef, watch } from 'vue'
import type { ApiResponse, Page } from '@/common/client/request'
import { useLang } from '@/common/language'
import { soughtIn } from '@/common/number'
import { onShow } from '@/common/page/hooks'
import type { Loading } from '@/common/records/keepTrue'
import { useList } from '@/common/records/useList'
import { filterFields, readFilterOptions, type FilterFields, type FilterItem } from './filterList'
import type { FilterReport } from './useFilter'

interface How extends Loading {
  /** How many rows a page holds */
  size?: number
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
  { keyword = 'name', forgets = false, ...how }: How = {},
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

  /** The drawer's key: under a new one nothing is marked in it. */
  const marks = ref(0)
  function forget() {
    if (!forgets || !isFiltered.value) return
    filterParams.value = {}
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
    return list.reload(true)
  }
  /** Words count as soon as the user pauses: not everybody looks for the search key of his keyboard. */
  watch(words, (_now, _before, whenOver) => {
    typing = setTimeout(search, 600)
    whenOver(() => clearTimeout(typing))
  })

  function refresh() {
    forget()
    return search()
  }

  /** Takes what was confirmed in the drawer. */
  function resultConditon({ result, keywords }: FilterReport) {
    visible.value = false
    filterParams.value = filterFields(filterList, result)
    if (keywords) filterParams.value[keyword] = keywords
    return search()
  }

  return { list, words, search, refresh, filterList, narrowedBy, isFiltered, marks, visible, resultConditon }
}
