import { announce, changes, type RecordName } from '@/common/client/changes'
import { makeOnce, type Making } from '@/common/client/makeOnce'
import { resultAs } from '@/common/client/readAs'
import { $api, expected, isLost, noAnswer, serverFailed, type ApiResponse, type Page } from '@/common/client/request'
import { sameText } from '@/common/client/sameText'
import { systemLanguage } from '@/common/language'
import { mayHaveArrived } from '@/common/texts/failures'
import { pasture } from '@/common/texts/pasture'
import { readAnimals, type Animal, type AnimalChange } from './animal'

/** Many ids go in portions, as an address may only be so long. */
const portion = 300

/** The animals with these ids, however many. */
export async function readAnimalsWith(ids: number[]): Promise<ApiResponse<Animal[]>> {
  const found: Animal[] = []
  for (let at = 0; at < ids.length; at += portion) {
    const livestockIdListStr = JSON.stringify(ids.slice(at, at + portion))
    const answer = await $api.GET<Page<Animal>>('livestock/livestock/ids', { limit: 999, livestockIdListStr })
    if (answer.code !== 0) return { ...answer, result: undefined }
    found.push(...(answer.result?.list ?? []))
  }
  return { code: 0, msg: '', result: found }
}

/** What was done to some of many, and to which it was not. */
export interface Outcome {
  done: number[]
  left: number[]
  /** The server's reason for the first refusal */
  why: string
}

/** It has failed when nothing was done. */
export function outcomeOf(done: number[], left: number[], refused?: ApiResponse): ApiResponse<Outcome> {
  const { code = 0, msg = '', unsure, again } = refused ?? {}
  const why = unsure ? mayHaveArrived[systemLanguage.value] : msg
  return { code: done.length ? 0 : code, msg, unsure, again, result: { done, left, why } }
}

/** Which of many; nothing when it cannot be read */
type Finding = (ids: number[]) => Promise<number[] | undefined>

/** Those of them that are among the animals that are read, or are not. */
export const among =
  (read: typeof readAnimalsWith, isThere: boolean): Finding =>
  async (ids) => {
    const { result } = await read(ids)
    const there = new Set(result?.map(({ id }) => id))
    return result && ids.filter((id) => there.has(id) === isThere)
  }

const readGone = among(readAnimalsWith, false)

interface Many {
  changed?: RecordName
  /** After a missing answer, or the refusal that follows it: which of these it was done to all the same */
  findDone?: Finding
  /** After a refusal: which of these are no more */
  findGone?: Finding
}

/**
 * Does something to many, portion by portion. A refused portion does not stop the others, a missing answer does: without a
 * network none would come. What a colleague has deleted meanwhile is left out. It has failed when nothing was done; the reason
 * is that of the first refusal.
 */
export async function inPortions(
  ids: number[],
  send: (list: string) => Promise<ApiResponse>,
  { changed = 'animals', findDone, findGone = readGone }: Many = {},
): Promise<ApiResponse<Outcome>> {
  if (!ids.length) return { code: 1, msg: pasture.tips.noSelectedLivestoks[systemLanguage.value] }
  const done: number[] = []
  const gone = new Set<number>()
  let refused: ApiResponse | undefined
  const deliver = (some: number[]) => send(JSON.stringify(some)).catch(serverFailed)

  for (let at = 0; at < ids.length && refused?.code !== noAnswer; at += portion) {
    let some = ids.slice(at, at + portion)
    let answer = await deliver(some)
    if (answer.code > 0) {
      for (const id of (await findGone(some)) ?? []) gone.add(id)
      const left = some.filter((id) => !gone.has(id))
      if (left.length && left.length < some.length) answer = await deliver((some = left))
    }
    const found = answer.code === noAnswer || answer.again ? await findDone?.(some) : undefined
    done.push(...(answer.code === 0 ? some : (found ?? [])))
    if (answer.code !== 0 && (!refused || answer.code === noAnswer)) refused = { ...answer, unsure: !found && isLost(answer) }
  }
  announce(changed)
  const isDone = new Set(done)
  return outcomeOf(
    done,
    ids.filter((id) => !isDone.has(id) && !gone.has(id)),
    refused,
  )
}

