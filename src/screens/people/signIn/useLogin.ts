import { ref, watch } from 'vue'
import { systemLanguage } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import { general } from '@/common/texts/general'
import { signIn } from '@/model/people/signIn'
import { signInWith, type Provider } from '@/platform/externalLogin'
import { GivenUp } from '@/platform/givenUp'
import { reasonOr, texts } from './texts'
import { fetchHome, useSignIn } from './useSignIn'
import { useSmsCode } from './useSmsCode'

/** The sign-in page's state and its ways in. One for both scripts, so that what was typed outlives a change. */
export function useLogin() {
  const { say } = usePage()
  const mobile = ref('')
  const verifyCode = ref('')
  const agreeStatus = ref(false)
  const consentMissed = ref(false)
  const { sending, enter } = useSignIn()
  watch(mobile, fetchHome, { once: true })
  const turned = ref(false)
  watch(systemLanguage, () => (turned.value = true))
  const sms = useSmsCode(signIn.sendCode, reasonOr(texts.codeFailed))

  function getVerifyCode() {
    return mobile.value ? sms.getVerifyCode(mobile.value) : say(texts.enterMobile)
  }

  function login() {
    consentMissed.value = !agreeStatus.value
    if (consentMissed.value) return say(texts.consentMissing, 2000)
    if (!mobile.value) return say(texts.mobileEmpty)
    if (!verifyCode.value) return say(texts.codeEmpty)
    return enter(() => signIn.withCode(mobile.value, verifyCode.value))
  }

  /** Signs in with somebody else's word for who the user is. Who gives up is told nothing, as far as one can know. */
  function loginWith(provider: Provider) {
    return enter(
      async () => {
        let gaveUp = false
        const identity = await signInWith(provider).catch((error: unknown) => {
          gaveUp = provider === 'apple' || error instanceof GivenUp
        })
        if (gaveUp) return undefined
        return identity ? signIn.with(provider, identity) : { code: 1, msg: '' }
      },
      systemLanguage.value === 'cn' ? general.loading.cn : '',
    )
  }

  return { turned, mobile, verifyCode, agreeStatus, consentMissed, sending, sms, getVerifyCode, login, loginWith }
}
