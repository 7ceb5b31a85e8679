/*
 * Tests orders through the running server, with the pasture's owner as a signed-in client and
 * everyone else played by the local triggers. A test usually makes or jumps to an order, lets both
 * sides act in turn and then reads the order, the pair of an animal or its status in the registry.
 * Calls of the owner return a code that a test has to look at, while a failing trigger throws at
 * once. A table of roads drives the longer disputes step by step through act.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { day } from '../common/time'
import { testServers, type TestClient } from '../testClient'
import type { Pair } from './states'
import { animalSteps } from './steps'

const servers = testServers()
let owner: TestClient
// One test sets the time zone, which must not leak into the next. The void keeps the hook from
// returning anything, as vitest takes a returned function for a cleanup.
afterEach(() => void vi.unstubAllEnvs())
beforeEach(async () => void (owner = await servers.as('13800000001')))

/**
 * An animal as it stands in an order. Its id is that of the place in the order, while livestockId
 * is its id in the registry.
 */
interface Place {
  id: number
  livestockId: number
  unitPrice: number
  unitDeposit: number
  status: number
  secondStatus: number
}
interface Order {
  id: number
  status: number
  totalPrice: number
  totalDeposit: number
  livestockOrderLivestockEntityList: Place[]
}
/**
 * The answer of a trigger can be passed on as the fields of the next one, so that both are about
 * the same animal.
 */
interface Moved {
  orderId: number
  animalId: number
  receiptId: number
}

/** What somebody else does */
async function other(name: string, fields: object = {}): Promise<Moved> {
  const response = await fetch(`${servers.url()}/local/${name}`, { method: 'POST', body: JSON.stringify(fields) })
  const answer = (await response.json()) as Moved & { msg?: string }
  // Throwing here names the trigger that failed, instead of letting a later expectation fail for
  // no visible reason.
  if (!response.ok) throw new Error(`${name}: ${answer.msg}`)
  return answer
}
const order = async (id: number) => (await owner.get<Order>(`purchase/livestockorder/${id}`)).result
/**
 * The pair is read from the order each time, so it shows what the server holds now and not what
 * the trigger answered.
 */
const pairOf = async ({ orderId, animalId }: Moved) => {
  const place = (await order(orderId)).livestockOrderLivestockEntityList.find(({ id }) => id === animalId)!
  return `${place.status}-${place.secondStatus}`
}
/**
 * The tests below find 0 for an animal that is free again, 1 for one bound in an order, 2 for a
 * sold one and 3 for a lost one.
 */
const registryOf = async (id: number) => (await owner.get<{ status: number }>(`livestock/livestock/${id}`)).result.status
const receipts = 'purchase/livestockorderreceiptlivestockorderreceipt'
/**
 * The receipt that is open for an animal changes from step to step, so it is asked for anew
 * whenever its id is needed.
 */
const pendingOf = async ({ animalId }: Moved) =>
  (await owner.get<{ id: number; amount: number; isArbitration: number }>(`${receipts}/pending/${animalId}`)).result

test('an order is made, confirmed, paid, collected and done', async () => {
  const { orderId } = await other('buyerOrders', { count: 2 })
  await other('buyerAnswers', { orderId })
  const { livestockOrderLivestockEntityList: animals } = await order(orderId)
  // All ids with status 0 accept the whole order, so that it does not take the way of a partial
  // answer.
  await owner.put(`purchase/livestockordercancel/ranch/${orderId}`, { childIds: animals.map(({ id }) => id), status: 0 })
  await other('buyerAnswers', { orderId })
  expect((await order(orderId)).status).toBe(4)

  const { receiptId } = await other('buyerCollects', { orderId })
  // A weight of zero is refused, and the same request with a real weight then goes through.
  expect(
    await owner.put('purchase/livestockorderreceiptlivestock/batch', animals.map(({ id }) => ({ id, weight: '0' })) as object),
  ).toMatchObject({ code: 500 })
  await owner.put('purchase/livestockorderreceiptlivestock/batch', animals.map(({ id }) => ({ id, weight: '50.5' })) as object)
  await owner.put(`${receipts}/apply/entry/y/${receiptId}`)
  await other('buyerPays', { orderId })
  // The pasture says first that the money has not arrived. The buyer has to pay again before the
  // receipt can be closed.
  await owner.put(`${receipts}/offline/balance/n/${receiptId}`)
  await other('buyerPays', { orderId })
  // A wrong password must leave the receipt open, or the next call would have nothing to confirm.
  expect(await owner.put(`${receipts}/offline/balance/y/${receiptId}`, { password: 'wrong' })).toMatchObject({ code: 500 })
  await owner.put(`${receipts}/offline/balance/y/${receiptId}`, { password: 'lanxi123' })
  const done = await order(orderId)
  // The price is per unit of weight, so an animal at 20 that weighs 50.5 adds 1010. The sum is
  // rounded to two decimals only at the end.
  expect([done.status, done.totalPrice]).toEqual([
    7,
    Math.round(animals.reduce((sum, { unitPrice }) => sum + unitPrice * 50.5, 0) * 100) / 100,
  ])
  expect(await registryOf(animals[0]!.livestockId)).toBe(2)
})

