import { ref, watch, type Ref } from 'vue'
import { announce } from '@/common/client/changes'
import { useSwitch } from '@/common/forms/useSwitch'
import { doubleTap } from '@/common/page/layers'
import { withReason } from '@/common/texts/fill'
import { since } from '@/common/util'
import { collect, starred, type PostPart } from '@/model/posts/marketDetail'
import { texts } from './texts'

/** Whether the reader has collected the post, and the switch for it. */
export function useCollecting(post: Ref<PostPart | undefined>) {
  const collected = ref(false)
  watch(post, (shown) => (collected.value = Boolean(shown?.collectId)))
  // The post may lie open twice. Each reading would count as a view.
  watch(starred, (star) => star?.parts.includes(post.value?.id) && (collected.value = star.on))

  const { on, turn } = useSwitch(collected, (on) => collect(post.value!.id, on), {
    failed: withReason(texts.notCollected),
    lost: () => announce('posts'),
  })

  /** A double tap means one. */
  let turned = 0
  function toggle() {
    if (since(turned) < doubleTap) return
    turned = Date.now()
    void turn(!on.value)
  }

  return { on, toggle }
}
