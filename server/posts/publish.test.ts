/*
 * Runs a real server and checks publishing, editing and paid translation through its HTTP answers.
 * One server serves all tests, while its world is reset and both accounts sign in anew before
 * each. The seller writes and pays, and the buyer searches and tries what only an owner may do.
 * Calls to the local routes play what happens outside the app: payments, store purchases and the
 * finished translation.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, it } from 'vitest'
import { serve, type Running } from '../serve'
import { TestClient, type Answer } from '../testClient'

/**
 * Only the fields that the tests read; answers may hold more.
 */
interface Part {
  id: number
  translationServiceStatus?: number
  payment?: { id: number; status: number }
  props?: { titleSort: number; value: string }[]
}
interface Post {
  id: number
  regions: { regionId: number }[]
  releaseInfoCn: Part
  releaseInfoMn: Part
}

let running: Running
let seller: TestClient
let buyer: TestClient
/**
 * Property ids of the sheep category by their code, filled before each test.
 */
let form: Record<string, number>

beforeAll(async () => {
  running = await serve()
})
beforeEach(async () => {
  // The reset must come first: the sign-ins and the ids in form belong to the world it leaves
  // behind.
  await local('reset')
  ;[seller, buyer] = [new TestClient(running.url), new TestClient(running.url)]
  await seller.signIn('13800000001')
  await buyer.signIn('13800000002')
  form = Object.fromEntries(category().props.map(({ code, id }) => [code, id]))
})
afterAll(() => running.close())

/**
 * Fails the test at once when a local route does not answer with 200, so a broken preparation is
 * not taken for a wrong result.
 */
async function local<T = unknown>(what: string, fields = {}): Promise<T> {
  const response = await fetch(`${running.url}/local/${what}`, { method: 'POST', body: JSON.stringify(fields) })
  expect(response.status).toBe(200)
  return (await response.json()) as T
}

/**
 * A function, not a constant: the server doesn't run yet when this line is read, and each call
 * looks into the current world.
 */
const category = () => running.local.world.categories.all.find(({ nameCn }) => nameCn === '绵羊')!
const option = (code: string) => category().props.find((property) => property.code === code)!.options[0]!.id

/** The content of one language, with changes to its values by the code of their field. */
function content(changes: Record<string, unknown> = {}) {
  // The title holds & and # to try the search with signs that mean something in a URL. Option ids
  // go out both as numbers and as text, and both must be accepted.
  const values = { title: '出售羊 & 羔 #1', trade: option('trade'), kind: String(option('kind')), breed: option('breed'), ...changes }
  const props = Object.entries(values).map(([code, value]) => ({ propertyId: form[code], value }))
  // The spaces around the number are deliberate input: publishing has to succeed with them.
  return { props, phone: ' 13800000001 ', images: [], translationStatus: 0 }
}

/**
 * Fields in given replace whole fields of the request; nothing is merged inside cnInfo or mnInfo.
 */
const create = (given = {}, client = seller) =>
  client.post<Post>('release/release', {
    categoryId: category().id,
    isRelease: 1,
    cnInfo: content(),
    mnInfo: content({ title: 'ᠬᠣᠨᠢ' }),
    regions: [152526],
    releaseType: 0,
    ...given,
  })
/**
 * A Chinese post that asks for translation, so its empty Mongolian part comes back with a waiting
 * payment.
 */
const onlyChinese = () => create({ cnInfo: { ...content(), translationStatus: 1 }, mnInfo: { translationStatus: 0 } })

/**
 * Takes the id of either part, not of the post.
 */
const load = async (partId: number) => (await seller.get<Post>(`release/release/by/releaseinfo?release_info_id=${partId}`)).result
/**
 * The default region lies inside 152526, where create publishes, so a search from a smaller place
 * must find posts of the larger one. Unencoded, & would end the keyword and # would cut off the
 * rest of the address.
 */
