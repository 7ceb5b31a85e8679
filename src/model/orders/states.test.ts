import { describe, expect, it } from 'vitest'
import { animalStateOf, animalStates, hasPage, orderStates, type AnimalStep, type AnimalView, type OrderStep } from './states'

/** From a state, by a step of the pasture or by others, to the states it may lead to. */
type Road<Step> = [from: string, by: Step | 'others', ...to: string[]]

const orderRoads: Road<OrderStep>[] = [
  ['1', 'others', '0', '2', '9'],
  ['1', 'cancel', '0'],
  ['2', 'others', '0'],
  ['2', 'accept', '3', '8'],
  ['2', 'refuse', '0', '8'],
  ['2', 'change', '2'],
  ['3', 'others', '4'],
  ['4', 'others', '6', '7'],
  ['4', 'openAnimal', '4'],
  ['4', 'openCollections', '4'],
  ['4', 'askToCancel', '5'],
  ['5', 'others', '0', '4'],
  ['6', 'agreeToCancel', '0'],
  ['6', 'refuseToCancel', '4'],
  ['8', 'others', '0', '3'],
  ['9', 'acceptPart', '3'],
  ['9', 'refusePart', '0'],
]

const animalRoads: Road<AnimalStep | AnimalView>[] = [
  ['4-4', 'others', '0-0', '30-30', '40-40'],
  ['4-4', 'refuse', '20-20'],
  ['4-4', 'markLost', '10-10'],
  ['4-22', 'others', '40-40'],
  ['4-22', 'refuse', '20-20'],
  ['4-22', 'markLost', '10-10'],
  ['4-22', 'arbitrateRefusal', '53-22'],
  ['53-22', 'others', '50-25'],
  ['10-10', 'others', '50-11'],
  ['10-12', 'others', '50-11', '50-14'],
  ['20-20', 'others', '50-21', '4-22'],
  ['20-20', 'withdraw', '4-4'],
  ['20-20', 'ownRefusal', '4-4'],
  ['30-30', 'buyersRefusal', '50-31', '4-4'],
  // A collection that the pasture refuses, and what customer service then decides
  ['40-40', 'others', '4-4', '60-60', '44-44'],
  ['44-44', 'others', '60-60', '53-44'],
  ['53-44', 'others', '44-44'],
  ['60-60', 'others', '61-61'],
  ['61-61', 'others', '65-65', '70-70'],
  ['65-65', 'others', '61-61'],
  ['50-11', 'payRefund', '55-55', '51-11'],
  ['50-11', 'lossRefund', '10-12'],
  ['51-11', 'others', '55-55', '50-11'],
  ['50-14', 'payDecision', '55-55', '51-14'],
  ['50-14', 'refund', '50-14'],
  ['50-14', 'refundDecision', '53-14'],
  ['51-14', 'others', '55-55', '50-14'],
  ['53-14', 'others', '50-14'],
  ['50-21', 'payCompensation', '55-55', '51-21'],
  ['50-21', 'withdraw', '4-4'],
  ['50-21', 'ownRefusal', '4-4'],
  ['51-21', 'others', '55-55', '52-21'],
  ['52-21', 'payCompensation', '55-55', '51-21'],
  ['52-21', 'withdraw', '4-4'],
  ['50-25', 'payCompensation', '55-55', '51-25'],
  ['50-25', 'withdraw', '4-4'],
  ['50-25', 'ownRefusal', '4-4'],
  ['51-25', 'others', '55-55', '50-25'],
  ['50-31', 'payRefund', '55-55', '51-31'],
  ['50-31', 'arbitrateRefund', '53-31'],
  ['50-31', 'cancelRefund', '30-30'],
  ['50-31', 'collectionRefusal', '50-31'],
  ['50-31', 'returnStatus', '50-31'],
  ['51-31', 'others', '55-55', '52-31'],
  ['52-31', 'payRefund', '55-55', '51-31'],
  ['52-31', 'arbitrateRefund', '53-31'],
  ['53-31', 'others', '50-34'],
  ['50-34', 'payRefund', '55-55', '51-34'],
  ['50-34', 'decision', '53-34'],
  ['51-34', 'others', '55-55', '50-34'],
  ['53-34', 'others', '50-34'],
]

/** All states that a road leads to from the first one. */
function reached(roads: Road<string>[], start: string) {
  const found = new Set([start])
  for (const state of found) for (const [from, , ...to] of roads) if (from === state) to.forEach((next) => found.add(next))
  return [...found].sort()
}

const pairOf = (key: string) => {
  const [status, secondStatus] = key.split('-').map(Number)
  return { status: status!, secondStatus: secondStatus! }
}

describe('the states of an order', () => {
  it('are all reached from a new order', () => {
    expect(reached(orderRoads, '1')).toEqual(Object.keys(orderStates))
  })

  it.each(Object.entries(orderStates))('%s offers what leads on, and only then ends', (status, { steps, turn }) => {
    const roads = orderRoads.filter(([from]) => from === status)
    expect(roads.map(([, by]) => by).filter((by) => by !== 'others').sort()).toEqual([...steps].sort())
    expect(roads.length === 0).toBe(turn === 'done' || turn === 'cancelled')
  })
})

describe('the pairs of an animal', () => {
  const pairs = reached(animalRoads, '4-4')

  it('are all reached from a normal animal', () => {
    const rows = new Set(pairs.map((pair) => animalStateOf(pairOf(pair))))
    // The buying point's server names others of 52 too; nothing can be done in them.
    expect(Object.keys(animalStates).filter((key) => !rows.has(animalStates[key]))).toEqual(['52'])
  })

  it.each(pairs)('%s offers what leads on, and only then ends', (pair) => {
    const { steps, menu = [], turn } = animalStateOf(pairOf(pair))!
    const roads = animalRoads.filter(([from]) => from === pair)
    expect(roads.map(([, by]) => by).filter((by) => by !== 'others').sort()).toEqual([...new Set([...steps, ...menu])].sort())
    expect(roads.length === 0).toBe(turn === 'done' || turn === 'cancelled')
    if (steps.length) expect(hasPage(pairOf(pair))).toBe(true)
  })

  it('that nobody named are unknown', () => {
    expect(animalStateOf({ status: 99, secondStatus: 1 })).toBeUndefined()
    expect(animalStateOf({ status: 4, secondStatus: 7 })).toBe(animalStates[4])
  })
})
