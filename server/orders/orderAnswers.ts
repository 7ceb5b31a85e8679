/*
 * Answers the pasture's side of an order: finding and reading orders, accepting or refusing them
 * in whole or in part, easing their terms and cancelling them. A route first gets its order,
 * animal or pasture through the helpers that check the caller's rights, and then checks the state
 * where it matters. Changes of state go through orders.move with the name of a step. Partial
 * answers also set the pair of each animal and the reduced mark, which later answers read.
 */
import { pageOf } from '../answer'
import type { Area } from '../area'
import { dayOf } from '../common/time'
import { pastureAtWork } from '../pastures/rights'
import { amountOf, animalAtWork, orderAtWork, searchOrders } from './find'
import { foundOrder, shownAnimal, shownOrder } from './shown'
import { isLostAnimal, orderStatus, statusTexts } from './states'
import { needState } from './steps'

/** Whole orders, as a pasture reads and answers them. */
export const orderAnswers: Area = {
  main(routes, world) {
    const { orders } = world

    routes.get('purchase/livestockorder/status/list/', ({ language }) => statusTexts(language))
    routes.get('search/livestockorder/ranch/all', (call) => pageOf(searchOrders(call), call, (order) => foundOrder(order, world)))
    routes.get('purchase/livestockorder/ranch/all', (call) => pageOf(searchOrders(call), call, shownOrder))
    // The orders that a manager of a buying point has not yet reviewed
    routes.get('purchase/livestockorder/ranch/comment', (call) => {
      const { id } = pastureAtWork(call, call.needNumber('ranch_id'))
      const points = world.buyingPoints.filter(({ createUid }) => createUid === call.number('songge_user_id')).map((point) => point.id)
      // A set keeps the check for each order quick, however many reviews there are.
      const reviewed = new Set(world.pastureReviews.list.map(({ livestockOrderId }) => livestockOrderId))
      const waiting = orders.list.filter(
        (order) => order.ranchId === id && order.status === orderStatus.done && points.includes(order.songgeId) && !reviewed.has(order.id),
      )
      return pageOf(waiting, call, shownOrder)
    })
    routes.get('purchase/livestockorder/:id', (call) => {
      const order = orderAtWork(call)
      return { ...shownOrder(order), livestockOrderLivestockEntityList: order.animals.map(shownAnimal) }
    })
    routes.get('purchase/livestockorderlivestock/task', (call) => {
      const { id } = pastureAtWork(call, call.needNumber('ranchId'))
      const due = orders.list.filter(({ ranchId, status }) => ranchId === id && status === orderStatus.awaitsDelivery)
      // Animals with an open matter of their own can still be waiting, such as those at 4-22 or
      // 4-44, so only the first half of the pair counts.
      const list = due.flatMap(({ animals }) => animals).filter(({ pair }) => pair.startsWith('4-'))
      return { list: list.sort((one, other) => one.columnTime - other.columnTime).map(shownAnimal), totalCount: list.length }
    })

    routes.put('purchase/livestockordercancel/ranch/:id', (call) => {
      const order = orderAtWork(call)
      needState(order.status, orderStatus.pastureConfirms)
      // The set drops repeated ids, so that its size can be compared with the number of animals
      // found.
      const ids = new Set(call.list('childIds').map(Number))
      const chosen = order.animals.filter(({ id }) => ids.has(id))
      // A colleague may have refused some of them.
      needState(chosen.length, ids.size)
      // An empty choice passes the check above, as 0 equals 0, and needs a refusal of its own.
      if (!chosen.length) throw call.refusal('请选择牲畜', 'ᠮᠠᠯ ᠰᠣᠩᠭᠣᠭᠠᠷᠠᠢ')
      const isAll = chosen.length === order.animals.length
      // Here 1 refuses the chosen animals and any other number accepts them.
      if (call.needNumber('status') === 1) {
        if (isAll) return orders.move(order, 'refuse')
        orders.leaveOut(order, chosen)
        // The order stays open for the remaining animals, and the mark remembers that it is no
        // longer what the buyer asked for.
        order.reduced = true
        return
      }
      // Accepting everything that is left of a reduced order still counts as accepting a part. Of
      // three animals with one refused before, accepting both others leads to acceptPart and not
      // to accept.
      if (isAll && !order.reduced) return orders.move(order, 'accept')
      // Accepted animals get 8-0 and the others 8-1, while lost ones keep their pair.
      for (const one of order.animals) if (!isLostAnimal(one.pair)) orders.put(one, ids.has(one.id) ? '8-0' : '8-1')
      orders.move(order, 'acceptPart')
    })
    routes.put('purchase/livestockordercancel/ranch/:id/confirm', (call) => {
      const order = orderAtWork(call)
      needState(order.status, orderStatus.pastureConfirmsPart)
      orders.move(order, call.needNumber('status') === 0 ? 'accept' : 'refuse')
    })
    routes.put('purchase/livestockorderlivestock/update/:id', (call) => {
      const one = animalAtWork(call)
      needState(one.order.status, orderStatus.pastureConfirms)
      const terms = {
        unitPrice: amountOf(call, 'unitPrice'),
        unitDeposit: amountOf(call, 'unitDeposit'),
        columnTime: dayOf(call.need('columnTime')),
      }
      // Equal terms are allowed. The comparison of dates is negated so that a date that is not a
      // number counts as worse too.
      const isWorse =
        terms.unitPrice > one.unitPrice || terms.unitDeposit > one.unitDeposit || !(dayOf(String(terms.columnTime)) <= one.columnTime)
      if (isWorse) throw call.refusal('只可以减小价格或者提前出栏日期', 'ᠵᠥᠪᠬᠡᠨ ᠦᠨ᠎ᠡ ᠪᠠᠭᠤᠷᠠᠭᠤᠯᠬᠤ ᠪᠤᠶᠤ ᠡᠳᠦᠷ ᠤᠷᠢᠳᠴᠢᠯᠠᠭᠤᠯᠵᠤ ᠪᠣᠯᠤᠨ᠎ᠠ')
      // The terms are assigned together after the check, so a refused change leaves none of them
      // behind.
      Object.assign(one, terms)
    })

    routes.put('purchase/livestockordercancel/ranch/cancel/:id', (call) => orders.move(orderAtWork(call), 'withdraw'))
    routes.post('purchase/livestockordercancel/apply/ranch', (call) =>
      orders.move(orderAtWork(call, call.needNumber('orderId')), 'applyForCancelling'),
    )
    routes.get('purchase/livestockordercancel/:id', (call) => {
      const { status, cancellationId: id } = orderAtWork(call)
      if (status !== orderStatus.pastureAnswersCancelling) throw call.missing('没有待确认的取消申请', 'ᠪᠠᠲᠤᠯᠠᠬᠤ ᠦᠭᠡᠢᠰᠬᠡᠯᠲᠡ ᠦᠭᠡᠢ')
      return { id }
    })
    routes.put('purchase/livestockordercancel/operation/ranch/:id', (call) => {
      // The id in the path is that of the cancellation, not of the order. Without a match 0 is
      // passed, because undefined would make orderAtWork fall back to the id in the path and take
      // it for an order's.
      const asked = orders.list.find(({ cancellationId }) => cancellationId === call.needNumber('id'))
      orders.move(orderAtWork(call, asked?.id ?? 0), call.needNumber('status') === 1 ? 'agreeToCancel' : 'refuseToCancel')
    })
  },
}
