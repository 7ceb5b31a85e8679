import { computed, ref, shallowReactive, shallowRef } from 'vue'
import { reported } from '@/common/client/request'
import { refusal } from '@/common/forms/useSending'
import { settle } from '@/common/page/layers'
import { usePage } from '@/common/page/usePage'
import { animalStatus, type Animal } from '@/model/livestock/animal'
import { readAnimalsWith } from '@/model/livestock/many'

const portion = 30

/** Animals that the user chose, however many: as many are drawn as were scrolled to. */
export function useChosen() {
  const page = usePage()
  const items = shallowRef<Animal[]>([])
  /** Those whose card or tick the user took away */
  const removed = shallowReactive(new Set<number>())
  /** Those that were picked while their records have not come yet */
  const waiting = ref<number[]>([])
  const loading = shallowRef<Promise<boolean>>()

  function remove(gone: ReadonlySet<number>) {
    for (const id of gone) removed.add(id)
    items.value = items.value.filter(({ id }) => !gone.has(id))
    waiting.value = waiting.value.filter((id) => !gone.has(id))
    // The next animal has moved up under the finger.
    settle()
  }

  async function load(): Promise<boolean> {
    const asked = new Set(waiting.value)
    if (!asked.size) return true
    const answer = await readAnimalsWith([...asked]).catch(reported)
    if (answer?.code !== 0) {
      if (answer) page.say(refusal(answer), 2000)
      return false
    }
    // Meanwhile the user may have unticked some of them, and ticked others.
    items.value = (answer.result ?? []).filter(({ id }) => waiting.value.includes(id)).concat(items.value)
    waiting.value = waiting.value.filter((id) => !asked.has(id))
    return load()
  }

  /** Whether the records of all that were picked are there, once those on their way have come. */
  const complete = () => (loading.value ??= load().finally(() => (loading.value = undefined)))

  /** The user has been to a page of ticks, and these are on now. */
  function take(ticked: number[]) {
    const now = new Set(ticked)
    remove(new Set(ids.value.filter((id) => !now.has(id))))
    for (const id of now) removed.delete(id)
    const shown = new Set(items.value.map(({ id }) => id))
    waiting.value = ticked.filter((id) => !shown.has(id))
    return complete()
  }

  /** Those that a colleague has sold or deleted meanwhile would only be refused again. */
  async function leaveOutSold() {
    const answer = await readAnimalsWith(ids.value).catch(reported)
    if (!answer?.result) return
    const free = new Set(answer.result.filter(({ status }) => status === animalStatus.inStock).map(({ id }) => id))
    remove(new Set(ids.value.filter((id) => !free.has(id))))
  }

  const ids = computed(() => items.value.map(({ id }) => id).concat(waiting.value))

  const drawn = ref(portion)
  const shown = computed(() => items.value.slice(0, drawn.value))
  const state = computed(() => {
    if (loading.value) return 'loading'
    if (waiting.value.length) return 'failed'
    return drawn.value < items.value.length ? 'more' : 'end'
  })

  async function next() {
    if (waiting.value.length) await complete()
    else if (drawn.value < items.value.length) drawn.value += portion
  }
  const foot = { items, state, next, empty: computed(() => state.value === 'end' && !items.value.length) }

  return { items, ids, removed, shown, foot, remove, take, leaveOutSold, complete, next }
}
