/*
 * Checks how the state and sums of a collection follow from plain request objects, with no server
 * involved until the last test. The two builders make a request from animals that share one price
 * and one deposit, so a test varies only weight, breed, status or amount. The last test replaces
 * the global `uni` to drive a read through two requests.
 */
import { expect, it, vi } from 'vitest'
import type { Animal } from '@/model/livestock/animal'
import { breedsIn, collectionStateOf, corrected, isDecided, isWeighed, questionOf, readCollection, sumsOf } from './collections'
import type { CollectRequest } from './receipts'

const animalOf = (weight: number | string, breed?: string, status = 40) => ({
  id: 1,
  weight,
  livestockOrderLivestockEntity: {
    status,
    secondStatus: status,
    unitPrice: 20.05,
    unitDeposit: 100,
    livestockEntity: { livestockVarietyName: breed } as Animal,
  },
})
const requestOf = (amount: number | string | undefined, ...animals: ReturnType<typeof animalOf>[]): CollectRequest => ({
  id: 1,
  status: 0,
  amount,
  livestockOrderReceiptLivestockEntityList: animals,
})

it('counts what a collection costs to the cent, and shows an amount that is fixed as it came', () => {
  // 30.5 × 20.05 is 611.525, which becomes 611.53; less the deposit of 100 it is 511.525, hence
  // 511.53.
  expect(sumsOf(requestOf(undefined, animalOf(30.5)))).toEqual({ total: '611.53', balance: '511.53' })
  // An amount of 0 counts as not fixed, so the balance is still counted, with a deposit taken off
  // for each animal.
  expect(sumsOf(requestOf(0, animalOf(30.5), animalOf('10')))).toEqual({ total: '812.03', balance: '612.03' })
  expect(sumsOf(requestOf('1200', animalOf(30.5)))).toEqual({ total: '611.53', balance: '1200' })
  // An empty weight counts as 0, which leaves only the deposit, as a negative balance.
  expect(sumsOf(requestOf(undefined, animalOf('')))).toEqual({ total: '0.00', balance: '-100.00' })
})

it('names the breeds in the order in which they come', () => {
  expect(breedsIn(requestOf(0, animalOf(1, 'A'), animalOf(1, 'A'), animalOf(1)), '未录入', 'cn')).toBe('A 2, 未录入 1')
})

it('needs a weight for every animal, and asks customer service where it has decided', () => {
  expect(isWeighed(requestOf(0, animalOf(30), animalOf('31.5')))).toBe(true)
  for (const weight of ['', '0', 'abc', '-3']) expect(isWeighed(requestOf(0, animalOf(30), animalOf(weight)))).toBe(false)
  // Only the first animal is asked, so the same two in reverse order give false.
  expect(isDecided(requestOf(0, animalOf(30, 'A', 44), animalOf(30)))).toBe(true)
  expect(isDecided(requestOf(0, animalOf(30), animalOf(30, 'A', 44)))).toBe(false)
  expect(isDecided(requestOf(0))).toBe(false)
})

it('asks nothing about a collection while its order is being cancelled', () => {
  const stands = (status: number, orderStatus?: number) => {
    const request = { ...requestOf(0, animalOf(30)), status, orderStatus }
    return [questionOf(request), collectionStateOf(request)?.turn]
  }
  expect([stands(0), stands(0, 4), stands(5, 4)]).toEqual([
    ['weights', 'pasture'],
    ['weights', 'pasture'],
    ['money', 'pasture'],
  ])
  // Order state 5 has no step that opens collections, so its own turn replaces the pasture's and
  // the question falls away.
  expect([stands(0, 5), stands(5, 5)]).toEqual([
    [undefined, 'buyer'],
    [undefined, 'buyer'],
  ])
  // Only a collection that waits for the pasture gives way to its order; these keep their own
  // turn.
  expect([stands(3, 7), stands(4, 0)]).toEqual([
    [undefined, 'done'],
    [undefined, 'cancelled'],
  ])
})

it('keeps corrected weights only as long as they can be corrected', () => {
  const weightsIn = (request: CollectRequest) =>
    corrected(request, new Map([[1, '50.5']])).livestockOrderReceiptLivestockEntityList!.map(({ weight }) => weight)
  expect(weightsIn(requestOf(0, animalOf(30)))).toEqual(['50.5'])
  expect(weightsIn({ ...requestOf(0, animalOf(30)), status: 1 })).toEqual([30])
  expect(weightsIn(requestOf(0, animalOf(30, 'A', 44)))).toEqual([30])
})

it('takes an order that cannot be read for no change of its collections', async () => {
  const busy = { code: 500, msg: '系统繁忙' }
  const found = { code: 0, result: { list: [requestOf(0, animalOf(30))], totalCount: 1 } }
  vi.stubGlobal('uni', {
    ...uni,
    // The slash matters: the path of the list goes on after `livestockorder`, so only the order's
    // request fails.
    request: ({ url, success }: { url: string; success: (answer: object) => void }) =>
      success({ statusCode: 200, header: {}, data: url.includes('livestockorder/') ? busy : found }),
  })
  expect(await readCollection({ orderId: 1, id: 1 })).toEqual({ ...busy, result: undefined })
})
