/*
 * Reads a post and derives its publisher and pictures, hiding it when `isRelease` is 0.
 */
import { computed, watch } from 'vue'
import { fileOf } from '@/common/client/files'
import { useLang } from '@/common/language'
import { usePage } from '@/common/page/usePage'
import { useRecord } from '@/common/records/useRecord'
import { words } from '@/common/texts/words'
import { personOf } from '@/model/people/persons'
import { pictureIds, readPost } from '@/model/posts/marketDetail'

/** A post with its pictures and its publisher. One that was taken off the shelf is not shown. */
export function usePostDetail(id: number, isOwn: boolean) {
  const { lang } = useLang()
  const { ask, goBack } = usePage()
  const { record, state, load } = useRecord(() => readPost(id, lang, isOwn), { shows: ['posts'] })
  const post = computed(() => (record.value?.isRelease === 0 ? undefined : record.value))
  const publisher = computed(() => personOf(post.value?.userId))

  /** The cover, then the other pictures. */
  const slideIds = computed(() => {
    // A cover is a property with `isTitle` 1 and `titleSort` 0; `Number` lets `isTitle` be a
    // string too.
    const covers = post.value?.props.filter(({ isTitle, titleSort }) => Number(isTitle) === 1 && titleSort === 0) ?? []
    // If the cover yields 7 and the images are 8 and 9, the result is 7, 8, 9.
    return [...covers.flatMap(pictureIds), ...(post.value?.images ?? []).map(({ fileId }) => fileId)]
  })
  // Files without a known URL are dropped, so positions here may differ from those in `slideIds`.
  const slides = computed(() => slideIds.value.flatMap((id) => fileOf(id)?.url ?? []))

  // Watches `record`, because `post` is undefined both while loading and when withdrawn. The
  // reader confirms the message before being taken back.
  watch(record, async (found) => {
    if (!found || post.value) return
    await ask(words.unrelease, '', { yes: words.iknow, no: false })
    goBack()
  })

  return { post, state, load, publisher, slideIds, slides }
}
