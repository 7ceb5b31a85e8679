/*
 * Shows one language part of an own post as a card and opens the pages for editing, footprints,
 * evaluations and preview. The part's id comes from the page's query, and the record read with it
 * decides whether the part counts as written. That in turn decides which editor opens and whether
 * there is a card. A type in the query can send the user straight on to footprints or evaluations
 * once the page has arrived.
 */
import { computed, onMounted, shallowRef, watch } from 'vue'
import { filesOf } from '@/common/client/files'
import { useLang } from '@/common/language'
import { arrived } from '@/common/page/pages'
import { inMemory, useQuery } from '@/common/page/routes'
import { usePage } from '@/common/page/usePage'
import { useRecord } from '@/common/records/useRecord'
import type { PostCard } from '@/model/posts/marketCards'
import { ownCards, readOverview, type OwnPart, type PartOverview } from '@/model/posts/ownPosts'

/**
 * A part without an id, or with id 0, is not written yet; the check also narrows the type for
 * ownCards.
 */
const isWritten = (part: PartOverview | undefined): part is OwnPart => Boolean(part?.id)

/** One language of an own post, and the pages that deal with it. */
export function usePartOverview() {
  const { lang } = useLang()
  const { openIn } = usePage()
  const query = useQuery<'/pages/herdsman/cn/post/chinarelease'>()
  // 0 if the page was opened without an id.
  const id = query.number('releaseId') ?? 0

  const { record: part, state, load } = useRecord(() => readOverview(id, lang), { shows: ['posts'] })
  const written = computed(() => isWritten(part.value))
  const card = shallowRef<PostCard>()

  // The picture is set before the card is assigned, since a shallowRef doesn't notice later
  // changes inside its value. A part that isn't written clears the card.
  watch(part, async (found) => {
    const [own] = isWritten(found) ? ownCards(found, lang) : []
    const cover = own?.cover && (await filesOf([own.cover])).get(own.cover)
    // The thumbnail is preferred, then the network address, then the plain one. Without a file for
    // the cover the card keeps the picture it had.
    if (own && cover) own.picture = cover.thumbnailUrl || cover.networkUrl || cover.url
    card.value = own
  })

  function edit() {
    // The category in the query goes before the part's own.
    const categoryId = query.number('categoryId') ?? part.value?.categoryId
    // In this call releaseId is the id of the part.
    if (written.value) return openIn(lang, '/pages/herdsman/cn/post/editreleasetwo', { categoryId, releaseId: id })
    // For an unwritten part, releaseId is the one from the record and the page's own id goes along
    // as partId. Both stay apart from the written case above.
    const { releaseId } = part.value ?? {}
    const begun = inMemory(query.record('info'))
    openIn(lang, '/pages/herdsman/cn/post/editrelease', { type: 'edit', categoryId, releaseId, partId: id, info: begun })
  }

  const owner = { type: 'canChange' }
  const openFootprints = () => openIn(lang, '/pages/herdsman/cn/post/footprint', { ...owner, releaseInfoId: id })
  const openEvaluations = () => openIn(lang, '/pages/herdsman/cn/post/tube', { ...owner, releaseInfoId: id })
  const preview = () => openIn(lang, '/pages/herdsman/cn/home/detail', { postType: 'edit', id })

  onMounted(async () => {
    // The page must have arrived before another is opened on top of it.
    await arrived()
    const type = query.text('type')
    if (type === 'toFootprint') openFootprints()
    if (type === 'toEvaluate') openEvaluations()
  })

  return { state, load, written, card, edit, openFootprints, openEvaluations, preview }
}
