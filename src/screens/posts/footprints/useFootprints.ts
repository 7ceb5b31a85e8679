import { useLang } from '@/common/language'
import { useList } from '@/common/records/useList'
import { readFootprints } from '@/model/posts/footprints'

/** What became of the goods of a post. The server gives it at once. */
export function useFootprints(partId: number) {
  const { lang } = useLang()
  const list = useList(
    async () => {
      const answer = await readFootprints(partId, lang)
      return answer.result ? { ...answer, result: { ...answer.result, totalPage: 1 } } : answer
    },
    { shows: ['footprints'] },
  )
  return list
}
