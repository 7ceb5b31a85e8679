import { refuse } from '../answer'
import type { Area } from '../area'
import type { User } from '../people/people'
import type { Notice } from './notices'

/** How many notices wait for the user. */
export const notices: Area = {
  main(routes, { notices }) {
    const unread = (user: User, type: number | undefined) =>
      notices.filter((notice) => notice.userId === user.id && notice.type === type && !notice.isRead).length

    routes.get('notice/notice/total', (call) => unread(call.user, call.number('type')))
    routes.get('publish/publish/total', (call) => unread(call.user, 3))
  },
  triggers: [
    {
      name: 'notice',
      does: 'sends a user a notice',
      fields: { mobile: 'the user', type: '1 system, 2 administrator, 3 announcement' },
      run: ({ mobile, type }, { people, notices, nextId }) => {
        const user = people.withMobile(String(mobile)) ?? refuse('no such user')
        const known = ([1, 2, 3] as Notice['type'][]).find((one) => one === Number(type)) ?? refuse('no such type')
        notices.push({ id: nextId(), userId: user.id, type: known, isRead: false })
      },
    },
  ],
}
