import { isMongolian } from './script'

/** The beginning of a text that a stranger may have made as long as he liked, and whose place is small. */
export function cut(text = '', length = 60): string {
  if (text.length <= length) return text
  const start = text.slice(0, length).replace(/[\uD800-\uDBFF]$/, '')
  return start + (isMongolian(start) ? '᠂᠂᠂' : '…')
}
