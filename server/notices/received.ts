/*
 * Serves what a person has received: unread totals, searchable pages and single notices, and turns
 * stored records into the shape that clients read. Notices keep a read flag per receiver, while
 * announcements keep a set of readers, so "unread" is worked out differently for each. Opening a
 * single notice is what marks it read here; listing leaves the flags alone.
 */
import { pageOf } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import type { Announcement } from './announcements'
import type { Notice } from './notices'
import { says } from './parts'

/** A notice without those who get it */
export const noticeRecord = ({ id, sendUserId, cn, mn, fileList, createTime, updateTime }: Notice) => ({
  id,
  sendUserId,
  cnNoticeInfoEntity: cn ?? null,
  mnNoticeInfoEntity: mn ?? null,
  fileList,
  createTime,
  updateTime,
})

/**
 * Somebody who is not among the receivers gets 0 too, as the map has no entry for him.
 */
const noticeFor = (userId: number, notice: Notice) => ({ ...noticeRecord(notice), isRead: notice.receivers.get(userId) ? 1 : 0 })

/** An announcement as one of its readers gets it, or the administrator himself. */
export const announcementFor = (userId: number, { cn, mn, readers, regionId: _, ...record }: Announcement) => ({
  ...record,
  isPublish: 1,
  isRead: readers.has(userId) ? 1 : 0,
  cnPublishInfoEntity: cn ?? null,
  mnPublishInfoEntity: mn ?? null,
})

/** What people get to read, and that they have read it. */
export const received: Area = {
  main(routes, { notices, announcements }) {
    routes.get('notice/notice/total', (call) => {
      const { user } = call
      return notices.receivedBy(user, call.number('type')).filter(({ receivers }) => !receivers.get(user.id)).length
    })
    // The keyword is applied before paging, so pages are cut from the matches.
    routes.get('notice/notice/user', (call) => {
      const found = notices.receivedBy(call.user, call.needNumber('type')).filter((notice) => says(notice, call.text('keyword')))
      return pageOf(found, call, (notice) => noticeFor(call.user.id, notice))
    })
    routes.get('notice/notice/user/:id', (call) => {
      const { id } = call.user
      // A notice sent to others is answered just like one that does not exist.
      const notice = notices.list.find((one) => one.id === call.number('id') && one.receivers.has(id))
      if (!notice) throw call.missing('通知不存在', 'ᠡᠨᠡ ᠮᠡᠳᠡᠭᠳᠡᠯ ᠪᠠᠢᠬᠤ ᠦᠭᠡᠢ')
      // The lookup has made sure that he is a receiver. Without that, `set` would add him to the
      // map and raise the sender's count.
      notice.receivers.set(id, true)
      return noticeFor(id, notice)
    })

    const unread = ({ user }: Call) => announcements.for(user).filter(({ readers }) => !readers.has(user.id)).length
    routes.get('publish/publish/total', unread)
    routes.get('publish/publish', (call) => {
      const found = announcements.for(call.user).filter((one) => says(one, call.text('keyword')))
      return pageOf(found, call, (one) => announcementFor(call.user.id, one))
    })
  },
}
