import type { Bilingual } from '@/common/texts/dictionary'
import { pasture } from '@/common/texts/pasture'
import { waits } from './texts'

/** Whose turn it is: the pasture's, the buying point's, customer service's; or how it ended. */
export type Turn = 'pasture' | 'buyer' | 'service' | 'done' | 'cancelled'

export const colours: Record<Turn, string> = {
  pasture: 'var(--red)',
  buyer: 'var(--blue)',
  service: 'var(--blue)',
  done: 'var(--green)',
  cancelled: 'var(--soft)',
}

interface State<Step> {
  words: Bilingual
  turn: Turn
  /** Without the pasture's move it ends at the time that the order, or the animal's request, names. */
  deadline?: true
  /** What the pasture may do now */
  steps: Step[]
}

/** What a pasture does with a whole order. */
export type OrderStep =
  | 'accept'
  | 'refuse'
  | 'change'
  | 'acceptPart'
  | 'refusePart'
  | 'cancel'
  | 'askToCancel'
  | 'agreeToCancel'
  | 'refuseToCancel'
  | 'openAnimal'
  | 'openCollections'

export const orderStatus = {
  cancelled: 0,
  buyerConfirms: 1,
  pastureConfirms: 2,
  buyerPaysDeposit: 3,
  awaitsDelivery: 4,
  buyerAnswersCancelling: 5,
  pastureAnswersCancelling: 6,
  done: 7,
  buyerConfirmsPart: 8,
  pastureConfirmsPart: 9,
}

const { orderStatus: words } = pasture

/** By an order's `status`. While one awaits delivery, its animals may wait for the pasture: see `turnOf`. */
export const orderStates: Record<number, State<OrderStep>> = {
  [orderStatus.cancelled]: { words: words.alreadyCancel, turn: 'cancelled', steps: [] },
  [orderStatus.buyerConfirms]: { words: words.songgeToBeConfirmed, turn: 'buyer', steps: ['cancel'] },
  [orderStatus.pastureConfirms]: {
    words: words.ranchToBeConfirmed,
    turn: 'pasture',
    deadline: true,
    steps: ['accept', 'refuse', 'change'],
  },
  [orderStatus.buyerPaysDeposit]: { words: words.songgeToBePaid, turn: 'buyer', steps: [] },
  [orderStatus.awaitsDelivery]: { words: words.toBePublished, turn: 'buyer', steps: ['openCollections', 'openAnimal', 'askToCancel'] },
  [orderStatus.buyerAnswersCancelling]: { words: words.songgeToBeConfirmedAndCancelled, turn: 'buyer', steps: [] },
  [orderStatus.pastureAnswersCancelling]: {
    words: words.ranchToBeConfirmedAndCancelled,
    turn: 'pasture',
    steps: ['agreeToCancel', 'refuseToCancel'],
  },
  [orderStatus.done]: { words: words.orderCompleted, turn: 'done', steps: [] },
  [orderStatus.buyerConfirmsPart]: { words: words.songgeSubOrderToBeConfirmed, turn: 'buyer', steps: [] },
  [orderStatus.pastureConfirmsPart]: { words: words.ranchSubOrderToBeConfirmed, turn: 'pasture', steps: ['acceptPart', 'refusePart'] },
}

/** What a pasture does with one animal of an order that awaits delivery. The last two lines are terms that it reads first. */
export type AnimalStep =
  | 'refuse'
  | 'markLost'
  | 'withdraw'
  | 'cancelRefund'
  | 'payRefund'
  | 'payCompensation'
  | 'payDecision'
  | 'arbitrateRefusal'
  | 'arbitrateRefund'
  | 'ownRefusal'
  | 'buyersRefusal'
  | 'collectionRefusal'
  | 'returnStatus'
  | 'lossRefund'
  | 'refund'
  | 'decision'
  | 'refundDecision'

interface AnimalState extends State<AnimalStep> {
  /** What stands in the menu of the title bar */
  menu?: AnimalStep[]
  /** Its collection, payment or arbitration is under way, or over: it has no page of its own. */
  pageless?: true
}

const ownRefusal: AnimalState['menu'] = ['ownRefusal', 'withdraw']

