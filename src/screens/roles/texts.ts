/*
 * Wording for the roles: switching, applying, withdrawing and giving up, the forms for village
 * roles, the sharing of papers and the certificate page. The later groups reuse entries of the
 * first, so texts has to be defined before them. Two functions at the end turn the status number
 * of an application into a text; both read one list, with the numbers of role applications shifted
 * by one.
 */
import type { Bilingual } from '@/common/texts/dictionary'
import { general } from '@/common/texts/general'
import { herdsman } from '@/common/texts/herdsman'
import { pasture } from '@/common/texts/pasture'
import { villageAdmin } from '@/common/texts/villageAdmin'
import { words } from '@/common/texts/words'

/**
 * mine is a short name for herdsmanMineMn, of which the entries below take only the Mongolian.
 */
const { common, editrelease, herdsmanMineMn: mine, ranchApply, tips } = herdsman

/**
 * %1 and %2 mark places for values such as a role's name: notHeld has one, mayApply two. Failure
 * texts such as notSubmitted end in a space, so that a reason can follow directly. Withdrawing and
 * giving up a role ask different Chinese questions but share one Mongolian text.
 */
export const texts = {
  roles: { cn: '我的角色', mn: mine.myRole.mn },
  switchTo: { cn: '点击切换', mn: common.noApplicationRequired.mn },
  market: pasture.homePage,
  goToMarket: { cn: '点击切换', mn: common.switch.mn },
  current: { cn: '当前角色', mn: 'ᠣᠳᠣᠬᠠᠨ ᠤ ᠳᠦᠷᠢ' },
  role: common.role,

  notHeld: { cn: '您没有[%1]角色，请联系嘎查村管理员添加。', mn: mine.dontHaveRole.mn },
  mayApply: { cn: '您没有[%1]角色，可以申请[%2]角色。', mn: mine.applicationRole.mn },
  /** Goes before the last one. */
  refused: { cn: '您的申请未通过审核。', mn: 'ᠲᠠᠨ ᠤ ᠭᠤᠶᠤᠴᠢᠯᠠᠯᠲᠠ ᠰᠢᠯᠭᠠᠯᠲᠠ ᠳᠠᠪᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ᠃ ' },
  apply: { cn: '申请', mn: mine.apply.mn },
  applyTitle: { cn: '角色申请', mn: mine.applyRole.mn },
  incomplete: { cn: '请填写完整', mn: editrelease.isRequiredNull.mn },
  submit: common.submit,
  submitted: { cn: '提交成功!', mn: tips.submitOk.mn },
  notSubmitted: { cn: '提交失败! ', mn: `${tips.submitFail.mn} ` },

  waiting: { cn: '查看角色申请', mn: 'ᠳᠦᠷᠢ ᠶᠢᠨ ᠭᠤᠶᠤᠴᠢᠯᠠᠯᠲᠠ ᠦᠵᠡᠬᠦ' },
  underReview: {
    cn: '您的角色申请请求已提交，请耐心等待，在24小时内进行审核完成，如需修改，可点击下方撤回申请按钮修改后重新申请。',
    mn: mine.reviewingNotice.mn,
  },
  withdraw: { cn: '撤回申请', mn: common.recall.mn },
  askWithdraw: { cn: '确定要撤回申请%1吗? ', mn: tips.confirmRecall.mn },
  withdrawn: { cn: '撤回成功!', mn: tips.recallOk.mn },
  notWithdrawn: { cn: '撤回失败! ', mn: '' },

  granted: { cn: '切换角色', mn: mine.switchRole.mn },
  enter: common.switch,
  noHome: { cn: '该角色暂不支持切换', mn: 'ᠡᠨᠡ ᠳᠦᠷᠢ ᠳᠦ ᠰᠣᠯᠢᠵᠤ ᠪᠣᠯᠬᠤ ᠦᠭᠡᠢ' },
  noVillage: { cn: '没有找到您所在的嘎查村', mn: 'ᠲᠠᠨ ᠤ ᠭᠠᠴᠠᠭ᠎ᠠ ᠲᠣᠰᠬᠣᠨ ᠣᠯᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ' },
  giveUp: common.deleteRole,
  warning: general.warning,
  askGiveUp: { cn: '确定要注销角色%1吗? 注销后需要重新申请!', mn: tips.confirmRecall.mn },
  givenUp: { cn: '注销成功!', mn: tips.unsubscribeOk.mn },
  notGivenUp: { cn: '注销失败! ', mn: `${tips.unsubscribeFail.mn} ` },
}

