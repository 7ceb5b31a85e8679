/*
 * Holds the wording for the user's own tab: its rows, his village and the state of his
 * verification. Most of the Mongolian comes from shared dictionaries, the Chinese mostly stands
 * here. useStanding picks from the last two tables by what the server has answered.
 */
import { herdsman } from '@/common/texts/herdsman'
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

/**
 * Read once at loading, so the tables below keep these values.
 */
const { herdsmanMineMn: mine, common } = herdsman
const { auth } = words

/**
 * The %1 in a text is a gap that is filled when it is shown. Both languages need it, or one of
 * them would lose the value.
 */
export const texts = {
  realName: { cn: '实名认证(%1)', mn: mine.realNameCertification.mn },
  noProfile: words.noProfile,
  settings: herdsman.settings.systemSetting,

  pasture: { cn: '我的牧场', mn: mine.mypasture.mn },
  collected: { cn: '我的收藏', mn: mine.mycollection.mn },
  evaluated: { cn: '我的评价', mn: mine.myevaluate.mn },
  address: { cn: '我的地址', mn: mine.newadd.mn },
  diary: { cn: '我的日记', mn: mine.myDiary.mn },
  qrCode: { cn: '我的二维码', mn: pasture.userQrcode.mn },
  qualifications: { cn: '我的资质', mn: mine.myQualifications.mn },
  roles: { cn: '我的角色', mn: mine.myRole.mn },
  locked: { cn: '已锁定(牧民权限解锁)', mn: auth.lockedHerdsmanAuthorityUnlocked.mn },
  allPastures: { cn: '牧场管理', mn: 'ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠶᠢᠨ ᠬᠠᠮᠢᠶᠠᠷᠤᠯᠲᠠ' },

  underReview: { cn: '实名认证审核中,您是否要重新认证?', mn: auth.authUnderReview.mn },
  refused: { cn: '实名认证已拒绝,您是否要重新认证?', mn: auth.authRefused.mn },
  again: { cn: '重新认证', mn: words.confirm.mn },
}

/** Whether the user is a herdsman of a village. */
export const villagerTexts = {
  afterVerification: { cn: '牧民权限(实名认证后确定)', mn: auth.herdsmanAuth.mn },
  underReview: { cn: '牧民权限(审核中)', mn: words.underReview.mn },
  none: { cn: '非牧民', mn: auth.notHerdsman.mn },
  of: { cn: '%1  牧民', mn: `%1  ${common.herders.mn}` },
}

/** How far the verification is. Chinese says nothing of an enterprise's. */
export const realNameTexts = {
  unknown: { cn: '', mn: '' },
  none: { cn: '未认证', mn: common.noRealNameVerified.mn },
  underReview: { cn: '审核中', mn: common.individualsApply.mn },
  verified: { cn: '已认证', mn: common.individualsAuthed.mn },
  refused: { cn: '已拒绝', mn: auth.refused.mn },
  enterpriseUnderReview: { cn: '', mn: common.businessesApply.mn },
  enterpriseVerified: { cn: '', mn: common.businessesAuthed.mn },
  enterpriseRefused: { cn: '', mn: '' },
}

/**
 * The keys of the table are the states themselves: a new state needs a text here before
 * useStanding can name it.
 */
export type RealName = keyof typeof realNameTexts
