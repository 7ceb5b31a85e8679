import { sayDone } from '@/common/messages'
import { goBack, leaveSoon, markChanged } from '@/common/pages'
import { texts } from './texts'

/** After a save: back past so many of the pages below. */
export function leavePast(pages: number) {
  markChanged('release')
  sayDone(texts.saved)
  leaveSoon(() => goBack(pages + 1))
}
