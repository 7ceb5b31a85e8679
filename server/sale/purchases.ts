/*
 * Makes up the posts in which buying points ask for animals, lets clients search and read them,
 * and turns animals that a pasture supplies into an order. A post's stored remainingQty stays as
 * it was made; what it still lacks is worked out anew for a request, by taking off what the
 * world's orders have supplied. So a new or cancelled order shows in the posts without a change to
 * them. Supplying checks the pasture, the post, the animals and the quantity in turn, and adds the
 * order last.
 */
import { missing, pageOf } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import { Chance } from '../common/chance'
import { range, wholeDay } from '../common/range'
import { day, dayAt, dayOf } from '../common/time'
import type { Files } from '../files/files'
import { prices } from '../livestock/prices'
import type { Animal } from '../livestock/registry'
import type { Species } from '../livestock/species'
import { pastureAtWork } from '../pastures/rights'
import type { World } from '../world'
import { animalsToSell } from './animals'
import type { BuyingPoint } from './buyingPoints'

/** What a buying point wants to buy. */
export interface Purchase {
  id: number
  title: string
  coverId: number
  /** File id of a clip, 0 = none */
  voiceId: number
  /**
   * The species. An animal of another one is refused when a pasture supplies it.
   */
  livestockTypeId: number
  /** 0: any */
  livestockVarietyId: number
  /**
   * Id of the buying point that made the post; an order for the post takes it over.
   */
  songgeId: number
  /** An item of the dictionary `livestock_sex`; any without */
  sexId?: number
  /** In years; any without */
  age?: number
  qty: number
  /** What it lacked before the orders that this world knows, see `lackOf` */
  remainingQty: number
  /** Yuan a head */
  unitDeposit: number
  /** Yuan a kg */
  unitPrice: number
  /**
   * In milliseconds. Its day becomes the columnTime of the animals in an order.
   */
  pickUpTime: number
  remarks?: string
  /** Life records a day that the animals should have */
  dataCount: number
  views: number
  /**
   * Posts with 0 are left out of the search, but can still be read by their id.
   */
  isPut: 0 | 1
  createUid: number
  createTime: number
}

/**
 * The species id less one picks the photo, as it picks the price from `prices`, so the order here
 * has to follow the ids.
 */
const photos = ['cattle', 'sheep', 'goat', 'horse', 'camel']
const remarks = ['要求体格健壮，无病', '上门收购，现场称重，当天付款', '须有耳标和免疫证明，数量不足可以和邻居一起凑', undefined]

/** The first three buying points want much, the others a little. */
const pointFor = (at: number, points: BuyingPoint[]) => points[at < 12 ? Math.floor(at / 4) : 3 + (at % (points.length - 3))]!

export function makePurchases(nextId: () => number, points: BuyingPoint[], species: Species[], files: Files): Purchase[] {
  const chance = new Chance(3)
  return Array.from({ length: 60 }, (_, at) => {
    // Posts 0 to 11 go to the points at 0, 1 and 2, four in a row. With five points, post 13 goes
    // to 3 + 13 % 2 = 4. There have to be more than three points, or this finds none.
    const point = pointFor(at, points)
    // The first twelve posts run through the first four species, so the first three points want
    // one post of each. This needs at least four species.
    const kind = species[at < 12 ? at % 4 : chance.between(0, species.length - 1)]!
    // Without a variety the title falls back to the name of the species, and livestockVarietyId
    // becomes 0.
    const variety = chance.percent(60) ? chance.pick(kind.livestockVarietyEntitys) : undefined
    const qty = chance.between(2, 30) * 10
    return {
      id: nextId(),
      title: `收购${variety?.name ?? kind.name}`,
      coverId: chance.percent(80) ? files.picture(`photos/${photos[kind.id - 1]}-${chance.between(1, 3)}.webp`) : 0,
      voiceId: at % 6 === 1 ? files.picture('clips/greeting.wav', 'audio') : 0,
      livestockTypeId: kind.id,
      livestockVarietyId: variety?.id ?? 0,
      songgeId: point.id,
      sexId: at % 3 === 2 ? chance.between(201, 202) : undefined,
      age: at % 4 === 3 ? chance.between(1, 6) : undefined,
      qty,
      remainingQty: at % 15 === 14 ? 0 : Math.ceil(qty * chance.next()),
      unitDeposit: chance.between(1, 5) * 50,
      unitPrice: prices[kind.id - 1]! + chance.between(-4, 8) / 2,
      pickUpTime: Date.now() + chance.between(5, 40) * day,
      remarks: remarks[at % remarks.length],
      dataCount: at % 4,
      views: chance.between(3, 400),
      isPut: 1,
      createUid: point.createUid,
      createTime: Date.now() - chance.between(1, 20) * day,
    }
  })
}

