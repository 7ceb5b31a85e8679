import { addOnce } from '@/common/client/addOnce'
import { changes } from '@/common/client/changes'
import { ending } from '@/common/client/ending'
import { makeNew } from '@/common/client/makeNew'
import { resultAs } from '@/common/client/readAs'
import { $api, type ApiResponse } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import { sameText } from '@/common/client/sameText'
import type { PageQuery } from '@/common/page/routes'
import { isThere, readAnimals, type Animal, type AnimalQuery } from './animal'
import { readSpecies, type LivestockType } from './species'

/** Animals of one species that are kept together. */
export interface LivestockGroup {
  /** 0 stands for the animals in no herd */
  id: number
  groupCode: string
  groupName: string
  ranchId?: number
  livestockTypeId?: number
  livestockIdList: number[]
  livestockEntity?: Animal[]
  /** Those that were neither delivered nor lost: they are its size, and are ticked with it. */
  there: number[]
}

interface HerdItem {
  type: 'group' | 'unclassGroup'
  obj: Omit<LivestockGroup, 'there'>
}

function counted(herd: HerdItem['obj']): LivestockGroup {
  const gone = new Set(herd.livestockEntity?.filter((animal) => !isThere(animal)).map(({ id }) => id))
  return { ...herd, there: herd.livestockIdList.filter((id) => !gone.has(id)) }
}

/** Which animals the herds hold: of the herds alone, with those in no herd, all, those to weigh or archive, or those not on sale. */
export type HerdView = '' | 'unclass/' | 'unclass/all' | 'unclass/has' | 'unclass/noton'

/** The herds of a species; the animals in no herd come last, as a herd with the id 0. */
export async function readHerds(ranchId: number, livestockTypeId: number, view: HerdView = 'unclass/') {
  const answer = await $api.GET<{ list: HerdItem[] }>(`livestock/livestock/group/${view}`, { ranchId, livestockTypeId })
  const items = answer.result?.list ?? []
  const loose = items.find(({ type }) => type === 'unclassGroup')
  const herds = items.flatMap(({ type, obj }) => (type === 'group' ? obj : []))
  const all = loose ? [...herds, { ...loose.obj, id: 0, groupCode: ' ', groupName: '' }] : herds
  return { ...answer, result: all.map(counted) }
}

interface SpeciesHerds {
  species: LivestockType
  herds: LivestockGroup[]
}

/** All herds of a pasture. A species without any is left out. */
export async function readHerdsBySpecies(ranchId: number): Promise<ApiResponse<SpeciesHerds[]>> {
  const { result, ...answer } = await readSpecies(ranchId)
  const all = await Promise.all(
    (result?.list ?? []).map(async (species) => ({ species, answer: await readHerds(ranchId, species.id, 'unclass/all') })),
  )
  const refused = all.find((one) => one.answer.code !== 0)
  if (answer.code !== 0 || refused) return refused ? { ...refused.answer, result: undefined } : answer
  return { ...answer, result: all.map((one) => ({ species: one.species, herds: one.answer.result })).filter(({ herds }) => herds.length) }
}

export type HerdHead = Pick<LivestockGroup, 'id' | 'groupCode' | 'groupName'>

/** The herd that a page was opened for. */
export function herdIn(query: PageQuery): HerdHead | undefined {
  type Given = HerdHead & { obj?: HerdHead }
  const given = query.record<Given>('group')
  const id = query.number('groupId')
  return given?.obj ?? given ?? (id === undefined ? undefined : { id, groupCode: '', groupName: query.text('title') })
}

export const headOf = ({ id, groupCode, groupName }: HerdHead): HerdHead => ({ id, groupCode, groupName })

interface NewHerd {
  groupName: string
  livestockTypeId: number
}

/** Makes herds, each once: when the answer to its making is lost, it is looked for. Its species stays. */
export const herdMaker = (ranchId: () => number) =>
  makeNew<LivestockGroup, NewHerd>({
    make: (herd) => changes('herds', $api.POST<LivestockGroup>('livestock/livestockgroup', { ...herd, ranchId: ranchId() }, 'JSON')),
    rows: ({ livestockTypeId }) => resultAs(readHerds(ranchId(), livestockTypeId, ''), (list) => ({ list })),
    isMadeFrom: (herd, { groupName }) => sameText(herd.groupName, groupName),
    correct: (herd, { groupName, livestockTypeId }) =>
      sameId(herd.livestockTypeId, livestockTypeId) ? renameHerd(herd.id, groupName) : undefined,
  })

export const renameHerd = (id: number, groupName: string) =>
  changes('herds', $api.PUT(`livestock/livestockgroup/${id}`, { groupName }, 'JSON'))

/** The newest photo is the cover of every animal in the herd. */
export function addHerdPhoto(herd: AnimalQuery, fileId: number) {
  const add = () => $api.POST('livestock/livestockpicture/group', { groupId: herd.groupId, fileId }, 'JSON')
  const album = () =>
    resultAs(readAnimals({ ...herd, page: 1, limit: 1 }, 'all'), ({ list: [animal] }) => animal?.livestockPictureEntityList)
  return changes('animals', addOnce(fileId, add, album))
}

/** Its animals stay, in no herd. */
export const deleteHerd = (id: number, ranchId: number) =>
  changes(
    'herds',
    ending($api.DELETE(`livestock/livestockgroup/${id}`), () =>
      resultAs(readHerdsBySpecies(ranchId), (species) => species.some(({ herds }) => herds.some((herd) => herd.id === id))),
    ),
  )
