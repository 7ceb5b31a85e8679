/*
 * Wording for the page of one order, in three groups: what the page shows, the changing of one
 * animal's terms, and the decisions about the whole order. `actions` takes its names, questions
 * and messages from `decisions`, and `useOrder` says the rest of what stops a decision. The
 * answers to a collection borrow `askToAcceptPart`, so a change to it shows there too.
 */
import { label, withReason } from '@/common/texts/fill'
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

/**
 * `lost` goes before `changed` where an animal is both. `unknownOrder` and `unknownAnimal` are
 * said just before the page is left, because the server has no words for a state; `outOfTime` is
 * said when the time for an answer has run out and no answer is under way.
 */
export const texts = {
  title: pasture.orderMessages,
  menu: words.more,
  cancel: pasture.cancelAnOrder,
  call: pasture.call,
  write: words.onlineContact,
  report: pasture.tipOff,
  source: label(pasture.orderSource.cn, pasture.orderSource),
  fromPost: pasture.purchasingPlatform,
  fromSale: pasture.sellThePlatform,
  number: label(pasture.orderNumber.cn, pasture.orderNumber),
  created: label(pasture.buildTime.cn, pasture.buildTime),
  all: { cn: '全选  ( %1 )', mn: 'ᠪᠦᠬᠦᠨ ᠢ ᠰᠣᠩᠭᠣᠬᠤ (%1)' },
  collections: pasture.closingRequest,
  waiting: { cn: '%1头牲畜等您处理', mn: '%1 ᠮᠠᠯ ᠲᠠᠨ ᠤ ᠰᠢᠢᠳᠪᠦᠷᠢᠯᠡᠬᠦ ᠶᠢ ᠬᠦᠯᠢᠶᠡᠵᠦ ᠪᠠᠢᠨ᠎ᠠ' },
  lost: words.lossOfLivestock,
  changed: { cn: '内容已变更', mn: 'ᠠᠭᠤᠯᠭ᠎ᠠ ᠨᠢ ᠬᠤᠪᠢᠷᠠᠭᠰᠠᠨ' },
  unknownOrder: pasture['theOrderStatusIsIncorrect,PleaseTryAgain'],
  unknownAnimal: pasture.theLivestockIsInTheWrongConditionPleaseTryAgain,
  outOfTime: pasture.theOperationTimedOutAndTheOrderWasCancelledAutomatically,
}

/** What is changed of the terms of one animal. */
export const terms = {
  unitPrice: pasture.unitPrice,
  unitDeposit: pasture.deposit,
  head: pasture.head,
  columnTime: pasture['pre-ColumnTime'],
  priceTooHigh: pasture.theNewUnitPriceCannotBeGreaterThanThePreviousUnitPrice,
  depositTooHigh: pasture.theNewDepositCannotBeGreaterThanThePreviousOne,
  tooLate: pasture.theNewReleaseTimeCannotBeLaterThanThePreviousOne,
  ask: {
    cn: '确定要修改信息吗,只可以减小价格或者提前出栏日期,修改后不可增加或延后!',
    mn: pasture.areYouSureYouWantToModifyTheInformation.mn,
  },
  done: { cn: '修改成功!', mn: pasture.tips.editOk.mn },
  failed: withReason({ cn: '修改失败,', mn: '' }),
}

/** What the pasture decides about the whole order. */
export const decisions = {
  accept: pasture.accept,
  refuse: pasture.refuse,
  cancel: pasture.cancelAnOrder,
  agreeToCancel: pasture.agreeToCancelTheOrder,
  refuseToCancel: pasture.refuseToCancelTheOrder,
  noAnimal: words.plsChooseLivestock,
  lostAnimal: pasture.lostAreNotSold,
  askToAccept: { cn: '您确定要接受选中的牲畜吗?', mn: words.ruSureUWantToAccept.mn },
  askToAcceptPart: { cn: '您确定要接受吗?', mn: words.ruSureUWantToAccept.mn },
  askToRefuse: words.ruSureUWantToReject,
  askToCancel: { cn: '确定要取消订单吗', mn: pasture['areYouSureYouWantToCancelTheOrder?'].mn },
  submitted: { cn: '提交成功!', mn: pasture.tips.submitOk.mn },
}
