import { changes } from '@/common/client/changes'
import { $api, type ApiResponse, type Page } from '@/common/client/request'
import type { Lang } from '@/common/language'
import { sum, times, toCents } from '@/common/money'
import { weightIn } from '@/common/number'
import { readRowWithId } from '@/common/records/readRowWithId'
import type { Bilingual } from '@/common/texts/dictionary'
import { pasture } from '@/common/texts/pasture'
import { group } from '@/common/util'
import { breedOf, type AnimalTerms } from '@/model/livestock/animal'
import { readOrder, type Place } from './order'
import { answer, type CollectRequest, type RequestAnimal } from './receipts'
import { orderStates, phase, type Turn } from './states'

const { orderStatus: words } = pasture

/** Where the answers of a pasture lead a request to collect animals: its `status` then. */
export const answeredCollection = { agreed: 1, refused: 2, paid: 3, inArbitration: 6 }

/** By the `status` of a request to collect animals. */
const collectionStates: Record<number, { words: Bilingual; turn: Turn; question?: 'weights' | 'money' }> = {
  0: { words: words.waitEnter, turn: 'pasture', question: 'weights' },
  1: { words: words.alreadyEnter, turn: 'buyer' },
  2: { words: words.alreadyRefused, turn: 'cancelled' },
  3: { words: words.alreadyPay, turn: 'done' },
  4: { words: words.alreadyCancel, turn: 'cancelled' },
  5: { words: words.waitCollection, turn: 'pasture', question: 'money' },
  6: { words: words.alreadyApplyArbitration, turn: 'service' },
  7: { words: words.alreadySubmitArbitration, turn: 'service' },
  8: { words: words.alreadyRefusedArbitration, turn: 'cancelled' },
}

export async function readCollections(orderId: number, page: number, limit = 50) {
  const path = 'purchase/livestockorderreceiptlivestockorderreceipt/entry/list'
  const [{ result, ...answer }, { result: order, ...failure }] = await Promise.all([
    $api.GET<Page<CollectRequest>>(path, { page, limit, orderId }),
    readOrder(orderId),
  ])
  if (!order) return failure
  return { ...answer, result: result && { ...result, list: result.list.map((request) => ({ ...request, orderStatus: order.status })) } }
}

/** One of them as it stands now: its weights may have been corrected since the list was loaded. */
export const readCollection = ({ orderId, id }: Place) => readRowWithId(id, (page, limit) => readCollections(orderId, page, limit))

/** An order that is being cancelled lets no collection go on. */
function orderHolding({ orderStatus }: CollectRequest) {
  const order = orderStatus === undefined ? undefined : orderStates[orderStatus]
  return order?.steps.includes('openCollections') ? undefined : order
}

/** What the pasture is asked about a collection by now. */
export const questionOf = (request: CollectRequest) => (orderHolding(request) ? undefined : collectionStates[request.status]?.question)

/** What a collection waits for: while its order awaits something else than delivery, for that. */
export function collectionStateOf(request: CollectRequest): { words: Bilingual; turn: Turn } | undefined {
  const state = collectionStates[request.status]
  return (state?.turn === 'pasture' && orderHolding(request)) || state
}

/** As it came, or as it was typed; 0 while it is no number. */
export const weightOf = ({ weight }: Pick<RequestAnimal, 'weight'>) => (typeof weight === 'string' ? weightIn(weight) : weight) || 0

const animalsIn = ({ livestockOrderReceiptLivestockEntityList: animals = [] }: CollectRequest) => animals

export const priceOf = ({ unitPrice }: AnimalTerms, weight: number | string | undefined) => times(unitPrice, weight)

/** What is still to be paid for an animal. */
export const balanceOf = (terms: AnimalTerms, weight: number | string) => sum([priceOf(terms, weight), -Number(terms.unitDeposit)])

/** The sums of a request in yuan: an amount that is fixed stands in place of the counted balance. */
export function sumsOf(request: CollectRequest) {
  const animals = animalsIn(request)
  const all = (count: typeof balanceOf) =>
    toCents(sum(animals.map(({ livestockOrderLivestockEntity: terms, weight }) => count(terms, weightOf({ weight })))))
  return { total: all(priceOf), balance: Number(request.amount) ? String(request.amount) : all(balanceOf) }
}

/** How many animals of each breed, such as "乌珠穆沁羊 2, 未录入 1". */
export function breedsIn(request: CollectRequest, unnamed: string, lang: Lang): string {
  const names = animalsIn(request).map(({ livestockOrderLivestockEntity: { livestockEntity } }) => ({
    breed: breedOf(livestockEntity ?? {}, lang) || unnamed,
  }))
  return group(names, 'breed')
    .map(({ breed, data }) => `${breed} ${data.length}`)
    .join(', ')
}

/** Whether customer service has decided it: the answer goes there, and the weights are fixed. */
export function isDecided(request: CollectRequest): boolean {
  const { status, secondStatus } = animalsIn(request)[0]?.livestockOrderLivestockEntity ?? {}
  return status === phase.collectionDecided && secondStatus === status
}

/** The request with the weights that the pasture has corrected, by the animals' ids in it, as long as they can be. */
export function corrected(request: CollectRequest, weights: ReadonlyMap<number, string>): CollectRequest {
  if (questionOf(request) !== 'weights' || isDecided(request)) return request
  const animals = animalsIn(request).map((animal) => ({ ...animal, weight: weights.get(animal.id) ?? animal.weight }))
  return { ...request, livestockOrderReceiptLivestockEntityList: animals }
}

/** What a pasture decides about with a collection. */
export const collectionTerms = (request: CollectRequest) => [
  request.status,
  request.orderStatus,
  request.amount,
  animalsIn(request).map(({ id, weight, livestockOrderLivestockEntity: { status, secondStatus, unitPrice, unitDeposit } }) => [
    id,
    weightOf({ weight }),
    status,
    secondStatus,
    unitPrice,
    unitDeposit,
  ]),
]

/** Whether its animals have the weights that they had in the other one, but for what a server rounds off. */
export const hasWeightsOf = (request: CollectRequest, other: CollectRequest) =>
  animalsIn(request).every((animal) =>
    animalsIn(other).some((one) => one.id === animal.id && Math.abs(weightOf(one) - weightOf(animal)) < 0.1),
  )

export const isWeighed = (request: CollectRequest) => animalsIn(request).every((animal) => weightOf(animal) > 0)

/** Agrees to the weights as they stand in the request now. Until both requests are answered nothing has changed that could be shown. */
export async function agreeToCollection(request: CollectRequest): Promise<ApiResponse> {
  if (isDecided(request)) return answer('agreeToDecidedCollection', request)
  const weights = animalsIn(request).map((animal) => ({ id: animal.id, weight: weightOf(animal) }))
  // The server takes a bare list here, which the client hands on as it is.
  const list = weights as unknown as Record<string, unknown>
  const saving = $api.PUT('purchase/livestockorderreceiptlivestock/batch', list, 'JSON')
  return changes(
    'orders',
    saving.then((saved) => (saved.code === 0 ? answer('agreeToCollection', request) : saved)),
  )
}

export const refuseCollection = (request: CollectRequest) =>
  answer(isDecided(request) ? 'refuseDecidedCollection' : 'refuseCollection', request)
