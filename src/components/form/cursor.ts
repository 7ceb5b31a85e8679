import { ref } from 'vue'

/**
 * Has a native field begin to write at a tap beside it. uni-app moves the cursor when it is told otherwise than last time: with
 * false in between, a field where it stands already would be left first.
 */
export function useCursor(focused = false) {
  const cursor = ref<boolean | 'true'>(focused)
  const begin = () => void (cursor.value = cursor.value === true ? 'true' : true)
  return { cursor, begin }
}
