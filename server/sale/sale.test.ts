/*
 * Tests selling and buying from outside, through the requests that the app makes, as the owner of
 * a pasture. One half puts animals on sale and takes them off again, the other supplies animals to
 * a post of a buying point and cancels the order. Most checks read a number first, act, and
 * compare with that number, so they don't depend on how many animals the world starts with. Where
 * another party has to act, such as a buyer, the tests set the state through the server's
 * `/local/` paths.
 */
import { beforeEach, expect, test } from 'vitest'
import { testServers, type TestClient } from '../testClient'

const servers = testServers()
let owner: TestClient
// `void` keeps the client out of the hook's result, since Vitest runs a function that a hook
// returns as its cleanup.
beforeEach(async () => void (owner = await servers.as('13800000001')))

interface Sale {
  id: number
  livestockSoldType: number
  qty: number
}
interface Animal {
  id: number
  code: string
  status: number
  weight?: number
}
/**
 * The list is one page, while totalCount is the number that the filter tests compare.
 */
interface Found {
  totalCount: number
  list: Record<string, number>[]
}

/**
 * A pasture without a sale of that species gives undefined here, and the test then fails where it
 * reads the sale.
 */
const saleOf = async (ranchId: number, species: number) =>
  (await owner.get<Sale[]>(`purchase/sale/ranch?ranchId=${ranchId}`)).result.find(({ livestockSoldType }) => livestockSoldType === species)!
/**
 * The query is joined on as it is, so it has to begin with `&`.
 */
const onSale = async ({ id }: Sale, query = '') =>
  (await owner.get<Found>(`search/salelivestock?saleId=${id}&page=1&limit=20${query}`)).result
/**
 * Animals without a weight are left out, because putting one on sale multiplies the price a kg by
 * its weight.
 */
const inStock = async () =>
  (await owner.get<{ list: Animal[] }>('livestock/livestock/noton?ranchId=1&livestockTypeId=2&limit=999')).result.list.filter(
    ({ weight }) => weight,
  )

test('animals that are put on sale count there, and come back into the stock', async () => {
  const [before, stock] = [await saleOf(1, 2), await inStock()]
  const livestockIdList = stock.slice(0, 2).map(({ id }) => id)
  // Price and day are sent as text, the day with slashes. They have to come back as the number
  // 20.05 and as midnight UTC.
  const sale = { ranchId: 1, livestockSoldType: 2, livestockIdList, unitPrice: '20.05', unitDeposit: 100, columnTime: '2030/05/01' }
  // Both refusals come before the good request with the same animals. Had the first one put them
  // on sale after all, the good one would fail.
  expect(await owner.post('purchase/salelivestock', { ...sale, unitPrice: '0.00' })).toMatchObject({ code: 500 })
  expect(await owner.post('purchase/salelivestock', { ...sale, livestockIdList: [] })).toMatchObject({ code: 500, msg: '请选择牲畜' })
  expect(await owner.post('purchase/salelivestock', sale)).toMatchObject({ code: 0 })
  // Animals that are on sale already can't be put there again, and the count below rises by 2, not
  // by 4.
  expect(await owner.post('purchase/salelivestock', sale)).toMatchObject({ code: 500 })

  expect((await saleOf(1, 2)).qty).toBe(before.qty + 2)
  const [first] = (await onSale(before)).list
  expect(first).toMatchObject({
    child_livestock_id: livestockIdList[0],
    child_unit_price: 20.05,
    child_column_time: '2030-05-01T00:00:00.000Z',
  })
  expect((await inStock()).length).toBe(stock.length - 2)

  // Taking the two animals off has to bring both counts back to where they began.
  expect(await owner.post('purchase/salelivestock/off/sale', { livestockIdList })).toMatchObject({ code: 0 })
  expect([(await saleOf(1, 2)).qty, (await inStock()).length]).toEqual([before.qty, stock.length])
})

test('an animal that was ordered meanwhile stays with its order, and so do the others that were to come off sale', async () => {
  const sale = await saleOf(1, 2)
  const livestockIdList = (await onSale(sale)).list.slice(0, 2).map((one) => one.child_livestock_id!)
  // Stands in for a buyer: the first animal gets state 1 without an order being made. A sale
  // counts the animals in state 4, so this one drops out.
  await fetch(`${servers.url()}/local/animalState`, { method: 'POST', body: JSON.stringify({ id: livestockIdList[0], status: 1 }) })
  expect(await owner.post('purchase/salelivestock/off/sale', { livestockIdList })).toMatchObject({ code: 500 })
  // With 10 on sale before, 9 is right: the ordered animal has left and the other one stayed. 8
  // would mean that the refused request had still taken the other one off.
  expect((await saleOf(1, 2)).qty).toBe(sale.qty - 1)
})

test('1,500 animals are on sale, and each filter narrows them', async () => {
  const sale = await saleOf(2, 3)
  expect(sale.qty).toBeGreaterThanOrEqual(1500)
  // A filter that the server ignores would find the whole sale, and a broken one might find
  // nothing; both fail below. Two of the queries leave one bound empty and still have to find some
  // animals.
  for (const query of [
    '&sexId=201',
    '&isPut=0',
    '&isPut=1',
    '&minWeight=20&maxWeight=40',
    '&minDataRate=&maxDataRate=1',
    '&minBirthday=2024-01-01&maxBirthday=',
    '&keyword=9',
  ]) {
    // The query is given as the message, so a failure tells which filter it was.
    const { totalCount } = await onSale(sale, query)
    expect(totalCount, query).toBeGreaterThan(0)
    expect(totalCount, query).toBeLessThan(sale.qty)
  }
})

