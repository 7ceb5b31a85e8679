import type { Lang } from '@/common/language'
import { useQuery } from '@/common/routes'
import { usePage } from '@/common/usePage'
import { partForm, savePart, type PartContent } from '@/model/posts/release'
import { useLeavePast } from './saving'
import { newTexts } from './texts'
import type { Writing } from './usePartEditor'

/** Content that is written for the first time: for a post still being made, or as the missing language of another. */
export function useNewPart(lang: Lang): Writing {
  const { giveBack, whileWaiting } = usePage()
  const leavePast = useLeavePast(1)
  const query = useQuery()
  const begun = query.handed<PartContent>(lang === 'cn' ? 'cnInfo' : 'mnInfo')
  const result = { ...begun, categoryId: query.number('categoryId') ?? 0 }
  const shared = {
    begin: async () => ({ code: 0, msg: '', result }),
    needsNoFields: lang === 'cn',
    texts: newTexts,
  }

  if (query.text('type') !== 'edit') {
    return { ...shared, keepsUnfinished: !begun?.submitted, save: async () => ({ code: 0, msg: '' }), done: giveBack }
  }
  const releaseId = query.number('releaseId') ?? 0
  return {
    ...shared,
    // Past the overview, which has nothing to show without this language.
    backPages: 2,
    save: (content) => whileWaiting(savePart(releaseId, partForm(content))),
    done: leavePast,
  }
}
