/*
 * Keeps the WeChat binding of the profile page and lets one call, `change`, make or undo it.
 * `bound` starts from the user info store, is replaced by each profile that arrives in `record`,
 * and is set again once a bind or unbind succeeds. `shown` and `canChange` follow from it.
 */
import { computed, ref, watch, type Ref } from 'vue'
import { useActing } from '@/common/forms/useActing'
import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import { withReason } from '@/common/texts/fill'
import { general } from '@/common/texts/general'
import { useRemember, weixin, type Account, type Weixin } from '@/model/people/account'
import { offersOthers, signInWith } from '@/platform/externalLogin'
import { useUserinfoStore } from '@/store/userinfoStore'
import { texts } from './texts'

/**
 * An entry without an id counts as no binding.
 */
const weixinOf = ({ thirdWeixin }: Account) => (thirdWeixin?.id ? thirdWeixin : undefined)

/**
 * The WeChat account that the user can sign in with: none, or one that he can give up. Until his profile is there, the one that
 * the phone knows of serves; another must not take its place.
 */
export function useWeixin(record: Ref<Account | undefined>) {
  const { t } = useLang()
  const { say } = usePage()
  const bound = ref<Weixin | undefined>(weixinOf(useUserinfoStore().userInfo))
  // A loaded profile without a binding clears `bound`; an undefined one leaves the stored account
  // standing.
  watch(record, (profile) => profile && (bound.value = weixinOf(profile)))
  // Undefined while nothing is bound and no profile is there, because "unbound" would be a guess
  // until then.
  const shown = computed(() => (bound.value ? bound.value.nickname || t(texts.bound) : record.value && t(texts.unbound)))
  const canChange = computed(() => Boolean(bound.value) || offersOthers.value)
  const remember = useRemember()
  const { act } = useActing()

  const bind = () =>
    act({
      async send() {
        // A sign-in that fails or is given up becomes undefined, so `weixin.bind` is not called.
        const identity = await signInWith('weixin').catch(() => undefined)
        return identity && weixin.bind(identity)
      },
      done(now) {
        bound.value = now
        remember({ thirdWeixin: now })
        say(texts.bindDone)
      },
      failed: withReason(texts.notBound),
    })

  const unbind = () =>
    act({
      ask: texts.unbind,
      send: weixin.unbind,
      done() {
        bound.value = undefined
        say(texts.unbindDone)
      },
      failed: withReason(texts.notUnbound),
    })

  function change() {
    if (!canChange.value) return
    if (bound.value) return unbind()
    // Unbinding works without the profile, but binding waits for it, since the server may already
    // know of an account.
    return record.value ? bind() : say(general.loading)
  }

  return { shown, canChange, change }
}
