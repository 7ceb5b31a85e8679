/*
 * Wording for managing an own post: fixed texts in Chinese and Mongolian, most of them picked from
 * the shared dictionaries, and two functions that build a failure text from a reason. Where the
 * Chinese is written out here, the Mongolian still comes from a dictionary entry.
 */
import { herdsman } from '@/common/texts/herdsman'
import { words } from '@/common/texts/words'

const { chinarelease, login, tips, torelease } = herdsman

/**
 * shelfAtAGlance is a plain string, unlike its neighbours, so it can't be indexed by language.
 */
export const texts = {
  title: torelease.releaseManagement,
  cn: torelease.chineseContent,
  mn: torelease.mongolContent,
  translating: { cn: '翻译中...', mn: words.translating.mn },
  applyForTranslation: words.applyForTranslation,
  browseRegions: words.browseRegion,
  onShelf: { cn: '下架发布/上架发布', mn: torelease.isPublic.mn },
  shelfAtAGlance: '下家发布/上架发布',
  footprints: chinarelease.footManagement,
  evaluations: chinarelease.commentManagement,

  putUp: { cn: '上架成功!', mn: words.set.releaseSuccess.mn },
  takenOff: { cn: '下架成功!', mn: words.set.unreleaseSuccess.mn },

  del: { cn: '删除发布', mn: torelease.del.mn },
  delTitle: torelease.del,
  askDel: torelease.askDel,
  deleted: { cn: '删除成功!', mn: tips.deleteOk.mn },
}

/**
 * The reason is the whole Chinese text; the Mongolian is a fixed sentence without it.
 */
export const notShelved = (reason: string) => ({ cn: reason, mn: login.sendErr.mn })
/**
 * Both languages carry the reason: "X" gives 删除失败,X in Chinese.
 */
export const notDeleted = (reason: string) => ({ cn: `删除失败,${reason}`, mn: `${tips.deleteFail.mn} ${reason}` })
