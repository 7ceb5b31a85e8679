/*
 * Gives each chat page the query it is opened with in tests; an empty entry sets none.
 */
import type { Openings } from '../openings'

export const openings: Openings = {
  '/pages/herdsmanHelp/cn/tab/helpMessage': {},
  '/pages/herdsman/cn/tab/herdsmanMessage': {},
  '/pages/msg/chat': { query: () => ({ userId: 2, userName: '巴特尔' }) },
  '/pages/msg/myProductList': {},
  '/pages/msg/myScoreList': { query: () => ({ userId: 2 }) },
  '/pages/msg/songgePurchaseList': { query: () => ({ songgeId: 19 }) },
  '/pages/msg/livestockListOne': { query: () => ({ type: 'chat' }) },
}
