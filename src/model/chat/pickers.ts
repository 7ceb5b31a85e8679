import type { Lang } from '@/common/language'
import { $api, type Page } from '@/common/request'
import { getListValue, type PostCard } from '@/model/posts/marketCards'
import { usePostList, withCards } from '@/model/posts/marketPosts'
import { ownCards, type OwnPart } from '@/model/posts/ownPosts'
import type { ProductInfo } from '@/store/chat/cards'

/** The user's own posts, each with the card that a chat sends of it. */
export function useSendablePosts(lang: Lang) {
  const parts = new Map<number, OwnPart>()
  const list = usePostList(
    async (page) => {
      const [language, limit] = lang === 'cn' ? [0, 100] : [1, 10]
      const answer = await $api.GET<Page<OwnPart>>('release/releaseinfo/mine', { page, language, limit, releaseType: 0 })
      return withCards(answer, (part) => {
        parts.set(part.id, part)
        // A post without a word says nothing in a chat either.
        return part.props?.length ? ownCards(part, lang) : []
      })
    },
    ({ thumbnailUrl, networkUrl, url }) => (lang === 'cn' && thumbnailUrl) || networkUrl || url,
  )

  function cardOf({ id, picture }: PostCard): ProductInfo {
    const text = (place: number) => getListValue(parts.get(id)?.props ?? [], place, lang)
    return { id, imageUrl: picture || '/static/post/dont_have_image.png', title: text(1), content: text(2), price: text(4) }
  }

  return { list, cardOf }
}

/** What a buying point wants to buy. */
export interface Purchase {
  id: number
  title: string
  /** A file; 0 for none */
  coverId?: number
  livestockTypeId: number
  livestockVarietyId?: number
  qty: number
  remainingQty: number
  /** Yuan a head */
  unitDeposit: number
  /** Yuan a kg */
  unitPrice: number
  pickUpTime: number
  views: number
  createTime: number
}

/** All that a buying point wants, at once. */
export const purchasesOf = (songgeId: number) => $api.GET<Page<Purchase>>(`purchase/purchase/?songgeId=${songgeId}`)

export const buyingPoint = (id: number) => $api.GET<{ name?: string } | null>(`songge/songge/${id}`)

/** A species that a pasture has on sale. */
export interface Sale {
  id: number
  livestockSoldType?: number
  qty: number
}

/** What a pasture sells, the most animals first. */
export async function salesOf(ranchId: number) {
  const answer = await $api.GET<Sale[]>(`purchase/sale/ranch?ranchId=${ranchId}`)
  if (!Array.isArray(answer.result)) return answer
  const sold = answer.result.filter(({ livestockSoldType }) => livestockSoldType)
  return { ...answer, result: sold.sort((one, other) => other.qty - one.qty) }
}
