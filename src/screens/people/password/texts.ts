/*
 * Wording for pages that set a password. forgotten and changed fill the same interface, so one
 * page logic can take either set and differ only in what it says.
 */
import type { Bilingual } from '@/common/texts/dictionary'
import { herdsman } from '@/common/texts/herdsman'

const { login, settings } = herdsman

export const texts = {
  title: { cn: '修改密码', mn: settings.changePassword.mn },
  newPassword: login.labelNewPassWord,
  submit: { cn: '重设密码', mn: login.submitBtn.mn },
}

/** What a page that sets a password says to each outcome. */
export interface PasswordWords {
  codeEmpty: Bilingual
  passwordEmpty: Bilingual
  /**
   * Said on success; the exported set further down has the same name but holds all five messages.
   */
  changed: Bilingual
  /** The server's reason follows these two. */
  codeRefused: Bilingual
  refused: Bilingual
}

/**
 * Ends in a separator and a space, because the server's reason is put behind it.
 */
const notSent = `${login.sendErr.mn}᠂ `

export const forgotten: PasswordWords = {
  codeEmpty: login.isLabelCode,
  passwordEmpty: login.isLabelPassWord,
  changed: login.sendSuccess,
  codeRefused: { cn: `${login.sendErr.cn}, `, mn: notSent },
  refused: { cn: login.sendErr.cn, mn: notSent },
}

/**
 * Its Mongolian comes from the same login entries that forgotten uses, so changing one of those
 * alters both sets.
 */
export const changed: PasswordWords = {
  codeEmpty: { cn: '请输入验证码', mn: login.isLabelCode.mn },
  passwordEmpty: { cn: '请输入新密码', mn: login.isLabelPassWord.mn },
  changed: { cn: '修改成功!', mn: login.sendSuccess.mn },
  codeRefused: { cn: '获取验证码失败!', mn: notSent },
  refused: { cn: '修改失败,', mn: notSent },
}
