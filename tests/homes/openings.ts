/*
 * Tells for the entry routes which account, which pasture and which query each is opened with. An
 * empty object names none of these, and an array opens one route in several ways: the index page
 * gets five, which differ in user type, account and pasture.
 */
import type { Openings } from '../openings'

export const openings: Openings = {
  '/pages/ranch/cn/tabBar/ranchIndex': [{}, { as: '13800000002' }],
  '/pages/tabBar/home': {},
  '/pages/tabBar/post': {},
  '/pages/tabBar/message': {},
  '/pages/tabBar/mine': {},
  '/pages/index/index': [
    {},
    { as: '13800000004', query: () => ({ userType: 'herdsmanHelp' }) },
    { as: '13800000003', query: () => ({ userType: 'villageAdmin' }) },
    { pasture: 1, query: () => ({ userType: 'pasture' }) },
    { as: '13800000002', pasture: 1, query: () => ({ userType: 'pasture' }) },
  ],
  '/pages/pasture/cn/My/ranchHome/ranchHome': { pasture: 1, query: () => ({ id: 1 }) },
  '/pages/herdsman/cn/tab/herdsmanIndex': {},
  '/pages/herdsman/cn/tab/herdsmanMine': {},
  '/pages/villageAdmin/cn/tab/villageAdminIndex': { as: '13800000003' },
  '/pages/villageAdmin/cn/tab/villageAdminMessage': { as: '13800000003' },
}
