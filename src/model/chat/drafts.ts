import { ref, type Ref } from 'vue'
import { onHide, onUnload } from '@/common/page/hooks'
import { keep, keptText } from '@/common/storage'
import type { UserId } from '@/store/chat/records'
import { useWebsocketStore } from '@/store/websocketStore'

/** One for all chat pages with the same person: one may lie above another. */
const drafts = new Map<string, Ref<string>>()

/** What the user is writing to somebody. It is still there when he was called away, or the app was ended. */
export function useDraft(peer: UserId) {
  const { userId, fromRanchId } = useWebsocketStore()
  const key = `draft${userId}ranch${fromRanchId}to${peer}`
  const draft = drafts.get(key) ?? ref(keptText(key))
  drafts.set(key, draft)

  function save() {
    if (draft.value === keptText(key)) return
    if (draft.value) keep(key, draft.value)
    else uni.removeStorageSync(key)
  }
  onHide(save)
  onUnload(save)
  return draft
}
