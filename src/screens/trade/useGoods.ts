/*
 * Puts the codes, name pairs and prices of traded goods into words of the current language. `head`
 * and `pricesOf` are built from the smaller helpers, which `useOrderRows` also calls directly.
 */
import { useLang } from '@/common/language'
import { isOne, pairName, type Goods, type Pair } from '@/model/trade/goods'
import { goods, prices } from './texts'

/** What is traded, as lines of a card and of a page. */
export function useGoods() {
  const { lang, t } = useLang()

  // Whatever `isOne` turns down reads as lamb.
  const age = (code: unknown) => t(isOne(code) ? goods.adult : goods.lamb)
  const method = (code: unknown) => t(isOne(code) ? goods.herding : goods.penned)
  const name = (pair: Pair) => pairName(pair, lang)
  // Only null and undefined are blanked: 0 gives "￥0/kg", a missing price "￥/kg".
  const kilogramPrice = (price: unknown) => `￥${price ?? ''}/kg`

  /** "羊 x12" */
  const head = ({ livestock_type, livestock_count }: Goods) => `${name(livestock_type)} x${livestock_count ?? ''}`

  const pricesOf = (traded: Goods) => [
    { name: t(prices.carcass), value: kilogramPrice(traded.gutted_livestock_price) },
    { name: t(prices.traced), value: kilogramPrice(traded.traceability_price) },
    { name: t(prices.male), value: kilogramPrice(traded.male_livestock_price) },
  ]

  return { age, method, name, kilogramPrice, head, pricesOf }
}
