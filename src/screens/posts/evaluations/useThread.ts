import { computed, ref } from 'vue'
import { makeOnce } from '@/common/client/makeOnce'
import { withReason } from '@/common/texts/fill'
import { usePage } from '@/common/page/usePage'
import { useRecord } from '@/common/records/useRecord'
import { useSending } from '@/common/forms/useSending'
import { readEvaluation, replyTo, type Evaluation } from '@/model/posts/evaluations'
import { useUserinfoStore } from '@/store/userinfoStore'
import { texts } from './texts'

/** One evaluation with the talk about it, in which the user has his say. What he writes always goes to the first entry. */
export function useThread(id: number) {
  const { sayDone, whileWaiting } = usePage()
  const { record: evaluation, state, load } = useRecord(() => readEvaluation(id))
  const { sending, send } = useSending()
  const reply = ref('')
  const entries = computed(() => evaluation.value?.releaseEvaluateEntityList ?? [])

  const me = String(useUserinfoStore().userInfo?.id)
  const ownReplies = (of?: Evaluation) =>
    (of?.releaseEvaluateEntityList?.[0]?.releaseEvaluateReplyEntityList ?? []).filter(({ createUid }) => String(createUid) === me).length
  const create = makeOnce<unknown>(async () => {
    const answer = await readEvaluation(id)
    return { ...answer, result: ownReplies(answer.result) > ownReplies(evaluation.value) || undefined }
  })

  async function answer() {
    const [first] = entries.value
    if (!first || !reply.value.trim()) return
    await send(() => whileWaiting(create(() => replyTo(first.id, reply.value))), {
      async done() {
        sayDone(texts.answered)
        reply.value = ''
        await load()
      },
      failed: withReason(texts.notAnswered),
    })
  }

  void load()
  return { evaluation, entries, state, load, reply, sending, answer }
}
