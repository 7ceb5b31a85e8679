/*
 * Holds the wording of the translation payment as pairs of Chinese and Mongolian. Some pairs come
 * whole from the shared `words`, a few take only their Mongolian from `pasture`, and the rest are
 * written out here. The payment composables pick entries by outcome, and fill `%1` and `%2` where
 * a text has them.
 */
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

/**
 * The order of the marks matters: `payAgain` and `notCredited` get the payment's number as `%1`
 * and the support phone as `%2`, `notPaid` the reason as `%1`. `alipay` and `wxpay` are looked up
 * by the app's own key, so renaming them breaks the choice of apps.
 */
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
  alipay: { cn: '支付宝', mn: 'Alipay' },
  wxpay: { cn: '微信', mn: 'ᠸᠢᠴᠠᠲ' },
  noApps: { cn: '没有可用的支付方式', mn: 'ᠬᠡᠷᠡᠭᠯᠡᠵᠦ ᠪᠣᠯᠬᠤ ᠲᠥᠯᠥᠬᠦ ᠠᠷᠭ᠎ᠠ ᠦᠭᠡᠢ' },
  buying: { cn: '支付处理中...', mn: '' },
  paid: { cn: '支付成功!', mn: pasture['paymentSuccessful!'].mn },
  notPaid: { cn: '支付失败,原因为: %1', mn: `${pasture.paymentFailed.mn}᠄ %1` },
  underWay: { cn: '已付款，正在翻译', mn: 'ᠨᠢᠭᠡᠨᠲᠡ ᠲᠥᠯᠥᠭᠰᠡᠨ᠂ ᠣᠷᠴᠢᠭᠤᠯᠵᠤ ᠪᠠᠢᠨ᠎ᠠ' },
  unpaid: {
    cn: '已提交，翻译尚未付款',
    mn: 'ᠨᠢᠭᠡᠨᠲᠡ ᠲᠤᠰᠢᠶᠠᠭᠰᠠᠨ᠂ ᠣᠷᠴᠢᠭᠤᠯᠬᠤ ᠲᠥᠯᠥᠪᠥᠷᠢ ᠶᠢ ᠲᠥᠯᠥᠭᠡ ᠦᠭᠡᠢ',
  },
  paidForOther: {
    cn: '上次支付的款项已入账，本条翻译尚未付款',
    mn: 'ᠤᠷᠢᠳᠤ ᠤᠳᠠᠭ᠎ᠠ ᠲᠥᠯᠥᠭᠰᠡᠨ ᠮᠥᠩᠭᠥ ᠳᠠᠩᠰᠠᠨ ᠳᠤ ᠣᠷᠣᠭᠰᠠᠨ᠂ ᠡᠨᠡ ᠮᠡᠳᠡᠭᠡ ᠶᠢ ᠣᠷᠴᠢᠭᠤᠯᠬᠤ ᠲᠥᠯᠥᠪᠥᠷᠢ ᠶᠢ ᠲᠥᠯᠥᠭᠡ ᠦᠭᠡᠢ',
  },
  payAgain: {
    cn: '上次支付的款项尚未入账（支付编号 %1），再次支付可能会重复扣款。如已扣款，请联系客服 %2。仍要支付吗？',
    mn: 'ᠤᠷᠢᠳᠤ ᠤᠳᠠᠭ᠎ᠠ ᠲᠥᠯᠥᠭᠰᠡᠨ ᠮᠥᠩᠭᠥ ᠳᠠᠩᠰᠠᠨ ᠳᠤ ᠣᠷᠣᠭ᠎ᠠ ᠦᠭᠡᠢ (ᠲᠥᠯᠥᠪᠥᠷᠢ ᠶᠢᠨ ᠳ᠋ᠤᠭᠠᠷ %1)᠂ ᠳᠠᠬᠢᠨ ᠲᠥᠯᠥᠪᠡᠯ ᠬᠣᠶᠠᠷ ᠤᠳᠠᠭ᠎ᠠ ᠲᠥᠯᠥᠵᠦ ᠪᠣᠯᠤᠨ᠎ᠠ᠃ ᠨᠢᠭᠡᠨᠲᠡ ᠲᠥᠯᠥᠭᠰᠡᠨ ᠪᠣᠯ ᠦᠢᠯᠡᠴᠢᠯᠡᠭᠴᠢ ᠲᠡᠢ ᠬᠣᠯᠪᠣᠭᠳᠠᠭᠠᠷᠠᠢ᠄ %2᠃ ᠳᠠᠬᠢᠨ ᠲᠥᠯᠥᠬᠦ ᠦᠦ？',
  },
  notCredited: {
    cn: '上次支付的款项尚未入账（支付编号 %1），继续操作后将不再翻译。如已扣款，请联系客服 %2。确定继续吗？',
    mn: 'ᠤᠷᠢᠳᠤ ᠤᠳᠠᠭ᠎ᠠ ᠲᠥᠯᠥᠭᠰᠡᠨ ᠮᠥᠩᠭᠥ ᠳᠠᠩᠰᠠᠨ ᠳᠤ ᠣᠷᠣᠭ᠎ᠠ ᠦᠭᠡᠢ (ᠲᠥᠯᠥᠪᠥᠷᠢ ᠶᠢᠨ ᠳ᠋ᠤᠭᠠᠷ %1)᠂ ᠦᠷᠭᠦᠯᠵᠢᠯᠡᠪᠡᠯ ᠣᠷᠴᠢᠭᠤᠯᠬᠤ ᠦᠭᠡᠢ᠃ ᠨᠢᠭᠡᠨᠲᠡ ᠲᠥᠯᠥᠭᠰᠡᠨ ᠪᠣᠯ ᠦᠢᠯᠡᠴᠢᠯᠡᠭᠴᠢ ᠲᠡᠢ ᠬᠣᠯᠪᠣᠭᠳᠠᠭᠠᠷᠠᠢ᠄ %2᠃ ᠦᠷᠭᠦᠯᠵᠢᠯᠡᠬᠦ ᠦᠦ？',
  },
}
