/*
 * Lists, adds, changes and deletes the animals of the pastures, and gives them pictures. Requests
 * that change something first go through the find helpers or pastureAtWork, which tie them to
 * pastures where the caller works. change() and remove() then look at all the animals before they
 * touch the first, so a refusal leaves a batch as it was. Lists return copies, while changes write
 * to the registry's own objects.
 */
import { pageOf } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import { dayOf } from '../common/time'
import { pastureAtWork } from '../pastures/rights'
import { animalAtWork, animalOf, animalsAtWork, herdAtWork, search, type View } from './find'
import type { Animal } from './registry'

const badValue = (call: Call) => call.refusal('请填写完整', 'ᠪᠦᠷᠢᠨ ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ')

/** Writes the fields that a request holds to all the animals, or refuses them before it writes any. */
function change(call: Call, animals: Animal[]) {
  const { registry, dictionaries } = call.world
  const fields: Partial<Animal> = {}
  // A field that the request leaves out keeps its value; one that is there but empty is written as
  // empty.
  for (const name of ['name', 'earTagCode', 'earTagID'] as const) if (name in call.fields) fields[name] = call.text(name)
  if ('sexId' in call.fields) {
    fields.sexId = call.number('sexId')
    if (!dictionaries.livestock_sex!.some(({ id }) => id === fields.sexId)) throw badValue(call)
  }
  if (call.has('birthday')) {
    fields.birthday = dayOf(call.text('birthday'))
    if (!Number.isFinite(fields.birthday)) throw badValue(call)
  }
  if ('weight' in call.fields) {
    fields.weight = call.number('weight')
    // Put as "not above 0" so that a missing number, which turns into NaN, is refused along with 0
    // and less.
    if (!(Number(fields.weight) > 0)) throw badValue(call)
    if (animals.some(({ status }) => status === 2))
      throw call.refusal('该牲畜已出栏，不能称重', 'ᠲᠤᠰ ᠮᠠᠯ ᠨᠢᠭᠡᠨᠲᠡ ᠬᠠᠰᠢᠶᠠᠨ ᠠᠴᠠ ᠭᠠᠷᠭᠠᠭᠰᠠᠨ᠂ ᠬᠦᠨᠳᠦ ᠶᠢ ᠬᠡᠮᠵᠢᠵᠦ ᠪᠣᠯᠬᠤ ᠦᠭᠡᠢ')
  }
  const variety = 'livestockVarietyId' in call.fields ? call.needNumber('livestockVarietyId') : undefined
  // A rehearsal on copies, because setVariety writes to the animal it is given. If the variety
  // fits nineteen of twenty animals, the request is refused and none has changed. Without a
  // variety, or with 0, the step is skipped.
  if (variety && !animals.every((one) => registry.setVariety({ ...one }, variety))) throw badValue(call)
  for (const animal of animals) {
    // Called before the assignment below, so weigh() is given the animal with its former weight.
    if (fields.weight) call.world.lifeRecords.weigh(animal, fields.weight)
    Object.assign(animal, fields)
    if (variety) registry.setVariety(animal, variety)
  }
}

function remove(call: Call, animals: Animal[]) {
  // An animal held by an order (1) or on sale (4) stops the whole deletion, also for the others in
  // the batch.
  if (animals.some(({ status }) => status === 1 || status === 4)) {
    throw call.refusal('该牲畜已有订单，不能删除', 'ᠲᠤᠰ ᠮᠠᠯ ᠨᠢᠭᠡᠨᠲᠡ ᠵᠠᠬᠢᠶᠠᠯᠭ᠎ᠠ ᠲᠠᠢ᠂ ᠬᠠᠰᠤᠵᠤ ᠪᠣᠯᠬᠤ ᠦᠭᠡᠢ')
  }
  for (const animal of animals) call.world.registry.delete(animal)
}

