import { changes } from '@/common/client/changes'
import { $api } from '@/common/client/request'
import { useList } from '@/common/records/useList'
import { asPictures } from './traces'

/** What a pasture shows of its life. */
export interface Moment {
  id: number
  description?: string
  pictures: { fileId: number; pictureType?: number }[]
  createTime: number
}

export const useMoments = (ranch_id: number) =>
  useList<Moment>((page) => $api.GET('ranch/ranchmoment', { page, limit: 20, ranch_id }), { shows: ['moments'], shared: true })

export const saveMoment = (ranchId: number, description: string, fileIds: number[], id?: number) => {
  const body = { description, lat: '', lng: '', pictures: asPictures(fileIds), ranchId }
  return changes('moments', id ? $api.PUT(`ranch/ranchmoment/${id}`, body, 'JSON') : $api.POST('ranch/ranchmoment', body, 'JSON'))
}

export const deleteMoment = (id: number) => changes('moments', $api.DELETE(`ranch/ranchmoment/${id}`))

export const addMomentCategory = (name: string, ranchId: number) =>
  changes('moments', $api.POST('ranch/momentcategory', { name, ranchId }, 'JSON'))
