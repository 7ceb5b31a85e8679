import type { Call } from '../call'
import { range, wholeDay } from '../common/range'
import { dayOf } from '../common/time'
import { pastureAtWork } from '../pastures/rights'
import type { Animal, Herd } from './registry'

const noAnimal = (call: Call) => call.missing('牲畜不存在', 'ᠲᠤᠰ ᠮᠠᠯ ᠦᠭᠡᠢ')

export function animalOf(call: Call, id: number): Animal {
  const animal = call.world.registry.animal(id)
  if (!animal) throw noAnimal(call)
  return animal
}

/** An animal of a pasture where the caller works. */
export function animalAtWork(call: Call, id: number): Animal {
  const animal = animalOf(call, id)
  pastureAtWork(call, animal.ranchId)
  return animal
}

/** All animals that a request names, or a refusal before anything is changed. */
export function animalsAtWork(call: Call, field = 'livestockIdListStr'): Animal[] {
  const animals = call.list(field).map((id) => animalOf(call, Number(id)))
  for (const ranchId of new Set(animals.map((one) => one.ranchId))) pastureAtWork(call, ranchId)
  return animals
}

export function herdAtWork(call: Call, id: number): Herd {
  const herd = call.world.registry.herd(id)
  if (!herd) throw call.missing('畜群不存在', 'ᠲᠤᠰ ᠰᠦᠷᠦᠭ ᠦᠭᠡᠢ')
  pastureAtWork(call, herd.ranchId)
  return herd
}

/** Those that were delivered or lost are no longer in the pasture. */
export const isThere = ({ status }: Animal) => status !== 2 && status !== 3

/** Which states each list holds. */
export const views = {
  plain: isThere,
  has: isThere,
  all: () => true,
  noton: ({ status }: Animal) => status === 0,
}
export type View = keyof typeof views

/** The animals of a pasture that a list's query asks for, each with its membership row. */
export function search(call: Call, ranchId: number, view: View, herd?: Herd) {
  const { animals, herds } = call.world.registry.of(ranchId)
  const [type, variety, sex] = [call.number('livestockTypeId'), call.number('livestockVarietyId'), call.number('sexId')]
  const excluded = herds.get(call.number('excludeGroupId') ?? 0)
  const words = call.text('name').trim().toLowerCase()
  const born = range(call, 'birthdayLower', 'birthdayTop', dayOf, wholeDay)
  const weighs = range(call, 'weightLower', 'weightTop')
  const rate = range(call, 'dataRateLower', 'dataRateTop')

  const rows = call.world.registry.rowsIn(ranchId)
  const candidates = herd ? [...herd.rows.keys()].flatMap((id) => animals.get(id) ?? []) : [...animals.values()]
  return candidates
    .filter(
      (one) =>
        views[view](one) &&
        (!type || one.livestockTypeId === type) &&
        (!variety || one.livestockVarietyId === variety) &&
        (!sex || one.sexId === sex) &&
        !excluded?.rows.has(one.id) &&
        (!call.has('unGroup') || !rows.has(one.id)) &&
        (!words || [one.name, one.code, one.earTagCode].some((text) => text.toLowerCase().includes(words))) &&
        born(one.birthday) &&
        weighs(one.weight) &&
        rate(one.dataRate),
    )
    .map((one) => ({ ...one, livestockLivestockGroupId: (herd?.rows ?? rows).get(one.id) ?? 0 }))
}
