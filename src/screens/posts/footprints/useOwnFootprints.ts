import type { Lang } from '@/common/language'
import { withReason } from '@/common/texts/fill'
import { words } from '@/common/texts/words'
import { useList } from '@/common/records/useList'
import { usePage } from '@/common/page/usePage'
import { useSending } from '@/common/forms/useSending'
import { deleteFootprint, footprintsPage, readOwnFootprints, type Footprint } from '@/model/posts/footprints'
import { texts } from './texts'

/** The footprints of an own post, for the one who may take them back. */
export function useOwnFootprints(partId: number, lang: Lang) {
  const { ask, sayDone } = usePage()
  const { sending, send } = useSending()
  const list = useList((page) => readOwnFootprints(partId, lang, page), { size: footprintsPage, shows: ['footprints'] })

  async function del({ id }: Footprint) {
    if (sending.value || !(await ask(texts.askDelete, words.tips, { danger: true }))) return
    await send(() => deleteFootprint(id), {
      done() {
        sayDone(texts.deleted)
        return list.reload()
      },
      lost: list.reload,
      failed: withReason(texts.notDeleted),
    })
  }

  return { list, del }
}
