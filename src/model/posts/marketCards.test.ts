/*
 * Checks how the filled fields of a post become cards, how a list pages past posts that yield
 * none, and how ages and days are worded. The tests run on a clock held at noon of 8 March 2021.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { cardDate, dateStr } from '@/common/times'
import { cardsOf, getListValue, publishedCards, type FilledProp } from './marketCards'
import { usePostList, withCards } from './marketPosts'

const prop = (titleSort: number, value?: string | number, more: FilledProp = {}): FilledProp => ({
  isTitle: 1,
  titleSort,
  value,
  ...more,
})

test('a card says the last field of each place, with what stands around it in its language', () => {
  const around = { titlePrefixCn: '￥', titlePostfixCn: '/斤', titlePostfixMn: ' ᠲᠥᠭᠥᠷᠢᠭ' }
  // Where two fields share a place the later wins: cover 8 over 7, 羊毛 over 旧. 好 stays out because
  // its `isTitle` is 0.
  const props = [prop(0, 7), prop(0, '8'), prop(1, '旧'), prop(1, '羊毛'), prop(4, 12, around), prop(2, '好', { isTitle: 0 })]
  expect([1, 2, 4].map((place) => getListValue(props, place, 'cn'))).toEqual(['羊毛', '', '￥12/斤'])
  expect(getListValue(props, 4, 'mn')).toBe('12 ᠲᠥᠭᠥᠷᠢᠭ')
  expect(cardsOf(1, { props }, '', 'cn')).toMatchObject([{ title: '羊毛', cover: 8, views: 0 }])
  expect(cardsOf(1, { props: [] }, '', 'cn')).toEqual([])
})

test('among those of one person a Chinese post without content has its card', () => {
  const post = { id: 1, props: [], createTime: 1, updateTime: 1 }
  expect(publishedCards(post, 'cn')).toMatchObject([{ id: 1, title: '', price: '' }])
  expect(publishedCards(post, 'mn')).toEqual([])
})

// The first row passes over 出售, which has no name, and the radio, whose value is bare digits, so
// 产地 is told.
test.each([
  ['cn', [{ value: '出售' }, { type: 'radio', nameCn: '供求', value: '12030301' }, { nameCn: '产地', value: '红旗' }], '产地：红旗'],
  [
    'mn',
    [
      { nameCn: '产地', value: '红旗' },
      { type: 'select', nameMn: 'kind', value: 'honi' },
    ],
    'kind᠄ honi',
  ],
  [
    'cn',
    [
      { type: 'checkbox', nameCn: '品种', value: '[12, 13]' },
      { type: 'picture', nameCn: '图', value: 5 },
    ],
    '',
  ],
] as const)('a card without a price says the first thing that reads as something (%s, %j)', (lang, props, fact) => {
  expect(cardsOf(1, { props: [prop(1, '羊'), ...props] }, '', lang)[0]!.fact).toBe(fact)
})

test('a list goes on past posts without a card, and ends at an empty page whatever was counted', async () => {
  const pages = [[{ props: [] }], [{ props: [prop(1, '羊毛')] }], []]
  const { reload, next, state, items } = usePostList(async (page) =>
    withCards({ code: 0, msg: '', result: { list: pages[page - 1]!, totalCount: 999 } }, (post) => cardsOf(1, post, '', 'cn')),
  )
  // Page one gives no card, so `reload` reads on to page two; `next` then meets the empty third
  // page and ends despite the count of 999.
  await reload()
  expect([state.value, items.value.length]).toEqual(['more', 1])
  await next()
  expect([state.value, items.value.length]).toEqual(['end', 1])
})

// Months count from 0, so 2 is March.
beforeEach(() => vi.useFakeTimers({ now: new Date(2021, 2, 8, 12) }))
afterEach(() => vi.useRealTimers())

// From 259200 seconds, three full days, the date itself is told: 8 March less three is 5 March.
test.each([
  [-5, '刚刚'],
  [599, '刚刚'],
  [600, '10分钟前'],
  [3599, '59分钟前'],
  [3600, '1小时前'],
  [86399, '23小时前'],
  [259199, '2天前'],
  [259200, '2021/3/5'],
])('%i seconds ago is %s', (age, text) => {
  expect(dateStr(Date.now() - age * 1000, 'cn')).toBe(text)
})

test('a card bears its day without zeros, also from a date text', () => {
  expect(cardDate('2021-03-05 08:00:00')).toBe('2021/3/5')
})
