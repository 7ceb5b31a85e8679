import type { Route } from '@/common/page/route'
import type { Bilingual } from '@/common/texts/dictionary'
import type { Own } from '@/model/people/profile'
import { texts } from './texts'

interface MineRow {
  text: Bilingual
  icon: string
  route: Route
  counts?: Own
}

/** What the user has of his own, in groups; his pasture stands before them. */
export const mineRows: MineRow[][] = [
  [
    { text: texts.collected, icon: 'collection', route: '/pages/herdsman/cn/my/myCollection/mycollection', counts: 'collected' },
    { text: texts.evaluated, icon: 'evaluation', route: '/pages/herdsman/cn/my/myEvaluate/myevaluate', counts: 'evaluated' },
    { text: texts.address, icon: 'address', route: '/pages/herdsman/cn/my/address/address' },
  ],
  [
    // The diary keeps both languages on one page.
    { text: texts.diary, icon: 'node', route: '/pages/herdsman/cn/my/myDiary/diary', counts: 'notes' },
    { text: texts.qrCode, icon: 'qr', route: '/pages/herdsman/cn/my/myscan' },
  ],
  // What else he may be and publish: the way to the other homes.
  [
    { text: texts.qualifications, icon: 'qualification', route: '/pages/herdsman/cn/my/myQualifications/myQualifications' },
    { text: texts.roles, icon: 'role', route: '/pages/herdsman/cn/my/myRole/myRole' },
  ],
]
