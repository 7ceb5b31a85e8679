import { computed, ref } from 'vue'
import { makeOnce } from '@/common/client/makeOnce'
import { useForm } from '@/common/forms/useForm'
import { usePage } from '@/common/page/usePage'
import { useRecord } from '@/common/records/useRecord'
import { withReason } from '@/common/texts/fill'
import { readEvaluation, replyTo, type Evaluation } from '@/model/posts/evaluations'
import { useUserinfoStore } from '@/store/userinfoStore'
import { texts } from './texts'

/** One evaluation with the talk about it, in which the user has his say. What he writes always goes to the first entry. */
export function useThread(id: number) {
  const { sayDone, whileWaiting } = usePage()
  const { record: evaluation, state, load } = useRecord(() => readEvaluation(id), { shows: ['evaluations'], shared: true })
  const reply = ref('')
  const entries = computed(() => evaluation.value?.releaseEvaluateEntityList ?? [])

  const me = String(useUserinfoStore().userInfo?.id)
  const timesSaid = (words: string, of?: Evaluation) =>
    (of?.releaseEvaluateEntityList?.[0]?.releaseEvaluateReplyEntityList ?? []).filter(
      ({ createUid, context }) => String(createUid) === me && context === words,
    ).length
  /** How often he had said these words before he sent them: an answer that is lost may be there all the same. */
  const before = new Map<string, number>()
  const create = makeOnce<unknown, string>({
    async find(words) {
      const { result, ...answer } = await readEvaluation(id)
      return { ...answer, result: timesSaid(words, result) > before.get(words)! || undefined }
    },
    showEarlier: load,
  })

  function send() {
    const [first] = entries.value
    if (!first) return Promise.resolve(undefined)
    const words = reply.value.trim()
    if (!before.has(words)) before.set(words, timesSaid(words, evaluation.value))
    return whileWaiting(create(() => replyTo(first.id, words), words))
  }

  const { sending, submit: answer } = useForm({
    written: () => reply.value,
    wrong: () => !reply.value.trim() && texts.moreMissing,
    send,
    done() {
      sayDone(texts.answered)
      reply.value = ''
      before.clear()
    },
    failed: withReason(texts.notAnswered),
    repeatable: true,
  })

  return { evaluation, entries, state, load, reply, sending, answer }
}
