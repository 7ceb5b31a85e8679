import { shallowReactive, watch, type Ref } from 'vue'
import { settle } from '@/common/page/layers'
import { termsOf, type LivestockOrder } from '@/model/orders/order'

/** The animals of an order whose terms others have changed under its user's eyes, or while he was on another page. */
export function useChangedTerms(order: Ref<LivestockOrder | undefined>) {
  const known = new Map<number, string>()
  const changed = shallowReactive(new Set<number>())
  /** Those of which he has not been told yet */
  const news = new Set<number>()

  watch(order, (now) => {
    for (const animal of now?.livestockOrderLivestockEntityList ?? []) {
      const terms = JSON.stringify(termsOf(animal))
      const before = known.get(animal.id)
      known.set(animal.id, terms)
      if (!before || before === terms) continue
      changed.add(animal.id)
      news.add(animal.id)
      settle()
    }
  })

  /** Whoever asks whether there are any tells him. */
  function takeNews() {
    const { size } = news
    news.clear()
    return size > 0
  }

  /** He has had the terms of an animal before him. Those that he has `saved` himself come with the next load. */
  function look(id: number, saved: boolean) {
    changed.delete(id)
    news.delete(id)
    if (saved) known.delete(id)
  }

  return { changed, takeNews, look }
}
