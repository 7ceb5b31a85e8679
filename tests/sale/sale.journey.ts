/*
 * Follows animals from the herd to a sale, to a purchase order or into a talk with a buying point.
 * In these tests an animal with status 0 is free, 4 is on sale and 1 is taken by an order. The
 * animals found in the registry are the world's own objects: a test sets their status to play a
 * competing buyer, and reads it later to see what the server has done. `weighToSell` brings two of
 * the tests to the same starting point, the sale page of a sheep that has just been weighed.
 */
import type { Page } from '@playwright/test'
import type { Animal } from '../../server/livestock/registry'
import type { Running } from '../../server/serve'
import type { World } from '../../server/world'
import { expect, local, pause, press, sayYes, test, top, type Visiting } from '../journey'

async function pickDay(page: Page) {
  await press(page, '请选择')
  // `nth(1)` is the second cell that reads 28, so the calendar must show at least two of them.
  await top(page).getByText('28', { exact: true }).nth(1).click()
  await press(page, '确认')
}

/**
 * Sheep are the animals with type id 2, whatever their status. Callers filter further for what
 * they need.
 */
const sheepOf = ({ registry }: World) => Array.from(registry.of(1).animals.values()).filter(({ livestockTypeId }) => livestockTypeId === 2)

test('the sheep that a herdsman picks go on sale at his price, and come off again but for the one that was ordered', async ({
  visit,
  world,
}) => {
  const { registry, offers } = world.local.world
  const herd = Array.from(registry.of(1).herds.values()).find(({ groupName }) => groupName === '大羊群')!
  // Only free animals with a weight can be picked, so the length of this list is also the number
  // that the page must count as selected.
  const flock = Array.from(herd.rows.keys(), (id) => registry.animal(id)!).filter(({ status, weight }) => status === 0 && weight)
  // Other sheep may be on sale already. The final count is therefore measured against this number.
  const before = sheepOf(world.local.world).filter(({ status }) => status === 4).length
  const page = await visit('/pages/index/index?userType=pasture', { as: '13800000001', pasture: 1 })
  await page.getByRole('tab', { name: '出售' }).click()
  await press(page, '绵羊')
  await top(page).getByRole('button', { name: '快捷功能' }).click()
  await pause(page)
  await press(page, '添加出售')
  await top(page).getByText('请选择').first().click()
  await pause(page)
  // One click on the herd's box takes all, the next none, the third all again.
  for (const count of [flock.length, 0, flock.length]) {
    await top(page).locator('.herd', { hasText: '大羊群' }).locator('.box, .check').first().click()
    await expect(top(page).getByText(`已选择${count}头`).last()).toBeVisible()
  }
  await press(page, '确定')
  await expect(top(page).getByText(`共${flock.length}只牲畜`)).toBeVisible()
  // The weight of one is still on the phone.
  const [{ id, code }] = flock as [Animal]
  // The page has to prefer this unsent weight to the one the server knows: in the total below, and
  // in what the sheep weighs after the sale.
  const typed = { user: 1, animal: id, code, weight: 61.5, time: Date.now() }
  await page.evaluate((kept) => localStorage.setItem('unsentWeights', kept), JSON.stringify([typed]))

  await press(page, '提交')
  await expect(page.getByText('请填写完整').last()).toBeVisible()
  // Digits after the second decimal are cut off, not rounded: 20.055 becomes 20.05, as the
  // question before sending shows.
  await top(page).locator('.amount input').first().fill('20.055')
  await top(page).locator('.amount input').last().fill('100')
  await pickDay(page)
  // Calculated with the price in hundredths, and divided only at the end, which avoids summing up
  // binary fractions of 20.05. The first sheep counts with 61.5 kg, which gives 2005 × 61.5 =
  // 123307.5, or 1233.075 yuan.
  const total = flock.reduce((sum, one) => sum + 2005 * (one.id === id ? 61.5 : one.weight!), 0) / 100
  await expect(top(page).getByText(`￥${total}`)).toBeVisible()
  // A buying point is faster with one of them.
  flock.pop()!.status = 1
  await top(page).getByText('提交').last().dblclick()
  // The sheep just removed from `flock` is still selected on the page, hence the `+ 1` here. After
  // sending, `flock.length` is the number that succeeded, and the removed one is the single
  // failure.
  await expect(page.getByText(`${flock.length + 1}头，单价￥20.05/kg，订金￥100/头。确定要提交吗`)).toBeVisible()
  await sayYes(page)
  await expect(page.getByText(`${flock.length}头已完成，1头未完成`)).toBeVisible()
  await expect(top(page).getByText('我的出售')).toBeVisible()
  await expect(top(page).getByText(flock[0]!.code)).toBeVisible()
  expect(flock.map(({ status }) => status)).toEqual(flock.map(() => 4))
  // The offer carries the shortened price, not the text as it was typed.
  expect(offers.of(flock[0]!)).toMatchObject({ unitPrice: 20.05, unitDeposit: 100 })
  expect(flock[0]!.weight).toBe(61.5)

  await pause(page)
  await top(page).getByRole('button', { name: '快捷功能' }).click()
  await pause(page)
  await press(page, '下架牲畜')
  for (const { code } of flock.slice(0, 3)) await top(page).getByText(code).click()
  // Ordered only after it was selected: the page still counts three, but the server can take just
  // two off sale.
  flock[0]!.status = 1
  // He looks at another app.
  for (const state of ['hidden', 'visible']) {
    // Hiding a page cannot be done from within it, so the property is replaced and the event sent
    // by hand. `configurable` lets the second round replace it again. The selection has to survive
    // this, as the next question still speaks of three.
    await page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }, state)
  }
  await press(page, '下架牲畜')
  await expect(page.getByText('已选择3头。您确定要下架选中的牲畜吗?')).toBeVisible()
  await sayYes(page)
  await expect(page.getByText('2头已完成，1头未完成')).toBeVisible()
  // The ordered sheep keeps status 1, the next two are free again, and the fourth, which was not
  // selected, stays on sale.
  expect(flock.slice(0, 4).map(({ status }) => status)).toEqual([1, 0, 0, 4])
  // All three selected sheep have left status 4, two by coming off sale and one by its order. With
  // five put on sale, two would remain above `before`.
  expect(sheepOf(world.local.world).filter(({ status }) => status === 4)).toHaveLength(before + flock.length - 3)
})

