/*
 * Hands a page one action that clears the file data, lightens the chat, awaits the web cache and
 * only then reports success.
 */
import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import { herdsman } from '@/common/texts/herdsman'
import { clearWebCache } from '@/platform/system'
import { lighten } from '@/store/chat/lighten'
import { useFileDataStore } from '@/store/fileDataStore'
import { useWebsocketStore } from '@/store/websocketStore'

const cleaned = { cn: '清除成功!', mn: herdsman.tips.cleanCacheOk.mn }

/** Removes what the app can fetch again. Only the Mongolian page asks first. */
export function useCleanCache() {
  const { cn } = useLang()
  const { ask, sayDone } = usePage()
  const chat = useWebsocketStore()
  return async () => {
    // A refusal ends here, before anything has been touched; in Chinese `ask` is not even called.
    if (!cn && !(await ask(herdsman.tips.confirmCleanCache))) return
    useFileDataStore().clearFileData()
    lighten(chat.message)
    chat.keepAll()
    await clearWebCache()
    sayDone(cleaned)
  }
}
