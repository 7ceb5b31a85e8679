import { login } from '@/common/texts/login'
import policyCn from '../../../static/yinsizhengce/cn.html?raw'
import policyMn from '../../../static/yinsizhengce/mn.html?raw'
import agreementCn from '../../../static/yonghuxieyi/cn.html?raw'
import agreementMn from '../../../static/yonghuxieyi/mn.html?raw'

export const titles = {
  agreement: { cn: '岚溪畜牧用户协议', mn: login.PromptPrivacyPolicy2.mn },
  policy: { cn: '隐私政策', mn: login.PromptPrivacyPolicy4.mn },
}

/** What the app brings along, for when the texts of today cannot be reached. */
export const packaged = {
  agreement: { cn: agreementCn, mn: agreementMn },
  policy: { cn: policyCn, mn: policyMn },
}
