import type { Lang } from '@/common/language'

/** Chinese letters stand upright in a column too: only what is longer than a name or a heading is easier in lines. */
const shortEnough = 12

/** How a text has to be turned on a page of this language; not at all when it goes with the page. */
export function directionOf(text: string, page: Lang): 'columns' | 'lines' | undefined {
  const mongolian = /[\u1820-\u18AA]/.test(text)
  if (page === 'cn') return mongolian ? 'columns' : undefined
  return !mongolian && text.length > shortEnough && /[\u4E00-\u9FFF]/.test(text) ? 'lines' : undefined
}
