import { becoming, proof, whether } from '@/common/client/becoming'
import { makeOnce } from '@/common/client/makeOnce'
import { resultAs } from '@/common/client/readAs'
import { $api, expected, noSuchRecord, reported, type ApiResponse } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'
import { systemLanguage, type Lang } from '@/common/language'
import { amountIn } from '@/common/number'
import { readDictionary, nameOf } from '@/common/records/names'
import { pasture } from '@/common/texts/pasture'
import { words } from '@/common/texts/words'
import type { AnimalTerms } from '@/model/livestock/animal'
import { readOrderAnimal, settles, type Place } from './order'
import { animalStateIn, animalStateOf, cause, isRefused, phase, standsAfter, type AnimalDeed, type AnimalStep, type Pair } from './states'
import { waits } from './texts'

/** What one side asks of the other about animals of an order: to collect them, to keep one back, to pay or to be paid. */
export interface CollectRequest {
  id: number
  /** See `collectionStates` */
  status: number
  /** Yuan, once it is fixed */
  amount?: number | string
  /** See `schemes` */
  processingMethod?: number
  /** An item of the two dictionaries of reasons; for a lost animal the reason itself */
  reasonId?: number | string
  /** The reason in words, which the app adds */
  reason?: string
  description?: string
  fileList?: { fileId: number }[]
  /** The application for arbitration that it belongs to */
  isArbitration?: number
  /** Until when the pasture can act */
  autoCancelTime?: number
  createTime?: number
  livestockOrderReceiptLivestockEntityList?: RequestAnimal[]
  /** Where its order stands, which the app adds to a collection */
  orderStatus?: number
}

export interface RequestAnimal {
  id: number
  /** In kg, at the collection */
  weight: number | string
  livestockOrderLivestockEntity: AnimalTerms & Pair & { id?: number }
}

/** How the other side may be compensated for an animal. */
export const offeredSchemes = [pasture.negotiateRefund, pasture.returnDepositAndLiquidatedDamages]

/** How a request is settled, by its `processingMethod`. */
export const schemes = [...offeredSchemes, pasture.directPayment, pasture.changePayment]

const receipts = 'purchase/livestockorderreceiptlivestockorderreceipt'
const arbitrations = 'purchase/arbitrationapply'

/** What a pasture answers to a request, by the path that the request's id ends. */
const answers = {
  withdraw: `${receipts}/efuse/sell/cancel`,
  cancelRefund: `${receipts}/entry/cancel/refund`,
  acceptTerms: `${receipts}/efuse/entry/y`,
  refuseTerms: `${receipts}/efuse/entry/n`,
  refuseRefund: `${receipts}/unable/sell`,
  agreeToCollection: `${receipts}/apply/entry/y`,
  refuseCollection: `${receipts}/apply/entry/n`,
  missMoney: `${receipts}/offline/balance/n`,
  payInCash: `${receipts}/offline/refund`,
}

/** What it answers to customer service, by the path that the application's id ends. */
const answersToService = {
  refuseDecision: `${arbitrations}/efuse/entry/user/n`,
  refuseRefundDecision: `${arbitrations}/unable/sell/user/n`,
  agreeToDecidedCollection: `${arbitrations}/apply/entry/user/y`,
  refuseDecidedCollection: `${arbitrations}/apply/entry/user/n`,
}

export type Answer = keyof typeof answers | keyof typeof answersToService

/** The answer in place of a request about a record that did not come. */
const notLoaded = (): ApiResponse<never> => ({ code: 1, msg: pasture.tips.getDataFail[systemLanguage.value] })

/** Sends nothing without the id that the path needs. */
export async function answer(given: Answer, request: CollectRequest | undefined): Promise<ApiResponse> {
  const [path, id] =
    given in answers
      ? [answers[given as keyof typeof answers], request?.id]
      : [answersToService[given as keyof typeof answersToService], request?.isArbitration]
  return id ? settles($api.PUT(`${path}/${id}`, 'JSON')) : notLoaded()
}

/** The money goes from the pasture's account at once: no payment app opens. Gives what the server says about it. */
export async function payOnline(request: CollectRequest | undefined): Promise<ApiResponse<string>> {
  if (!request?.id) return notLoaded()
  const paid = await settles($api.POST('purchase/alipay/refund', { receiptId: request.id }, 'JSON'))
  return { ...paid, result: paid.msg }
}

/** Says that the balance came, under the user's own login password. */
export const confirmMoney = ({ id }: CollectRequest, password: string) =>
  settles($api.PUT(`${receipts}/offline/balance/y/${id}`, { password }, 'JSON'))

export interface Refusal {
  orderId: number
  /** The animal's place in the order */
  orderLivestockId: number
  amount: number
  processingMethod: number
  reasonId: number
  description: string
  fileIdList: number[]
}

/** The refund in a text, also with 元 behind it; nothing for what is none, or not above 0. */
export const refundIn = (text: string) => amountIn(text.replace(/元\s*$/, '')) || undefined

