/*
 * Serves the requests to list, read, create, change, delete and restore pastures, and to list or
 * remove their members. Handlers that work on one live pasture get it through the helpers in
 * rights, which throw when it does not exist and, apart from the plain read, when the caller lacks
 * the standing. Deleting moves a pasture from the live list to the deleted one, so ordinary
 * lookups miss it until its owner restores it.
 */
import { pageOf } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import { noRight, ownPasture, pastureAtWork, pastureOf } from './rights'

const herdsman = 9

const texts = ['name', 'introduction', 'introductionMn', 'supplyPoint', 'address'] as const

/**
 * Refuses a name that is blank after trimming or longer than 50 UTF-16 units, so 50 pass and 51 do
 * not. The text comes back as sent, not trimmed.
 */
function needName(call: Call) {
  const name = call.text('name')
  if (!name.trim()) throw call.refusal('牧场名称不能为空', 'ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠶᠢᠨ ᠨᠡᠷ᠎ᠡ ᠬᠣᠭᠣᠰᠣᠨ ᠪᠠᠢᠵᠤ ᠪᠣᠯᠬᠤ ᠦᠭᠡᠢ')
  if (name.length > 50) throw call.refusal('牧场名称过长', 'ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠶᠢᠨ ᠨᠡᠷ᠎ᠡ ᠬᠡᠲᠦ ᠤᠷᠲᠤ ᠪᠠᠢᠨ᠎ᠠ')
  return name
}

/** The pastures of a user, and who works there. */
export const pastures: Area = {
  main(routes, { pastures, people }) {
    routes.get('ranch/ranch/user', (call) => pageOf(pastures.of(call.user), call))
    routes.get('ranch/ranch/user/deleted', (call) => ({
      list: pastures.deleted.filter(({ createUid }) => createUid === call.user.id),
    }))
    routes.get('ranch/ranch/:id', (call) => pastureOf(call, call.needNumber('id')))
    routes.post('ranch/ranch', (call) => {
      if (!call.user.roles.includes(herdsman)) throw noRight(call)
      pastures.create(call.user, needName(call))
    })
    routes.put('ranch/ranch/:id', (call) => {
      const pasture = ownPasture(call, call.needNumber('id'))
      // The loop below copies the name without checking it, so a sent name has to pass here first.
      if ('name' in call.fields) needName(call)
      for (const name of texts) if (name in call.fields) pasture[name] = call.text(name)
      if (call.has('headimage')) pasture.headimage = call.needNumber('headimage')
      for (const task of ['farmingUserId', 'salesUserId'] as const) {
        if (!call.has(task)) continue
        const holder = people.get(call.needNumber(task))
        // worksIn counts the owner too, so a task can go back to him without a membership record.
        if (!holder || !pastures.worksIn(pasture, holder)) throw call.refusal('不是该牧场成员', 'ᠲᠤᠰ ᠮᠠᠯᠵᠢᠬᠤ ᠲᠠᠯᠠᠪᠠᠢ ᠶᠢᠨ ᠭᠡᠰᠢᠭᠦᠨ ᠪᠢᠰᠢ')
        pasture[task] = holder.id
      }
      return pasture
    })
    routes.delete('ranch/ranch/:id', (call) => pastures.remove(ownPasture(call, call.needNumber('id'))))
    routes.post('ranch/ranch/:id/restore', (call) => {
      const pasture = pastures.deleted.find(({ id }) => id === call.number('id'))
      // An unknown id gives undefined, which equals no user id, so it is refused like somebody
      // else's pasture.
      if (pasture?.createUid !== call.user.id) throw noRight(call)
      pastures.restore(pasture)
    })

    routes.get('ranch/ranchmember', (call) => {
      const { id } = pastureAtWork(call, call.needNumber('ranchId'))
      return pastures.members.filter(({ ranchId }) => ranchId === id).map(({ userId, ...member }) => ({ ...member, userid: userId }))
    })
    routes.delete('ranch/ranchmember/:id', (call) => {
      const member = pastures.members.find(({ id }) => id === call.number('id'))
      // An unknown member id asks for pasture 0. As long as no pasture has that id, this throws
      // before member is read below.
      const pasture = ownPasture(call, member?.ranchId ?? 0)
      // Removing the holder of a task would leave the pasture naming a non-member for it.
      if (pasture.farmingUserId === member!.userId || pasture.salesUserId === member!.userId) {
        throw call.refusal(
          '请先取消该成员的养殖任务或销售任务',
          'ᠤᠷᠢᠳᠠ ᠡᠨᠡ ᠭᠡᠰᠢᠭᠦᠨ ᠦ ᠲᠡᠵᠢᠭᠡᠬᠦ ᠡᠭᠦᠷᠭᠡ ᠡᠰᠡᠪᠡᠯ ᠪᠣᠷᠯᠠᠭᠤᠯᠬᠤ ᠡᠭᠦᠷᠭᠡ ᠶᠢ ᠦᠭᠡᠢᠰᠬᠡᠭᠡᠷᠡᠢ！',
        )
      }
      pastures.members.splice(pastures.members.indexOf(member!), 1)
    })
  },
}