/** From the page of a sheep that was never weighed to its sale */
async function weighToSell(visit: Visiting, world: Running) {
  // Without a weight, the way to the sale leads through weighing first, which is what this helper
  // walks through.
  const sheep = sheepOf(world.local.world).find(({ status, weight }) => status === 0 && !weight)!
  const page = await visit(`/pages/pasture/cn/MyAnimal/stration?livestock=${encodeURIComponent(JSON.stringify(sheep))}`, {
    as: '13800000001',
    pasture: 1,
  })
  await press(page, '上架')
  await top(page).locator('input').first().fill('41.5')
  await press(page, '保存')
  // Saving the weight opens the sale page by itself. The helper returns only after that page has
  // appeared.
  await expect(top(page).getByText('添加出售')).toBeVisible()
  await pause(page)
  return { page, sheep }
}

test('an animal is weighed on the way to its sale, and its page then takes it off sale', async ({ visit, world }) => {
  const { page, sheep } = await weighToSell(visit, world)
  await top(page).locator('.amount input').first().fill('30')
  await top(page).locator('.amount input').last().fill('150')
  await pickDay(page)
  await press(page, '提交')
  await sayYes(page)
  // After the sale the app is back on the page of the animal, which must show the weight entered
  // on the way.
  await expect(page).toHaveURL(/stration/)
  await expect(top(page).getByText('41.5 kg')).toBeVisible()
  expect([sheep.status, sheep.weight]).toEqual([4, 41.5])
  await pause(page)
  await press(page, '下架')
  await sayYes(page)
  await expect(top(page).getByText('上架', { exact: true })).toBeVisible()
  expect(sheep.status).toBe(0)
})

test('who has weighed an animal to sell it gets back from the sale to the animal', async ({ visit, world }) => {
  const { page } = await weighToSell(visit, world)
  // A single step back is enough. The weighing page in between must not turn up again.
  await page.goBack()
  await expect(page).toHaveURL(/stration/)
  await expect(top(page).getByText('41.5 kg')).toBeVisible()
})

test('a price that is corrected key by key is asked about, and the animal sold, as the field shows it', async ({ visit, world }) => {
  const sheep = sheepOf(world.local.world).find(({ status, weight }) => status === 0 && weight)!
  const route = `/pages/pasture/cn/Sell/Selladd?type=livestock&livestock=${encodeURIComponent(JSON.stringify(sheep))}`
  const page = await visit(route, { as: '13800000001', pasture: 1 })
  const [price, deposit] = [top(page).locator('.amount input').first(), top(page).locator('.amount input').last()]
  await price.click()
  await page.keyboard.type('100', { delay: 50 })
  // Home and Delete turn 100 into 00, and the 2 then makes it 200. Were the field to tidy 00 into
  // 0 in between, the result would be 20.
  for (const key of ['Home', 'Delete', '2']) {
    await page.keyboard.press(key)
    // As long as uni-app takes to draw what was made of a text
    await page.waitForTimeout(250)
  }
  await expect(price).toHaveValue('200')

  await deposit.click()
  // A comma is neither dropped nor taken as a decimal point: the form refuses the text and leaves
  // it in the field to be corrected.
  await page.keyboard.type('1,200')
  await pickDay(page)
  await press(page, '提交')
  await expect(page.getByText('请输入正确的数字').last()).toBeVisible()
  await expect(deposit).toHaveValue('1,200')
  await deposit.fill('')
  // Three things are put right here: the leading zero goes, the Chinese full stop counts as a
  // decimal point, and the third decimal is cut off. That makes 150.55, in the question, in the
  // field and in the offer.
  await deposit.pressSequentially('0150。555')
  await top(page).getByText('提交').last().click()
  await expect(page.getByText('单价￥200/kg，订金￥150.55/头')).toBeVisible()
  await expect(deposit).toHaveValue('150.55')
  await sayYes(page)
  await expect.poll(() => world.local.world.offers.of(sheep)).toMatchObject({ unitPrice: 200, unitDeposit: 150.55 })
})