const arbitrationPaths = { refund: `${arbitrations}/ranch/refund/`, refusal: `${arbitrations}/efuse/sell/` }

/** Has customer service decide about a refund, or about a refusal to deliver. */
export const askForArbitration = (about: keyof typeof arbitrationPaths, receiptId: number, description: string) =>
  settles($api.POST(arbitrationPaths[about], { receiptId, description }, 'JSON'))

/** Why a pasture, or a buying point, refuses an animal. */
export const readReasons = (who: 'ranch' | 'songge') => readDictionary(`${who}_refuse_reason`)

const lost = words.lossOfLivestock

async function reasonIn({ reasonId }: CollectRequest, { status, secondStatus }: Pair, lang: Lang): Promise<string> {
  if (reasonId === lost.cn) return lost[lang]
  if (secondStatus === cause.loss || secondStatus === cause.decidedLoss) return String(reasonId ?? '')
  const isBuyers = status === phase.notCollected || [cause.notCollected, cause.decidedNotCollected].includes(secondStatus)
  const reasons = await readReasons(isBuyers ? 'songge' : 'ranch').catch(reported)
  const reason = reasons?.result?.find(({ id }) => sameId(id, reasonId))
  return reason ? nameOf(reason, lang) : ''
}

/** These are about what customer service has decided, the others about what the two sides ask of each other. */
const decided: AnimalStep[] = ['payDecision', 'decision', 'refundDecision']

/** The request about an animal of an order that a step is about. */
export async function readRequestAbout(animal: Pair & { id: number }, step: AnimalStep | undefined, lang: Lang) {
  const by = step && decided.includes(step) ? 'arbitration' : 'pending'
  const answer = await $api.GET<CollectRequest>(`${receipts}/${by}/${animal.id}`)
  if (answer.code !== 0) return answer
  if (!answer.result?.id) return notLoaded()
  return { ...answer, result: { ...answer.result, reason: await reasonIn(answer.result, animal, lang) } }
}

/** What stands open about an animal; nothing where its state is about no request. */
export async function readOpenRequest(animal: Pair & { id: number }, lang: Lang): Promise<ApiResponse<CollectRequest>> {
  const isAsked = [phase.refused, phase.notCollected, phase.payment, phase.cashMissing].includes(animal.status)
  return isAsked ? readRequestAbout(animal, animalStateOf(animal)?.steps[0], lang) : { code: 0, msg: '' }
}

/** An animal as it stands now, and which of these steps can be taken with it. */
const readStep = (steps: AnimalStep[], place: Place) =>
  resultAs(readOrderAnimal(place), (animal) => {
    const { steps: now = [], menu = [] } = animalStateIn(animal.orderStatus, animal) ?? {}
    return { animal, step: [...now, ...menu].find((one) => steps.includes(one)) }
  })

/**
 * For a deed that takes such a step: when the server's answer is lost, the animal tells whether it was done. It can still be done
 * while one of the steps can be taken.
 */
export const takes = <T>(deed: AnimalDeed, steps: AnimalStep[], place: Place, sending: Promise<ApiResponse<T>>) =>
  becoming(
    sending,
    () => readStep(steps, place),
    ({ animal, step }) => proof(standsAfter(deed, animal), Boolean(step)),
  )

/** Refuses to deliver an animal, once: when the answer is lost, the animal tells whether it was refused so, or can be no more. */
export const refusalMaker = () =>
  makeOnce<unknown, Refusal>({
    make: ({ orderLivestockId, ...refusal }) =>
      settles(
        $api.POST(
          `${receipts}/ranch/refuse/sold`,
          { ...refusal, livestockOrderReceiptLivestockEntityList: [{ orderLivestockId }] },
          'JSON',
        ),
      ),
    async find({ orderId, orderLivestockId: id, amount, processingMethod }) {
      const refused = await whether(
        readStep(['refuse'], { orderId, id }),
        ({ animal, step }) => isRefused(animal) || (step ? false : 'other'),
      )
      if (!refused.result) return refused
      const pending = expected($api.GET<CollectRequest>(`${receipts}/pending/${id}`))
      return whether(pending, (now) => String(requestTerms(now)) === String(requestTerms({ ...now, amount, processingMethod })) || 'other')
    },
  })

/** The request that one of these steps is about, as the animal stands now; none when no such step can be taken any more. */
export async function readRequestFor(steps: AnimalStep[], place: Place, lang: Lang): Promise<ApiResponse<CollectRequest>> {
  const { result: now, ...answer } = await readStep(steps, place)
  if (now?.step) return readRequestAbout(now.animal, now.step, lang)
  return answer.code === 0 ? { code: noSuchRecord, msg: waits.settled[systemLanguage.value] } : answer
}

/** What a pasture decides about with a request. */
export const requestTerms = ({ id, amount, processingMethod }: CollectRequest) => [id, Number(amount), processingMethod]
