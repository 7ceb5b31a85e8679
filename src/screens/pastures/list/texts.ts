/*
 * Wording for the list of pastures and its recycle bin, and for the questions put to a user who
 * wants a pasture but is no herdsman yet.
 */
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

const { ranch } = words

/**
 * useAddPasture uses askHerdsman, nowHerdsman, askVerifyAgain and verifyAgain; the last is the
 * label of the yes button, not a message.
 */
export const texts = {
  title: { cn: '我的牧场', mn: pasture.myPasture.mn },
  menu: pasture.shortcuts,
  add: pasture.newPasture,
  recycleBin: words.recycleBin,
  askDelete: { cn: '您确定要删除该牧场吗?', mn: ranch.ruSureUWantToDeleteThisRanch.mn },
  deleted: { cn: '删除成功!', mn: words.deleteSuccess.mn },
  askHerdsman: { cn: '您要申请成为牧民吗?', mn: ranch.doYouWantToApplyToBecomeAHerdsman.mn },
  nowHerdsman: ranch.theApplicationIsSuccessful,
  askVerifyAgain: {
    cn: '实名认证审核中,您是否要重新认证?',
    mn: ranch.doYouWantToReAuthenticateDuringRealNameAuthenticationReview.mn,
  },
  verifyAgain: words.auth.recertification,
  binTitle: { cn: '牧场回收站', mn: 'ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠶᠢᠨ ᠬᠣᠭᠯᠠᠭᠤᠷ' },
  askRestore: { cn: '您确定要恢复该牧场吗?', mn: ranch.ruSureUWantToRestoreThisRanch.mn },
  restored: { cn: '恢复成功', mn: words.restoreSuccess.mn },
}
