import { changes } from '@/common/client/changes'
import { ending } from '@/common/client/ending'
import { fileIdsIn } from '@/common/client/fileIds'
import { makeNew } from '@/common/client/makeNew'
import { resultAs, rowsAs } from '@/common/client/readAs'
import { $api, type Page } from '@/common/client/request'
import { languageNumber, type Lang } from '@/common/language'
import { readRowWithId } from '@/common/records/readRowWithId'
import type { Told } from './notices'
import { flat, flatContacts, partOf, sameWords, type KeptPart, type Part } from './parts'

/** What the administrator of a village tells everybody. */
export interface Announcement extends Told {
  /** Public for a period, in which people can object */
  isDisclosure: boolean
  startTime?: number
  endTime?: number
  views: number
  /** Handed back as it came */
  regionList: unknown[]
}

const types = { disclosure: 0, announcement: 1 }

interface KeptAnnouncement {
  id: number
  userId: number
  typeId: number | string
  isRead?: number
  cnPublishInfoEntity?: KeptPart
  mnPublishInfoEntity?: KeptPart
  images?: { fileId: number }[]
  startTime?: number
  endTime?: number
  pageview?: number
  regionList?: unknown[]
  createTime: number
  updateTime?: number
}

const announcementOf = (kept: KeptAnnouncement): Announcement => ({
  id: kept.id,
  sender: kept.userId,
  isDisclosure: Number(kept.typeId) === types.disclosure,
  isRead: kept.isRead !== 0,
  cn: partOf(kept.cnPublishInfoEntity),
  mn: partOf(kept.mnPublishInfoEntity),
  files: fileIdsIn(kept.images),
  startTime: kept.startTime,
  endTime: kept.endTime,
  views: kept.pageview ?? 0,
  regionList: kept.regionList ?? [],
  created: kept.createTime,
  time: kept.updateTime || kept.createTime,
})

/** An announcement as it is written. The period is empty until it is chosen; afterwards milliseconds, or the text of a day. */
export interface AnnouncementDraft extends Record<Lang, Part> {
  isDisclosure: boolean
  startTime: number | string
  endTime: number | string
  files: number[]
}

const path = 'publish/publish'

export const readAnnouncements = (page: number, keyword: string, lang: Lang) =>
  rowsAs(
    $api.GET<Page<KeptAnnouncement>>(path, {
      page,
      limit: 100,
      keyword,
      typeId: null,
      language: languageNumber(lang),
      orderby: 'update_time',
      sort: 'desc',
    }),
    announcementOf,
  )

/** The announcement, which counts as read from then on. */
export const readAnnouncement = (id: number) =>
  changes('notices', resultAs($api.GET<KeptAnnouncement>(`${path}/user/${id}`), announcementOf))

/** What the user has announced himself. */
export const readOwnAnnouncements = (page = 1, keyword = '', limit = 20) =>
  rowsAs($api.GET<Page<KeptAnnouncement>>(`${path}/user/list`, { keyword, page, limit }), announcementOf)

/** One of them as it is now. The server has no request for it that does not count as reading. */
export const readOwnAnnouncement = (id: number) => readRowWithId(id, (page, limit) => readOwnAnnouncements(page, '', limit))

/** As it is sent. */
export const writtenAnnouncement = ({ isDisclosure, startTime, endTime, files, cn, mn }: AnnouncementDraft) => ({
  typeId: isDisclosure ? types.disclosure : types.announcement,
  ...flat({ cn, mn }),
  ...flatContacts({ cn, mn }),
  isPublish: 1,
  startTime,
  endTime,
  images: files.map((fileId) => ({ fileId })),
})

/** Publishes announcements, each once: after a lost answer it is looked for among those that were published. */
export const announcementMaker = () =>
  makeNew<Announcement, AnnouncementDraft>({
    make: (draft) => changes('notices', $api.POST<Announcement>(path, { ...writtenAnnouncement(draft), regionList: [] }, 'JSON')),
    rows: () => readOwnAnnouncements(),
    isMadeFrom: sameWords,
    correct: (announcement, draft) => announceAgain(announcement, writtenAnnouncement(draft)),
  })

export const announceAgain = ({ id, regionList }: Announcement, written: object) =>
  changes('notices', $api.PUT(`${path}/${id}`, { ...written, regionList }, 'JSON'))

export const deleteAnnouncement = (id: number) =>
  changes(
    'notices',
    ending($api.DELETE(`${path}/${id}`), () => readOwnAnnouncement(id)),
  )
