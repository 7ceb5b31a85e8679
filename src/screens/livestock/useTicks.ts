import { computed } from 'vue'
import { usePage } from '@/common/page/usePage'
import { useSelection } from '@/common/records/useSelection'
import { isThere, isWeighed, type Animal } from '@/model/livestock/animal'
import { texts } from './texts'
import type { Animals } from './useAnimals'

/**
 * The ticked animals of a list. All at once are those that are there, and the others only when none is. For a sale only weighed
 * ones can be ticked. Where many are managed, nothing is done to those that a new filter hides: it unticks all. Where they are
 * `always` ticked, to be collected for something, they stay.
 */
export function useTicks({ list, total, narrowedBy }: Animals, { forSale = false, always = false, given = [] as number[] } = {}) {
  const { say } = usePage()
  const pickable = (animal: Animal) => (forSale ? isWeighed(animal) : isThere(animal) || total.value === 0)
  const counted = { ...list, total: computed(() => total.value || list.total.value) }
  const ticks = useSelection<Animal>(counted, { given, always, pickable, under: () => narrowedBy.value })
  const hidden = computed(() => ticks.ids.size - list.items.value.filter(({ id }) => ticks.ids.has(id)).length)

  async function selectAll() {
    if ((await ticks.selectAll()) && forSale && !list.items.value.every(isWeighed)) say(texts.someNotWeighed)
  }

  return { ...ticks, hidden, selectAll }
}

export type Ticks = ReturnType<typeof useTicks>
