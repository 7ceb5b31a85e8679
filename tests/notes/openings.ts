import type { Openings } from '../openings'

const diary = '/pages/herdsman/cn/my/myDiary'
const mongolian = '/pages/herdsman/mn/my/myDiary'

export const openings: Openings = {
  [`${diary}/myDiary`]: {},
  [`${diary}/diary`]: {},
  [`${diary}/DiaryDetail`]: { query: () => ({ id: 1 }) },
  [`${mongolian}/detail`]: [{ query: () => ({ id: 3 }) }, {}],
  [`${diary}/DiaryInformation`]: {},
  [`${diary}/DiaryUpdate`]: { query: () => ({ id: 1 }) },
  '/pages/herdsman/cn/my/socialServices/socialServices': {},
}
