import { computed, ref } from 'vue'
import { closeOnBack } from '@/common/layers'
import { usePage } from '@/common/usePage'
import { useSelection } from '@/common/useSelection'
import { isWeighed, type Animal } from '@/model/livestock/animal'
import { texts } from './texts'
import type { Animals } from './useAnimals'

/** The ticked animals of a list. For a sale only weighed ones can be ticked. Back ends it, unless the page is there for nothing else. */
export function useTicks({ list }: Animals, { forSale = false, always = false } = {}) {
  const { say } = usePage()
  const { ids, toggle, selectAll, stop, progress } = useSelection<Animal>(list)
  const selecting = ref(always)
  closeOnBack(() => select(false), () => selecting.value && !always)
  const all = computed(
    () => ids.size > 0 && ids.size >= list.total.value && list.state.value === 'end' && list.items.value.every(({ id }) => ids.has(id)),
  )

  /** Begins or ends to tick; either way nothing is ticked then. */
  function select(on: boolean) {
    stop()
    ids.clear()
    selecting.value = on
  }

  async function tickAll() {
    if (progress.value) return stop()
    if (all.value) return list.items.value.forEach(({ id }) => ids.delete(id))
    await selectAll()
    const light = forSale ? list.items.value.filter((animal) => !isWeighed(animal)) : []
    for (const { id } of light) ids.delete(id)
    if (light.length) say(texts.someNotWeighed)
  }

  return { ids, toggle, stop, progress, selecting, all, select, tickAll }
}

export type Ticks = ReturnType<typeof useTicks>
