import { nextTick, ref } from 'vue'

/** Has a native field begin to write at a tap beside it. A tap in it while it is `writing` only moves the cursor. */
export function useCursor(focused?: boolean) {
  const cursor = ref(focused)
  const writing = ref(false)
  /** uni-app moves the cursor only when it is told otherwise than last time. */
  async function begin() {
    if (writing.value) return
    cursor.value = false
    await nextTick()
    cursor.value = true
  }
  return { cursor, writing, begin }
}
