/*
 * Reads one language of a published post and saves its changes under the same id, as a `Writing`
 * for the part editor. `begin` has to run before `save`, since it learns whether the translation
 * service is open. If it is, `save` waits for the promise that `translate` settles, and sends the
 * chosen status with the content.
 */
import { ref } from 'vue'
import { fileIdsIn } from '@/common/client/fileIds'
import type { Lang } from '@/common/language'
import { useQuery } from '@/common/page/routes'
import { usePage } from '@/common/page/usePage'
import { partForm, readOwnPart, savePart, toTranslate, translationService, type TranslationStatus } from '@/model/posts/release'
import { useLeavePast } from './saving'
import { publishedTexts } from './texts'
import type { Writing } from './usePartEditor'

/** Published content that is changed. Where each change may be translated, the user is asked. */
export function usePublishedPart(lang: Lang) {
  const { whileWaiting } = usePage()
  // Two pages are passed besides the editor, so `goBack` gets 2 + 1 = 3.
  const leavePast = useLeavePast(2)
  const id = useQuery<'/pages/herdsman/cn/post/editreleasetwo'>().number('releaseId') ?? 0
  let mayTranslate = false
  const asking = ref(false)
  // Does nothing until `askToTranslate` puts the resolver of its promise here.
  let answer = (_status?: TranslationStatus) => {}

  function askToTranslate(): Promise<TranslationStatus | undefined> {
    asking.value = true
    return new Promise((resolve) => (answer = resolve))
  }
  function translate(status?: TranslationStatus) {
    asking.value = false
    answer(status)
  }

  const writing: Writing = {
    async begin() {
      const { result: part, ...state } = await readOwnPart(id, lang)
      // Without a category there is no id to begin with; the editor takes an answer without a
      // result as a refusal.
      if (!part?.category) return state
      mayTranslate = part.translationServiceStatus === translationService.open
      const images = fileIdsIn(part.images)
      return { ...state, result: { ...part, images, categoryId: part.category.id } }
    },
    async save(content) {
      const status = mayTranslate ? await askToTranslate() : toTranslate.no
      // No status means no save. The comparison is with undefined, so a status of 0 would still be
      // sent.
      if (status === undefined) return undefined
      // The waiting starts only after the answer, not while the user decides.
      return whileWaiting(savePart(id, partForm(content, status)))
    },
    // The overview and the management page below show the post as it was.
    done: leavePast,
    published: true,
    texts: publishedTexts,
  }
  return { writing, asking, translate }
}
