/*
 * Sets the Chinese of the sign-in pages beside Mongolian that comes mostly from the shared
 * dictionary. Either side may be an empty string: `mobile`, `code` and `consentEnd` have no
 * Chinese, `withApple` has no Mongolian. The Mongolian consent sentence is cut into five parts in
 * the dictionary, and `consentMissing` joins parts 1 to 5 in that order, with nothing between
 * them.
 */
import { herdsman } from '@/common/texts/herdsman'

/**
 * Read while the module loads, so a key missing here throws on import.
 */
const { login } = herdsman

/** The dictionary's Mongolian beside the Chinese that these pages speak. */
export const texts = {
  enterMobile: { cn: '请输入手机号', mn: 'ᠭᠠᠷ ᠤᠲᠠᠰᠤᠨ ᠤ ᠨᠣᠮᠧᠷ ᠢᠶᠠᠨ ᠣᠷᠣᠭᠤᠯᠤᠭᠠᠷᠠᠢ' },
  enterCode: { cn: '请输入验证码', mn: login.isLabelCode.mn },
  mobileEmpty: { cn: '手机号不能为空', mn: login.isLabelUserName.mn },
  codeEmpty: { cn: '验证码不能为空', mn: login.isLabelCode.mn },
  getCode: { cn: '获取验证码', mn: login.getVerifyCode.mn },
  codeFailed: { cn: '获取验证码失败', mn: login.sendErr.mn },
  loginFailed: { cn: '登录失败', mn: login.loginErr.mn },
  signIn: { cn: '登录', mn: login.submit.mn },
  mobile: { cn: '', mn: login.labelUserName.mn },
  code: { cn: '', mn: login.labelPassWord.mn },
  withApple: { cn: '通过Apple登录', mn: '' },
  withPassword: { cn: '账号密码登录', mn: login.AccountPasswordLogin.mn },
  consent: { cn: '使用需同意', mn: login.PromptPrivacyPolicy1.mn },
  agreement: { cn: '《岚溪畜牧用户协议》', mn: login.PromptPrivacyPolicy2.mn },
  and: { cn: '及', mn: login.PromptPrivacyPolicy3.mn },
  policy: { cn: '《隐私政策》', mn: login.PromptPrivacyPolicy4.mn },
  consentEnd: { cn: '', mn: login.PromptPrivacyPolicy5.mn },
  consentMissing: {
    cn: '使用需同意《岚溪用户协议》及《隐私政策》',
    mn: [1, 2, 3, 4, 5].map((n) => login[`PromptPrivacyPolicy${n as 1 | 2 | 3 | 4 | 5}`].mn).join(''),
  },
}

/** Names of the languages, each in its own. */
export const languages = { cn: '汉语', mn: login.languegeMn.mn }