/**
 * For applications within a village. herdsman and manager are plain Chinese strings, not pairs,
 * and can't be indexed by language. The enter texts are prompts, while those beginning with no are
 * complaints about a missing entry. Both submit and sendAgain read 提交 in Chinese; only the
 * Mongolian tells a first application from a corrected one. The Chinese failure texts end in a
 * comma, ready for a reason.
 */
export const villageTexts = {
  /** The Chinese names of the roles; the Mongolian ones come with the roles. */
  herdsman: '牧民',
  manager: '嘎查村管理员',
  title: { cn: '申请角色', mn: mine.applyRole.mn },
  managerTitle: texts.applyTitle,
  region: { cn: '地区', mn: herdsman.homeProductList.addressLabel.mn },
  name: villageAdmin.realName,
  userNumber: { cn: '用户编号', mn: 'ᠬᠡᠷᠡᠭᠯᠡᠭᠴᠢ ᠶᠢᠨ ᠳ᠋ᠤᠭᠠᠷ' },
  mobile: { cn: '手机号码', mn: villageAdmin.phone.mn },
  idNumber: { cn: '身份证号码', mn: villageAdmin.certNumber.mn },
  status: { cn: '审核状态', mn: 'ᠰᠢᠯᠭᠠᠯᠲᠠ ᠶᠢᠨ ᠪᠠᠢᠳᠠᠯ' },
  reason: { cn: '拒绝理由', mn: 'ᠲᠠᠲᠠᠭᠠᠯᠵᠠᠭᠰᠠᠨ ᠰᠢᠯᠲᠠᠭᠠᠨ' },

  chooseRegion: words.plaseSelectRegion,
  enterName: { cn: '请输入您的姓名', mn: common.inputHolder.mn },
  enterIdNumber: { cn: '请输入您的身份证号码', mn: villageAdmin.tips.noIdcard.mn },
  noRegion: { cn: '请填写地区', mn: 'ᠣᠷᠣᠨ ᠨᠤᠲᠤᠭ ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ' },
  noName: { cn: '请填写姓名', mn: 'ᠣᠪᠣᠭ ᠨᠡᠷ᠎ᠡ ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ' },
  noIdNumber: villageAdmin.tips.noIdcard,

  submit: { cn: '提交', mn: mine.apply.mn },
  sendAgain: { cn: '提交', mn: 'ᠵᠠᠰᠠᠬᠤ' },
  withdraw: { cn: '撤销', mn: common.cancel.mn },
  change: { cn: '修改', mn: 'ᠵᠠᠰᠠᠬᠤ' },
  cancel: common.cancel,
  askCancel: { cn: '确定要撤回申请吗?', mn: tips.confirmRecall.mn },
  cancelled: { cn: '取消成功!', mn: words.cancellationSucceeded.mn },
  applied: { cn: '申请成功!', mn: words.submitSuccess.mn },
  changed: { cn: '修改成功', mn: pasture.tips.editOk.mn },
  failed: { cn: '申请失败,', mn: '' },

  givenUp: { cn: '注销成功', mn: tips.unsubscribeOk.mn },
  notGivenUp: { cn: '注销失败,', mn: `${tips.unsubscribeFail.mn} ` },

  proof: { cn: '证明文件', mn: 'ᠭᠡᠷᠡᠴᠢᠯᠡᠬᠦ ᠪᠢᠴᠢᠭ' },
  noProof: { cn: '请上传证明', mn: tips.noCert.mn },
  template: { cn: '生成模板', mn: 'ᠵᠠᠭᠪᠤᠷ ᠭᠠᠷᠭᠠᠬᠤ' },
  proofNote: {
    cn: '证明文件说明：可以下载模板打印盖章后上传提交，也可以按照示例模板手写盖章后上传提交。',
    mn: 'ᠭᠡᠷᠡᠴᠢᠯᠡᠬᠦ ᠪᠢᠴᠢᠭ ᠦᠨ ᠲᠠᠢᠯᠪᠤᠷᠢ᠄ ᠵᠠᠭᠪᠤᠷ ᠢ ᠪᠠᠭᠤᠯᠭᠠᠵᠤ ᠬᠡᠪᠯᠡᠭᠰᠡᠨ ᠦ ᠳᠠᠷᠠᠭ᠎ᠠ ᠲᠠᠮᠠᠭ᠎ᠠ ᠳᠠᠷᠤᠵᠤ ᠳᠠᠮᠵᠢᠭᠤᠯᠤᠭᠠᠷᠠᠢ᠂ ᠡᠰᠡᠪᠡᠯ ᠵᠠᠭᠪᠤᠷ ᠤᠨ ᠶᠣᠰᠤᠭᠠᠷ ᠭᠠᠷ ᠢᠶᠠᠷ ᠪᠢᠴᠢᠭᠡᠳ ᠲᠠᠮᠠᠭ᠎ᠠ ᠳᠠᠷᠤᠵᠤ ᠳᠠᠮᠵᠢᠭᠤᠯᠤᠭᠠᠷᠠᠢ᠃',
  },
  drawn: { cn: '绘制完成', mn: 'ᠵᠢᠷᠤᠵᠤ ᠳᠠᠭᠤᠰᠪᠠ' },
  saveTemplate: { cn: '保存图片', mn: 'ᠵᠢᠷᠤᠭ ᠤᠨ ᠳᠡᠪᠲᠡᠷ ᠲᠦ ᠬᠠᠳᠠᠭᠠᠯᠠᠬᠤ' },
  templateSaved: { cn: '保存到相册了', mn: 'ᠵᠢᠷᠤᠭ ᠤᠨ ᠳᠡᠪᠲᠡᠷ ᠲᠦ ᠬᠠᠳᠠᠭᠠᠯᠠᠪᠠ' },
}

