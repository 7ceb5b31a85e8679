import { herdsman } from '@/common/texts/herdsman'

const { ranchApply, tips } = herdsman

export const texts = {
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
