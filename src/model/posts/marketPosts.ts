import { filesOf } from '@/common/client/files'
import { $api, type ApiResponse, type Page } from '@/common/client/request'
import type { FileRecord } from '@/common/client/upload'
import { languageNumber, useLang } from '@/common/language'
import type { Loading } from '@/common/records/keepTrue'
import { pageSize, useList } from '@/common/records/useList'
import { cardDate } from '@/common/times'
import type { Time } from '@/common/util'
import { cardsOf, type FilledProp, type PostCard } from './marketCards'

/** All posts of this app are of this type. */
export const releaseType = 0

interface IndexedPart {
  props: FilledProp[]
  pageviews: number
  create_time: Time
}

/** A post as the market's index knows it. */
interface FeedDocument {
  id: number
  release_info_cn_id: number
  release_info_mn_id: number
  info_cn?: IndexedPart
  info_mn?: IndexedPart
}

export type SortField = 'pageviews' | 'score_count' | 'score_avg' | 'create_time'

/** What a reader wants to see. */
interface PostChoice {
  /** Empty while no region is known */
  regionId: number | ''
  keyword?: string
  categoryId?: number
  /** The server's own order without */
  field?: SortField
}

type CardPage = ApiResponse<Page<PostCard>>

/** An answer with cards in place of its records. */
export function withCards<T>(answer: ApiResponse<Page<T>>, cards: (record: T) => PostCard[]): CardPage {
  const { result, ...rest } = answer
  if (!Array.isArray(result?.list)) return rest
  const { list } = result
  return { ...rest, result: { ...result, list: list.flatMap(cards), sent: list.length } }
}

const networkAddress = ({ networkUrl, url }: FileRecord) => networkUrl || url

interface HowShown extends Loading {
  /** Where a card's picture is fetched */
  addressOf?: (file: FileRecord) => string
}

/** A paged list of cards. The pictures of a page come after its words, with one request. */
export function usePostList(fetchPage: (page: number) => Promise<CardPage>, { addressOf = networkAddress, ...loading }: HowShown = {}) {
  async function findCovers(cards: PostCard[]) {
    const files = await filesOf(cards.map(({ cover }) => cover))
    for (const card of cards) {
      const file = files.get(card.cover ?? 0)
      if (file) card.picture = addressOf(file)
    }
  }

  return useList(async (page) => {
    const answer = await fetchPage(page)
    if (answer.result) void findCovers(answer.result.list)
    return answer
  }, loading)
}

/** The market's posts for a choice. All pages answer the choice that the first one was asked with. */
export function useMarketPosts(choice: () => PostChoice, loading?: Loading) {
  const { lang } = useLang()
  let chosen: PostChoice
  return usePostList(async (page) => {
    if (page === 1) chosen = choice()
    const { keyword = '', categoryId, field, regionId } = chosen
    const answer = await $api.GET<Page<FeedDocument>>('search/release/search', {
      page,
      limit: pageSize,
      regionId,
      language: languageNumber(lang),
      keyword,
      releaseType,
      ...(categoryId && { categoryId }),
      ...(field && { field }),
    })
    return withCards(answer, (post) => {
      const [id, part] = lang === 'cn' ? [post.release_info_cn_id, post.info_cn] : [post.release_info_mn_id, post.info_mn]
      return part ? cardsOf(id, part, cardDate(part.create_time), lang) : []
    })
  }, loading)
}
