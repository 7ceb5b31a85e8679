import { computed, inject, onUnmounted, provide, ref, type InjectionKey } from 'vue'

/** How much of the page the phone's keyboard covers, from its foot */
export function useCovered() {
  const covered = ref(0)
  const follow = ({ height }: { height: number }) => (covered.value = height)
  uni.onKeyboardHeightChange?.(follow)
  onUnmounted(() => uni.offKeyboardHeightChange?.(follow))
  return covered
}

const key: InjectionKey<(top: number) => void> = Symbol('keyboard')

/** For `Sheet`: how far it has to rise until a field that begins in its lower half begins above the phone's keyboard. */
export function useLift() {
  const covered = useCovered()
  const from = ref(0)
  const isHidden = () => covered.value > 0 && from.value > uni.getWindowInfo().windowHeight / 2
  const lift = computed(() => (isHidden() ? Math.min(covered.value, from.value - 60) : 0))
  provide(key, (top) => (from.value = top + lift.value))
  return lift
}

/** For a field that is written in on the phone's keyboard: it tells where in the window it begins. */
export const useLifting = () => inject(key, () => {})
