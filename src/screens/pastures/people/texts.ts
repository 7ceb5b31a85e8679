/*
 * Wording for managing the members of a pasture: inviting, giving tasks and removing.
 */
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

const { tips } = pasture

/**
 * tasks and lastHolder share the keys farmingUserId and salesUserId, so one key finds both the
 * name of a task and the refusal for leaving it without a holder. A new task needs an entry in
 * both.
 */
export const texts = {
  title: pasture.memberManage,
  invite: { cn: '添加成员', mn: 'ᠭᠡᠰᠢᠭᠦᠨ ᠨᠡᠮᠡᠬᠦ' },
  applications: words.ranchApplication,
  member: pasture.memberInfo,
  owner: { cn: '牧场主', mn: 'ᠡᠵᠡᠨ' },
  tasks: { farmingUserId: pasture.isFarming, salesUserId: pasture.isSales },
  lastHolder: {
    farmingUserId: { cn: '至少要有一位养殖任务成员', mn: tips.needFarming.mn },
    salesUserId: { cn: '至少要有一位销售任务成员', mn: tips.needSales.mn },
  },
  saved: tips.editOk,
  notSaved: { cn: '修改失败,', mn: `${tips.editFail.mn}！ ` },

  remove: { cn: '删除成员', mn: pasture.delete.mn },
  stillHolds: { cn: '请先取消该成员的养殖任务或销售任务!', mn: tips.needCancelWork.mn },
  askRemove: { cn: '确定要删除该成员吗?', mn: tips.confirmDelete.mn },
  removed: { cn: '删除成功!', mn: tips.deleteOk.mn },
  notRemoved: { cn: '删除失败,', mn: `${tips.deleteFail.mn}！ ` },
}