test('an order shrinks to what both want, and gives the rest back', async () => {
  const { orderId } = await other('buyerOrders', { count: 3 })
  await other('buyerAnswers', { orderId })
  const [first, second, third] = (await order(orderId)).livestockOrderLivestockEntityList as [Place, Place, Place]
  // Status 1 refuses the one animal and 0 accepts it.
  const answer = (place: Place, status: number) =>
    owner.put(`purchase/livestockordercancel/ranch/${orderId}`, { childIds: [place.id], status })
  await answer(first, 1)
  // Refusing one of three leaves the order in state 2, and the animal is free at once.
  expect([(await order(orderId)).status, await registryOf(first.livestockId)]).toEqual([2, 0])
  // This is what a page that was loaded before the refusal would send. Three ids meet only two
  // animals, so the whole answer is refused and the order stays as it was.
  const all = { childIds: [first, second, third].map(({ id }) => id), status: 0 }
  expect([(await owner.put(`purchase/livestockordercancel/ranch/${orderId}`, all)).code, (await order(orderId)).status]).toEqual([500, 2])
  await answer(second, 0)
  // One of the two animals left is accepted, so the order goes to the buyer as a part.
  expect((await order(orderId)).status).toBe(8)
  await other('buyerAnswers', { orderId })
  const left = await order(orderId)
  expect([left.status, left.livestockOrderLivestockEntityList.map(({ id }) => id)]).toEqual([3, [second.id]])
  // The kept animal is still bound to the order, while the one that was not accepted is free again
  // without a refusal of its own.
  expect([await registryOf(second.livestockId), await registryOf(third.livestockId)]).toEqual([1, 0])
})

test('a cancelled order gives back what is neither lost nor delivered', async () => {
  const { orderId } = await other('orderState', { status: 4 })
  // Two animals are needed here, and makeOrders gives at least that many to the orders of pasture
  // 2.
  const [lost, kept] = (await order(orderId)).livestockOrderLivestockEntityList as [Place, Place]
  // The loss is reported in the registry and not in the order, yet the pair in the order has to
  // follow. The receiptId of 0 below is only there for the type, as pairOf does not read it.
  await owner.put(`livestock/livestock/livestockloss/${lost.livestockId}`)
  expect(await pairOf({ orderId, animalId: lost.id, receiptId: 0 })).toBe('10-10')
  await other('buyerCancels', { orderId })
  // The pasture answers the cancellation by an id of its own, which has to be fetched through the
  // order.
  const { id } = (await owner.get<{ id: number }>(`purchase/livestockordercancel/${orderId}`)).result
  await owner.put(`purchase/livestockordercancel/operation/ranch/${id}`, { status: 1 })
  // The lost animal stays lost at 3 when the order ends, and only the other one becomes free.
  expect([(await order(orderId)).status, await registryOf(lost.livestockId), await registryOf(kept.livestockId)]).toEqual([0, 3, 0])
})

test('a collection waits while its order is being cancelled, and goes on when it is kept', async () => {
  const { orderId } = await other('orderState', { status: 4 })
  const { receiptId } = await other('buyerCollects', { orderId })
  const [{ id }] = (await order(orderId)).livestockOrderLivestockEntityList as [Place]
  // Both helpers return only the code, so that the same two requests can be compared before and
  // after the cancelling is turned down.
  const weigh = async () => (await owner.put('purchase/livestockorderreceiptlivestock/batch', [{ id, weight: 50 }] as object)).code
  const agree = async () => (await owner.put(`${receipts}/apply/entry/y/${receiptId}`)).code
  await owner.post('purchase/livestockordercancel/apply/ranch', { orderId })
  // The awaits in an array run from left to right, so the animal is weighed before the collection
  // is agreed to.
  expect([await weigh(), await agree()]).toEqual([500, 500])
  // The buyer's no turns the cancelling down, and the receipt from before it is still the one in
  // use.
  await other('buyerAnswers', { orderId, no: true })
  expect([await weigh(), await agree()]).toEqual([0, 0])
})

