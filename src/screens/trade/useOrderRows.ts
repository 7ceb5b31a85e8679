/*
 * Lays out a trade order as groups of name and value pairs: its state and parties, the goods with
 * their prices, the slaughterhouse, and at the end the settlement. Values that are missing become
 * empty text or "undetermined", so a row keeps its place whatever the order lacks.
 */
import { useLang } from '@/common/language'
import { plainName } from '@/model/trade/goods'
import { isRequested, type TradeOrder } from '@/model/trade/orders'
import { goods, order as texts, presale, states } from './texts'
import { useGoods } from './useGoods'

/** The rows of a trade order in their groups. The settlement shows once there is one. */
export function useOrderRows() {
  const { cn, t } = useLang()
  const { age, method, name, kilogramPrice, pricesOf } = useGoods()

  return function rowsOf(order: TradeOrder) {
    const { state, payment_state, slaughter_state } = order
    // A finished order is settled in both languages; a finished slaughter is enough in Chinese
    // only.
    const isSettled = state === 'done' || (cn && slaughter_state === 'done')
    const known = states[state]
    // A payment in progress hides the state: 'ordered' with 'processing' reads '待支付'. A done or
    // cancelled order keeps its own words, whatever its payment says.
    const isUnpaid = payment_state === 'processing' && state !== 'done' && state !== 'cancel'
    const groups = [
      [
        { name: t(texts.state), value: isUnpaid ? t(texts.unpaid) : known ? t(known) : '' },
        { name: t(texts.source), value: t(isRequested(order) ? texts.requested : texts.offered) },
        { name: t(texts.merchant), value: plainName(order.merchant_id) },
      ],
      [
        { name: t(presale.type), value: name(order.livestock_type) },
        { name: t(presale.breed), value: name(order.livestock_variety) },
        { name: t(presale.method), value: method(order.framing_method) },
        { name: t(presale.age), value: age(order.livestock_age) },
        { name: t(presale.count), value: String(order.livestock_count ?? '') },
        isRequested(order)
          ? { name: t(goods.purchaseTime), value: order.purchase_time ?? '' }
          : { name: t(goods.outTime), value: order.planned_launch_time ?? '' },
        ...pricesOf(order),
      ],
      [
        { name: t(texts.factory), value: plainName(order.factory_id) },
        { name: t(texts.factoryNumber), value: order.factory_num || t(texts.undetermined) },
        { name: t(texts.sentTime), value: order.send_factory_time || t(texts.undetermined) },
      ],
    ]
    // Built for each order, settled or not, so each value has to bear being absent: a missing
    // weight gives just "kg".
    const settlement = [
      { name: t(texts.slaughterTime), value: order.slaughter_time ?? '' },
      { name: t(texts.paidPrice), value: kilogramPrice(order.trade_gutted_livestock_price) },
      { name: t(texts.maleWeight), value: `${order.trade_male_livestock_weight ?? ''}kg` },
      { name: t(texts.femaleWeight), value: `${order.trade_female_livestock_weight ?? ''}kg` },
      { name: t(texts.total), value: `￥${order.trade_totals ?? ''}` },
    ]
    return isSettled ? [...groups, settlement] : groups
  }
}
