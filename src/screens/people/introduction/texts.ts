/*
 * Wording for editing the user's introduction, which has a Chinese and a Mongolian text, and for
 * the outcome of saving it.
 */
import { herdsman } from '@/common/texts/herdsman'
import { words } from '@/common/texts/words'

const { herdsmanMineMn, search, tips, torelease } = herdsman

export const texts = {
  title: { cn: '我的简介', mn: herdsmanMineMn.myProfile.mn },
  chinese: { cn: '汉文内容', mn: torelease.chineseContent.mn },
  mongolian: torelease.mongolContent,
  holder: { cn: '请输入您的简介', mn: search.searchPlaceholder.mn },
  save: words.save,
  saved: { cn: '保存成功!', mn: tips.saveOk.mn },
  notSaved: { cn: '', mn: `${tips.saveFail.mn} ` },
}
