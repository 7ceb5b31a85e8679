/*
 * Tells with which query each page of the app can be opened on its own. The queries are functions
 * of the world, so ids are looked up in its data when a query is asked for, not when this module
 * loads. Small helpers find fitting posts, language parts and evaluations, and the table at the
 * end joins them to page paths. Language 0 goes with the Chinese pages and 1 with the Mongolian
 * ones wherever a helper takes it from the table's path.
 */
import type { World } from '../../server/world'
import type { Opening, Openings } from '../openings'

/**
 * The user whose posts and evaluations are looked up; the data must hold some of his, as the
 * lookups below take the first without a check.
 */
const me = 1
/**
 * Any writer's post will do here, but one has to be on the shelf in that language, or reading
 * `part` throws.
 */
const shown = (language: 0 | 1): Opening => ({ query: ({ posts }) => ({ id: posts.onShelf(language)[0]!.part.id }) })
const own = (world: World) => world.posts.of(me)[0]!
/**
 * `releaseId` is here the id of one language part. The edit entries for editrelease and
 * selectRegion give the id of the whole post under the same name, so the two must not be swapped.
 */
const ownPart = (language: 0 | 1): Opening => ({
  query: (world) => ({ releaseId: own(world).parts[language].id, categoryId: own(world).categoryId }),
})
/** The id of one language of a post that has evaluations and footprints. */
const partId = (world: World, language: 0 | 1) =>
  world.posts.of(me).find(({ parts }) => parts.every(({ footprints }) => footprints.length > 11))!.parts[language].id
/**
 * `partId` takes the first of the user's posts with at least 12 footprints in every language: one
 * with 12 and 11 is passed over. Both languages thus lead to the same post.
 */
const reader = (language: 0 | 1): Opening => ({ query: (world) => ({ id: partId(world, language) }) })
/** The id of an evaluation: one of a post, or one that the user gave. */
const given = ({ posts }: World, language: 0 | 1, of?: number) =>
  posts.list
    .map(({ parts }) => parts[language])
    .flatMap(({ id, scores }) => scores.filter(({ userId, entries }) => entries.length && (of ? id === of : userId === me)))[0]!.id
/**
 * The category of the first post of all, whoever wrote it, so that at least one post belongs to
 * it.
 */
const categoryId = ({ posts }: World) => posts.list[0]!.categoryId

/**
 * A page has one opening or a list of them, and `{}` opens it without a query. The same part id
 * goes by `id`, `releaseId` or `releaseInfoId`, depending on the page. `given` passes over
 * evaluations without entries; with a part id as its third argument it takes one made on that
 * part, by whomever, and without it one made by user 1.
 */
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
  '/pages/herdsman/cn/post/footprint': { query: (world) => ({ releaseInfoId: partId(world, 0), type: 'canChange' }) },
  '/pages/herdsman/mn/post/footprint': { query: (world) => ({ id: partId(world, 1), type: 'canChange' }) },
  '/pages/herdsman/cn/post/editfootprint': { query: (world) => ({ releaseInfoId: partId(world, 0) }) },
  '/pages/herdsman/cn/post/tube': { query: (world) => ({ releaseInfoId: partId(world, 0), type: 'canChange' }) },
  '/pages/herdsman/mn/post/tube': { query: (world) => ({ releaseId: partId(world, 1), type: 'canChange' }) },
  '/pages/herdsman/cn/post/edittube': { query: (world) => ({ scoreId: given(world, 0, partId(world, 0)) }) },
  '/pages/herdsman/mn/post/edittube': { query: (world) => ({ scoreId: given(world, 1, partId(world, 1)) }) },
  '/pages/herdsman/cn/my/myEvaluate/myevaluate': {},
  '/pages/herdsman/cn/my/myEvaluate/evaluateList': { query: (world) => ({ item: { id: given(world, 0), score: 4 } }) },
  '/pages/herdsman/mn/my/myEvaluate/evaluateList': { query: (world) => ({ item: { id: given(world, 1), score: 4 } }) },
  '/pages/msg/evaluate': [{ query: ({ posts }) => ({ id: posts.list[0]!.parts[0].id }) }, { query: () => ({ id: 1, type: 'order' }) }],
  '/pages/msg/showOrder': { query: (world) => ({ scoreId: given(world, 0) }) },
  '/pages/msg/userInfo': { query: () => ({ userId: 7 }) },
  '/pages/herdsman/cn/home/report': { query: () => ({ type: 'user', id: 7 }) },
  '/pages/herdsman/cn/home/reportDetail': {},
  '/pages/herdsman/cn/home/download': {},
  '/pages/herdsman/mn/home/release': { query: (world) => ({ item: own(world).parts[1].id }) },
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
  '/pages/herdsman/cn/post/editrelease': [
    { query: (world) => ({ categoryId: categoryId(world) }) },
    { query: (world) => ({ type: 'edit', categoryId: own(world).categoryId, releaseId: own(world).id, partId: own(world).parts[1].id }) },
  ],
  '/pages/herdsman/cn/post/selectRegion': [
    {},
    {
      // The id is that of the whole post, and the list holds the first of its regions alone.
      query: (world) => ({
        type: 'edit',
        releaseId: own(world).id,
        selectRegionList: [{ regionId: own(world).regions[0], regionName: '' }],
      }),
    },
  ],
}
