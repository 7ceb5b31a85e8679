import { ref, watchEffect, type Ref } from 'vue'
import { useActing } from '@/common/forms/useActing'
import { usePage } from '@/common/page/usePage'
import { withReason } from '@/common/texts/fill'
import { useRemember, weixin, type Account, type Weixin } from '@/model/people/account'
import { signInWith } from '@/platform/externalLogin'
import { texts } from './texts'

/** The WeChat account that the user can sign in with: none, or one that he can give up. */
export function useWeixin(record: Ref<Account | undefined>) {
  const { say } = usePage()
  const bound = ref<Weixin>()
  watchEffect(() => (bound.value = record.value?.thirdWeixin?.id ? record.value.thirdWeixin : undefined))
  const remember = useRemember()
  const { act } = useActing()

  const bind = () =>
    act({
      async send() {
        const identity = await signInWith('weixin').catch(() => undefined)
        return identity && weixin.bind(identity)
      },
      done(account) {
        bound.value = account
        remember({ thirdWeixin: account })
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

  return { bound, change: () => (bound.value ? unbind() : bind()) }
}
