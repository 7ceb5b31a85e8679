import type { Bilingual } from '@/common/texts/dictionary'
import { fillBoth } from '@/common/texts/fill'
import { pasture } from '@/common/texts/pasture'
import { texts as animalTexts } from '@/components/animal/texts'

const { tips } = pasture

/** A question about many animals tells how many. */
export const aboutMany = (count: number, question: Bilingual): Bilingual => {
  const chosen = fillBoth(animalTexts.chosen, count)
  return { cn: `${chosen.cn}。${question.cn}`, mn: `${chosen.mn}᠃ ${question.mn}` }
}

export const texts = {
  title: pasture.myLivestock,
  activate: pasture.activity,
  askActivate: { cn: '您确定要激活吗', mn: pasture.askAvtivity.mn },
  menu: pasture.shortcuts,
  filter: pasture.Filter,
  search: pasture.search,
  searchHolder: pasture.searchInputHolder,
  addAnimals: { cn: '添加牲畜', mn: 'ᠮᠠᠯ ᠨᠡᠮᠡᠬᠦ' },
  addHerd: { cn: '添加牲畜群', mn: pasture.addGroup.mn },
  many: pasture.batchOperation,
  herdDetail: { cn: '牲畜群属性', mn: pasture.groupDetai.mn },
  choose: pasture.selectLivestock,
  submit: pasture.submit,
  confirm: pasture.confirm,
  askSubmit: tips.confirmSubmit,
  notWeighed: pasture.dontShelvesWithoutWeight,
  someNotWeighed: pasture.someLivestockDontSelectWithoutWeight,

  variety: { cn: '品种', mn: pasture.variety.mn },
  sex: { cn: '性别', mn: pasture.gender.mn },
  birthday: pasture.birth,
  weight: { cn: '重量', mn: pasture.weight.mn },
  rate: { cn: '档案率', mn: 'ᠡᠪᠬᠡᠮᠡᠯ ᠦᠨ ᠵᠡᠷᠭᠡ' },

  count: pasture.count,
  countHolder: { cn: '请输入数量', mn: pasture.numberInputHolder.mn },
  fromHerds: { cn: '从群中选择', mn: 'ᠰᠦᠷᠦᠭ ᠡᠴᠡ ᠰᠣᠩᠭᠣᠬᠤ' },
  added: { cn: '添加成功!', mn: tips.addOk.mn },
  notAdded: { cn: '添加失败! ', mn: `${tips.addFail.mn} ! ` },

  editHerd: { cn: '管理牲畜群', mn: pasture.liveStockManage.mn },
  herdName: { cn: '牲畜群名称', mn: pasture.groupName.mn },
  herdNameHolder: { cn: '请输入群名称', mn: pasture.inputHolder.mn },
  newHerdNameHolder: { cn: '请输入牲畜群名称', mn: 'ᠰᠦᠷᠦᠭ ᠦᠨ ᠨᠡᠷ᠎ᠡ ᠣᠷᠣᠭᠤᠯᠤᠭᠠᠷᠠᠢ' },
  species: { cn: '牲畜类型', mn: 'ᠮᠠᠯ ᠤᠨ ᠲᠥᠷᠥᠯ' },
  speciesHolder: { cn: '请选择牲畜类型', mn: 'ᠮᠠᠯ ᠤᠨ ᠲᠥᠷᠥᠯ ᠰᠣᠩᠭᠣᠭᠠᠷᠠᠢ' },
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
  removed: { cn: '移除成功!', mn: 'ᠠᠮᠵᠢᠯᠲᠠ ᠲᠠᠢ ᠭᠠᠷᠭᠠᠪᠠ！' },
  notRemoved: { cn: '移除失败!', mn: 'ᠭᠠᠷᠭᠠᠵᠤ ᠴᠢᠳᠠᠭᠰᠠᠨ ᠦᠭᠡᠢ！ ' },
  property: { cn: '更新内容', mn: pasture.livestock.selectedProperty.mn },
  value: { cn: '值', mn: 'ᠬᠡᠮᠵᠢᠶ᠎ᠡ' },
  noValue: { cn: '请填写完整!', mn: tips.emptyValue.mn },
  updated: { cn: '更新成功!', mn: tips.editOk.mn },
  notUpdated: { cn: '更新失败,', mn: `${tips.editFail.mn}! ` },

  animal: { cn: '管理牲畜', mn: pasture.livestockManage.mn },
  code: pasture.code,
  name: { cn: '名字', mn: pasture.name.mn },
  nameHolder: pasture.inputHolder,
  earTag: { cn: '耳标', mn: 'ᠴᠢᠬᠢᠨ ᠦ ᠲᠡᠮᠳᠡᠭ' },
  saved: { cn: '保存成功!', mn: tips.editOk.mn },
  notSaved: { cn: '保存失败, ', mn: `${tips.editFail.mn}! ` },
  toHerd: { cn: '增加到畜群', mn: pasture.addToGroup.mn },
  pickHerd: { cn: '添加到畜群', mn: pasture.appendToGroup.mn },
  fromHerd: { cn: '从该畜群移除', mn: pasture.deleteFromGroup.mn },
  askFromHerd: pasture.askRemoveFromGroup,
  sell: pasture.shelves,
  unsell: pasture.unshelves,
  askUnsell: { cn: '确定要下架吗', mn: pasture.askUnshelves.mn },
  unsold: { cn: '下架成功!', mn: pasture.successfullyRemovedFromTheShelf.mn },
  notUnsold: { cn: '下架失败,', mn: `${pasture.failedToGetOffTheShelf.mn} ` },
  delete: pasture.delete,
  askDelete: { cn: '确定要删除该牲畜吗', mn: tips.confirmDelete.mn },
  deleted: { cn: '删除成功!', mn: tips.deleteOk.mn },
  notDeleted: { cn: '删除失败,', mn: `${tips.deleteFail.mn}! ` },
  lost: { cn: '遗失', mn: pasture.lost.mn },
  wasLost: { cn: '已遗失', mn: pasture.wasLost.mn },
  askLost: { cn: '确定要设置该牲畜为遗失状态吗', mn: pasture.askSetLost.mn },
  setLost: { cn: '设置成功!', mn: tips.editOk.mn },
  notLost: { cn: '设置失败,', mn: `${tips.editFail.mn}! ` },
}

/** Why an animal cannot be put on sale, or deleted, by its state. */
export const refusals = {
  sell: { 1: pasture.dontShelvesHasOrder, 2: pasture.dontShelvesUnknown, 3: pasture.dontShelvesLost },
  delete: { 1: pasture.dontDelHasOrder, 4: pasture.dontDelAlreadyShelves },
  unknown: pasture.dontDelStateUnknown,
} as Record<'sell' | 'delete', Partial<Record<number, Bilingual>>> & { unknown: Bilingual }
