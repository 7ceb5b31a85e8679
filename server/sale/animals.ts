/*
 * Puts animals on sale, searches those on sale and takes them off again. The terms of each animal,
 * its price, deposit and day of leaving, live in world.offers, while world.sales says which types
 * a pasture sells. The search starts from the animals under one sale, narrows them by the request
 * and reshapes a page of them through found(). Both changing routes check the whole request before
 * they touch the offers, so a refused request changes nothing.
 */
import { pageOf } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import { range, wholeDay } from '../common/range'
import { dayAt, dayOf } from '../common/time'
import { animalsAtWork } from '../livestock/find'
import type { Animal } from '../livestock/registry'
import { pastureAtWork } from '../pastures/rights'
import type { World } from '../world'
import { saleOf, soldUnder } from './sales'

/** The animals that a request names, all of this pasture, in stock and weighed: only such can be sold. */
export function animalsToSell(call: Call, ranchId: number): Animal[] {
  // An empty choice is refused on its own, because the check below would find nothing wrong with
  // it.
  const animals = animalsAtWork(call, 'livestockIdList')
  if (!animals.length) throw call.refusal('请选择牲畜', 'ᠮᠠᠯ ᠰᠣᠩᠭᠣᠭᠠᠷᠠᠢ')
  // One unfit animal refuses the whole request, and the message names the first by its code. A
  // weight of 0 counts as not weighed.
  const refused = animals.find((one) => one.ranchId !== ranchId || one.status !== 0 || !one.weight)
  if (refused) throw call.refusal(`牲畜${refused.code}不能出售`, `${refused.code} ᠮᠠᠯ ᠢ ᠬᠤᠳᠠᠯᠳᠤᠵᠤ ᠪᠣᠯᠬᠤ ᠦᠭᠡᠢ`)
  return animals
}

/**
 * The day is that of UTC, whatever the time zone of the server.
 */
const dayText = (time: number) => new Date(time).toISOString().slice(0, 10)

/** An animal on sale as the search tells of it */
function found(animal: Animal, { offers }: World) {
  // Needs an animal that has an offer, which those from search() do.
  const { unitPrice, unitDeposit, columnTime } = offers.of(animal)
  // The entry has an id of its own, apart from the animal's: animal 12 is listed as 120 with
  // child_livestock_id 12.
  return {
    id: animal.id * 10,
    child_livestock_id: animal.id,
    child_livestock_code: animal.code,
    child_livestock_weight: animal.weight,
    child_livestock_variety_id: animal.livestockVarietyId,
    child_livestock_sex_id: animal.sexId,
    child_livestock_birthday: animal.birthday && dayText(animal.birthday),
    child_livestock_data_rate: animal.dataRate,
    child_unit_price: unitPrice,
    child_unit_deposit: unitDeposit,
    child_column_time: `${dayText(columnTime)}T00:00:00.000Z`,
  }
}

/** The animals on sale that a request asks for; those that were put on sale last come first. */
function search(call: Call) {
  const { offers } = call.world
  const words = call.text('keyword').trim().toLowerCase()
  // For variety and sex, 0 means the same as leaving them out. isPut is different: 0 asks for
  // animals whose day is still to come, so only undefined switches that filter off.
  const [variety, sex, isPut] = [call.number('livestockVarietyId'), call.number('sexId'), call.number('isPut')]
  // Each range() gives a test that the filter below applies to one value of the animal.
  const born = range(call, 'minBirthday', 'maxBirthday', dayOf, wholeDay)
  const weighs = range(call, 'minWeight', 'maxWeight')
  const rate = range(call, 'minDataRate', 'maxDataRate')
  // The conditions must all hold, but the keyword may be in the name, the code or the ear tag, in
  // upper or lower case. The sort takes the time of going on sale from the offers, not from the
  // animals.
  return soldUnder(saleOf(call, call.needNumber('saleId')), call.world)
    .filter(
      (one) =>
        (!variety || one.livestockVarietyId === variety) &&
        (!sex || one.sexId === sex) &&
        // Whether its day to leave the pasture has come
        (isPut === undefined || Number(offers.of(one).columnTime <= dayAt(Date.now())) === isPut) &&
        [one.name, one.code, one.earTagCode].some((text) => text.toLowerCase().includes(words)) &&
        born(one.birthday) &&
        weighs(one.weight) &&
        rate(one.dataRate),
    )
    .sort((one, other) => offers.of(other).since - offers.of(one).since)
}

/** Animals go on sale, are found there, and are taken off again. */
export const animalsOnSale: Area = {
  main(routes, world) {
    routes.get('search/salelivestock', (call) => pageOf(search(call), call, (one) => found(one, world)))
    routes.post('purchase/salelivestock', (call) => {
      // From here on the id of the pasture that was found is used, for the sale as well as for the
      // animals.
      const { id } = pastureAtWork(call, call.needNumber('ranchId'))
      const type = call.needNumber('livestockSoldType')
      const terms = {
        unitPrice: call.needNumber('unitPrice'),
        unitDeposit: call.needNumber('unitDeposit'),
        columnTime: dayOf(call.need('columnTime')),
      }
      // The pasture must already have a sale for this type; this route does not open one.
      const isOpen = world.sales.some(({ ranchId, livestockSoldType }) => ranchId === id && livestockSoldType === type)
      // The comparison is negated so that NaN is refused too, which "<= 0" would let through. A
      // day that cannot be read is caught by the test for a finite time.
      if (!isOpen || !(terms.unitPrice > 0) || !(terms.unitDeposit > 0) || !Number.isFinite(terms.columnTime)) {
        throw call.refusal('请填写完整', 'ᠪᠦᠷᠢᠨ ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ')
      }
      world.offers.put(animalsToSell(call, id), terms)
    })
    routes.post('purchase/salelivestock/off/sale', (call) => {
      const animals = animalsAtWork(call, 'livestockIdList')
      // Status 1 means that an order exists. One such animal keeps the whole request from being
      // carried out.
      if (animals.some(({ status }) => status === 1)) {
        throw call.refusal('该牲畜已有订单，不能下架', 'ᠲᠤᠰ ᠮᠠᠯ ᠨᠢᠭᠡᠨᠲᠡ ᠵᠠᠬᠢᠶᠠᠯᠭ᠎ᠠ ᠲᠠᠢ᠂ ᠬᠤᠳᠠᠯᠳᠤᠭᠠᠨ ᠠᠴᠠ ᠪᠠᠭᠤᠯᠭᠠᠵᠤ ᠪᠣᠯᠬᠤ ᠦᠭᠡᠢ')
      }
      world.offers.takeBack(animals)
    })
  },
}
