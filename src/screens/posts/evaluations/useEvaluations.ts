import { ref, watch } from 'vue'
import { useList } from '@/common/records/useList'
import { useRecord } from '@/common/records/useRecord'
import { readersPage, readEvaluations, readSummary } from '@/model/posts/evaluations'

/** What buyers think of one language of a post: all of it in numbers, and those of the chosen kind in words. */
export function useEvaluations(partId: number) {
  const filter = ref(0)
  const list = useList((page) => readEvaluations(partId, filter.value, page), {
    size: readersPage,
    of: () => [filter.value],
    shows: ['evaluations'],
  })
  const { record: summary, load } = useRecord(() => readSummary(partId), { shows: ['evaluations'], beside: true })
  watch(filter, load)
  return { filter, summary, list }
}
