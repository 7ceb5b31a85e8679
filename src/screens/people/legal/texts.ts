import agreementCn from '../../../static/yonghuxieyi/cn.html?raw'
import agreementMn from '../../../static/yonghuxieyi/mn.html?raw'
import policyCn from '../../../static/yinsizhengce/cn.html?raw'
import policyMn from '../../../static/yinsizhengce/mn.html?raw'

export type LegalText = 'agreement' | 'policy'

/** What the app brings along, for when the texts of today cannot be reached. */
export const packaged = {
  agreement: { cn: agreementCn, mn: agreementMn },
  policy: { cn: policyCn, mn: policyMn },
}
