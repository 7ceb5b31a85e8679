import { herdsman } from '@/common/texts/herdsman'
import { words } from '@/common/texts/words'

const { torelease } = herdsman

export const texts = {
  title: { cn: '添加发布', mn: torelease.releaseManagement.mn },
  cnInfo: torelease.chineseContent,
  mnInfo: torelease.mongolContent,
  submitted: words.submitted,
  unSubmitted: { cn: '', mn: words.unSubmitted.mn },
  browseRegion: words.browseRegion,
  selected: words.selected,
  unSelected: words.unSelected,
  isShelves: { cn: '下架发布/上架发布', mn: torelease.isPublic.mn },
  publish: words.post,

  setYourAddress: words.plsSetYourAddress,
  chooseRegions: words.plsChooseTheLocation,
  oneIsNeeded: words.atLeastOneIsSubmitted,
  published: words.publishSuccess,
  /** Nobody sees it yet. */
  publishedHidden: {
    cn: `${words.publishSuccess.cn}（${words.unrelease.cn}）`,
    mn: `${words.publishSuccess.mn} (${words.unrelease.mn})`,
  },
  notPublished: words.publishFailed,
}