test('an order is not cancelled while money is on its way', async () => {
  const moved = await other('orderAnimalState', { pair: '61-61' })
  const cancel = async () => (await owner.post('purchase/livestockordercancel/apply/ranch', { orderId: moved.orderId })).code
  // Reading the pair after the refused request shows that the attempt changed nothing.
  expect([await cancel(), await pairOf(moved)]).toEqual([500, '61-61'])
  // Once the pasture says that the money did not arrive, nothing is on its way any more and the
  // order can be cancelled.
  await owner.put(`${receipts}/offline/balance/n/${(await pendingOf(moved)).id}`)
  expect(await cancel()).toBe(0)
})

test('each state of an order, and of an animal in it, has words of its own', async () => {
  const { result } = await owner.get<{ status: number; secondStatus: number; message: string }[]>('purchase/livestockorder/status/list/')
  const pairs = result.map(({ status, secondStatus }) => `${status}-${secondStatus}`)
  // The set drops repeats, so equal sizes mean that no pair is listed twice.
  expect(new Set(pairs).size).toBe(pairs.length)
})

test('terms get only worse for the pasture, and only while it has to confirm them', async () => {
  const { orderId } = await other('orderState', { status: 2 })
  const [{ id }] = (await order(orderId)).livestockOrderLivestockEntityList as [Place]
  // Deposit and date are the same in each call, so the price alone decides whether a change is
  // accepted.
  const change = (unitPrice: number) =>
    owner.put(`purchase/livestockorderlivestock/update/${id}`, { unitPrice, unitDeposit: 0, columnTime: '2026-01-01' })
  // A price of 100 is above the agreed one and is refused, while 20.05 is below it and passes.
  expect([(await change(100)).code, (await change(20.05)).code]).toEqual([500, 0])
  // The negative seconds put the deadline into the past, so the order is found cancelled without
  // any wait.
  await other('orderDeadline', { orderId, seconds: -1 })
  // A price of 1 would be low enough, so this refusal comes from the state of the order.
  expect([(await order(orderId)).status, (await change(1)).code]).toEqual([0, 500])
})

const write = { description: '请仲裁' }
/** What the pasture and the others do with one animal, and the pair that each of it leads to. */
const roads: [name: string, start: Pair, ...[does: string, leadsTo: string][]][] = [
  [
    'a refusal to deliver that is accepted and paid',
    '20-20',
    ['buyer yes', '50-21'],
    ['cash', '51-21'],
    ['buyer no', '52-21'],
    ['pay', '55-21'],
  ],
  [
    'one that is not accepted, and decided',
    '20-20',
    ['buyer no', '4-22'],
    ['ask efuse/sell', '53-22'],
    ['service', '50-25'],
    ['cash', '51-25'],
    ['buyer no', '50-25'],
    ['put efuse/sell/cancel', '4-4'],
  ],
  [
    'a lost animal',
    '10-10',
    ['refund', '50-11'],
    ['put unable/sell', '10-12'],
    ['refund', '50-11'],
    ['cash', '51-11'],
    ['buyer yes', '55-11'],
  ],
  [
    'a lost animal whose refund is decided',
    '10-12',
    ['buyerAsks', '53-12'],
    ['service', '50-14'],
    ['decision unable/sell', '53-14'],
    ['service', '50-14'],
    ['payDecision', '55-14'],
  ],
  [
    'a refused collection with a refund',
    '30-30',
    ['put efuse/entry/y', '50-31'],
    ['put entry/cancel/refund', '30-30'],
    ['put efuse/entry/y', '50-31'],
    ['cash', '51-31'],
    ['buyer no', '52-31'],
    ['ask ranch/refund', '53-31'],
    ['service', '50-34'],
    ['decision efuse/entry', '53-34'],
    ['service', '50-34'],
    ['pay', '55-34'],
  ],
  ['a refused collection that the pasture does not accept', '30-30', ['put efuse/entry/n', '4-4']],
  [
    'a collection that customer service decides',
    '40-40',
    ['put apply/entry/n', '4-44'],
    ['buyerAsks', '53-44'],
    ['service', '44-44'],
    ['answer n', '53-44'],
    ['service', '44-44'],
    ['answer y', '60-60'],
  ],
]

/**
 * Carries out one step of a road. The first word says who acts or which kind of request is sent,
 * and the rest is the part of the path that differs. With "put entry/cancel/refund" the owner puts
 * to that path under receipts, followed by the id of the pending receipt.
 */
