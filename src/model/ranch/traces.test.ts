import { expect, it } from 'vitest'
import { isRecent, maskedPosition, type TraceRecord } from './traces'

it('tells only about where a trace was made', () => {
  expect(maskedPosition({ lng: 116.4312, lat: '43.9471' })).toBe('(116.4***,43.9***)')
  expect(maskedPosition({ lng: 116.45, lat: 44 })).toBe('(116.5***,44.0***)')
})

it('lets a trace be taken back for eight days', () => {
  const hour = 3_600_000
  const at = (createTime: number) => isRecent({ createTime } as TraceRecord, 1_000 * hour)
  expect([1_000 - 191, 1_000 - 192, 1_010].map((hours) => at(hours * hour))).toEqual([true, false, true])
})
