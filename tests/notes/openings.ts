import type { World } from '../../server/world'
import type { Openings } from '../openings'

const diary = '/pages/herdsman/cn/my/myDiary'
const mongolian = '/pages/herdsman/mn/my/myDiary'

const chineseNote = ({ notes }: World) => ({ id: notes.find(({ language }) => language === 0)!.id })
const mongolianNote = ({ notes }: World) => ({ id: notes.find(({ language }) => language === 1)!.id })

export const openings: Openings = {
  [`${diary}/myDiary`]: {},
  [`${diary}/diary`]: {},
  [`${diary}/DiaryDetail`]: { query: chineseNote },
  [`${mongolian}/detail`]: [{ query: mongolianNote }, {}],
  [`${diary}/DiaryInformation`]: {},
  [`${diary}/DiaryUpdate`]: { query: chineseNote },
  '/pages/herdsman/cn/my/socialServices/socialServices': {},
}
