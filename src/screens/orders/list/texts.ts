/*
 * Wording for the lists of orders and for their filter drawer, in Chinese and Mongolian.
 * `orderFilters` looks its titles up in `filters` by key, so a key renamed here has to be renamed
 * there.
 */
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

/**
 * `due` and `dueTitle` are alike in Chinese but differ in Mongolian, so one cannot stand for the
 * other. `%1` is the place of the value: with 500 the Chinese deposit reads 订金￥500. The colon
 * before it differs by language.
 */
export const texts = {
  title: pasture.songgeOrders,
  /** Of the orders with one buying point */
  withOne: words.orderInfo,
  toReview: { cn: '待评价订单列表', mn: 'ᠦᠨᠡᠯᠡᠬᠦ ᠵᠠᠬᠢᠶᠠᠯᠭᠠᠨ ᠤ ᠵᠢᠭᠰᠠᠭᠠᠯᠲᠠ' },
  askToReview: { cn: '您确定要发送评价请求吗？', mn: words.confirmSubmit.mn },
  due: { cn: '待出栏牲畜', mn: 'ᠬᠠᠰᠢᠶᠠᠨ ᠠᠴᠠ ᠭᠠᠷᠭᠠᠬᠤ ᠮᠠᠯ' },
  dueTitle: { cn: '待出栏牲畜', mn: 'ᠮᠢᠨᠦ ᠡᠭᠦᠷᠭᠡ ᠬᠠᠰᠢᠶᠠᠨ ᠠᠴᠠ ᠭᠠᠷᠭᠠᠬᠤ ᠮᠠᠯ' },
  menu: words.more,
  filter: pasture.Filter,
  search: pasture.search,
  deposit: { cn: '订金￥%1', mn: `${pasture.frontAmount.mn} ￥%1` },
  total: { cn: '总额￥%1', mn: `${pasture.totalAmount.mn} ￥%1` },
  source: { cn: `${pasture.orderSource.cn}：%1`, mn: `${pasture.orderSource.mn}᠄ %1` },
  fromPost: pasture.purchasingPlatform,
  fromSale: pasture.sellThePlatform,
  created: { cn: `${pasture.orderCreationTime.cn}：%1`, mn: `${pasture.orderCreationTime.mn}᠄ %1` },
}

/** What the orders can be narrowed by. */
export const filters = {
  songge: pasture.songges,
  type: { cn: '类型', mn: 'ᠲᠥᠷᠥᠯ' },
  variety: { cn: '品种', mn: pasture.variety.mn },
  status: pasture.orderStatus.orderStatus,
  count: { cn: '数量', mn: pasture.count.mn },
  created: { cn: '创建时间', mn: pasture.createdTime.mn },
  leaves: pasture.outTime,
  sex: { cn: '性别', mn: pasture.gender.mn },
  born: { cn: '牲畜出生日期', mn: pasture.birth.mn },
  weight: { cn: '牲畜体重', mn: pasture.weight.mn },
}
