/** What is picked. Without a kind it is a range of days. */
export type DateKind = 'date' | 'datetime' | 'time' | 'month' | 'year' | 'rangetime'

export const twoDigits = (number: number) => String(number).padStart(2, '0')

/**
 * The day and the time of day that a text holds. A day is written "yyyy/MM/dd", a month and a year as its beginning:
 * so they compare as texts.
 */
export function readMoment(text: string, kind?: DateKind) {
  const [, ...date] = /(\d{4})(?:[-/](\d{1,2}))?(?:[-/](\d{1,2}))?/.exec(text) ?? []
  const known = date.filter(Boolean).slice(0, kind === 'year' ? 1 : kind === 'month' ? 2 : 3)
  return { day: known.map((part) => part.padStart(2, '0')).join('/'), time: /\d\d:\d\d/.exec(text)?.[0] ?? '' }
}

/** Months are counted through the years, so that a step over a new year is a step like any other. */
export const monthOf = (day: string) => Number(day.slice(0, 4)) * 12 + Number(day.slice(5, 7) || 1) - 1

export const yearIn = (month: number) => Math.floor(month / 12)

const monthText = (month: number) => `${yearIn(month)}/${twoDigits((month % 12) + 1)}`

/** The days of a month, and how many places of its first week (from Monday) stay free. */
export function daysOf(month: number) {
  const [year, index] = [yearIn(month), month % 12]
  const days = new Date(year, index + 1, 0).getDate()
  return {
    free: (new Date(year, index, 1).getDay() + 6) % 7,
    days: Array.from({ length: days }, (_, i) => `${monthText(month)}/${twoDigits(i + 1)}`),
  }
}

/** The twelve months of a year, or the twelve years around it. */
export function twelve(month: number, kind: 'month' | 'year') {
  const year = yearIn(month)
  return Array.from({ length: 12 }, (_, i) => (kind === 'month' ? monthText(year * 12 + i) : String(year - (year % 12) + i)))
}
