/*
 * Holds the wording for a selection of animals, in Chinese and Mongolian. Some entries are whole
 * pairs of the pasture dictionary, others set their own Chinese beside Mongolian from it. Failure
 * texts such as `notAdded` end open, with a comma or a space, and `%1` in `kilograms` marks the
 * place of the number.
 */
import { herdsman } from '@/common/texts/herdsman'
import { pasture } from '@/common/texts/pasture'

/**
 * These are the dictionary's own objects, so a change there shows here.
 */
const { livestock, tips } = pasture

/** Animals that were chosen for an archive, or to be offered to a buyer. */
export const texts = {
  title: { cn: '选择的牲畜', mn: pasture.selectedAnimals.mn },
  add: pasture.selectLivestock,
  remove: pasture.delete,
  submit: pasture.submit,
  submitted: { cn: '提交成功!', mn: herdsman.tips.submitOk.mn },
  notSubmitted: { cn: '提交失败,', mn: '' },
  added: tips.addOk,
  notAdded: { cn: '添加失败,', mn: `${tips.addFail.mn}！ ` },

  noneChosen: pasture.noSelectLivestock,
  tooMany: pasture.livestockTooMany,
  askSupply: { cn: '确认要提交吗', mn: herdsman.tips.confirmSubmit.mn },
  supplied: { cn: '供货成功!', mn: tips.supplyOk.mn },
  notSupplied: { cn: '供货失败,', mn: '' },

  species: { cn: '畜种：', mn: livestock.typeId.mn },
  variety: { cn: '品种：', mn: livestock.breedId.mn },
  age: { cn: '岁数：', mn: livestock.age.mn },
  sex: { cn: '性别：', mn: livestock.sex.mn },
  rate: { cn: '档案：', mn: livestock.archivesRate.mn },
  weight: { cn: '当前体重：', mn: livestock.weight.mn },
  kilograms: { cn: '%1公斤', mn: '%1 ᠺᠢᠯᠣᠭᠷᠠᠮ' },
  price: { cn: '当前价格：', mn: livestock.price.mn },
}
