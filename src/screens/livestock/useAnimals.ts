import { onUnmounted, ref, watch } from 'vue'
import type { Lang } from '@/common/language'
import { pasture } from '@/common/texts/pasture'
import { useList } from '@/common/useList'
import type { FilterItem } from '@/components/filter/filterList'
import { useFilterList } from '@/components/filter/useFilterList'
import { animalsOf, type AnimalFilter, type AnimalQuery, type AnimalView } from '@/model/livestock/animal'
import { texts } from './texts'

const size = 100

const isOut = (lang: Lang) => [
  { title: pasture.true[lang], value: true },
  { title: pasture.false[lang], value: false },
]

/** What a list of animals can be narrowed by; for a supply also by whether they have left already. */
const filters = (lang: Lang, livestockTypeId: number, supplies: boolean): FilterItem[] => [
  { key: 'livestockVarietyId', title: texts.variety[lang], type: 'custom', getMethod: { url: 'livestock/livestockvariety/', data: { livestockTypeId } } },
  { key: 'sexId', title: texts.sex[lang], type: 'custom', getMethod: { url: 'config/dict/tree/code?code=livestock_sex' } },
  { key: 'birthday', title: texts.birthday[lang], type: 'range', lowerKey: 'birthdayLower', topKey: 'birthdayTop' },
  { key: 'weight', title: texts.weight[lang], type: 'rangenumber', lowerKey: 'weightLower', topKey: 'weightTop' },
  { key: 'dataRate', title: texts.rate[lang], type: 'rangenumber', lowerKey: 'dataRateLower', topKey: 'dataRateTop' },
  ...(supplies ? [{ key: 'isOut', title: pasture.filter.isOut[lang], type: 'custom' as const, detailList: isOut(lang) }] : []),
]

/** The animals of a place, narrowed by a filter and by words. */
export function useAnimals(lang: Lang, place: () => AnimalQuery, view: AnimalView, supplies = false) {
  const filter = useFilterList(lang, filters(lang, place().livestockTypeId, supplies))
  void filter.getFilter()
  const words = ref('')
  /** The row in the open herd of every animal that was seen, also of those that a filter hides now */
  const rows = new Map<number, number>()

  const list = useList(
    async (page) => {
      const name = words.value.trim() || undefined
      const answer = await animalsOf({ ...place(), ...(name && { name }), ...(filter.filterParams.value as AnimalFilter), page, limit: size }, view)
      for (const { id, livestockLivestockGroupId } of answer.result?.list ?? []) rows.set(id, livestockLivestockGroupId ?? 0)
      return answer
    },
    { size },
  )

  let typing: ReturnType<typeof setTimeout> | undefined
  function search() {
    clearTimeout(typing)
    return list.reload(true)
  }
  /** Words count as soon as the user pauses: not everybody looks for the search key of his keyboard. */
  watch(words, () => {
    clearTimeout(typing)
    typing = setTimeout(search, 600)
  })
  onUnmounted(() => clearTimeout(typing))

  return { list, search, words, rows, ...filter }
}

export type Animals = ReturnType<typeof useAnimals>
