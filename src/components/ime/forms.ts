import { wordBefore, type Writing } from './writing'

/** Which variation selectors change a letter: standing alone | at the start | in the middle | at the end of a word. */
const selectors: Record<string, string> = {
  ᠠ: '12|1|1|1',
  ᠡ: '1|1||1',
  ᠢ: '12|1|123|',
  ᠣ: '||1|1',
  ᠤ: '12|1|1|1',
  ᠥ: '1||123|12',
  ᠦ: '123|1|123|12',
  ᠨ: '1|1|12|1',
  ᠪ: '|||1',
  ᠬ: '12|12|123|1',
  ᠭ: '12|12|123|123',
  ᠯ: '1|1||',
  ᠰ: '|||12',
  ᠱ: '1|1|1|',
  ᠲ: '||1|',
  ᠳ: '1|1|12|1',
  ᠵ: '1|||1',
  ᠶ: '1|1|123|',
  ᠸ: '||1|1',
  ᠺ: '|||1',
}
const signs = ['', '\u180B', '\u180C', '\u180D']
const joiner = '\u200D'

export interface Form {
  /** The word as it looks with this form. */
  shown: string
  sign: string
}

/** The forms that the letter before the cursor can take, the plain one first; none when it has only one. */
export function formsBefore({ before, after }: Writing): Form[] {
  const word = wordBefore(before)
  const [, start, letter] = /^([^]*?)([\u1820-\u1842])[\u180B-\u180D]*$/.exec(word) ?? []
  if (!letter) return []
  const rest = /^[\u180B-\u180E\u1820-\u1842]*/.exec(after)![0]
  const places = (selectors[letter] ?? '|||').split('|')
  const own = places[start ? (rest ? 2 : 3) : rest ? 1 : 0]
  const shape = (place: string, tail: string) =>
    [...place].map((digit) => ({ shown: start + letter + signs[+digit] + tail, sign: signs[+digit] }))
  // While the word still grows, its last letter may become a middle one.
  const growing = rest ? '' : places[start ? 2 : 1].replace(new RegExp(`[${own || ' '}]`, 'g'), '')
  const others = [...shape(own, rest), ...shape(growing, joiner)]
  return others.length ? [{ shown: start + letter + rest, sign: '' }, ...others] : []
}

export const takeForm = ({ before, after }: Writing, { sign }: Form): Writing => ({
  before: before.replace(/[\u180B-\u180D]*$/, sign),
  after,
})
