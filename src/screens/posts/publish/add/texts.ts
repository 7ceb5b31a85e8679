/*
 * Holds the labels and messages for making a new post. Success messages come in two forms: plain,
 * and with the words for an unreleased post added by `hidden`, which puts them in brackets after
 * each language. The payment message gets the same addition.
 */
import type { Bilingual } from '@/common/texts/dictionary'
import { herdsman } from '@/common/texts/herdsman'
import { words } from '@/common/texts/words'
import { texts as fee } from '@/components/payment/texts'

const { torelease } = herdsman

/** Nobody sees it yet. */
const hidden = ({ cn, mn }: Bilingual) => ({ cn: `${cn}（${words.unrelease.cn}）`, mn: `${mn} (${words.unrelease.mn})` })

/**
 * `hidden` is called while this object is built, when the module loads, so it has to be defined
 * above.
 */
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
  askShelf: {
    cn: '这条信息还未上架，别人看不到。要上架吗？',
    mn: 'ᠡᠨᠡ ᠮᠡᠳᠡᠭᠡ ᠶᠢ ᠬᠤᠳᠠᠯᠳᠤᠭᠠᠨ ᠳᠤ ᠭᠠᠷᠭᠠᠭ᠎ᠠ ᠦᠭᠡᠢ᠂ ᠪᠤᠰᠤᠳ ᠦᠵᠡᠵᠦ ᠴᠢᠳᠠᠬᠤ ᠦᠭᠡᠢ᠃ ᠬᠤᠳᠠᠯᠳᠤᠭᠠᠨ ᠳᠤ ᠭᠠᠷᠭᠠᠬᠤ ᠤᠤ？',
  },
  published: words.publishSuccess,
  publishedHidden: hidden(words.publishSuccess),
  paidHidden: hidden(fee.paid),
  notPublished: words.publishFailed,
}
