import type { Area } from '../area'
import { pageOf } from '../answer'
import type { Files } from '../files/files'
import type { People } from '../people/people'

/** A buying point of the purchasing platform; its manager talks to the herders in the chat. */
export interface BuyingPoint {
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

/** The managers are the last people of the world, one for each of them. */
export function makeBuyingPoints(people: People, files: Files): BuyingPoint[] {
  const managers = people.list.slice(-rows.length)
  return rows.map((row, i) => {
    const { id, mobile } = managers[i]!
    return { ...row, icon: files.picture(`buyingPoints/${row.id}.svg`), phone: mobile, createUid: id }
  })
}

export const buyingPoints: Area = {
  main(routes, world) {
    routes.get('songge/songge', (call) => pageOf(world.buyingPoints, call))
    routes.get('songge/songge/user', (call) => world.buyingPoints.find(({ createUid }) => createUid === call.user.id) ?? null)
    routes.get('songge/songge/:id', (call) => world.buyingPoints.find(({ id }) => id === call.number('id')))
  },
}
