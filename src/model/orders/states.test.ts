/*
 * Holds the app's tables of order and animal states against the server's tables of moves, so that
 * a pasture is offered what the server would take. Two maps translate each step of the app into
 * server moves, and a move is open in a state when its `leads` has an entry for it. The animal
 * pairs are not listed by hand but walked from two starting pairs along the server's moves, and
 * most tests of animals run over that set.
 */
import { describe, expect, it } from 'vitest'
import { isOver, numbersOf, type Pair } from '../../../server/orders/states'
import { animalSteps, orderSteps, type AnimalStepName, type OrderStep as OrderMove } from '../../../server/orders/steps'
import {
  animalStateIn,
  animalStateOf,
  animalStates,
  hasPage,
  isRefused,
  orderStates,
  standsAfter,
  type AnimalDeed,
  type AnimalStep,
  type OrderStep,
} from './states'

/** What the server does when a pasture takes a step: nothing for one that only shows something. */
const orderMoves: Record<OrderStep, OrderMove[]> = {
  accept: ['accept', 'acceptPart'],
  refuse: ['refuse'],
  change: [],
  acceptPart: ['accept'],
  refusePart: ['refuse'],
  cancel: ['withdraw'],
  askToCancel: ['applyForCancelling'],
  agreeToCancel: ['agreeToCancel'],
  refuseToCancel: ['refuseToCancel'],
  openAnimal: [],
  openCollections: [],
}

/**
 * Moves that no step names here, such as those of the buying point, are left out of the
 * comparison. As a `Record` over `AnimalStep`, the map does not compile until a new step has its
 * entry.
 */
const animalMoves: Record<AnimalStep, AnimalStepName[]> = {
  refuse: ['refuseToDeliver'],
  markLost: [],
  withdraw: ['withdrawRefusal'],
  cancelRefund: ['cancelRefund'],
  payRefund: ['pay', 'payInCash'],
  payCompensation: ['pay', 'payInCash'],
  payDecision: ['pay', 'payInCash'],
  arbitrateRefusal: ['bringRefusal'],
  arbitrateRefund: ['bringRefund'],
  ownRefusal: ['withdrawRefusal'],
  buyersRefusal: ['acceptScheme', 'refuseScheme'],
  collectionRefusal: [],
  returnStatus: [],
  lossRefund: ['refuseRefund'],
  refund: [],
  decision: ['refuseDecision'],
  refundDecision: ['refuseLossDecision'],
}

/**
 * Compares with undefined rather than testing for truth, as a move may lead to status 0.
 */
const startsAt = <State extends string | number>(leads: Partial<Record<State, State>>, state: State) => leads[state] !== undefined
/**
 * Drops duplicates, because several steps can stand for one move: `withdraw` and `ownRefusal` both
 * mean `withdrawRefusal`.
 */
const sorted = <T>(some: Iterable<T>) => [...new Set(some)].sort()

describe('the states of an order', () => {
  const statuses = Object.keys(orderStates).map(Number) as (keyof typeof orderStates & (0 | 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9))[]

  it.each(statuses)('%s offers what the server takes then, and all of it', (status) => {
    const { steps, turn } = orderStates[status]!
    const mine = sorted(Object.values(orderMoves).flat()).filter((move) => startsAt<number>(orderSteps[move], status))
    // A step may cover several moves, as `accept` does, so those that do not start at this status
    // are dropped before comparing. Each open move must then be covered by some step.
    expect(sorted(steps.flatMap((step) => orderMoves[step]).filter((move) => mine.includes(move)))).toEqual(mine)
    // Counts the moves of both sides: an order is over exactly when nobody can move it any more.
    const moves = Object.values(orderSteps).filter((leads) => startsAt<number>(leads, status))
    expect(moves.length === 0).toBe(turn === 'done' || turn === 'cancelled')
  })
})

