/*
 * Maps page paths to what the tests need to open them: pasture 1 for every entry, and for those
 * that take parameters a query. Queries are functions of the world, so ids come from the records
 * it holds when the query is called, not from constants. The shared openings differ in what they
 * hand over: the livestock type alone, the type with a herd, or the type with a list of ids.
 */
import type { World } from '../../server/world'
import type { Opening, Openings } from '../openings'

const livestockTypeId = 2
const sheep: Opening = { pasture: 1, query: () => ({ livestockTypeId }) }
const herd = ({ registry }: World) => {
  // Takes the first herd the registry yields. The `!` checks nothing at run time, so a pasture
  // without herds makes this destructuring throw.
  const { id, groupCode, groupName } = Array.from(registry.of(1).herds.values())[0]!
  return { id, groupCode, groupName }
}
/**
 * Gives undefined when the pasture has no animals, and `many` would then throw on reading `.id`.
 */
const animal = ({ registry }: World) => Array.from(registry.of(1).animals.values())[0]!
const inHerd: Opening = { pasture: 1, query: (world) => ({ livestockTypeId, group: herd(world) }) }
/**
 * The list holds one id, that of the first animal.
 */
const many: Opening = { pasture: 1, query: (world) => ({ livestockTypeId, list: [animal(world).id] }) }

export const openings: Openings = {
  '/pages/pasture/cn/MyAnimal/lives': { pasture: 1 },
  '/pages/pasture/cn/MyAnimal/liveist': sheep,
  '/pages/pasture/cn/MyAnimal/selectItem': sheep,
  '/pages/pasture/cn/MyAnimal/lifeArchivesGroupChoose': inHerd,
  '/pages/pasture/cn/MyAnimal/selectGroupItem': inHerd,
  '/pages/pasture/cn/MyAnimal/Submit': many,
  '/pages/pasture/cn/MyAnimal/picker': many,
  '/pages/pasture/cn/MyAnimal/cattle': inHerd,
  '/pages/pasture/cn/MyAnimal/cattles': sheep,
  '/pages/pasture/cn/MyAnimal/ofcattle': inHerd,
  '/pages/pasture/cn/MyAnimal/selectGroup': sheep,
  '/pages/pasture/cn/MyAnimal/stration': { pasture: 1, query: (world) => ({ livestock: animal(world), group: herd(world) }) },
  '/pages/pasture/cn/MyAnimal/selectLivestockItem': { pasture: 1, query: () => ({ typeId: livestockTypeId, type: 'supply' }) },
  '/pages/pasture/cn/tab/pastureRaise': { pasture: 1 },
  '/pages/pasture/cn/livestock/livestockGroup': inHerd,
  '/pages/pasture/cn/livestock/livestockDetail': { pasture: 1, query: (world) => ({ livestock: animal(world) }) },
  '/pages/pasture/cn/livestock/livestockList': inHerd,
  '/pages/pasture/cn/livestock/addLivestock': inHerd,
  '/pages/pasture/cn/livestock/addLivestockGroup': { pasture: 1 },
  '/pages/pasture/mn/My/livestock/addSelect': inHerd,
  '/pages/pasture/mn/My/livestock/unGroupedLivestocks': sheep,
}
