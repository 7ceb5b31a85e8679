/*
 * Runs the calls of the receipts module against a stubbed `uni.request` instead of a server. The
 * stub notes each call as method and path in `sent`, then fails while `isDown` is true, or else
 * answers with the entry of `answers` whose key begins the path. A test fills `answers` before it
 * calls, and what it expects is either the answer returned or the paths noted. The three are
 * shared by all tests, so they are reset before each one.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { changedMeanwhile } from '@/common/texts/failures'
import {
  answer,
  refundIn,
  payOnline,
  readRequestAbout,
  readRequestFor,
  refusalMaker,
  takes,
  type Answer,
  type CollectRequest,
} from './receipts'
import type { AnimalStep } from './states'

const sent: string[] = []
let answers: Record<string, unknown> = {}
let isDown = false

beforeEach(() => {
  sent.length = 0
  answers = {}
  isDown = false
  vi.stubGlobal('uni', {
    ...uni,
    // The path is noted before `isDown` is checked, so a failed call counts as sent too. The first
    // key in order of insertion that begins the path wins, which is why a broad key such as
    // `purchase` has to come last. A path without a key still succeeds, with code 0 and no result.
    request({ url, method, success, fail }: { url: string; method: string; success: (answer: object) => void; fail: () => void }) {
      const path = url.replace(/^.*\/(?=config|purchase)/, '')
      sent.push(`${method} ${path}`)
      if (isDown) return fail()
      const result = Object.entries(answers).find(([beginning]) => path.startsWith(beginning))?.[1]
      success({ statusCode: 200, header: {}, data: { code: 0, msg: '退款成功', result } })
    },
  })
})

const receipt = 'PUT purchase/livestockorderreceiptlivestockorderreceipt'
const arbitration = 'PUT purchase/arbitrationapply'

// The request carries 7 as its own id and 8 as its arbitration, so an answer that took the wrong
// one of the two would end its path in the wrong number.
it.each<[Answer, string]>([
  ['withdraw', `${receipt}/efuse/sell/cancel/7`],
  ['cancelRefund', `${receipt}/entry/cancel/refund/7`],
  ['acceptTerms', `${receipt}/efuse/entry/y/7`],
  ['refuseTerms', `${receipt}/efuse/entry/n/7`],
  ['refuseRefund', `${receipt}/unable/sell/7`],
  ['payInCash', `${receipt}/offline/refund/7`],
  ['refuseDecision', `${arbitration}/efuse/entry/user/n/8`],
  ['refuseRefundDecision', `${arbitration}/unable/sell/user/n/8`],
  ['refuseDecidedCollection', `${arbitration}/apply/entry/user/n/8`],
])('sends %s to its own path, and nothing without the id that ends it', async (given, path) => {
  expect((await answer(given, {} as CollectRequest)).code).not.toBe(0)
  expect((await answer(given, undefined)).code).not.toBe(0)
  expect(sent).toEqual([])
  await answer(given, { id: 7, isArbitration: 8, status: 0 })
  expect(sent).toEqual([path])
})

it('pays no request that did not come', async () => {
  expect((await payOnline(undefined)).code).not.toBe(0)
  expect(sent).toEqual([])
  expect(await payOnline({ id: 7, status: 0 })).toMatchObject({ code: 0, result: '退款成功' })
})

/**
 * Order 1 with animal 2 in it, whose two statuses are the same number: 4 stands for the pair 4-4.
 */
const standing = (orderStatus: number, status: number) => ({
  'purchase/livestockorder/1': { status: orderStatus, livestockOrderLivestockEntityList: [{ id: 2, status, secondStatus: status }] },
})

// Status 10 proves the step done, so the lost answer becomes code 0. With 4-4 in an order at 4 the
// step is still offered, so it surely was not taken. Status 40, or an order at 6, neither shows
// the step done nor offers it, and the outcome stays unsure.
it.each([
  ['taken', 4, 10, { code: 0 }],
  ['not taken', 4, 4, { code: -1, unsure: false }],
  ['neither, as the buyer collects it', 4, 40, { code: -1, unsure: true }],
  ['neither, as the buyer wants to cancel', 6, 4, { code: -1, unsure: true }],
])('tells by the animal that a step was %s when the answer is lost', async (_, orderStatus, status, told) => {
  answers = standing(orderStatus, status)
  const lost = Promise.resolve({ code: -1, msg: '', unsure: true })
  expect(await takes('markLost', ['markLost'], { orderId: 1, id: 2 }, lost)).toMatchObject(told)
})

