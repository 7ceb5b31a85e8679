import type { Lang } from '@/common/language'

/**
 * How a text has to be turned on a page of this language; not at all when it goes with the page. Chinese letters stand upright
 * in a column too: only a text that is the whole page is easier in lines.
 */
export function directionOf(text: string, page: Lang, isPage = false): 'columns' | 'lines' | undefined {
  const mongolian = /[\u1820-\u18AA]/.test(text)
  if (page === 'cn') return mongolian ? 'columns' : undefined
  return isPage && !mongolian && /[\u4E00-\u9FFF]/.test(text) ? 'lines' : undefined
}
