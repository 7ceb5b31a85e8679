import type { World } from '../../server/world'
import type { Opening, Openings } from '../openings'

const me = 1
const shown = (language: 0 | 1): Opening => ({ query: ({ posts }) => ({ id: posts.onShelf(language)[0]!.part.id }) })
const own = (world: World) => world.posts.of(me)[0]!
const ownPart = (language: 0 | 1): Opening => ({
  query: (world) => ({ releaseId: own(world).parts[language].id, categoryId: own(world).categoryId }),
})
/** The id of one language of a post that has evaluations and footprints. */
const partId = (world: World, language: 0 | 1) =>
  world.posts.of(me).find(({ parts }) => parts.every(({ footprints }) => footprints.length > 11))!.parts[language].id
const reader = (language: 0 | 1): Opening => ({ query: (world) => ({ id: partId(world, language) }) })
const categoryId = ({ posts }: World) => posts.list[0]!.categoryId

export const openings: Openings = {
  '/pages/herdsman/cn/tab/herdsmanHome': {},
  '/pages/herdsman/cn/tab/herdsmanPost': {},
  '/pages/herdsman/mn/tab/herdsmanClassify': { query: (world) => ({ id: categoryId(world) }) },
  '/pages/herdsman/cn/home/search': [{}, { query: (world) => ({ id: categoryId(world) }) }],
  '/pages/herdsman/cn/home/productList': { query: (world) => ({ id: categoryId(world) }) },
  '/pages/herdsman/cn/home/detail': shown(0),
  '/pages/herdsman/mn/home/detail': shown(1),
  '/pages/herdsman/cn/home/detailEvaluate': reader(0),
  '/pages/herdsman/mn/home/detailEvaluate': reader(1),
  '/pages/herdsman/cn/home/footprint': reader(0),
  '/pages/herdsman/mn/home/footprint': reader(1),
  '/pages/herdsman/cn/home/businessInformation': { query: () => ({ userId: me }) },
  '/pages/herdsman/cn/home/classify': [{}, { query: () => ({ type: 'post' }) }],
  '/pages/herdsman/mn/home/classify': [{}, { query: () => ({ prePage: 'herdsmanPostMn' }) }],
  '/pages/herdsman/cn/home/classifyChoose': {},
  '/pages/herdsman/cn/post/torelease': { query: (world) => ({ categoryId: categoryId(world) }) },
  '/pages/herdsman/cn/post/release': { query: (world) => ({ releaseId: own(world).parts[0].id }) },
  '/pages/herdsman/mn/post/release': { query: (world) => ({ releaseId: own(world).parts[0].id }) },
  '/pages/herdsman/mn/post/torelease': [
    { query: (world) => ({ prePage: 'herdsmanPostMn', status: 'add', categoryId: categoryId(world), categoryName: 'ᠬᠣᠨᠢ' }) },
    { query: (world) => ({ prePage: 'herdsmanPostMn', status: 'edit', item: { id: own(world).parts[1].id } }) },
  ],
  '/pages/herdsman/cn/post/chinarelease': ownPart(0),
  '/pages/herdsman/mn/post/chinarelease': ownPart(1),
  '/pages/herdsman/cn/post/editreleasetwo': ownPart(0),
  '/pages/herdsman/mn/post/editreleasetwo': ownPart(1),
  '/pages/herdsman/cn/post/editrelease': { query: (world) => ({ categoryId: categoryId(world) }) },
  '/pages/herdsman/cn/post/selectRegion': [
    {},
    { query: (world) => ({ type: 'edit', releaseId: own(world).id, selectRegionList: [{ regionId: own(world).regions[0], regionName: '' }] }) },
  ],
}
