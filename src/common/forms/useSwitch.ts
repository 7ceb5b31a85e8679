import { computed, ref, type Ref } from 'vue'
import type { ApiResponse } from '@/common/client/request'
import { usePage } from '@/common/page/usePage'
import { useSending, type Then } from './useSending'

interface Turned extends Pick<Then<unknown>, 'failed' | 'lost'> {
  /** Told once, with what the server has taken last, wherever its user is by then. */
  done?: (on: boolean) => unknown
}

/**
 * A switch that saves at once. It shows each tap at once, sends only the latest wish, and ends on what the server
 * confirmed, also after a failure.
 */
export function useSwitch(confirmed: Ref<boolean>, save: (on: boolean) => Promise<ApiResponse>, { done, ...how }: Turned = {}) {
  const { tellAnywhere } = usePage()
  const { send } = useSending()
  const wish = ref<boolean>()
  const on = computed(() => wish.value ?? confirmed.value)

  async function turn(to: boolean) {
    const running = wish.value !== undefined
    wish.value = to
    if (running) return
    let taken = true
    let sent = confirmed.value
    while (taken && on.value !== sent) {
      sent = on.value
      taken = false
      await send(() => save(sent), {
        ...how,
        done() {
          taken = true
          confirmed.value = sent
        },
      })
    }
    wish.value = undefined
    if (taken) tellAnywhere(() => done?.(confirmed.value))
  }

  return { on, turn }
}
