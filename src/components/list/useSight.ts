import { computed, getCurrentInstance, onMounted, ref } from 'vue'
import { useLang } from '@/common/language'
import { onResize, onShow } from '@/common/page/hooks'
import { useStrip } from '@/common/page/sideStrip'
import { placeOf } from '../sheet/placeOf'
import { useScrolled } from './useScrolled'

interface Place {
  /** Where the part begins on the scrolled page, how long its lines are, and how much of the page is seen */
  start: number
  across: number
  seen: number
}

/** Where the user is in a part of a widget that is far longer than the screen: all in pixels from the part's start. */
export function useSight(part: string) {
  const { cn } = useLang()
  const scrolled = useScrolled()
  const strip = useStrip()
  const place = ref<Place>({ start: 0, across: 0, seen: 0 })
  const self = getCurrentInstance()!

  async function measure() {
    const { windowWidth, windowHeight } = uni.getWindowInfo()
    const { top, left, width, height } = await placeOf(self, part)
    const here = cn
      ? { start: top + scrolled.value, across: width, seen: windowHeight }
      : { start: left + scrolled.value, across: height, seen: windowWidth }
    if (width || height) place.value = here
    return place.value
  }
  onMounted(measure)
  onResize(() => void measure())
  // What came while another page lay over this one has its place only now.
  onShow(() => void setTimeout(measure, 100))

  /** Scrolls to a place at once: what stands between is not drawn. */
  async function goTo(at: number) {
    const { start } = await measure()
    if (strip) strip.goTo(start + at)
    else uni.pageScrollTo({ scrollTop: start + at, duration: 0 })
  }

  const first = computed(() => scrolled.value - place.value.start)
  return { place, first, last: computed(() => first.value + place.value.seen), measure, goTo }
}
