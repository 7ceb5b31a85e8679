import { shallowReactive, watch, type Ref } from 'vue'
import { settle } from '@/common/page/layers'
import { termsOf, type LivestockOrder } from '@/model/orders/order'

/** The animals of an order whose terms others have changed under its user's eyes, or while he was on another page. */
export function useChangedTerms(order: Ref<LivestockOrder | undefined>) {
  const known = new Map<number, string>()
  const changed = shallowReactive(new Set<number>())
  let isNews = false

  watch(order, (now) => {
    for (const animal of now?.livestockOrderLivestockEntityList ?? []) {
      const terms = JSON.stringify(termsOf(animal))
      const before = known.get(animal.id)
      known.set(animal.id, terms)
      if (!before || before === terms) continue
      changed.add(animal.id)
      isNews = true
      settle()
    }
  })

  /** Whether he has not been told yet; whoever asks tells him. */
  function takeNews() {
    const was = isNews
    isNews = false
    return was
  }

  /** For an animal whose terms he changes himself */
  const forget = (id: number) => known.delete(id)

  return { changed, takeNews, forget }
}
