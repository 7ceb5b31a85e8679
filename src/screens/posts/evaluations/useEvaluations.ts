import { ref, shallowRef, watch } from 'vue'
import { useList } from '@/common/records/useList'
import { readersPage, readEvaluations, readSummary, type EvaluationSummary } from '@/model/posts/evaluations'

/** What buyers think of one language of a post: all of it in numbers, and those of the chosen kind in words. */
export function useEvaluations(partId: number) {
  const filter = ref(0)
  const summary = shallowRef<EvaluationSummary>()
  const list = useList((page) => readEvaluations(partId, filter.value, page), { size: readersPage })

  function load() {
    void readSummary(partId).then((found) => (summary.value = found ?? summary.value))
    void list.reload(true)
  }
  watch(filter, load)
  load()
  return { filter, summary, list }
}
