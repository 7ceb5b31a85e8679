import type { Lang } from '@/common/language'
import type { Bilingual } from '@/common/texts/dictionary'
import type { Own } from '@/model/people/profile'
import { texts } from './texts'

interface MineRow {
  text: Bilingual
  icon: string
  route: string
  counts?: Own
}

/** What the user has of his own, in groups; his pasture stands before them. */
export function mineRows(lang: Lang): MineRow[][] {
  const cn = lang === 'cn'
  const my = `/pages/herdsman/${lang}/my`
  return [
    [
      { text: texts.collected, icon: 'collection', route: `${my}/myCollection/${cn ? 'mycollection' : 'index'}`, counts: 'collected' },
      { text: texts.evaluated, icon: 'evaluation', route: `${my}/myEvaluate/${cn ? 'myevaluate' : 'index'}`, counts: 'evaluated' },
      { text: texts.address, icon: 'address', route: `${my}/address/address` },
    ],
    [
      // The diary keeps both languages on one page.
      { text: texts.diary, icon: 'node', route: '/pages/herdsman/cn/my/myDiary/diary', counts: 'notes' },
      { text: texts.qrCode, icon: 'qr', route: cn ? `${my}/myscan` : '/pages/pasture/mn/My/qrcode/userQrcode' },
    ],
  ]
}
