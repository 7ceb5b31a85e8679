/*
 * Holds the wording about where a verification stands, for persons and firms, and for taking it
 * back. `standingText` turns a verification into one line, which `useFaceOutcome` also shows when
 * a face check gave no clear result. The two sets of withdrawal texts have one shape, so
 * `useVerification` works with either and its caller decides whether the user reads about revoking
 * or withdrawing.
 */
import type { Bilingual } from '@/common/texts/dictionary'
import { herdsman } from '@/common/texts/herdsman'
import { words } from '@/common/texts/words'
import { isFirm, verificationStatus, type Verification } from '@/model/identity/verification'

const { common, herdsmanMineMn: mine } = herdsman

export const texts = {
  title: { cn: '认证', mn: mine.realNameCertify.mn },
  verify: { cn: '现在认证', mn: common.verifyNow.mn },
  view: { cn: '查看申请', mn: herdsman.viewApplication.mn },
  submitted: {
    cn: '您的申请请求已提交，请耐心等待，在24小时内进行审核完成，如需修改，可点击上方撤回申请按钮修改后重新申请。',
    mn: herdsman.yourApplicationHasBeenSubmitted.mn,
  },
  withdraw: words.withdrawalApplication,
  choose: { cn: '实名认证', mn: mine.realNameCertify.mn },
  person: { cn: '个人', mn: common.individuals.mn },
  firm: { cn: '企业', mn: common.businesses.mn },
  /** Two pages for trying things out, in Chinese only */
  villagers: { cn: '接口', mn: '' },
  places: { cn: '测试', mn: '' },
}

/**
 * What `useVerification` needs to ask, to confirm and to report a failure.
 */
export interface WithdrawalTexts {
  ask: Bilingual
  done: Bilingual
  failed: Bilingual
}

/**
 * `failed` ends with a space in both languages, as it is passed through `withReason`.
 */
export const revocation: WithdrawalTexts = {
  ask: { cn: '确定要撤销申请吗? ', mn: herdsman['areYouSureYouWantToCancelTheApplicationForCertification?'].mn },
  done: { cn: '撤销成功!', mn: herdsman['revokedSuccessfully!'].mn },
  failed: { cn: '撤销失败! ', mn: `${herdsman['undoFailed!'].mn} ` },
}
/**
 * Differs from `revocation` in Chinese only. The Mongolian is read from there on import, so this
 * has to stand below it, and a change there changes both.
 */
export const withdrawal: WithdrawalTexts = {
  ask: { cn: '确定要撤回申请认证吗? ', mn: revocation.ask.mn },
  done: { cn: '撤回成功!', mn: revocation.done.mn },
  failed: { cn: '撤回失败! ', mn: revocation.failed.mn },
}

/** By status: under review, verified, refused. */
const ofPerson = [
  { cn: '个人审核中', mn: common.individualsApply.mn },
  { cn: '个人已认证', mn: 'ᠬᠤᠪᠢ ᠬᠥᠮᠦᠨ ᠢ ᠭᠡᠷᠡᠴᠢᠯᠡᠭᠰᠡᠨ' },
  { cn: '个人审核已驳回', mn: herdsman.personalAuditHasBeenRejected.mn },
]
/**
 * Has to keep the order of `ofPerson`, as the same status indexes either list.
 */
const ofFirm = [
  { cn: '企业审核中', mn: common.businessesApply.mn },
  { cn: '企业已认证', mn: common.businessesAuthed.mn },
  { cn: '企业审核已驳回', mn: herdsman.enterpriseAuditHasBeenRejected.mn },
]

/** Where a verification stands. */
export function standingText(verification: Verification): Bilingual {
  const { status } = verification
  // Has to come before the lookup: the lists hold no text for this status, and the fallback below
  // would call the user verified.
  if (status === verificationStatus.none) return { cn: '未认证', mn: common.unauthed.mn }
  // A firm with status 2 reads 企业审核已驳回, a person with the same status 个人审核已驳回.
  const ofType = isFirm(verification) ? ofFirm : ofPerson
  return ofType[status] ?? ofType[1]!
}

/**
 * Labels of the record itself. Person and firm share the Chinese heading, and the Mongolian one
 * adds in brackets which of them it is.
 */
export const recordTexts = {
  person: { cn: '实名认证', mn: `${herdsman.authentication.mn} (${herdsman.authenticationpeopel.mn})` },
  firm: { cn: '实名认证', mn: `${herdsman.authentication.mn} (${herdsman.authenticationtrade.mn})` },
  type: { cn: '认证类型', mn: words.certificationType.mn },
  name: { cn: '身份证姓名', mn: words.IDCardName.mn },
  number: { cn: '身份证号码', mn: words.IDCardNumber.mn },
  companyType: { cn: '企业类型', mn: herdsman.enterpriseType.mn },
  companyName: { cn: '企业名称', mn: common.businessesName.mn },
  dutyParagraph: { cn: '统一社会信用代码', mn: herdsman.unifiedSocialCreditCode.mn },
  legalName: { cn: '法人代表', mn: herdsman.legalRepresentative.mn },
  registeredCapital: { cn: '注册基金', mn: herdsman.registeredCapital.mn },
  incorporationDate: { cn: '成立日期', mn: herdsman.dateOfEstablishment.mn },
  residence: { cn: '住所', mn: herdsman.residence.mn },
  status: { cn: '审核状态', mn: 'ᠰᠢᠯᠭᠠᠯᠲᠠ ᠶᠢᠨ ᠪᠠᠢᠳᠠᠯ' },
  underReview: { cn: '审核中', mn: words.underReview.mn },
  verified: { cn: '已认证', mn: words.certified.mn },
  revoke: { cn: '撤销认证', mn: words.revokeCertification.mn },
}
