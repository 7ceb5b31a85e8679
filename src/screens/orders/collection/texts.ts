/*
 * Wording for the answers to a collection, as pairs of Chinese `cn` and Mongolian `mn`. Entries
 * come whole from the shared dictionary, or join a Chinese text of their own to its Mongolian.
 */
import { withReason } from '@/common/texts/fill'
import { pasture } from '@/common/texts/pasture'

/**
 * The buttons look their text up by key here. `%1` is the place of a value and has to stay in both
 * languages.
 */
export const texts = {
  title: { cn: pasture.closingRequest.cn, mn: pasture.orderManage.mn },
  detail: pasture.detailsOfClosingRequest,
  collects: { cn: '收栏[%1]', mn: `${pasture.collectBar.mn} [%1]` },
  unnamed: pasture.noEntry,
  total: pasture.totalPrice,
  balance: pasture.balancePayment,
  toPay: pasture.payPrice,
  handling: pasture.handling,
  created: pasture.buildTime,
  weight: { cn: '最后体重(KG):', mn: `${pasture.finalWeight.mn} (KG)᠄` },
  noWeight: { cn: '请输入体重', mn: 'ᠬᠦᠨᠳᠦ ᠣᠷᠣᠭᠤᠯᠤᠭᠠᠷᠠᠢ' },
  agree: pasture.iAgree,
  refuse: pasture.refuse,
  noMoney: pasture.noPaymentReceived,
  money: pasture.confirmReceipt,
  askNoMoney: { cn: '确认未收到款?', mn: pasture['confirmThatThePaymentHasNotBeenReceived?'].mn },
  askPassword: pasture.forTheSecurityOfYourAccountPleaseVerifyYourUserPassword,
  password: pasture.enterYourPin,
}

/**
 * For answers to the weights only: those about money are told by `submitted`.
 */
export const answered = {
  done: { cn: '请求成功!', mn: pasture['requestSuccessful!'].mn },
  failed: withReason({ cn: '请求失败,', mn: pasture.requestFailed.mn }),
}
