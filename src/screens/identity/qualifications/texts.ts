/*
 * Holds the wording for qualifications: the list, the application, its review and its refusal. It
 * also turns two numeric states into words, the state of an application through `stepOf` and that
 * of the real-name verification through `realNameMarks`. Both lists are indexed by the status
 * itself, so their order is part of their meaning and an entry put in between would shift the ones
 * after it.
 */
import { general } from '@/common/texts/general'
import { herdsman } from '@/common/texts/herdsman'
import { words } from '@/common/texts/words'

const { common, herdsmanMineMn: mine, myQualification: own, tips } = herdsman

/**
 * Most entries carry both languages, but `sentAt` and `opinion` are plain Chinese strings and
 * cannot be used where a bilingual text is expected. The %1 in `askRevoke` is replaced by the name
 * of the qualification, so it has to stay in both languages.
 */
export const texts = {
  title: { cn: '我的资质', mn: mine.myQualifications.mn },
  special: { cn: '需要特殊资质的发布', mn: mine.specialQualityPublish.mn },
  qualification: { cn: '发布资质', mn: mine.publishQualifications.mn },
  category: { cn: '发布分类', mn: mine.PublishCategories.mn },
  granted: { cn: '授权', mn: mine.myQualification.mn },
  action: { cn: '操作', mn: 'ᠦᠢᠯᠡᠳᠡᠯ' },
  real: { cn: '需要实名认证的发布', mn: mine.requireCertificationPublish.mn },
  open: { cn: '我可发布的分类', mn: mine.myPublishCategories.mn },
  warning: general.warning,
  /** Followed by the qualification's name */
  askRevoke: {
    cn: '是否要注销%1资质, 停用后需要重新申请才能重新启用!',
    mn: '%1 ᠡᠷᠬᠡ ᠪᠣᠯᠤᠮᠵᠢ ᠶᠢ ᠦᠭᠡᠢᠰᠬᠡᠬᠦ ᠦᠦ？ ᠵᠣᠭᠰᠣᠭᠠᠭᠰᠠᠨ ᠤ ᠳᠠᠷᠠᠭ᠎ᠠ ᠡᠬᠢᠯᠡᠨ ᠬᠡᠷᠡᠭᠯᠡᠬᠦ ᠳᠦ ᠳᠠᠬᠢᠨ ᠭᠤᠶᠤᠴᠢᠯᠠᠬᠤ ᠬᠡᠷᠡᠭᠲᠡᠢ！',
  },

  apply: { cn: '申请资质', mn: common.apply.mn },
  name: { cn: '资质名称', mn: mine.qualityName.mn },
  send: { cn: '提交申请', mn: common.submit.mn },
  incomplete: { cn: '请填写完整', mn: 'ᠪᠦᠷᠢᠨ ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ！' },
  sent: { cn: '提交成功!', mn: tips.submitOk.mn },
  notSent: { cn: '提交失败! ', mn: `${tips.submitFail.mn} ` },

  waiting: { cn: '申请资质', mn: mine.publishQualityApply.mn },
  underReview: {
    cn: '您的申请已提交给《岚溪畜牧》平台，正在审核，24小时内将出来结果，请稍等...',
    mn: words.yourApplicationHasBeenSubmitted.mn,
  },
  sentAt: '提交时间:',
  withdraw: { cn: '撤销申请', mn: mine.reCallApply.mn },
  askWithdraw: { cn: '是否要撤回资质申请!', mn: tips.confirmRecall.mn },
  withdrawn: { cn: '操作成功!', mn: tips.recallOk.mn },
  notWithdrawn: { cn: '操作失败,', mn: `${tips.recallFail.mn} ` },

  refused: { cn: '查看资质', mn: mine.applyDetail.mn },
  opinion: '审核意见[审核未通过]',
  sendAgain: { cn: '重新提交', mn: common.reSubmit.mn },
}

/**
 * For a category without an application. A refused one borrows this action, as `press` in
 * `useQualifications` leads both to the application form.
 */
const none = {
  state: { cn: '未授权', mn: `${common.noAuth.mn}${words.dian.mn} ${common.applyAuth.mn}` },
  action: { cn: '申请', mn: own.apply.mn },
}

/** By how far an application is: refused, under review, granted. */
const steps = [
  { state: { cn: '已驳回', mn: common.refused.mn }, action: none.action },
  { state: { cn: '已申请', mn: common.reviewing.mn }, action: { cn: '查看', mn: own.view.mn } },
  { state: { cn: '已通过', mn: common.hasAuth.mn }, action: { cn: '注销', mn: own.cancellation.mn } },
]

/**
 * Status 0 gives refused, 1 under review and 2 granted. A missing status becomes -1, which finds
 * no step and falls back to `none`. It has to be `??`, as `||` would turn the refused 0 into -1.
 */
export const stepOf = (applyStatus?: number) => steps[applyStatus ?? -1] ?? none

/** By the status of the verification: under review, verified, refused, none. */
export const realNameMarks = [
  { cn: '(审核中)', mn: `(${words.underReview.mn})` },
  { cn: '(已认证)', mn: `(${common.authed.mn})` },
  { cn: '(未认证)', mn: `(${common.unauthed.mn})` },
  { cn: '(未认证)', mn: `(${common.unauthed.mn})` },
]
