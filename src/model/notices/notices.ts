import { changes } from '@/common/client/changes'
import { resultAs, rowsAs } from '@/common/client/readAs'
import { $api, type Page } from '@/common/client/request'
import { languageNumber, type Lang } from '@/common/language'
import { partOf, type KeptPart, type Parts } from './parts'

/** A notice or an announcement as its readers get it. */
export interface Told extends Parts {
  id: number
  isRead: boolean
  /** The account of whoever tells it; the system has none. */
  sender?: number
  created: number
  /** When it was written, or changed last */
  time: number
  /** Pictures, as their file ids */
  files: number[]
}

/** A notice as the server keeps it. */
export interface KeptNotice {
  id: number
  sendUserId?: number
  isRead?: number
  cnNoticeInfoEntity?: KeptPart
  mnNoticeInfoEntity?: KeptPart
  fileList?: number[]
  createTime: number
  updateTime?: number
}

export const noticeOf = ({
  id,
  sendUserId,
  isRead,
  cnNoticeInfoEntity,
  mnNoticeInfoEntity,
  fileList,
  createTime,
  updateTime,
}: KeptNotice): Told => ({
  id,
  isRead: isRead !== 0,
  sender: sendUserId,
  cn: partOf(cnNoticeInfoEntity),
  mn: partOf(mnNoticeInfoEntity),
  created: createTime,
  time: updateTime || createTime,
  files: fileList ?? [],
})

/** Who tells something: the system, or the administrator of the village. */
const types = { system: 1, administrator: 2 } as const
export type NoticeSender = keyof typeof types

/** A notification of the system is as old as its sending. */
const toldBy = (from: NoticeSender) => (kept: KeptNotice) => noticeOf(from === 'system' ? { ...kept, updateTime: undefined } : kept)

/** How many notices a page holds. */
export const noticesOnPage = (from: NoticeSender, lang: Lang) => (from === 'system' && lang === 'cn' ? 20 : 100)

export const readNotices = (from: NoticeSender, page: number, keyword: string, lang: Lang) =>
  rowsAs(
    $api.GET<Page<KeptNotice>>('notice/notice/user', {
      type: types[from],
      language: languageNumber(lang),
      keyword,
      page,
      limit: noticesOnPage(from, lang),
    }),
    toldBy(from),
  )

/** The notice, which counts as read from then on. */
export const readNotice = (from: NoticeSender, id: number) =>
  changes('notices', resultAs($api.GET<KeptNotice>(`notice/notice/user/${id}`), toldBy(from)))

const total = (from: NoticeSender, lang: Lang) =>
  $api.GET<number>('notice/notice/total', { type: types[from], language: languageNumber(lang) })

const applications = () => resultAs($api.GET<{ unReadTotal: number }>('ranch/ranchapplication/user/num'), ({ unReadTotal }) => unReadTotal)

/** How many wait to be read: requests about pastures, notices of the system and of the village's administrator. */
export const countUnread = {
  applications,
  system: (lang: Lang) => total('system', lang),
  administrator: (lang: Lang) => total('administrator', lang),
}

export type NoticeKind = keyof typeof countUnread
