import type { Openings } from '../openings'

export const openings: Openings = {
  '/pages/herdsman/cn/tab/herdsmanMessage': {},
}
