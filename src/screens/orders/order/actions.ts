import type { ApiResponse } from '@/common/client/request'
import type { Failure } from '@/common/forms/useSending'
import type { Bilingual } from '@/common/texts/dictionary'
import { general } from '@/common/texts/general'
import { meanwhile } from '@/common/texts/meanwhile'
import { answerAnimals, answerCancelling, answerPart, askToCancel, cancelOrder } from '@/model/orders/order'
import type { OrderStep } from '@/model/orders/states'
import { submitted, withdrawal } from '../animal/texts'
import { decisions as texts } from './texts'

interface Action {
  name: Bilingual
  kind?: 'danger'
  ask?: Bilingual
  /** What no says where "取消" would mean yes as well */
  no?: Bilingual
  /** With the ids of the ticked animals, where it is about these */
  send(orderId: number, ticked: number[]): Promise<ApiResponse>
  /** What the waiting sign says */
  sign?: Bilingual
  done: Bilingual
  /** Without it the server's reason stands alone. */
  failed?: Failure
}

const cancelling = { ask: texts.askToCancel, no: general.back }

/** What the pasture decides about a whole order. */
export const actions: Partial<Record<OrderStep, Action>> = {
  accept: {
    name: texts.accept,
    ask: texts.askToAccept,
    send: (id, ticked) => answerAnimals(id, ticked, true),
    done: texts.submitted,
  },
  refuse: {
    name: texts.refuse,
    kind: 'danger',
    ask: texts.askToRefuse,
    send: (id, ticked) => answerAnimals(id, ticked, false),
    done: texts.submitted,
  },
  acceptPart: { name: texts.accept, ask: texts.askToAcceptPart, send: (id) => answerPart(id, true), done: texts.submitted },
  refusePart: { name: texts.refuse, kind: 'danger', ask: texts.askToRefuse, send: (id) => answerPart(id, false), done: texts.submitted },
  cancel: { name: texts.cancel, ...cancelling, send: cancelOrder, done: withdrawal.done, failed: withdrawal.failed },
  askToCancel: { name: texts.cancel, ...cancelling, send: askToCancel, ...submitted },
  agreeToCancel: {
    name: texts.agreeToCancel,
    kind: 'danger',
    ...cancelling,
    send: (id) => answerCancelling(id, true),
    sign: meanwhile.asking,
    done: withdrawal.done,
    failed: withdrawal.failed,
  },
  refuseToCancel: { name: texts.refuseToCancel, send: (id) => answerCancelling(id, false), sign: meanwhile.asking, ...submitted },
}
