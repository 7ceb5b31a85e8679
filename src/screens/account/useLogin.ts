/*
 * Holds what is typed on the sign-in page and turns it into a request, either with an SMS code or
 * with an identity from an outside provider. Both ways end in `signIn`, which covers the screen
 * while waiting and decides what follows from the record that comes back.
 */
import { ref } from 'vue'
import { systemLanguage } from '@/common/language'
import { say } from '@/common/messages'
import { open } from '@/common/pages'
import { $api, type ApiResponse } from '@/common/request'
import { useSending } from '@/common/useSending'
import { signInWith, type Provider } from '@/platform/externalLogin'
import { loginSuccess } from '@/store/session'
import type { LoginRecord } from '@/store/userinfoStore'
import { texts } from './texts'
import { useSmsCode } from './useSmsCode'

/** The sign-in page's state and its ways in. One for both scripts, so that what was typed outlives a change. */
export function useLogin() {
  const mobile = ref('')
  const verifyCode = ref('')
  const agreeStatus = ref(false)
  const { sending, send } = useSending()
  const sms = useSmsCode('user/auth/phone/login/code', (reason) => ({
    cn: reason || texts.codeFailed.cn,
    mn: [texts.codeFailed.mn, reason].filter(Boolean).join(', '),
  }))

  function getVerifyCode() {
    return mobile.value ? sms.getVerifyCode(mobile.value) : say(texts.enterMobile)
  }

  // With no reason both languages say only that signing in failed. With a reason, Chinese shows
  // the reason alone, and Mongolian puts it after its own text and a comma.
  function refused(reason: string) {
    return { cn: reason || texts.loginFailed.cn, mn: [texts.loginFailed.mn, reason].filter(Boolean).join(', ') }
  }

  async function signIn(request: () => Promise<ApiResponse<LoginRecord>>) {
    // The `finally` on the request takes this mask away, after a failure too.
    uni.showLoading({ title: '', mask: true })
    await send(
      () => request().finally(() => uni.hideLoading()),
      {
        // A record without a mobile number does not reach `loginSuccess` here; it is handed to the
        // bindMobile page instead.
        done(user) {
          if (user.mobile) return loginSuccess(user)
          open(`/pages/login/${systemLanguage.value}/bindMobile`, { data: user })
          return 'stay'
        },
        failed: refused,
      },
    )
  }

  function login() {
    // The first thing missing is reported and nothing is sent.
    if (!agreeStatus.value) return say(texts.consentMissing, 2000)
    if (!mobile.value) return say(texts.mobileEmpty)
    if (!verifyCode.value) return say(texts.codeEmpty)
    return signIn(() =>
      $api.POST('user/auth/code/login', { mobile: mobile.value, code: verifyCode.value, system: 'lanxi' }, 'JSON'),
    )
  }

  /** Signs in with somebody else's word for who the user is. */
  async function loginWith(provider: Provider) {
    if (sending.value) return
    const identity = await signInWith(provider).catch(() => undefined)
    // A rejection and an empty identity count alike; only for WeChat is the failure told, Apple's
    // ends silently.
    if (!identity) return provider === 'weixin' ? say(texts.loginFailed) : undefined
    const request = {
      weixin: ['user/auth/third/login', { type: 0, openId: identity.openId, accessToken: identity.token }],
      apple: ['user/auth/apple/login', { nickname: identity.givenName, token: identity.token }],
    } as const
    const [path, data] = request[provider]
    return signIn(() => $api.POST(path, { ...data, system: 'lanxi' }, 'JSON'))
  }

  return { mobile, verifyCode, agreeStatus, sending, time: sms.time, isVerify: sms.isVerify, getVerifyCode, login, loginWith }
}
