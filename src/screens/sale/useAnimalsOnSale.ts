/*
 * Lists the animals of one sale page by page, joining each found animal with its registry entry.
 * The list request comes first and its rows are shown at once; learn then fills a reactive map by
 * animal id, and the computed animals work out their terms again as entries arrive.
 */
import { computed, shallowReactive } from 'vue'
import { askLater } from '@/common/client/lookup'
import { noAnswer, reported } from '@/common/client/request'
import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import { useNarrowedList } from '@/components/filter/useNarrowedList'
import type { Animal } from '@/model/livestock/animal'
import { readAnimalsWith } from '@/model/livestock/many'
import { readAnimalsOnSale, offerOf, type FoundAnimal } from '@/model/sale/animals'
import type { Sale } from '@/model/sale/sales'
import { animalFilters } from './filters'

/** The animals on sale under a sale, by their own ids. Pictures and breeds come after them, from the registry. */
export function useAnimalsOnSale({ id: saleId, livestockSoldType = 0 }: Sale) {
  const { lang } = useLang()
  const { here } = usePage()
  const known = shallowReactive(new Map<number, Animal>())

  async function learn(found: FoundAnimal[]) {
    const answer = await readAnimalsWith(found.map((one) => one.child_livestock_id)).catch(reported)
    for (const animal of answer?.result ?? []) known.set(animal.id, animal)
    // When no answer came, the same animals are asked for again later, after here() resolves.
    if (answer?.code === noAnswer) askLater(() => void here().then(() => learn(found)))
  }

  const narrowed = useNarrowedList(
    animalFilters(lang, livestockSoldType),
    async (page, fields) => {
      const { result, ...answer } = await readAnimalsOnSale({ ...fields, saleId, livestockTypeId: livestockSoldType, page })
      if (!result?.list) return { ...answer, result: undefined }
      // Not awaited, so the registry can't hold up the list; an empty page asks it nothing.
      if (result.list.length) void learn(result.list)
      return { ...answer, result: { ...result, list: result.list.map((found) => ({ id: found.child_livestock_id, found })) } }
    },
    { keyword: 'keyword', forgets: true, shows: ['sales', 'animals', 'orders'], shared: true },
  )
  // Until learn has stored the animal, offerOf gets undefined as its second argument.
  const animals = computed(() => narrowed.list.items.value.map(({ id, found }) => ({ id, found, terms: offerOf(found, known.get(id)) })))

  return { ...narrowed, animals }
}
