/*
 * Builds the lists of filters for two screens, animals on sale and purchase posts, with titles in
 * the given language. Each item names the field it narrows; a range names two more, for its lower
 * and upper end. Options come from a request or, for a plain yes or no, from a fixed list. The
 * animals' species is known beforehand, whereas a purchase post's species is itself a filter on
 * which the variety depends.
 */
import type { Lang } from '@/common/language'
import type { Bilingual } from '@/common/texts/dictionary'
import { associatedValue, type FilterItem, type RangeItem } from '@/components/filter/filterList'
import type { OnSaleFilter } from '@/model/sale/animals'
import type { PurchaseFilter, PurchaseRange } from '@/model/sale/purchases'
import { onSale, purchases } from './texts'

/**
 * Both lists take their options for sex from this one request.
 */
const sexes = { url: 'config/dict/tree/code?code=livestock_sex' }

/** What the animals on sale can be narrowed by. */
export function animalFilters(lang: Lang, livestockTypeId: number): FilterItem<OnSaleFilter>[] {
  const { variety, sex, birth, weight, rate, isOut, yes, no } = onSale
  // In the last item the place in the pair becomes the value: no is 0 and yes is 1, so swapping
  // them would reverse the filter.
  return [
    {
      title: variety[lang],
      type: 'custom',
      key: 'livestockVarietyId',
      getMethod: { url: 'livestock/livestockvariety/', data: { livestockTypeId } },
    },
    { title: sex[lang], type: 'custom', key: 'sexId', getMethod: sexes },
    { title: birth[lang], type: 'range', key: 'birthday', lowerKey: 'minBirthday', topKey: 'maxBirthday' },
    { title: weight[lang], type: 'rangenumber', key: 'weight', lowerKey: 'minWeight', topKey: 'maxWeight' },
    { title: rate[lang], type: 'rangenumber', key: 'dataRate', lowerKey: 'minDataRate', topKey: 'maxDataRate' },
    { title: isOut[lang], type: 'custom', key: 'isPut', detailList: [no, yes].map((text, value) => ({ title: text[lang], value })) },
  ]
}

/** What the purchase posts can be narrowed by. */
export function purchaseFilters(lang: Lang): FilterItem<PurchaseFilter>[] {
  // Derives both ends from the key: 'qty' gives qtyLower and qtyTop. Only createTime replaces the
  // default type, with 'range'.
  const range = (text: Bilingual, key: PurchaseRange, type: RangeItem['type'] = 'rangenumber'): RangeItem<PurchaseFilter> => ({
    title: text[lang],
    type,
    key,
    lowerKey: `${key}Lower`,
    topKey: `${key}Top`,
  })
  const { type, variety, count, left, price, deposit, age, sex, records, created } = purchases
  // The request carries associatedValue where animalFilters puts a number; the species item names
  // livestockVarietyId as its associatedKey to tie the two together.
  const breeds = { url: 'livestock/livestockvariety/', data: { livestockTypeId: associatedValue } }
  return [
    {
      title: type[lang],
      type: 'custom',
      key: 'livestockTypeId',
      associatedKey: 'livestockVarietyId',
      getMethod: { url: 'livestock/livestocktype/all/' },
    },
    { title: variety[lang], type: 'custom', key: 'livestockVarietyId', hide: true, getMethod: breeds },
    range(count, 'qty'),
    range(left, 'remainingQty'),
    range(price, 'unitPrice'),
    range(deposit, 'unitDeposit'),
    range(age, 'age'),
    { title: sex[lang], type: 'custom', key: 'sexId', getMethod: sexes },
    range(records, 'dataCount'),
    range(created, 'createTime', 'range'),
  ]
}
