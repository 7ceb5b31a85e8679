import { usePage } from '@/common/page/usePage'
import { texts } from './texts'

/** After a save: back past so many of the pages below. */
export function useLeavePast(pages: number) {
  const { goBack, leaveSoon, sayDone } = usePage()
  return () => {
    sayDone(texts.saved)
    leaveSoon(() => goBack(pages + 1))
  }
}
