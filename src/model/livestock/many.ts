import { changes, type RecordName } from '@/common/client/changes'
import { makeOnce } from '@/common/client/makeOnce'
import { $api, type ApiResponse, type Page } from '@/common/client/request'
import { animalsOf, type Animal, type AnimalChange } from './animal'

/** Many ids go in portions, as an address may only be so long. */
const portion = 300

/** The first refusal ends it. */
export async function inPortions(
  ids: number[],
  send: (list: string) => Promise<ApiResponse>,
  changed: RecordName = 'animals',
): Promise<ApiResponse> {
  let answer: ApiResponse = { code: 0, msg: '' }
  for (let at = 0; at < ids.length && answer.code === 0; at += portion) {
    answer = await changes(changed, send(JSON.stringify(ids.slice(at, at + portion))))
  }
  return answer
}

/** The animals with these ids, however many. */
export async function animalsWith(ids: number[]): Promise<ApiResponse<Animal[]>> {
  const found: Animal[] = []
  for (let at = 0; at < ids.length; at += portion) {
    const livestockIdListStr = JSON.stringify(ids.slice(at, at + portion))
    const answer = await $api.GET<Page<Animal>>('livestock/livestock/ids', { limit: 999, livestockIdListStr })
    if (answer.code !== 0) return { ...answer, result: undefined }
    found.push(...(answer.result?.list ?? []))
  }
  return { code: 0, msg: '', result: found }
}

/** Makes animals without details, each once, and gives their ids: when the answer is lost, those that have come since are they. */
export function animalMaker(ranchId: () => number, livestockTypeId: number) {
  let before: Set<number> | undefined
  let number = 0
  /** New animals are in no herd. */
  const loose = async (): Promise<ApiResponse<number[]>> => {
    const { result, ...answer } = await animalsOf({ ranchId: ranchId(), livestockTypeId, unGroup: 1, page: 1, limit: 9999 }, 'all')
    return { ...answer, result: result?.list.map(({ id }) => id) }
  }
  const create = makeOnce<number[]>({
    async find() {
      const { result = [], ...answer } = await loose()
      const born = result.filter((id) => !before?.has(id)).sort((a, b) => b - a)
      return { ...answer, result: born.length < number ? undefined : born.slice(0, number) }
    },
  })

  return async (count: number): Promise<ApiResponse<number[]>> => {
    if (!before) {
      const { result, ...answer } = await loose()
      if (answer.code !== 0) return answer
      before = new Set(result)
    }
    number = count
    return create(() => changes('animals', $api.POST<number[]>('livestock/livestock/batch', { ranchId: ranchId(), livestockTypeId, number }, 'JSON')))
  }
}

/** Gives all these animals the same value. */
export const changeAnimals = (ids: number[], change: AnimalChange) =>
  inPortions(ids, (livestockIdListStr) => $api.PUT('livestock/livestock/batch', { livestockIdListStr, ...change }, 'JSON'))

export const deleteAnimals = (ids: number[]) =>
  inPortions(ids, (list) => $api.DELETE(`livestock/livestock/batch?livestockIdListStr=${list}`))

export const joinHerd = (livestockGroupId: number, ids: number[]) =>
  inPortions(ids, (livestockIdListStr) =>
    $api.POST('livestock/livestocklivestockgroup/batch', { livestockGroupId, livestockIdListStr }, 'JSON'),
  )

/** Takes animals out of a herd: `rows` are their `livestockLivestockGroupId` in the list of that herd. */
export const leaveHerd = (rows: number[]) =>
  inPortions(rows, (list) => $api.DELETE(`livestock/livestocklivestockgroup/batch?livestockLivestockGroupListStr=${list}`))