test('every filter finds some of the 60 purchase posts', async () => {
  const search = async (query: string) => (await owner.get<Found>(`purchase/purchase/?isPut=1&page=1&limit=100&${query}`)).result.totalCount
  expect(await search('')).toBe(60)
  // The posts are made with a time at most some weeks before now, so none falls into 2020.
  expect(await search('createTimeLower=2020-01-01&createTimeTop=2020-01-02')).toBe(0)
  const choices = ['title=羊', 'livestockTypeId=5', 'livestockVarietyId=21', 'sexId=202']
  const ranges = [
    'qtyLower=1&qtyTop=100',
    'remainingQtyTop=20',
    'unitPriceLower=32.5',
    'unitDepositTop=100',
    'ageLower=2',
    'dataCountLower=2',
  ]
  for (const query of [...choices, ...ranges]) {
    const count = await search(query)
    // Both conditions are compared at once, so a failure shows whether the search found too few or
    // too many.
    expect([count > 0, count < 60], query).toEqual([true, true])
  }
})

test('animals supplied to a post become an order, and the post lacks them until the order is cancelled', async () => {
  const posts = (
    await owner.get<{ list: Record<'id' | 'livestockTypeId' | 'livestockVarietyId' | 'remainingQty', number>[] }>(
      'purchase/purchase/?isPut=1&page=1&limit=60',
    )
  ).result.list
  // The stock is of species 2, so the post has to ask for that one, with a variety that the
  // animals meet; 0 takes any. More than 5 lacking leaves room for three animals.
  const post = posts.find(
    (one) => one.livestockTypeId === 2 && one.livestockVarietyId !== 22 && !(one.livestockVarietyId > 21) && one.remainingQty > 5,
  )!
  const lack = async () => (await owner.get<{ remainingQty: number }>(`purchase/purchase/${post.id}`)).result.remainingQty
  const livestockIdList = (await inStock()).slice(0, 3).map(({ id }) => id)
  const supply = { purchaseId: post.id, ranchId: 1, livestockIdList }
  expect(await owner.post('purchase/livestockorder/purchase', supply)).toMatchObject({ code: 0 })
  // The same animals can't be supplied twice. A post that lacked 12 therefore lacks 9 afterwards,
  // not 6.
  expect(await owner.post('purchase/livestockorder/purchase', supply)).toMatchObject({ code: 500 })
  expect(await lack()).toBe(post.remainingQty - 3)

  // One order is asked for, and it has to be the one just made, so the list must begin with the
  // newest.
  const { result: orders } = await owner.get<{ list: { id: number }[] }>('purchase/livestockorder/ranch/all?ranchId=1&page=1&limit=1')
  const order = (
    await owner.get<{ orderType: number; livestockOrderLivestockEntityList: { livestockId: number }[] }>(
      `purchase/livestockorder/${orders.list[0]!.id}`,
    )
  ).result
  expect([order.orderType, order.livestockOrderLivestockEntityList.map(({ livestockId }) => livestockId)]).toEqual([1, livestockIdList])
  // Cancelling gives the post its lack back and returns the animals to the stock, which is why the
  // same supply can be sent again below.
  expect(await owner.put(`purchase/livestockordercancel/ranch/cancel/${orders.list[0]!.id}`)).toMatchObject({ code: 0 })
  expect(await lack()).toBe(post.remainingQty)
  expect((await inStock()).filter(({ id }) => livestockIdList.includes(id))).toHaveLength(3)

  await owner.post('purchase/livestockorder/purchase', supply)
  // The id is worked out from the first order: if that was 7, the second is 8 and the animal 8 *
  // 1000 + 1 = 8001. No other order may come between them. Afterwards one of the three animals no
  // longer counts as supplied, so the lack is down by 2.
  await fetch(`${servers.url()}/local/orderAnimalState`, {
    method: 'POST',
    body: JSON.stringify({ animalId: (orders.list[0]!.id + 1) * 1000 + 1, pair: '55-21' }),
  })
  expect(await lack()).toBe(post.remainingQty - 2)
})

test('a favourite is marked once and belongs to who marked it', async () => {
  const favourites = async () =>
    (await owner.get<{ list: { id: number; userSonggeId: number }[] }>('songge/songge/usersongge/user/?limit=999')).result.list
  // Marking the same buying point a second time must not add a second favourite.
  for (const songgeId of [22, 22]) await owner.post('songge/usersongge/', { songgeId })
  const [{ id, userSonggeId }, ...others] = (await favourites()) as [{ id: number; userSonggeId: number }]
  expect([id, others]).toEqual([22, []])
  const stranger = await servers.as('13800000002')
  // The answer to the stranger isn't looked at; what counts is that the owner's favourite is still
  // there.
  await stranger.call('DELETE', `songge/usersongge/${userSonggeId}`)
  expect(await favourites()).toHaveLength(1)
  await owner.call('DELETE', `songge/usersongge/${userSonggeId}`)
  expect(await favourites()).toEqual([])
})
