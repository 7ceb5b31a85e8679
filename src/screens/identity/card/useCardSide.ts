import { ref, shallowRef, watch } from 'vue'
import { noAnswer, reported } from '@/common/client/request'
import { refusal } from '@/common/forms/useSending'
import { usePage } from '@/common/page/usePage'
import { readCard, type PersonalAuth } from '@/model/identity/verification'

/** One side of an identity card: its photograph, and what the server reads there as soon as it has arrived. */
export function useCardSide(type?: number) {
  const { say } = usePage()
  const fileId = ref(0)
  const read = shallowRef<PersonalAuth>()
  const refused = ref('')
  let reading: Promise<boolean> | undefined

  /** False when no answer came. */
  async function recognise(id: number): Promise<boolean> {
    const answer = await readCard(id, type).catch(reported)
    if (id !== fileId.value) return true
    if (!answer) return false
    if (answer.code === 0) read.value = answer.result ?? {}
    else {
      refused.value = answer.msg
      say(refusal(answer), 2000)
    }
    return answer.code !== noAnswer
  }

  watch(fileId, (id) => {
    read.value = undefined
    refused.value = ''
    reading = id ? recognise(id) : undefined
  })

  /** Waits for the server, and asks it anew where its answer was lost. */
  async function ready(): Promise<boolean> {
    if (await reading) return true
    reading = recognise(fileId.value)
    return reading
  }

  return { fileId, read, refused, ready }
}
