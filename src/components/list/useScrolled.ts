import { getCurrentInstance, ref, type Ref } from 'vue'
import { onPageScroll, onShow } from '@/common/page/hooks'
import { isOnTop } from '@/common/page/layers'
import { useStrip } from '@/common/page/sideStrip'

/** How many pixels the page has been scrolled from its start, or the strip of columns. */
export function useScrolled(): Ref<number> {
  const strip = useStrip()
  if (strip) return strip.scrolled
  const self = getCurrentInstance()
  const page = ref(0)
  onPageScroll(({ scrollTop }) => isOnTop(self) && (page.value = scrollTop))
  // A browser has one place for all pages: it goes back to this one's without a word.
  const read = () =>
    uni
      .createSelectorQuery()
      .selectViewport()
      .scrollOffset((place) => (page.value = (place as { scrollTop?: number }).scrollTop ?? 0))
      .exec()
  onShow(() => void setTimeout(read, 100))
  return page
}
