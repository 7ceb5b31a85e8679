/*
 * Lists the rows of the owner's menu, each with an icon, a text and a route, and ties some of them
 * to a counter. A row names its counter by key, and the key is looked up in counters. Rows without
 * counts lead to something that isn't counted here.
 */
import type { Route } from '@/common/page/route'
import type { Bilingual } from '@/common/texts/dictionary'
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'
import { countOrders } from '@/model/orders/orderRows'
import { countReviews } from '@/model/orders/reviews'
import { countInPasture } from '@/model/pastures/counts'

/** How much there is of what the rows lead to. */
export const counters = { ...countInPasture, orders: countOrders, reviews: countReviews }
/**
 * Derived from counters, so a row that names a missing counter fails to compile. A new counter
 * becomes usable in rows as soon as it is added there.
 */
export type Countable = keyof typeof counters

/**
 * Icons are not unique: '3' and '7' each stand on two rows. Use the route where a row has to be
 * told from the others.
 */
interface Row {
  icon: string
  text: Bilingual
  route: Route
  counts?: Countable
}

/** What the owner of a pasture runs it with. */
export const rows: Row[] = [
  { icon: '1', text: pasture.livestockManage, route: '/pages/pasture/cn/MyAnimal/lives', counts: 'livestock' },
  { icon: '2', text: pasture.lifeArchives, route: '/pages/pasture/cn/Raise/lifearch' },
  { icon: '7', text: pasture.myBreedArea, route: '/pages/pasture/cn/My/listbreed', counts: 'areas' },
  { icon: '3', text: pasture.songgeOrders, route: '/pages/pasture/cn/Hase/order', counts: 'orders' },
  {
    icon: '3',
    text: { cn: '直付通二级商户入驻', mn: words.ranch.directPaymentSecondaryMerchantsSettledIn.mn },
    route: '/pages/pasture/cn/zft/zftList',
  },
  { icon: '5', text: pasture.userReviews, route: '/pages/pasture/cn/My/userevaluate', counts: 'reviews' },
  { icon: '7', text: words.ranch.ranchMoments, route: '/pages/ranch/cn/business/ranchMoments/ranchMomentsNew' },
  { icon: '8', text: pasture.mySupplyAddress, route: '/pages/pasture/cn/My/gmap' },
  { icon: '9', text: pasture.memberManage, route: '/pages/pasture/cn/My/livefirst', counts: 'members' },
  { icon: '10', text: pasture.pastureQrcode, route: '/pages/pasture/cn/My/myscan' },
]
