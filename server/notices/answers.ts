/*
 * Counts, lists and opens the notices waiting for a user. All of them lie in one shared array, and
 * each route narrows it to the caller. Opening a single notice marks it as read, which lowers the
 * totals; listing does not. A trigger adds notices by hand.
 */
import { pageOf, refuse } from '../answer'
import type { Area } from '../area'
import type { User } from '../people/people'
import type { Notice } from './notices'

/**
 * Takes out markup before a search, so that looking for the letter p does not match every
 * paragraph tag.
 */
const plain = (text = '') => text.replace(/<[^<>]*>/g, '')

/**
 * A language without a part has no key at all in the answer, and the read flag goes out as 1 or 0.
 */
const record = ({ id, isRead, createTime, cn, mn }: Notice) => ({
  id,
  isRead: isRead ? 1 : 0,
  fileList: [],
  createTime,
  ...(cn && { cnNoticeInfoEntity: cn }),
  ...(mn && { mnNoticeInfoEntity: mn }),
})

/** What waits for a user to be read, and reading it. */
export const notices: Area = {
  main(routes, { notices }) {
    const unread = (user: User, type: number | undefined) =>
      notices.filter((notice) => notice.userId === user.id && notice.type === type && !notice.isRead).length

    // Without a type nothing matches, so the total is 0, not the sum of all types.
    routes.get('notice/notice/total', (call) => unread(call.user, call.number('type')))
    routes.get('publish/publish/total', (call) => unread(call.user, 3))

    routes.get('notice/notice/user', (call) => {
      const [type, keyword] = [call.needNumber('type'), call.text('keyword')]
      // One language containing the keyword is enough. An empty keyword matches every notice that
      // has a part.
      const says = ({ cn, mn }: Notice) => [cn, mn].some((part) => part && (part.title + plain(part.content)).includes(keyword))
      const own = notices.filter((notice) => notice.userId === call.user.id && notice.type === type && says(notice))
      // Sorting in place is harmless to the shared array, since the filter has made a new one.
      return pageOf(own.sort((a, b) => b.createTime - a.createTime).map(record), call)
    })
    routes.get('notice/notice/user/:id', (call) => {
      const notice = notices.find(({ id, userId }) => id === call.number('id') && userId === call.user.id)
      if (!notice) throw call.missing('通知不存在', 'ᠡᠨᠡ ᠮᠡᠳᠡᠭᠳᠡᠯ ᠪᠠᠢᠬᠤ ᠦᠭᠡᠢ')
      // Set before the record is built, so the answer already shows the notice as read.
      notice.isRead = true
      return record(notice)
    })
  },
  triggers: [
    {
      name: 'notice',
      does: 'sends a user a notice',
      fields: {
        mobile: 'the user',
        type: '1 system, 2 administrator, 3 announcement',
        title: 'its title in Chinese',
        content: 'what it says in Chinese',
      },
      // User and type are both checked before the push, so a refusal adds nothing. The type may
      // come as text or number, and 4 is refused. Only a Chinese part is made.
      run: ({ mobile, type, title = '系统维护通知', content = '今晚 23:00 至 24:00 系统维护，期间可能无法使用。' }, { people, notices, nextId }) => {
        const user = people.withMobile(String(mobile)) ?? refuse('no such user')
        const known = ([1, 2, 3] as Notice['type'][]).find((one) => one === Number(type)) ?? refuse('no such type')
        const cn = { title: String(title), content: String(content) }
        notices.push({ id: nextId(), userId: user.id, type: known, isRead: false, createTime: Date.now(), cn })
      },
    },
  ],
}
