import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

/** What an animal of an order waits for. */
export const waits = {
  normal: words.livestockAreNormalAndCanBeSoldOnSchedule,
  refusalSent: words.YouHaveSubmittedARejectionRequest_PleaseWaitForTheOtherPartysConfirmation,
  lost: words.TheLivestockHasBeenLost_PleaseWaitForTheSonggeToSubmitTheRefundScheme,
  refundRefused: words.YouHaveRejectedTheRefundSchemeOfSongge_PleaseWaitForSonggeToResubmit,
  notCollected: words.TheOtherPartyRefusesToAcceptTheColumn_PleaseConfirmAndSelectTheScheme,
  compensation: words.TheOtherPartyHasSelectedTheCompensationScheme_PleasePayAfterConfirmation,
  refund: words.TheOtherPartyHasConfirmedTheSchemeAndIsWaitingForYouToPayTheRefund,
  lossRefund: {
    cn: '对方提交了退款方案,请确认后支付',
    mn: 'ᠨᠥᠭᠥᠭᠡ ᠲᠠᠯ᠎ᠠ ᠮᠥᠩᠭᠥ ᠪᠤᠴᠠᠭᠠᠬᠤ ᠲᠥᠰᠥᠯ ᠲᠤᠰᠢᠶᠠᠭᠰᠠᠨ᠂ ᠪᠠᠲᠤᠯᠠᠭᠠᠳ ᠲᠥᠯᠥᠭᠡᠷᠡᠢ',
  },
  decided: { cn: '客服已仲裁,请确认后支付', mn: 'ᠳᠤᠮᠳᠠᠴᠢᠯᠠᠨ ᠰᠢᠢᠳᠪᠦᠷᠢᠯᠡᠭᠰᠡᠨ᠂ ᠪᠠᠲᠤᠯᠠᠭᠠᠳ ᠲᠥᠯᠥᠭᠡᠷᠡᠢ' },
  paidInCash: {
    cn: '您已现金支付，等待松格确认',
    mn: 'ᠲᠠ ᠪᠡᠯᠡᠨ ᠮᠥᠩᠭᠥ ᠪᠡᠷ ᠲᠥᠯᠥᠭᠰᠡᠨ᠂ ᠰᠣᠩᠭᠧ ᠶᠢᠨ ᠪᠠᠲᠤᠯᠠᠬᠤ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠵᠦ ᠪᠠᠢᠨ᠎ᠠ',
  },
  cashMissing: { cn: '对方未收到款,请重新支付', mn: 'ᠨᠥᠭᠥᠭᠡ ᠲᠠᠯ᠎ᠠ ᠮᠥᠩᠭᠥ ᠠᠪᠤᠭ᠎ᠠ ᠦᠭᠡᠢ᠂ ᠳᠠᠬᠢᠨ ᠲᠥᠯᠥᠭᠡᠷᠡᠢ' },
  collection: {
    cn: '对方请求收栏,请确认',
    mn: 'ᠨᠥᠭᠥᠭᠡ ᠲᠠᠯ᠎ᠠ ᠮᠠᠯ ᠬᠦᠯᠢᠶᠡᠨ ᠠᠪᠬᠤ ᠬᠦᠰᠡᠯᠲᠡ ᠲᠤᠰᠢᠶᠠᠭᠰᠠᠨ᠂ ᠪᠠᠲᠤᠯᠠᠭᠠᠷᠠᠢ',
  },
  collectionDecided: { cn: '客服已仲裁收栏请求,请确认', mn: 'ᠮᠠᠯ ᠬᠦᠯᠢᠶᠡᠨ ᠠᠪᠬᠤ ᠬᠦᠰᠡᠯᠲᠡ ᠶᠢ ᠳᠤᠮᠳᠠᠴᠢᠯᠠᠨ ᠰᠢᠢᠳᠪᠦᠷᠢᠯᠡᠭᠰᠡᠨ᠂ ᠪᠠᠲᠤᠯᠠᠭᠠᠷᠠᠢ' },
  balance: { cn: '等待对方支付尾款', mn: 'ᠨᠥᠭᠥᠭᠡ ᠲᠠᠯ᠎ᠠ ᠶᠢᠨ ᠦᠯᠳᠡᠭᠰᠡᠨ ᠲᠥᠯᠥᠪᠥᠷᠢ ᠲᠥᠯᠥᠬᠦ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠬᠦ' },
  arbitration: { cn: '已申请仲裁,等待客服处理', mn: pasture.orderStatus.alreadyApplyArbitration.mn },
  delivered: { cn: '已出栏', mn: 'ᠬᠠᠰᠢᠶᠠᠨ ᠠᠴᠠ ᠭᠠᠷᠭᠠᠭᠰᠠᠨ' },
  settled: { cn: '没有待处理的单据', mn: 'ᠰᠢᠢᠳᠪᠦᠷᠢᠯᠡᠬᠦ ᠪᠠᠷᠢᠮᠲᠠ ᠦᠭᠡᠢ' },
}
