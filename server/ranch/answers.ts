/*
 * Serves what a pasture records about itself: its herds, the traces of its farming, its moments,
 * and the categories of both. The lists hold the records of all pastures together, so reads filter
 * by ranchId and writes check the caller's right to that pasture first. asked and written do this
 * for the two spellings of the pasture's id, while remove and the editing of a moment take the
 * pasture from the stored record. New traces and moments go to the front of their lists, which
 * keeps the newest first without sorting.
 */
import { pageOf } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import { ownPasture, pastureAtWork } from '../pastures/rights'
import type { HerdInformation } from './records'

/**
 * Only makes the error; the caller has to throw it.
 */
const gone = (call: Call) => call.missing('记录不存在', 'ᠲᠡᠮᠳᠡᠭᠯᠡᠯ ᠣᠯᠳᠠᠬᠤ ᠦᠭᠡᠢ ᠪᠠᠢᠨ᠎ᠠ')
const nameless = (call: Call) => call.refusal('请输入名称', 'ᠨᠡᠷ᠎ᠡ ᠣᠷᠣᠭᠤᠯᠤᠭᠠᠷᠠᠢ')

const pictures = (call: Call) => {
  const list = call.list<{ fileId: number }>('pictures').map(({ fileId }) => ({ fileId: Number(fileId), pictureType: 0 }))
  // At least one picture is required, and one unknown file refuses them all.
  if (!list.length || list.some(({ fileId }) => !call.world.files.get(fileId))) throw call.missing('照片不存在', 'ᠵᠢᠷᠤᠭ ᠣᠯᠳᠠᠬᠤ ᠦᠭᠡᠢ')
  return list
}

/** Takes the record with the call's id out of a list, for those who work in its pasture. */
function remove<T extends { id: number; ranchId: number }>(call: Call, list: T[]) {
  const at = list.findIndex(({ id }) => id === call.number('id'))
  if (at < 0) throw gone(call)
  // The right is checked for the pasture that the record belongs to, not for one that the call
  // names.
  pastureAtWork(call, list[at]!.ranchId)
  // Removes in place, because the routes all hold this same array.
  list.splice(at, 1)
}

