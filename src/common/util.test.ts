/*
 * Compares the date writer, the grouping and the `$util` helpers with exact results. Dates are
 * built from local parts or dashed texts read as local time, so the expectations hold in every
 * time zone.
 */
import { describe, expect, it, vi } from 'vitest'
import { $util, format, group } from './util'

describe('format', () => {
  // Months count from 0, so 2 is March and falls in quarter 1.
  const march = new Date(2024, 2, 5, 9, 7, 3, 42)
  it.each([
    ['yyyy-MM-dd hh:mm:ss', '2024-03-05 09:07:03'],
    ['M-d', '3-5'],
    ['yy/MM/dd hh:mm', '24/03/05 09:07'],
    ['q S', '1 42'],
    ['MMM d, d', '03 5, d'],
  ])('writes %s', (pattern, text) => expect(format(march, pattern)).toBe(text))

  it('counts hours from 0 to 23', () => expect(format(new Date(2024, 4, 1, 23), 'h q')).toBe('23 2'))
})

describe('group', () => {
  it('puts equal values together in the order of their first item', () => {
    // Keys are compared as strings, so 2 and '2' share a group, which keeps the kind of its first
    // item.
    const items = [2, '2', 3, 2].map((kind, id) => ({ kind, id }))
    expect(group(items, 'kind')).toEqual([
      { kind: 2, data: [items[0], items[1], items[3]] },
      { kind: 3, data: [items[2]] },
    ])
  })
})

describe('$util', () => {
  it('counts a year of age with every new year', () => {
    // Age depends on the current year, so the clock is held: 2025 less 2024 gives 1 even for an
    // animal born the day before.
    vi.useFakeTimers({ now: new Date(2025, 0, 1) })
    expect(['2025-01-01', '2024-12-31', '2019-12-31 08:00'].map((day) => $util.getAge(day).cn)).toEqual(['0岁', '1岁', '6岁'])
    vi.useRealTimers()
  })

  it('writes queries, dates and lengths', () => {
    expect($util.queryStr({ ids: '[3,5]', name: 'a&b', none: undefined })).toBe('?ids=%5B3%2C5%5D&name=a%26b')
    expect($util.formatDate('2024-03-05 09:07:03', true)).toBe('2024-03-05 09:07')
    for (const none of [undefined, '', 0]) expect($util.formatDate(none)).toBe('')
    // Parts are cut off, not rounded: 5.9 seconds give 05.
    expect($util.formatTimeStr(3725.9)).toBe('01:02:05')
    expect($util.getRandomID(16)).toMatch(/^[0-9a-z]{16}$/)
  })
})
