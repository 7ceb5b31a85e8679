/*
 * Decides from the state of one animal which sale, herd, deletion or loss step is open to it, and
 * runs that step. Requests go through `act`, which is handed the question, the request and what
 * follows success or failure. Unselling, leaving the herd and weighing write their outcome into
 * the shared `animal` ref through `become`, so later steps judge the new state. Deleting and
 * marking as lost pass `leave: 1` instead and leave the ref as it was.
 */
import { computed, type Ref } from 'vue'
import { otherThanSeen } from '@/common/forms/asSeen'
import { useActing } from '@/common/forms/useActing'
import { inMemory } from '@/common/page/routes'
import { usePage } from '@/common/page/usePage'
import { fillBoth, withReason } from '@/common/texts/fill'
import { readAnimal, animalStatus, isWeighed, markLost, may, type Animal } from '@/model/livestock/animal'
import type { HerdHead } from '@/model/livestock/herd'
import { deleteAnimals, leaveHerd } from '@/model/livestock/many'
import { takeOffSale } from '@/model/sale/animals'
import { refusals, texts } from './texts'

/** What can be done with one animal, by its state. It can leave the herd that is open, and no other. */
export function useAnimalActions(animal: Ref<Animal>, herd?: HerdHead) {
  const { open, say } = usePage()
  const { act } = useActing()
  // Replaces the whole object rather than changing it in place. It spreads the value of the moment
  // it runs, so what reached the ref while a request was under way is kept.
  const become = (change: Partial<Animal>) => (animal.value = { ...animal.value, ...change })

  function toHerd() {
    const { id, livestockTypeId } = animal.value
    open('/pages/pasture/cn/MyAnimal/selectGroup', { livestockTypeId, list: inMemory([id]) })
  }

  /** Its row in the open herd */
  const row = computed(() => (herd?.id && animal.value.livestockLivestockGroupId) || 0)
  function fromHerd() {
    // Fixed before the question is asked, so a reload of the animal in the meantime cannot change
    // which row is sent.
    const rows = [row.value]
    return act({
      ask: { text: fillBoth(texts.askFromHerd, herd!.groupName), danger: true },
      send: () => leaveHerd(rows),
      done() {
        say(texts.removed)
        // With 0 here `row` becomes 0 too, and the animal no longer counts as one of the open
        // herd.
        become({ livestockLivestockGroupId: 0 })
      },
      failed: withReason(texts.notRemoved),
    })
  }

  const unsell = (id: number) =>
    act({
      ask: { text: texts.askUnsell, danger: true },
      send: () => takeOffSale([id]),
      done() {
        say(texts.unsold)
        // Back in stock, the animal passes both status checks of `sell` on the next tap.
        become({ status: animalStatus.inStock })
      },
      failed: withReason(texts.notUnsold),
    })

  function sell() {
    const { status, id } = animal.value
    if (status === animalStatus.onSale) return unsell(id)
    // A status without a refusal of its own gets the general one.
    if (status !== animalStatus.inStock) return say(refusals.sell[status] ?? refusals.unknown.sell)
    if (isWeighed(animal.value)) return open('/pages/pasture/cn/Sell/Selladd', { type: 'livestock', livestock: animal.value })
    const handed = { type: 'shelves', livestock: animal.value, livestockId: id }
    // An unweighed animal gets its weight first. The page hands the number back to `become`, and
    // this call ends there: selling takes another tap.
    open('/pages/pasture/cn/Raise/inputWeight', handed, (weight: number) => become({ weight }))
  }

  function remove() {
    const { id, status } = animal.value
    if (!may.delete(animal.value)) return say(refusals.delete[status] ?? refusals.unknown.delete)
    return act({
      ask: { text: texts.askDelete, danger: true },
      send: () => deleteAnimals([id]),
      done: texts.deleted,
      leave: 1,
      failed: withReason(texts.notDeleted),
    })
  }

  function lose() {
    // The animal as it stood at the tap. The check, the comparison with a fresh read and the
    // request all use this one, even if the ref changes meanwhile.
    const seen = animal.value
    const read = () => readAnimal(seen.id)
    if (!may.markLost(seen)) return
    return act({
      // One that is marked already is as he wants it, perhaps by his own lost try.
      other: () => otherThanSeen('animals', seen, read, (now) => (may.markLost(now) ? now.status : seen.status)),
      ask: { text: texts.askLost, danger: true },
      send: () => markLost(seen.id),
      done: texts.setLost,
      leave: 1,
      failed: withReason(texts.notLost),
    })
  }

  return { act, row, toHerd, fromHerd, sell, remove, lose }
}