async function act(moved: Moved, does: string) {
  const [who = '', path = ''] = does.split(' ')
  // An animal may have nothing open, as at the start of the road from 10-10, and then both values
  // are undefined.
  const { id, isArbitration } = (await pendingOf(moved)) ?? {}
  // This is a function and not a value, so that the decision is only asked for in the steps that
  // need it.
  const decision = async () => (await owner.get<{ id: number; isArbitration: number }>(`${receipts}/arbitration/${moved.animalId}`)).result
  // The entries are functions, so building the table sends nothing and only the chosen one runs.
  const doing: Record<string, () => Promise<unknown>> = {
    buyer: () => other('buyerAnswersAnimal', { ...moved, no: path === 'no' }),
    refund: () => other('buyerOffersRefund', moved),
    buyerAsks: () => other('buyerAsksService', moved),
    service: () => other('serviceDecides', moved),
    pay: () => owner.post('purchase/alipay/refund', { receiptId: id }),
    payDecision: async () => owner.post('purchase/alipay/refund', { receiptId: (await decision()).id }),
    cash: () => owner.put(`${receipts}/offline/refund/${id}`),
    put: () => owner.put(`${receipts}/${path}/${id}`),
    ask: () => owner.post(`purchase/arbitrationapply/${path}/`, { receiptId: id, ...write }),
    // The path ends with the number in isArbitration and not with the id of the receipt.
    decision: async () => owner.put(`purchase/arbitrationapply/${path}/user/n/${(await decision()).isArbitration}`),
    answer: () => owner.put(`purchase/arbitrationapply/apply/entry/user/${path}/${isArbitration}`),
  }
  // The code of the answer is not looked at here. A refused request shows in the pair that the
  // test reads next, and a word that is not in the table throws.
  await doing[who]!()
}

test.each(roads)('%s', async (_name, start, ...steps) => {
  const moved = await other('orderAnimalState', { pair: start })
  // The start is checked as well, so that a wrong jump is not taken for a wrong first step.
  expect(await pairOf(moved)).toBe(start)
  for (const [does, leadsTo] of steps) {
    await act(moved, does)
    // The step is passed as the message, because a pair such as 50-34 can occur twice on a road
    // and would not tell where it failed.
    expect(await pairOf(moved), does).toBe(leadsTo)
  }
})

test('any pair can be set, and reads its receipt', async () => {
  // The pairs come from the table of steps itself, so a new step is covered without a change here.
  const pairs = new Set(Object.values(animalSteps).flatMap(({ leads }) => Object.values(leads) as Pair[]))
  const { orderId } = await other('orderState', { orderId: 59, status: 4 })
  // The sixth animal is used, so the order must have at least six. The first four may stand at
  // other pairs when makeOrders is done.
  const { id: animalId } = (await order(orderId)).livestockOrderLivestockEntityList[5]!
  // One animal goes through all pairs in turn, which also tests that a jump clears what the jump
  // before it left open.
  for (const pair of pairs) {
    const moved = await other('orderAnimalState', { animalId, pair })
    expect(await pairOf(moved)).toBe(pair)
    // These two are the starts of all roads. They are reached without a step and so have no
    // receipt, while at the other pairs one must be pending.
    if (pair !== '4-4' && pair !== '10-10') expect((await pendingOf(moved)).id, pair).toBeGreaterThan(0)
  }
})

test('a payment whose answer was lost is made once', async () => {
  const moved = await other('orderAnimalState', { pair: '50-21' })
  const { id: receiptId } = await pendingOf(moved)
  const pay = () => owner.post('purchase/alipay/refund', { receiptId })
  // The second request is the repeat of a client that never got its answer. It has to succeed as
  // well, or that client would believe the payment failed.
  expect([(await pay()).code, (await pay()).code]).toEqual([0, 0])
  // Reporting the same refund as paid in cash is answered without an error too, but must not move
  // the animal. From 50-21 it would have led to 51-21, so 55-21 shows that the first payment
  // stands.
  expect((await owner.put(`${receipts}/offline/refund/${receiptId}`)).code).toBe(0)
  expect(await pairOf(moved)).toBe('55-21')
})

