import { becoming, proof, type Proof } from '@/common/client/becoming'
import { changes } from '@/common/client/changes'
import { resultAs } from '@/common/client/readAs'
import { $api, existing, type ApiResponse } from '@/common/client/request'
import { languageNumber, type Lang } from '@/common/language'
import type { PageQuery } from '@/common/page/routes'
import { animalStatus, type AnimalTerms } from '@/model/livestock/animal'
import { animalStateOf, orderStates, orderStatus, type Pair, type Turn } from './states'

/** An animal's place in an order. */
export interface OrderAnimal extends AnimalTerms, Pair {
  id: number
  livestockOrderId: number
  /** Its id in the registry */
  livestockId: number
}

/** What an order comes from: its `orderType`. */
export const orderSource = { sale: 0, post: 1 }

/** The search tells it in letters. */
export const isFromPost = (orderType: number | string | undefined) => Number(orderType) === orderSource.post

/** An order of a buying point for animals of a pasture. */
export interface LivestockOrder {
  id: number
  number: string
  /** See `orderStates` */
  status: number
  /** See `orderSource` */
  orderType: number
  createTime: number
  /** Until when the pasture can decide about a new order */
  autoCancelTime?: number
  songgeId: number
  totalDeposit: number
  totalPrice: number
  saleLivestockTypeCount: { typeName: string; count: number }[]
  /** The animal whose picture stands for the order */
  coverLivestockId?: number
  livestockOrderLivestockEntityList: OrderAnimal[]
}

export const readOrder = (id: number) => $api.GET<LivestockOrder>(`purchase/livestockorder/${id}`)

/** The animals that wait for the pasture while their order awaits delivery. */
export const waitingAnimals = ({ status, livestockOrderLivestockEntityList: animals }: LivestockOrder) =>
  status === orderStatus.awaitsDelivery ? animals.filter((animal) => animalStateOf(animal)?.turn === 'pasture') : []

/** Whom an order waits for. */
export const turnOf = (order: LivestockOrder): Turn =>
  waitingAnimals(order).length ? 'pasture' : (orderStates[order.status]?.turn ?? 'done')

/** The animals that the buying point takes where it does not take all: the others have a second status. */
export const takenAnimals = ({ livestockOrderLivestockEntityList: animals }: LivestockOrder) =>
  animals.filter(({ secondStatus }) => !secondStatus)

/** What a pasture decides about with an order: its animals, where each stands, and what it costs. */
export const orderTerms = ({ status, livestockOrderLivestockEntityList: animals }: LivestockOrder) => [status, animals.map(termsOf)]

/** The same of one animal. */
export const termsOf = ({ id, status, secondStatus, unitPrice, unitDeposit, columnTime, livestockEntity }: OrderAnimal) => [
  id,
  status,
  secondStatus,
  unitPrice,
  unitDeposit,
  columnTime,
  livestockEntity?.weight,
  isLostAnimal({ livestockEntity }),
]

/** Whether the pasture has marked it as lost since it put it on sale. */
export const isLostAnimal = ({ livestockEntity }: Pick<OrderAnimal, 'livestockEntity'>) => livestockEntity?.status === animalStatus.lost

/** Where something of an order is found, such as an animal: by the order, and by its id in it. */
export type Place = Record<'orderId' | 'id', number>

/** The place that a page was opened for. */
export const placeIn = (query: PageQuery<keyof Place>): Place => ({ orderId: query.number('orderId') ?? 0, id: query.number('id') ?? 0 })

/** One animal of an order, as it stands there now, with the order's own status. */
export const readOrderAnimal = ({ orderId, id }: Place) =>
  resultAs(readOrder(orderId), ({ status, livestockOrderLivestockEntityList: animals }) => {
    const animal = animals.find((one) => one.id === id)
    return animal && { ...animal, orderStatus: status }
  })

/** How the server words a state of orders or of their animals, in one list. */
interface StateText extends Pair {
  message: string
}

/** In the language of the screen, which need not be the user's. */
export const readStateTexts = (lang: Lang) =>
  $api.GET<StateText[]>('purchase/livestockorder/status/list/', { language: languageNumber(lang) })

/** The server's words for an order: it comes before the animals, whose numbers are partly the same. */
export const orderText = (texts: StateText[], { status }: { status: number }) => texts.find((text) => text.status === status)?.message