/** By an animal's `status` and `secondStatus`; a row with `status` alone holds for every other `secondStatus`. */
export const animalStates: Record<string, AnimalState> = {
  '0': { words: words.alreadyCancel, turn: 'cancelled', steps: [] },
  '4': { words: waits.normal, turn: 'buyer', steps: ['refuse', 'markLost'] },
  '4-22': { words: waits.normal, turn: 'buyer', steps: ['refuse', 'arbitrateRefusal', 'markLost'] },
  '10-10': { words: waits.lost, turn: 'buyer', steps: [] },
  '10-12': { words: waits.refundRefused, turn: 'buyer', steps: [] },
  '20-20': { words: waits.refusalSent, turn: 'buyer', steps: ['withdraw'], menu: ownRefusal },
  '30-30': { words: waits.notCollected, turn: 'pasture', steps: ['buyersRefusal'] },
  '40': { words: waits.collection, turn: 'pasture', steps: [], pageless: true },
  '44': { words: waits.collectionDecided, turn: 'pasture', steps: [], pageless: true },
  '50-11': { words: waits.lossRefund, turn: 'pasture', steps: ['payRefund', 'lossRefund'] },
  '50-14': { words: waits.decided, turn: 'pasture', steps: ['payDecision', 'refund', 'refundDecision'] },
  '50-21': { words: waits.compensation, turn: 'pasture', deadline: true, steps: ['payCompensation', 'withdraw'], menu: ownRefusal },
  '50-25': { words: waits.decided, turn: 'pasture', deadline: true, steps: ['payCompensation', 'withdraw'], menu: ownRefusal },
  '50-31': {
    words: waits.refund,
    turn: 'pasture',
    deadline: true,
    steps: ['payRefund', 'arbitrateRefund', 'cancelRefund'],
    menu: ['collectionRefusal', 'returnStatus'],
  },
  '50-34': { words: waits.decided, turn: 'pasture', steps: ['payRefund', 'decision'] },
  '51': { words: waits.paidInCash, turn: 'buyer', steps: [], pageless: true },
  '52-21': { words: waits.cashMissing, turn: 'pasture', deadline: true, steps: ['payCompensation', 'withdraw'] },
  '52-31': { words: waits.cashMissing, turn: 'pasture', deadline: true, steps: ['payRefund', 'arbitrateRefund'] },
  '52': { words: waits.cashMissing, turn: 'buyer', deadline: true, steps: [] },
  '53': { words: waits.arbitration, turn: 'service', steps: [], pageless: true },
  '55': { words: words.alreadyPay, turn: 'done', steps: [], pageless: true },
  '60': { words: waits.balance, turn: 'buyer', steps: [], pageless: true },
  '61': { words: words.waitCollection, turn: 'pasture', steps: [], pageless: true },
  '65': { words: waits.balance, turn: 'buyer', steps: [], pageless: true },
  '70': { words: waits.delivered, turn: 'done', steps: [], pageless: true },
}

/** The two numbers that say where an animal of an order stands: what happens to it, and what that is about. */
export interface Pair {
  status: number
  secondStatus: number
}

/** What happens to an animal, where its `status` counts by itself. */
export const phase = { refused: 20, notCollected: 30, collectionDecided: 44, payment: 50, cashMissing: 52 }

/** What that is about, where its `secondStatus` counts by itself. */
export const cause = { loss: 11, decidedLoss: 14, notCollected: 31, decidedNotCollected: 34 }

/** Nothing for a pair that this app does not know. */
export const animalStateOf = ({ status, secondStatus }: Pair): AnimalState | undefined =>
  animalStates[`${status}-${secondStatus}`] ?? animalStates[status]

/** The row where an animal stands once its pasture has done this. */
const ends = {
  markLost: '10-10',
  withdraw: '4',
  cancelRefund: '30-30',
  acceptTerms: '50-31',
  refuseTerms: '4',
  refuseRefund: '10-12',
  payOnline: '55',
  payInCash: '51',
  askForArbitration: '53',
  refuseDecision: '53',
  refuseRefundDecision: '53',
}
export type AnimalDeed = keyof typeof ends

export const standsAfter = (deed: AnimalDeed, animal: Pair) => animalStateOf(animal) === animalStates[ends[deed]]

/** Whether its pasture's refusal to deliver it stands, whatever the other side has answered: all such pairs end in 20 to 29. */
export const isRefused = (animal: Pair) => Math.floor(animal.secondStatus / 10) === 2 && !animalStateOf(animal)?.steps.includes('refuse')

/** What an animal waits for: while its order awaits something else than delivery, for that. */
export function animalStateIn(orderStatus: number, animal: Pair): AnimalState | undefined {
  const state = orderStates[orderStatus]
  return !state || state.steps.includes('openAnimal') ? animalStateOf(animal) : { words: state.words, turn: state.turn, steps: [] }
}

export const hasPage = (animal: Pair) => !animalStateOf(animal)?.pageless
