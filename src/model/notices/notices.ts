import type { Lang } from '@/common/language'
import { $api, type ApiResponse } from '@/common/request'

const total = (type: 1 | 2, lang: Lang) =>
  $api.GET<number>('notice/notice/total', { type, language: lang === 'cn' ? 0 : 1 })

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
