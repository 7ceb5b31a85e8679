import { $api } from '@/common/request'
import type { Animal } from './animal'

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
  livestockCount: number
}

interface HerdItem {
  type: 'group' | 'unclassGroup'
  obj: LivestockGroup
}

/** Which animals the herds hold: of the herds alone, with those in no herd, all, those to weigh or archive, or those not on sale. */
export type HerdView = '' | 'unclass/' | 'unclass/all' | 'unclass/has' | 'unclass/noton'

/** The herds of a species; the animals in no herd come last, as a herd with the id 0. */
export async function herdsOf(ranchId: number, livestockTypeId: number, view: HerdView = 'unclass/') {
  const answer = await $api.GET<{ list: HerdItem[] }>(`livestock/livestock/group/${view}`, { ranchId, livestockTypeId })
  const items = answer.result?.list ?? []
  const loose = items.find(({ type }) => type === 'unclassGroup')
  const herds = items.flatMap(({ type, obj }) => (type === 'group' ? obj : []))
  return { ...answer, result: loose ? [...herds, { ...loose.obj, id: 0, groupCode: ' ', groupName: '' }] : herds }
}
