/*
 * Serves life archives over HTTP: the archives, the kinds of items they plan, the animals in them
 * and what is recorded for these. Handlers that touch an archive reach it through archiveOf or
 * archiveAtWork, so a missing archive or pasture right throws before any change. The archive holds
 * only animal ids; animalsOf looks them up in the registry for each request. Recorded entries go
 * to `lifeRecords`, which keeps them by animal and not by archive, so deleting an archive leaves
 * them in place.
 */
import { pageOf } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import { animalAtWork, animalOf, animalsAtWork, isThere } from '../livestock/find'
import { pastureAtWork } from '../pastures/rights'
import type { LifeArchive } from './archives'
import { isKind, kinds, type Kind } from './kinds'

/** An archive of a pasture where the caller works. */
function archiveAtWork(call: Call, archive: LifeArchive | undefined): LifeArchive {
  // The archive has to be found first, since the pasture to check is known only from its
  // `ranchId`.
  if (!archive) throw call.missing('生活档案不存在', 'ᠲᠤᠰ ᠠᠮᠢᠳᠤᠷᠠᠯ ᠤᠨ ᠡᠪᠬᠡᠮᠡᠯ ᠦᠭᠡᠢ')
  pastureAtWork(call, archive.ranchId)
  return archive
}
/**
 * Paths with `:id` for the archive pass 'id'; the other requests name it in `lifeDataId`.
 */
const archiveOf = (call: Call, field = 'lifeDataId') => archiveAtWork(call, call.world.archives.get(call.needNumber(field)))

function kindOf(call: Call): Kind {
  // A request without a type yields '', which is no kind, so it gets the same answer as an unknown
  // one.
  const type = call.text('type')
  if (!isKind(type)) throw call.missing('档案类型不存在', 'ᠲᠤᠰ ᠡᠪᠬᠡᠮᠡᠯ ᠦᠨ ᠲᠥᠷᠥᠯ ᠦᠭᠡᠢ')
  return type
}

/** The animals of an archive that the pasture still has. */
const animalsOf = ({ world: { registry } }: Call, { animals }: LifeArchive) => [...animals].flatMap((id) => registry.animal(id) ?? [])