describe('the pairs of an animal', () => {
  const moves = Object.entries(animalSteps) as [AnimalStepName, { leads: Partial<Record<Pair, Pair>> }][]
  const pairs = new Set<Pair>(['4-4', '10-10'])
  // A `Set` also visits what is added while it is looped over, so this reaches each pair that any
  // chain of moves leads to. Pairs already in it are not added again, which ends the loop even
  // where moves lead back.
  for (const pair of pairs) for (const [, { leads }] of moves) if (leads[pair]) pairs.add(leads[pair])

  it.each([...pairs])('%s offers what the server takes then, and all of it', (pair) => {
    const { steps, menu = [], turn } = animalStateOf(numbersOf(pair))!
    const mine = sorted(Object.values(animalMoves).flat()).filter((move) => startsAt<Pair>(animalSteps[move].leads, pair))
    // Nothing is filtered here, unlike with orders: a step whose moves are not all open for the
    // pair fails the test.
    expect(sorted([...steps, ...menu].flatMap((step) => animalMoves[step]))).toEqual(mine)
    expect(isOver(pair)).toBe(turn === 'done')
    if (steps.length) expect(hasPage(numbersOf(pair))).toBe(true)
  })

  it.each<[AnimalDeed, ...AnimalStepName[]]>([
    ['withdraw', 'withdrawRefusal'],
    ['cancelRefund', 'cancelRefund'],
    ['acceptTerms', 'acceptScheme'],
    ['refuseTerms', 'refuseScheme'],
    ['refuseRefund', 'refuseRefund'],
    ['payOnline', 'pay'],
    ['payInCash', 'payInCash'],
    ['askForArbitration', 'bringRefusal', 'bringRefund'],
    ['refuseDecision', 'refuseDecision'],
    ['refuseRefundDecision', 'refuseLossDecision'],
  ])('tell that the pasture did %s where the server leads them then, and not before', (deed, ...steps) => {
    // Each entry of `leads` is a pair before and a pair after the move. The deed must not count as
    // done in the first, or a lost answer would be taken for a success.
    for (const [before, after] of steps.flatMap((step) => Object.entries(animalSteps[step].leads) as [Pair, Pair][]))
      expect([before, after].map((pair) => standsAfter(deed, numbersOf(pair)))).toEqual([false, true])
  })

  it('tell a refusal to deliver from all others, until it is taken back or refused', () => {
    // In the order of plain string sorting, to match the sorted pairs.
    const refusals = ['20-20', '50-21', '50-25', '51-21', '51-25', '52-21', '53-22', '55-21', '55-25']
    expect([...pairs].filter((pair) => isRefused(numbersOf(pair))).sort()).toEqual(refusals)
  })

  it('are all reached', () => {
    // Rows are compared by identity, so `animalStateOf` has to return the object of the table
    // itself and not a copy.
    const rows = new Set([...pairs].map((pair) => animalStateOf(numbersOf(pair))))
    // Only other servers take an animal out of an order before it is delivered, or name further pairs of 52 and 65.
    expect(Object.keys(animalStates).filter((key) => !rows.has(animalStates[key]))).toEqual(['0', '52', '65'])
  })

  it('wait for their order while it does not await delivery', () => {
    const normal = { status: 4, secondStatus: 4 }
    expect(animalStateIn(4, normal)).toBe(animalStates[4])
    // The same pair 4-4 loses its steps when the order is at 6. `toMatchObject` compares arrays in
    // full, so `steps` must really be empty.
    expect(animalStateIn(6, normal)).toMatchObject({ turn: 'pasture', steps: [] })
  })

  it('that nobody named are unknown', () => {
    expect(animalStateOf({ status: 99, secondStatus: 1 })).toBeUndefined()
    // An unnamed second status falls back to the row of the first, so 4-7 reads as 4. Just an
    // unknown first status gives undefined, which callers must expect.
    expect(animalStateOf({ status: 4, secondStatus: 7 })).toBe(animalStates[4])
  })
})
