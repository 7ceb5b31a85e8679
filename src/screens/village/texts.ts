/*
 * Holds the wording of the village manager's screens in Chinese and Mongolian, partly shared with
 * the common dictionaries. The constants are built from top to bottom and lean on each other:
 * `businessTexts` gives its menu names to the village and application pages as titles, and
 * `registerTexts` gives the title for adding a villager, so both have to come before their users.
 * Only `stateOf` computes anything, turning a status number into words.
 */
import type { Bilingual } from '@/common/texts/dictionary'
import { herdsman } from '@/common/texts/herdsman'
import { pasture } from '@/common/texts/pasture'
import { villageAdmin } from '@/common/texts/villageAdmin'
import { words } from '@/common/texts/words'

/**
 * Short names for parts of the dictionaries, needed before the constants below are built.
 */
const { common, ranchApply } = herdsman
const { tips } = villageAdmin

/** What the manager of a village has to do. */
export const businessTexts = {
  title: words.business,
  village: { cn: '嘎查村信息', mn: 'ᠭᠠᠴᠠᠭ᠎ᠠ ᠲᠣᠰᠬᠣᠨ ᠤ ᠮᠡᠳᠡᠭᠡ' },
  villagers: words.villageHerdsman,
  notices: words.villageNotice,
  announcements: words.villagePublic,
  applications: { cn: '牧民申请', mn: 'ᠮᠠᠯᠴᠢᠨ ᠪᠣᠯᠬᠤ ᠭᠤᠶᠤᠴᠢᠯᠠᠯᠲᠠ' },
}

/**
 * `useRegister` shows `total` while only the first people are there, and `totals` once the whole
 * register is. With 40 people, 30 of them verified, `%1`, `%2` and `%3` become 40, 30 and 10.
 */
export const registerTexts = {
  title: villageAdmin.villageHerdsMan,
  add: { cn: '添加牧民', mn: villageAdmin.newVillager.mn },
  total: { cn: '总人数%1人', mn: 'ᠨᠡᠢᠲᠡ %1 ᠬᠥᠮᠦᠨ' },
  totals: { cn: '总人数%1人，已认证%2人，未认证%3人', mn: 'ᠨᠡᠢᠲᠡ %1 ᠬᠥᠮᠦᠨ᠂ %2 ᠬᠥᠮᠦᠨ ᠭᠡᠷᠡᠴᠢᠯᠡᠭᠰᠡᠨ᠂ %3 ᠬᠥᠮᠦᠨ ᠭᠡᠷᠡᠴᠢᠯᠡᠭᠡ ᠦᠭᠡᠢ' },
}

/**
 * `useVillagerForm` chooses between three complaints about a number. One that is filled in but not
 * valid gets `wrongMobile`; an empty one gets `noMobile` if he is to be told by text message,
 * otherwise `needMobile`, except for a new villager in Chinese, who may go without. The last two
 * named here as `needMobile` and `wrongMobile` read alike in Chinese and differ in Mongolian.
 */
export const villagerTexts = {
  title: villageAdmin.herdsManInfo,
  addTitle: registerTexts.add,
  editTitle: { cn: '修改牧民信息', mn: villageAdmin.editVillager.mn },
  name: villageAdmin.realName,
  idNumber: villageAdmin.certNumber,
  mobile: villageAdmin.phone,
  standing: { cn: '认证情况', mn: words.authenticatedStatus.mn },
  verified: herdsman.common.authed,
  notVerified: herdsman.common.unauthed,

  call: { cn: '打电话', mn: villageAdmin.call.mn },
  chat: words.onlineContact,
  noAccount: { cn: '此牧民尚未认证，无法在线联系', mn: tips.herdsmanNotValid.mn },
  sendAccount: words.sendAccountInformation,
  sent: words.sentSuccessfully,
  remove: villageAdmin.delete,
  askRemove: { cn: '您确定删除%1吗？', mn: '%1 ᠮᠠᠯᠴᠢᠨ ᠢ ᠯᠠᠪᠲᠠᠢ ᠬᠠᠰᠤᠬᠤ ᠤᠤ？' },
  removed: { cn: '删除成功', mn: tips.deleteOk.mn },

  enterName: { cn: '请输入姓名', mn: villageAdmin.inputHolder.mn },
  enterIdNumber: { cn: '请输入身份证号', mn: villageAdmin.inputHolder.mn },
  enterMobile: { cn: '请输入手机号', mn: villageAdmin.inputHolder.mn },
  noName: { cn: '请输入姓名', mn: tips.noName.mn },
  noIdNumber: { cn: '请输入身份证号', mn: tips.noIdcard.mn },
  noMobile: { cn: '请输入手机号', mn: words.plsEnterYourMobilePhoneNumber.mn },
  needMobile: { cn: '手机号有误', mn: tips.noMobile.mn },
  wrongMobile: { cn: '手机号有误', mn: 'ᠭᠠᠷ ᠤᠲᠠᠰᠤᠨ ᠤ ᠨᠣᠮᠧᠷ ᠪᠤᠷᠤᠭᠤ ᠪᠠᠢᠨ᠎ᠠ' },
  tell: villageAdmin.sendSmsTo,
  askAdd: { cn: '确定添加？', mn: villageAdmin.confrimCreateVillagerNotice.mn },
  askSave: { cn: '修改完成提交？', mn: 'ᠵᠠᠰᠠᠭᠰᠠᠨ ᠠᠭᠤᠯᠭ᠎ᠠ ᠶᠢ ᠲᠤᠰᠢᠶᠠᠬᠤ ᠤᠤ？' },
  added: words.addedSuccessfully,
  saved: words.modifiedSuccessfully,
  /** Goes before the reason. */
  notSaved: { cn: '', mn: `${words.modifiedFailed.mn}᠃ ` },
  submit: common.submit,
}