// `tries` counts the posts of the refusal, the failed first one included: 1 means that the second
// call found its answer by reading, 2 that it sent again. Terms are compared as numbers, so
// '150.00' equals the 150 asked for, while '80.00' is somebody else's refusal.
it.each([
  ['was refused', 4, 20, { code: 0 }, 1],
  ['a colleague has refused for less', 4, 20, { code: 404, msg: changedMeanwhile.cn }, 1, '80.00'],
  ['can still be refused', 4, 4, { code: 0 }, 2],
  ['is collected by now', 4, 40, { code: 404, msg: changedMeanwhile.cn }, 1],
  ['belongs to an order that the buyer wants to cancel', 6, 4, { code: 404, msg: changedMeanwhile.cn }, 1],
])('after a try without a line, an animal that %s is told so', async (_, orderStatus, status, told, tries, amount = '150.00') => {
  // Both calls must go through the same `refuse`, as the second has to know of the first one's
  // lost answer.
  const refuse = refusalMaker()
  const refusal = { orderId: 1, orderLivestockId: 2, amount: 150, processingMethod: 0, reasonId: 5, description: '', fileIdList: [] }
  isDown = true
  expect(await refuse(refusal)).toMatchObject({ code: -1, unsure: true })
  isDown = false
  // `slice(4)` cuts "PUT " off, since the keys of `answers` hold paths without a method.
  answers = { ...standing(orderStatus, status), [`${receipt.slice(4)}/pending/2`]: { id: 7, amount, processingMethod: 0 } }
  expect(await refuse(refusal)).toMatchObject(told)
  expect(sent.filter((path) => path.endsWith('refuse/sold'))).toHaveLength(tries)
})

const reasons = (label: string) => [{ id: 5, label, labelMn: `${label} mn` }]

// The pair picks the dictionary: 20-20 and 50-25 look in the pasture's, 30-30 and 50-34 in the
// buying point's. An id that is not in it, as 6, gives an empty text. A lost animal has its reason
// in words in `reasonId`, which are returned without a dictionary.
it.each([
  ['20-20', 5, 'cn', '牲畜生病'],
  ['20-20', '5', 'mn', '牲畜生病 mn'],
  ['50-25', 5, 'cn', '牲畜生病'],
  ['30-30', 5, 'cn', '体重不符'],
  ['50-34', 5, 'cn', '体重不符'],
  ['50-31', 6, 'cn', ''],
  ['50-31', '牲畜遗失', 'cn', '牲畜遗失'],
  ['50-14', '死亡', 'cn', '死亡'],
] as const)('words the reason in %s for %s', async (pair, reasonId, lang, reason) => {
  answers = {
    'config/dict/tree/code?code=ranch': reasons('牲畜生病'),
    'config/dict/tree/code?code=songge': reasons('体重不符'),
    purchase: { id: 1, reasonId },
  }
  const [status, secondStatus] = pair.split('-').map(Number)
  const { result } = await readRequestAbout({ id: 3, status: status!, secondStatus: secondStatus! }, undefined, lang)
  expect(result?.reason).toBe(reason)
})

// The step, not the pair, decides where the request is read: 50-14 reads `arbitration` for
// `payDecision` but `pending` for `refund`. Where the pair no longer offers the step, no request
// is read at all.
it.each<[string, AnimalStep, string | undefined]>([
  ['50-14', 'payDecision', 'arbitration'],
  ['50-14', 'refund', 'pending'],
  ['50-34', 'payRefund', 'pending'],
  ['50-34', 'decision', 'arbitration'],
  ['20-20', 'ownRefusal', 'pending'],
  // A colleague has paid, or the buying point has asked for something else.
  ['55-31', 'payRefund', undefined],
  ['51-31', 'payRefund', undefined],
  ['4-4', 'buyersRefusal', undefined],
])('in %s reads for %s what is %s', async (pair, step, by) => {
  const [status, secondStatus] = pair.split('-').map(Number)
  // The slash that ends the first key matters: without it the key would also begin the paths of
  // the receipts, and these would be answered with the order.
  answers = {
    'purchase/livestockorder/': { id: 1, status: 4, livestockOrderLivestockEntityList: [{ id: 3, status, secondStatus }] },
    purchase: { id: 9 },
  }
  const { result } = await readRequestFor([step], { orderId: 1, id: 3 }, 'cn')
  // The order's path ends in /1 and the request's in /3, so the part before /3 names the kind of
  // request that was read.
  expect([
    result?.id,
    sent
      .find((path) => path.endsWith('/3'))
      ?.split('/')
      .at(-2),
  ]).toEqual([by && 9, by])
})

// Full-width digits and a 元 at the end are accepted. A comma or another unit makes the whole text
// no amount, so '1,500' never passes as 1. Zero becomes undefined too, as a refund must be above
// 0.
it.each([
  ['12', 12],
  ['12.50', 12.5],
  ['12元', 12],
  ['１２ 元', 12],
  ['0.5', 0.5],
  ['0', undefined],
  ['-3', undefined],
  ['1,500', undefined],
  ['12kg', undefined],
  ['', undefined],
])('reads %j as the amount %s', (text, amount) => expect(refundIn(text)).toBe(amount))
