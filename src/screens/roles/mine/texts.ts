/*
 * Wording for a user's own page, and the choice of a text for the state of his verification. The
 * state is looked up by its status number in one of two lists, for persons or for firms, so the
 * order of their entries matters.
 */
import { herdsman } from '@/common/texts/herdsman'
import { herdsmanHelp } from '@/common/texts/herdsmanHelp'
import { isFirm, type Verification } from '@/model/identity/verification'

const { common } = herdsman

/**
 * In the Chinese realName, %1 marks the place for a further text, such as one from standingOf.
 */
export const texts = {
  title: { cn: '我的', mn: 'ᠮᠢᠨᠦᠬᠢ' },
  settings: herdsman.settings.systemSetting,
  realName: { cn: '实名认证%1', mn: herdsman.herdsmanMineMn.realNameCertification.mn },
  noUser: { cn: '获取用户信息失败! ', mn: 'ᠬᠡᠷᠡᠭᠯᠡᠭᠴᠢ ᠶᠢᠨ ᠮᠡᠳᠡᠭᠡ ᠠᠪᠴᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ！ ' },
  diary: herdsmanHelp.myDiary,
  qualifications: herdsmanHelp.myQualifications,
  roles: herdsmanHelp.myRole,
  introduction: herdsmanHelp.myProfile,
  address: herdsmanHelp.myAdress,
}

/**
 * Also the fallback for a status that neither list has, such as 7.
 */
const none = { cn: '(未认证)', mn: common.noRealNameVerified.mn }
/**
 * An entry of its own at status 2: ?? replaces only a missing entry, so a refused verification
 * doesn't fall back to none.
 */
const refused = { cn: '', mn: '' }
/**
 * By status: 0 under review, 1 verified, 2 refused, 3 not verified.
 */
const persons = [
  { cn: '(个人审核中)', mn: common.individualsApply.mn },
  { cn: '(个人已认证)', mn: common.individualsAuthed.mn },
  refused,
  none,
]
/**
 * Must keep the same order as persons, because both are read with the same status.
 */
const firms = [{ cn: '(企业审核中)', mn: common.businessesApply.mn }, { cn: '(企业已认证)', mn: common.businessesAuthed.mn }, refused, none]

/** How far the verification of a person or a firm is. */
export const standingOf = (verification: Verification) => (isFirm(verification) ? firms : persons)[verification.status] ?? none
