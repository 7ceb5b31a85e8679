/*
 * Answers the purchasing platform's requests out of the lists in world.trade: requests of
 * merchants, presales, orders, reminders and reviews. What belongs to one user is looked up
 * through ownRanch, ownOrder or ownPresale, or filtered by his id, before it is shown or changed.
 * Handlers change the records in place, so later requests and the triggers see the result.
 */
import { itemsOf, missing, refuse } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import { formatDay } from '../common/time'
import type { World } from '../world'
import { pairOf, type Presale, type TradeOrder } from './records'

/** A pasture that the user may trade for: strangers to it get nothing of it here. */
function ownRanch(call: Call): number {
  const ranch = call.world.pastures.get(call.needNumber('ranch_id'))
  // An unknown id leaves ranch undefined, so a pasture that does not exist is refused in the same
  // words as one of somebody else.
  if (ranch?.createUid !== call.user.id) refuse('您没有该牧场的交易权限')
  return ranch.id
}

function ownOrder(call: Call): TradeOrder {
  // Id and owner are matched together, so somebody else's order looks just like one that does not
  // exist.
  const order = call.world.trade.orders.find(({ id, userId }) => id === call.number('id') && userId === call.user.id)
  return order ?? missing('订单不存在')
}

function ownPresale(call: Call): Presale {
  const presale = call.world.trade.presales.find(({ id }) => id === call.number('id'))
  // A presale names no user; its owner is found through its pasture.
  if (presale && call.world.pastures.get(presale.ranch_id)?.createUid === call.user.id) return presale
  return missing('预售信息不存在')
}

/**
 * Guards a change of state, so it has to stand before the assignment or removal that it protects.
 */
const need = (found: boolean) => found || refuse('该订单当前状态不能进行此操作')

/** What a pasture offers for later, checked as a real server would. */
function presaleForm(call: Call) {
  const { types, methods } = call.world.ranchCatalogue
  const type = types.find(({ id }) => id === call.number('livestock_type')) ?? missing('畜种不存在')
  // Searched within the chosen type only: a variety of another kind of animal counts as missing.
  const variety = type.varieties.find(({ id }) => id === call.number('livestock_variety')) ?? missing('品种不存在')
  const method = methods.find(({ id }) => id === call.number('framing_method')) ?? missing('养殖方式不存在')
  // Checks the number but keeps the text, so these prices are stored as strings and have to be
  // converted before reckoning. Zero passes, -1 is refused.
  const amount = (name: string) => (call.needNumber(name) >= 0 ? call.text(name) : refuse('价格不能小于0'))
  if (call.needNumber('livestock_count') <= 0) refuse('数量必须大于0')
  // The whole form is built before a caller stores it, so a refused price or pasture leaves the
  // presales as they were.
  return {
    livestock_type: pairOf(type),
    livestock_variety: pairOf(variety),
    framing_method: pairOf(method),
    livestock_age: call.text('livestock_age') === '1' ? '1' : '0',
    livestock_count: call.text('livestock_count'),
    planned_launch_time: call.need('planned_launch_time'),
    gutted_livestock_price: amount('gutted_livestock_price'),
    traceability_price: amount('traceability_price'),
    male_livestock_price: amount('male_livestock_price'),
    ranch_id: ownRanch(call),
  }
}

/**
 * Ratings count two points a heart: 4 hearts are 8 and positive, 3 are 6 and neutral, 2 are 4 and
 * negative.
 */
const reviewFilters: Record<string, (review: { rating_value: number; attachment_ids: unknown[] }) => boolean> = {
  has_pic: ({ attachment_ids }) => attachment_ids.length > 0,
  positive: ({ rating_value }) => rating_value >= 8,
  neutral: ({ rating_value }) => rating_value >= 5 && rating_value < 8,
  negative: ({ rating_value }) => rating_value < 5,
}

