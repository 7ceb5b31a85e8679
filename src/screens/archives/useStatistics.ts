import { computed } from 'vue'
import { useRecord } from '@/common/useRecord'
import { statisticsOf } from '@/model/archives/history'
import type { LifeKind } from '@/model/archives/kinds'

/** What the server makes of one kind of an animal's records, and the line that it draws. */
export function useStatistics(livestockId: number, type: LifeKind, limit?: number) {
  const { record: statistics, load } = useRecord(() => statisticsOf(livestockId, type, limit ? { page: 1, limit } : undefined))
  if (livestockId) void load()
  const points = computed(() => (statistics.value?.dateTableMapList ?? []).map(({ time, count }) => ({ label: String(time), value: Number(count) })))
  return { statistics, points, load }
}
