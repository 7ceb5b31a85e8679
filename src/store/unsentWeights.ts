import { ref } from 'vue'
import { announce, changes } from '@/common/client/changes'
import { $api, loginsEnded, noAnswer, noSuchRecord, putKept, reported, silently, type ApiResponse } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import { serverNow } from '@/common/client/serverTime'
import { answerWithin } from '@/common/config'
import { systemLanguage, type Lang } from '@/common/language'
import { askInTurn } from '@/common/page/messages'
import { keep, keptRecord } from '@/common/storage'
import type { Bilingual } from '@/common/texts/dictionary'
import { fillBoth } from '@/common/texts/fill'
import { general } from '@/common/texts/general'
import { weightOutdated, weightRefused, weightsWait } from '@/common/texts/keptWeights'
import { readWorkplaces } from './chat/ownPastures'
import { useUserinfoStore } from './userinfoStore'

/** A weight that was typed, until the server has it or refuses it, or its user was told that it was not saved. */
interface TypedWeight {
  user?: number
  /** Where he worked as he typed it */
  pasture?: number
  animal: number
  code: string
  weight: number
  /** By the server's clock, which is not known before its first answer */
  time: number
  /** The weight that its user saw as he typed, and those that this one corrects with what was seen before them */
  seen?: number[]
}

const key = 'unsentWeights'

function all(): TypedWeight[] {
  const kept = keptRecord<TypedWeight[]>(key)
  return Array.isArray(kept) ? kept : []
}

/** Grows whenever what waits changes: a phone's storage tells nobody. */
const writes = ref(0)
function write(list: TypedWeight[]) {
  writes.value += 1
  if (list.length) return keep(key, JSON.stringify(list))
  uni.removeStorageSync(key)
  return true
}
const isIt = (one: TypedWeight, other: TypedWeight) => one.user === other.user && one.animal === other.animal && one.time === other.time
/** What was typed for the animal since then stays. */
const forget = (one: TypedWeight) => write(all().filter((other) => !isIt(one, other)))

/** What became of weights that were not saved. They stay on the phone, and wait no more, until their user has read it. */
let unread: { typed: TypedWeight; message: Bilingual }[] = []

const isOwn = ({ user }: TypedWeight) => user === useUserinfoStore().userInfo.id
const own = () => all().filter((one) => isOwn(one) && !unread.some(({ typed }) => isIt(one, typed)))

/** By their animals. What is computed with them follows their changes. */
export function unsentWeights() {
  void writes.value
  return new Map(own().map(({ animal, weight }) => [animal, weight]))
}

const notSent = () => ({ code: noAnswer, msg: weightsWait[systemLanguage.value], unsure: false })
const send = ({ animal, weight }: TypedWeight) => putKept(`livestock/livestock/${animal}`, { weight })

/** What was typed last for each animal since the app began, also what has gone out, or found the phone full */
const lastTyped = new Map<number, TypedWeight>()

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

/** Whether the server answers, and does not fail, as long as anybody should wait for it. */
const isAnswered = (asked: Promise<ApiResponse>) =>
  Promise.race([
    asked.then(
      ({ code }) => code !== noAnswer,
      () => false,
    ),
    new Promise<boolean>((over) => setTimeout(() => over(false), 5000)),
  ])

/**
 * Saves an animal's new weight. Without a network, on a slow line, or when the server fails, it is kept on the phone, and sent
 * as soon as it can be: then the result is true.
 */
export async function saveWeight(
  { id, code, weight: seen }: { id: number; code: string; weight?: number },
  weight: number,
): Promise<ApiResponse<boolean>> {
  const { userInfo, pasture } = useUserinfoStore()
  const corrected = own().find(({ animal }) => animal === id)
  const [time, last] = [serverNow(), lastTyped.get(id)]
  // What went out right before may arrive after this one was typed.
  const late = last && isOwn(last) && time - last.time < answerWithin ? [last.weight] : []
  const before = corrected ? [corrected.weight, ...(corrected.seen ?? [])] : late
  const typed = { user: userInfo.id, pasture: pasture.id, animal: id, code, weight, time, seen: [Number(seen) || 0, ...before] }
  lastTyped.set(id, typed)
  // It goes first, as a full phone may not take the new one.
  if (corrected) forget(corrected)
  const isKept = write([...all(), typed])
  let waits = false
  // When it waits already as its turn comes, somebody else may have weighed the animal since: `deliver` looks.
  const isDue = () => !waits && isOwn(typed) && lastTyped.get(id) === typed
  const sent = inTurn(typed, async () => (isDue() ? send(typed) : notSent()))
  waits = isKept && !(await isAnswered(sent))
  if (!waits) forget(typed)
  // However late it answers, the network is there again: for all that wait.
  void sent.catch(reported).then((answer) => void (answer?.code !== noAnswer && sendWeights()))
  if (!waits) return { ...(await changes('animals', sent, [id])), result: false }
  // Lists below read no row anew, as the server does not have it yet.
  announce('unsentWeights', false, [])
  listen()
  sendLater()
  return { code: 0, msg: '', result: true }
}