/** The animals of the pastures. */
export const animals: Area = {
  main(routes, { registry, species, files, lifeRecords }) {
    const list = (view: View) => (call: Call) => {
      const { id } = pastureAtWork(call, call.needNumber('ranchId'))
      // A missing groupId, or 0, means the whole pasture.
      const herd = call.number('groupId') ? herdAtWork(call, call.needNumber('groupId')) : undefined
      const found = search(call, id, view, herd)
      // Without a limit everything comes as a single page.
      return call.has('limit') ? pageOf(found, call) : { list: found, totalCount: found.length, totalPage: 1 }
    }
    routes.get('livestock/livestock/', list('plain'))
    for (const view of ['all', 'has', 'noton'] as const) routes.get(`livestock/livestock/${view}`, list(view))

    // Stands before the route with ':id', whose pattern would fit 'ids' as well.
    routes.get('livestock/livestock/ids', (call) => {
      // Unknown ids drop out without an error; the rest keep the order of the request.
      const animals = call.list('livestockIdListStr').flatMap((id) => registry.animal(Number(id)) ?? [])
      // The animals named may live in several pastures, so the membership rows of each are put
      // together, each pasture read once.
      const rows = new Map([...new Set(animals.map(({ ranchId }) => ranchId))].flatMap((id) => [...registry.rowsIn(id)]))
      const found = animals.map((one) => ({ ...one, livestockLivestockGroupId: rows.get(one.id) ?? 0 }))
      const limit = Math.min(999, call.number('limit') ?? 999)
      // pageOf asks its second argument for numbers by name, so this object can pass on the call's
      // and replace only the limit: 5000 becomes 999, and so does a missing one.
      return pageOf(found, { number: (name) => (name === 'limit' ? limit : call.number(name)) })
    })
    routes.get('livestock/livestock/:id', (call) => {
      const animal = animalOf(call, call.needNumber('id'))
      return { ...animal, livestockDataCountEntityList: lifeRecords.countsOf(animal) }
    })

    routes.post('livestock/livestock/batch/', (call) => {
      const { id } = pastureAtWork(call, call.needNumber('ranchId'))
      const kind = species.find((one) => one.id === call.number('livestockTypeId'))
      const count = call.number('number') ?? 0
      // A missing number has become 0 and is refused like a fraction; 1 and 10000 are both
      // allowed.
      if (!kind || !Number.isInteger(count) || count < 1 || count > 10000) throw badValue(call)
      return Array.from({ length: count }, () => registry.addAnimal(id, kind).id)
    })
    routes.put('livestock/livestock/batch', (call) => change(call, animalsAtWork(call)))
    routes.put('livestock/livestock/:id', (call) => change(call, [animalAtWork(call, call.needNumber('id'))]))
    routes.delete('livestock/livestock/batch/', (call) => {
      // Ids already gone are skipped, so the same deletion can be sent twice. The batch change
      // above refuses unknown ids instead.
      const left = call.list('livestockIdListStr').filter((id) => registry.animal(Number(id)))
      remove(
        call,
        left.map((id) => animalAtWork(call, Number(id))),
      )
    })
    routes.delete('livestock/livestock/:id', (call) => remove(call, [animalAtWork(call, call.needNumber('id'))]))
    routes.put('livestock/livestock/livestockloss/:id', (call) => {
      call.world.orders.lose(animalAtWork(call, call.needNumber('id')))
    })

    const pictureOf = (call: Call) => {
      const file = files.get(call.needNumber('fileId'))
      if (file?.kind !== 'image') throw call.missing('文件不存在', 'ᠲᠤᠰ ᠹᠠᠢᠯ ᠦᠭᠡᠢ')
      return file.id
    }
    routes.post('livestock/livestockpicture', (call) => {
      registry.addPicture(animalAtWork(call, call.needNumber('livestockId')), pictureOf(call))
    })
    routes.post('livestock/livestockpicture/group', (call) => {
      // Read once before the loop, so a file that is no image is refused before any animal has it.
      const fileId = pictureOf(call)
      // animalOf is enough here: herdAtWork has checked the pasture, and join() lets in only
      // animals of the herd's own.
      for (const id of herdAtWork(call, call.needNumber('groupId')).rows.keys()) registry.addPicture(animalOf(call, id), fileId)
    })
  },
  triggers: [
    {
      name: 'animalState',
      does: 'puts an animal into a state, as an order or a buyer does',
      fields: { id: 'the animal', status: '0 in stock, 1 held by an order, 2 another, 3 lost, 4 on sale' },
      // An unknown id is passed over in silence.
      run: ({ id, status }, { registry }) => {
        const animal = registry.animal(Number(id))
        if (animal) animal.status = Number(status)
      },
    },
  ],
}
