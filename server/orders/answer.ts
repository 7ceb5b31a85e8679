import type { Call } from '../call'
import { receiptAtWork } from './find'
import type { AnimalStepName } from './steps'

export const receipts = 'purchase/livestockorderreceiptlivestockorderreceipt'

/** Takes the animals of a receipt a step further, as long as this is what it is about. */
export const answer = (step: AnimalStepName) => (call: Call) => {
  const { receipt, animals } = receiptAtWork(call)
  call.world.orders.moveAnimals(animals, step, receipt)
}