test('a finished order counts and sums up what was sold, and not what was refused or lost', async () => {
  const { orderId } = await other('buyerOrders', { count: 3 })
  // The order has to await delivery before its animals are moved. Otherwise the first jump would
  // settle it and put all of them back to 4-4.
  await other('orderState', { orderId, status: 4 })
  const [sold, refused, lost] = (await order(orderId)).livestockOrderLivestockEntityList as [Place, Place, Place]
  await other('orderAnimalState', { animalId: refused.id, pair: '55-21' })
  await other('orderAnimalState', { animalId: lost.id, pair: '55-11' })
  // The sold animal goes last, so that the other two are settled already and this step finishes
  // the order.
  await other('orderAnimalState', { animalId: sold.id, pair: '70-70' })
  const done = await order(orderId)
  const { weight } = (await owner.get<{ weight: number }>(`livestock/livestock/${sold.livestockId}`)).result
  // Only the sold animal counts for the deposit, and it is also the one on the cover.
  expect(done).toMatchObject({ status: 7, totalDeposit: sold.unitDeposit, coverLivestockId: sold.livestockId })
  // The server's total is rounded, so the comparison allows a difference below 0.05.
  expect(done.totalPrice).toBeCloseTo(sold.unitPrice * weight, 1)
  // The refused and the lost animal stay listed in the order, though they are not counted.
  expect(done.livestockOrderLivestockEntityList).toHaveLength(3)
  // With both limits at 1 the order is found only if its number of animals leaves out the two that
  // were not sold.
  const { list } = (await owner.get<{ list: object[] }>('search/livestockorder/ranch/all?ranchId=1&orderStatus=7&minQty=1&maxQty=1')).result
  expect(list[0]).toMatchObject({ id: orderId, total_price: done.totalPrice, children: [{ child_livestock_id: sold.livestockId }] })
})

test('an order of an early Chinese morning is of that day', async () => {
  // At 23:00 UTC it is already 07:00 of the next day in Shanghai, so the two zones disagree about
  // the date of this order.
  vi.stubEnv('TZ', 'Asia/Shanghai')
  const { orders } = servers.world()
  // The order is added to the world directly, because no trigger here takes a time of creation. It
  // needs no animals, as a search without animal filters finds it all the same.
  const { number } = orders.add({ ranchId: 1, songgeId: 19, orderType: 0 }, [], Date.parse('2020-04-30T23:00Z'))
  // The same day as minimum and maximum has to cover that whole day.
  const found = async (day: string) =>
    (await owner.get<{ totalCount: number }>(`search/livestockorder/ranch/all?ranchId=1&minCreateTime=${day}&maxCreateTime=${day}`)).result
      .totalCount
  // The number of the order carries the date as well, so it has to agree with the search about
  // which day it was.
  expect([number.slice(0, 10), await found('2020-05-01'), await found('2020-04-30')]).toEqual(['LX20200501', 1, 0])
})

test('strangers neither read nor move an order', async () => {
  const { orderId } = await other('orderState', { status: 1 })
  // This account has no rights in the pasture of the order.
  const stranger = await servers.as('13800000004')
  expect((await stranger.get(`purchase/livestockorder/${orderId}`)).code).toBe(500)
  expect((await stranger.put(`purchase/livestockordercancel/ranch/cancel/${orderId}`)).code).toBe(500)
  // The owner reads the order once more to see that the refused withdrawal left it in state 1.
  expect((await order(orderId)).status).toBe(1)
})

test('60 orders are there in all states, and each filter finds some of them', async () => {
  // The limit of 20 cuts the page and not totalCount, so the count covers all pages.
  const count = async (ranchId: number, query = '') =>
    (await owner.get<{ totalCount: number }>(`search/livestockorder/ranch/all?ranchId=${ranchId}&page=1&limit=20${query}`)).result
      .totalCount
  // The sum is exact, so it holds only in a world to which no order has been added since
  // makeOrders.
  expect((await count(1)) + (await count(2))).toBe(60)
  // The states run from 0 to 9, and 0 must work as a filter of its own and not as no filter.
  const states = Array.from({ length: 10 }, (_, status) => `&orderStatus=${status}`)
  const daysAgo = (days: number) => new Date(Date.now() - days * day).toISOString().slice(0, 10)
  // An empty limit, as in maxQty=, leaves that side open. The days are counted back from now
  // because makeOrders dates its orders the same way.
  const others = [
    '&orderType=0',
    '&keyword=锡林浩特',
    '&livestockTypeId=2',
    '&sexId=201',
    '&minQty=300&maxQty=',
    '&minWeight=&maxWeight=40',
    `&minCreateTime=${daysAgo(90)}&maxCreateTime=${daysAgo(30)}`,
    `&minBirthday=${daysAgo(900)}&maxBirthday=`,
  ]
  // Pasture 2 has two thirds of the orders and the one with 300 animals, so each filter can find
  // something there.
  const all = await count(2)
  for (const query of [...states, ...others]) {
    const found = await count(2, query)
    // Finding at least one shows that a filter is not too strict. The query is the message, so
    // that a failure names it.
    expect([found > 0, found <= all], query).toEqual([true, true])
  }
  // The largest order has 300 animals, so a minimum of 301 has to find nothing.
  expect(await count(2, '&minQty=301&maxQty=')).toBe(0)
})
