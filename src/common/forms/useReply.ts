import { ref } from 'vue'
import { changes, type RecordName } from '@/common/client/changes'
import { makeOnce } from '@/common/client/makeOnce'
import { resultAs } from '@/common/client/readAs'
import type { ApiResponse } from '@/common/client/request'
import type { Message } from '@/common/page/messages'
import { usePage } from '@/common/page/usePage'
import { useForm } from './useForm'
import type { Failure } from './useSending'

/** A record under which people talk. */
interface Talk<T> {
  read(): Promise<ApiResponse<T>>
  /** As it is shown */
  shown(): T | undefined
  /** What it is of, for all that show it */
  of: RecordName
  /** How often the user has said these words in it */
  timesSaid(words: string, record?: T): number
  reply(words: string): Promise<ApiResponse<unknown>>
}

/** What the user says in a talk. It is there once, though its answer was lost, and again when he says the same another time. */
export function useReply<T>({ read, shown, of, timesSaid, reply }: Talk<T>, texts: { missing: Message; done: Message; failed: Failure }) {
  const { sayDone, whileWaiting } = usePage()
  const words = ref('')
  /** How often he had said these words before he sent them */
  const before = new Map<string, number>()
  const create = makeOnce<unknown, string>({
    make: reply,
    find: (text) => resultAs(read(), (talk) => timesSaid(text, talk) > before.get(text)! || undefined),
  })

  const { sending, submit } = useForm({
    written: () => words.value,
    wrong: () => !words.value.trim() && texts.missing,
    send() {
      const text = words.value.trim()
      if (!before.has(text)) before.set(text, timesSaid(text, shown()))
      return whileWaiting(changes(of, create(text)))
    },
    done() {
      sayDone(texts.done)
      words.value = ''
      before.clear()
    },
    failed: texts.failed,
    repeatable: true,
  })

  return { words, sending, submit }
}
