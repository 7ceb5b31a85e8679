/*
 * Builds, once at load, the identities that can be applied for, each with its own set of the same
 * seven questions. The ids nest, so one number leads to the next: role 3 has identity 30, its
 * questions are 3001 to 3007, and the options of the fourth are 30041 and 30042. Applications
 * refer to these ids.
 */
import type { Option } from '../posts/categoryForms'

interface Property {
  id: number
  type: 'text' | 'textarea' | 'radio' | 'date_day' | 'region' | 'picture' | 'voice'
  nameCn: string
  nameMn: string
  isRequired: 0 | 1
  sort: number
  identityPropertyOptionEntityList: Option[]
}

/** What one can be in a role. */
export interface Identity {
  id: number
  roleId: number
  nameCn: string
  nameMn: string
  identityPropertyEntityList: Property[]
}

type Row = [type: Property['type'], nameCn: string, nameMn: string, isRequired: 0 | 1, options?: [string, string][]]

/**
 * A question's place sets its id and sort, so a row put in between renumbers those after it. The
 * Chinese names are also keys: certificates.ts finds its questions by them.
 */
const asked: Row[] = [
  ['text', '姓名', 'ᠣᠪᠣᠭ ᠨᠡᠷ᠎ᠡ', 1],
  ['text', '单位名称', 'ᠠᠩᠭᠢ ᠶᠢᠨ ᠨᠡᠷᠡᠢᠳᠦᠯ', 1],
  ['region', '单位所在地区', 'ᠠᠩᠭᠢ ᠶᠢᠨ ᠪᠠᠢᠭ᠎ᠠ ᠣᠷᠣᠨ ᠨᠤᠲᠤᠭ', 1],
  [
    'radio',
    '认证类型',
    'ᠭᠡᠷᠡᠴᠢᠯᠡᠯᠲᠡ ᠶᠢᠨ ᠲᠥᠷᠥᠯ',
    1,
    [
      ['个人', 'ᠬᠤᠪᠢ ᠬᠥᠮᠦᠨ'],
      ['企业', 'ᠠᠵᠤ ᠠᠬᠤᠢᠯᠠᠯ'],
    ],
  ],
  ['picture', '证件照片', 'ᠦᠨᠡᠮᠯᠡᠬᠦ ᠪᠢᠴᠢᠭ ᠦᠨ ᠭᠡᠷᠡᠯ ᠵᠢᠷᠤᠭ', 0],
  ['voice', '语音', 'ᠳᠠᠭᠤᠨ ᠴᠢᠮᠡᠭᠡ', 0],
  ['textarea', '备注', 'ᠲᠡᠮᠳᠡᠭᠯᠡᠯ', 0],
]

const formOf = (identityId: number): Property[] =>
  asked.map(([type, nameCn, nameMn, isRequired, options = []], at) => {
    const id = identityId * 100 + at + 1
    // There is room for ten options: an eleventh in question 3004 would get 30051, the id of the
    // first option of 3005.
    const choices = options.map(([value, valueMn], i) => ({ id: id * 10 + i + 1, value, valueMn }))
    return { id, type, nameCn, nameMn, isRequired, sort: at + 1, identityPropertyOptionEntityList: choices }
  })

const rows: [roleId: number, nameCn: string, nameMn: string][] = [
  [3, '信息管理员', 'ᠮᠡᠳᠡᠭᠡ ᠶᠢᠨ ᠬᠠᠮᠢᠶᠠᠷᠤᠭᠴᠢ'],
  [4, '案情审核人员', 'ᠬᠡᠷᠡᠭ ᠦᠨ ᠪᠠᠢᠳᠠᠯ ᠬᠢᠨᠠᠨ ᠰᠢᠯᠭᠠᠭᠴᠢ'],
  [5, '疫情审核人员', 'ᠲᠠᠬᠤᠯ ᠤᠨ ᠪᠠᠢᠳᠠᠯ ᠬᠢᠨᠠᠨ ᠰᠢᠯᠭᠠᠭᠴᠢ'],
  [6, '灾情审核人员', 'ᠭᠠᠮᠰᠢᠭ ᠤᠨ ᠪᠠᠢᠳᠠᠯ ᠬᠢᠨᠠᠨ ᠰᠢᠯᠭᠠᠭᠴᠢ'],
]

export const identities: Identity[] = rows.map(([roleId, nameCn, nameMn]) => ({
  id: roleId * 10,
  roleId,
  nameCn,
  nameMn,
  identityPropertyEntityList: formOf(roleId * 10),
}))

/** The roles that everybody is offered. */
export const offeredRoles = [
  ...identities.map(({ roleId, nameCn }) => ({ roleId, roleName: nameCn })),
  { roleId: 7, roleName: '生产帮' },
  { roleId: 8, roleName: '嘎查村管理员' },
  { roleId: 9, roleName: '牧民' },
]
