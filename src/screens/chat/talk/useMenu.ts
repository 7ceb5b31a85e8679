import { computed, ref } from 'vue'
import { reported } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import type { Route } from '@/common/page/route'
import type { Query } from '@/common/page/values'
import type { MenuEntry } from '@/components/overlay/QuickMenu.vue'
import { readBuyingPoints } from '@/model/sale/buyingPoints'
import type { UserId } from '@/store/chat/records'
import { texts } from '../texts'
import type { useCards } from './useCards'

/** What can be sent besides words: for himself a user offers his posts, for a pasture its animals and orders. */
export function useMenu(peer: UserId, inRanch: boolean, pick: ReturnType<typeof useCards>['pick']) {
  const isOpen = ref(false)
  /** The peer's buying point, if he has one */
  const songgeId = ref<number>()

  async function findPoint() {
    const answer = await readBuyingPoints().catch(reported)
    songgeId.value = answer?.result?.list?.find(({ createUid }) => sameId(createUid, peer))?.id
  }
  if (inRanch) void findPoint()

  const entry = <R extends Route>(text: MenuEntry['text'], route: R, query?: Query<R>): MenuEntry => ({
    text,
    press: () => pick(route, query),
  })

  const entries = computed(() => {
    if (!inRanch) {
      return [
        entry(texts.sendProductInformation, '/pages/msg/myProductList'),
        entry(texts.sendEvaluationRequest, '/pages/msg/myScoreList', { userId: peer }),
      ]
    }
    const purchases = songgeId.value ? [entry(texts.sendPurchase, '/pages/msg/songgePurchaseList', { songgeId: songgeId.value })] : []
    return [
      entry(texts.sendSellLivestock, '/pages/msg/livestockListOne', { type: 'chat' }),
      entry(texts.sendOrder, '/pages/msg/toBeEvaluatedList', { songge_user_id: peer }),
      ...purchases,
    ]
  })

  return { isOpen, entries }
}
