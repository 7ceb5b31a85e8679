import type { Dictionary } from './dictionary'
import { herdsman } from './herdsman'

/** The production helper's tabs, and the lists of notices and announcements. */
export const herdsmanHelp = {
  comment: { cn: '评价', mn: 'ᠦᠨᠡᠯᠡᠭᠰᠡᠨ ᠲᠣᠭ᠎ᠠ' },
  herdsmanHelp: { cn: '生产帮', mn: 'ᠦᠢᠯᠡᠳᠪᠦᠷᠢ ᠶᠢᠨ ᠲᠤᠰᠠᠯᠠᠮᠵᠢ' },
  message: { cn: '消息', mn: 'ᠴᠢᠮᠡᠭᠡ' },
  mu: { cn: '亩', mn: 'ᠮᠦ᠋' },
  myAdress: { cn: '我的地址', mn: 'ᠮᠢᠨᠦ ᠬᠠᠶᠢᠭ' },
  myDiary: { cn: '我的日记', mn: 'ᠮᠢᠨᠦ ᠡᠳᠦᠷ ᠦᠨ ᠲᠡᠮᠳᠡᠭᠯᠡᠯ' },
  myProfile: { cn: '我的简介', mn: 'ᠮᠢᠨᠦ ᠲᠠᠨᠢᠯᠴᠠᠭᠤᠯᠭ᠎ᠠ' },
  myQualifications: { cn: '我的资质', mn: 'ᠮᠢᠨᠦ ᠡᠷᠬᠡ ᠪᠣᠯᠤᠮᠵᠢ' },
  myRole: { cn: '我的角色', mn: 'ᠮᠢᠨᠦ ᠳᠦᠷᠢ' },
  name: { cn: '姓名', mn: 'ᠣᠪᠣᠭ ᠨᠡᠷ᠎ᠡ' },
  notice: { cn: '巴图很大%1', mn: 'ᠪᠠᠲᠤ ᠮᠠᠰᠢ ᠶᠡᠬᠡ %1' },
  noticeMessage: { cn: '通知', mn: 'ᠮᠡᠳᠡᠭᠳᠡᠯ' },
  postListTitle: { cn: '我的发布', mn: 'ᠮᠢᠨᠦ ᠨᠡᠢᠲᠡᠯᠡᠭᠰᠡᠨ' },
  publishMessage: { cn: '公示公告', mn: 'ᠵᠠᠷᠯᠠᠯ ᠬᠢᠭᠡᠳ ᠢᠯᠡ ᠵᠠᠷᠯᠠᠯ' },
  realNameCertification: { cn: '实名认证(%1)', mn: 'ᠦᠨᠡᠨ ᠨᠡᠷ᠎ᠡ ᠶᠢᠨ ᠭᠡᠷᠡᠴᠢᠯᠡᠯᠲᠡ (%1)' },
  score: { cn: '评分', mn: 'ᠣᠨᠣᠭ᠎ᠠ' },
  search: { cn: '搜索', mn: 'ᠬᠠᠢᠬᠤ' },
  searchInputHolder: { cn: '输入关键字', mn: 'ᠲᠦᠯᠬᠢᠭᠦᠷ ᠦᠭᠡ ᠣᠷᠣᠭᠤᠯᠬᠤ' },
  time: herdsman.time,
  views: { cn: '查看', mn: 'ᠦᠵᠡᠭᠰᠡᠨ ᠲᠣᠭ᠎ᠠ' },
  warning: {
    noData: { cn: '没有数据 ！', mn: 'ᠲᠣᠭ᠎ᠠ ᠪᠠᠷᠢᠮᠲᠠ ᠦᠭᠡᠢ ！' },
  },
} satisfies Dictionary
