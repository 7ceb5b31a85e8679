import { withReason } from '@/common/texts/fill'
import { words } from '@/common/texts/words'
import { usePage } from '@/common/page/usePage'
import { useSending } from '@/common/forms/useSending'
import { deleteNote } from '@/model/notes/notes'
import { texts } from './texts'

/** Deletes a note, if the user is sure. */
export function useDeleting(done: () => unknown) {
  const { ask, sayDone } = usePage()
  const { sending, send } = useSending()

  return async function del(id: number) {
    if (sending.value || !(await ask(texts.askDelete, words.tips, { danger: true }))) return
    await send(() => deleteNote(id), {
      done() {
        sayDone(texts.deleted)
        return done()
      },
      lost: done,
      failed: withReason(texts.notDeleted),
    })
  }
}
