import { isFront, isSuffix, standsApart, suffixesFor } from './endings'

/** A text in writing: the cursor stands between the two halves. */
export interface Writing {
  before: string
  after: string
}

/** The Mongolian letters right before the cursor, with their invisible signs. */
export const wordBefore = (before: string) => /[\u180B-\u180E\u1820-\u1842]*$/.exec(before)![0]

/** The word that an ending would join, also when a space was already put after it. */
export const stemBefore = (before: string) => /[^ \n]*$/.exec(before.replace(/ +$/, ''))![0]

/** One space after what stands before the cursor, none at the start of a line or before the word's own ending. */
export function endWord({ before, after }: Writing): Writing {
  const text = before.replace(/ +$/, '')
  return { before: text && !text.endsWith('\n') && !after.startsWith('\u202F') ? `${text} ` : text, after: after.replace(/^ +/, '') }
}

/** A letter joins the word; digits, Latin and punctuation before it are kept off by a space. */
export function typeLetter({ before, after }: Writing, letter: string): Writing {
  const joins = /(^|[\s《(\u180B-\u180E\u1820-\u1842])$/.test(before)
  // An a or e that stood apart closes up when the word goes on.
  return { before: (joins ? before.replace(/\u180E([ᠠᠡ])$/, '$1') : `${before} `) + letter, after }
}

/** Digits, Latin and Chinese: as they are, a space off the Mongolian word. */
export function typeOther({ before, after }: Writing, text: string): Writing {
  const touches = /[\u180B-\u180E\u1820-\u1842]$/.test(before) && /^[\w\u2E80-\u9FFF]/.test(text)
  return { before: before + (touches ? ' ' : '') + text, after }
}

export function typeMark(writing: Writing, mark: string): Writing {
  if (/[《(]/.test(mark)) return { ...writing, before: endWord(writing).before + mark }
  return endWord({ ...writing, before: writing.before.replace(/ +$/, '') + mark })
}

/** The a or e that ends a word, apart from it where the spelling asks so. One that was typed joined moves off. */
export function typeLastVowel({ before, after }: Writing): Writing {
  const word = wordBefore(before)
  const stem = word.replace(/\u180E?[ᠠᠡ]$/, '')
  if (!stem) return { before, after }
  const vowel = isFront(stem) ? 'ᠡ' : 'ᠠ'
  const start = before.slice(0, before.length - word.length)
  return endWord({ before: start + stem + (standsApart(stem) ? '\u180E' : '') + vowel, after })
}

/** A case ending, in the form that suits the word, behind its narrow space. */
export function typeSuffix({ before, after }: Writing, which: number): Writing {
  const stem = stemBefore(before)
  if (!stem) return { before, after }
  return endWord({ before: `${before.replace(/ +$/, '')}\u202F${suffixesFor(stem)[which]}`, after })
}

/** Puts a whole word in place of the one begun. */
export function takeWord({ before, after }: Writing, word: string): Writing {
  const start = before.slice(0, before.length - wordBefore(before).length)
  return endWord({ before: start + word, after: after.replace(/^[\u180B-\u180E\u1820-\u1842]+/, '') })
}

/** What one press of delete takes: a letter with its invisible signs, or a whole case ending. */
function lastPiece(before: string) {
  const ending = /\u202F(\S+)$/.exec(before)
  if (ending && isSuffix(ending[1])) return ending[0]
  return /[\u180E\u202F]?[^][\u180B-\u180D]*$/u.exec(before)?.[0] ?? ''
}

function firstPiece(after: string) {
  const ending = /^\u202F([\u180B-\u180E\u1820-\u1842]+)/.exec(after)
  if (ending && isSuffix(ending[1])) return ending[0]
  return /^[\u180E\u202F]?[^][\u180B-\u180D]*/u.exec(after)?.[0] ?? ''
}

export const erase = ({ before, after }: Writing): Writing => ({
  before: before.slice(0, before.length - lastPiece(before).length),
  after,
})

export function stepBack({ before, after }: Writing): Writing {
  const piece = lastPiece(before)
  return { before: before.slice(0, before.length - piece.length), after: piece + after }
}

export function stepOn({ before, after }: Writing): Writing {
  const piece = firstPiece(after)
  return { before: before + piece, after: after.slice(piece.length) }
}
