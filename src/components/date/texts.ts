/*
 * Holds the calendar's labels in Chinese and Mongolian. The weekdays begin with Monday, as the
 * free places counted by `daysOf` do, so their order must stay.
 */
import { words } from '@/common/texts/words'

export const texts = {
  year: { cn: '年', mn: 'ᠣᠨ' },
  month: { cn: '月', mn: 'ᠰᠠᠷ᠎ᠠ' },
  weekdays: [
    { cn: '一', mn: 'ᠨᠢᠭᠡ' },
    { cn: '二', mn: 'ᠬᠣᠶᠠᠷ' },
    { cn: '三', mn: 'ᠭᠤᠷᠪᠠ' },
    { cn: '四', mn: 'ᠳᠥᠷᠪᠡ' },
    { cn: '五', mn: 'ᠲᠠᠪᠤ' },
    { cn: '六', mn: 'ᠵᠢᠷᠭᠤᠭ᠎ᠠ' },
    { cn: '日', mn: 'ᠡᠳᠦᠷ' },
  ],
  chosen: { cn: '已选', mn: words.selected.mn },
  until: { cn: '至', mn: 'ᠡᠴᠡ' },
  chooseTime: { cn: '选择时间', mn: 'ᠴᠠᠭ ᠰᠣᠩᠭᠣᠬᠤ' },
  hour: { cn: '时', mn: 'ᠴᠠᠭ' },
  minute: { cn: '分', mn: 'ᠮᠢᠨᠦᠲ' },
}
