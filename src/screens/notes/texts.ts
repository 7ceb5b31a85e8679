/*
 * Holds the wording of the diary pages and of the page of social services, in Chinese and
 * Mongolian side by side. Much of the Mongolian comes from shared dictionaries while the Chinese
 * beside it is often written here, so changing a shared entry changes these pages too. No language
 * is chosen here; whoever shows a text does that.
 */
import { herdsman } from '@/common/texts/herdsman'
import { villageAdmin } from '@/common/texts/villageAdmin'
import { words } from '@/common/texts/words'

const { common, editrelease, herdsmanMineMn, tips } = herdsman

/**
 * `useDeleting` takes `deletedHere` when it is told how many pages to go back, and `deleted` when
 * it gets none or 0. It hands `notDeleted` to `withReason`.
 */
export const texts = {
  title: { cn: '我的日记', mn: herdsmanMineMn.myDiary.mn },
  add: { cn: '新建日记', mn: words.addDiary.mn },
  /** Leads to the diary in the other language. */
  other: { cn: '切换蒙文', mn: words.cnDiary.mn },
  otherHere: { cn: '蒙文日记', mn: words.cnDiary.mn },

  show: { cn: '查看日记', mn: herdsmanMineMn.diaryContent.mn },
  write: { cn: '日记信息', mn: herdsmanMineMn.diaryContent.mn },
  change: { cn: '修改日记', mn: 'ᠡᠳᠦᠷ ᠦᠨ ᠲᠡᠮᠳᠡᠭᠯᠡᠯ ᠵᠠᠰᠠᠬᠤ' },
  edit: common.edit,
  del: common.delete,
  voice: villageAdmin.voice,
  noVoice: { cn: '暂无录音', mn: 'ᠣᠳᠣᠬᠠᠨ ᠳᠤ ᠬᠤᠷᠢᠶᠠᠭᠰᠠᠨ ᠳᠠᠭᠤ ᠦᠭᠡᠢ' },
  askDelete: { cn: '您确定要删除此日记吗？', mn: tips.confirmDelete.mn },
  /** In the list, and on the note's own page */
  deleted: { cn: '删除成功!', mn: tips.deleteOk.mn },
  deletedHere: { cn: '删除成功', mn: tips.deleteOk.mn },
  notDeleted: { cn: '', mn: `${tips.deleteFail.mn} ` },

  holder: { cn: '请填写详细内容', mn: editrelease.pleaseEnterTheContent.mn },
  empty: { cn: '请填写内容', mn: editrelease.pleaseEnterTheContent.mn },
  askSave: tips.confirmSubmit,
  save: words.save,
  saved: { cn: '保存成功!', mn: tips.submitOk.mn },
  notSaved: { cn: '保存失败! ', mn: `${tips.submitFail.mn} ` },
}

/** What society offers herders. */
export const services = {
  title: { cn: '社会服务', mn: 'ᠨᠡᠢᠭᠡᠮ ᠦᠨ ᠦᠢᠯᠡᠴᠢᠯᠡᠭᠡ' },
  all: [
    { cn: '保险', mn: 'ᠳᠠᠭᠠᠳᠬᠠᠯ' },
    { cn: '贷款', mn: 'ᠵᠡᠭᠡᠯᠢ' },
    { cn: '融资', mn: 'ᠬᠥᠷᠥᠩᠭᠡ ᠪᠣᠰᠬᠠᠬᠤ' },
    { cn: '其他社会服务', mn: 'ᠨᠡᠢᠭᠡᠮ ᠦᠨ ᠪᠤᠰᠤᠳ ᠦᠢᠯᠡᠴᠢᠯᠡᠭᠡ' },
  ],
}