let reading = Promise.resolve()

/** Nothing else tells of it: it stands in a box until he has read it. What comes meanwhile stands in the next one, together. */
function tell(typed: TypedWeight, message: Bilingual) {
  unread.push({ typed, message })
  reading = reading.then(async () => {
    const { length } = unread
    const news = unread.filter(({ typed }) => isOwn(typed))
    const inLang = (lang: Lang) => news.map(({ message }) => message[lang]).join('\n')
    const isRead = news.length && (await askInTurn({ cn: inLang('cn'), mn: inLang('mn') }, general.tips, { no: false })) !== undefined
    unread = unread.slice(length)
    if (isRead) for (const { typed } of news) forget(typed)
  })
}

/** What the server knows of the animal's last weighing */
const readLastWeighing = ({ animal: livestockId }: TypedWeight) =>
  silently(() => $api.GET<{ lastDate?: number; weight?: number }>('livestock/livestockdata/rate/', { livestockId, type: 'WEIGHT' }))

/** Whether its user was removed from the pasture since. */
async function isShutOut({ pasture }: TypedWeight) {
  const workplaces = pasture && (await readWorkplaces())
  return Boolean(workplaces && !workplaces.some(({ id }) => sameId(id, pasture)))
}

/** Whether the weight need not wait any longer; nothing without a network. */
const deliver = (typed: TypedWeight) =>
  inTurn(typed, async (): Promise<boolean | undefined> => {
    const { code, weight, time, seen } = typed
    const newest = lastTyped.get(typed.animal)
    // A full phone may have kept what was corrected.
    if (newest && isOwn(newest) && newest.time > time) return forget(typed)
    const found = await readLastWeighing(typed)
    if (found.code === noAnswer) return undefined
    // Meanwhile it may have been corrected, or gone out.
    if (!own().some((one) => isIt(typed, one))) return true
    // A refusal says nothing about the weight, unless the animal is gone, or its pasture no longer his to work in.
    if (found.code !== 0 && found.code !== noSuchRecord && !(await isShutOut(typed))) return false
    const last = { time: Number(found.result?.lastDate ?? 0), weight: Number(found.result?.weight) }
    // What he saw as he typed is no weight of since then, whatever the clocks say.
    const isNewest = last.time < time || (last.weight !== weight && seen?.includes(last.weight))
    const answer = found.code === 0 && isNewest ? await send(typed) : found
    if (answer.code === noAnswer) return false
    if (answer.code !== 0) tell(typed, fillBoth(weightRefused, code, weight, answer.msg))
    // It has arrived, or somebody else has weighed the animal since.
    else if (!isNewest && last.weight !== weight) tell(typed, fillBoth(weightOutdated, code, weight, last.weight))
    else forget(typed)
    return true
  })

/**
 * Sends all of these, the oldest first, also what is kept meanwhile, until the network is gone again. What the server fails on
 * waits alone. True when nothing waits.
 */
async function sendAll(isMeant = (_: TypedWeight) => true) {
  const tried: TypedWeight[] = []
  const over: number[] = []
  const next = () => own().find((one) => isMeant(one) && !tried.some((other) => isIt(one, other)))
  for (let typed = next(); typed; typed = next()) {
    tried.push(typed)
    const isOver = await deliver(typed).catch((error) => reported(error) ?? false)
    if (isOver) over.push(typed.animal)
    if (isOver === undefined) break
  }
  // Once for all: some lists load whole.
  if (over.length) announce('animals', false, over)
  return !own().some(isMeant)
}

let sending = false

export async function sendWeights() {
  if (sending) return
  sending = true
  const isDone = await sendAll()
  sending = false
  if (isDone) pause = shortest
  else sendLater()
}

/** Sells animals once the server has the weights that were typed for them without a network: it takes no unweighed ones. */
export async function sellWeighed<T>(animals: number[], sell: () => Promise<ApiResponse<T>>): Promise<ApiResponse<T>> {
  const chosen = new Set(animals)
  const logins = loginsEnded()
  const isDone = await sendAll(({ animal }) => chosen.has(animal))
  // Whoever has signed in meanwhile sells nothing for the one before him.
  if (isDone && logins === loginsEnded()) return sell()
  return notSent()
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
