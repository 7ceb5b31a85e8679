/*
 * Lists the footprints of one own post page by page and takes single ones back. List and deletion
 * share the post's id and the language.
 */
import { useActing } from '@/common/forms/useActing'
import { useLang } from '@/common/language'
import { useList } from '@/common/records/useList'
import { withReason } from '@/common/texts/fill'
import { words } from '@/common/texts/words'
import { deleteFootprint, footprintsPage, readOwnFootprints, type Footprint } from '@/model/posts/footprints'
import { texts } from './texts'

/** The footprints of an own post, for the one who may take them back. */
export function useOwnFootprints(partId: number) {
  const { lang } = useLang()
  const { act } = useActing()
  const list = useList((page) => readOwnFootprints(partId, lang, page), { size: footprintsPage, shows: ['footprints'] })

  const del = ({ id }: Footprint) =>
    act({
      ask: { text: texts.askDelete, title: words.tips, danger: true },
      // The footprint's id does not go alone: the post that it belongs to and the language are
      // sent with it.
      send: () => deleteFootprint(id, partId, lang),
      done: texts.deleted,
      failed: withReason(texts.notDeleted),
    })

  return { list, del }
}
