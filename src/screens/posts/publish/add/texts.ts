import type { Bilingual } from '@/common/texts/dictionary'
import { herdsman } from '@/common/texts/herdsman'
import { words } from '@/common/texts/words'
import { texts as fee } from '@/components/payment/texts'

const { torelease } = herdsman

/** Nobody sees it yet. */
const hidden = ({ cn, mn }: Bilingual) => ({ cn: `${cn}（${words.unrelease.cn}）`, mn: `${mn} (${words.unrelease.mn})` })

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
  publishedHidden: hidden(words.publishSuccess),
  paidHidden: hidden(fee.paid),
  notPublished: words.publishFailed,
}
