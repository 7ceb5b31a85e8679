/*
 * Sends stuck messages again or deletes them, one row at a time or many at once. Messages wait in
 * the websocket store and files in the uploads, so both actions take the two lists together.
 * handle makes such a pair from a single row and passes it on to sendAgain or drop.
 */
import { usePage } from '@/common/page/usePage'
import { words } from '@/common/texts/words'
import type { TalkRow } from '@/model/chat/talk'
import { dropUpload, tryUpload, type Upload } from '@/model/chat/uploads'
import type { Unsent } from '@/store/chat/outbox'
import { useWebsocketStore } from '@/store/websocketStore'
import { texts } from '../texts'

interface Stuck {
  unsent: Unsent[]
  failed: Upload[]
}

/** What the user can do about messages that have not gone out. */
export function useUnsent() {
  const chat = useWebsocketStore()
  const { ask, choose, say } = usePage()

  function sendAgain({ failed }: Stuck) {
    chat.sendWaiting()
    for (const upload of failed) void tryUpload(upload)
  }

  async function drop({ unsent, failed }: Stuck) {
    // Copies, because the lists may change while the question is open; the count below needs what
    // was there when the user was asked.
    const gone = { unsent: [...unsent], failed: [...failed] }
    if (!(await ask(texts.askDelete, undefined, { danger: true }))) return
    const waiting = gone.unsent.filter(chat.waits)
    chat.dropWaiting(waiting)
    // dropUpload does the dropping while filter counts its successes. Of three messages, one sent
    // during the question leaves dropped at 2, and 2 < 3 brings the notice.
    const dropped = waiting.length + gone.failed.filter(dropUpload).length
    // What has gone out meanwhile cannot be taken back: its user hears so.
    if (dropped < gone.unsent.length + gone.failed.length) say(words.sentSuccessfully)
  }

  async function handle({ unsent, upload }: TalkRow) {
    // An upload still under way, or a message that no longer waits, offers no choice.
    if ((upload && !upload.failed) || (unsent && !chat.waits(unsent))) return
    const stuck = { unsent: unsent ? [unsent] : [], failed: upload ? [upload] : [] }
    const way = await choose([texts.again, texts.delete])
    if (way === 0) sendAgain(stuck)
    if (way === 1) await drop(stuck)
  }

  return { sendAgain, drop, handle }
}
