/*
 * Loads the post that a part belongs to and offers two actions on it: switching it on or off the
 * shelf, and deleting it. The loaded record feeds the switch through a watcher, and both actions
 * take the post's id from that record. Deletion hands its steps to useActing: a fresh look at the
 * post, the questions to the user, the request and the wording of its outcome.
 */
import { ref, watch } from 'vue'
import { noSuchRecord } from '@/common/client/request'
import { otherThanSeen } from '@/common/forms/asSeen'
import { useActing } from '@/common/forms/useActing'
import { useSwitch } from '@/common/forms/useSwitch'
import { usePage } from '@/common/page/usePage'
import { useRecord } from '@/common/records/useRecord'
import { useUnsettledPurchase } from '@/components/payment/useUnsettledPurchase'
import { deletePost, readRelease, shelve } from '@/model/posts/ownPosts'
import type { Release } from '@/model/posts/release'
import { notDeleted, notShelved, texts } from './texts'

/** A translation is made for money. */
const translationsOf = ({ releaseInfoCn, releaseInfoMn }: Release) =>
  [releaseInfoCn, releaseInfoMn].map((part) => part?.translationServiceStatus)

/** The post that one of its parts belongs to, on the shelf and off it. */
export function useOwnPost(partId: number) {
  const { ask, sayDone, whileWaiting } = usePage()
  const { record: post, state, load } = useRecord(() => readRelease(partId), { shows: ['posts'] })
  const { act } = useActing()
  const isSettled = useUnsettledPurchase()

  const isShelves = ref(false)
  // The Chinese part decides when there is one, even if it is off the shelf; the Mongolian part
  // counts only without it.
  watch(post, (found) => {
    if (found) isShelves.value = (found.releaseInfoCn ?? found.releaseInfoMn)?.isRelease === 1
  })

  // 0 stands in until the post has loaded.
  const postId = () => post.value?.id ?? 0
  const shelf = useSwitch(isShelves, (on) => whileWaiting(shelve(postId(), on)), {
    done: (on) => sayDone(on ? texts.putUp : texts.takenOff),
    failed: notShelved,
  })

  /** One that is gone already is as its user wants it: the deletion tells so. */
  async function otherTranslation(seen: Release) {
    // Read afresh, because the post may have changed since it was shown.
    const now = await readRelease(partId)
    // Gone means the code for a missing record, or a success without a result. Other failures go
    // on to otherThanSeen.
    const isGone = now.code === noSuchRecord || (now.code === 0 && !now.result)
    // The answer just read is passed on, which spares a second request; translationsOf adds both
    // translation states to the comparison.
    return isGone ? undefined : otherThanSeen('posts', seen, async () => now, translationsOf)
  }

  function del() {
    // Needs a loaded post. It is held here so that the comparison, the payment check and the
    // request all concern the same post, even if the record is reloaded meanwhile.
    const seen = post.value!
    // The purchases of both parts are looked at only after the user has agreed. A refusal at
    // either step becomes undefined.
    async function askToDelete() {
      const isSure = await ask(texts.askDel, texts.delTitle, { danger: true })
      return (isSure && (await isSettled(seen.releaseInfoCnId, seen.releaseInfoMnId))) || undefined
    }
    return act({
      other: () => otherTranslation(seen),
      ask: askToDelete,
      send: () => deletePost(seen.id, partId),
      done: texts.deleted,
      leave: 1,
      failed: notDeleted,
    })
  }

  return { post, state, load, shelf, del }
}
