import { yearsOld } from './texts/ages'
import type { Bilingual } from './texts/dictionary'
import { fillBoth } from './texts/fill'

/** A time as the servers and pickers give it: milliseconds or a date text. */
export type Time = number | string | Date

/** How many milliseconds a time of this phone's clock is past. The clock may have been put back since: then any pause is over. */
export function since(time: number) {
  const passed = Date.now() - time
  return passed < 0 ? Infinity : passed
}

/** Older phones read a date text only with slashes. */
export function dateOf(time: Time): Date {
  return new Date(typeof time === 'string' && !/[TZ]/.test(time) ? time.replace(/-/g, '/') : time)
}

/** Writes a date by a pattern such as "yyyy-MM-dd hh:mm:ss". The first run of each letter counts. */
export function format(date: Date, pattern: string): string {
  const fields: [RegExp, number][] = [
    [/M+/, date.getMonth() + 1],
    [/d+/, date.getDate()],
    [/h+/, date.getHours()],
    [/m+/, date.getMinutes()],
    [/s+/, date.getSeconds()],
    [/q+/, Math.floor(date.getMonth() / 3) + 1],
    [/S/, date.getMilliseconds()],
  ]
  const withYear = pattern.replace(/y+/i, (run) => String(date.getFullYear()).slice(-run.length))
  return fields.reduce(
    (text, [run, value]) => text.replace(run, ({ length }) => (length > 1 ? String(value).padStart(2, '0') : String(value))),
    withYear,
  )
}

type Group<T, K extends keyof T & string> = Record<K, T[K]> & { data: T[] }

/** Puts items with the same value of a field together, in the order in which the values first occur. */
export function group<T, K extends keyof T & string>(list: readonly T[], field: K): Group<T, K>[] {
  const groups: Group<T, K>[] = []
  for (const item of list) {
    const known = groups.find((one) => String(one[field]) === String(item[field]))
    if (known) known.data.push(item)
    else groups.push({ [field]: item[field], data: [item] } as unknown as Group<T, K>)
  }
  return groups
}

/** How old an animal is, as herdsmen count: this year less the year of its birth. */
const getAge = (birthday: Time): Bilingual => fillBoth(yearsOld, new Date().getFullYear() - dateOf(birthday).getFullYear())

const twoDigits = (value: number) => String(Math.trunc(value)).padStart(2, '0')

export const $util = {
  /** A query that can be put behind a server's path. */
  queryStr: (values: Record<string, string | number | undefined>) =>
    `?${Object.entries(values)
      .flatMap(([name, value]) => (value === undefined ? [] : `${name}=${encodeURIComponent(value)}`))
      .join('&')}`,

  /** Empty for what has no time */
  formatDate(time?: Time, withTime = false) {
    const date = dateOf(time ?? '')
    return date.getTime() > 0 ? format(date, withTime ? 'yyyy-MM-dd hh:mm' : 'yyyy-MM-dd') : ''
  },

  getAge,

  getRandomID: (length: number) => Array.from({ length }, () => Math.floor(Math.random() * 36).toString(36)).join(''),

  /** The length of a voice clip: hours, minutes and seconds. */
  formatTimeStr: (seconds: number) => [seconds / 3600, (seconds / 60) % 60, seconds % 60].map(twoDigits).join(':'),
}
