import { herdsman } from '@/common/texts/herdsman'
import { herdsmanHelp } from '@/common/texts/herdsmanHelp'
import { words } from '@/common/texts/words'

const { ranchApply, tips } = herdsman

export const texts = {
  system: { cn: '系统通知', mn: herdsmanHelp.noticeMessage.mn },
  search: herdsmanHelp.search,
  applications: words.ranchApplication,
  sentAt: { cn: '发送日期：', mn: '' },

  applicationsTitle: { cn: '牧场申请', mn: herdsman.ranchApplicationNotice.mn },
  refuse: ranchApply.refuse,
  accept: { cn: '接受', mn: ranchApply.allow.mn },
  answered: {
    1: { cn: '已通过', mn: ranchApply.allowed.mn },
    2: { cn: '已拒绝', mn: ranchApply.refused.mn },
    3: { cn: '已忽略', mn: 'ᠣᠷᠬᠢᠭᠰᠠᠨ' },
  },
  notAnswered: { cn: '', mn: `${tips.Fail.mn} ` },
}
