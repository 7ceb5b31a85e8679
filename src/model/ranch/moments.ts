import { changes } from '@/common/client/changes'
import { ending } from '@/common/client/ending'
import { $api, type Page } from '@/common/client/request'
import { rowWithId } from '@/common/records/rowWithId'
import { useList } from '@/common/records/useList'
import { asPictures } from './traces'

/** What a pasture shows of its life. */
export interface Moment {
  id: number
  description?: string
  pictures: { fileId: number; pictureType?: number }[]
  createTime: number
}

const momentsOf = (ranch_id: number, page: number, limit = 20) => $api.GET<Page<Moment>>('ranch/ranchmoment', { page, limit, ranch_id })

export const useMoments = (ranchId: number) => useList((page) => momentsOf(ranchId, page), { shows: ['moments'], shared: true })

export const saveMoment = (ranchId: number, description: string, fileIds: number[], id?: number) => {
  const body = { description, lat: '', lng: '', pictures: asPictures(fileIds), ranchId }
  return changes('moments', id ? $api.PUT(`ranch/ranchmoment/${id}`, body, 'JSON') : $api.POST('ranch/ranchmoment', body, 'JSON'))
}

export const deleteMoment = (id: number, ranchId: number) =>
  changes(
    'moments',
    ending($api.DELETE(`ranch/ranchmoment/${id}`), () => rowWithId(id, (page, limit) => momentsOf(ranchId, page, limit))),
  )

export const addMomentCategory = (name: string, ranchId: number) =>
  changes('moments', $api.POST('ranch/momentcategory', { name, ranchId }, 'JSON'))
