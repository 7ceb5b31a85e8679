import { herdsmanHelp } from '@/common/texts/herdsmanHelp'
import { words } from '@/common/texts/words'

const named = (cn: string, { mn }: { mn: string }) => ({ cn, mn })

/** Lists of what people are told, and one of it to read. */
export const texts = {
  search: herdsmanHelp.search,
  system: named(words.systemNotification.cn, herdsmanHelp.noticeMessage),
  administrator: named('管理员通知', herdsmanHelp.noticeMessage),
  announcements: herdsmanHelp.publishMessage,
  applications: words.ranchApplication,

  notice: { cn: '通知详情', mn: 'ᠮᠡᠳᠡᠭᠳᠡᠯ ᠦᠨ ᠳᠡᠯᠭᠡᠷᠡᠩᠭᠦᠢ' },
  announcement: { cn: '详情', mn: 'ᠳᠡᠯᠭᠡᠷᠡᠩᠭᠦᠢ' },
  from: named('来源', words.from),
  sentAt: named('发送日期', words.releaseDate),
  contacts: words.contacts,
  contactNumber: named('举报电话', words.contactNumber),
  period: named('公示期', words.startAndEndDate),
  published: named('发布日期', words.releaseDate),
  views: named('浏览次数', words.views),
  /** Between the first and the last day */
  to: { cn: '至', mn: ' — ' },
}
