import { isMongolian } from './script'

/** The beginning of a text that a stranger may have made as long as he liked, and whose place is small. */
export function cut(text = '', length = 60): string {
  if (text.length <= length) return text
  // Half a sign, and the Mongolian one that parts the last letter of a word, show as a box when nothing follows.
  const start = text.slice(0, length).replace(/[\uD800-\uDBFF\u180E]$/, '')
  return start + (isMongolian(start) ? '᠂᠂᠂' : '…')
}
