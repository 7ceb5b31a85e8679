import { changes } from '@/common/client/changes'
import { ending } from '@/common/client/ending'
import { fileIdsIn } from '@/common/client/fileIds'
import { $api, existing, type Page } from '@/common/client/request'
import { readRowWithId } from '@/common/records/readRowWithId'
import { useList } from '@/common/records/useList'
import { asPictures } from './traces'

/** What a pasture shows of its life. */
export interface Moment {
  id: number
  description?: string
  pictures: { fileId: number; pictureType?: number }[]
  createTime: number
}

const readMoments = (ranch_id: number, page: number, limit = 20) => $api.GET<Page<Moment>>('ranch/ranchmoment', { page, limit, ranch_id })

export const useMoments = (ranchId: number) => useList((page) => readMoments(ranchId, page), { shows: ['moments'], shared: true })

const readMoment = (id: number, ranchId: number) => readRowWithId(id, (page, limit) => readMoments(ranchId, page, limit))

interface Written {
  description: string
  fileIds: number[]
}

const asSent = (ranchId: number, { description, fileIds }: Written) => ({
  description,
  lat: '',
  lng: '',
  pictures: asPictures(fileIds),
  ranchId,
})

export const addMoment = (ranchId: number, written: Written) =>
  changes('moments', $api.POST('ranch/ranchmoment', asSent(ranchId, written), 'JSON'))

/** The server takes the whole: what was edited goes over what it has now. */
export async function changeMoment(id: number, ranchId: number, edited: Partial<Written>) {
  const { result: now, ...answer } = await existing(readMoment(id, ranchId))
  if (!now) return answer
  const written = { description: now.description ?? '', fileIds: fileIdsIn(now.pictures), ...edited }
  return changes('moments', $api.PUT(`ranch/ranchmoment/${id}`, asSent(ranchId, written), 'JSON'))
}

export const deleteMoment = (id: number, ranchId: number) =>
  changes(
    'moments',
    ending($api.DELETE(`ranch/ranchmoment/${id}`), () => readMoment(id, ranchId)),
  )

export const addMomentCategory = (name: string, ranchId: number) =>
  changes('moments', $api.POST('ranch/momentcategory', { name, ranchId }, 'JSON'))
