import { onPageScroll, onShow } from '@dcloudio/uni-app'
import { getCurrentInstance, inject, provide, ref, type InjectionKey, type Ref } from 'vue'
import { isOnTop } from './layers'

/** Where something stands in the window. */
export interface Place {
  top: number
  left: number
}

/** Brings what stands at a place of the window well into sight. */
type ShowPlace = (place: Place) => void

const key: InjectionKey<ShowPlace> = Symbol('scrolling')

/** Columns scroll in a strip of their own, which says here how. */
export const provideScrolling = (show: ShowPlace) => provide(key, show)

export const useScrolling = (scrollPage: ShowPlace) => inject(key, () => scrollPage, true)

const scrolledKey: InjectionKey<Ref<number>> = Symbol('scrolled')

/** How far the strip has gone, for what stands in it. */
export const provideScrolled = (left: Ref<number>) => provide(scrolledKey, left)

/** How many pixels the page has been scrolled from its start, or the strip of columns. */
export function useScrolled(): Ref<number> {
  const strip = inject(scrolledKey, undefined)
  if (strip) return strip
  const self = getCurrentInstance()
  const page = ref(0)
  onPageScroll(({ scrollTop }) => isOnTop(self) && (page.value = scrollTop))
  // A browser has one place for all pages: it goes back to this one's without a word.
  const read = () =>
    uni.createSelectorQuery().selectViewport().scrollOffset((place) => (page.value = (place as { scrollTop?: number }).scrollTop ?? 0)).exec()
  onShow(() => void setTimeout(read, 100))
  return page
}
