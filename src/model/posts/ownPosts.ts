import { changes } from '@/common/client/changes'
import { ending } from '@/common/client/ending'
import { filesOf } from '@/common/client/files'
import { $api, type Page } from '@/common/client/request'
import type { FileRecord } from '@/common/client/upload'
import { useLang, type Lang } from '@/common/language'
import { cut } from '@/common/texts/cut'
import { getListValue, publishedCards, type FilledProp, type PostCard } from './marketCards'
import type { PostPart } from './marketDetail'
import { releaseType, usePostList, withCards } from './marketPosts'
import type { Release } from './release'

/** One language of an own post, as lists and the overview show it. */
export interface OwnPart extends PostPart {
  /** How it is rated on average */
  score?: number
}

/** The cover of an own post may also be a picture that stands on no card. */
const coverOf = (props: readonly FilledProp[]) =>
  props.filter(({ isTitle, titleSort, type }) => titleSort === 0 && (Number(isTitle) === 1 || type === 'picture')).pop()

/** An own post's card, with its age. */
export function ownCards(part: OwnPart, lang: Lang): PostCard[] {
  const own = { cover: Number(coverOf(part.props ?? [])?.value) || undefined, hidden: part.isRelease === 0 }
  return publishedCards(part, lang).map((card) => Object.assign(card, own))
}

const covers = {
  cn: ({ thumbnailUrl, url }: FileRecord) => thumbnailUrl || url,
  mn: ({ url }: FileRecord) => url,
}

/** A card that also says what its post is about and how it is rated. */
export const describedCards = (part: OwnPart, lang: Lang) =>
  ownCards(part, lang).map((card) =>
    Object.assign(card, {
      title: cut(card.title, 40),
      about: cut(getListValue(part.props ?? [], 2, lang), 50),
      score: part.score,
    }),
  )

/** What the user published, in one language. */
export function useOwnPosts(cardsIn = ownCards) {
  const { lang } = useLang()
  const [language, limit] = lang === 'cn' ? [0, 50] : [1, 20]
  return usePostList(
    async (page) => {
      const answer = await $api.GET<Page<OwnPart>>('release/releaseinfo/mine', { page, language, limit, releaseType })
      return withCards(answer, (part) => cardsIn(part, lang))
    },
    { addressOf: covers[lang], shows: ['posts'], shared: true },
  )
}

/** What the overview of one language shows. Without an id it was never written, and only its post is known. */
export type PartOverview = Partial<OwnPart> & { releaseId?: number; categoryId?: number }

export const readOverview = (id: number, lang: Lang) => {
  const [language, isNative] = lang === 'cn' ? [0, 1] : [1, 0]
  return $api.GET<PartOverview>(`release/releaseinfo/${id}/user`, { language, isNative })
}

/** Where the cover of a part lies; empty when it has none. */
export async function readCoverAddress(partId: number): Promise<string> {
  const { result } = await $api.GET<number>('release/releaseinfo/titleFile', { releaseInfoId: partId })
  return (await filesOf([result])).get(Number(result))?.url ?? ''
}

/** The whole post that one of its parts belongs to. */
export const readRelease = (partId: number) => $api.GET<Release>('release/release/by/releaseinfo', { release_info_id: partId })

/** Puts a post on the shelf or takes it off. */
export const shelve = (id: number, on: boolean) => changes('posts', $api.POST(`release/release/${id}/release?status=${on ? 1 : 0}`))

export const deletePost = (id: number, partId: number) =>
  changes(
    'posts',
    ending($api.DELETE(`release/release/${id}`), () => readRelease(partId)),
  )
