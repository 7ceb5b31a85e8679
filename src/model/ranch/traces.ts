import { changes } from '@/common/client/changes'
import { ending } from '@/common/client/ending'
import { $api, type Page } from '@/common/client/request'
import { readRowWithId } from '@/common/records/readRowWithId'
import { useList } from '@/common/records/useList'

/** What was done with the animals of one type, with pictures that were taken on the spot. */
export interface TraceRecord {
  id: number
  categoryId: number
  description?: string
  pictures: { fileId: number; pictureType: 0 }[]
  lng: number | string
  lat: number | string
  address?: string
  createTime: number
}

export interface TraceCategory {
  id: number
  name: string
}

const readTraces = (ranch_id: number, type_id: number, page: number, limit = 20) =>
  $api.GET<Page<TraceRecord>>('ranch/ranchfarming', { page, limit, ranch_id, type_id })

export const useTraces = (ranchId: number, typeId: number) =>
  useList((page) => readTraces(ranchId, typeId, page), { shows: ['traces'], shared: true })

interface NewTrace {
  categoryId: number
  description: string
  lat: number
  lng: number
  address: string
  fileIds: number[]
  ranchId: number
  typeId: number
}

export const addTrace = ({ fileIds, ...trace }: NewTrace) =>
  changes('traces', $api.POST('ranch/ranchfarming', { ...trace, pictures: asPictures(fileIds) }, 'JSON'))

export const deleteTrace = (id: number, ranchId: number, typeId: number) =>
  changes(
    'traces',
    ending($api.DELETE(`ranch/ranchfarming/${id}`), () => readRowWithId(id, (page, limit) => readTraces(ranchId, typeId, page, limit))),
  )

export const readTraceCategories = (ranch_id: number, type_id: number) =>
  $api.GET<Page<TraceCategory>>('ranch/ranchfarmingcategory', { page: 1, limit: 100, ranch_id, type_id })

export const addTraceCategory = (name: string, ranchId: number, typeId: number) =>
  changes('traces', $api.POST('ranch/ranchfarmingcategory', { name, ranchId, typeId }, 'JSON'))

export const deleteTraceCategory = (id: number, ranchId: number, typeId: number) =>
  changes(
    'traces',
    ending($api.DELETE(`ranch/ranchfarmingcategory/${id}`), () => readRowWithId(id, () => readTraceCategories(ranchId, typeId))),
  )

/** The zone that the pasture's animals come from. */
export const readEcologicalZone = (ranchId: number) => $api.GET<{ name: string }>(`ranch/ranch/${ranchId}/ecological`)

export const asPictures = (fileIds: number[]) => fileIds.map((fileId) => ({ fileId, pictureType: 0 }))

const rounded = (degrees: number | string) => (Math.floor(Number(degrees) * 10 + 0.5) / 10).toFixed(1)

/** About where it was: the whole position is never shown. */
export const maskedPosition = ({ lng, lat }: Pick<TraceRecord, 'lng' | 'lat'>) => `(${rounded(lng)}***,${rounded(lat)}***)`

const day = 86_400_000

/** A trace can be taken back within eight days. */
export const isRecent = ({ createTime }: TraceRecord, now: number) => Math.trunc((now - createTime) / day) <= 7
