/*
 * Tells with which account and query each message page is opened, for the tests that go through
 * the pages. The queries are functions because their ids come from the world that the server holds
 * when a page is about to open.
 */
import type { World } from '../../server/world'
import type { Openings } from '../openings'

/**
 * Takes the first notice of this type that has 1 among its receivers. Without one, reading the id
 * throws.
 */
const received =
  (type: 1 | 2) =>
  ({ notices }: World) => ({ id: notices.list.find((one) => one.type === type && one.receivers.has(1))!.id })
/**
 * Index 41 needs a world with 42 announcements or more.
 */
const announcement = ({ announcements }: World) => ({ id: announcements.list[41]!.id })

const administrator = { as: '13800000003' }
const home = '/pages/villageAdmin/cn/home'

export const openings: Openings = {
  '/pages/msg/systemNotification': {},
  '/pages/msg/systemNotificationDetail': { query: received(1) },
  '/pages/msg/ranchApplicationList': {},
  '/pages/msg/notice': {},
  '/pages/msg/noticeDetail': { query: received(2) },
  '/pages/msg/public': {},
  '/pages/msg/publicDetail': { query: announcement },
  [`${home}/noticeList`]: administrator,
  [`${home}/noticeAdd`]: administrator,
  [`${home}/noticeModify`]: { ...administrator, query: received(2) },
  [`${home}/noticeDetail`]: administrator,
  [`${home}/peopleReciveList`]: administrator,
  [`${home}/peopleSelectList`]: administrator,
  [`${home}/peopleUnreadList`]: { ...administrator, query: received(2) },
  [`${home}/peopleUnreadInfo`]: { ...administrator, query: (world) => ({ ...received(2)(world), userId: 1 }) },
  [`${home}/publicList`]: administrator,
  [`${home}/publicAdd`]: administrator,
  [`${home}/publicModify`]: { ...administrator, query: announcement },
  [`${home}/publicDetail`]: administrator,
  [`${home}/publicEditCN`]: administrator,
}