/**
 * For saving and sharing a paper; the two targets are WeChat friends and Moments.
 */
export const paperTexts = {
  notSaved: tips.saveFail,
  share: common.share,
  shared: tips.shareOk,
  notShared: tips.shareFail,
  toFriends: { cn: '微信好友', mn: 'ᠸᠢᠴᠠᠲ ᠤᠨ ᠨᠠᠢᠵᠠ' },
  toMoments: { cn: '微信朋友圈', mn: 'ᠨᠠᠢᠵᠠ ᠶᠢᠨ ᠬᠦᠷᠢᠶᠡᠯᠡᠩ' },
}

/**
 * For the page where a stamped certificate is uploaded. The title and the success text are those
 * of texts, so a change there shows here too. The failure text is separate because its Mongolian
 * ends in a full stop before the space.
 */
export const certificateTexts = {
  title: texts.applyTitle,
  stampIt: { cn: '请打印以上文件并加盖单位公章后上传附件。', mn: mine.certificateNotice.mn },
  save: { cn: '保存为图片', mn: common.savePhoto.mn },
  saved: { cn: '保存成功!', mn: tips.saveOk.mn },
  upload: { cn: '上传附件', mn: common.uploadFile.mn },
  missing: { cn: '请提交证明!', mn: tips.noCert.mn },
  submit: common.submit,
  back: { cn: '上一步', mn: common.back.mn },
  submitted: texts.submitted,
  notSubmitted: { cn: '提交失败! ', mn: `${tips.submitFail.mn}᠃ ` },
}

/** By the status of an application in a village. */
const villageStates: Bilingual[] = [
  { cn: '已取消', mn: pasture.orderStatus.alreadyCancel.mn },
  { cn: '审核中', mn: words.underReview.mn },
  { cn: '审核已通过', mn: ranchApply.allowed.mn },
  { cn: '审核已拒绝', mn: ranchApply.refused.mn },
  { cn: '已结束', mn: 'ᠳᠠᠭᠤᠰᠤᠭᠰᠠᠨ' },
  { cn: '已注销', mn: 'ᠳᠦᠷᠢ ᠶᠢ ᠦᠭᠡᠢᠰᠬᠡᠭᠰᠡᠨ' },
]

/** By that of an application for another role, which none cancels */
export const roleState = (status: number) => villageState(status + 1)
/**
 * The status is the index in villageStates: 1 is under review, 2 approved, 3 refused. roleState
 * adds one first, so its 0 is under review and its 2 refused. A number outside the list, such as
 * 9, gives a pair of empty texts instead of undefined, so callers can index by language without a
 * check.
 */
export const villageState = (status: number): Bilingual => villageStates[status] ?? { cn: '', mn: '' }
