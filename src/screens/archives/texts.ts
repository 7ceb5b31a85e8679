/*
 * Holds the wording for a list of archives, a single one and the items in it, along with the
 * questions and results around saving, deleting and executing. Entries are whole dictionary pairs,
 * or Chinese written here beside Mongolian that is written here or taken from a dictionary.
 * Results come in twos, a finished sentence for success and an open one for failure, ending in a
 * comma or a space. `executing` has no Mongolian.
 */
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

/**
 * Entries that look alike in one language can differ in the other: `notAdded` and `notCreated`
 * share their Chinese but not their Mongolian, while `askDelete` and `askDeleteItem` differ in
 * Chinese only.
 */
const { tips } = pasture

/** The archives of a pasture, one of them, and what is recorded in it. */
export const texts = {
  title: pasture.lifeArchives,
  none: { cn: '还没有生活档案', mn: 'ᠣᠳᠣᠬᠠᠨ ᠳᠤ ᠠᠮᠢᠳᠤᠷᠠᠯ ᠤᠨ ᠡᠪᠬᠡᠮᠡᠯ ᠦᠭᠡᠢ' },
  add: { cn: '添加生活档案', mn: 'ᠠᠮᠢᠳᠤᠷᠠᠯ ᠤᠨ ᠡᠪᠬᠡᠮᠡᠯ ᠨᠡᠮᠡᠬᠦ' },
  archiveName: { cn: '生活档案名称', mn: 'ᠠᠮᠢᠳᠤᠷᠠᠯ ᠤᠨ ᠡᠪᠬᠡᠮᠡᠯ ᠦᠨ ᠨᠡᠷᠡᠢᠳᠦᠯ' },
  added: { cn: '添加成功!', mn: tips.addOk.mn },
  notAdded: { cn: '添加失败,', mn: `${tips.addFail.mn} ` },
  notCreated: { cn: '添加失败,', mn: `${tips.createFail.mn}！ ` },
  notRenamed: { cn: '修改失败,', mn: `${tips.editFail.mn}！ ` },

  update: { cn: '更新生活档案', mn: pasture.lifeArchives.mn },
  name: { cn: '名称', mn: pasture.archiveName.mn },
  nameFirst: words.plsEnterTheArchiveNameFirst,
  animals: pasture.livestocks,
  choose: pasture.selectHolder,
  holder: pasture.inputHolder,
  execute: pasture.execute,
  addKind: { cn: '添加内容', mn: 'ᠠᠭᠤᠯᠭ᠎ᠠ ᠨᠡᠮᠡᠬᠦ' },
  valueFirst: { cn: '请输入内容再执行', mn: tips.emptyContent.mn },
  animalsFirst: { cn: '请选择牲畜再执行', mn: words.plsChooseLivestock.mn },
  delete: pasture.delete,
  askDelete: { cn: '确定要删除此生活档案吗', mn: tips.confirmDelete.mn },
  deleted: { cn: '删除成功!', mn: tips.deleteOk.mn },
  notDeleted: { cn: '删除失败,', mn: `${tips.deleteFail.mn}！ ` },

  updateItem: { cn: '更新内容', mn: pasture.lifeArchives.mn },
  value: { cn: '值', mn: pasture.content.mn },
  valueHolder: { cn: '请输入值', mn: pasture.inputHolder.mn },
  weightHolder: { cn: '请输入大于0的体重', mn: '0 ᠡᠴᠡ ᠶᠡᠬᠡ ᠬᠦᠨᠳᠦ ᠣᠷᠣᠭᠤᠯᠤᠭᠠᠷᠠᠢ' },
  submit: pasture.submit,
  askSubmit: tips.confirmSubmit,
  askDeleteItem: { cn: '确定要删除此内容吗', mn: tips.confirmDelete.mn },

  takePhoto: pasture.takePhoto,
  askPassOver: tips.executeLifeDataNotify,
  noneWeighed: { cn: '牲畜未录入体重,请先录入体重', mn: 'ᠮᠠᠯ ᠤᠨ ᠬᠦᠨᠳᠦ ᠶᠢ ᠣᠷᠣᠭᠤᠯᠭ᠎ᠠ ᠦᠭᠡᠢ᠂ ᠤᠷᠢᠳᠠ ᠬᠦᠨᠳᠦ ᠶᠢ ᠣᠷᠣᠭᠤᠯᠤᠭᠠᠷᠠᠢ' },
  executing: { cn: '执行中...', mn: '' },
  notSubmitted: { cn: '提交失败,', mn: `${tips.submitFail.mn}！ ` },
  executed: { cn: '执行成功!', mn: tips.executeOk.mn },
  notExecuted: { cn: '执行失败,', mn: `${tips.executeFail.mn}！ ` },
}
