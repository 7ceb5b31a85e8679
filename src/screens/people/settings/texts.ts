/*
 * Gathers the Chinese and Mongolian wording of the settings pages for language, notifications,
 * contact and feedback. Some entries are whole pairs from the dictionaries; others join Chinese
 * written here to a dictionary's Mongolian. A change in a dictionary therefore shows here too, at
 * times in one language only.
 */
import { herdsman } from '@/common/texts/herdsman'
import { words } from '@/common/texts/words'

const { settings, common, tips } = herdsman

/**
 * Several entries share one Mongolian text: the four ending in `Missing` all use
 * `pleaseEnterTheContent`, and both input hints use `textareaHolder`. Rewording one of these in
 * the dictionary changes the whole group, so give an entry its own text if it must differ.
 */
export const texts = {
  setLanguage: { cn: '设置语言', mn: settings.changeLanguage.mn },
  notifications: { cn: '消息通知', mn: settings.messageSettings.mn },
  newMessages: settings.notifyNewMessage,
  whenOn: { cn: '系统打开时', mn: settings.notifyType.mn },
  sound: settings.notifyVoice,
  vibration: settings.notifyVibrate,

  contact: words.set.connnetUs,
  phone: { cn: '联系电话： ', mn: `${words.contactNumber.mn}᠄ ` },
  support: { cn: '技术支持：', mn: 'ᠲᠧᠭᠨᠢᠭ ᠦᠨ ᠳᠡᠮᠵᠢᠯᠭᠡ᠄ ' },

  feedback: words.submitReport,
  /** Above the text alone */
  plainFeedback: { cn: words.submitReport.cn, mn: settings.feedback.mn },
  title: common.title,
  enterTitle: { cn: '请输入标题...', mn: common.textareaHolder.mn },
  content: { cn: '内容', mn: words.evaluate.mn },
  enterContent: { cn: '请输入您的反馈意见...', mn: common.textareaHolder.mn },
  score: { cn: '评分', mn: words.chooseScore.mn },
  submit: words.submit2,
  titleMissing: { cn: '请输入标题...', mn: herdsman.editrelease.pleaseEnterTheContent.mn },
  contentMissing: { cn: '请输入反馈意见...', mn: herdsman.editrelease.pleaseEnterTheContent.mn },
  textMissing: { cn: '请输入...', mn: herdsman.editrelease.pleaseEnterTheContent.mn },
  scoreMissing: { cn: '请评分', mn: herdsman.editrelease.pleaseEnterTheContent.mn },
  confirmSubmit: { cn: '您确定要提交吗？', mn: tips.confirmSubmit.mn },
  thanks: { cn: '反馈成功', mn: '' },
  thanksText: { cn: '感谢反馈，我们珍惜您的每一个意见和建议！', mn: '' },
  submitted: { cn: '', mn: tips.submitOk.mn },
  notSubmitted: { cn: '提交失败，请检查网络或稍后再试', mn: tips.submitFail.mn },
}

/** The languages by their own names, as the page of each language writes them. */
export const languages = { cn: '简体中文', mn: common.mongolian.mn }
