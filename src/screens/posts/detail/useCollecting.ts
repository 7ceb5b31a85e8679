import { getCurrentInstance, ref, watch, type Ref } from 'vue'
import { announce } from '@/common/client/changes'
import { useSwitch } from '@/common/forms/useSwitch'
import { onShow } from '@/common/page/hooks'
import { doubleTap, isOnTop } from '@/common/page/layers'
import { withReason } from '@/common/texts/fill'
import { since } from '@/common/util'
import { collect, starred, type PostPart } from '@/model/posts/marketDetail'
import { texts } from './texts'

/** Whether the reader has collected the post, and the switch for it. The post may lie open twice: `load` reads what was turned there. */
export function useCollecting(post: Ref<PostPart | undefined>, load: () => unknown) {
  const collected = ref(false)
  watch(post, (shown) => (collected.value = Boolean(shown?.collectId)))

  /** What is turned here is not read anew, as each reading counts as a view. */
  let isOwn = false
  const save = (on: boolean) => {
    isOwn = true
    return collect(post.value!.id, on).finally(() => (isOwn = false))
  }
  const { on, turn } = useSwitch(collected, save, {
    failed: withReason(texts.notCollected),
    lost: () => announce('posts'),
  })

  const self = getCurrentInstance()
  let isOld = false
  async function renew() {
    if (!isOld || !isOnTop(self)) return
    isOld = false
    isOld = (await load()) === false || isOld
  }
  function hear(parts: typeof starred.value) {
    isOld ||= !isOwn && parts.includes(post.value?.id)
    void renew()
  }
  watch(starred, hear, { flush: 'sync' })
  onShow(renew)

  /** A double tap means one. */
  let turned = 0
  function toggle() {
    if (since(turned) < doubleTap) return
    turned = Date.now()
    void turn(!on.value)
  }

  return { on, toggle }
}
