import { nextTick, reactive } from 'vue'

export interface Level<T> {
  options: T[]
  /** The option that stands at the start; the next level shows what lies under it. */
  at: number
  /** Where the strip is asked to stand, in px. */
  offset: number
}

const depth = 4
const settleAfter = 300

/** The levels of a tree that are on view, each a strip of options of one size that settles on a whole option. */
export function useCascade<T>(options: T[], childrenOf: (node: T) => T[], optionSize: number) {
  const levels = reactive([{ options, at: 0, offset: 0 }]) as Level<T>[]
  // A level that comes back stands where it was left.
  const places = Array.from({ length: depth }, () => 0)
  let settling: ReturnType<typeof setTimeout> | undefined

  function scroll(index: number, offset: number) {
    const level = levels[index]
    if (!level) return
    // Phones round the offset of a strip to their own pixels.
    const at = Math.min(Math.max(0, Math.floor((offset + 1) / optionSize)), level.options.length - 1)
    clearTimeout(settling)
    settling = setTimeout(() => settle(level, at, offset), settleAfter)
    // Also a nudge opens what lies under an option: a lone one cannot be scrolled away from.
    const nudged = !levels[index + 1] && Math.abs(offset - at * optionSize) > 1
    if (at === level.at && !nudged) return
    level.at = places[index] = at
    levels.splice(index + 1)
    const below = childrenOf(level.options[at]!)
    if (!below.length || levels.length === depth) return
    const kept = Math.min(places[index + 1]!, below.length - 1)
    levels.push({ options: below, at: kept, offset: kept * optionSize })
  }

  /** A strip moves only when it is asked for another place than before. */
  async function settle(level: Level<T>, at: number, offset: number) {
    level.offset = offset
    await nextTick()
    level.offset = at * optionSize
  }

  return { levels, scroll, stop: () => clearTimeout(settling) }
}
