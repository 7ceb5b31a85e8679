import { computed, ref, watchEffect } from 'vue'
import { resultAs } from '@/common/client/readAs'
import { askSilently, reported } from '@/common/client/request'
import { useLang, type Lang } from '@/common/language'
import { pasture } from '@/common/texts/pasture'
import type { FilterItem } from '@/components/filter/filterList'
import { useNarrowedList } from '@/components/filter/useNarrowedList'
import { isThere, readAnimals, type Animal, type AnimalFilter, type AnimalQuery, type AnimalView } from '@/model/livestock/animal'
import { readAnimalsWith } from '@/model/livestock/many'
import { unsentWeights } from '@/store/unsentWeights'
import { texts } from './texts'

const size = 100

/** "No" is what holds without a choice. */
const isOut = (lang: Lang) => [
  { title: pasture.true[lang], value: true },
  { title: pasture.false[lang], value: '' },
]

/** What a list of animals can be narrowed by; for a supply also by whether they have left already. */
const filters = (lang: Lang, livestockTypeId: number, supplies: boolean): FilterItem<AnimalFilter>[] => [
  {
    key: 'livestockVarietyId',
    title: texts.variety[lang],
    type: 'custom',
    getMethod: { url: 'livestock/livestockvariety/', data: { livestockTypeId } },
  },
  { key: 'sexId', title: texts.sex[lang], type: 'custom', getMethod: { url: 'config/dict/tree/code?code=livestock_sex' } },
  { key: 'birthday', title: texts.birthday[lang], type: 'range', lowerKey: 'birthdayLower', topKey: 'birthdayTop' },
  { key: 'weight', title: texts.weight[lang], type: 'rangenumber', lowerKey: 'weightLower', topKey: 'weightTop' },
  { key: 'dataRate', title: texts.rate[lang], type: 'rangenumber', lowerKey: 'dataRateLower', topKey: 'dataRateTop' },
  ...(supplies ? [{ key: 'isOut' as const, title: pasture.filter.isOut[lang], type: 'custom' as const, detailList: isOut(lang) }] : []),
]

/** The animals of a place, narrowed by a filter and by words; before that, those that came `ticked` stand first. */
export function useAnimals(place: () => AnimalQuery, view: AnimalView, { supplies = false, ticked = [] as number[] } = {}) {
  const { lang } = useLang()
  /** The row in the open herd of every animal that was seen, also of those that a filter hides now */
  const rows = new Map<number, number>()

  /** How many are there, where that takes more than one page to tell */
  const there = ref<number>()
  let counted = ''
  let counting: unknown
  async function count(fields: AnimalFilter) {
    const mine = (counting = {})
    // The number of other animals is none of these.
    const filter = JSON.stringify(fields)
    if (filter !== counted) there.value = undefined
    counted = filter
    const answer = await askSilently(() => readAnimals({ ...place(), ...fields, page: 1, limit: 1 }, 'has')).catch(reported)
    if (mine === counting && answer?.code === 0) there.value = answer.result?.totalCount ?? 0
  }

  /** Those that were changed. Only the list of a herd tells their rows there. */
  const readRows = (ids: number[]) =>
    resultAs(readAnimalsWith(ids), (found) => found.map((one) => ({ ...one, livestockLivestockGroupId: rows.get(one.id) })))

  const narrowed = useNarrowedList(
    filters(lang, place().livestockTypeId, supplies),
    async (page, fields) => {
      const begins = page === 1 && !Object.keys(fields).length
      const [{ result, ...answer }, first] = await Promise.all([
        readAnimals({ ...place(), ...fields, page, limit: size }, view),
        begins ? readAnimalsWith(ticked) : undefined,
      ])
      for (const { id, livestockLivestockGroupId } of result?.list ?? []) rows.set(id, livestockLivestockGroupId ?? 0)
      if (view === 'all' && page === 1 && Number(result?.totalCount) > size) void count(fields)
      return { ...answer, result: result && { ...result, list: [...(first?.result ?? []), ...result.list] } }
    },
    { size, of: () => place().ranchId, shows: ['animals', 'herds'], shared: true, readRows },
  )

  // What their user has typed, and the server may not have yet, stands in the rows until they load again after it.
  watchEffect(() => {
    const { items } = narrowed.list
    const unsent = unsentWeights()
    const isOld = ({ id, weight }: Animal) => unsent.has(id) && unsent.get(id) !== weight
    if (items.value.some(isOld)) items.value = items.value.map((one) => (isOld(one) ? { ...one, weight: unsent.get(one.id) } : one))
  })

  /** The list of all also holds those that were delivered or lost, which do not count. */
  const total = computed(() => {
    const { items, total } = narrowed.list
    if (view !== 'all') return total.value
    return total.value > size ? there.value : items.value.filter((animal) => isThere(animal) && rows.has(animal.id)).length
  })
  return { ...narrowed, rows, total }
}

export type Animals = ReturnType<typeof useAnimals>
