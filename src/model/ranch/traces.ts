import { changes } from '@/common/client/changes'
import { ending } from '@/common/client/ending'
import { fileIdsIn } from '@/common/client/fileIds'
import { makeNew } from '@/common/client/makeNew'
import { $api, type Page } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import { sameText } from '@/common/client/sameText'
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

interface WrittenTrace {
  categoryId: number
  description: string
  fileIds: number[]
}

interface TracePlace {
  lat: number
  lng: number
  address: string
}

/** Whether a record says what was written: a server may keep its pictures in another order. */
export const saysSame = (
  { description, pictures }: { description?: string; pictures: unknown },
  written: { description: string; fileIds: number[] },
) => sameText(description, written.description) && fileIdsIn(pictures).sort().join() === [...written.fileIds].sort().join()

/** Records traces, each once. The place is found anew at each try, so it tells nothing of an earlier one. None can be corrected. */
export function traceMaker(ranchId: () => number, typeId: number, showEarlier?: () => unknown) {
  let place: TracePlace
  const create = makeNew<TraceRecord, WrittenTrace>({
    make({ fileIds, ...trace }) {
      const whole = { ...trace, ...place, pictures: asPictures(fileIds), ranchId: ranchId(), typeId }
      return changes('traces', $api.POST<TraceRecord>('ranch/ranchfarming', whole, 'JSON'))
    },
    rows: () => readTraces(ranchId(), typeId, 1, 100),
    isMadeFrom: (trace, written) => sameId(trace.categoryId, written.categoryId) && saysSame(trace, written),
    showEarlier,
  })
  return (trace: WrittenTrace, here: TracePlace) => {
    place = here
    return create(trace)
  }
}

export const deleteTrace = (id: number, ranchId: number, typeId: number) =>
  changes(
    'traces',
    ending($api.DELETE(`ranch/ranchfarming/${id}`), () => readRowWithId(id, (page, limit) => readTraces(ranchId, typeId, page, limit))),
  )

export const readTraceCategories = (ranch_id: number, type_id: number) =>
  $api.GET<Page<TraceCategory>>('ranch/ranchfarmingcategory', { page: 1, limit: 100, ranch_id, type_id })

/** Adds kinds of traces, each once. */
export const traceCategoryMaker = (ranchId: () => number, typeId: number, showEarlier?: () => unknown) =>
  makeNew<TraceCategory, string>({
    make: (name) => changes('traces', $api.POST<TraceCategory>('ranch/ranchfarmingcategory', { name, ranchId: ranchId(), typeId }, 'JSON')),
    rows: () => readTraceCategories(ranchId(), typeId),
    isMadeFrom: (category, name) => sameText(category.name, name),
    showEarlier,
  })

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
