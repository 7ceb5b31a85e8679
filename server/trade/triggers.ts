/*
 * Plays the merchants and factories, whom no user of the app stands for. An order goes from
 * merchant_pending, or from ranch_pending once the pasture accepts, to ordered, delivery_pending
 * and done, or ends as cancel. Steps on an existing order find it with orderFor and change it in
 * place, so the pasture's next request shows it. New entries go to the front of their lists, which
 * is what makes the first match the newest.
 */
import { refuse } from '../answer'
import type { Trigger } from '../area'
import { formatDay } from '../common/time'
import { toCents } from '../livestock/prices'
import type { World } from '../world'
import { pairOf, type TradeOrder } from './records'

const orderId = { orderId: 'the trade order; the newest one that waits for this unless told' }

/** The order that is meant, or the newest one that is in the right state. */
function orderFor(fields: Record<string, unknown>, { trade }: World, fits: (order: TradeOrder) => boolean) {
  // A missing id becomes NaN, which is falsy, so the state decides then. An id that is given is
  // matched alone, without a look at the state.
  const id = Number(fields.orderId)
  return trade.orders.find((order) => (id ? order.id === id : fits(order))) ?? refuse('no such order')
}

const today = () => formatDay(new Date())

/** What merchants and factories do on the purchasing platform. */
export const triggers: Trigger[] = [
  {
    name: 'merchantAnswers',
    does: 'a merchant accepts or refuses what a pasture offered him',
    fields: { ...orderId, refuses: 'the reason why he refuses; he accepts without' },
    run(fields, world) {
      const order = orderFor(fields, world, ({ state }) => state === 'merchant_pending')
      // A given reason cancels the order and is kept for the pasture to read; without one the
      // order is ready for merchantPays.
      if (fields.refuses) Object.assign(order, { state: 'cancel', merchant_reject_reason: String(fields.refuses) })
      else Object.assign(order, { state: 'ordered', payment_state: 'processing' })
      return { orderId: order.id }
    },
  },
  {
    name: 'merchantPays',
    does: 'a merchant pays for an order, and the factory tells when the animals are to come',
    fields: orderId,
    run(fields, world) {
      const { trade, nextId } = world
      const order = orderFor(fields, world, ({ state }) => state === 'ordered')
      // The last partner is a factory because makeTrade lists the factories after the merchants.
      const factory = trade.partners[trade.partners.length - 1]!
      Object.assign(order, {
        state: 'delivery_pending',
        payment_state: 'done',
        factory_id: pairOf(factory),
        factory_num: `XT${order.id}`,
        send_factory_time: today(),
      })
      trade.reminders.unshift({ id: nextId(), order, create_date: today(), state: false })
      return { orderId: order.id }
    },
  },
  {
    name: 'factoryTakesDelivery',
    does: 'the animals of an order are weighed and settled at the factory',
    fields: { ...orderId, weight: 'kilograms of carcass an animal; 20 unless told' },
    run(fields, world) {
      const order = orderFor(fields, world, ({ state }) => state === 'delivery_pending')
      // For the order that starts in delivery_pending, toCents aside: 28 animals × 20 = 560
      // kilograms, 280 of them male, and 560 × (46 + 2) + 280 × 1.5 = 27300. A weight of 0 falls
      // back to 20.
      const weight = toCents(order.livestock_count * (Number(fields.weight) || 20))
      const males = toCents(weight / 2)
      // Prices from a presale form are text; without Number the plus in the total would join '46'
      // and '2' to '462'.
      const price = Number(order.gutted_livestock_price)
      Object.assign(order, {
        state: 'done',
        slaughter_state: 'done',
        slaughter_time: today(),
        trade_gutted_livestock_price: price,
        trade_male_livestock_weight: males,
        trade_female_livestock_weight: toCents(weight - males),
        trade_totals: toCents(weight * (price + Number(order.traceability_price)) + males * Number(order.male_livestock_price)),
      })
      return { orderId: order.id }
    },
  },
  {
    name: 'merchantOrders',
    does: 'a merchant orders animals that a pasture has offered for later',
    fields: { ranchId: 'the pasture; 1 unless told', count: 'how many animals; 10 unless told' },
    run(fields, { trade, pastures, nextId }) {
      const ranch = pastures.get(Number(fields.ranchId) || 1) ?? refuse('no such pasture')
      // The first match is the pasture's newest offer. Its views are dropped, as an order has
      // none.
      const { views: _, ...offered } = trade.presales.find(({ ranch_id }) => ranch_id === ranch.id) ?? refuse('nothing is on offer')
      // The offer is spread first, so the order's own id, count and date replace those of the
      // presale. Its framing_method shrinks from a pair to the id as text, and the count is
      // capped: 30 wanted of 20 offered gives 20.
      const order: TradeOrder = {
        ...offered,
        id: nextId(),
        userId: ranch.createUid,
        framing_method: String(offered.framing_method[0]),
        livestock_count: Math.min(Number(fields.count) || 10, Number(offered.livestock_count)),
        state: 'ranch_pending',
        slaughter_state: 'pending',
        payment_state: '',
        platform: 'presale_platform',
        merchant_id: pairOf(trade.partners[0]!),
        factory_id: false,
        factory_num: '',
        send_factory_time: '',
        create_date: today(),
        ranch_reject_reason: '',
        merchant_reject_reason: '',
      }
      trade.orders.unshift(order)
      return { orderId: order.id }
    },
  },
  {
    name: 'merchantReviews',
    does: 'a merchant says what he thinks of a pasture',
    fields: { ranchId: 'the pasture; 1 unless told', hearts: '1 to 5; 5 unless told', text: 'his words' },
    run(fields, { trade, nextId }) {
      // Hearts are doubled into the rating: 3 become 6, which the review filters call neutral.
      trade.reviews.unshift({
        id: nextId(),
        ranch_id: Number(fields.ranchId) || 1,
        author_id: pairOf(trade.partners[1]!),
        date: today(),
        rating_value: 2 * (Number(fields.hearts) || 5),
        body: `<p>${String(fields.text ?? '很好')}</p>`,
        attachment_ids: [],
      })
    },
  },
]