/** What a pasture shows of itself: how it keeps its animals, where they come from, and its moments. */
export const answers: Area = {
  main(routes, { ranchRecords: records, ranchCatalogue, nextId }) {
    const { herds, traces, traceCategories, moments, momentCategories } = records
    // type_id may be absent; typeId is then undefined, and the routes that compare it find
    // nothing.
    const asked = (call: Call) => ({ ranchId: pastureAtWork(call, call.needNumber('ranch_id')).id, typeId: call.number('type_id') })
    const written = (call: Call) => pastureAtWork(call, call.needNumber('ranchId')).id

    const whole = (herd?: HerdInformation) => {
      if (!herd) return null
      // Searches the varieties of all types by id. A herd saved without a variety or method gets
      // undefined for it.
      const variety = ranchCatalogue.types.flatMap(({ varieties }) => varieties).find(({ id }) => id === herd.varietyId)
      return { ...herd, variety, method: ranchCatalogue.methods.find(({ id }) => id === herd.methodId) }
    }
    routes.get('ranch/ranchlivestocktype', (call) => {
      const { ranchId, typeId } = asked(call)
      return whole(herds.find((herd) => herd.ranchId === ranchId && herd.typeId === typeId))
    })
    routes.put('ranch/ranchlivestocktype', (call) => {
      const [ranchId, typeId] = [written(call), call.needNumber('typeId')]
      const qty = call.number('qty')
      // A quantity may be left out or be 0; only a negative one is refused.
      if (qty !== undefined && qty < 0) throw call.refusal('牲畜数量不正确', 'ᠮᠠᠯ ᠤᠨ ᠲᠣᠭ᠎ᠠ ᠪᠤᠷᠤᠭᠤ ᠪᠠᠢᠨ᠎ᠠ')
      const herd = { ranchId, typeId, varietyId: call.number('varietyId'), methodId: call.number('methodId'), qty }
      const at = herds.findIndex((one) => one.ranchId === ranchId && one.typeId === typeId)
      // There is one herd for a pasture and type, so a second save replaces the first whole: a
      // variety, method or quantity left out this time is gone.
      if (at < 0) herds.push(herd)
      else herds[at] = herd
    })
    routes.get('ranch/ranch/:ranch_id/trace/price', (call) => {
      const { ranchId, typeId } = asked(call)
      const count = traces.filter((trace) => trace.ranchId === ranchId && trace.typeId === typeId).length
      // Starts at 1 and grows by a tenth with each trace up to 4: 5 traces give "1.5", 30 or more
      // give "4.0". Without traces there is no price.
      return count ? Math.min(4, 1 + count / 10).toFixed(1) : undefined
    })
    routes.get('ranch/ranch/:ranch_id/ecological', (call) => {
      // Called only for its check of the caller's right; the answer is the same for each pasture.
      asked(call)
      return { id: 1, name: '乌珠穆沁草原生态区' }
    })

    routes.get('ranch/ranchfarming', (call) => {
      const { ranchId, typeId } = asked(call)
      return pageOf(
        traces.filter((trace) => trace.ranchId === ranchId && trace.typeId === typeId),
        call,
      )
    })
    routes.post('ranch/ranchfarming', (call) => {
      const ranchId = written(call)
      const category = traceCategories.find(({ id }) => id === call.number('categoryId'))
      // Covers an unknown category as well, whose ranchId is undefined, and keeps a trace out of
      // another pasture's category.
      if (category?.ranchId !== ranchId) throw call.refusal('请选择分类', 'ᠠᠩᠭᠢᠯᠠᠯ ᠰᠣᠩᠭᠣᠭᠠᠷᠠᠢ')
      // The record is built before it is inserted, so a refused picture or a missing number leaves
      // the list as it was.
      traces.unshift({
        id: nextId(),
        ranchId,
        typeId: call.needNumber('typeId'),
        categoryId: category.id,
        description: call.text('description'),
        lng: call.needNumber('lng'),
        lat: call.needNumber('lat'),
        address: call.text('address'),
        pictures: pictures(call),
        createTime: Date.now(),
      })
    })
    routes.delete('ranch/ranchfarming/:id', (call) => remove(call, traces))
    routes.get('ranch/ranchfarmingcategory', (call) => {
      const { ranchId, typeId } = asked(call)
      return pageOf(
        traceCategories.filter((one) => one.ranchId === ranchId && one.typeId === typeId),
        call,
      )
    })
    routes.post('ranch/ranchfarmingcategory', (call) => {
      if (!call.text('name').trim()) throw nameless(call)
      traceCategories.push({ id: nextId(), name: call.text('name'), ranchId: written(call), typeId: call.needNumber('typeId') })
    })
    routes.delete('ranch/ranchfarmingcategory/:id', (call) => remove(call, traceCategories))

    routes.get('ranch/ranchmoment', (call) => {
      // Moments belong to the pasture as a whole, so the type is not used.
      const { ranchId } = asked(call)
      return pageOf(
        moments.filter((moment) => moment.ranchId === ranchId),
        call,
      )
    })
    routes.post('ranch/ranchmoment', (call) => {
      // Right and pictures are checked here, before an id is taken.
      const moment = { ranchId: written(call), description: call.text('description'), pictures: pictures(call) }
      moments.unshift({ id: nextId(), ...moment, createTime: Date.now(), updateUid: call.user.id })
    })
    routes.put('ranch/ranchmoment/:id', (call) => {
      const moment = moments.find(({ id }) => id === call.number('id'))
      if (!moment) throw gone(call)
      pastureAtWork(call, moment.ranchId)
      // Keeps the id, pasture, creation time and place in the list. The pictures have to be sent
      // again with each edit, since an empty list is refused.
      Object.assign(moment, { description: call.text('description'), pictures: pictures(call), updateUid: call.user.id })
    })
    routes.delete('ranch/ranchmoment/:id', (call) => remove(call, moments))
    routes.get('ranch/momentcategory', (call) => {
      const { ranchId } = asked(call)
      return pageOf(
        momentCategories.filter((one) => one.ranchId === ranchId),
        call,
      )
    })
    routes.post('ranch/momentcategory', (call) => {
      if (!call.text('name').trim()) throw nameless(call)
      // Goes through ownPasture, unlike the other writes here, which ask pastureAtWork.
      momentCategories.push({ id: nextId(), name: call.text('name'), ranchId: ownPasture(call, call.needNumber('ranchId')).id })
    })
  },
}
