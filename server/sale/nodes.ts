import type { Files } from '../files/files'
import type { People } from '../people/people'

/** A buying point of the purchasing platform; its manager talks to the herders in the chat. */
export interface PlatformNode {
  id: number
  name: string
  /** File id */
  icon: number
  introduction: string
  phone: string
  address: string
  createUid: number
  score: number
}

const rows = [
  { id: 19, name: '锡林浩特收购点', introduction: '收购羊和牛，上门称重', address: '锡林浩特市', score: 4.8 },
  { id: 20, name: '西乌旗收购点', introduction: '收购羔羊和成羊', address: '西乌珠穆沁旗巴拉嘎尔高勒镇', score: 4.5 },
  { id: 21, name: '通辽收购点', introduction: '收购肉牛', address: '通辽市科尔沁区', score: 4.6 },
]

/** The managers are the last people of the world, one for each node. */
export function makeNodes(people: People, files: Files): PlatformNode[] {
  const managers = people.list.slice(-rows.length)
  return rows.map((row, i) => {
    const { id, mobile } = managers[i]!
    return { ...row, icon: files.picture(`nodes/${row.id}.svg`), phone: mobile, createUid: id }
  })
}
