import { ref, shallowRef } from 'vue'
import { keepTrue, type Loading } from '@/common/records/keepTrue'
import { useList } from '@/common/records/useList'
import { readersPage, readEvaluations, readSummary, type EvaluationSummary } from '@/model/posts/evaluations'

/** What buyers think of one language of a post: all of it in numbers, and those of the chosen kind in words. */
export function useEvaluations(partId: number) {
  const filter = ref(0)
  const summary = shallowRef<EvaluationSummary>()
  const loading: Loading = { of: () => [filter.value], shows: ['evaluations'] }
  const list = useList((page) => readEvaluations(partId, filter.value, page), { size: readersPage, ...loading })

  keepTrue(() => readSummary(partId).then((found) => (summary.value = found ?? summary.value)), loading)
  return { filter, summary, list }
}
