import { $api, type Page } from '@/common/client/request'
import { pageSize } from '@/common/records/useList'
import { dateStr } from '@/common/times'
import { cardsOf, getListValue } from './marketCards'
import type { PostPart } from './marketDetail'
import { usePostList, withCards } from './marketPosts'

/** What narrows the posts of a category: at most one option for each of its fields. */
interface PropsChoice {
  categoryId: number
  regionId?: number
  orderby?: string
  /** Option ids by the field's id */
  options: Record<string, number>
}

/** The Chinese posts of a category by the options chosen in their fields. Their ages are told in Mongolian. */
export function usePostsByProps(choice: () => PropsChoice) {
  let chosen: PropsChoice
  return usePostList(async (page) => {
    if (page === 1) chosen = choice()
    const { categoryId, regionId, orderby, options } = chosen
    const properties = Object.entries(options)
      .map(([propertyId, value]) => ({ propertyId: Number(propertyId), value }))
      .sort((a, b) => a.propertyId - b.propertyId)
    const answer = await $api.GET<Page<PostPart>>('release/releaseinfo', {
      categoryId,
      language: 0,
      sort: 'desc',
      page,
      limit: pageSize,
      properties: JSON.stringify(properties),
      ...(regionId && { regionId }),
      ...(orderby && { orderby }),
    })
    return withCards(answer, (post) =>
      cardsOf(post.id, post, dateStr(post.createTime, 'mn'), 'cn').map((card) =>
        Object.assign(card, { about: getListValue(post.props, 2, 'cn') }),
      ),
    )
  })
}
