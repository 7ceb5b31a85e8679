import { changes } from '@/common/client/changes'
import { $api, putKept, reported, silently, type ApiResponse } from '@/common/client/request'
import { serverNow } from '@/common/client/serverTime'
import { say } from '@/common/page/messages'
import { keep, keptRecord } from '@/common/storage'
import type { Bilingual } from '@/common/texts/dictionary'
import { fillBoth } from '@/common/texts/fill'
import { weightOutdated, weightRefused } from '@/common/texts/keptWeights'
import { useUserinfoStore } from './userinfoStore'

/** A weight that was typed, until the server has it or refuses it, or its user was told that it was not saved. */
interface TypedWeight {
  user?: number
  animal: number
  code: string
  weight: number
  /** By the server's clock */
  time: number
}

const key = 'unsentWeights'

function all(): TypedWeight[] {
  const kept = keptRecord<TypedWeight[]>(key)
  return Array.isArray(kept) ? kept : []
}

const same = (one: TypedWeight, other: TypedWeight) => one.user === other.user && one.animal === other.animal
const write = (list: TypedWeight[]) => (list.length ? keep(key, JSON.stringify(list)) : (uni.removeStorageSync(key), true))
/** What was typed for the animal since then stays. */
const forget = (one: TypedWeight) => write(all().filter((other) => !same(one, other) || other.time !== one.time))

const own = () => {
  const { id } = useUserinfoStore().userInfo
  return all().filter(({ user }) => user === id)
}

export const unsentWeightOf = (animal: number) => own().find((one) => one.animal === animal)?.weight

const send = ({ animal, weight }: TypedWeight, put = putKept) => changes('animals', put(`livestock/livestock/${animal}`, { weight }))

/**
 * Saves an animal's new weight. Without a network it is kept on the phone, and sent as soon as there is one: then the result
 * is true. Whoever needs the weight on the server `now` gets the failure instead.
 */
export async function saveWeight({ id, code }: { id: number; code: string }, weight: number, now = false): Promise<ApiResponse<boolean>> {
  const typed = { user: useUserinfoStore().userInfo.id, animal: id, code, weight, time: serverNow() }
  const isKept = write([...all().filter((one) => !same(one, typed)), typed])
  const answer = await send(typed, (path, data) => $api.PUT(path, data, 'JSON')).catch((error) => {
    forget(typed)
    throw error
  })
  if (answer.code === -1 && isKept && !now) {
    listen()
    sendLater()
    return { code: 0, msg: '', result: true }
  }
  forget(typed)
  // The network is there again, for the others too.
  if (answer.code !== -1 && own().length) void sendWeights()
  return { ...answer, result: false }
}

/** What the server knows of the animal's last weighing; nothing without a network. */
async function readLastWeighing({ animal: livestockId }: TypedWeight) {
  const { code, result } = await $api.GET<{ lastDate?: number; weight?: number }>('livestock/livestockdata/rate/', {
    livestockId,
    type: 'WEIGHT',
  })
  return code === -1 ? undefined : { time: Number(result?.lastDate ?? 0), weight: Number(result?.weight) }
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
  const { code, weight, time } = typed
  const last = await silently(() => readLastWeighing(typed))
  if (!last) return undefined
  if (last.time >= time) {
    // It has arrived, or somebody else has weighed the animal since.
    if (last.weight !== weight) tell(fillBoth(weightOutdated, code, weight, last.weight))
    return true
  }
  const answer = await send(typed)
  if (answer.code > 0) tell(fillBoth(weightRefused, code, weight, answer.msg))
  return answer.code !== -1
}

let sending = false

/** Sends what waits, the oldest first, until the network is gone again. What the server fails on waits alone. */
export async function sendWeights() {
  if (sending) return
  sending = true
  let waits = false
  for (const typed of own()) {
    // Another user may have signed in meanwhile.
    if (typed.user !== useUserinfoStore().userInfo.id) break
    const isOver = await deliver(typed).catch((error) => reported(error) ?? false)
    if (isOver) forget(typed)
    else waits = true
    if (isOver === undefined) break
  }
  sending = false
  if (waits) sendLater()
  else pause = shortest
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
