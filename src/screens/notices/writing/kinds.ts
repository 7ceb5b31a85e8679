import type { ApiResponse } from '@/common/client/request'
import type { Lang } from '@/common/language'
import type { Message } from '@/common/page/messages'
import { fillBoth } from '@/common/texts/fill'
import {
  announceAgain,
  announcementMaker,
  deleteAnnouncement,
  readOwnAnnouncement,
  writtenAnnouncement,
  type Announcement,
  type AnnouncementDraft,
} from '@/model/notices/announcements'
import type { Told } from '@/model/notices/notices'
import { noPart, type Part } from '@/model/notices/parts'
import {
  deleteNotice,
  noticeMaker,
  readSentNotice,
  sendAgain,
  writtenNotice,
  type NoticeDraft,
  type NoticeWithReceivers,
} from '@/model/notices/sent'
import type { FormKind } from '../leadToForm'
import { announcementFacts, noticeFacts } from '../reading/facts'
import { announcementTexts, noticeTexts } from './texts'

/** What is written in two languages. With a disclosure goes whom to turn to. */
export interface Draft extends Record<Lang, Part> {
  files: number[]
  isDisclosure?: boolean
}

/** What the administrator of a village can write: how it is sent, read again, changed and deleted. */
export interface Kind<T extends Told, D extends Draft> {
  name: FormKind
  texts: typeof noticeTexts | typeof announcementTexts
  empty(): D
  read(id: number): Promise<ApiResponse<T>>
  /** What the form takes of one that is changed, beside its texts and pictures. */
  fill(record: T): Partial<D>
  question(text: typeof noticeTexts.add.ask, draft: D): Message
  sender(): (draft: D) => Promise<ApiResponse<unknown>>
  /** The single fields that are sent. */
  written(draft: D): object
  sendAgain(record: T, written: object): Promise<ApiResponse<unknown>>
  remove(id: number): Promise<ApiResponse<unknown>>
  /** How many pages the way back leads once it is deleted */
  leave: Record<Lang, number>
  /** Where one language of it is shown as its readers see it */
  preview: '/pages/villageAdmin/cn/home/noticeDetail' | '/pages/villageAdmin/cn/home/publicDetail'
  /** Its pictures there */
  pictures(record: T, draft: D): number[]
  /** With when it was made, also once it has been sent again */
  facts(record: T, part: Part, lang: Lang): { name: string; value: string | number }[]
}

export const noticeKind: Kind<NoticeWithReceivers, NoticeDraft> = {
  name: 'notice',
  texts: noticeTexts,
  empty: () => ({ cn: noPart, mn: noPart, files: [], receivers: [] }),
  read: readSentNotice,
  fill: ({ receivers }) => ({ receivers }),
  question: (text, { receivers }) => fillBoth(text, receivers.length),
  sender: noticeMaker,
  written: writtenNotice,
  sendAgain,
  remove: deleteNotice,
  leave: { cn: 1, mn: 1 },
  preview: '/pages/villageAdmin/cn/home/noticeDetail',
  pictures: (_record, { files }) => files,
  facts: ({ created }, _part, lang) => noticeFacts(created, lang),
}

export const announcementKind: Kind<Announcement, AnnouncementDraft> = {
  name: 'announcement',
  texts: announcementTexts,
  empty: () => ({ cn: noPart, mn: noPart, files: [], isDisclosure: false, startTime: '', endTime: '' }),
  read: readOwnAnnouncement,
  fill: ({ isDisclosure, startTime = '', endTime = '' }) => ({ isDisclosure, ...(isDisclosure && { startTime, endTime }) }),
  question: (text) => text,
  sender: announcementMaker,
  written: writtenAnnouncement,
  sendAgain: announceAgain,
  remove: deleteAnnouncement,
  // Past the list
  leave: { cn: 2, mn: 1 },
  preview: '/pages/villageAdmin/cn/home/publicDetail',
  // As they were published, until it is published again
  pictures: ({ files }) => files,
  facts: (record, part, lang) => announcementFacts({ ...record, time: record.created }, part, lang),
}
