/*
 * Keeps the herds of the pastures and the membership of animals in them. A herd's rows lead from
 * an animal's id to the number of its membership row. Lists hand this number out as
 * livestockLivestockGroupId, and taking an animal out asks for it again, while putting one in goes
 * by the ids of herd and animal.
 */
import type { Area } from '../area'
import type { Call } from '../call'
import { pastureAtWork } from '../pastures/rights'
import { animalAtWork, animalsAtWork, herdAtWork, isThere, search, type View } from './find'
import type { Animal, Herd } from './registry'

/** Puts animals into a herd of their own pasture and species. */
function join(call: Call, herd: Herd, animals: Animal[]) {
  // One animal of another pasture or species stops the whole batch before the first has joined.
  if (animals.some((one) => one.ranchId !== herd.ranchId || one.livestockTypeId !== herd.livestockTypeId)) {
    throw call.refusal('没有权限', 'ᠡᠷᠬᠡ ᠦᠭᠡᠢ')
  }
  for (const { id } of animals) call.world.registry.join(herd, id)
}

function leave(call: Call, rows: number[]) {
  // Rows that no herd has any more are skipped, so taking out the same animal twice passes.
  const found = rows.flatMap((row) => call.world.registry.herdOfRow(Number(row)) ?? [])
  // A loop of its own before the deletions: if one row belongs to a herd where the caller does not
  // work, the others stay too.
  for (const { herd } of found) herdAtWork(call, herd.id)
  for (const { herd, animalId } of found) herd.rows.delete(animalId)
}

/** The herds of the pastures, and which animals they hold. */
export const herds: Area = {
  main(routes, { registry, species }) {
    const list = (view: View, withLoose: boolean) => (call: Call) => {
      const { id: ranchId } = pastureAtWork(call, call.needNumber('ranchId'))
      const type = call.needNumber('livestockTypeId')
      // The count can be lower than the list is long: in the view 'all' a herd of ten with one
      // delivered animal lists ten and counts nine.
      const contents = (animals: Animal[]) => ({
        livestockIdList: animals.map(({ id }) => id),
        livestockEntity: animals,
        livestockCount: animals.filter(isThere).length,
      })
      const own = [...registry.of(ranchId).herds.values()].filter((herd) => herd.livestockTypeId === type)
      const items: object[] = own.map((herd) => {
        // The rows are taken out of the answer, as each animal brings its own row number from
        // search().
        const { rows: _, ...record } = herd
        return { type: 'group', obj: { ...record, ...contents(search(call, ranchId, view, herd)) } }
      })
      // search() gives 0 to an animal without a herd. It reads livestockTypeId from the same
      // request, so these are of the wanted species too.
      const loose = withLoose ? search(call, ranchId, view).filter((one) => !one.livestockLivestockGroupId) : []
      // The group of the loose ones comes last, and only if there are any.
      return { list: loose.length ? [...items, { type: 'unclassGroup', obj: contents(loose) }] : items }
    }
    routes.get('livestock/livestock/group/', list('plain', false))
    routes.get('livestock/livestock/group/unclass/', list('plain', true))
    for (const view of ['all', 'has', 'noton'] as const) routes.get(`livestock/livestock/group/unclass/${view}`, list(view, true))

    routes.get('livestock/livestockgroup/:id', (call) => {
      const herd = herdAtWork(call, call.needNumber('id'))
      // Only animals in status 0, so one on sale or held by an order is neither listed nor counted
      // here.
      const animals = search(call, herd.ranchId, 'noton', herd)
      return { livestockEntity: animals, livestockCount: animals.length }
    })
    routes.post('livestock/livestockgroup', (call) => {
      const { id } = pastureAtWork(call, call.needNumber('ranchId'))
      const kind = species.find((one) => one.id === call.number('livestockTypeId'))
      if (!kind) throw call.refusal('请填写完整', 'ᠪᠦᠷᠢᠨ ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ')
      registry.addHerd(id, kind.id, call.text('groupName'))
    })
    routes.put('livestock/livestockgroup/:id', (call) => {
      herdAtWork(call, call.needNumber('id')).groupName = call.text('groupName')
    })
    routes.delete('livestock/livestockgroup/:id', (call) => {
      const { id, ranchId } = herdAtWork(call, call.needNumber('id'))
      // Membership lies in the herd's own rows and goes with it; the animals themselves are not
      // touched.
      registry.of(ranchId).herds.delete(id)
    })

    routes.post('livestock/livestocklivestockgroup/', (call) => {
      // The herd is looked up and checked first, then the animal, and join() compares the two
      // last.
      join(call, herdAtWork(call, call.needNumber('livestockGroupId')), [animalAtWork(call, call.needNumber('livestockId'))])
    })
    routes.post('livestock/livestocklivestockgroup/batch', (call) => {
      join(call, herdAtWork(call, call.needNumber('livestockGroupId')), animalsAtWork(call))
    })
    routes.delete('livestock/livestocklivestockgroup/batch/', (call) => leave(call, call.list('livestockLivestockGroupListStr')))
    // The id is the number of a membership row, not that of an animal or a herd.
    routes.delete('livestock/livestocklivestockgroup/:id', (call) => leave(call, [call.needNumber('id')]))
  },
}
