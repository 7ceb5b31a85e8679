/*
 * Checks month arithmetic, lunar names and `useDateChoice` on fixed days. A choice is opened with
 * a kind and a start, the taps go through `pick` in their order, and `value` is read at the end.
 * The language is state shared between the tests and changes how a single day is written, so it is
 * set before a choice is opened.
 */
import { beforeEach, describe, expect, it } from 'vitest'
import { systemLanguage } from '@/common/language'
import { daysOf, monthOf, type DateKind } from './calendar'
import { lunarOf } from './lunar'
import { useDateChoice } from './useDateChoice'

describe('a month', () => {
  it.each([
    ['2024/02', 3, 29],
    ['2023/02/14', 2, 28],
    ['2024/12', 6, 31],
    ['2024/09', 6, 30],
  ])('%s leaves %i places free and has %i days', (month, free, days) => {
    // '2024/02' becomes 2024 * 12 + 1 = 24289. The first of that month is a Thursday, so (4 + 6) %
    // 7 = 3 places stay free.
    const found = daysOf(monthOf(month))
    expect([found.free, found.days.length]).toEqual([free, days])
    expect(found.days[8]).toBe(`${month.slice(0, 7)}/09`)
  })
})

// The first of a lunar month shows the month's name, a leap month included. The day in 1899 lies
// before the library's range, for which `lunarOf` gives the empty text.
it.each([
  ['2026/12/30', '廿二'],
  ['2026/12/09', '冬月'],
  ['2025/07/25', '闰六月'],
  ['2027/02/05', '廿九'],
  ['2027/02/06', '正月'],
  ['1899/12/31', ''],
])('%s is the lunar %s', (day, lunar) => expect(lunarOf(day)).toBe(lunar))

describe('a choice', () => {
  const [d1, d3, d9] = ['2024/05/01', '2024/05/03', '2024/05/09']
  beforeEach(() => (systemLanguage.value = 'mn'))

  // Times belong to the ends of a range, not to the tapped days: after d9 and d3 the earlier day
  // gets the first time, 08:00. When both ends are d9, the finished texts are sorted, so 08:00
  // comes before 18:00.
  it.each<[string, DateKind | undefined, string | string[] | undefined, string[], string | string[] | undefined]>([
    ['nothing', 'date', '', [], undefined],
    ['the day it began with', 'date', '2024-5-1', [], d1],
    ['the day tapped last', 'date', d1, [d3, d9], d9],
    ['a day at its time', 'datetime', '2024-05-01 08:30', [d3], `${d3} 08:30`],
    ['a month', 'month', '2024-05-01', ['2024/06'], '2024/06'],
    ['a range', undefined, undefined, [d1, d9], [d1, d9]],
    ['a range tapped backwards', undefined, [], [d9, d3], [d3, d9]],
    ['a range of one day', undefined, [d1, d9], [d3], [d3, d3]],
    ['a range begun anew', undefined, [], [d1, d3, d9], [d9, d9]],
    ['a range with times', 'rangetime', [`${d1} 08:00`, `${d3} 18:00`], [d9, d3], [`${d3} 08:00`, `${d9} 18:00`]],
    ['times in their order', 'rangetime', [`${d1} 18:00`, `${d3} 08:00`], [d9], [`${d9} 08:00`, `${d9} 18:00`]],
  ])('is %s', (_, kind, start, taps, value) => {
    const choice = useDateChoice(kind, start)
    taps.forEach(choice.pick)
    expect(choice.value.value).toEqual(value)
  })

  it('is written with dashes where a Chinese form sends one day', () => {
    systemLanguage.value = 'cn'
    expect(useDateChoice('date', d1).value.value).toBe('2024-05-01')
    // With a time the day keeps its slashes, in Chinese too.
    expect(useDateChoice('datetime', `${d1} 08:30`).value.value).toBe(`${d1} 08:30`)
  })
})
