import { useActing } from '@/common/forms/useActing'
import { useLang } from '@/common/language'
import { withReason } from '@/common/texts/fill'
import { words } from '@/common/texts/words'
import { deleteNote } from '@/model/notes/notes'
import { texts } from './texts'

/** Deletes a note, if the user is sure, and goes back by so many pages. */
export function useDeleting(leave?: number) {
  const { lang } = useLang()
  const { act } = useActing()
  return (id: number) =>
    act({
      ask: { text: texts.askDelete, title: words.tips, danger: true },
      send: () => deleteNote(lang, id),
      done: leave ? texts.deletedHere : texts.deleted,
      leave,
      failed: withReason(texts.notDeleted),
    })
}
