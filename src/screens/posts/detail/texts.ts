import { herdsman } from '@/common/texts/herdsman'

/** What the dictionaries lack. */
export const texts = {
  post: { cn: '详情', mn: 'ᠳᠡᠯᠭᠡᠷᠡᠩᠭᠦᠢ' },
  publisher: { cn: '商家信息', mn: 'ᠬᠤᠳᠠᠯᠳᠤᠭᠠᠴᠢᠨ ᠤ ᠮᠡᠳᠡᠭᠡ' },
  published: { cn: '发布信息', mn: 'ᠨᠡᠢᠲᠡᠯᠡᠭᠰᠡᠨ ᠮᠡᠳᠡᠭᠡ' },
  viewed: { cn: '浏览次数', mn: herdsman.views.mn },
  allowCalls: { cn: '请开启拨号权限', mn: 'ᠤᠲᠠᠰᠤᠳᠠᠬᠤ ᠡᠷᠬᠡ ᠶᠢ ᠨᠡᠭᠡᠭᠡᠭᠡᠷᠡᠢ' },
}
