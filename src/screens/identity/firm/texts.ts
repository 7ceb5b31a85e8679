/*
 * Holds the wording of the form that verifies a firm, and the ordered labels of what is written
 * about it. The Chinese stands here and the Mongolian comes mostly from the herdsman dictionary,
 * read once on import. The record labels in `standing/texts.ts` take their Mongolian for the
 * firm's name, code, capital and the like from the same keys, so a change in the dictionary
 * reaches both, while a change of the Chinese must be made in each.
 */
import { herdsman } from '@/common/texts/herdsman'

const { common, herdsmanMineMn: mine, tips } = herdsman

/**
 * `type` is the kind of firm, whereas `verifyType` is the choice between person and firm.
 */
export const texts = {
  title: { cn: '企业', mn: `${mine.realNameCertify.mn} - ${common.businesses.mn}` },
  verifyType: { cn: '认证类型', mn: common.verifyType.mn },
  firm: { cn: '企业', mn: common.businesses.mn },
  type: { cn: '企业类型', mn: herdsman.enterpriseType.mn },
  choose: { cn: '请选择', mn: common.selectHolder.mn },
  enter: { cn: '请输入', mn: common.inputHolder.mn },
  license: { cn: '请上传营业执照', mn: herdsman.pleaseUploadYourBusinessLicense.mn },
  licensePicture: { cn: '营业执照', mn: common.businessesLicense.mn },
  card: { cn: '请上传法定代表人身份证正反面', mn: herdsman.pleaseUploadTheFrontAndBackOfTheIdCardOfTheLegalRepresentative.mn },
  front: { cn: '拍摄正面', mn: 'ᠡᠮᠦᠨ᠎ᠡ ᠲᠠᠯ᠎ᠠ ᠶᠢᠨ ᠵᠢᠷᠤᠭ ᠠᠪᠬᠤ' },
  back: { cn: '拍摄反面', mn: 'ᠠᠷᠤ ᠲᠠᠯ᠎ᠠ ᠶᠢᠨ ᠵᠢᠷᠤᠭ ᠠᠪᠬᠤ' },
  verify: { cn: '认证', mn: common.submit.mn },
  incomplete: { cn: '请填写完整', mn: 'ᠪᠦᠷᠢᠨ ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ！' },
  submitted: { cn: '提交成功!', mn: tips.submitOk.mn },
  notSubmitted: { cn: '提交失败! ', mn: `${tips.submitFail.mn} ` },
}

/** What is written about a firm, in this order. */
export const fields = {
  companyName: { cn: '企业名称', mn: common.businessesName.mn },
  dutyParagraph: { cn: '统一社会信用代码', mn: herdsman.unifiedSocialCreditCode.mn },
  legalName: { cn: '法人代表', mn: herdsman.legalRepresentative.mn },
  idCard: { cn: '法人身份证号码', mn: herdsman.legalPersonIdCardNumber.mn },
  registeredCapital: { cn: '注册资金', mn: herdsman.registeredCapital.mn },
  incorporationDate: { cn: '成立日期', mn: herdsman.dateOfEstablishment.mn },
  residence: { cn: '住所', mn: herdsman.residence.mn },
}
