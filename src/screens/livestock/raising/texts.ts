/*
 * Holds the wording for raising livestock: herds, their animals, weights, photographs and
 * archives. Most of the Mongolian is written out here, so a change in the dictionaries does not
 * reach it.
 */
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'

/**
 * `title`, `addNew`, `addFromHerds` and `save` are whole dictionary entries, so their Chinese
 * comes from there too and changes wherever else they are used.
 */
export const texts = {
  title: pasture.myLivestocks,
  addHerd: { cn: '添加牲畜群', mn: 'ᠰᠦᠷᠦᠭ ᠨᠡᠮᠡᠬᠦ' },
  updateArchive: { cn: '更新养殖档案', mn: 'ᠲᠡᠵᠢᠭᠡᠯᠲᠡ ᠶᠢᠨ ᠡᠪᠬᠡᠮᠡᠯ ᠢ ᠰᠢᠨᠡᠳᠬᠡᠬᠦ' },

  moveOut: { cn: '移出牲畜', mn: 'ᠰᠦᠷᠦᠭ ᠡᠴᠡ ᠭᠠᠷᠭᠠᠬᠤ' },
  herdPhoto: { cn: '拍摄群照片', mn: 'ᠰᠦᠷᠦᠭ ᠮᠠᠯ ᠤᠨ ᠵᠢᠷᠤᠭ ᠠᠪᠬᠤ' },
  weighHerd: { cn: '更新群体重', mn: 'ᠰᠦᠷᠦᠭ ᠮᠠᠯ ᠤᠨ ᠬᠦᠨᠳᠦ ᠶᠢ ᠰᠢᠨᠡᠳᠬᠡᠬᠦ' },
  changeMany: { cn: '批量修改', mn: 'ᠬᠠᠮᠲᠤ ᠪᠠᠷ ᠵᠠᠰᠠᠬᠤ' },
  deleteMany: { cn: '批量删除', mn: 'ᠬᠠᠮᠲᠤ ᠪᠠᠷ ᠬᠠᠰᠤᠬᠤ' },
  renameHerd: { cn: '改群名', mn: 'ᠰᠦᠷᠦᠭ ᠦᠨ ᠨᠡᠷ᠎ᠡ ᠵᠠᠰᠠᠬᠤ' },
  disband: { cn: '解散群', mn: 'ᠰᠦᠷᠦᠭ ᠢ ᠲᠠᠷᠠᠭᠠᠬᠤ' },

  addNew: pasture.addNew,
  addFromHerds: pasture.addExitingCount,

  animalName: { cn: '牲畜名字', mn: 'ᠮᠠᠯ ᠤᠨ ᠨᠡᠷ᠎ᠡ' },
  photo: { cn: '牲畜照片', mn: 'ᠮᠠᠯ ᠤᠨ ᠭᠡᠷᠡᠯ ᠵᠢᠷᠤᠭ' },
  variety: { cn: '牲畜品种', mn: 'ᠮᠠᠯ ᠤᠨ ᠡᠭᠦᠯᠳᠡᠷ' },
  tagNumber: { cn: '耳标号', mn: 'ᠴᠢᠬᠢᠨ ᠦ ᠲᠡᠮᠳᠡᠭ ᠦᠨ ᠳ᠋ᠤᠭᠠᠷ' },
  tagCode: { cn: '耳标码', mn: 'ᠴᠢᠬᠢᠨ ᠦ ᠲᠡᠮᠳᠡᠭ ᠦᠨ ᠺᠣᠳ᠋' },
  save: words.save,
  updateWeight: { cn: '更新体重', mn: 'ᠬᠦᠨᠳᠦ ᠶᠢ ᠰᠢᠨᠡᠳᠬᠡᠬᠦ' },
  weightHolder: { cn: '请输入体重', mn: 'ᠬᠦᠨᠳᠦ ᠣᠷᠣᠭᠤᠯᠤᠭᠠᠷᠠᠢ' },
  archive: { cn: '查看养殖档案', mn: 'ᠲᠡᠵᠢᠭᠡᠯᠲᠡ ᠶᠢᠨ ᠡᠪᠬᠡᠮᠡᠯ ᠦᠵᠡᠬᠦ' },
}
