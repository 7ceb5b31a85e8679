import { ref } from 'vue'
import { onHide, onUnload } from '@/common/page/hooks'
import { keep, keptText } from '@/common/storage'
import type { UserId } from '@/store/chat/records'
import { useWebsocketStore } from '@/store/websocketStore'

/** What the user is writing to somebody. It is still there when he was called away, or the app was ended. */
export function useDraft(peer: UserId) {
  const { userId, fromRanchId } = useWebsocketStore()
  const key = `draft${userId}ranch${fromRanchId}to${peer}`
  const draft = ref(keptText(key))
  let kept = draft.value

  function save() {
    if (draft.value === kept) return
    kept = draft.value
    if (kept) keep(key, kept)
    else uni.removeStorageSync(key)
  }
  onHide(save)
  onUnload(save)
  return draft
}
