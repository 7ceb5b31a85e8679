/*
 * Maps page paths to the ways they are opened: an empty object where the path alone is enough, or
 * a `query` function that builds the page's parameters. Parameters that name a livestock type are
 * computed from the world handed in, so ids and names agree with the catalogue of that same world.
 */
import type { World } from '../../server/world'
import type { Openings } from '../openings'

/**
 * The catalogue must hold at least one type: with an empty one, reading `.id` from the result
 * throws.
 */
const type = ({ ranchCatalogue }: World) => ranchCatalogue.types[0]!
const typeId = { query: (world: World) => ({ id: type(world).id }) }
const typeRecord = { query: (world: World) => ({ data: { id: type(world).id, name: type(world).name, nameMn: type(world).nameMn } }) }

export const openings: Openings = {
  '/pages/ranch/cn/business/traceBack/traceBackAdd': typeId,
  '/pages/ranch/cn/business/traceBack/traceBack': typeRecord,
  '/pages/ranch/cn/business/traceBack/traceBackNew': typeRecord,
  '/pages/ranch/cn/business/traceBack/livestocktypeInfo': typeId,
  '/pages/ranch/cn/business/traceBack/traceBackPreview': {
    query: () => ({ ranchFarming: { category: '放牧', description: '北坡', pictures: [] } }),
  },
  '/pages/ranch/cn/business/traceBack/ranchfarmingcategoryAdd': typeId,
  '/pages/ranch/cn/business/ranchMoments/momentcategoryAdd': {},
  '/pages/ranch/cn/business/ranchMoments/ranchMoments': {},
  '/pages/ranch/cn/business/ranchMoments/ranchMomentsNew': {},
  '/pages/pasture/cn/My/ranchMoments/ranchMoments': {},
  '/pages/ranch/cn/business/ranchMoments/ranchMomentsAdd': {},
  '/pages/ranch/cn/business/ranchMoments/ranchInfoEdit': { query: () => ({ type: 'introduction', content: '' }) },
}
