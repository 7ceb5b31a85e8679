import { changes } from '@/common/client/changes'
import { ending } from '@/common/client/ending'
import { makeNew } from '@/common/client/makeNew'
import { makeOnce } from '@/common/client/makeOnce'
import { resultAs } from '@/common/client/readAs'
import { $api, type ApiResponse } from '@/common/client/request'
import { sameText } from '@/common/client/sameText'
import { serverNow } from '@/common/client/serverTime'
import { isThere, isWeighed, type Animal } from '../livestock/animal'
import { readArchiveAnimals } from './animals'
import { readRecords, type LifeRecord } from './history'
import type { LifeKind } from './kinds'

/** A plan that a pasture keeps for some of its animals. */
export interface LifeArchive {
  id: number
  ranchId?: number
  title: string
}

/** One kind of data that an archive records. What is recorded is remembered on the phone, see `useRemembered`. */
export interface ArchiveItem {
  id: number
  lifeDataId: number
  type: LifeKind
  typeName: string
}

interface ArchiveDetail extends LifeArchive {
  /** All species, each with the number of its animals in the archive */
  livestockTypeEntityList?: { name: string; numberLivestockType: number }[]
  lifeDataTypeList?: ArchiveItem[]
}

export const readArchives = (ranchId: number) => $api.GET<{ list: LifeArchive[] }>('livestock/lifedata/', { ranchId })

export const readArchive = (id: number) => $api.GET<ArchiveDetail>(`livestock/lifedata/${id}`)

/** Makes archives for a pasture, each once: when the answer to its making is lost, it is looked for. */
export const archiveMaker = (ranchId: () => number) =>
  makeNew<LifeArchive, string>({
    make: (title) => changes('archives', $api.POST<LifeArchive>('livestock/lifedata/', { ranchId: ranchId(), title }, 'JSON')),
    rows: () => readArchives(ranchId()),
    isMadeFrom: (one, title) => sameText(one.title, title),
    correct: ({ id }, title) => renameArchive(id, title),
  })

export const renameArchive = (id: number, title: string) => changes('archives', $api.PUT(`livestock/lifedata/${id}`, { title }, 'JSON'))

export const deleteArchive = (id: number, ranchId: number) =>
  changes(
    'archives',
    ending($api.DELETE(`livestock/lifedata/${id}`), () => resultAs(readArchives(ranchId), ({ list }) => list.find((one) => one.id === id))),
  )

/** The kinds that the server knows, by their codes, with the names that Chinese pages show. */
export const readKindNames = () => $api.GET<Partial<Record<LifeKind, string>>>('livestock/lifedatatype/type/')

export const addItem = (lifeDataId: number, type: LifeKind) =>
  changes('archives', $api.POST('livestock/lifedatatype/', { lifeDataId, type }, 'JSON'))

export const deleteItem = ({ id, lifeDataId }: ArchiveItem) =>
  changes(
    'archives',
    ending($api.DELETE(`livestock/lifedatatype/${id}`), () =>
      resultAs(readArchive(lifeDataId), ({ lifeDataTypeList }) => lifeDataTypeList?.find((item) => item.id === id)),
    ),
  )

/** The animals that a recording of weights passes over. */
export const readUnweighed = (lifeDataId: number) => $api.GET<Animal[]>('livestock/livestockdata/no/weight', { lifeDataId })

/** The animals that it reaches. */
export const readWeighable = (lifeDataId: number) =>
  resultAs(readArchiveAnimals(lifeDataId), (animals) => animals.filter((animal) => isWeighed(animal) && isThere(animal)))

interface Recording {
  lifeDataId: number
  type: LifeKind
  data: string
  fileId?: number
}

/** Whether an animal of the archive has this record since then: all that can be weighed get a weight, or none. */
async function readArrived({ lifeDataId, type, data }: Recording, since: number): Promise<ApiResponse<LifeRecord | undefined>> {
  const isWeight = type === 'WEIGHT'
  const { result: animals, ...answer } = await (isWeight ? readWeighable : readArchiveAnimals)(lifeDataId)
  const one = animals?.find(isThere)
  if (answer.code !== 0 || !one) return answer
  const { result, ...latest } = await readRecords(one.id, type, 1, 20)
  const isSame = (kept: LifeRecord['data']) => (isWeight ? Number(kept) === Number(data) : String(kept) === data)
  return { ...latest, result: result?.list.find((record) => record.createTime >= since && isSame(record.data)) }
}

/** Records something for all animals of an archive, once: when the answer is lost, their records tell whether it arrived. */
export function recordMaker() {
  let since = 0
  const create = makeOnce<LifeRecord, Recording>({
    make: (now) => changes('animals', $api.POST<LifeRecord>('livestock/livestockdata/', { ...now }, 'JSON')),
    find: (sent) => readArrived(sent, since),
  })

  return (now: Recording) => {
    // The clocks are compared by the second.
    since ||= serverNow() - 2000
    return create(now)
  }
}
