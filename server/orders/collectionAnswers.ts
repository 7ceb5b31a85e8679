/*
 * Lets a pasture answer a buying point that collects animals: it sees the collection receipts,
 * corrects weights, agrees or refuses, and says whether the money came. Most answers go through
 * `answer`, which moves the animals of the receipt together. Weights and the confirmation of money
 * have handlers of their own, as they need checks first.
 */
import { pageOf } from '../answer'
import type { Area } from '../area'
import { answer, receipts } from './answer'
import { animalAtWork, orderAtWork, receiptAtWork } from './find'
import { shownReceipt } from './shown'
import { orderStatus, receiptStatus, type OrderStatus } from './states'
import { needState } from './steps'

/** A buying point collects animals: their weights are agreed on, and the money is confirmed. */
export const collectionAnswers: Area = {
  main(routes, { orders }) {
    routes.get(`${receipts}/entry/list`, (call) => {
      const order = orderAtWork(call, call.needNumber('orderId'))
      // An order's other receipts, such as those for refunds, are left out.
      return pageOf(
        orders.receiptsOf(order).filter(({ isCollection }) => isCollection),
        call,
        shownReceipt,
      )
    })
    routes.put('purchase/livestockorderreceiptlivestock/batch', (call) => {
      // The whole list is checked before the first weight is stored, so one bad entry leaves them
      // all as they were.
      const given = call.list<{ id: number; weight: number | string }>('body').map(({ id, weight }) => {
        const one = animalAtWork(call, Number(id))
        // Put this way round, the test also catches what is not a number, as `NaN > 0` is false.
        if (!(Number(weight) > 0)) throw call.refusal('请输入体重', 'ᠪᠡᠶ᠎ᠡ ᠶᠢᠨ ᠬᠦᠨᠳᠦ ᠶᠢ ᠣᠷᠣᠭᠤᠯᠤᠭᠠᠷᠠᠢ')
        needState<OrderStatus>(one.order.status, orderStatus.awaitsDelivery)
        needState(one.pair, '40-40')
        return { one, weight: Number(weight) }
      })
      // The weight belongs to the pending receipt, not to the animal.
      for (const { one, weight } of given) one.pending?.weights.set(one, weight)
    })
    routes.put(`${receipts}/apply/entry/y/:id`, answer('agreeToCollection'))
    routes.put(`${receipts}/apply/entry/n/:id`, answer('refuseCollection'))
    routes.put(`${receipts}/offline/balance/n/:id`, answer('missBalance'))
    routes.put(`${receipts}/offline/balance/y/:id`, (call) => {
      if (call.text('password') !== call.user.password) throw call.refusal('密码错误', 'ᠨᠢᠭᠤᠴᠠ ᠺᠣᠳ᠋ ᠪᠤᠷᠤᠭᠤ ᠪᠠᠢᠨ᠎ᠠ')
      const { receipt, animals } = receiptAtWork(call)
      // Confirming again is answered as a success and moves nothing.
      if (receipt.status === receiptStatus.paid) return
      orders.moveAnimals(animals, 'confirmBalance', receipt)
    })
  },
}
