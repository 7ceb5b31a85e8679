/*
 * Holds the wording for one animal's records, its weights and herd photos, mixing whole dictionary
 * pairs with Chinese written here beside Mongolian. Where the Chinese label ends in a colon,
 * `birth` and `rate` add the Mongolian one to the dictionary's word. In `growth` the two places
 * must keep their order: with 2 for `%1` and 35 for `%2` it reads 平均日增长2%,今日大概35KG, the second
 * percent sign being plain text.
 */
import { pasture } from '@/common/texts/pasture'
import { lastWeighing } from '@/model/livestock/weighing'

/**
 * A missing key whose `mn` is read below throws on import; a missing pair taken whole only becomes
 * undefined.
 */
const { livestock, tips } = pasture

/** What was recorded about one animal, its weights, and the photos of herds. */
export const texts = {
  animal: { cn: '牲畜档案', mn: 'ᠮᠠᠯ ᠤᠨ ᠡᠪᠬᠡᠮᠡᠯ' },
  variety: { cn: '品种：', mn: livestock.breedId.mn },
  sex: { cn: '性别：', mn: livestock.sex.mn },
  birth: { cn: '出生日期：', mn: `${livestock.birth.mn}᠄` },
  weight: { cn: '当前体重：', mn: livestock.weight.mn },
  age: livestock.age,
  rate: { cn: '档案率：', mn: `${pasture.grade.mn}᠄` },
  aDay: { cn: '%1次/日', mn: '%1 ᠤᠳᠠᠭ᠎ᠠ/ᠡᠳᠦᠷ' },
  notSet: { cn: '暂未设置', mn: 'ᠣᠷᠣᠭᠤᠯᠭ᠎ᠠ ᠦᠭᠡᠢ' },
  noBirthday: pasture.noEntry,
  times: { cn: '%1次', mn: '%1 ᠤᠳᠠᠭ᠎ᠠ' },

  record: pasture.recordWeight,
  save: { cn: '保存', mn: pasture.submit.mn },
  askSubmit: tips.confirmSubmit,
  saved: { cn: '保存成功!', mn: tips.editOk.mn },
  notSaved: { cn: '保存失败,', mn: `${tips.editFail.mn}！ ` },
  unsent: { cn: '这个体重还没有发送', mn: 'ᠡᠨᠡ ᠬᠦᠨᠳᠦ ᠶᠢ ᠢᠯᠡᠭᠡᠭᠡ ᠦᠭᠡᠢ' },
  weightFirst: pasture.withoutWeight,
  holder: pasture.inputHolder,
  weightHolder: { cn: '请输入大于0的体重', mn: '0 ᠡᠴᠡ ᠶᠡᠬᠡ ᠬᠦᠨᠳᠦ ᠣᠷᠣᠭᠤᠯᠤᠭᠠᠷᠠᠢ' },
  current: pasture.currentWeight,
  last: lastWeighing,
  growth: { cn: '平均日增长%1%,今日大概%2KG', mn: 'ᠡᠳᠦᠷ ᠦᠨ ᠳᠤᠮᠳᠠᠵᠢ ᠨᠡᠮᠡᠯᠲᠡ %1%᠂ ᠥᠨᠥᠳᠦᠷ %2 KG ᠣᠷᠴᠢᠮ' },
  calculator: { cn: '计算器', mn: 'ᠪᠣᠳᠣᠭᠤᠷ' },
  toRate: { cn: '计算增率', mn: 'ᠨᠡᠮᠡᠯᠲᠡ ᠪᠣᠳᠣᠬᠤ' },
  toWeight: { cn: '计算体重', mn: 'ᠬᠦᠨᠳᠦ ᠪᠣᠳᠣᠬᠤ' },

  photos: { cn: '采集照片', mn: pasture.takePhotoSingle.mn },
  wholeHerd: { cn: '群体拍照', mn: pasture.takePhotoGroup.mn },
  oneByOne: pasture.takePhotoSingle,
  uploaded: { cn: '上传成功!', mn: tips.uploadOk.mn },
  notUploaded: { cn: '上传失败,', mn: `${tips.uploadFail.mn}！ ` },
}
