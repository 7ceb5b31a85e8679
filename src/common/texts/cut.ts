/** The beginning of a text that a stranger may have made as long as he liked, and whose place is small. */
export const cut = (text: string, length = 60): string =>
  text.length > length ? `${text.slice(0, length).replace(/[\uD800-\uDBFF]$/, '')}…` : text
