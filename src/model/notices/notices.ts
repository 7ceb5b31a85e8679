import { changes } from '@/common/client/changes'
import type { Lang } from '@/common/language'
import { $api, type ApiResponse, type Page } from '@/common/client/request'

/** What a notice says in one language. */
interface NoticePart {
  title?: string
  content?: string
}

/** A notice as the user gets it, in one language or in both. */
export interface Notice {
  id: number
  /** 0 until he has opened it */
  isRead?: number
  createTime: number
  cnNoticeInfoEntity?: NoticePart
  mnNoticeInfoEntity?: NoticePart
}

/** What the notice says, in the other language where it has none of this one. */
export const saidIn = ({ cnNoticeInfoEntity: cn, mnNoticeInfoEntity: mn }: Notice, lang: Lang): NoticePart =>
  (lang === 'cn' ? (cn ?? mn) : (mn ?? cn)) ?? {}

const languageOf = (lang: Lang) => (lang === 'cn' ? 0 : 1)

/** How many notices of the system a page holds. */
export const noticesOnPage = (lang: Lang) => (lang === 'cn' ? 20 : 100)

/** What the system has to tell the user. */
export const systemNotices = (page: number, keyword: string, lang: Lang) =>
  $api.GET<Page<Notice>>('notice/notice/user', { type: 1, language: languageOf(lang), keyword, page, limit: noticesOnPage(lang) })

/** Tells the server that the user reads the notice. */
export const readNotice = (id: number) => changes('notices', $api.GET<Notice>(`notice/notice/user/${id}`))

const total = (type: 1 | 2, lang: Lang) => $api.GET<number>('notice/notice/total', { type, language: languageOf(lang) })

async function applications(): Promise<ApiResponse<number>> {
  const { result, ...answer } = await $api.GET<{ unReadTotal: number }>('ranch/ranchapplication/user/num')
  return { ...answer, result: result?.unReadTotal }
}

/** How many wait to be read: requests about pastures, notices of the system and of the village's administrator. */
export const unreadNotices = {
  applications,
  system: (lang: Lang) => total(1, lang),
  administrator: (lang: Lang) => total(2, lang),
}

export type NoticeKind = keyof typeof unreadNotices
