import { ref, watch, type Ref } from 'vue'
import { onHide, onUnload } from '@/common/page/hooks'
import { keep, keptText } from '@/common/storage'
import { hearOtherTabs } from '@/platform/otherTabs'
import type { UserId } from '@/store/chat/records'
import { useWebsocketStore } from '@/store/websocketStore'

interface Draft {
  text: Ref<string>
  /** What the phone held of it when this tab last wrote or took it */
  kept: string
}

/** One for all chat pages with the same person: one may lie above another. */
const drafts = new Map<string, Draft>()

/** What another tab of the browser has sent or written stands here, too, unless its user has written on here. */
hearOtherTabs((key) => {
  const draft = drafts.get(key)
  if (draft && draft.text.value === draft.kept) draft.text.value = draft.kept = keptText(key)
})

/** What the user is writing to somebody. It is still there when he was called away, or the app was ended. */
export function useDraft(peer: UserId) {
  const { userId, fromRanchId } = useWebsocketStore()
  const key = `draft${userId}ranch${fromRanchId}to${peer}`
  const draft = drafts.get(key) ?? { text: ref(keptText(key)), kept: keptText(key) }
  drafts.set(key, draft)
  const { text } = draft

  function save() {
    if (text.value === draft.kept) return
    // What another tab has written since was not sent here.
    if (!text.value && keptText(key) === draft.kept) uni.removeStorageSync(key)
    if (text.value && !keep(key, text.value)) return
    draft.kept = text.value
  }
  onHide(save)
  onUnload(save)
  // What was sent is no draft any more, for other tabs and after a sudden end either.
  watch(text, (now) => now || save())
  return text
}
