/*
 * Reaches a post's publisher by telephone or chat, and notes the contact in both cases. A call
 * runs in order: confirm, read the number, note the contact, send the publisher a notice, dial.
 * Publisher and card are passed as functions, so they are read at the moment of use.
 */
import { useActing } from '@/common/forms/useActing'
import { usePage } from '@/common/page/usePage'
import { herdsman } from '@/common/texts/herdsman'
import { words } from '@/common/texts/words'
import { useCalling } from '@/components/person/useCalling'
import { readContactPhone, noteContact } from '@/model/posts/marketDetail'
import type { ProductInfo } from '@/store/chat/cards'
import { openChat } from '@/store/chat/openChat'
import { ownMessage } from '@/store/chat/ownMessage'
import { useWebsocketStore } from '@/store/websocketStore'
import { texts } from './texts'

interface Publisher {
  userId: number
  userName?: string
}

/** The two ways to a post's publisher: the telephone, and the chat with the post's card at hand. */
export function useContact(publisher: () => Publisher, card: () => ProductInfo) {
  const { here, say } = usePage()
  const { acting: calling, act } = useActing()
  const dial = useCalling()

  function call() {
    // Taken before the question, so the number, the note and the notice all concern the post that
    // was asked about.
    const { id, title } = card()
    return act({
      ask: { text: words.confirmCall, yes: words.call },
      send: () => readContactPhone(id),
      async done(contact) {
        await here()
        // Without a number nothing is noted and the publisher gets no notice.
        if (!contact?.phone) return say(herdsman.checkTheNetwork)
        noteContact(id)
        useWebsocketStore().WEBSOCKET_SEND(ownMessage(publisher().userId, { type: 'NOTICE', message: texts.noticed + title }))
        await dial(contact.phone)
      },
    })
  }

  function chat() {
    const productInfo = card()
    noteContact(productInfo.id)
    // Not awaited, so `chat` returns at once.
    void openChat({ ...publisher(), productInfo })
  }

  return { calling, call, chat }
}
