/*
 * Loads one evaluation and lets the user add to its thread. `useReply` gets the means to read it
 * afresh, to see the shown copy, to count the user's equal replies and to send a new one.
 */
import { computed } from 'vue'
import { useReply } from '@/common/forms/useReply'
import { useRecord } from '@/common/records/useRecord'
import { withReason } from '@/common/texts/fill'
import { readEvaluation, replyTo, type Evaluation } from '@/model/posts/evaluations'
import { useUserinfoStore } from '@/store/userinfoStore'
import { texts } from './texts'

/** One evaluation with the talk about it, in which the user has his say. What he writes always goes to the first entry. */
export function useThread(id: number) {
  const { record: evaluation, state, load } = useRecord(() => readEvaluation(id), { shows: ['evaluations'], shared: true })
  const entries = computed(() => evaluation.value?.releaseEvaluateEntityList ?? [])

  // Made a string, as `createUid` is below, so that a number and a string with the same digits
  // match.
  const me = String(useUserinfoStore().userInfo?.id)
  // Counts only the user's own replies with exactly these words under the first entry: his two
  // "ok" give 2, another person's "ok" adds nothing.
  const timesSaid = (words: string, of?: Evaluation) =>
    (of?.releaseEvaluateEntityList?.[0]?.releaseEvaluateReplyEntityList ?? []).filter(
      ({ createUid, context }) => String(createUid) === me && context === words,
    ).length
  const { words, sending, submit } = useReply<Evaluation>(
    {
      read: () => readEvaluation(id),
      shown: () => evaluation.value,
      of: 'evaluations',
      timesSaid,
      // Needs a loaded evaluation with at least one entry.
      reply: (text) => replyTo(entries.value[0]!.id, text),
    },
    { missing: texts.moreMissing, done: texts.answered, failed: withReason(texts.notAnswered) },
  )

  return { evaluation, entries, state, load, reply: words, sending, answer: submit }
}