interface AnimalMaking extends Pick<Making<number[], number>, 'showEarlier'> {
  /** Asks the user whether so many new animals are his; nothing when he is no longer there to be asked */
  isOwn(count: number): Promise<boolean | undefined>
}

/**
 * Makes animals without details, each once, and gives their ids. When the answer is lost and as many have come since, only the
 * user can tell whether they are his. Of another number nobody can: then no more are made.
 */
export function animalMaker(ranchId: () => number, livestockTypeId: number, { isOwn, showEarlier }: AnimalMaking) {
  let before: Set<number> | undefined
  /** New animals are in no herd. */
  const readLoose = () =>
    resultAs(readAnimals({ ranchId: ranchId(), livestockTypeId, unGroup: 1, page: 1, limit: 9999 }, 'all'), ({ list }) =>
      list.map(({ id }) => id),
    )
  const create = makeOnce<number[], number>({
    make: (number) =>
      changes(
        'animals',
        expected($api.POST<number[]>('livestock/livestock/batch/', { ranchId: ranchId(), livestockTypeId, number }, 'JSON')),
      ),
    async find(number) {
      const { result, ...answer } = await readLoose()
      const since = result?.filter((id) => !before?.has(id)) ?? []
      if (answer.code !== 0 || !since.length) return answer
      const own = since.length === number ? await isOwn(number) : undefined
      return { code: own === undefined ? -1 : 0, msg: '', result: own ? since : undefined }
    },
    showEarlier,
  })

  return async (number: number): Promise<ApiResponse<number[]>> => {
    if (!before) {
      const { result, ...answer } = await readLoose()
      if (answer.code !== 0) return answer
      before = new Set(result)
    }
    return create(number)
  }
}

/** Whether an animal is as it was to become. A day comes as its text, and is kept in milliseconds. */
function isChanged(animal: Animal, { birthday, ...change }: AnimalChange) {
  const isBorn = birthday === undefined || animal.birthday === Date.parse(String(birthday).replace(/\//g, '-'))
  return isBorn && (Object.keys(change) as (keyof typeof change)[]).every((name) => sameText(animal[name], change[name]))
}

/** Gives all these animals the same value. */
export const changeAnimals = (ids: number[], change: AnimalChange) =>
  inPortions(ids, (livestockIdListStr) => $api.PUT('livestock/livestock/batch', { livestockIdListStr, ...change }, 'JSON'), {
    findDone: async (some) => (await readAnimalsWith(some)).result?.filter((animal) => isChanged(animal, change)).map(({ id }) => id),
  })

export const deleteAnimals = (ids: number[]) =>
  inPortions(ids, (list) => $api.DELETE(`livestock/livestock/batch/?livestockIdListStr=${list}`), { findDone: readGone })

export const joinHerd = (livestockGroupId: number, ids: number[]) =>
  inPortions(ids, (livestockIdListStr) =>
    $api.POST('livestock/livestocklivestockgroup/batch', { livestockGroupId, livestockIdListStr }, 'JSON'),
  )

interface NamedHerd {
  id: number
  name?: string
}

/** In each of these herds; left are those that some herd has not taken. Of several the reason names the one that has refused. */
export async function joinHerds(herds: NamedHerd[], ids: number[]): Promise<ApiResponse<Outcome>> {
  const answers: ApiResponse<Outcome>[] = []
  for (const { id, name } of herds) {
    const answer = await joinHerd(id, ids)
    answers.push(herds.length > 1 && answer.msg ? { ...answer, msg: `${name}：${answer.msg}` } : answer)
  }
  const left = new Set(answers.flatMap(({ result }) => result?.left ?? []))
  const refused = answers.find(({ code, result }) => code !== 0 || result?.left.length)
  const done = answers.reduce((some, { result }) => {
    const taken = new Set(result?.done)
    return some.filter((id) => taken.has(id))
  }, ids)
  return outcomeOf(done, [...left], refused)
}

/** Takes animals out of a herd: `rows` are their `livestockLivestockGroupId` in the list of that herd. */
export const leaveHerd = (rows: number[]) =>
  inPortions(rows, (list) => $api.DELETE(`livestock/livestocklivestockgroup/batch/?livestockLivestockGroupListStr=${list}`), {
    findGone: async () => [],
  })
