/*
 * Holds the wording for managing livestock, the headings chosen by the job a user came for, and
 * the reasons why an animal cannot be sold or deleted. `headings` reuses entries of `texts`, so it
 * has to stay below it. A job without a heading yields undefined, which the caller has to expect.
 * `refusals` is looked up by action and then by the animal's state: an ordered animal has a reason
 * under both actions, a lost one under `sell` and one on sale under `delete`. Its type is asserted
 * with `as`, so a state left out is not reported by the compiler.
 */
import type { Bilingual } from '@/common/texts/dictionary'
import { login } from '@/common/texts/login'
import { pasture } from '@/common/texts/pasture'
import { animalStatus } from '@/model/livestock/animal'
import type { Job } from '@/model/livestock/jobs'

/**
 * These are the tips of `pasture`, not those of the herdsman dictionary that the identity texts
 * use. One tip often serves several entries: `editOk` is the Mongolian for renamed, updated, saved
 * and marked as lost, and `editFail` for the failures of the same four. `confirmDelete` serves
 * both the question about one animal and that about many. Rewording a tip changes all of these at
 * once, while their Chinese stays different.
 */
const { tips } = pasture

/**
 * %1 and %2 are places for values, and both languages have to keep the same ones. `counted` with a
 * herd named A and 12 animals reads A(12头). In `askDeleteSome` and `askWeighSome` the first number
 * is the animals left out and the second the rest: of 10 with 3 on sale, 3 and 7. `askJoin` takes
 * the number of animals first and the herd's name second. Several failure texts end in a comma or
 * a space, ready for a reason to follow. `askLost` is put together from two dictionary entries, so
 * its warning changes with `lostAreNotSold`.
 */
