import { computed, type Ref } from 'vue'
import { useActing } from '@/common/forms/useActing'
import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import { fillBoth, withReason } from '@/common/texts/fill'
import { isWeighed, markLost, may, type Animal } from '@/model/livestock/animal'
import type { HerdHead } from '@/model/livestock/herd'
import { deleteAnimals, joinHerds, leaveHerd } from '@/model/livestock/many'
import { takeOffSale } from '@/model/sale/animals'
import { refusals, texts } from './texts'

/** What can be done with one animal, by its state. It can leave the herd that is open, and no other. */
export function useAnimalActions(animal: Ref<Animal>, herd?: HerdHead) {
  const { lang } = useLang()
  const { open, say } = usePage()
  const { act } = useActing()
  const become = (change: Partial<Animal>) => (animal.value = { ...animal.value, ...change })

  const toHerd = () =>
    open<number[]>('/pages/pasture/cn/MyAnimal/selectGroup', { livestockTypeId: animal.value.livestockTypeId }, (herds) =>
      act({ send: () => joinHerds(herds, [animal.value.id]), done: texts.added, failed: withReason(texts.notAdded) }),
    )

  /** Its row in the open herd */
  const row = computed(() => (herd?.id && animal.value.livestockLivestockGroupId) || 0)
  const fromHerd = () =>
    act({
      ask: { text: fillBoth(texts.askFromHerd, herd!.groupName), danger: true },
      send: () => leaveHerd([row.value]),
      done() {
        say(texts.removed)
        become({ livestockLivestockGroupId: 0 })
      },
      failed: withReason(texts.notRemoved),
    })

  const unsell = () =>
    act({
      ask: { text: texts.askUnsell, danger: true },
      send: () => takeOffSale([animal.value.id]),
      done() {
        say(texts.unsold)
        become({ status: 0 })
      },
      failed: withReason(texts.notUnsold),
    })

  function sell() {
    const { status, id } = animal.value
    if (status === 4) return unsell()
    if (status !== 0) return say(refusals.sell[status] ?? refusals.sell[2]!)
    if (isWeighed(animal.value)) return open('/pages/pasture/cn/Sell/Selladd', { type: 'livestock', livestock: animal.value })
    const handed = { type: 'shelves', [lang === 'cn' ? 'livestock' : 'entity']: animal.value, livestockId: id }
    open<number>('/pages/pasture/cn/Raise/inputWeight', handed, (weight) => become({ weight }))
  }

  function remove() {
    if (!may.delete(animal.value)) return say(refusals.delete[animal.value.status] ?? refusals.unknown)
    return act({
      ask: { text: texts.askDelete, danger: true },
      send: () => deleteAnimals([animal.value.id]),
      done: texts.deleted,
      leave: 1,
      failed: withReason(texts.notDeleted),
    })
  }

  const lose = () =>
    may.markLost(animal.value) &&
    act({
      ask: { text: texts.askLost, danger: true },
      send: () => markLost(animal.value.id),
      done: texts.setLost,
      leave: 1,
      failed: withReason(texts.notLost),
    })

  return { act, row, toHerd, fromHerd, sell, remove, lose }
}
