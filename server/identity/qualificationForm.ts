/*
 * Turns one fixed table of questions into the form of any qualification, given its number. The
 * table holds only the type, the two names and the exceptions; id, order, required flag and hint
 * follow from a row's place and contents, so the same number gives the same form again.
 */
import type { Option } from '../posts/categoryForms'

interface QualificationProperty {
  id: number
  type: 'text' | 'number' | 'idnumber' | 'radio' | 'select' | 'image'
  nameCn: string
  nameMn: string
  descriptionCn: string
  sort: number
  isRequired: 0 | 1
  options: Option[]
}

type Row = [type: QualificationProperty['type'], nameCn: string, nameMn: string, more?: { optional?: true; options?: [string, string][] }]

/** What every qualification asks: its certificate, and who holds it. */
const rows: Row[] = [
  ['text', '姓名', 'ᠣᠪᠣᠭ ᠨᠡᠷ᠎ᠡ'],
  ['idnumber', '身份证号', 'ᠪᠡᠶ᠎ᠡ ᠶᠢᠨ ᠦᠨᠡᠮᠯᠡᠬᠦ ᠶᠢᠨ ᠨᠣᠮᠧᠷ'],
  [
    'radio',
    '认证类型',
    'ᠭᠡᠷᠡᠴᠢᠯᠡᠯᠲᠡ ᠶᠢᠨ ᠲᠥᠷᠥᠯ',
    {
      options: [
        ['个人', 'ᠬᠤᠪᠢ ᠬᠥᠮᠦᠨ'],
        ['企业', 'ᠠᠵᠤ ᠠᠬᠤᠢᠯᠠᠯ'],
      ],
    },
  ],
  [
    'select',
    '证件类型',
    'ᠦᠨᠡᠮᠯᠡᠬᠦ ᠪᠢᠴᠢᠭ ᠦᠨ ᠲᠥᠷᠥᠯ',
    {
      options: [
        ['执照', 'ᠦᠨᠡᠮᠯᠡᠬᠦ'],
        ['证明', 'ᠭᠡᠷᠡᠴᠢᠯᠡᠬᠦ ᠪᠢᠴᠢᠭ'],
        ['其他', 'ᠪᠤᠰᠤᠳ'],
      ],
    },
  ],
  ['text', '证件编号', 'ᠦᠨᠡᠮᠯᠡᠬᠦ ᠪᠢᠴᠢᠭ ᠦᠨ ᠳ᠋ᠤᠭᠠᠷ'],
  ['number', '年龄', 'ᠨᠠᠰᠤ', { optional: true }],
  ['image', '证件照片', 'ᠦᠨᠡᠮᠯᠡᠬᠦ ᠪᠢᠴᠢᠭ ᠦᠨ ᠭᠡᠷᠡᠯ ᠵᠢᠷᠤᠭ'],
  ['text', '备注', 'ᠲᠡᠮᠳᠡᠭᠯᠡᠯ', { optional: true }],
]

/** The form of a qualification. Its fields carry the ids <qualification>01 and on. */
export const formOf = (professionId: number): QualificationProperty[] =>
  rows.map(([type, nameCn, nameMn, { optional, options = [] } = {}], i) => {
    // Two digits are left for the field and one for the option: qualification 3 has the fields 301
    // to 308, and the second choice of field 303 is 3032. Answers are kept under these ids, so
    // moving a row would hand old answers to another question.
    const id = professionId * 100 + i + 1
    return {
      id,
      type,
      nameCn,
      nameMn,
      descriptionCn: `请输入${nameCn}`,
      sort: i + 1,
      isRequired: optional ? 0 : 1,
      options: options.map(([value, valueMn], j) => ({ id: id * 10 + j + 1, value, valueMn })),
    }
  })
