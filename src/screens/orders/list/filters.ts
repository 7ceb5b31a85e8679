/*
 * Builds the items of the filter drawer for orders, with titles in the user's language. Choices
 * fetch their options from the server, the statuses are listed from the app's own `orderStates`,
 * and ranges write to a pair of keys.
 */
import type { useLang } from '@/common/language'
import { associatedValue, type ChoiceItem, type FilterItem } from '@/components/filter/filterList'
import type { OrderFilter, OrderRange } from '@/model/orders/orderRows'
import { orderStates } from '@/model/orders/states'
import { filters as texts } from './texts'

type Choice = 'songgeId' | 'livestockTypeId' | 'sexId'
/**
 * Typed by `Choice`, so a new choice does not compile without a source.
 */
const sources: Record<Choice, ChoiceItem['getMethod']> = {
  songgeId: { url: 'songge/songge', data: { limit: 999 } },
  livestockTypeId: { url: 'livestock/livestocktype/all/' },
  sexId: { url: 'config/dict/tree/code?code=livestock_sex' },
}

/** What the drawer of the orders offers. */
export function orderFilters({ t }: Pick<ReturnType<typeof useLang>, 't'>): FilterItem<OrderFilter>[] {
  const choice = (key: Choice, title: keyof typeof texts): ChoiceItem<OrderFilter> => ({
    key,
    title: t(texts[title]),
    type: 'custom',
    getMethod: sources[key],
  })
  // One key becomes two: `Weight` gives `minWeight` and `maxWeight`, which is why these keys start
  // with a capital.
  const range = (key: OrderRange, title: keyof typeof texts, type: 'range' | 'rangenumber'): FilterItem<OrderFilter> => ({
    key,
    title: t(texts[title]),
    type,
    lowerKey: `min${key}`,
    topKey: `max${key}`,
  })
  // The variety starts hidden and is tied to the type by `associatedKey`; its request carries
  // `associatedValue` where the type's id belongs. Object keys are strings, so each status is
  // turned back into a number.
  return [
    choice('songgeId', 'songge'),
    { ...choice('livestockTypeId', 'type'), associatedKey: 'livestockVarietyId' },
    {
      key: 'livestockVarietyId',
      title: t(texts.variety),
      type: 'custom',
      hide: true,
      getMethod: { url: 'livestock/livestockvariety/', data: { livestockTypeId: associatedValue } },
    },
    {
      key: 'orderStatus',
      title: t(texts.status),
      type: 'custom',
      detailList: Object.entries(orderStates).map(([status, { words }]) => ({ title: t(words), value: Number(status) })),
    },
    range('Qty', 'count', 'rangenumber'),
    range('CreateTime', 'created', 'range'),
    range('ColumnTime', 'leaves', 'range'),
    choice('sexId', 'sex'),
    range('Birthday', 'born', 'range'),
    range('Weight', 'weight', 'rangenumber'),
  ]
}
