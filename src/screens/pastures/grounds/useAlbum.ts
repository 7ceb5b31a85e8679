import { computed, ref, watch } from 'vue'
import { withReason, fillBoth } from '@/common/texts/fill'
import { partlyUploaded } from '@/common/texts/uploads'
import { chooseAnduploadFile } from '@/common/upload'
import { usePage } from '@/common/usePage'
import { useRecord } from '@/common/useRecord'
import { useSending } from '@/common/useSending'
import type { Album } from '@/model/pastures/grounds'
import { texts } from './texts'

/** Photos that are looked at one by one, added to and parted with. */
export function useAlbum(album: () => Album) {
  const { say, whileWaiting } = usePage()
  const { sending, send } = useSending()
  const { record: photos, state, load } = useRecord(() => album().read())
  const current = ref(0)
  const shown = computed(() => photos.value?.[current.value])
  watch(photos, (now) => (current.value = Math.max(0, Math.min(current.value, (now?.length ?? 0) - 1))))

  /** Uploaded files belong to nothing until each of them is in the album. */
  async function upload() {
    const uploaded = await chooseAnduploadFile({ type: 'multi', count: 9 })
    if (!uploaded || uploaded.code !== 0) return { code: uploaded?.code ?? 0, msg: uploaded?.msg ?? '' }
    const files = uploaded.result ?? []
    let reason = ''
    let kept = 0
    for (const { id } of files) {
      const answer = await album().add(id).catch(() => ({ code: -1, msg: '' }))
      if (answer.code === 0) kept += 1
      else reason = answer.msg
    }
    return { code: 0, msg: '', result: { kept, lost: files.length - kept + uploaded.failed, reason } }
  }

  const add = () =>
    send(() => whileWaiting(upload()), {
      async done(outcome) {
        if (!outcome) return
        const { kept, lost, reason } = outcome
        await load()
        if (!lost) say(texts.uploaded)
        else say(kept ? withReason(fillBoth(partlyUploaded, kept, lost))(reason && ` ${reason}`) : withReason(texts.notUploaded)(reason), 2500)
      },
      failed: withReason(texts.notUploaded),
    })

  const remove = () =>
    send(() => whileWaiting(album().remove(shown.value!.id)), {
      done() {
        say(texts.photoRemoved)
        return load()
      },
      failed: withReason(texts.notDeleted),
    })

  return { photos, state, load, current, shown, sending, add, remove }
}
