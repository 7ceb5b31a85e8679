/**
 * Keeps the fixed choice lists, each label in Chinese and Mongolian, as short rows under a code,
 * and unfolds them into items with named fields. The lists are flat: `children` is there in each
 * item but starts empty.
 */
export interface DictionaryItem {
  id: number
  label: string
  labelMn: string
  children: DictionaryItem[]
}

type Row = [id: number, label: string, labelMn: string]

/**
 * Other code compares with these ids, as the chat's livestock card does with 201, so a changed id
 * has to be changed there too.
 */
const rows: Record<string, Row[]> = {
  livestock_sex: [
    [201, '公', 'ᠡᠷ᠎ᠡ'],
    [202, '母', 'ᠡᠮ᠎ᠡ'],
  ],
  ranch_refuse_reason: [
    [211, '牲畜生病', 'ᠮᠠᠯ ᠡᠪᠡᠳᠴᠢᠯᠡᠭᠰᠡᠨ'],
    [212, '牲畜死亡', 'ᠮᠠᠯ ᠦᠬᠦᠭᠰᠡᠨ'],
    [213, '价格不合适', 'ᠦᠨ᠎ᠡ ᠲᠠᠭᠠᠷᠠᠬᠤ ᠦᠭᠡᠢ'],
    [214, '其他', 'ᠪᠤᠰᠤᠳ'],
  ],
  songge_refuse_reason: [
    [221, '体重不符', 'ᠪᠡᠶ᠎ᠡ ᠶᠢᠨ ᠬᠦᠨᠳᠦ ᠲᠠᠭᠠᠷᠠᠬᠤ ᠦᠭᠡᠢ'],
    [222, '牲畜生病', 'ᠮᠠᠯ ᠡᠪᠡᠳᠴᠢᠯᠡᠭᠰᠡᠨ'],
    [223, '品种不符', 'ᠡᠭᠦᠯᠳᠡᠷ ᠲᠠᠭᠠᠷᠠᠬᠤ ᠦᠭᠡᠢ'],
    [224, '其他', 'ᠪᠤᠰᠤᠳ'],
  ],
  company_type: [
    [231, '有限责任公司', 'ᠬᠢᠵᠠᠭᠠᠷᠲᠤ ᠬᠠᠷᠢᠭᠤᠴᠠᠯᠭᠠᠲᠤ ᠺᠣᠮᠫᠠᠨᠢ'],
    [232, '股份有限公司', 'ᠬᠤᠪᠢ ᠶᠢᠨ ᠬᠢᠵᠠᠭᠠᠷᠲᠤ ᠺᠣᠮᠫᠠᠨᠢ'],
    [233, '农牧民专业合作社', 'ᠲᠠᠷᠢᠶᠠᠴᠢᠨ ᠮᠠᠯᠴᠢᠨ ᠤ ᠬᠣᠷᠰᠢᠶ᠎ᠠ'],
    [234, '个体工商户', 'ᠬᠤᠪᠢ ᠶᠢᠨ ᠠᠵᠤ ᠠᠬᠤᠢᠯᠠᠯ'],
  ],
  case: [
    [241, '牲畜丢失', 'ᠮᠠᠯ ᠭᠡᠭᠡᠭᠳᠡᠭᠰᠡᠨ'],
    [242, '牲畜被盗', 'ᠮᠠᠯ ᠬᠤᠯᠠᠭᠠᠢᠯᠠᠭᠳᠠᠭᠰᠠᠨ'],
    [243, '草场纠纷', 'ᠪᠡᠯᠴᠢᠭᠡᠷ ᠦᠨ ᠮᠠᠷᠭᠤᠭᠠᠨ'],
    [244, '其他', 'ᠪᠤᠰᠤᠳ'],
  ],
  department: [
    [251, '派出所', 'ᠴᠠᠭᠳᠠᠭ᠎ᠠ ᠶᠢᠨ ᠭᠠᠵᠠᠷ'],
    [252, '嘎查村委员会', 'ᠭᠠᠴᠠᠭ᠎ᠠ ᠲᠣᠰᠬᠣᠨ ᠤ ᠵᠥᠪᠯᠡᠯ'],
    [253, '兽医站', 'ᠮᠠᠯ ᠡᠮᠨᠡᠯᠭᠡ ᠶᠢᠨ ᠥᠷᠲᠡᠭᠡ'],
  ],
}

export type Dictionaries = Record<string, DictionaryItem[]>

/**
 * Builds new objects on each call, so a change to one result reaches neither the rows nor another
 * result.
 */
export const makeDictionaries = (): Dictionaries =>
  Object.fromEntries(
    Object.entries(rows).map(([code, items]) => [code, items.map(([id, label, labelMn]) => ({ id, label, labelMn, children: [] }))]),
  )
