/*
 * Tells a test over the app's pages how to open those about pastures, their members, land and
 * accounts. Some need no pasture, others are opened inside pasture 1, and a few also take a record
 * from the server's world as their query. That record is looked up on opening, so it fits the data
 * of that moment.
 */
import type { World } from '../../server/world'
import type { Openings } from '../openings'

const inside = { pasture: 1 }
/**
 * The key is userid in the query but userId in the server's data, and the pages get it in the
 * first form.
 */
const member = ({ pastures }: World) => {
  const { id, userId } = pastures.members.find(({ ranchId }) => ranchId === 1)!
  return { id, userid: userId }
}

/**
 * The Chinese and the Mongolian page take the same area under different keys, so this returns the
 * bare record and the caller wraps it.
 */
const area = ({ grounds }: World) => ({ id: grounds.areas[0]!.id, name: grounds.areas[0]!.name })

/**
 * An array opens a page several times: personal once as the default person and once as another
 * member, as what it shows may depend on who looks.
 */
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
  '/pages/pasture/cn/personal': [inside, { ...inside, as: '13800000002' }],
  '/pages/pasture/cn/set': inside,
  '/pages/pasture/cn/My/myscan': inside,
  '/pages/herdsman/cn/my/myscan': {},
  '/pages/pasture/cn/zft/zftList': inside,
  '/pages/pasture/cn/zft/zftAdd': inside,
  '/pages/pasture/cn/My/listbreed': inside,
  '/pages/pasture/cn/My/brtext': inside,
  '/pages/pasture/cn/My/breed': { ...inside, query: (world) => ({ item: area(world) }) },
  '/pages/pasture/mn/My/breedArea/detail': { ...inside, query: (world) => ({ breadingAear: area(world) }) },
  '/pages/pasture/cn/My/graze': inside,
  '/pages/pasture/cn/My/grazebreed': inside,
  '/pages/pasture/cn/My/pastureGrowth': inside,
  '/pages/pasture/cn/My/grasslandManagement': inside,
  '/pages/pasture/cn/My/pastureRainfall': inside,
  '/pages/pasture/cn/My/gmap': inside,
  '/pages/pasture/cn/My/userevaluate': inside,
  '/pages/pasture/cn/My/userevaluateDetail': { ...inside, query: ({ pastureReviews }) => ({ id: pastureReviews.list[0]!.id }) },
}
