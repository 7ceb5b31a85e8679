/*
 * Gives a chat the user's own posts to pick from, and reads a single post in the form a chat
 * shows. Both lists are loaded page by page, and while a page is turned into cards, the details
 * that cards lack are noted by post id. The functions returned beside the lists look up those
 * notes, so they know only posts whose page was already loaded.
 */
import { $api, type ApiResponse, type Page } from '@/common/client/request'
import { useLang } from '@/common/language'
import { getListValue, type PostCard } from '@/model/posts/marketCards'
import { releaseType, usePostList, withCards } from '@/model/posts/marketPosts'
import { ownCards, readRelease, type OwnPart } from '@/model/posts/ownPosts'
import type { ReleaseInfo } from '@/model/posts/release'
import type { ProductInfo, ReleaseCard, ReleaseCardPart } from '@/store/chat/cards'
import { withCovers } from '@/store/chat/covers'
import type { UserId } from '@/store/chat/records'

/** The user's own posts, each with the card that a chat sends of it. */
export function useSendablePosts() {
  const { lang } = useLang()
  const parts = new Map<number, OwnPart>()
  const list = usePostList(
    async (page) => {
      const [language, limit] = lang === 'cn' ? [0, 100] : [1, 10]
      const answer = await $api.GET<Page<OwnPart>>('release/releaseinfo/mine', { page, language, limit, releaseType })
      // `part` is noted here because `cardOf` later gets the card alone and needs the full
      // `props`.
      return withCards(answer, (part) => {
        parts.set(part.id, part)
        return ownCards(part, lang)
      })
    },
    { addressOf: ({ thumbnailUrl, networkUrl, url }) => (lang === 'cn' && thumbnailUrl) || networkUrl || url },
  )

  function cardOf({ id, picture }: PostCard): ProductInfo {
    const text = (place: number) => getListValue(parts.get(id)?.props ?? [], place, lang)
    // `||` lets an empty address fall back to the placeholder too, not just a missing one.
    return { id, imageUrl: picture || '/static/post/dont_have_image.png', title: text(1), content: text(2), price: text(4) }
  }

  return { list, cardOf }
}

export const scoreStatus = { missing: 0, given: 1 }

interface AskablePart extends OwnPart {
  scoreStatus?: number
}

/** The user's own posts, and whether a peer has evaluated them, see `scoreStatus`. */
export function useAskablePosts(peer: UserId) {
  const { lang } = useLang()
  const scores = new Map<number, number | undefined>()
  const list = usePostList(async (page) => {
    const [language, limit] = lang === 'cn' ? [0, 100] : [1, 20]
    const answer = await $api.GET<Page<AskablePart>>('release/releaseinfo/unevaluate', {
      userId: peer,
      releaseType,
      language,
      page,
      limit,
    })
    return withCards(answer, (part) => {
      scores.set(part.id, part.scoreStatus)
      return ownCards(part, lang)
    })
  })
  // Gives undefined both for a post not loaded yet and for one that came without a status.
  return { list, scoreOf: ({ id }: PostCard) => scores.get(id) }
}

/** A post as a chat shows it, in both languages. */
export async function readReleaseCard(partId: number): Promise<ApiResponse<ReleaseCard>> {
  const answer = await readRelease(partId)
  if (!answer.result) return { ...answer, result: undefined }
  const { releaseInfoCn, releaseInfoMn } = answer.result
  // A language without an id becomes undefined, and `JSON.stringify` then drops its key: a post
  // written in one language yields a card with that one alone.
  const part = ({ id, props = [] }: ReleaseInfo) => (id ? ({ id, props } as ReleaseCardPart) : undefined)
  const card: ReleaseCard = {
    releaseInfoCn: part(releaseInfoCn),
    releaseInfoMn: part(releaseInfoMn),
    userId: releaseInfoCn.userId ?? releaseInfoMn.userId,
  }
  const whole = await withCovers({ type: 'SCORE', message: JSON.stringify(card) })
  // Without an answer from `withCovers` the card is still shown, as it was built above.
  return { ...answer, result: whole ? (JSON.parse(whole) as ReleaseCard) : card }
}