const found = async (keyword: string, regionId = 1525260202) => {
  const path = `search/release/search?language=0&regionId=${regionId}&keyword=${encodeURIComponent(keyword)}`
  return (await buyer.get<{ list: { id: number }[] }>(path)).result.list.map(({ id }) => id)
}

describe('publishing', () => {
  it('brings a post before others as it was written, first of all and where it may be seen', async () => {
    const { code, result } = await create()
    expect(code).toBe(0)
    expect(result.releaseInfoCn.payment).toBeUndefined()
    expect(await found('羊 & 羔 #1')).toEqual([result.id])
    // The same keyword finds nothing from a league the post was not published for.
    expect(await found('羊 & 羔 #1', 1504)).toEqual([])
    // An empty keyword lists the whole market of the region, where the new post must come before
    // the made-up ones.
    expect((await found(''))[0]).toBe(result.id)
    // This list is of parts, so its ids are those of releaseInfoCn.
    const mine = await seller.get<{ list: Part[] }>('release/releaseinfo/mine?language=0&page=1&limit=50&releaseType=0')
    expect(mine.result.list[0]!.id).toBe(result.releaseInfoCn.id)
  })

  // The changes are functions because the table is built before the server runs; content() needs
  // form and category(), which exist only once a test has begun.
  it.each([
    ['required fields', () => ({ cnInfo: content({ title: ' ' }) }), '请填写标题'],
    ['options', () => ({ cnInfo: content({ kind: 0 }) }), '类型有误'],
    ['numbers', () => ({ cnInfo: content({ price: '很多' }) }), '价格有误'],
    ['files', () => ({ cnInfo: content({ cover: 7 }) }), '封面图片有误'],
    ['the telephone', () => ({ cnInfo: { ...content(), phone: '12345' } }), '手机号格式不正确'],
    ['regions', () => ({ regions: [] }), '请选择浏览地区'],
    ['any content', () => ({ cnInfo: {}, mnInfo: {} }), '汉文或蒙文内容必须有一个是已提交状态'],
  ])('checks %s', async (_, changes, msg) => {
    expect(await create(changes())).toMatchObject({ code: 500, msg })
  })

  it('is for verified people with the right qualification', async () => {
    // The seller is verified but holds no veterinary qualification, so only that can be the reason
    // for the refusal.
    const vet = running.local.world.categories.all.find(({ nameCn }) => nameCn === '兽医')!
    expect(await create({ categoryId: vet.id })).toMatchObject({ msg: '您没有该分类的资质' })
    // The newcomer sends the very request that succeeds for the seller; only the account differs.
    const newcomer = new TestClient(running.url)
    await newcomer.signIn('13800000005')
    expect(await create({}, newcomer)).toMatchObject({ msg: '请先完成实名认证' })
  })
})

