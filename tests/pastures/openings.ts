import type { World } from '../../server/world'
import type { Openings } from '../openings'

const inside = { pasture: 1 }
const member = ({ pastures }: World) => {
  const { id, userId } = pastures.members.find(({ ranchId }) => ranchId === 1)!
  return { id, userid: userId }
}

export const openings: Openings = {
  '/pages/pasture/cn/mypasture': {},
  '/pages/pasture/cn/myPasture/recycleBin': {},
  '/pages/pasture/cn/topasture': {},
  '/pages/pasture/cn/againpasture': {},
  '/pages/pasture/cn/scan': {},
  '/pages/pasture/cn/My/addMember': inside,
  '/pages/pasture/cn/My/livefirst': inside,
  '/pages/pasture/cn/My/letter': { ...inside, query: (world) => ({ item: member(world) }) },
  '/pages/pasture/mn/My/member/show': { ...inside, query: (world) => ({ member: member(world) }) },
}
