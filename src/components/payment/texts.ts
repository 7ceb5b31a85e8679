import { words } from '@/common/texts/words'

export const texts = {
  withoutMongolian: words.translateMongolianContent,
  withoutChinese: words.translateChineseContent,
  sure: words.ruSureTranslate,
  service: words.translateTheContentOfThisArticle,
  time: words.need24hoursMn,
  fullPrice: words.originalPrice,
  noPrices: words.setFailed,
  pay: words.pay,
  close: words.cancel,
}
