/*
 * Runs `useFilter` and `useNarrowedList` without a page, on items that cover single, multiple and
 * dependent choices and ranges of numbers and days. A spy on `$api.GET` answers the requests for
 * options, with delays that let answers overtake each other. The tests tap or type through the
 * helper `open`, then compare the report, and the fields that `filterFields` makes of it, with
 * what is expected. Language and spy are shared by the tests, so both are set anew where a test
 * depends on them.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { reactive } from 'vue'
import { $api } from '@/common/client/request'
import { systemLanguage } from '@/common/language'
import { associatedValue, filterFields, readFilterOptions, type FilterItem, type FilterOption } from './filterList'
import { useFilter } from './useFilter'
import { useNarrowedList } from './useNarrowedList'

const options = (...values: FilterOption['value'][]) => values.map((value) => ({ title: `${value}`, value }))

/**
 * A function, so that each call gives new items: options loaded into an item in one test must not
 * show up in the next.
 */
const items = (): FilterItem[] => [
  { key: 'species', title: '', type: 'custom', detailList: options(1, 2), associatedKey: 'variety' },
  {
    key: 'variety',
    title: '',
    type: 'custom',
    hide: true,
    getMethod: { url: 'livestock/livestockvariety/', data: { livestockTypeId: associatedValue } },
  },
  { key: 'isPut', title: '', type: 'custom', detailList: options(0, false) },
  { key: 'many', title: '', type: 'custom', isMutiple: true, detailList: options('a', 'b', 'c') },
  { key: 'weight', title: '', type: 'rangenumber', lowerKey: 'weightLower', topKey: 'weightTop' },
  { key: 'birthday', title: '', type: 'range', lowerKey: 'minBirthday', topKey: 'maxBirthday' },
]

/** Answers by species; the second takes longer. */
const fetched = vi.spyOn($api, 'GET')
beforeEach(() => {
  // The reset also drops the calls counted so far, on which `toHaveBeenCalledOnce` below relies.
  fetched.mockReset().mockImplementation(async (_, data) => {
    const { livestockTypeId: species } = data as { livestockTypeId: number }
    // Species 2 answers after 10 ms and species 1 after 5, so a request sent first can be answered
    // last.
    await new Promise((resolve) => setTimeout(resolve, species * 5))
    // The id tells whose answer it is: 10 for species 1, 20 for species 2.
    return { code: 0, msg: '', result: { list: [{ id: species * 10, name: '羊', nameMn: 'ᠬᠣᠨᠢ' }] } as never }
  })
})

function open(lang: 'cn' | 'mn' = 'mn') {
  systemLanguage.value = lang
  const list = reactive(items())
  const filter = useFilter(list)
  // Looked up in the reactive list that the filter was given, so that filter and test work on the
  // same items.
  const item = (key: string) => list.find((one) => one.key === key)!
  return {
    ...filter,
    list,
    // An item without options reads as an empty list, whether they were never loaded or were taken
    // away.
    options: (key: string) => (item(key) as { detailList?: FilterOption[] }).detailList ?? [],
    tap: (key: string, value: FilterOption['value']) => filter.choose(item(key) as never, { title: '', value }),
    // Bounds go in as texts, as one types them, and `settle` turns them into the result: '9' and
    // '3' become [3, 9].
    type(key: string, min: string, max: string) {
      filter.bounds.value[key] = { min, max }
      filter.settle(item(key))
    },
  }
}
type Open = ReturnType<typeof open>

describe('a choice and the fields it becomes', () => {
  // Each row has the moves, the result and the request's fields. 0 and false count as choices, and
  // the empty text as none. For several choices the result keeps a list, c and b after the taps c,
  // a, b, a, but `filterFields` makes no field of it, since it spreads lists over the two bounds
  // of a range.
  it.each<[string, (drawer: Open) => void, object, object]>([
    ['0 is a choice', (d) => d.tap('isPut', 0), { isPut: 0 }, { isPut: 0 }],
    ['so is false, which takes the place of 0', (d) => (d.tap('isPut', 0), d.tap('isPut', false)), { isPut: false }, { isPut: false }],
    ['a second tap takes it back', (d) => (d.tap('isPut', 0), d.tap('isPut', 0)), { isPut: '' }, {}],
    [
      'several, in the order of the taps',
      (d) => (d.tap('many', 'c'), d.tap('many', 'a'), d.tap('many', 'b'), d.tap('many', 'a')),
      { many: ['c', 'b'] },
      {},
    ],
    ['bounds the wrong way round', (d) => d.type('weight', '9', '3'), { weight: [3, 9] }, { weightLower: 3, weightTop: 9 }],
    ['0 as a bound', (d) => d.type('weight', '5', '0'), { weight: [0, 5] }, { weightLower: 0, weightTop: 5 }],
    ['one bound', (d) => d.type('weight', '', '10'), { weight: ['', 10] }, { weightLower: '', weightTop: 10 }],
    ['no number', (d) => d.type('weight', '.', ' '), { weight: '' }, {}],
    ['reset', (d) => (d.tap('isPut', 0), d.type('weight', '1', '2'), d.reset()), { isPut: '', weight: '' }, {}],
  ])('%s', (_, choose, result, fields) => {
    const drawer = open()
    choose(drawer)
    const report = drawer.report()
    // The result may hold entries of other items too; the fields below must match in full, so that
    // an unexpected one fails the test.
    expect(report.result).toMatchObject(result)
    expect(filterFields(drawer.list, report.result)).toEqual(fields)
  })
})

