import { reactive, ref, shallowRef } from 'vue'
import type { Lang } from '@/common/language'
import { filterFields, loadOptions, type FilterItem, type FilterValue } from './filterList'
import type { FilterReport } from './useFilter'

/**
 * What a list screen needs to be narrowed by a FilterDrawer: the items with their options, whether the drawer is
 * open, and the fields to send with the list. `keyword` is the list's name for the typed words.
 */
export function useFilterList(lang: Lang, items: FilterItem[], keyword = 'name') {
  const filterList = reactive(items)
  const visible = ref(false)
  const filterParams = shallowRef<Record<string, FilterValue>>({})

  async function getFilter() {
    for (const item of filterList) {
      if (item.type === 'custom' && item.getMethod && !item.hide) item.detailList = await loadOptions(item.getMethod, lang)
    }
  }

  /** Takes a confirmed choice over; the screen loads its list anew. */
  function resultConditon({ result, keywords }: FilterReport) {
    visible.value = false
    filterParams.value = filterFields(filterList, result)
    if (keywords) filterParams.value[keyword] = keywords
  }

  return { filterList, visible, filterParams, getFilter, resultConditon }
}
