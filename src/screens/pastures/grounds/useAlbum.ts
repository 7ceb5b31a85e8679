/*
 * Keeps an album of photos on screen, with one of them shown at a time, and adds to it or removes
 * from it. Adding runs in two stages: the picked files are uploaded together, then each uploaded
 * file is entered in the album. A batch may succeed in part, so the outcome is told by counts. The
 * album is passed in as a function and asked for anew at each read, add and remove.
 */
import { computed, ref, watch } from 'vue'
import { changes } from '@/common/client/changes'
import { isLost, noAnswer, type ApiResponse } from '@/common/client/request'
import { sizeRefusal, uploadFile } from '@/common/client/upload'
import { taken } from '@/common/forms/taken'
import { useActing } from '@/common/forms/useActing'
import { usePage } from '@/common/page/usePage'
import { useRows } from '@/common/records/useRecord'
import { fillBoth, withReason } from '@/common/texts/fill'
import { partlyUploaded } from '@/common/texts/uploads'
import type { Album } from '@/model/pastures/grounds'
import { pickPictures, type PickedFile } from '@/platform/files'
import { texts } from './texts'

/** Photos that are looked at one by one, added to and parted with. */
export function useAlbum(album: () => Album) {
  const { say } = usePage()
  const { acting, act } = useActing()
  const { rows: photos, state, load } = useRows(() => album().read(), { shows: ['pastures'], shared: true })
  const current = ref(0)
  const shown = computed(() => photos.value?.[current.value])
  // Keeps current inside the list when it shrinks. With the last of 5 photos shown, current is 4;
  // after a removal it becomes min(4, 3) = 3. An empty or unread list gives 0, and shown is then
  // undefined.
  watch(photos, (now) => (current.value = Math.max(0, Math.min(current.value, (now?.length ?? 0) - 1))))

  /**
   * Uploaded files belong to nothing until each of them is in the album. Gives how many are, and why others are not; nothing
   * where that is unclear of one.
   */
  async function keep(files: PickedFile[]): Promise<ApiResponse<{ kept: number; lost: number; reason: string }>> {
    const uploads = await Promise.all(files.map(({ path }) => uploadFile('image', path)))
    let reason = ''
    let kept = 0
    let unsure = false
    for (const { code, msg, result } of uploads) {
      // Entries are made one after another, in the order of picking. A file whose upload failed is
      // marked as sure, for it certainly isn't in the album: it counts as lost, not as unclear.
      const answer = code === 0 && result ? await album().add(result.id) : { code: noAnswer, msg, unsure: false }
      if (answer.code === 0) kept += 1
      else reason = answer.msg || reason
      // One unclear entry makes the whole outcome unclear, yet the loop goes on so that the
      // remaining files still get their turn.
      unsure ||= isLost(answer)
    }
    return unsure ? { code: noAnswer, msg: '', unsure } : { code: 0, msg: '', result: { kept, lost: files.length - kept, reason } }
  }

  async function add() {
    if (acting.value) return
    const files = (await taken(pickPictures({ count: 9 }))) ?? []
    const refusal = sizeRefusal('image', files)
    // The size check comes before any upload, so one refusal stops the whole batch.
    if (refusal) return say(withReason(texts.notUploaded)(refusal.msg), 2000)
    if (!files.length) return
    await act({
      send: () => changes('pastures', keep(files)),
      done({ kept, lost, reason }) {
        if (!lost) return say(texts.uploaded)
        // Of 3 files with 1 lost, kept is 2 and the partial wording is used; with all 3 lost, the
        // plain failure is told. The reason is the last one that came with a message.
        const outcome = kept
          ? withReason(fillBoth(partlyUploaded, kept, lost))(reason && ` ${reason}`)
          : withReason(texts.notUploaded)(reason)
        say(outcome, 2500)
      },
    })
  }

  function remove() {
    // The album may load anew while the question stands, and show another one.
    const { id } = shown.value!
    return act({
      ask: { text: texts.askRemovePhoto, danger: true },
      send: () => album().remove(id),
      done: texts.photoRemoved,
      failed: withReason(texts.notDeleted),
    })
  }

  return { photos, state, load, current, shown, add, remove }
}
