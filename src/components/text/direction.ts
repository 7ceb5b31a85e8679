import type { Lang } from '@/common/language'
import { isMongolian } from '@/common/texts/script'

/**
 * How a text has to be turned on a page of this language; not at all when it goes with the page. Chinese letters stand upright
 * in a column too: only a text that is the whole page is easier in lines.
 */
export function directionOf(text: string, page: Lang, isPage = false): 'columns' | 'lines' | undefined {
  if (page === 'cn') return isMongolian(text) ? 'columns' : undefined
  return isPage && !isMongolian(text) && /[\u4E00-\u9FFF]/.test(text) ? 'lines' : undefined
}
