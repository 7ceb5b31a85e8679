/*
 * Lets a village administrator publish, list, change and delete announcements, and lets villagers
 * open them. Publishing goes through the announcements object, which also notifies people; the
 * other changes work directly on its list. Administrators are limited to what they published,
 * while opening one depends on the reader's village.
 */
import { pageOf } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import { ownVillage } from '../village/rights'
import type { Announcement } from './announcements'
import { says, storedFile, writtenParts } from './parts'
import { announcementFor } from './received'

/** Milliseconds, or the text of a day. */
const timeOf = (call: Call, name: string) =>
  call.number(name) ?? (call.has(name) ? new Date(call.text(name).replace(/-/g, '/')).getTime() : null)

/**
 * Any type other than 0, even a missing one, becomes 1. A time that was not sent becomes null, and
 * on a change the earlier announcement is passed on for its parts.
 */
const written = (call: Call, before?: Announcement) => ({
  ...writtenParts(call, before),
  typeId: call.number('typeId') === 0 ? (0 as const) : (1 as const),
  images: call.list<{ fileId: number }>('images').map(({ fileId }) => ({ fileId: storedFile(call, fileId) })),
  startTime: timeOf(call, 'startTime'),
  endTime: timeOf(call, 'endTime'),
  regionList: call.list<unknown>('regionList'),
})

/** What the administrator of a village announces to everybody, and what becomes of it. */
export const announced: Area = {
  main(routes, { announcements }) {
    const { list } = announcements
    const ownOf = ({ user }: Call) => list.filter(({ userId }) => userId === user.id).reverse()
    const gone = (call: Call) => call.missing('公告不存在', 'ᠡᠨᠡ ᠵᠠᠷᠯᠠᠯ ᠪᠠᠢᠬᠤ ᠦᠭᠡᠢ')
    const pick = (from: Announcement[], call: Call) => from.find(({ id }) => id === call.number('id'))

    function own(call: Call): Announcement {
      const found = pick(ownOf(call), call)
      if (!found) throw gone(call)
      return found
    }

    routes.get('publish/publish/user/list', (call) => {
      const found = ownOf(call).filter((one) => says(one, call.text('keyword')))
      return pageOf(found, call, (one) => announcementFor(call.user.id, one))
    })
    routes.get('publish/publish/user/:id', (call) => {
      // Looks among the announcements of the reader's village, not among his own as the change and
      // delete routes do.
      const found = pick(announcements.for(call.user), call)
      if (!found) throw gone(call)
      // The set holds a reader once, while the views count every opening: three visits by one
      // person add 1 reader and 3 views.
      found.readers.add(call.user.id)
      found.pageview += 1
      return announcementFor(call.user.id, found)
    })
    routes.post('publish/publish', (call) => {
      // The village comes from the caller's rights, not from a field of the request.
      const regionId = ownVillage(call)
      announcements.publish({ userId: call.user.id, regionId, ...written(call) })
    })
    routes.put('publish/publish/:id', (call) => {
      const announcement = own(call)
      // Alters the object in the shared list and does not go through publish, so nobody is
      // notified again.
      Object.assign(announcement, written(call, announcement), { updateTime: Date.now() })
    })
    routes.delete('publish/publish/:id', (call) => void list.splice(list.indexOf(own(call)), 1))
  },
}
