/*
 * Holds the wording for an animal within an order: its steps, the terms of a dispute, refusal,
 * payment and arbitration. `useAnimalSteps` and the scheme pages build their buttons and questions
 * from it. Texts with `%1` still need their sum filled in, and the failure texts made by
 * `withReason` belong to requests that can give a reason.
 */
import type { Bilingual } from '@/common/texts/dictionary'
import { withReason } from '@/common/texts/fill'
import { general } from '@/common/texts/general'
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'
import type { AnimalStep } from '@/model/orders/states'

export const animal = {
  title: words.individualLivestockDetail,
  menu: words.more,
  outOfTime: words.TheOperationTimedOutAndTheOrderWasAutomaticallyCancelled,
  cancelledAfter: { cn: '后自动取消', mn: words.theOrderIsAutomaticallyCancelledAfter.mn },
}

/** What the buttons and the menu of an animal say. */
export const steps: Record<AnimalStep, { cn: string; mn: string }> = {
  refuse: words.refuseToPublish,
  markLost: words.lossOfLivestock,
  withdraw: words.cancelRequest,
  cancelRefund: words.cancelRefund,
  payRefund: words.paymentRefund,
  payCompensation: words.paymentOfCompensation,
  payDecision: words.paymentRefund,
  arbitrateRefusal: words.applicationForArbitration,
  arbitrateRefund: words.applicationForArbitration,
  ownRefusal: words.viewRejectColumnRequest,
  buyersRefusal: words.viewRequestsAndSelectScenarios,
  collectionRefusal: words.viewRejectColumnClosingRequest,
  returnStatus: words.viewReturnStatus,
  lossRefund: words.viewRefundScheme,
  refund: words.viewRefundScheme,
  decision: words.viewArbitrationScheme,
  refundDecision: words.viewArbitrationRefundScheme,
}

/**
 * `useAnimalSteps` spreads this whole object into `act`, so the names `ask`, `done` and `failed`
 * must stay as they are there.
 */
export const lost = {
  ask: {
    cn: `${pasture.lostAreNotSold.cn}。是否将该牲畜标记为遗失状态`,
    mn: `${pasture.lostAreNotSold.mn}᠃ ${words.AreYouSureYouWantToSetTheLivestockAsLost.mn}`,
  },
  done: { cn: '设置成功!', mn: words.setSuccessfully.mn },
  failed: withReason({ cn: '设置失败,', mn: words.setFailed.mn }),
}

/**
 * Used for `withdraw` and `cancelRefund` alike. Here `ask` is an object, because the button that
 * declines has its own label; `schemes.ts` takes `ask.text`, `ask.no` and `failed` out of it one
 * by one.
 */
export const withdrawal = {
  ask: { text: { cn: '是否要取消请求', mn: words.DoYouWantToCancelTheRequest.mn }, no: general.back },
  done: { cn: '取消成功!', mn: words.cancellationSucceeded.mn },
  failed: withReason({ cn: '取消失败,', mn: words.cancellationFailed.mn }),
}

/** A question about money names the sum. */
const withSum = ({ cn, mn }: Bilingual) => ({ cn: `${cn}¥%1元`, mn: `${mn} ¥%1${pasture.yuan.mn}` })

/**
 * `withSum` adds the place for the sum, so `askToAccept` ends in `¥%1元` in Chinese and reads
 * `¥50元` for 50. `askToRefuse` has no such place, as refusing names no sum.
 */
export const terms = {
  reason: pasture.reason,
  scheme: pasture.compensationScheme,
  amount: pasture.refundAmount,
  inYuan: { cn: '¥ %1 元', mn: `¥ %1${pasture.yuan.mn}` },
  askToAccept: withSum(pasture['areYouSureYouWantToAcceptTheCurrentSolution?']),
  askToRefuse: { cn: '您确定要拒绝当前的解决方案吗?', mn: pasture['areYouSureYouWantToRejectTheCurrentSolution?'].mn },
}

/**
 * The replies in `schemes.ts` take the type of their `words` from this object, so a field added or
 * renamed here has to follow in the reply that withdraws.
 */
export const submitted = {
  done: { cn: '提交成功!', mn: pasture['submittedSuccessfully!'].mn },
  failed: withReason({ cn: '提交失败,', mn: pasture.tips.submitFail.mn }),
}

export const refusal = {
  title: pasture.rejectTheRequestToEnterTheColumn,
  reason: pasture.reason,
  noReason: pasture.tips.getDataFail,
  description: words.plsEnterDescription,
  scheme: pasture.handling,
  amount: pasture.refundAmount,
  amountHolder: words.pleaseEnterAmount,
  noAmount: words.plsEnterTheRefundAmount,
  submit: pasture.submit,
}

/**
 * The unit is trimmed because it stands alone in brackets, while the other texts put it straight
 * after a number. `unknown` is kept apart from `failed`: without a result the money may have been
 * paid, so the user is sent to the order to look.
 */
export const payment = {
  title: pasture.payARefund,
  amount: { cn: '支付金额(元)', mn: `${pasture.payPrice.mn} (${pasture.yuan.mn.trim()})` },
  online: pasture.onlinePayment,
  cash: pasture.cashPayment,
  askOnline: withSum({ cn: '您确定要支付退款吗？', mn: 'ᠲᠠ ᠪᠤᠴᠠᠭᠠᠬᠤ ᠮᠥᠩᠭᠥ ᠶᠢ ᠯᠠᠪᠲᠠᠢ ᠲᠥᠯᠥᠬᠦ ᠦᠦ？' }),
  askCash: withSum(pasture['areYouSureYouWantToPayInCash?']),
  paid: pasture['paymentSuccessful!'],
  failed: withReason({ cn: '', mn: pasture.paymentFailed.mn }),
  unknown: {
    cn: '没有收到支付结果，请在订单中查看是否已支付',
    mn: 'ᠲᠥᠯᠥᠭᠰᠡᠨ ᠡᠰᠡᠬᠦ ᠶᠢ ᠮᠡᠳᠡᠵᠦ ᠴᠢᠳᠠᠬᠤ ᠦᠭᠡᠢ᠂ ᠵᠠᠬᠢᠶᠠᠯᠭᠠᠨ ᠤ ᠪᠠᠢᠳᠠᠯ ᠢ ᠪᠠᠢᠴᠠᠭᠠᠭᠠᠷᠠᠢ',
  },
}

/**
 * `notSent` is a complete sentence that already says what to do, so unlike the other failure texts
 * it does not go through `withReason`.
 */
export const arbitration = {
  title: pasture.applyForArbitration,
  holder: { cn: '请输入仲裁理由...', mn: words.plsEnterArbitrationReason.mn },
  noReason: pasture.pleaseEnterTheReasonsForArbitration,
  submit: pasture.submit,
  sure: pasture['areYouSureYouWantToSubmit?'],
  notSent: pasture['submissionFailed,PleaseCheckTheNetworkOrTryAgainLater'],
  doneTitle: { cn: '提交成功', mn: pasture.tips.submitOk.mn },
  done: pasture.youHaveSuccessfullySubmittedYourApplicationForCustomerServiceArbitration,
}
