import { usePage } from '@/common/page/usePage'
import { useSelection } from '@/common/records/useSelection'
import { isWeighed, type Animal } from '@/model/livestock/animal'
import { texts } from './texts'
import type { Animals } from './useAnimals'

/** The ticked animals of a list. For a sale only weighed ones can be ticked. */
export function useTicks({ list }: Animals, { forSale = false, always = false } = {}) {
  const { say } = usePage()
  const pickable = (animal: Animal) => !forSale || isWeighed(animal)
  const ticks = useSelection<Animal>(list, { always, pickable })

  async function selectAll() {
    if ((await ticks.selectAll()) && !list.items.value.every(pickable)) say(texts.someNotWeighed)
  }

  return { ...ticks, selectAll }
}

export type Ticks = ReturnType<typeof useTicks>
