/*
 * Wording for the user's collection: searching, the way to the market when it is wanted, and
 * removal. askGone is for an entry that is no longer valid, askDrop for removing one by choice.
 */
import { herdsman } from '@/common/texts/herdsman'

const { herdsmanMineMn, search, tips, torelease } = herdsman

export const texts = {
  title: { cn: '我的收藏', mn: herdsmanMineMn.mycollection.mn },
  search: search.searchPlaceholder,
  toMarket: { cn: '去市场看看', mn: 'ᠵᠠᠬ᠎ᠠ ᠵᠡᠭᠡᠯᠢ ᠶᠢ ᠦᠵᠡᠬᠦ' },
  askGone: { cn: '此发布已失效,是否从我的收藏中移除', mn: torelease.alreadyFailure.mn },
  askDrop: { cn: '是否要删除该收藏', mn: 'ᠡᠨᠡ ᠬᠤᠷᠢᠶᠠᠨ ᠬᠠᠳᠠᠭᠠᠯᠠᠭᠰᠠᠨ ᠢ ᠬᠠᠰᠤᠬᠤ ᠤᠤ？' },
  dropped: { cn: '删除成功!', mn: tips.deleteOk.mn },
  notDropped: { cn: '删除失败,', mn: `${tips.deleteFail.mn} ` },
}