/** The server's words for an animal's pair; without such, the last ones for its `status`. */
export function animalText(texts: StateText[], { status, secondStatus }: Pair) {
  const near = texts.filter((text) => text.status === status)
  return (near.find((text) => text.secondStatus === secondStatus) ?? near[near.length - 1])?.message
}

/** For whatever changes an order: its animals go back into stock, or leave it, at the same time. */
export const settles = <T>(sending: Promise<ApiResponse<T>>) => changes('animals', changes('orders', sending))

const answers = 'purchase/livestockordercancel'

/** Answers a whole order. When the server's answer is lost, the order's state tells whether his has arrived. */
const bring = <T>(orderId: number, sending: Promise<ApiResponse<T>>, isThere: (order: LivestockOrder) => Proof) =>
  settles(becoming(sending, () => readOrder(orderId), isThere))
const isCancelled = ({ status }: LivestockOrder) => status === orderStatus.cancelled
const hasGoneOn =
  (from: number, isOwn = (_: LivestockOrder) => true) =>
  (order: LivestockOrder) =>
    proof(order.status !== from && !isCancelled(order), order.status === from, isOwn(order))

/** Whether these are the animals of an order that its pasture has accepted; those that were lost or taken out no longer tell. */
const accepts =
  (ids: number[]) =>
  ({ status, livestockOrderLivestockEntityList: animals }: LivestockOrder) => {
    const part = orderStatus.buyerConfirmsPart
    // While the buying point looks at the part that was accepted, the others stand beside it as 8-1; then they leave the order.
    const isAccepted = (one: OrderAnimal) =>
      one.status === part ? !one.secondStatus : status === part || isLostAnimal(one) || !one.status ? ids.includes(one.id) : true
    const accepted = animals.filter(isAccepted)
    return accepted.length === ids.length && accepted.every(({ id }) => ids.includes(id))
  }

/** Accepts or refuses some animals of a new order, by their places in it. An order that lacks the refused ones is still new. */
export function answerAnimals(orderId: number, childIds: number[], isYes: boolean) {
  const sending = $api.PUT(`${answers}/ranch/${orderId}`, { childIds, status: isYes ? 0 : 1 }, 'JSON')
  return isYes ? bring(orderId, sending, hasGoneOn(orderStatus.pastureConfirms, accepts(childIds))) : settles(sending)
}

/** Says whether the pasture also sells the part that the buying point wants. */
export const answerPart = (orderId: number, isYes: boolean) =>
  bring(
    orderId,
    $api.PUT(`${answers}/ranch/${orderId}/confirm?status=${isYes ? 0 : 1}`),
    isYes ? hasGoneOn(orderStatus.pastureConfirmsPart) : isCancelled,
  )

/** Takes back an order that the buying point has not confirmed yet. */
export const cancelOrder = (orderId: number) => bring(orderId, $api.PUT(`${answers}/ranch/cancel/${orderId}`, 'JSON'), isCancelled)

export const askToCancel = (orderId: number) =>
  bring(orderId, $api.POST(`${answers}/apply/ranch`, { orderId: String(orderId), returnAmount: 0, reason: '' }, 'JSON'), ({ status }) =>
    proof(status === orderStatus.buyerAnswersCancelling, status === orderStatus.awaitsDelivery),
  )

/** Answers the buying point's wish to cancel, which has an id of its own. */
export async function answerCancelling(orderId: number, isYes: boolean): Promise<ApiResponse> {
  const wish = await $api.GET<{ id: number }>(`${answers}/${orderId}`)
  if (!wish.result?.id) return { ...wish, code: wish.code || 1 }
  const sending = $api.PUT(`${answers}/operation/ranch/${wish.result.id}`, { status: isYes ? 1 : 0 }, 'JSON')
  return bring(orderId, sending, isYes ? isCancelled : hasGoneOn(orderStatus.pastureAnswersCancelling))
}

type Terms = Pick<OrderAnimal, 'unitPrice' | 'unitDeposit' | 'columnTime'>

/** Changes what the pasture has touched of an animal's terms; the rest is sent as it stands by now. */
export async function changeTerms({ id, livestockOrderId }: OrderAnimal, touched: Partial<Terms>): Promise<ApiResponse> {
  const { result: now, ...answer } = await existing(readOrderAnimal({ orderId: livestockOrderId, id }))
  if (!now) return answer
  const { unitPrice, unitDeposit, columnTime } = { ...now, ...touched }
  return changes('orders', $api.PUT(`purchase/livestockorderlivestock/update/${id}`, { unitPrice, unitDeposit, columnTime }, 'JSON'))
}