/** Life archives: their items, their animals, and what is recorded for these. */
export const answers: Area = {
  main(routes, { archives, lifeRecords, species, files }) {
    routes.get('livestock/lifedata/', (call) => {
      const { id } = pastureAtWork(call, call.needNumber('ranchId'))
      // Picks plain fields by hand, because the `animals` Set would turn into an empty object in
      // JSON.
      return { list: [...archives.of(id).values()].map(({ id, ranchId, title }) => ({ id, ranchId, title })) }
    })
    routes.get('livestock/lifedata/:id', (call) => {
      const archive = archiveOf(call, 'id')
      // Animals that fail isThere stay in the archive but are not counted here. Every species gets
      // an entry below, with 0 where the archive has none of it.
      const types = animalsOf(call, archive)
        .filter(isThere)
        .map(({ livestockTypeId }) => livestockTypeId)
      return {
        id: archive.id,
        ranchId: archive.ranchId,
        title: archive.title,
        livestockTypeEntityList: species.map((one) => ({
          id: one.id,
          name: call.language ? one.nameMn : one.name,
          numberLivestockType: types.filter((type) => type === one.id).length,
        })),
        lifeDataTypeList: archive.items.map(({ id, type }) => ({ id, lifeDataId: archive.id, type, typeName: kinds[type] })),
      }
    })
    routes.post('livestock/lifedata/', (call) => {
      const { id: ranchId } = pastureAtWork(call, call.needNumber('ranchId'))
      const { id, title } = archives.create(ranchId, call.text('title'))
      return { id, ranchId, title }
    })
    routes.put('livestock/lifedata/:id', (call) => {
      // The archive is looked up before the title is read, and changed in place. A request without
      // a title leaves an empty one.
      archiveOf(call, 'id').title = call.text('title')
    })
    routes.delete('livestock/lifedata/:id', (call) => {
      const { id, ranchId } = archiveOf(call, 'id')
      // `of` hands out the stored map itself, so this removes the archive for good. The map stays
      // known even when empty, which keeps the starting plans from being made again.
      archives.of(ranchId).delete(id)
    })

    routes.get('livestock/lifedatatype/type/', () => kinds)
    routes.post('livestock/lifedatatype/', (call) => {
      const archive = archiveOf(call)
      const kind = kindOf(call)
      // An archive has at most one item of each kind.
      if (archive.items.some(({ type }) => type === kind)) throw call.refusal('该内容已存在', 'ᠲᠤᠰ ᠠᠭᠤᠯᠭ᠎ᠠ ᠨᠢᠭᠡᠨᠲᠡ ᠪᠠᠢᠨ᠎ᠠ')
      archives.addItem(archive, kind)
    })
    routes.delete('livestock/lifedatatype/:id', (call) => {
      // The archive follows from the item's id alone: item 100101 belongs to archive 1001, and
      // that to pasture 1. An item that is already gone therefore still finds its archive, and the
      // filter then changes nothing.
      const archive = archiveAtWork(call, archives.ofItem(call.needNumber('id')))
      archive.items = archive.items.filter(({ id }) => id !== call.number('id'))
    })

    routes.get('livestock/lifedatalivestock/', (call) => ({
      list: animalsOf(call, archiveOf(call)).map((livestockEntity) => ({ id: livestockEntity.id, livestockEntity })),
    }))
    routes.post('livestock/lifedatalivestock/batch/', (call) => {
      const archive = archiveOf(call)
      const animals = animalsAtWork(call)
      // One animal of another pasture or species refuses the whole batch, and nothing is added
      // before the check is through. Without a `livestockTypeId` no animal can match.
      if (animals.some((one) => one.ranchId !== archive.ranchId || one.livestockTypeId !== call.number('livestockTypeId'))) {
        throw call.refusal('没有权限', 'ᠡᠷᠬᠡ ᠦᠭᠡᠢ')
      }
      // Adding an animal twice has no effect, since the ids form a set.
      for (const { id } of animals) archive.animals.add(id)
    })
    routes.delete('livestock/lifedatalivestock/batch/', (call) => {
      const { animals } = archiveOf(call)
      // The ids may arrive as strings, and the set would not find '12' where it holds 12. Ids that
      // are not in the archive are passed over.
      for (const id of call.list('livestockIdListStr')) animals.delete(Number(id))
    })

    routes.get('livestock/livestockdata/no/weight', (call) =>
      animalsOf(call, archiveOf(call)).filter((animal) => isThere(animal) && !animal.weight),
    )
    routes.post('livestock/livestockdata/', (call) => {
      const archive = archiveOf(call)
      const [type, data] = [kindOf(call), call.need('data')]
      // 0 stands for a record without a file and skips the check below.
      const fileId = call.number('fileId') ?? 0
      if (fileId && files.get(fileId)?.kind !== 'image') throw call.missing('文件不存在', 'ᠲᠤᠰ ᠹᠠᠢᠯ ᠦᠭᠡᠢ')
      // Written as a negated comparison so that text such as 'abc' is refused too: it becomes NaN,
      // which is not above 0.
      if (type === 'WEIGHT' && !(Number(data) > 0)) throw call.refusal('请填写完整', 'ᠪᠦᠷᠢᠨ ᠪᠥᠭᠯᠡᠭᠡᠷᠡᠢ')
      // A weight goes only to animals that already have one; the others are skipped without an
      // error and can be listed through `no/weight`. It takes `weigh` because that also updates
      // the animal, which `add` does not.
      for (const animal of animalsOf(call, archive).filter(isThere)) {
        if (type !== 'WEIGHT') lifeRecords.add(animal, { type, data, fileId, createTime: Date.now() })
        else if (animal.weight) lifeRecords.weigh(animal, Number(data), fileId)
      }
    })

    routes.get('livestock/livestockdata/', (call) => {
      const records = lifeRecords.of(animalAtWork(call, call.needNumber('livestockId')), kindOf(call))
      // Newest first. `reverse` works in place, so it gets a copy and not the list that `of`
      // returned.
      return pageOf([...records].reverse(), call)
    })
    routes.get('livestock/livestockdata/rate/', (call) =>
      lifeRecords.statisticsOf(animalAtWork(call, call.needNumber('livestockId')), kindOf(call)),
    )
    routes.get('livestock/livestockdatacount/count', (call) => lifeRecords.countsOf(animalOf(call, call.needNumber('livestockId'))))
  },
}
