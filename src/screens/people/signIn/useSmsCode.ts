/*
 * Requests a verification code and counts down sixty seconds after a successful request. While
 * `isVerify` is true, further requests are ignored; a failed one starts no countdown, so the user
 * may try again at once.
 */
import { onUnmounted, ref } from 'vue'
import type { ApiResponse } from '@/common/client/request'
import { useSending, type Failure } from '@/common/forms/useSending'

/** Has a code sent to a mobile number; a minute must pass before the next one. */
export function useSmsCode(request: (mobile: string) => Promise<ApiResponse>, failed: Failure) {
  const time = ref(0)
  const isVerify = ref(false)
  const { sending, send } = useSending()
  let ticking: ReturnType<typeof setInterval> | undefined

  function timeOut() {
    time.value = 60
    isVerify.value = true
    // `timeOut` is also handed out, and two running intervals would count down twice as fast.
    clearInterval(ticking)
    ticking = setInterval(() => {
      time.value -= 1
      if (time.value > 0) return
      isVerify.value = false
      clearInterval(ticking)
    }, 1000)
  }

  function getVerifyCode(mobile: string) {
    if (isVerify.value) return
    return send(() => request(mobile), {
      done: timeOut,
      failed,
    })
  }

  onUnmounted(() => clearInterval(ticking))
  return { sending, time, isVerify, timeOut, getVerifyCode }
}
