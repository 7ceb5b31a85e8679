/*
 * Wording for the user's profile, for linking and unlinking WeChat and for moving to another
 * mobile number. The first part serves the profile form, where useProfile takes its messages from;
 * the part from changeMobile on serves the steps with a verification code.
 */
import { herdsman } from '@/common/texts/herdsman'
import { words } from '@/common/texts/words'

const { settings, tips, login, bindFail, bindOk, bound, unBound } = herdsman

/**
 * bound and unbound are states of a link, while bindDone, unbindDone and their counterparts tell
 * the outcome of an action. mobileRefused and mobileNotChanged are separate in Chinese but read
 * the same in Mongolian. Failures end in a mark and a space so that a reason can follow, as
 * withReason does for notUploaded and notSaved.
 */
export const texts = {
  title: { cn: '个人信息', mn: settings.myProfile.mn },
  avatar: settings.avatar,
  userId: words.userId,
  nickname: settings.userName,
  enterNickname: { cn: '别人看到的名称', mn: '' },
  mobile: { cn: '关联手机', mn: settings.mobile.mn },
  noMobile: { cn: '手机号码,修改需密码', mn: unBound.mn },
  weixin: { cn: '关联微信', mn: settings.wechat.mn },
  bound: { cn: '已关联', mn: bound.mn },
  unbound: { cn: '未关联', mn: unBound.mn },
  uploaded: { cn: '上传成功', mn: tips.uploadOk.mn },
  notUploaded: { cn: '上传失败! ', mn: `${tips.uploadFail.mn} ` },
  save: words.save,
  saved: { cn: '保存成功!', mn: tips.saveOk.mn },
  notSaved: { cn: '保存失败! ', mn: `${tips.saveFail.mn} ` },
  unbind: { cn: '是否要解绑此微信,解绑后不可用微信登录!', mn: words.unbind.mn },
  unbindDone: { cn: '解绑成功!', mn: words.unbindSuccess.mn },
  notUnbound: { cn: '解绑失败,', mn: '' },
  bindDone: { cn: '绑定成功!', mn: bindOk.mn },
  notBound: { cn: '绑定失败,', mn: `${bindFail.mn} .` },

  changeMobile: { cn: '绑定手机', mn: 'ᠭᠠᠷ ᠤᠲᠠᠰᠤ ᠬᠣᠯᠪᠣᠬᠤ' },
  confirmMobile: { cn: '验证新手机', mn: 'ᠰᠢᠨ᠎ᠡ ᠭᠠᠷ ᠤᠲᠠᠰᠤ ᠪᠠᠨ ᠰᠢᠯᠭᠠᠨ ᠪᠠᠲᠤᠯᠠᠬᠤ' },
  codeEmpty: { cn: '请输入验证码', mn: login.isLabelCode.mn },
  codeRefused: { cn: '获取验证码失败! ', mn: `${login.sendErr.mn}᠂ ` },
  newMobile: { cn: '请输入新手机号', mn: login.labelNewPhone.mn },
  sameMobile: { cn: '请输入不同的手机号!', mn: login.labelPhoneRepet.mn },
  submit: { cn: '绑定手机', mn: login.submitBtn.mn },
  codeSent: { cn: '验证码已发送', mn: '' },
  wait: { cn: '请稍候...', mn: '' },
  mobileRefused: { cn: '绑定失败! ', mn: `${bindFail.mn}᠃ ` },
  mobileChanged: { cn: '修改成功!', mn: bindOk.mn },
  mobileNotChanged: { cn: '修改失败,', mn: `${bindFail.mn}᠃ ` },
}
