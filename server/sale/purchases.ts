import type { Area } from '../area'
import { pageOf, missing } from '../answer'
import { Chance } from '../common/chance'
import type { Files } from '../files/files'
import type { Species } from '../livestock/species'
import type { BuyingPoint } from './buyingPoints'

/** What a buying point wants to buy. */
export interface Purchase {
  id: number
  title: string
  coverId: number
  voiceId: number
  livestockTypeId: number
  /** 0: any */
  livestockVarietyId: number
  songgeId: number
  qty: number
  remainingQty: number
  /** Yuan a head */
  unitDeposit: number
  /** Yuan a kg */
  unitPrice: number
  pickUpTime: number
  remarks: string
  views: number
  isPut: 0 | 1
  createUid: number
  createTime: number
}

const day = 86400000
/** A usual price a kg of each species, from cattle to camels */
const prices = [32, 34, 30, 28, 26]

export function makePurchases(nextId: () => number, points: BuyingPoint[], species: Species[], files: Files): Purchase[] {
  const chance = new Chance(17)
  return points.flatMap((point) =>
    species.slice(0, 4).map((kind, at) => {
      const variety = chance.percent(60) ? chance.pick(kind.livestockVarietyEntitys) : undefined
      const qty = chance.between(2, 30) * 10
      const picture = ['cattle', 'sheep', 'goat', 'horse'][at]!
      return {
        id: nextId(),
        title: `收购${variety?.name ?? kind.name}`,
        coverId: chance.percent(80) ? files.picture(`photos/${picture}-${chance.between(1, 3)}.webp`) : 0,
        voiceId: 0,
        livestockTypeId: kind.id,
        livestockVarietyId: variety?.id ?? 0,
        songgeId: point.id,
        qty,
        remainingQty: Math.round(qty * chance.next()),
        unitDeposit: chance.between(1, 5) * 50,
        unitPrice: prices[at]! + chance.between(-2, 4),
        pickUpTime: Date.now() + chance.between(5, 40) * day,
        remarks: '',
        views: chance.between(3, 400),
        isPut: 1 as const,
        createUid: point.createUid,
        createTime: Date.now() - chance.between(1, 20) * day,
      }
    }),
  )
}

export const purchases: Area = {
  main(routes, world) {
    routes.get('purchase/purchase', (call) => {
      const songgeId = call.number('songgeId')
      const found = world.purchases.filter((one) => one.isPut && (!songgeId || one.songgeId === songgeId))
      // A buying point's posts come as a whole.
      return call.has('page') ? pageOf(found, call) : { list: found, totalCount: found.length }
    })
    routes.get('purchase/purchase/:id', (call) => world.purchases.find(({ id }) => id === call.number('id')) ?? missing('采购信息不存在'))
  },
}
