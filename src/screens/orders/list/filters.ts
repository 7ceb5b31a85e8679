import type { useLang } from '@/common/language'
import { associatedValue, type FilterItem } from '@/components/filter/filterList'
import { orderStates } from '@/model/orders/states'
import { filters as texts } from './texts'

type Choice = 'songgeId' | 'livestockTypeId' | 'sexId'
const sources: Record<Choice, string> = {
  songgeId: 'songge/songge',
  livestockTypeId: 'livestock/livestocktype/all/',
  sexId: 'config/dict/tree/code?code=livestock_sex',
}

/** What the drawer of the orders offers. */
export function orderFilters({ t }: Pick<ReturnType<typeof useLang>, 't'>): FilterItem[] {
  const choice = (key: Choice, title: keyof typeof texts): FilterItem => ({ key, title: t(texts[title]), type: 'custom', getMethod: { url: sources[key] } })
  const range = (key: string, title: keyof typeof texts, type: 'range' | 'rangenumber'): FilterItem => {
    const name = key[0]!.toUpperCase() + key.slice(1)
    return { key, title: t(texts[title]), type, lowerKey: `min${name}`, topKey: `max${name}` }
  }
  return [
    choice('songgeId', 'songge'),
    { ...choice('livestockTypeId', 'type'), associatedKey: 'livestockVarietyId' } as FilterItem,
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
    range('qty', 'count', 'rangenumber'),
    range('createTime', 'created', 'range'),
    range('columnTime', 'leaves', 'range'),
    choice('sexId', 'sex'),
    range('birthday', 'born', 'range'),
    range('weight', 'weight', 'rangenumber'),
  ]
}
