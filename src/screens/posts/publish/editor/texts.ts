/*
 * Holds what the content editor says: its labels, the messages that differ between new and
 * published content, and the question about translating a change. `newTexts` and `publishedTexts`
 * have the same four keys, so a `Writing` can carry either and the editor need not know which.
 */
import { general } from '@/common/texts/general'
import { herdsman } from '@/common/texts/herdsman'
import { words } from '@/common/texts/words'
import { toTranslate } from '@/model/posts/release'

const { editrelease, login, torelease } = herdsman

export const texts = {
  title: { cn: '编辑发布', mn: torelease.releaseManagement.mn },
  submit: words.submit,
  class: { cn: '类别', mn: editrelease.bigClassLabel.mn },
  category: { cn: '分类', mn: editrelease.smallClassLabel.mn },
  choose: words.selectHolder,
  loading: { cn: '加载中', mn: general.loading.mn },
  phone: { cn: '联系电话', mn: editrelease.contactNumberLabel.mn },
  enterPhone: { cn: '请输入您的手机号码', mn: editrelease.contactNumberLabel.mn },
  pictures: { cn: '图片说明', mn: editrelease.rotationChart.mn },
  chooseCategory: { cn: '请选择分类', mn: editrelease.plaseSelectClass.mn },
  saved: { cn: '发布成功!', mn: login.sendSuccess.mn },
}

/** What is missing, by name in Chinese. */
export const fillIn = (nameCn: string) => ({ cn: `请添加${nameCn}`, mn: editrelease.isRequiredNull.mn })

/**
 * The editor hands this to `fillBoth` together with the server's message, for which `%1` keeps the
 * place.
 */
const classesRefused = '获取分类列表失败!%1'
const noClasses = '所选行业暂无分类!'

/** Where the editor of new content and that of published content speak Chinese differently. */
export const newTexts = {
  phoneWrong: { cn: '手机号码有误，请重填', mn: editrelease.phoneError.mn },
  noFields: { cn: '所选类型暂无属性, 请联系管理员添加! ', mn: editrelease.noAttribute.mn },
  classesRefused: { cn: classesRefused, mn: '' },
  noClasses: { cn: noClasses, mn: '' },
}
/**
 * Apart from the wrong phone number, these share one Mongolian sentence.
 */
export const publishedTexts = {
  phoneWrong: { cn: '手机号格式不正确', mn: editrelease.phoneError.mn },
  noFields: { cn: '所选类型暂无属性!', mn: editrelease.noAttribute.mn },
  classesRefused: { cn: classesRefused, mn: editrelease.noAttribute.mn },
  noClasses: { cn: noClasses, mn: editrelease.noAttribute.mn },
}

/**
 * None of the three answers stands for giving up the save: `usePublishedPart` takes a missing
 * status for that. `toTranslate.no` still saves the content.
 */
export const translation = {
  title: general.tips,
  question: {
    cn: '本条发布已开通翻译服务，是否翻译本次修改？',
    mn: 'ᠡᠨᠡ ᠨᠡᠢᠲᠡᠯᠡᠯᠲᠡ ᠶᠢᠨ ᠣᠷᠴᠢᠭᠤᠯᠬᠤ ᠦᠢᠯᠡᠴᠢᠯᠡᠭᠡ ᠶᠢ ᠨᠡᠭᠡᠭᠡᠭᠰᠡᠨ ᠪᠠᠢᠨ᠎ᠠ᠂ ᠡᠨᠡ ᠤᠳᠠᠭᠠᠨ ᠤ ᠵᠠᠰᠠᠭᠰᠠᠨ ᠠᠭᠤᠯᠭ᠎ᠠ ᠶᠢ ᠣᠷᠴᠢᠭᠤᠯᠬᠤ ᠤᠤ？',
  },
  /** In the order shown, with what each answer tells the server. */
  answers: [
    { text: { cn: '终止服务', mn: 'ᠦᠢᠯᠡᠴᠢᠯᠡᠭᠡ ᠶᠢ ᠵᠣᠭᠰᠣᠭᠠᠬᠤ' }, status: toTranslate.never },
    { text: words.false, status: toTranslate.no },
    { text: words.true, status: toTranslate.yes },
  ],
} as const
