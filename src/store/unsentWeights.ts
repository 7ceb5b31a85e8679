import { changes } from '@/common/client/changes'
import { $api, noAnswer, putKept, reported, silently, type ApiResponse } from '@/common/client/request'
import { serverNow } from '@/common/client/serverTime'
import { systemLanguage } from '@/common/language'
import { say } from '@/common/page/messages'
import { keep, keptRecord } from '@/common/storage'
import type { Bilingual } from '@/common/texts/dictionary'
import { fillBoth } from '@/common/texts/fill'
import { weightOutdated, weightRefused, weightsWait } from '@/common/texts/keptWeights'
import { useUserinfoStore } from './userinfoStore'

/** A weight that was typed, until the server has it or refuses it, or its user was told that it was not saved. */
interface TypedWeight {
  user?: number
  animal: number
  code: string
  weight: number
  /** By the server's clock, which is not known before its first answer */
  time: number
  /** The weight that its user saw as he typed, and those seen before the weights that this one corrects */
  seen?: number[]
}

const key = 'unsentWeights'

function all(): TypedWeight[] {
  const kept = keptRecord<TypedWeight[]>(key)
  return Array.isArray(kept) ? kept : []
}

const same = (one: TypedWeight, other: TypedWeight) => one.user === other.user && one.animal === other.animal
const write = (list: TypedWeight[]) => (list.length ? keep(key, JSON.stringify(list)) : (uni.removeStorageSync(key), true))
const isIt = (one: TypedWeight, other: TypedWeight) => same(one, other) && one.time === other.time
/** What was typed for the animal since then stays. */
const forget = (one: TypedWeight) => write(all().filter((other) => !isIt(one, other)))

const own = () => {
  const { id } = useUserinfoStore().userInfo
  return all().filter(({ user }) => user === id)
}

export const unsentWeightOf = (animal: number) => own().find((one) => one.animal === animal)?.weight

const send = ({ animal, weight }: TypedWeight, put = putKept) =>
  changes('animals', put(`livestock/livestock/${animal}`, { weight }), animal)

const onTheWay = new Map<number, Promise<unknown>>()

/** Of one animal one weight is on its way at a time: a slow one would go over its correction. */
function inTurn<T>({ animal }: TypedWeight, deliver: () => Promise<T>): Promise<T> {
  const turn = (onTheWay.get(animal) ?? Promise.resolve()).then(deliver)
  onTheWay.set(
    animal,
    turn.catch(() => {}),
  )
  return turn
}

/**
 * Saves an animal's new weight. Without a network it is kept on the phone, and sent as soon as there is one: then the result
 * is true.
 */
export async function saveWeight(
  { id, code, weight: seen }: { id: number; code: string; weight?: number },
  weight: number,
): Promise<ApiResponse<boolean>> {
  const before = own().find(({ animal }) => animal === id)?.seen ?? []
  const user = useUserinfoStore().userInfo.id
  const typed = { user, animal: id, code, weight, time: serverNow(), seen: [Number(seen) || 0, ...before] }
  const isKept = write([...all().filter((one) => !same(one, typed)), typed])
  const answer = await inTurn(typed, async () => {
    let waits = false
    try {
      const sent = await send(typed, (path, data) => $api.PUT(path, data, 'JSON'))
      waits = sent.code === noAnswer && isKept
      return waits ? { code: 0, msg: '', result: true } : { ...sent, result: false }
    } finally {
      if (!waits) forget(typed)
    }
  })
  if (answer.result) {
    listen()
    sendLater()
  }
  // The network is there again, for the others too.
  else if (answer.code !== noAnswer && own().length) void sendWeights()
  return answer
}

/** What the server knows of the animal's last weighing; nothing without a network. */
async function readLastWeighing({ animal: livestockId }: TypedWeight) {
  const { code, result } = await $api.GET<{ lastDate?: number; weight?: number }>('livestock/livestockdata/rate/', {
    livestockId,
    type: 'WEIGHT',
  })
  return code === noAnswer ? undefined : { time: Number(result?.lastDate ?? 0), weight: Number(result?.weight) }
}

const readable = 4000
let telling = Promise.resolve()

/** Each can be read before the next one comes. */
function tell(message: Bilingual) {
  telling = telling.then(() => {
    say(message, readable)
    return new Promise((read) => setTimeout(read, readable))
  })
}

/** Whether the weight need not wait any longer; nothing without a network. */
async function deliver(typed: TypedWeight): Promise<boolean | undefined> {
  const { code, weight, time, seen } = typed
  const last = await silently(() => readLastWeighing(typed))
  if (!last) return undefined
  return inTurn(typed, async () => {
    // Meanwhile it may have been corrected, or gone out.
    if (!own().some((one) => isIt(typed, one))) return true
    // What he saw as he typed is no weight of since then, whatever the clocks say.
    const wasSeen = last.weight !== weight && seen?.includes(last.weight)
    if (last.time < time || wasSeen) {
      const answer = await send(typed)
      if (answer.code === noAnswer) return false
      if (answer.code > 0) tell(fillBoth(weightRefused, code, weight, answer.msg))
    }
    // It has arrived, or somebody else has weighed the animal since.
    else if (last.weight !== weight) tell(fillBoth(weightOutdated, code, weight, last.weight))
    forget(typed)
    return true
  })
}

/** Sends these, the oldest first, until the network is gone again. What the server fails on waits alone. True when nothing waits. */
async function sendAll(list: TypedWeight[]) {
  let waits = false
  for (const typed of list) {
    // Another user may have signed in meanwhile.
    if (typed.user !== useUserinfoStore().userInfo.id) break
    const isOver = await deliver(typed).catch((error) => reported(error) ?? false)
    if (!isOver) waits = true
    if (isOver === undefined) break
  }
  return !waits
}

let sending = false

export async function sendWeights() {
  if (sending) return
  sending = true
  const isDone = await sendAll(own())
  sending = false
  if (isDone) pause = shortest
  else sendLater()
}

/** Sells animals once the server has the weights that were typed for them without a network: it takes no unweighed ones. */
export async function sellWeighed<T>(animals: number[], sell: () => Promise<ApiResponse<T>>): Promise<ApiResponse<T>> {
  const chosen = new Set(animals)
  if (await sendAll(own().filter(({ animal }) => chosen.has(animal)))) return sell()
  return { code: noAnswer, msg: weightsWait[systemLanguage.value], unsure: false }
}

/** On a weak line nobody tells when it carries again: it is tried after this time, and after each failure it takes twice as long. */
const [shortest, longest] = [3000, 600000]
let pause = shortest
let waiting = false

function sendLater() {
  if (waiting) return
  waiting = true
  setTimeout(() => {
    waiting = false
    void sendWeights()
  }, pause)
  pause = Math.min(2 * pause, longest)
}

let listening = false

function listen() {
  if (listening) return
  listening = true
  uni.onNetworkStatusChange(({ isConnected }) => void (isConnected && sendWeights()))
}

/** At the start and at each return to the app, when something waits. */
export function resumeWeights() {
  listen()
  return sendWeights()
}
