/*
 * Builds the menu entries for one chat. Each entry holds a text and a press that opens a page
 * through the pick handed in from useCards. The list is computed, so in a pasture it grows by the
 * purchase entry once the buying points have arrived and one of them belongs to the peer.
 */
import { computed, ref } from 'vue'
import { sameId } from '@/common/client/sameId'
import type { Route } from '@/common/page/route'
import type { Query } from '@/common/page/values'
import { useRows } from '@/common/records/useRecord'
import type { MenuEntry } from '@/components/overlay/QuickMenu.vue'
import { readBuyingPoints } from '@/model/sale/buyingPoints'
import type { UserId } from '@/store/chat/records'
import { texts } from '../texts'
import type { useCards } from './useCards'

/** What can be sent besides words: for himself a user offers his posts, for a pasture its animals and orders. */
export function useMenu(peer: UserId, inRanch: boolean, pick: ReturnType<typeof useCards>['pick']) {
  const isOpen = ref(false)
  const { rows: points } = useRows(readBuyingPoints, { of: () => inRanch, beside: true })
  /** The peer's buying point, if he has one */
  const songgeId = computed(() => points.value?.find(({ createUid }) => sameId(createUid, peer))?.id)

  const entry = <R extends Route>(text: MenuEntry['text'], route: R, query?: Query<R>): MenuEntry => ({
    text,
    // Goes through pick and not through a plain open: pick marks this page as the one that waits,
    // and useCards sends a chosen card only while that mark is set.
    press: () => pick(route, query),
  })

  const entries = computed(() => {
    if (!inRanch) {
      return [
        entry(texts.sendProductInformation, '/pages/msg/myProductList'),
        entry(texts.sendEvaluationRequest, '/pages/msg/myScoreList', { userId: peer }),
      ]
    }
    // No id means that the points are still on their way or that none is the peer's. Both leave
    // the entry out.
    const purchases = songgeId.value ? [entry(texts.sendPurchase, '/pages/msg/songgePurchaseList', { songgeId: songgeId.value })] : []
    return [
      entry(texts.sendSellLivestock, '/pages/msg/livestockListOne', { type: 'chat' }),
      entry(texts.sendOrder, '/pages/msg/toBeEvaluatedList', { songge_user_id: peer }),
      ...purchases,
    ]
  })

  return { isOpen, entries }
}
