interface Run {
  text: string
  /** Digits with what belongs to them, in pieces that are short enough to stand across a column */
  pieces?: string[]
}

const longest = 6
/** A masked number, a code that mixes letters in, any other number, or a Latin word, with its brackets. */
const figure = /\d+\*+[\dX]+|\d(?=\d*[A-Z])[\dA-Z]{6,}|(?:[￥¥] ?|[x↑↓])?-?\d(?:[\d.,:/-]*\d)?%?|\([￥¥]?\/?[A-Za-z]+\)|\/?[A-Za-z]+/g

/** A date, a time, a sum, a phone number or a code in pieces, from where it is read. */
function piecesOf(figures: string): string[] {
  // Cents stand below their yuan, in a list of amounts below all that are this long.
  const sum = figures.match(/^([￥¥]?-?\d{1,9})(\.\d+%?)$/)
  if (sum && (sum[1]!.length > 3 || figures.length > longest)) return [...piecesOf(sum[1]!), sum[2]!]
  const sign = figures.match(/^[￥¥x↑↓]?-?/)![0]
  if (sign) {
    const [first, ...rest] = piecesOf(figures.slice(sign.length))
    return sign.length + first!.length <= longest ? [sign + first!, ...rest] : [sign, first!, ...rest]
  }
  const date = figures.match(/^(\d{4})(?:[-/](\d\d?(?:[-/]\d\d?)?)|\.(\d\d?\.\d\d?))$/)
  if (date) return [date[1]!, (date[2] ?? date[3])!]
  if ((figures.length <= longest && !/^\d{6}/.test(figures)) || /^\d?\d:\d\d:\d\d$/.test(figures)) return [figures]
  if (/^\d{1,9}$/.test(figures)) return figures.match(/\d{1,3}(?=(?:\d{3})*$)/g)!
  if (/^1\d{10}$/.test(figures)) return [figures.slice(0, 3), figures.slice(3, 7), figures.slice(7)]
  // An identity number, as people read it: region, year, day, the rest.
  if (/^\d{17}[\dX]$/.test(figures)) return figures.match(/^\d{6}|.{4}/g)!
  if (figures.includes('*')) return figures.match(/[\dX]{1,4}|\*{4}(?!\*)|\*{1,3}/g)!
  return figures.split(/(?=-)/).flatMap(inEqualParts)
}

/** As few parts as four figures a part allow, none much shorter than the others. */
function inEqualParts(figures: string): string[] {
  if (figures.length < longest) return [figures]
  const count = Math.ceil(figures.length / 4)
  const end = (part: number) => Math.ceil((part * figures.length) / count)
  return Array.from({ length: count }, (_, part) => figures.slice(end(part), end(part + 1)))
}

/** Text as runs of words and of figures. */
export function runsOf(text: string): Run[] {
  const runs: Run[] = []
  let read = 0
  for (const { 0: figures, index } of text.matchAll(figure)) {
    // Units and the like stand upright too; longer words are read along the column.
    if (/[A-Za-z]{4}/.test(figures)) continue
    if (index > read) runs.push({ text: text.slice(read, index) })
    runs.push({ text: figures, pieces: piecesOf(figures.replace(' ', '')) })
    read = index + figures.length
  }
  if (read < text.length) runs.push({ text: text.slice(read) })
  return runs
}
