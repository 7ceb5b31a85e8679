/*
 * Turns the rows of an application into a read-only list of names with a text, a voice clip or
 * files. The type of a row decides which of these it gets, and rows that are neither voice nor
 * pictures are put into words in the wanted language. Names of regions come from a function that
 * the caller supplies.
 */
import type { Lang } from '@/common/language'
import { nameOf } from '@/common/records/names'
import type { Bilingual } from '@/common/texts/dictionary'
import { herdsman } from '@/common/texts/herdsman'
import type { Filled } from '@/components/list/filled'
import { idsIn, optionsIn, type PropRow } from '@/model/props'

/**
 * May return undefined, for instance while a name isn't known; the text is then empty.
 */
export type RegionOf = (id: number) => Bilingual | undefined

function wordsOf(row: PropRow, lang: Lang, regionOf: RegionOf): string {
  const ids = idsIn(row.value)
  if (row.options?.length) {
    // The words follow the order of the options, not that of the ids: options 1, 2, 3 with the
    // value 3, 1 give the titles of 1 and 3.
    const chosen = optionsIn(row, lang).filter(({ value }) => ids.includes(value))
    return chosen.map(({ title }) => title).join(lang === 'cn' ? '、' : '᠂ ')
  }
  // Only the first id is looked up, or 0 if there is none.
  if (row.type === 'region') return regionOf(ids[0] ?? 0)?.[lang] ?? ''
  // The year label is added only to a filled value, so an empty answer doesn't turn into a lone
  // label.
  return row.value && row.type === 'date_year' ? row.value + herdsman.editrelease.yearLabel[lang] : row.value
}

/** What was sent with an application, to be read. */
export const sentAnswers = (rows: readonly PropRow[], lang: Lang, regionOf: RegionOf): Filled[] =>
  rows.map((row) => {
    const name = nameOf(row, lang)
    if (row.type === 'voice') return { name, clip: row.value }
    // The prefix is enough: any type that begins with picture or image shows files.
    return /^(picture|image)/.test(row.type) ? { name, files: row.value } : { name, text: wordsOf(row, lang, regionOf) }
  })
