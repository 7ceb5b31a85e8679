/*
 * Turns the dates, views and contacts of a notice or an announcement into rows of a name and a
 * value, already in the language asked for. Both functions only compute from what they are given,
 * so the reading and the writing pages can share them.
 */
import type { Lang } from '@/common/language'
import { dateStr } from '@/common/times'
import { $util } from '@/common/util'
import type { Announcement } from '@/model/notices/announcements'
import type { Part } from '@/model/notices/parts'
import { texts } from './texts'

/** When a notice was sent */
export const noticeFacts = (time: number, lang: Lang) => [
  { name: texts.sentAt[lang], value: lang === 'cn' ? $util.formatDate(time, true) : dateStr(time, lang) },
]

/**
 * Only these fields are needed, so `announcementKind` can pass a record whose `time` it has
 * replaced by `created`.
 */
type Told = Pick<Announcement, 'isDisclosure' | 'startTime' | 'endTime' | 'views' | 'time'>

/** What stands under an announcement: whom to turn to and how long, or since when it is known. */
export function announcementFacts({ isDisclosure, startTime, endTime, views, time }: Told, part: Part, lang: Lang) {
  const seen = { name: texts.views[lang], value: views }
  // The order depends on the language: views come last in Chinese and first in Mongolian.
  const withViews = (name: string, when: string) => (lang === 'cn' ? [{ name, value: when }, seen] : [seen, { name, value: when }])
  // Leaves before `part` is read, so contacts matter for a disclosure alone: that gives four rows,
  // anything else two.
  if (!isDisclosure) return withViews(texts.published[lang], lang === 'cn' ? $util.formatDate(time) : dateStr(time, lang))
  return [
    { name: texts.contacts[lang], value: part.contactPerson },
    { name: texts.contactNumber[lang], value: part.contactMobile },
    ...withViews(texts.period[lang], $util.formatDate(startTime) + texts.to[lang] + $util.formatDate(endTime)),
  ]
}