export const texts = {
  title: pasture.myLivestock,
  activate: pasture.activity,
  askActivate: { cn: '您确定要激活吗', mn: pasture.askAvtivity.mn },
  notActivated: { cn: '', mn: login.sendErr.mn },
  menu: pasture.shortcuts,
  filter: pasture.Filter,
  search: pasture.search,
  searchHolder: pasture.searchInputHolder,
  addAnimals: { cn: '添加牲畜', mn: 'ᠮᠠᠯ ᠨᠡᠮᠡᠬᠦ' },
  addHerd: { cn: '添加牲畜群', mn: pasture.addGroup.mn },
  addHerdOfAny: { cn: '添加牲畜群组', mn: pasture.addGroup.mn },
  many: pasture.batchOperation,
  herdDetail: { cn: '牲畜群属性', mn: pasture.groupDetai.mn },
  choose: pasture.selectLivestock,
  submit: pasture.submit,
  confirm: pasture.confirm,
  askSubmit: tips.confirmSubmit,
  notWeighed: { cn: '牲畜未录入体重,请先录入体重再上架!', mn: pasture.dontShelvesWithoutWeight.mn },
  someNotWeighed: { cn: '部分牲畜未录入体重,不允许选择', mn: pasture.someLivestockDontSelectWithoutWeight.mn },
  /** Titles with the number of their animals */
  counted: { cn: '%1(%2头)', mn: '%1 (%2)' },
  ofSpecies: { cn: '我的%1', mn: '%1' },
  ofSpeciesCounted: { cn: '%1（%2头）', mn: '%1 (%2)' },

  variety: { cn: '品种', mn: pasture.variety.mn },
  sex: { cn: '性别', mn: pasture.gender.mn },
  birthday: pasture.birth,
  weight: { cn: '重量', mn: pasture.weight.mn },
  rate: { cn: '档案率', mn: 'ᠡᠪᠬᠡᠮᠡᠯ ᠦᠨ ᠵᠡᠷᠭᠡ' },

  count: pasture.count,
  countHolder: { cn: '请输入数量', mn: pasture.numberInputHolder.mn },
  fromHerds: { cn: '从群中选择', mn: 'ᠰᠦᠷᠦᠭ ᠡᠴᠡ ᠰᠣᠩᠭᠣᠬᠤ' },
  added: { cn: '添加成功!', mn: tips.addOk.mn },
  notAdded: { cn: '添加失败! ', mn: `${tips.addFail.mn}！ ` },

  editHerd: { cn: '管理牲畜群', mn: pasture.liveStockManage.mn },
  herdName: { cn: '牲畜群名称', mn: pasture.groupName.mn },
  herdNameHolder: { cn: '请输入群名称', mn: pasture.inputHolder.mn },
  newHerdNameHolder: { cn: '请输入名称', mn: pasture.inputHolder.mn },
  nameHolderOfAny: { cn: '请输入牲畜群名称', mn: 'ᠰᠦᠷᠦᠭ ᠦᠨ ᠨᠡᠷ᠎ᠡ ᠣᠷᠣᠭᠤᠯᠤᠭᠠᠷᠠᠢ' },
  species: { cn: '牲畜类型', mn: 'ᠮᠠᠯ ᠤᠨ ᠲᠥᠷᠥᠯ' },
  speciesHolder: { cn: '请选择牲畜类型', mn: 'ᠮᠠᠯ ᠤᠨ ᠲᠥᠷᠥᠯ ᠰᠣᠩᠭᠣᠭᠠᠷᠠᠢ' },
  notMade: { cn: '添加失败! ', mn: `${tips.createFail.mn}！ ` },
  renamed: { cn: '修改成功!', mn: tips.editOk.mn },
  notRenamed: { cn: '修改失败,', mn: `${tips.editFail.mn}！ ` },
  askDeleteHerd: { cn: '确定要删除该牲畜群吗', mn: 'ᠡᠨᠡ ᠰᠦᠷᠦᠭ ᠢ ᠯᠠᠪᠲᠠᠢ ᠬᠠᠰᠤᠬᠤ ᠤᠤ？' },

  recordWeight: pasture.recordWeight,
  takePhoto: pasture.takePhoto,
  showArchive: pasture.showLifeArchives,
  collectWeight: { cn: '采集体重', mn: pasture.collectWeight.mn },
  collectPhotos: { cn: '采集照片', mn: pasture.collectPics.mn },

  manage: { cn: '批量管理', mn: pasture.selectOperation.mn },
  update: { cn: '批量更新', mn: pasture.updateFromGroup.mn },
  remove: { cn: '从群移除', mn: pasture.removeFromGroup.mn },
  deleteMany: { cn: '批量删除', mn: pasture.delete.mn },
  askRemove: { cn: '确认将选择的牲畜从群里移除吗', mn: tips.confirmRemove.mn },
  askDeleteMany: { cn: '确认删除吗,已删除的牲畜不可恢复!', mn: tips.confirmDelete.mn },
  askDeleteSome: {
    cn: '其中%1头已上架或已有订单，不能删除。确认删除其余%2头吗？已删除的牲畜不可恢复!',
    mn: 'ᠡᠭᠦᠨ ᠡᠴᠡ %1 ᠮᠠᠯ ᠬᠤᠳᠠᠯᠳᠤᠭᠠᠨ ᠳᠤ ᠭᠠᠷᠤᠭᠰᠠᠨ ᠪᠤᠶᠤ ᠵᠠᠬᠢᠶᠠᠯᠭ᠎ᠠ ᠲᠠᠢ᠂ ᠬᠠᠰᠤᠵᠤ ᠪᠣᠯᠬᠤ ᠦᠭᠡᠢ᠃ ᠪᠤᠰᠤᠳ %2 ᠮᠠᠯ ᠢ ᠬᠠᠰᠤᠬᠤ ᠤᠤ？',
  },
  noneDeletable: { cn: '已上架或已有订单的牲畜不能删除', mn: 'ᠬᠤᠳᠠᠯᠳᠤᠭᠠᠨ ᠳᠤ ᠭᠠᠷᠤᠭᠰᠠᠨ ᠪᠤᠶᠤ ᠵᠠᠬᠢᠶᠠᠯᠭ᠎ᠠ ᠲᠠᠢ ᠮᠠᠯ ᠢ ᠬᠠᠰᠤᠵᠤ ᠪᠣᠯᠬᠤ ᠦᠭᠡᠢ' },
  askJoin: { cn: '将%1头牲畜添加到“%2”吗？', mn: '%1 ᠮᠠᠯ ᠢ %2 ᠰᠦᠷᠦᠭ ᠲᠦ ᠨᠡᠮᠡᠬᠦ ᠦᠦ？' },
  noHerd: { cn: '请选择畜群', mn: 'ᠰᠦᠷᠦᠭ ᠰᠣᠩᠭᠣᠭᠠᠷᠠᠢ' },
  askOwn: {
    cn: '上次添加没有收到答复。此后新增了%1头牲畜，是您添加的吗？',
    mn: 'ᠤᠷᠢᠳᠠ ᠨᠡᠮᠡᠭᠰᠡᠨ ᠳᠦ ᠬᠠᠷᠢᠭᠤ ᠢᠷᠡᠭᠰᠡᠨ ᠦᠭᠡᠢ᠃ ᠲᠡᠭᠦᠨ ᠡᠴᠡ ᠬᠣᠢᠰᠢ %1 ᠮᠠᠯ ᠰᠢᠨ᠎ᠡ ᠪᠡᠷ ᠨᠡᠮᠡᠭᠳᠡᠪᠡ᠂ ᠲᠠ ᠨᠡᠮᠡᠭᠰᠡᠨ ᠦᠦ？',
  },
  isOwn: { yes: pasture.true, no: pasture.false },
  notConfirmed: {
    cn: '无法确认是否已添加，请到“未分组”查看',
    mn: 'ᠨᠡᠮᠡᠭᠰᠡᠨ ᠡᠰᠡᠬᠦ ᠶᠢ ᠮᠡᠳᠡᠵᠦ ᠴᠢᠳᠠᠬᠤ ᠦᠭᠡᠢ᠂ 《ᠰᠦᠷᠦᠭ ᠲᠦ ᠣᠷᠣᠭᠤᠯᠭ᠎ᠠ ᠦᠭᠡᠢ ᠮᠠᠯ》 ᠠᠴᠠ ᠦᠵᠡᠭᠡᠷᠡᠢ',
  },
  /** Followed by the reason */
  notJoined: { cn: '已添加%1头，未能加入畜群。', mn: '%1 ᠮᠠᠯ ᠨᠡᠮᠡᠪᠡ᠂ ᠰᠦᠷᠦᠭ ᠲᠦ ᠣᠷᠣᠭᠤᠯᠵᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ᠃ ' },
  inNoHerd: { cn: '新添加的%1头牲畜可在“未分组”中查看', mn: 'ᠰᠢᠨ᠎ᠡ ᠨᠡᠮᠡᠭᠰᠡᠨ %1 ᠮᠠᠯ ᠢ 《ᠰᠦᠷᠦᠭ ᠲᠦ ᠣᠷᠣᠭᠤᠯᠭ᠎ᠠ ᠦᠭᠡᠢ ᠮᠠᠯ》 ᠠᠴᠠ ᠦᠵᠡᠭᠡᠷᠡᠢ' },
  removed: { cn: '移除成功!', mn: 'ᠠᠮᠵᠢᠯᠲᠠ ᠲᠠᠢ ᠭᠠᠷᠭᠠᠪᠠ！' },
  notRemoved: { cn: '移除失败!', mn: 'ᠭᠠᠷᠭᠠᠵᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ！ ' },
  manyBirthdays: { cn: '生日', mn: pasture.birth.mn },
  property: { cn: '更新内容', mn: pasture.livestock.selectedProperty.mn },
  value: { cn: '值', mn: 'ᠬᠡᠮᠵᠢᠶ᠎ᠡ' },
  noValue: { cn: '请填写完整!', mn: tips.emptyValue.mn },
  askWeighSome: {
    cn: '其中%1头已出栏，不能称重。确认更新其余%2头吗？',
    mn: 'ᠡᠭᠦᠨ ᠡᠴᠡ %1 ᠮᠠᠯ ᠨᠢᠭᠡᠨᠲᠡ ᠬᠠᠰᠢᠶᠠᠨ ᠠᠴᠠ ᠭᠠᠷᠭᠠᠭᠰᠠᠨ᠂ ᠬᠦᠨᠳᠦ ᠶᠢ ᠵᠢᠩᠨᠡᠵᠦ ᠪᠣᠯᠬᠤ ᠦᠭᠡᠢ᠃ ᠪᠤᠰᠤᠳ %2 ᠮᠠᠯ ᠢ ᠰᠢᠨᠡᠳᠬᠡᠬᠦ ᠦᠦ？',
  },
  noneWeighable: { cn: '已出栏的牲畜不能称重', mn: 'ᠬᠠᠰᠢᠶᠠᠨ ᠠᠴᠠ ᠭᠠᠷᠭᠠᠭᠰᠠᠨ ᠮᠠᠯ ᠤᠨ ᠬᠦᠨᠳᠦ ᠶᠢ ᠵᠢᠩᠨᠡᠵᠦ ᠪᠣᠯᠬᠤ ᠦᠭᠡᠢ' },
  updated: { cn: '更新成功!', mn: tips.editOk.mn },
  notUpdated: { cn: '更新失败,', mn: `${tips.editFail.mn}！ ` },

  animal: { cn: '管理牲畜', mn: pasture.livestockManage.mn },
  code: pasture.code,
  name: { cn: '名字', mn: pasture.name.mn },
  nameHolder: pasture.inputHolder,
  earTag: { cn: '耳标', mn: 'ᠴᠢᠬᠢᠨ ᠦ ᠲᠡᠮᠳᠡᠭ' },
  saved: { cn: '保存成功!', mn: tips.editOk.mn },
  notSaved: { cn: '保存失败, ', mn: `${tips.editFail.mn}！ ` },
  toHerd: { cn: '增加到畜群', mn: pasture.addToGroup.mn },
  pickHerd: { cn: '添加到畜群', mn: pasture.appendToGroup.mn },
  fromHerd: { cn: '从该畜群移除', mn: 'ᠡᠨᠡ ᠰᠦᠷᠦᠭ ᠡᠴᠡ ᠭᠠᠷᠭᠠᠬᠤ' },
  askFromHerd: pasture.askRemoveFromGroup,
  sell: pasture.shelves,
  unsell: pasture.unshelves,
  askUnsell: { cn: '确定要下架吗', mn: pasture.askUnshelves.mn },
  unsold: { cn: '下架成功!', mn: pasture.successfullyRemovedFromTheShelf.mn },
  notUnsold: { cn: '下架失败,', mn: `${pasture.failedToGetOffTheShelf.mn} ` },
  delete: pasture.delete,
  askDelete: { cn: '确定要删除该牲畜吗', mn: tips.confirmDelete.mn },
  deleted: { cn: '删除成功!', mn: tips.deleteOk.mn },
  notDeleted: { cn: '删除失败,', mn: `${tips.deleteFail.mn}！ ` },
  lost: { cn: '遗失', mn: pasture.lost.mn },
  wasLost: { cn: '已遗失', mn: pasture.wasLost.mn },
  askLost: {
    cn: `${pasture.lostAreNotSold.cn}。确定要设置该牲畜为遗失状态吗`,
    mn: `${pasture.lostAreNotSold.mn}᠃ ${pasture.askSetLost.mn}`,
  },
  setLost: { cn: '设置成功!', mn: tips.editOk.mn },
  notLost: { cn: '设置失败,', mn: `${tips.editFail.mn}！ ` },
}

/** What stands over the herds of a species, by what the user came for; who manages them reads the name of the species. */
export const headings: Partial<Record<Job, Bilingual>> = {
  choose: { cn: '批量选择', mn: pasture.selectLifeArchives.mn },
  addToGroup: { cn: '批量选择', mn: pasture.selectFromExisting.mn },
  shelves: { cn: '批量选择', mn: pasture.chooseLivestockOnTheShelf.mn },
  takePhotos: texts.collectPhotos,
  takeWeight: texts.collectWeight,
  view: texts.showArchive,
}

/** Why an animal cannot be put on sale, or deleted, by its state. */
export const refusals = {
  sell: { [animalStatus.ordered]: pasture.dontShelvesHasOrder, [animalStatus.lost]: pasture.dontShelvesLost },
  delete: { [animalStatus.ordered]: pasture.dontDelHasOrder, [animalStatus.onSale]: pasture.dontDelAlreadyShelves },
  unknown: { sell: pasture.dontShelvesUnknown, delete: pasture.dontDelStateUnknown },
} as Record<'sell' | 'delete', Partial<Record<number, Bilingual>>> & { unknown: Record<'sell' | 'delete', Bilingual> }
