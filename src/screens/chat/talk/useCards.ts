import { onShow, onUnload } from '@/common/page/hooks'
import type { Route } from '@/common/page/route'
import type { Query } from '@/common/page/values'
import { usePage } from '@/common/page/usePage'
import { cardEvents, type Cards, type CardType } from '@/store/chat/cards'
import { ownMessage } from '@/store/chat/ownMessage'
import type { UserId } from '@/store/chat/records'
import { useWebsocketStore } from '@/store/websocketStore'

/** Sends cards to the peer: those that lie ready, and those that are picked on a page that this one opened. */
export function useCards(peer: UserId, sent: () => void) {
  const chat = useWebsocketStore()
  const { fromRanchId: ranchId } = chat
  const { open } = usePage()
  /** Below another chat page this one hears the same events. */
  let picking = false

  function sendCard<T extends CardType>(type: T, card: Cards[T]) {
    const post = type === 'RELEASE' ? (card as Cards['RELEASE']) : undefined
    const message = post ? Number(post.id) : JSON.stringify(card)
    chat.WEBSOCKET_SEND(ownMessage(peer, { type, message }), { ranchId, card: post })
    sent()
  }

  function pick<R extends Route>(route: R, query?: Query<R>) {
    picking = true
    open(route, query)
  }
  onShow(() => (picking = false))

  const hearers = (Object.keys(cardEvents) as CardType[]).map((type) => {
    const hear = (card: string) => {
      if (picking) sendCard(type, JSON.parse(card) as Cards[CardType])
      picking = false
    }
    uni.$on(cardEvents[type], hear)
    return () => uni.$off(cardEvents[type], hear)
  })
  onUnload(() => hearers.forEach((stop) => stop()))

  return { sendCard, pick }
}
