import { inject, provide, type InjectionKey, type Ref } from 'vue'

/** Where something stands in the window. */
export interface Offset {
  top: number
  left: number
}

/** The columns of a Mongolian page run sideways in a strip of their own; a Chinese page scrolls as a whole. */
interface Strip {
  /** By how many pixels it has been moved */
  scrolled: Ref<number>
  /** Brings what stands at a place of the window well into sight. */
  show(place: Offset): void
  /** Moves it at once until this place, as it is in the window while nothing is moved, stands at its start. */
  goTo(left: number): void
}

const key: InjectionKey<Strip> = Symbol('strip')

export const provideStrip = (strip: Strip) => provide(key, strip)

/** The strip that a widget stands in, if any. */
export const useStrip = () => inject(key, undefined)
