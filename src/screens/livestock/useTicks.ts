import { computed } from 'vue'
import { usePage } from '@/common/page/usePage'
import { useSelection } from '@/common/records/useSelection'
import { isWeighed, type Animal } from '@/model/livestock/animal'
import { texts } from './texts'
import type { Animals } from './useAnimals'

/**
 * The ticked animals of a list. For a sale only weighed ones can be ticked. Where many are managed, nothing is done to those
 * that a new filter hides: it unticks all. Where they are `always` ticked, to be collected for something, they stay.
 */
export function useTicks({ list, narrowedBy }: Animals, { forSale = false, always = false, given = [] as number[] } = {}) {
  const { say } = usePage()
  const pickable = (animal: Animal) => !forSale || isWeighed(animal)
  const ticks = useSelection<Animal>(list, { given, always, pickable, under: () => narrowedBy.value })
  const hidden = computed(() => ticks.ids.size - list.items.value.filter(({ id }) => ticks.ids.has(id)).length)

  async function selectAll() {
    if ((await ticks.selectAll()) && !list.items.value.every(pickable)) say(texts.someNotWeighed)
  }

  return { ...ticks, hidden, selectAll }
}

export type Ticks = ReturnType<typeof useTicks>
