import { herdsman } from '@/common/texts/herdsman'
import { words } from '@/common/texts/words'

const { common, detail, comment, score, views } = herdsman

/** What the dictionaries lack, and what they call otherwise. */
export const texts = {
  details: { cn: '详情', mn: 'ᠳᠡᠯᠭᠡᠷᠡᠩᠭᠦᠢ' },
  footprints: detail.footprint,
  evaluations: comment,
  viewed: { cn: '浏览次数: %1', mn: `${views.mn}᠄ %1` },
  evaluated: { cn: '评价次数: %1', mn: `${comment.mn}᠄ %1` },
  scored: { cn: `${score.cn}: %1`, mn: `${score.mn}᠄ %1` },
  none: words.none,

  chat: { cn: '在线聊天', mn: words.onlineContact.mn },
  collect: { cn: '收藏', mn: 'ᠬᠤᠷᠢᠶᠠᠨ ᠬᠠᠳᠠᠭᠠᠯᠠᠬᠤ' },
  notCollected: { cn: '操作失败 ', mn: 'ᠭᠦᠢᠴᠡᠳᠬᠡᠵᠦ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ ' },
  share: common.share,
  toFriends: { cn: '分享到微信', mn: 'ᠸᠢᠴᠠᠲ ᠲᠤ ᠬᠤᠪᠢᠶᠠᠯᠴᠠᠬᠤ' },
  toMoments: { cn: '分享到朋友圈', mn: 'ᠨᠠᠢᠵᠠ ᠶᠢᠨ ᠬᠦᠷᠢᠶᠡᠯᠡᠩ ᠳᠦ ᠬᠤᠪᠢᠶᠠᠯᠴᠠᠬᠤ' },
  noWeChat: { cn: '请您安装微信后再进行分享', mn: 'ᠤᠷᠢᠳᠠ ᠸᠢᠴᠠᠲ ᠤᠭᠰᠠᠷᠠᠭᠠᠳ ᠳᠠᠷᠠᠭ᠎ᠠ ᠬᠤᠪᠢᠶᠠᠯᠴᠠᠭᠠᠷᠠᠢ' },
  /** Followed by the title; the publisher gets it in Chinese from readers of either language */
  noticed: '浏览了您发布的信息-',
}
