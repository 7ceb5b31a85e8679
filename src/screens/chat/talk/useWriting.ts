/*
 * Sends text, pictures and voice clips to one peer. Text goes straight over the websocket, while
 * pictures and clips are handed to sendFile, which carries on by itself. After handing over, each
 * way calls sent, so that call tells nothing of whether an upload has succeeded.
 */
import { sizeRefusal } from '@/common/client/upload'
import { taken } from '@/common/forms/taken'
import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import { fillBoth } from '@/common/texts/fill'
import { uploadRefused } from '@/common/texts/uploads'
import { useDraft } from '@/model/chat/drafts'
import { replaceEmoji } from '@/model/chat/emoji'
import { sendFile } from '@/model/chat/uploads'
import { pickPictures } from '@/platform/files'
import { ownMessage } from '@/store/chat/ownMessage'
import type { UserId } from '@/store/chat/records'
import { useWebsocketStore } from '@/store/websocketStore'

/** Sends what the user writes, says or chooses to the peer of the page, for the pasture that it was opened in. */
export function useWriting(peer: UserId, ranchId: number, sent: () => void) {
  const { cn } = useLang()
  const { say } = usePage()
  const chat = useWebsocketStore()
  const text = useDraft(peer)

  function sendText() {
    // Stops only an empty text; one of mere spaces is sent.
    if (!text.value) return
    chat.WEBSOCKET_SEND(ownMessage(peer, { type: 'TEXT', message: replaceEmoji(text.value) }), { ranchId })
    // Cleared only after the message has been built from it. The ref comes from useDraft, so this
    // empties the peer's draft too.
    text.value = ''
    sent()
  }

  async function chooseImage() {
    const sourceType = cn ? undefined : (['album'] as ['album'])
    const files = (await taken(pickPictures({ sizeType: ['compressed'], sourceType }))) ?? []
    const refusal = sizeRefusal('image', files)
    // One refusal holds back the whole choice: no picture of it is sent.
    if (refusal) return say(fillBoth(uploadRefused, refusal.msg), 2000)
    for (const { path } of files) void sendFile({ type: 'PICTURE', path, to: peer, ranchId })
    sent()
  }

  function sendClip(path: string, duration: number) {
    void sendFile({ type: 'AUDIO', path, duration, to: peer, ranchId })
    sent()
  }

  return { text, sendText, chooseImage, sendClip }
}
