import type { Openings } from '../openings'

export const openings: Openings = {
  '/pages/msg/systemNotification': {},
  '/pages/msg/systemNotificationDetail': {
    query: () => ({ item: { id: 1, createTime: 1600000000000, cnNoticeInfoEntity: { title: '系统维护通知', content: '<b>今晚</b>系统维护' } } }),
  },
  '/pages/msg/ranchApplicationList': {},
}