describe('a published post', () => {
  it('is changed, shelved and deleted by its owner alone', async () => {
    // Building the array already makes all four calls, and the loops below only await their
    // answers.
    const { id, releaseInfoCn } = (await create()).result
    const attempts = (client: TestClient): Promise<Answer<unknown>>[] => [
      client.put(`release/releaseinfo/${releaseInfoCn.id}`, content({ title: '改过的羊' })),
      client.put(`release/release/${id}`, { regions: [1504, '152526'] }),
      client.post(`release/release/${id}/release?status=0`),
      client.get(`release/releaseinfo/${releaseInfoCn.id}/user?isNative=1&language=0`),
    ]
    for (const attempt of attempts(buyer)) expect(await attempt).toMatchObject({ code: 500, msg: '没有权限' })
    // Deleting is kept out of attempts, since the seller's round would otherwise remove the post
    // that the next checks need.
    expect(await buyer.call('DELETE', `release/release/${id}`)).toMatchObject({ msg: '没有权限' })
    // Still found by its old title, so the refused attempts changed nothing.
    expect(await found('羊 & 羔 #1')).toEqual([id])

    for (const attempt of attempts(seller)) expect(await attempt).toMatchObject({ code: 0 })
    // The region sent as the text '152526' comes back as a number.
    expect((await load(releaseInfoCn.id)).regions.map(({ regionId }) => regionId)).toEqual([1504, 152526])
    // The seller's round also took the post off the shelf, so even its new title finds nothing
    // until the status is 1 again.
    expect(await found('改过的羊')).toEqual([])
    await seller.post(`release/release/${id}/release?status=1`)
    expect(await found('改过的羊')).toEqual([id])
    expect(await seller.call('DELETE', `release/release/${id}`)).toMatchObject({ code: 0 })
    expect(await found('改过的羊')).toEqual([])
    expect(await load(releaseInfoCn.id)).toBeUndefined()
  })

  it('shows choices in words, and gives editors their ids', async () => {
    const { releaseInfoCn } = (await create()).result
    const kindIn = async (isNative: number) => {
      const path = `release/releaseinfo/${releaseInfoCn.id}/user?isNative=${isNative}&language=0`
      const { result } = await seller.get<{ props: { propertyId: number; value: unknown }[] }>(path)
      return result.props.find(({ propertyId }) => propertyId === form.kind)!.value
    }
    expect(await kindIn(0)).toBe('羔羊')
    // With isNative=1 the editor gets the option id as text, just as content() sent it.
    expect(await kindIn(1)).toBe(String(option('kind')))
  })

  it('takes its missing language by the id of the post, which closes the waiting payment', async () => {
    const { id, releaseInfoMn } = (await onlyChinese()).result
    // A part without content still has its id, but answers with no more than its category and
    // post; toEqual allows no further fields.
    expect((await seller.get(`release/releaseinfo/${releaseInfoMn.id}/user?language=1`)).result).toEqual({
      categoryId: category().id,
      releaseId: id,
      category: { id: category().id },
    })
    const mongolian = content({ title: 'ᠬᠣᠨᠢ' })
    // The path takes the id of the post here, not of the Mongolian part. The second attempt is
    // refused because the language is then filled.
    expect(await seller.put(`release/releaseinfo/${id}`, mongolian)).toMatchObject({ code: 0 })
    expect(await seller.put(`release/releaseinfo/${id}`, mongolian)).toMatchObject({ msg: '该内容已提交' })
    const paymentId = releaseInfoMn.payment!.id
    // The payment was waiting when the post was created; writing the text by hand closed it, so no
    // order can be placed for it.
    expect(await seller.post('release/payment/prepay', { paymentId, amountType: 'alipay' })).toMatchObject({ msg: '该订单已关闭' })
  })
})

