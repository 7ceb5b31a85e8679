import type { Lang } from '@/common/language'
import type { Route } from '@/common/page/route'

/** The lists that an order goes back to. The first takes the order's place where none of them lies below. */
const lists: Record<Lang, [Route, Route]> = {
  cn: ['/pages/pasture/cn/My/myorder', '/pages/pasture/cn/Sell/trationtask'],
  mn: ['/pages/pasture/mn/share/order/list', '/pages/pasture/mn/share/order/listtask'],
}

/** What takes the place of an order on the way back; nothing when the page below is one of its lists. */
export function wayBack(lang: Lang): Route | undefined {
  const pages = getCurrentPages()
  const below = pages[pages.length - 2]?.route
  return lists[lang].some((route) => route === `/${below}`) ? undefined : lists[lang][0]
}
