import { Refusal } from '../answer'
import { receiptStatus, type OrderStatus, type Pair, type ReceiptStatus } from './states'

/** What can be done with an order, and where each of it leads, by the state it starts from. */
export const orderSteps = {
  // The buying point
  confirm: { 1: 2 },
  wantPart: { 1: 9 },
  confirmPart: { 8: 3 },
  payDeposit: { 3: 4 },
  askToCancel: { 4: 6 },
  refuseOrder: { 1: 0, 3: 0, 8: 0 },
  agreeToCancelling: { 5: 0 },
  refuseCancelling: { 5: 4 },
  // The pasture
  accept: { 2: 3, 9: 3 },
  acceptPart: { 2: 8 },
  refuse: { 2: 0, 9: 0 },
  withdraw: { 1: 0 },
  applyForCancelling: { 4: 5 },
  agreeToCancel: { 6: 0 },
  refuseToCancel: { 6: 4 },
  // Time, and the end of its last animal
  runOut: { 2: 0 },
  finish: { 4: 7 },
} satisfies Record<string, Partial<Record<OrderStatus, OrderStatus>>>
export type OrderStep = keyof typeof orderSteps

interface AnimalStep {
  leads: Record<Pair, Pair>
  /** What becomes of the receipt that the step is about */
  receipt: ReceiptStatus
}

const { open, agreed, refused, paid, cancelled, paidOutside, arbitration, decided, decisionRefused } = receiptStatus

/** The same for one animal of an order that awaits delivery. */
export const animalSteps = {
  // The pasture refuses to deliver
  refuseToDeliver: { leads: { '4-4': '20-20', '4-22': '20-20', '4-44': '20-20' }, receipt: open },
  withdrawRefusal: { leads: { '20-20': '4-4', '50-21': '4-4', '50-25': '4-4', '52-21': '4-4' }, receipt: cancelled },
  acceptRefusal: { leads: { '20-20': '50-21' }, receipt: agreed },
  rejectRefusal: { leads: { '20-20': '4-22' }, receipt: refused },

  // An animal is lost
  offerRefund: { leads: { '10-10': '50-11', '10-12': '50-11' }, receipt: open },
  refuseRefund: { leads: { '50-11': '10-12' }, receipt: refused },

  // The buying point refuses to collect
  refuseToCollect: { leads: { '4-4': '30-30', '4-22': '30-30', '4-44': '30-30' }, receipt: open },
  acceptScheme: { leads: { '30-30': '50-31' }, receipt: agreed },
  refuseScheme: { leads: { '30-30': '4-4' }, receipt: refused },
  cancelRefund: { leads: { '50-31': '30-30' }, receipt: open },

  // The pasture pays
  pay: {
    leads: {
      '50-11': '55-11',
      '50-14': '55-14',
      '50-21': '55-21',
      '50-25': '55-25',
      '50-31': '55-31',
      '50-34': '55-34',
      '52-21': '55-21',
      '52-31': '55-31',
    },
    receipt: paid,
  },
  payInCash: {
    leads: {
      '50-11': '51-11',
      '50-14': '51-14',
      '50-21': '51-21',
      '50-25': '51-25',
      '50-31': '51-31',
      '50-34': '51-34',
      '52-21': '51-21',
      '52-31': '51-31',
    },
    receipt: paidOutside,
  },
  confirmCash: {
    leads: { '51-11': '55-11', '51-14': '55-14', '51-21': '55-21', '51-25': '55-25', '51-31': '55-31', '51-34': '55-34' },
    receipt: paid,
  },
  missCash: {
    leads: { '51-11': '50-11', '51-14': '50-14', '51-21': '52-21', '51-25': '50-25', '51-31': '52-31', '51-34': '50-34' },
    receipt: agreed,
  },

  // Customer service decides
  bringRefusal: { leads: { '4-22': '53-22' }, receipt: arbitration },
  bringRefund: { leads: { '50-31': '53-31', '52-31': '53-31' }, receipt: arbitration },
  bringLoss: { leads: { '10-12': '53-12' }, receipt: arbitration },
  bringCollection: { leads: { '4-44': '53-44' }, receipt: arbitration },
  decide: {
    leads: { '53-22': '50-25', '53-31': '50-34', '53-34': '50-34', '53-12': '50-14', '53-14': '50-14' },
    receipt: decided,
  },
  refuseDecision: { leads: { '50-34': '53-34' }, receipt: decisionRefused },
  refuseLossDecision: { leads: { '50-14': '53-14' }, receipt: decisionRefused },
  decideCollection: { leads: { '53-44': '44-44' }, receipt: open },
  acceptCollectionDecision: { leads: { '44-44': '60-60' }, receipt: agreed },
  refuseCollectionDecision: { leads: { '44-44': '53-44' }, receipt: arbitration },

  // The animal is collected
  collect: { leads: { '4-4': '40-40', '4-22': '40-40', '4-44': '40-40' }, receipt: open },
  agreeToCollection: { leads: { '40-40': '60-60' }, receipt: agreed },
  refuseCollection: { leads: { '40-40': '4-44' }, receipt: refused },
  payBalance: { leads: { '60-60': '61-61' }, receipt: paidOutside },
  missBalance: { leads: { '61-61': '60-60' }, receipt: agreed },
  confirmBalance: { leads: { '61-61': '70-70' }, receipt: paid },

  // Time
  cancelCompensation: { leads: { '50-21': '4-4', '50-25': '4-4', '52-21': '4-4' }, receipt: cancelled },
  cancelLateRefund: { leads: { '50-31': '30-30', '52-31': '30-30' }, receipt: open },
} satisfies Record<string, AnimalStep>
export type AnimalStepName = keyof typeof animalSteps

/** Somebody else was faster. */
const late = () => new Refusal('状态已变更，请刷新后再试', 500, undefined, 'ᠪᠠᠢᠳᠠᠯ ᠬᠤᠪᠢᠷᠠᠭᠰᠠᠨ᠂ ᠰᠢᠨᠡᠴᠢᠯᠡᠭᠡᠳ ᠳᠠᠬᠢᠨ ᠲᠤᠷᠰᠢᠭᠠᠷᠠᠢ')

/** Where a step leads from where things stand now, if it starts there. */
export function next<State extends string | number>(leads: Partial<Record<State, State>>, now?: State): State {
  const to = now !== undefined && leads[now]
  if (to === undefined || to === false) throw late()
  return to
}

export function needState<State extends string | number>(now: State, wanted: State) {
  if (now !== wanted) throw late()
}
