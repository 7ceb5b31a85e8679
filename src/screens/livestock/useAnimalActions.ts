import { computed, type Ref } from 'vue'
import type { Lang } from '@/common/language'
import type { ApiResponse } from '@/common/client/request'
import type { Bilingual } from '@/common/texts/dictionary'
import { fillBoth, withReason } from '@/common/texts/fill'
import { usePage } from '@/common/page/usePage'
import { useSending } from '@/common/forms/useSending'
import { isWeighed, markLost, may, takeOffSale, type Animal } from '@/model/livestock/animal'
import type { HerdHead } from '@/model/livestock/herd'
import { deleteAnimals, joinHerd, leaveHerd } from '@/model/livestock/many'
import { refusals, texts } from './texts'

/** What can be done with one animal, by its state. It can leave the herd that is open, and no other. */
export function useAnimalActions(lang: Lang, animal: Ref<Animal>, herd?: HerdHead) {
  const { ask, leaveSoon, open, say, sayDone, whileWaiting } = usePage()
  const { sending, send } = useSending()

  const run = <T>(request: () => Promise<ApiResponse<T>>, done: Bilingual | ((result: T) => Bilingual), failed: Bilingual, then: () => unknown) =>
    send(() => whileWaiting(request()), {
      done(result) {
        sayDone(typeof done === 'function' ? done(result) : done)
        then()
      },
      failed: withReason(failed),
    })

  async function act(question: Bilingual, ...what: Parameters<typeof run>) {
    if (!sending.value && (await ask(question, undefined, { danger: true }))) await run(...what)
  }

  const toHerd = () =>
    open<number[]>('/pages/pasture/cn/MyAnimal/selectGroup', { livestockTypeId: animal.value.livestockTypeId }, ([joined]) => {
      if (joined) void run(() => joinHerd(joined, [animal.value.id]), texts.added, texts.notAdded, () => {})
    })

  /** Its row in the open herd */
  const row = computed(() => (herd?.id && animal.value.livestockLivestockGroupId) || 0)
  const fromHerd = () =>
    act(fillBoth(texts.askFromHerd, herd!.groupName), () => leaveHerd([row.value]), texts.removed, texts.notRemoved, () => {
      animal.value = { ...animal.value, livestockLivestockGroupId: 0 }
    })

  function sell() {
    const { status, id } = animal.value
    if (status === 4) {
      return act(texts.askUnsell, () => takeOffSale([id]), texts.unsold, texts.notUnsold, () => (animal.value = { ...animal.value, status: 0 }))
    }
    if (status !== 0) return say(refusals.sell[status] ?? refusals.sell[2]!)
    if (isWeighed(animal.value)) return open('/pages/pasture/cn/Sell/Selladd', { type: 'livestock', livestock: animal.value })
    const handed = { type: 'shelves', [lang === 'cn' ? 'livestock' : 'entity']: animal.value, livestockId: id }
    open<number>('/pages/pasture/cn/Raise/inputWeight', handed, (weight) => (animal.value = { ...animal.value, weight }))
  }

  function remove() {
    if (!may.delete(animal.value)) return say(refusals.delete[animal.value.status] ?? refusals.unknown)
    return act(texts.askDelete, () => deleteAnimals([animal.value.id]), texts.deleted, texts.notDeleted, leaveSoon)
  }

  const lose = () =>
    may.markLost(animal.value) && act(texts.askLost, () => markLost(animal.value.id), texts.setLost, texts.notLost, leaveSoon)

  return { run, row, toHerd, fromHerd, sell, remove, lose }
}
