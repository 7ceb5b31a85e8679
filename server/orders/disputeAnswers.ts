/*
 * Handles refusals, refunds, payments and arbitration over animals of an order, from the pasture's
 * side. A refusal to deliver begins with an animal and its details; after that, requests name a
 * receipt or a decision, from which the receipt and its animals are found. Each answer then comes
 * down to one named step taken by `orders`. Paying is guarded on its own, since the same request
 * may arrive twice.
 */
import { refuse } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import { answer, receipts } from './answer'
import { amountOf, animalAtWork, receiptAtWork } from './find'
import { owed, type Receipt } from './records'
import { shownReceipt } from './shown'
import { receiptStatus } from './states'
import type { AnimalStepName } from './steps'

/** What goes wrong with one animal of an order, as the pasture answers it. */
export const disputeAnswers: Area = {
  main(routes, { orders }) {
    // An animal need not have a receipt of the kind asked for, and then the answer is that there
    // is none.
    const shown = (receipt: Receipt | undefined, call: Call) => {
      if (!receipt) throw call.missing('没有待处理的单据', 'ᠰᠢᠢᠳᠪᠦᠷᠢᠯᠡᠬᠦ ᠪᠠᠷᠢᠮᠲᠠ ᠦᠭᠡᠢ')
      return shownReceipt(receipt)
    }
    routes.get(`${receipts}/pending/:id`, (call) => shown(animalAtWork(call).pending, call))
    routes.get(`${receipts}/arbitration/:id`, (call) => shown(animalAtWork(call).arbitration, call))

    routes.post(`${receipts}/ranch/refuse/sold`, (call) => {
      // Only the first animal of the list is refused; further entries are ignored.
      const [named] = call.list<{ orderLivestockId: number | string }>('livestockOrderReceiptLivestockEntityList')
      const one = animalAtWork(call, Number(named?.orderLivestockId))
      const reasonId = call.needNumber('reasonId')
      // The reason has to be one of the dictionary's entries, so that it can be shown by its id
      // later.
      if (!call.world.dictionaries.ranch_refuse_reason!.some(({ id }) => id === reasonId)) refuse('理由不存在')
      const amount = amountOf(call)
      // An amount of 0 is turned down like a missing one.
      if (!amount) throw call.refusal('请输入退款金额', 'ᠪᠤᠴᠠᠭᠠᠬᠤ ᠮᠥᠩᠭᠥ ᠪᠡᠨ ᠣᠷᠣᠭᠤᠯᠤᠭᠠᠷᠠᠢ')
      orders.begin([one], 'refuseToDeliver', {
        amount,
        reasonId,
        processingMethod: call.needNumber('processingMethod'),
        description: call.text('description'),
        fileIds: call.list('fileIdList'),
      })
    })
    routes.put(`${receipts}/efuse/sell/cancel/:id`, answer('withdrawRefusal'))
    routes.put(`${receipts}/unable/sell/:id`, answer('refuseRefund'))
    routes.put(`${receipts}/efuse/entry/y/:id`, answer('acceptScheme'))
    routes.put(`${receipts}/efuse/entry/n/:id`, answer('refuseScheme'))
    routes.put(`${receipts}/entry/cancel/refund/:id`, answer('cancelRefund'))

    /** A payment that is already there is acknowledged, so that a lost answer never makes a pasture pay twice. */
    const pay = (call: Call, id: number, step: 'pay' | 'payInCash') => {
      const { receipt, animals } = receiptAtWork(call, id)
      // Paid outside counts as done only for a payment in cash. The other way of paying goes on to
      // the check of what is owed.
      const isPaid = receipt.status === receiptStatus.paid || (step === 'payInCash' && receipt.status === receiptStatus.paidOutside)
      if (isPaid) return
      const [one] = animals
      // The receipt must be the very one that the animal owes money on. A receipt without animals
      // is turned down here too.
      if (!one || owed(one) !== receipt) throw call.refusal('该单据不需要支付', 'ᠡᠨᠡ ᠪᠠᠷᠢᠮᠲᠠ ᠶᠢ ᠲᠥᠯᠥᠬᠦ ᠬᠡᠷᠡᠭ ᠦᠭᠡᠢ')
      orders.moveAnimals([one], step, receipt)
    }
    // The id comes from the `receiptId` field, as the path has none.
    routes.post('purchase/alipay/refund', (call) => {
      pay(call, call.needNumber('receiptId'), 'pay')
      // The Chinese page shows this text.
      return call.context.json({ code: 0, msg: call.language ? 'ᠠᠮᠵᠢᠯᠲᠠ ᠲᠠᠢ ᠲᠥᠯᠥᠪᠡ' : '支付成功' })
    })
    routes.put(`${receipts}/offline/refund/:id`, (call) => pay(call, call.needNumber('id'), 'payInCash'))

    // Taking a dispute to arbitration needs a written reason, and goes through `orders.bring`
    // instead of `moveAnimals`.
    const bring = (step: AnimalStepName) => (call: Call) => {
      const { receipt, animals } = receiptAtWork(call, call.needNumber('receiptId'))
      if (!call.text('description')) throw call.refusal('请输入仲裁理由', 'ᠳᠤᠮᠳᠠᠴᠢᠯᠠᠨ ᠰᠢᠢᠳᠪᠦᠷᠢᠯᠡᠬᠦ ᠰᠢᠯᠲᠠᠭᠠᠨ ᠣᠷᠣᠭᠤᠯᠤᠭᠠᠷᠠᠢ')
      orders.bring(animals, step, receipt)
    }
    routes.post('purchase/arbitrationapply/efuse/sell/', bring('bringRefusal'))
    routes.post('purchase/arbitrationapply/ranch/refund/', bring('bringRefund'))

    const answerDecision = (step: AnimalStepName) => (call: Call) => {
      const decided = orders.decisionOf(call.needNumber('id'))
      // The request names a decision, and the receipt is found through it. The 0 stands in when
      // there is no decision: `undefined` would count as no id given, and the lookup would fall
      // back on its own default.
      const { receipt, animals } = receiptAtWork(call, decided?.id ?? 0)
      orders.moveAnimals(animals, step, receipt)
    }
    // The four paths differ only in the step they take, which depends on what was decided about.
    routes.put('purchase/arbitrationapply/efuse/entry/user/n/:id', answerDecision('refuseDecision'))
    routes.put('purchase/arbitrationapply/unable/sell/user/n/:id', answerDecision('refuseLossDecision'))
    routes.put('purchase/arbitrationapply/apply/entry/user/y/:id', answerDecision('acceptCollectionDecision'))
    routes.put('purchase/arbitrationapply/apply/entry/user/n/:id', answerDecision('refuseCollectionDecision'))
  },
}
