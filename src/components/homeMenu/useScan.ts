/*
 * Gives a screen one function that runs a scan to its outcome. The kind that is read from the text
 * picks at most one request, and what follows it, a message or a page, is handed to send as done.
 */
import { taken } from '@/common/forms/taken'
import { useSending } from '@/common/forms/useSending'
import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import { askToJoin } from '@/model/pastures/pasture'
import { scanCode } from '@/platform/scanner'
import { readPersonWithCode } from '@/store/deepLinks'
import { scanned } from './scanned'
import { texts } from './texts'

/** Scans a code: a pasture's asks to join it, a person's opens his business card, any other does nothing. */
export function useScan() {
  const { openIn, say, whileWaiting } = usePage()
  const { lang } = useLang()
  const { send } = useSending()

  return async function scan() {
    const text = await taken(scanCode(['qrCode', 'barCode']))
    // Only an empty text is reported; a missing one goes on and ends silently, like a foreign
    // code.
    if (text === '') return say(texts.unreadable)
    const { kind, code } = scanned(text ?? '') ?? {}
    // A kind comes only together with a code that is not empty, hence the code! here and below.
    if (kind === 'ranch') await send(() => whileWaiting(askToJoin(code!)), { done: () => say(texts.askedToJoin) })
    if (kind === 'herdsman') {
      await send(() => whileWaiting(readPersonWithCode(code!)), {
        done: ({ id }) => openIn(lang, '/pages/herdsman/cn/home/businessInformation', { userId: id }),
      })
    }
  }
}