describe('a paid translation', () => {
  const prepay = (paymentId: number, amountType: string) =>
    seller.post<{ alipayData: string; wechatData: Record<string, string>; apProductId: string }>('release/payment/prepay', {
      paymentId,
      amountType,
    })

  it('is paid once, at whichever provider, and brings the missing language', async () => {
    const { releaseInfoCn, releaseInfoMn } = (await onlyChinese()).result
    const paymentId = releaseInfoMn.payment!.id
    // Status 3 means that a translation may be bought, and payment status 1 that it waits for
    // money.
    expect(releaseInfoMn).toMatchObject({ translationServiceStatus: 3, payment: { status: 1 } })
    // Applying again is about the same payment.
    const again = await seller.post<{ payment: { id: number } }>(`release/releaseinfo/${releaseInfoMn.id}/translate`)
    expect(again.result.payment.id).toBe(paymentId)

    // Both orders are placed before anything is paid, so that one payment has two open orders and
    // the second can be tried after the first succeeds.
    const { alipayData } = (await prepay(paymentId, 'alipay')).result
    const { appid, nonceStr, packageVal, partnerId, prepayId, sign, timestamp } = (await prepay(paymentId, 'wechat_pay')).result.wechatData
    // The provider compares the order under its own lower-case names, while the server answers in
    // camel case, so the fields are renamed as an app would have to.
    const wechat = { appid, noncestr: nonceStr, package: packageVal, partnerid: partnerId, prepayid: prepayId, sign, timestamp }

    // A prepared outcome holds for one payment only and then falls back to 'paid', so each ending
    // is set just before its attempt.
    await local('nextPayment', { outcome: 'cancelled' })
    expect(await local('pay', { orderInfo: alipayData })).toMatchObject({ outcome: 'cancelled' })
    await local('nextPayment', { outcome: 'failed', message: '余额不足' })
    expect(await local('pay', { orderInfo: wechat })).toEqual({ outcome: 'failed', message: '余额不足' })
    // One altered field is enough for the order not to be recognised.
    expect(await local('pay', { orderInfo: { ...wechat, sign: 'x' } })).toMatchObject({ message: '订单信息有误' })
    // After a cancelled, a failed and an unknown order, the translation is still for sale.
    expect((await load(releaseInfoCn.id)).releaseInfoMn.translationServiceStatus).toBe(3)

    expect(await local('pay', { orderInfo: wechat })).toMatchObject({ outcome: 'paid' })
    // The Alipay order itself is untouched, but its payment was settled through WeChat Pay, and it
    // must not take money twice.
    expect(await local('pay', { orderInfo: alipayData })).toMatchObject({ outcome: 'failed', message: '订单已关闭' })
    expect(await prepay(paymentId, 'alipay')).toMatchObject({ code: 500, msg: '该订单已支付' })
    expect((await load(releaseInfoCn.id)).releaseInfoMn.translationServiceStatus).toBe(2)

    // Names the Chinese part, the source, although the text arrives in the Mongolian one.
    await local('translated', { releaseInfoId: releaseInfoCn.id, title: 'ᠬᠣᠨᠢ ᠬᠤᠳᠠᠯᠳᠤᠨ᠎ᠠ' })
    const post = await load(releaseInfoCn.id)
    // The new part has content but no open service, hence no status. The Chinese part has had its
    // service open since the payment was settled, hence 1.
    expect(post.releaseInfoMn.translationServiceStatus).toBeUndefined()
    expect(post.releaseInfoMn.props!.find(({ titleSort }) => titleSort === 1)!.value).toBe('ᠬᠣᠨᠢ ᠬᠤᠳᠠᠯᠳᠤᠨ᠎ᠠ')
    expect(post.releaseInfoCn.translationServiceStatus).toBe(1)
  })

  it('takes a store receipt whose answer was lost, again and for one payment only', async () => {
    // Two posts with a waiting payment each, so that the receipt for the first can be tried on the
    // second.
    const [first, second] = [(await onlyChinese()).result.releaseInfoMn, (await onlyChinese()).result.releaseInfoMn]
    const browser = 'his'
    const { apProductId: productId } = (await prepay(first.payment!.id, 'apple_pay')).result
    await local('nextPayment', { outcome: 'unanswered' })
    // The purchase is recorded in the store, yet the answer carries no transaction, as when the
    // app never hears of it.
    expect(await local('storeBuy', { productId, browser })).toEqual({ outcome: 'unanswered', message: '未收到支付结果' })

    // The unfinished list is the only way left to the receipt.
    const [bought] = await local<{ id: string; receipt: string }[]>('storeUnfinished', { browser })
    const verify = (part: Part, receiptData = bought!.receipt) =>
      seller.post('release/payment/iap/verify', { paymentId: part.payment!.id, receiptData })
    expect(await verify(first, 'made up')).toMatchObject({ code: 500 })
    expect(await verify(first)).toMatchObject({ code: 0 })
    // Sending the receipt again for the same payment succeeds, so an app that missed the first
    // answer can simply repeat it.
    expect(await verify(first)).toMatchObject({ code: 0 })
    // The receipt is genuine but already used for the first payment.
    expect(await verify(second)).toMatchObject({ code: 500 })
    await local('storeFinish', { id: bought!.id })
    // Without a browser the list covers all of them, so nothing is left unfinished anywhere.
    expect(await local('storeUnfinished', {})).toEqual([])
    // The refused receipt left the second payment unsettled, and its translation can still be
    // bought.
    expect((await load(second.id)).releaseInfoMn.translationServiceStatus).toBe(3)
  })
})