test('a herdsman supplies sheep to a purchase post, which becomes an order and lacks so many less', async ({ visit, world }) => {
  const { orders, purchases } = world.local.world
  // The post must ask for the same type that `sheepOf` returns, and for far more than the two
  // animals supplied.
  const wanted = purchases.find((one) => one.livestockTypeId === 2 && [0, 21].includes(one.livestockVarietyId) && one.remainingQty > 80)!
  const page = await visit(`/pages/pasture/cn/Hase/Dieles?id=${wanted.id}`, { as: '13800000001', pasture: 1 })
  await press(page, '我要供货')
  await press(page, '选择牲畜')
  const ready = sheepOf(world.local.world)
    .filter(({ status, weight }) => status === 0 && weight)
    .slice(0, 2)
  for (const { code } of ready) await top(page).getByText(code).click()
  await press(page, '确定')
  await expect(top(page).getByText('已选择2头')).toBeVisible()
  // The buying point gives less by now, and less again while he thinks about it: he says yes to neither unseen.
  wanted.unitPrice = 31
  await press(page, '提交')
  await expect(page.getByText(/单价￥31\/kg/)).toBeVisible()
  // The price changes between the question and the answer. The yes was given to 31, so nothing may
  // be ordered at 30.5 until the new price has been shown and confirmed.
  wanted.unitPrice = 30.5
  await sayYes(page)
  await expect(page.getByText('内容已变更，请确认后再提交')).toBeVisible()
  await pause(page)
  // The answer to the order gets lost, yet the page must return to the post and the order must
  // exist.
  await local(world, 'fail', { path: 'purchase/livestockorder/purchase', method: 'POST', silent: true, after: true })
  await press(page, '提交')
  await expect(page.getByText(/单价￥30\.5\/kg/)).toBeVisible()
  await sayYes(page)
  await expect(page).toHaveURL(/Dieles/)
  // Two animals are supplied, so the page must show two fewer than the quantity in the post's
  // record.
  await expect(top(page).locator('.share').last()).toContainText(String(wanted.remainingQty - 2))
  expect(orders.list[0]).toMatchObject({ orderType: 1, purchaseId: wanted.id, songgeId: wanted.songgeId })
  // Both sheep are now taken by the order, without ever having been put on sale.
  expect(ready.map(({ status }) => status)).toEqual([1, 1])
})

test('in the talk with a buying point a pasture offers an animal on sale, whose card opens it in both scripts', async ({
  visit,
  world,
}) => {
  const { buyingPoints } = world.local.world
  const [point] = buyingPoints
  const sold = sheepOf(world.local.world).find(({ status }) => status === 4)!
  const page = await visit('/pages/index/index?userType=pasture', { as: '13800000001', pasture: 1 })
  await page.getByRole('tab', { name: '采购' }).click()
  await page.getByRole('button', { name: '松格', exact: true }).click()
  await press(page, point!.name)
  await press(page, '发信息')
  await top(page).getByRole('button', { name: 'more' }).click()
  await pause(page)
  await press(page, '发送出售牲畜')
  await press(page, '绵羊')
  await press(page, sold.code)
  await sayYes(page)
  await expect(page).toHaveURL(/msg\/chat/)
  // The code may stand in the talk more than once; the last place is the card just sent.
  await top(page).getByText(sold.code).last().click()
  await expect(page).toHaveURL(/Sell\/detail/)
  await expect(top(page).getByText(sold.code)).toBeVisible()
})

test('the heart of a buying point puts it first, once, though the answer is slow', async ({ visit, world }) => {
  const { buyingPoints, favourites } = world.local.world
  const page = await visit('/pages/pasture/mn/Hase/songges', { as: '13800000001', pasture: 1, lang: 'mn' })
  // Index 2 is used for the world's list and for the checkboxes alike, so the page has to begin in
  // the order of the world.
  const third = buyingPoints[2]!
  // With 800 ms of delay, the second click falls while the first request is still waiting.
  await local(world, 'fail', { path: 'songge/usersongge', method: 'POST', delay: 800 })
  await top(page).getByRole('checkbox').nth(2).dblclick()
  await expect(top(page).locator('.row').first()).toContainText(third.name)
  // Exactly one entry may exist: the second click must neither add the point again nor take it
  // away.
  expect(favourites.map(({ songgeId }) => songgeId)).toEqual([third.id])
})
