import { $api, type Page } from '@/common/client/request'
import type { LifeKind } from './kinds'

/** What was recorded about one animal at one time. */
export interface LifeRecord {
  id?: number
  type: LifeKind
  data: string | number
  createTime: number
  fileId?: number
  /** Of a weight: by which fraction it changed since the last one */
  ratio?: number
}

/** What the server makes of all records of one kind about one animal. */
export interface Statistics {
  total?: number
  /** On average between two records */
  days?: number
  /** On average in a year */
  years?: number
  weight?: number
  /** Growth in percent a day */
  ratio?: number
  estimatedWeight?: number
  /** 0 or nothing when it was never weighed */
  lastDate?: number
  dateTableMapList?: { time: string; count: number }[]
}

/** The points of the line that the server draws. */
export const pointsOf = ({ dateTableMapList = [] }: Statistics) =>
  dateTableMapList.map(({ time, count }) => ({ label: String(time), value: Number(count) }))

export interface KindCount {
  type: LifeKind
  count: number
  livestockId: number
}

export const readCounts = (livestockId: number) => $api.GET<KindCount[]>('livestock/livestockdatacount/count', { livestockId })

export const readStatistics = (livestockId: number, type: LifeKind, paging?: { page: number; limit: number }) =>
  $api.GET<Statistics>('livestock/livestockdata/rate/', { livestockId, type, ...paging })

export const readRecords = (livestockId: number, type: LifeKind, page: number, limit: number) =>
  $api.GET<Page<LifeRecord>>('livestock/livestockdata/', { livestockId, type, page, limit })
