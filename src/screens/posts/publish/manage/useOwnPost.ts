import { ref, watch } from 'vue'
import { useActing } from '@/common/forms/useActing'
import { useSwitch } from '@/common/forms/useSwitch'
import { usePage } from '@/common/page/usePage'
import { useRecord } from '@/common/records/useRecord'
import { useUnsettledPurchase } from '@/components/payment/useUnsettledPurchase'
import { deletePost, readRelease, shelve } from '@/model/posts/ownPosts'
import { notDeleted, notShelved, texts } from './texts'

/** The post that one of its parts belongs to, on the shelf and off it. */
export function useOwnPost(partId: number) {
  const { sayDone, whileWaiting } = usePage()
  const { record: post, state, load } = useRecord(() => readRelease(partId), { shows: ['posts'] })
  const { act } = useActing()
  const isSettled = useUnsettledPurchase()

  /** Nothing of the old post stays to be worked on. */
  function reload() {
    post.value = undefined
    return load()
  }

  const isShelves = ref(false)
  watch(post, (found) => {
    if (found) isShelves.value = (found.releaseInfoCn ?? found.releaseInfoMn)?.isRelease === 1
  })

  const postId = () => post.value?.id ?? 0
  const shelf = useSwitch(isShelves, (on) => whileWaiting(shelve(postId(), on)), {
    done: (on) => sayDone(on ? texts.putUp : texts.takenOff),
    failed: notShelved,
  })

  const del = () =>
    act({
      ask: { text: texts.askDel, title: texts.delTitle, danger: true },
      send: async () => ((await isSettled(postId())) ? deletePost(postId(), partId) : undefined),
      done: texts.deleted,
      leave: 1,
      failed: notDeleted,
    })

  return { post, state, reload, shelf, del }
}
