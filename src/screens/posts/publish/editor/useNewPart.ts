import { makeOnce } from '@/common/client/makeOnce'
import { resultAs } from '@/common/client/readAs'
import { sameText } from '@/common/client/sameText'
import type { Lang } from '@/common/language'
import { openInstead } from '@/common/page/pages'
import { useQuery } from '@/common/page/routes'
import { usePage } from '@/common/page/usePage'
import { useUnsettledPurchase } from '@/components/payment/useUnsettledPurchase'
import { says } from '@/model/posts/newPost'
import { partForm, readOwnPart, savePart, toTranslate, type PartContent, type ReleaseInfo } from '@/model/posts/release'
import { useLeavePast } from './saving'
import { newTexts } from './texts'
import type { Writing } from './usePartEditor'

/** Content that is written for the first time: for a post still being made, or as the missing language of another. */
export function useNewPart(lang: Lang): Writing {
  const { giveBack, whileWaiting } = usePage()
  const leavePast = useLeavePast(1)
  const isSettled = useUnsettledPurchase()
  const query = useQuery<'/pages/herdsman/cn/post/editrelease'>()
  const begun = query.handed<PartContent>('info')
  const result = { ...begun, categoryId: query.number('categoryId') ?? 0 }
  const shared = {
    begin: async () => ({ code: 0, msg: '', result }),
    needsNoFields: lang === 'cn',
    texts: newTexts,
  }

  if (query.text('type') !== 'edit') {
    // The new post that takes the content is gone when the app has started anew.
    if (!begun) void openInstead('/pages/herdsman/cn/post/torelease', { categoryId: result.categoryId })
    return { ...shared, keepsUnfinished: !begun?.submitted, save: async () => ({ code: 0, msg: '' }), done: giveBack }
  }
  const [releaseId, partId] = [query.number('releaseId') ?? 0, query.number('partId') ?? 0]
  const create = makeOnce<unknown, PartContent>({
    make: (content) => savePart(releaseId, partForm(content)),
    find: () => resultAs(readOwnPart(partId, lang), (part) => part.id && part),
    // It may be a translation, or from another phone.
    isMadeFrom(part, content) {
      const found = part as ReleaseInfo
      return says(found, result.categoryId, content) && sameText(found.phone, content.phone)
    },
    // Once written, a language is changed by its own id.
    correct: (_, content) => savePart(partId, partForm(content, toTranslate.no)),
  })

  const save = async (content: PartContent) => ((await isSettled(partId)) ? create(content) : undefined)

  return {
    ...shared,
    // Past the overview, which has nothing to show without this language.
    backPages: 2,
    save: (content) => whileWaiting(save(content)),
    done: leavePast,
  }
}
