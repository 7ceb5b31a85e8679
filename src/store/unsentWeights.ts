import { changes } from '@/common/client/changes'
import { $api, reported, type ApiResponse } from '@/common/client/request'
import { serverNow } from '@/common/client/serverTime'
import { say } from '@/common/page/messages'
import { keep, keptRecord } from '@/common/storage'
import { fillBoth } from '@/common/texts/fill'
import { texts } from './texts'
import { useUserinfoStore } from './userinfoStore'

/** A weight that was typed, until the server has it or refuses it. */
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

const send = ({ animal, weight }: TypedWeight) => changes('animals', $api.PUT(`livestock/livestock/${animal}`, { weight }, 'JSON'))

/** What to say when a weight was kept. */
export const weightKept = texts.weightKept

/**
 * Saves an animal's new weight. Without a network it is kept on the phone, and sent as soon as there is one: then the result
 * is true. Whoever needs the weight on the server `now` gets the failure instead.
 */
export async function saveWeight({ id, code }: { id: number; code: string }, weight: number, now = false): Promise<ApiResponse<boolean>> {
  const typed = { user: useUserinfoStore().userInfo.id, animal: id, code, weight, time: serverNow() }
  const isKept = write([...all().filter((one) => !same(one, typed)), typed])
  const answer = await send(typed)
  if (answer.code !== -1) {
    forget(typed)
    // The network is there again, for the others too.
    if (own().length) void sendWeights()
    return { ...answer, result: false }
  }
  listen()
  return isKept && !now ? { code: 0, msg: '', result: true } : { ...answer, result: false }
}

/** Whether the server has weighed the animal since: then the typed weight has arrived, or is out of date. */
async function isNewer({ animal: livestockId, time }: TypedWeight) {
  const { code, result } = await $api.GET<{ lastDate?: number }>('livestock/livestockdata/rate/', { livestockId, type: 'WEIGHT' })
  return code === -1 ? undefined : Number(result?.lastDate ?? 0) >= time
}

let sending = false

/** Sends what waits, the oldest first, until the network is gone again. */
export async function sendWeights() {
  if (sending) return
  sending = true
  try {
    for (const typed of own()) {
      const newer = await isNewer(typed)
      if (newer === undefined) return
      const answer = newer ? { code: 0, msg: '' } : await send(typed)
      if (answer.code === -1) return
      forget(typed)
      if (answer.code !== 0) say(fillBoth(texts.weightRefused, typed.code, typed.weight, answer.msg), 4000)
    }
  } catch (error) {
    reported(error)
  } finally {
    sending = false
  }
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
