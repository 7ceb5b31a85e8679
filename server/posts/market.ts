/*
 * Registers the routes for browsing categories and searching posts, and holds no state of its own.
 * Lists of categories go out without their props, which come with the category asked for by id.
 * The two search routes turn the call's fields into a wish for `search` and page its result; they
 * differ in the form of the answer, feedDocument for one and partRecord for the other.
 */
import { pageOf } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import type { Category, CategoryClass } from './categories'
import { search, type Found } from './marketSearch'
import { filledProps, partRecord } from './publishRecords'

/**
 * Makes a copy without the props and leaves the shared category as it is.
 */
const withoutProps = ({ props: _, ...category }: Category) => category

const classRecord = ({ categories, ...one }: CategoryClass) => ({ ...one, categories: categories.map(withoutProps) })

/** A search result, in the form of the index that it comes from. */
function feedDocument(call: Call, { post, part, content }: Found) {
  // The order of the parts is fixed, Chinese then Mongolian, and matches the language numbers 0
  // and 1.
  const [cn, mn] = post.parts
  const info = {
    props: filledProps(call.world.categories.get(post.categoryId)!, content, part.language),
    pageviews: part.pageviews,
    create_time: part.createTime,
  }
  // Both part ids are given, but the content comes under one key only, chosen by the language of
  // the part that was found.
  return {
    id: post.id,
    release_info_cn_id: cn.id,
    release_info_mn_id: mn.id,
    [part.language ? 'info_mn' : 'info_cn']: info,
  }
}

/** Browsing: the tree of categories, and the posts that people may see. */
export const market: Area = {
  main(routes, { categories, posts }) {
    routes.get('category/industry', () => categories.industries)
    routes.get('category/category', (call) => {
      const industryId = call.number('industryId')
      // Without an industryId, or with 0, the classes of all industries are returned.
      return categories.classes.filter((one) => !industryId || one.industryId === industryId).map(classRecord)
    })
    routes.get('category/category/user', (call) =>
      categories.classes.flatMap((one) => {
        const open = one.categories.filter((category) => categories.isOpenTo(call.user, category))
        // An empty array makes flatMap drop a class in which the user may not post anywhere.
        return open.length ? [classRecord({ ...one, categories: open })] : []
      }),
    )
    routes.get('category/category/:id', (call) => {
      const category = categories.get(call.needNumber('id'))
      if (!category) throw call.missing('分类不存在', 'ᠲᠤᠰ ᠠᠩᠭᠢᠯᠠᠯ ᠦᠭᠡᠢ')
      return category
    })
    // The categories where most is offered.
    routes.get('category/usercategory', () => {
      const number = (category: Category) => posts.list.filter((post) => post.categoryId === category.id).length
      // Counts first and sorts afterwards, so each category is counted once. Categories with equal
      // counts keep their order from `categories.all`.
      const ranked = categories.all.map((category) => ({ category, place: number(category) })).sort((a, b) => b.place - a.place)
      return ranked.slice(0, 9).map(({ category }) => withoutProps(category))
    })

    routes.get('search/release/search', (call) => {
      const found = search(call, {
        language: call.language,
        regionId: call.number('regionId'),
        categoryId: call.number('categoryId'),
        releaseType: call.number('releaseType'),
        keyword: call.text('keyword'),
        order: call.text('field'),
      })
      return pageOf(found, call, (one) => feedDocument(call, one))
    })
    routes.get('release/releaseinfo', (call) => {
      // No release type is passed, so `search` takes 0.
      const found = search(call, {
        language: call.language,
        regionId: call.number('regionId'),
        categoryId: call.number('categoryId'),
        order: call.text('orderby'),
        choices: call.list<{ propertyId: number; value: number }>('properties'),
      })
      // `search` puts the highest rank first, so ascending order is its reverse, ties included.
      // Reversing in place is fine because `search` builds a new array for each call.
      return pageOf(call.text('sort') === 'asc' ? found.reverse() : found, call, ({ post, part, content }) =>
        partRecord(call, post, part, content),
      )
    })
  },
}
