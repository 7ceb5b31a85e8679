import { serverNow } from '@/common/client/serverTime'
import type { Lang } from '@/common/language'
import { herdsman } from '@/common/texts/herdsman'
import { dateOf, format, type Time } from '@/common/util'

const [minute, hour, day] = [60, 3600, 86400]

/** The calendar date on a post's card. */
export const cardDate = (time: Time) => format(dateOf(time), 'yyyy/M/d')

/** How long ago something was; after three days its date. */
export function dateStr(time: Time, lang: Lang): string {
  const { just, minuteAgo, hourAgo, dayAgo } = herdsman.time
  const age = Math.trunc((serverNow() - dateOf(time).getTime()) / 1000)
  if (age < 10 * minute) return just[lang]
  if (age < hour) return Math.floor(age / minute) + minuteAgo[lang]
  if (age < day) return Math.floor(age / hour) + hourAgo[lang]
  if (age < 3 * day) return Math.floor(age / day) + dayAgo[lang]
  return cardDate(time)
}
