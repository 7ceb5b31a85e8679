/*
 * Gathers the filter's labels from the shared texts; `confirm` joins its own Chinese to a shared
 * Mongolian label.
 */
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

const { more, putAway, selectHolder, min, max, reset } = words

export const texts = {
  more,
  putAway,
  selectHolder,
  min,
  max,
  reset,
  search: pasture.search,
  confirm: { cn: '确认', mn: pasture.Filter.mn },
}
