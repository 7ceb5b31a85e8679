import { $api, type Page } from '@/common/client/request'
import { useLang } from '@/common/language'
import type { PostCard } from './marketCards'
import { collect, dropGone } from './marketDetail'
import { usePostList, withCards } from './marketPosts'
import { ownCards, type OwnPart } from './ownPosts'

interface CollectedPart extends OwnPart {
  /** There when the post no longer exists */
  deleteTime?: number
}

/** The posts that the user collected, in one language. All pages answer the keyword that the first was asked with. */
export function useCollection(wanted: () => string) {
  const { lang } = useLang()
  const [language, limit] = lang === 'cn' ? [0, 20] : [1, 100]
  let keyword = ''
  return usePostList(
    async (page) => {
      if (page === 1) keyword = wanted()
      const answer = await $api.GET<Page<CollectedPart>>('release/usercollect', { language, keyword, page, limit })
      return withCards(answer, (part) => ownCards(part, lang).map((card) => Object.assign(card, { gone: Boolean(part.deleteTime) })))
    },
    { addressOf: ({ thumbnailUrl, networkUrl, url }) => thumbnailUrl || networkUrl || url, shows: ['collection'] },
  )
}

/** Lets a post go. */
export const dropCollected = ({ id, gone }: PostCard) => (gone ? dropGone(id) : collect(id, false))
