/*
 * Chinese and Mongolian wording for searching people and showing whether they are verified; the
 * Mongolian is borrowed.
 */
import { herdsman } from '@/common/texts/herdsman'
import { villageAdmin } from '@/common/texts/villageAdmin'

export const texts = {
  search: { cn: '请输入搜索关键词', mn: villageAdmin.searchInputHolder.mn },
  verified: { cn: '已认证', mn: herdsman.common.authed.mn },
  notVerified: { cn: '未认证', mn: herdsman.common.unauthed.mn },
}
