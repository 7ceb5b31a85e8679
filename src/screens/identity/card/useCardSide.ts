import { onUnmounted, ref, shallowRef, watch } from 'vue'
import { noAnswer, reported, whileSignedIn } from '@/common/client/request'
import { refusal } from '@/common/forms/useSending'
import { usePage } from '@/common/page/usePage'
import { keptRecord, keptText, write } from '@/common/storage'
import { portraitSide, readCard, type PersonalAuth } from '@/model/identity/verification'

/** The last reading of each side, from whichever page. The next one waits for it, as the server keeps what it has read last. */
const readings: Promise<unknown>[] = []

/** Sides with a reading that got no answer: it may still reach the server, after the next one. */
const unanswered = new Set<number>()

interface Reading {
  side: number
  file: number
  user: string
}

/** What the server may have read and kept; also when the phone has ended the app, as it does while the camera is open */
const known = () => keptRecord<Reading[]>('cardReadings') ?? []

/** How long the next reading waits for one that hangs */
const patience = 20_000

/** One side of an identity card: its photograph, and what the server reads there as soon as it has arrived. */
export function useCardSide(type?: number) {
  const { say } = usePage()
  const side = type ?? portraitSide
  const fileId = ref(0)
  const read = shallowRef<PersonalAuth>()
  const refused = ref('')
  let refusals = 0
  let left = false
  onUnmounted(() => (left = true))

  /** What the server refuses twice its user may go on with, unless it would take another photograph for this one. */
  function mayGoOn() {
    const isOther = (one: Reading) => one.side === side && one.user === keptText('lastUserId') && one.file !== fileId.value
    return refusals > 1 && !known().some(isOther)
  }

  async function recognise(id: number, isSubmitted: boolean) {
    if ((left && !isSubmitted) || id !== fileId.value) return
    const answer = await readCard(id, type).catch(reported)
    const isAnswered = answer && answer.code !== noAnswer
    const isRefused = isAnswered && answer.code !== 0
    if (!isAnswered) unanswered.add(side)
    if (!isRefused) write('cardReadings', [...known(), { side, file: id, user: keptText('lastUserId') }].slice(-20))
    if (id !== fileId.value) return
    refusals = isRefused ? refusals + 1 : 0
    if (answer?.code === 0) read.value = answer.result ?? {}
    else if (answer) {
      refused.value = answer.msg
      // Else what follows the tap tells it.
      if (!mayGoOn()) say(refusal(answer), 2000)
    }
  }

  function lastReading() {
    let isOver = false
    const over = Promise.resolve(readings[side]).then(() => (isOver = true))
    const hangs = new Promise((passed) => setTimeout(passed, patience)).then(() => isOver || unanswered.add(side))
    return whileSignedIn(Promise.race([over, hangs]))
  }
  const begin = (id: number, isSubmitted = false) =>
    (readings[side] = lastReading()
      .then(() => recognise(id, isSubmitted))
      .catch(reported))

  watch(fileId, (id) => {
    read.value = undefined
    refused.value = ''
    refusals = 0
    if (id) void begin(id)
  })

  /** Waits for the server, and has it read again what it has not. Says whether its user may go on. */
  async function ready(): Promise<boolean> {
    const own = readings[side]
    await lastReading()
    // The server would take it for the one that was photographed since, on whichever page.
    if (left && readings[side] !== own) return false
    if (unanswered.delete(side)) read.value = undefined
    if (!read.value) await begin(fileId.value, true)
    return Boolean(read.value) || mayGoOn()
  }

  return { fileId, read, refused, ready }
}
