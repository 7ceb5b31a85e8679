import { label } from './fill'
import { pasture } from './pasture'

/** What is told of an animal on sale. */
export const animalFacts = {
  code: label('编号', pasture.code),
  weight: label('当前体重', pasture.currentWeight),
  species: { cn: '畜种：', mn: 'ᠮᠠᠯ ᠤᠨ ᠲᠥᠷᠥᠯ᠄' },
  unitPrice: label('单价', pasture.unitPrice),
  variety: label('品种', pasture.variety),
  price: label('当前价格', pasture.currentPrice),
  age: { cn: '畜龄：', mn: 'ᠨᠠᠰᠤ᠄' },
  sex: label('性别', pasture.gender),
  deposit: label('订金', pasture.frontAmount),
  rate: label('档案', pasture.grade),
  sale: label('预出栏时间', pasture['pre-ColumnTime']),
  aDay: { cn: '次/日', mn: ' ᠤᠳᠠᠭ᠎ᠠ/ᠡᠳᠦᠷ' },
}