/**
 * The title is the menu entry's own pair, so the two can't drift apart.
 */
export const villageTexts = {
  title: businessTexts.village,
  name: { cn: '地区', mn: 'ᠣᠷᠣᠨ ᠨᠤᠲᠤᠭ' },
  contact: { cn: '联系方式', mn: 'ᠬᠣᠯᠪᠣᠭᠳᠠᠬᠤ ᠠᠷᠭ᠎ᠠ' },
  introduction: { cn: '简介', mn: 'ᠲᠣᠪᠴᠢ ᠲᠠᠨᠢᠯᠴᠠᠭᠤᠯᠭ᠎ᠠ' },
  enterIntroduction: { cn: '请输入简介', mn: 'ᠲᠣᠪᠴᠢ ᠲᠠᠨᠢᠯᠴᠠᠭᠤᠯᠭ᠎ᠠ ᠣᠷᠣᠭᠤᠯᠤᠭᠠᠷᠠᠢ' },
}

/**
 * `accepted` and `rejected` are reported once the manager's answer has been sent; the latter says
 * in Chinese only that it was submitted. The state of an application has its words in `stateOf`.
 */
export const applicationTexts = {
  title: businessTexts.applications,
  name: common.name,
  mobile: { cn: '手机号码', mn: common.phone.mn },
  idNumber: { cn: '身份证号码', mn: common.idCardNum.mn },
  status: { cn: '审核状态', mn: 'ᠰᠢᠯᠭᠠᠯᠲᠠ ᠶᠢᠨ ᠪᠠᠢᠳᠠᠯ' },
  reason: { cn: '拒绝理由', mn: 'ᠲᠠᠲᠠᠭᠠᠯᠵᠠᠭᠰᠠᠨ ᠰᠢᠯᠲᠠᠭᠠᠨ' },
  accept: { cn: '通过', mn: ranchApply.allow.mn },
  accepted: { cn: '已通过', mn: 'ᠳᠠᠪᠠᠭᠰᠠᠨ' },
  reject: ranchApply.refuse,
  giveReason: { cn: '请输入拒绝理由', mn: 'ᠲᠠᠲᠠᠭᠠᠯᠵᠠᠬᠤ ᠰᠢᠯᠲᠠᠭᠠᠨ ᠣᠷᠣᠭᠤᠯᠤᠭᠠᠷᠠᠢ' },
  rejected: { cn: '已提交', mn: words.submitSuccess.mn },
}

/** By the status of an application. */
const states: Bilingual[] = [
  { cn: '已取消', mn: pasture.orderStatus.alreadyCancel.mn },
  { cn: '待审核', mn: words.underReview.mn },
  { cn: '审核已通过', mn: ranchApply.allowed.mn },
  { cn: '审核已拒绝', mn: ranchApply.refused.mn },
  { cn: '已结束', mn: 'ᠳᠠᠭᠤᠰᠤᠭᠰᠠᠨ' },
  { cn: '已注销', mn: 'ᠳᠦᠷᠢ ᠶᠢ ᠦᠭᠡᠢᠰᠬᠡᠭᠰᠡᠨ' },
]
/**
 * The status is the position in the list, so its order must not change: 1 gives '待审核', 3 gives
 * '审核已拒绝'. A number outside 0 to 5 gives a blank pair, which callers can read like any other.
 */
export const stateOf = (status: number): Bilingual => states[status] ?? { cn: '', mn: '' }

export const contactTexts = {
  title: words.contacts,
  villagers: words.herdsman,
}

/** The names of a page that only shows how names are grouped; some begin with a figure. */
export const places = ['乌兰图嘎', '巴彦高勒', '锡林浩特', '白音华2号', '宝力根3队', '额吉淖尔', '二连浩特', '8号井', '10086']