describe('options that depend on a choice', () => {
  it('come with it, and go with it and what was chosen among them', async () => {
    const drawer = open()
    drawer.tap('species', 1)
    await vi.waitFor(() => expect(drawer.options('variety')).toEqual([{ title: 'ᠬᠣᠨᠢ', value: 10 }]))
    drawer.tap('variety', 10)
    // The same value again takes the species back. The options that hang on it and the variety
    // chosen among them must be gone at once, without waiting for an answer.
    drawer.tap('species', 1)
    expect([drawer.options('variety'), drawer.result.value.variety]).toEqual([[], ''])
    // One request so far: taking a choice back asks for nothing.
    expect(fetched).toHaveBeenCalledOnce()
    drawer.tap('species', 1)
    await vi.waitFor(() => expect(drawer.options('variety')).toHaveLength(1))
    drawer.reset()
    expect(drawer.options('variety')).toEqual([])
  })

  it('are those of the last choice, whichever answer comes last', async () => {
    const drawer = open('cn')
    drawer.tap('species', 2)
    drawer.tap('species', 1)
    // Long enough for both answers. The one for species 2 comes last, and would show as value 20
    // if it replaced the newer one.
    await new Promise((resolve) => setTimeout(resolve, 30))
    expect(drawer.options('variety')).toEqual([{ title: '羊', value: 10 }])
  })
})

it('starts a date from the range picked last', () => {
  const drawer = open()
  // Item 5 is `birthday`, the range of days.
  drawer.setDates(drawer.list[5] as never, ['2024/05/01', '2024/05/09'])
  expect(drawer.lastRange.range).toEqual(['2024/05/01', '2024/05/09'])
  expect(drawer.report().str_result.birthday).toBe('2024/05/01,2024/05/09')
})

it('tells whether anything was chosen; Chinese screens load anew in any case', () => {
  expect([open('mn').report().hasChoose, open('cn').report().hasChoose]).toEqual([false, true])
})

it('narrows a list by words and by what was confirmed, with the words under the list’s own name for them', async () => {
  systemLanguage.value = 'cn'
  const sex: FilterItem = { key: 'sexId', title: '', type: 'custom', getMethod: { url: 'config/dict/tree/code?code=livestock_sex' } }
  // This answer serves a single request, the one for the options of `sexId`; it carries `label`
  // and `labelMn` where the usual answer has `name` and `nameMn`.
  fetched.mockResolvedValueOnce({ code: 0, msg: '', result: [{ id: 201, label: '公', labelMn: 'ᠡᠷ᠎ᠡ' }] as never })
  const asked = vi.fn(async () => ({ code: 0, msg: '', result: { list: [], totalCount: 0 } }))
  // `keyword` names the field under which the words are sent, here `title`.
  const { filterList, visible, words, keywords, search, resultConditon } = useNarrowedList([sex, ...items()], asked, { keyword: 'title' })
  await vi.waitFor(() => expect(filterList[0]).toMatchObject({ detailList: [{ title: '公', value: 201 }] }))

  words.value = ' 羊 '
  await search()
  // The words are sent without the spaces around them.
  expect(asked).toHaveBeenLastCalledWith(1, { title: '羊' })
  visible.value = true
  keywords.value = 'ᠬᠣᠨᠢ'
  // Confirming closes the drawer and empties `words`; the confirmed keywords take their place
  // under `title`.
  await resultConditon({ result: { sexId: 201 }, str_result: {}, hasChoose: true, keywords: 'ᠬᠣᠨᠢ' })
  expect([visible.value, words.value]).toEqual([false, ''])
  expect(asked).toHaveBeenLastCalledWith(1, { sexId: 201, title: 'ᠬᠣᠨᠢ' })

  words.value = '马'
  await search()
  // New words replace the confirmed keywords, while the confirmed `sexId` stays in the request.
  expect(keywords.value).toBe('')
  expect(asked).toHaveBeenLastCalledWith(1, { sexId: 201, title: '马' })
  // What was confirmed is not sent again when the user pauses.
  await new Promise((passed) => setTimeout(passed, 700))
  // Two searches and one confirmation make three.
  expect(asked).toHaveBeenCalledTimes(3)
})

// `readFilterOptions` catches the failed request and gives an empty list, so its caller sees no
// error.
it('offers nothing to choose from while it cannot be reached', async () => {
  fetched.mockRejectedValueOnce(new Error('HTTP 500'))
  expect(await readFilterOptions({ url: 'config/dict/tree/code?code=livestock_sex' }, 'cn')).toEqual([])
})