/** The purchasing platform, as pastures trade on it. */
export const answers: Area = {
  purchasing(routes, world: World) {
    const { trade } = world

    routes.get('api/lx_ranch/purchase_infos', (call) => itemsOf(trade.purchases, call))
    routes.get('api/lx_ranch/purchase/:id', (call) => {
      const found = trade.purchases.find(({ id }) => id === call.number('id')) ?? missing('采购信息不存在')
      found.views += 1
      return found
    })
    routes.post('api/lx_ranch/purchase/provide_livestock', (call) => {
      const ranch_id = ownRanch(call)
      const wanted = trade.purchases.find(({ id }) => id === call.number('purchase_info_id')) ?? missing('采购信息不存在')
      const livestock_count = call.needNumber('livestock_count')
      if (!Number.isInteger(livestock_count) || livestock_count <= 0) refuse('数量不正确')
      // Fewer animals than wanted are welcome, more are not: of a request for 50, an offer of 50
      // passes and 51 is refused.
      if (livestock_count > wanted.livestock_count) refuse('数量超出商家的采购数量')
      // What remains in goods still holds the request's id, count and factory. The order spreads
      // it first so that its own values replace them.
      const { create_uid, start_production_time: _, views: _views, ...goods } = wanted
      const order: TradeOrder = {
        ...goods,
        id: world.nextId(),
        userId: call.user.id,
        ranch_id,
        livestock_count,
        state: 'merchant_pending',
        slaughter_state: 'pending',
        payment_state: '',
        platform: 'purchase_platform',
        // Orders may number merchants otherwise than requests do.
        merchant_id: [create_uid[0] + 1000, create_uid[1]],
        factory_id: false,
        factory_num: '',
        send_factory_time: '',
        create_date: formatDay(new Date()),
        ranch_reject_reason: '',
        merchant_reject_reason: '',
      }
      // Newest first: the triggers take the first order that fits, so the latest offer is the one
      // a merchant answers unless told otherwise.
      trade.orders.unshift(order)
      return { id: order.id }
    })

    routes.get('api/lx_ranch/presale_list', (call) => {
      const ranch = ownRanch(call)
      return itemsOf(
        trade.presales.filter(({ ranch_id }) => ranch_id === ranch),
        call,
      )
    })
    routes.get('api/lx_ranch/presale/:id', ownPresale)
    routes.post('api/lx_ranch/create_presale', (call) => {
      // The id is drawn before the form is checked, so a refused form skips a number but adds no
      // presale.
      trade.presales.unshift({ id: world.nextId(), ...presaleForm(call), create_date: formatDay(new Date()), views: 0 })
    })
    // The right to the presale is checked first, then the form, with the pasture it names. The id,
    // create_date and views are not in the form and stay.
    routes.post('api/lx_ranch/update_presale/:id', (call) => void Object.assign(ownPresale(call), presaleForm(call)))
    // ownPresale returns an object of this very list or does not return, so indexOf cannot give
    // -1, with which splice would remove the last presale.
    routes.post('api/lx_ranch/delete_presale/:id', (call) => void trade.presales.splice(trade.presales.indexOf(ownPresale(call)), 1))

    routes.get('api/lx_ranch/orders', (call) =>
      itemsOf(
        trade.orders.filter(({ userId }) => userId === call.user.id),
        call,
      ),
    )
    routes.get('api/lx_ranch/order/:id', ownOrder)
    routes.post('api/lx_ranch/order/:id/accept', (call) => {
      const order = ownOrder(call)
      need(order.state === 'ranch_pending')
      // From here the order goes on like one that a merchant accepted: merchantPays looks for the
      // state 'ordered'.
      Object.assign(order, { state: 'ordered', payment_state: 'processing' })
    })
    routes.post('api/lx_ranch/order/:id/reject', (call) => {
      const order = ownOrder(call)
      need(order.state === 'ranch_pending')
      Object.assign(order, { state: 'cancel', ranch_reject_reason: call.text('reason') })
    })
    routes.post('api/lx_ranch/order/:id/cancel', (call) => {
      const order = ownOrder(call)
      // A pasture can withdraw until the slaughter. An order in ranch_pending is rejected instead,
      // and one that is done or cancelled stays so.
      need(['merchant_pending', 'ordered', 'delivery_pending'].includes(order.state) && order.slaughter_state === 'pending')
      Object.assign(order, { state: 'cancel', ranch_reject_reason: call.text('reason') })
    })
    routes.post('api/lx_ranch/order/:id/delete', (call) => {
      const order = ownOrder(call)
      need(order.state === 'cancel')
      trade.orders.splice(trade.orders.indexOf(order), 1)
    })

    routes.get('api/lx_ranch/factory/delivery_remainders', (call) => {
      const own = trade.reminders.filter(({ order }) => order.userId === call.user.id)
      // The order's fields come first and the reminder's replace them: id and state are those of
      // the reminder, so state is a boolean here, and the order's id moves to purchase_order_id.
      // Orders from a presale have no purchase_time and show the planned launch instead.
      return itemsOf(
        own.map(({ id, order, create_date, state }) => ({
          ...order,
          id,
          purchase_order_id: order.id,
          create_date,
          state,
          purchase_time: order.purchase_time ?? order.planned_launch_time,
        })),
        call,
      )
    })
    routes.post('api/lx_ranch/delivery_remainder/:id/receive', (call) => {
      const found = trade.reminders.find(({ id, order }) => id === call.number('id') && order.userId === call.user.id)
      if (!found) missing('提醒不存在')
      found.state = true
    })

    routes.get('api/lx_review/ranch/:ranch_id', (call) => {
      const ranch = ownRanch(call)
      const all = trade.reviews.filter(({ ranch_id }) => ranch_id === ranch)
      // The average is in hearts and covers all reviews, not just those shown: ratings of 10, 8, 6
      // and 4 give (5 + 4 + 3 + 2) / 4 = 3.5. Dividing by at least 1 makes it 0 rather than NaN
      // without reviews.
      const avg = all.reduce((sum, { rating_value }) => sum + rating_value / 2, 0) / (all.length || 1)
      // A type without a filter, such as the word null, shows everything.
      const shown = all.filter(reviewFilters[call.text('review_type')] ?? (() => true))
      return { ...itemsOf(shown, call), rating_stats: { total: all.length, avg } }
    })
    routes.open.get('web/image/:id', (call) => {
      const file = world.files.get(call.needNumber('id')) ?? missing('文件不存在')
      // Reviews carry addresses with a file's id; the redirect leads from there to the file by its
      // name.
      return Response.redirect(`${call.origin}/files/${file.name}`)
    })

    routes.get('lanxi/user/:id', (call) => {
      const partner = trade.partners.find(({ id }) => id === call.number('id')) ?? missing('用户不存在')
      const { name, userId, phone, mobile } = partner
      // Asked by the partner's id, it answers with the id of the app's user who speaks for that
      // partner.
      return { id: userId, name, phone, mobile }
    })
  },
}
