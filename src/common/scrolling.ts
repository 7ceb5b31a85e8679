import { inject, provide, type InjectionKey } from 'vue'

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
