import type { Bilingual } from '@/common/texts/dictionary'
import { login } from '@/common/texts/login'

/** The dictionary's Mongolian beside the Chinese that these pages speak. */
export const texts = {
  enterMobile: { cn: '请输入手机号', mn: login.isLabelUserName.mn },
  enterCode: { cn: '请输入验证码', mn: login.isLabelCode.mn },
  mobileEmpty: { cn: '手机号不能为空', mn: login.isLabelUserName.mn },
  codeEmpty: { cn: '验证码不能为空', mn: login.isLabelCode.mn },
  getCode: { cn: '获取验证码', mn: login.getVerifyCode.mn },
  codeFailed: { cn: '获取验证码失败', mn: login.sendErr.mn },
  loginFailed: { cn: '登录失败', mn: login.loginErr.mn },
  loginFailedCheckNetwork: { cn: '登录失败，请检查网络或稍后再试', mn: login.loginErr.mn },
  signIn: { cn: '登录', mn: login.submit.mn },
  mobile: login.labelUserName,
  code: login.labelPassWord,
  password: { cn: '请输入密码', mn: login.labelPassWord2.mn },
  withWeixin: { cn: '微信', mn: 'ᠸᠢᠴᠠᠲ' },
  withApple: { cn: '通过Apple登录', mn: '' },
  otherAccount: { cn: '换个账号', mn: 'ᠳᠠᠩᠰᠠ ᠰᠣᠯᠢᠬᠤ' },
  withPassword: { cn: '账号密码登录', mn: login.AccountPasswordLogin.mn },
  consent: { cn: '使用需同意', mn: login.PromptPrivacyPolicy1.mn },
  agreement: { cn: '《岚溪畜牧用户协议》', mn: login.PromptPrivacyPolicy2.mn },
  and: { cn: '及', mn: login.PromptPrivacyPolicy3.mn },
  policy: { cn: '《隐私政策》', mn: login.PromptPrivacyPolicy4.mn },
  consentEnd: { cn: '', mn: login.PromptPrivacyPolicy5.mn },
  consentMissing: {
    cn: '使用需同意《岚溪用户协议》及《隐私政策》',
    mn:
      login.PromptPrivacyPolicy1.mn +
      login.PromptPrivacyPolicy2.mn +
      login.PromptPrivacyPolicy3.mn +
      login.PromptPrivacyPolicy4.mn +
      login.PromptPrivacyPolicy5.mn,
  },
}

/** Names of the languages, each in its own. */
export const languages = { cn: '汉语', mn: login.languegeMn.mn }

/** The server's reason, or what failed when it gives none; in Mongolian both. */
export const reasonOr = (failed: Bilingual) => (reason: string) => ({
  cn: reason || failed.cn,
  mn: [failed.mn, reason].filter(Boolean).join('᠂ '),
})
