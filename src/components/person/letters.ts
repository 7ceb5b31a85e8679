import { soughtIn } from '@/common/number'

/** What Chinese names begin with in pinyin; hardly any with O, and none with I, U or V. */
const initials = [...'ABCDEFGHJKLMNPQRSTWXYZ']

/** Where the names stand that begin with none of them, such as Mongolian ones. */
const others = '#'

/** Somebody in a list of many. */
export interface Listed {
  id: number
  name: string
  mobile?: string
  isVerified: boolean
  /** His account, which has his picture, or the picture itself */
  userId?: number
  fileId?: number
}

interface LetterGroup<T> {
  letter: string
  people: T[]
}

/** People by the first letter of their names, otherwise in the order in which they come. */
export function byLetter<T extends { name: string }>(people: readonly T[], letterOf: (name: string) => string): LetterGroup<T>[] {
  const groups = new Map([...initials, others].map((letter): [string, T[]] => [letter, []]))
  for (const one of people) (groups.get(letterOf(one.name)) ?? groups.get(others)!).push(one)
  return Array.from(groups, ([letter, people]) => ({ letter, people })).filter(({ people }) => people.length)
}

/**
 * Without the gaps in names and long numbers, and without capitals: a keyboard sets them as it likes. Mongolian letters that can
 * look the same are one.
 */
const plainly = (text: string) =>
  text
    .replace(/[\s\u180b-\u180e]/g, '')
    .replace(/[ᠤᠥᠦ]/g, 'ᠣ')
    .replace(/ᠡ/g, 'ᠠ')
    .replace(/ᠳ/g, 'ᠲ')
    .replace(/ᠭ/g, 'ᠬ')
    .replace(/ᠱ/g, 'ᠰ')
    .toLowerCase()

/** Whose name or number contains the words. */
export function named<T extends Listed>(people: readonly T[], words: string) {
  const wanted = plainly(soughtIn(words))
  return people.filter(({ name, mobile = '' }) => plainly(name).includes(wanted) || plainly(mobile).includes(wanted))
}

/** A heading or a few people beside each other, and from where to where it goes, in pixels. */
interface Line<T> {
  at: number
  end: number
  letter?: string
  people: T[]
}

export function linesOf<T>(groups: LetterGroup<T>[], size: { heading: number; row: number; inRow: number }): Line<T>[] {
  const lines: Line<T>[] = []
  let end = 0
  const add = (length: number, line: Omit<Line<T>, 'at' | 'end'>) => lines.push({ at: end, end: (end += length), ...line })
  for (const { letter, people } of groups) {
    if (letter) add(size.heading, { letter, people: [] })
    for (let i = 0; i < people.length; i += size.inRow) add(size.row, { people: people.slice(i, i + size.inRow) })
  }
  return lines
}
