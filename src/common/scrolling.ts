import { inject, provide, type InjectionKey } from 'vue'

/** Where something stands in the window. */
export interface Place {
  top: number
  left: number
}

const key: InjectionKey<(place: Place) => void> = Symbol('scrolling')

/** Columns scroll in a strip of their own, which says here how. */
export const provideScrolling = (show: (place: Place) => void) => provide(key, show)

function scrollPage({ top }: Place) {
  const scroll = ({ scrollTop = 0 }) => uni.pageScrollTo({ scrollTop: Math.max(0, scrollTop + top - 120), duration: 200 })
  uni.createSelectorQuery().selectViewport().scrollOffset((offset) => scroll(offset as { scrollTop?: number })).exec()
}

/** Brings what stands at a place of the window well into sight. */
export const useScrolling = () => inject(key, scrollPage)
