/*
 * Holds the wording of the pasture applications and of the answers to them.
 */
import { herdsman } from '@/common/texts/herdsman'
import { applicationStatus } from '@/model/pastures/applications'

const { ranchApply, tips } = herdsman

/**
 * `answered` is looked up by status and has entries for these three alone; another status yields
 * undefined.
 */
export const texts = {
  applicationsTitle: { cn: '牧场申请', mn: herdsman.ranchApplicationNotice.mn },
  refuse: ranchApply.refuse,
  accept: { cn: '接受', mn: ranchApply.allow.mn },
  answered: {
    [applicationStatus.accepted]: { cn: '已通过', mn: ranchApply.allowed.mn },
    [applicationStatus.refused]: { cn: '已拒绝', mn: ranchApply.refused.mn },
    [applicationStatus.ignored]: { cn: '已忽略', mn: 'ᠣᠷᠬᠢᠭᠰᠠᠨ' },
  },
  notAnswered: { cn: '', mn: `${tips.Fail.mn} ` },
}