/** How many animals a post still lacks. */
const lackOf = ({ id, remainingQty }: Purchase, { orders }: World) => Math.max(0, remainingQty - orders.suppliedTo(id))

/** The published posts that a request asks for, the newest first. */
function search(call: Call) {
  // An empty text is part of every title, so it narrows nothing.
  const words = call.text('title').trim().toLowerCase()
  // A filter that is missing or 0 is dropped. One that is set has to match exactly: a search for
  // variety 21 leaves out posts that take any variety, as these hold 0.
  const wanted = (['songgeId', 'livestockTypeId', 'livestockVarietyId', 'sexId'] as const).filter((name) => call.number(name))
  // The range of remainingQty is held against what a post lacks now, because the posts are copied
  // with that number before they are filtered.
  const numbers = (['qty', 'remainingQty', 'unitPrice', 'unitDeposit', 'age', 'dataCount'] as const).map((name) => {
    const fits = range(call, `${name}Lower`, `${name}Top`)
    return (one: Purchase) => fits(one[name])
  })
  const made = range(call, 'createTimeLower', 'createTimeTop', dayOf, wholeDay)
  return call.world.purchases
    .map((one) => ({ ...one, remainingQty: lackOf(one, call.world) }))
    .filter(
      (one) =>
        one.isPut &&
        one.title.toLowerCase().includes(words) &&
        wanted.every((name) => one[name] === call.number(name)) &&
        numbers.every((fits) => fits(one)) &&
        made(dayAt(one.createTime)),
    )
    .sort((one, other) => other.createTime - one.createTime)
}

export const purchases: Area = {
  main(routes, world) {
    routes.get('purchase/purchase/', (call) => {
      const found = search(call)
      // A buying point's posts come as a whole.
      return call.has('page') ? pageOf(found, call) : { list: found, totalCount: found.length }
    })
    // The view is counted in the world's own record before the copy is made, so the answer
    // includes this visit. The lack goes into the copy alone.
    routes.get('purchase/purchase/:id', (call) => {
      const found = world.purchases.find(({ id }) => id === call.number('id')) ?? missing('采购信息不存在')
      found.views++
      return { ...found, remainingQty: lackOf(found, world) }
    })

    routes.post('purchase/livestockorder/purchase', (call) => {
      const { id: ranchId } = pastureAtWork(call, call.needNumber('ranchId'))
      const wanted = world.purchases.find(({ id }) => id === call.number('purchaseId')) ?? missing('采购信息不存在')
      const animals = animalsToSell(call, ranchId)
      // Price, deposit and day of the order come from the post, not from the terms under which an
      // animal may be on sale.
      const { id: purchaseId, songgeId, livestockTypeId, livestockVarietyId, unitPrice, unitDeposit, pickUpTime } = wanted
      const fits = (one: Animal) =>
        one.livestockTypeId === livestockTypeId && (!livestockVarietyId || one.livestockVarietyId === livestockVarietyId)
      if (!animals.every(fits)) throw call.refusal('牲畜品种不符', 'ᠡᠭᠦᠯᠳᠡᠷ ᠲᠠᠭᠠᠷᠠᠬᠤ ᠦᠭᠡᠢ')
      // Earlier orders count here: a post with remainingQty 10 and 7 animals supplied lacks 3, so
      // a fourth is one too many.
      if (animals.length > lackOf(wanted, world)) throw call.refusal('牲畜数量过多', 'ᠮᠠᠯ ᠬᠡᠲᠦ ᠣᠯᠠᠨ ᠪᠠᠢᠨ᠎ᠠ')
      world.orders.add(
        { ranchId, songgeId, orderType: 1, purchaseId },
        animals.map((animal) => ({ animal, unitPrice, unitDeposit, columnTime: dayAt(pickUpTime) })),
      )
    })
  },
}
