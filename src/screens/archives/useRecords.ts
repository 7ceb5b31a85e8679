import { useList } from '@/common/records/useList'
import { useRecord } from '@/common/records/useRecord'
import { readRecords, readStatistics } from '@/model/archives/history'
import type { LifeKind } from '@/model/archives/kinds'

/** One kind of data about an animal: all that was recorded, and what the server makes of it. */
export function useRecords(livestockId: number, type: LifeKind, size: number) {
  const { record: statistics, load } = useRecord(() => readStatistics(livestockId, type, { page: 1, limit: size }), {
    of: () => livestockId,
    shows: ['animals'],
  })
  const list = useList((page) => readRecords(livestockId, type, page, size), { size, of: () => livestockId, shows: ['animals'] })
  const reload = () => (livestockId ? Promise.all([load(), list.reload()]) : undefined)
  return { statistics, list, reload }
}
