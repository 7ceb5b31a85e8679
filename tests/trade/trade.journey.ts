/*
 * Drives the trade pages in a browser and checks both what is shown and what the server's world
 * then holds. The records found in the world are the live ones, so an assignment between two steps
 * plays somebody else who acts meanwhile. `local(world, 'fail', …)` prepares trouble for a path
 * and has to stand before the tap that runs into it: `silent` loses the answer, and with `after`
 * the server has done its work by then. A count of orders taken at the start shows whether a
 * repeated tap made one too many.
 */
import { changedMeanwhile, mayHaveArrived } from '../../src/common/texts/failures'
import { general } from '../../src/common/texts/general'
import { earlierArrived } from '../../src/common/texts/leaving'
import { actions, offer, order, presale, reminder, request, states } from '../../src/screens/trade/texts'
import { expect, local, pause, sayYes, test } from '../journey'

for (const lang of ['cn', 'mn'] as const) {
  test(`a pasture offers animals to a merchant and sees the deal through (${lang})`, async ({ visit, world }) => {
    const { trade } = world.local.world
    // The same object that the server answers from, which is why the new price further down
    // reaches it.
    const wanted = trade.purchases[2]!
    const before = trade.orders.length
    const page = await visit(`/pages/ranch/${lang}/purchase/purchaseDetail?id=${wanted.id}`, { lang, as: '13800000001' })
    // Pages underneath stay in the document, so the last one is the page on top.
    const top = page.locator('uni-page').last()
    // `exact` keeps a short text such as '+' from matching a longer label that contains it. The
    // locator searches anew at each use, so it also holds after a reload.
    const button = (text: string) => top.getByRole('button', { name: text, exact: true })
    const reload = () => page.reload()

    // One order, at a price that he has seen, however hurried he is and whatever the network does.
    await button(request.provide[lang]).click()
    // Who taps the left half of the 0 and types 1 offers one, not ten.
    await top.locator('input').click({ position: { x: 2, y: 10 } })
    await page.keyboard.type('1')
    await button('+').click()
    // Animals are counted whole: 2.5 is refused before anything is sent, and 2 then goes through.
    await top.locator('input').fill('2.5')
    await button(offer.submit[lang]).click()
    await expect(page.getByText(general.wrongNumber[lang])).toBeVisible()
    await top.locator('input').fill('2')
    // The page has already shown the old price. Sending now must make no order but show 12.5, so
    // that nobody is bound to a price he has not seen.
    wanted.gutted_livestock_price = 12.5
    await button(offer.submit[lang]).dblclick()
    await expect(page.getByText(changedMeanwhile[lang])).toBeVisible()
    await expect(top.getByText('12.5')).toBeAttached()
    // Neither tap of the double tap has made an order at the changed price.
    expect(trade.orders.length).toBe(before)
    // A refusal with a message of its own: the page has to show these words, not a general
    // failure.
    await local(world, 'fail', { path: 'api/lx_ranch/purchase/provide_livestock', code: 500, msg: '商家已下架' })
    await button(offer.submit[lang]).dblclick()
    await expect(page.getByText('商家已下架')).toBeVisible()
    // Here the order is made and only the answer gets lost. The page must still find its way to
    // that order, and two taps must leave `before + 1`, not `before + 2`.
    await local(world, 'fail', { path: 'api/lx_ranch/purchase/provide_livestock', silent: true, after: true })
    await button(offer.submit[lang]).dblclick()
    await expect(page).toHaveURL(/orderDetail/)
    expect(trade.orders.length).toBe(before + 1)
    // A new order is expected at the head of the list.
    const made = trade.orders[0]!
    expect(made).toMatchObject({ livestock_count: 2, state: 'merchant_pending', ranch_id: 1 })

    // These two steps take the order from `merchant_pending` to `delivery_pending`. They happen on
    // the server, so the page is reloaded to read the new state.
    await local(world, 'merchantAnswers')
    await local(world, 'merchantPays')
    await reload()
    await expect(top.getByText(states.delivery_pending[lang])).toBeVisible()
    await local(world, 'factoryTakesDelivery')
    await reload()
    await expect(top.getByText(order.total[lang])).toBeAttached()
    // Once the factory has taken delivery, the order can no longer be cancelled. The total is
    // awaited first, so that the button is not missed merely because the page is still loading.
    await expect(button(actions.cancel.name[lang])).toHaveCount(0)

    // `?again` changes the address before the `#`, which makes the browser load the app anew. A
    // change after the `#` alone would stay in the running document.
    await page.goto(`${world.url}/?again#/pages/ranch/${lang}/business/reminder/reminder`)
    await button(reminder.receive[lang]).first().click()
    // The tap returns before the server has dealt with it, so the record is asked repeatedly.
    await expect.poll(() => trade.reminders[0]!.state).toBe(true)
  })

  test(`a pasture changes what it has offered for later (${lang})`, async ({ visit, world }) => {
    const { trade } = world.local.world
    const [first] = trade.presales
    // Both prices start from 0, so that one can be filled in and the other shown to stay as it
    // was.
    Object.assign(first!, { traceability_price: 0, male_livestock_price: 0 })
    const page = await visit(`/pages/ranch/${lang}/business/presale/presale`, { lang, as: '13800000001' })
    const top = page.locator('uni-page').last()
    await top.getByRole('button', { name: presale.edit[lang], exact: true }).first().click()
    // The field is found through the label on its line, not by its position in the form.
    const count = top.locator('.line', { hasText: presale.count[lang] }).locator('input')
    await expect(count).toHaveValue(String(first!.livestock_count))
    await count.fill('2.5')
    await top.locator('.end .button').click()
    await expect(page.getByText(general.wrongNumber[lang])).toBeVisible()
    await count.fill('77头')
    await top.locator('.end .button').click()
    expect(first!.livestock_count).not.toBe('77头')
    await count.fill('77')
    // A tap on what is asked leads into the field. What was only looked at stays 0.
    for (const label of [presale.male, presale.traced]) await top.locator('.line', { hasText: label[lang] }).locator('.label').click()
    // Keys go to the field in focus. The traced label was tapped last, so 0.5 becomes
    // `traceability_price`, while `male_livestock_price`, entered and left before it, stays '0'.
    await page.keyboard.type('0.5')
    await top.locator('.end .button').dblclick()
    // The `$` matters: without it the address of the form, `presale/presaleAdd`, would match as
    // well.
    await expect(page).toHaveURL(/presale\/presale$/)
    // The form's values arrive as text, hence '77' and not 77.
    expect(first).toMatchObject({ livestock_count: '77', livestock_age: '0', traceability_price: '0.5', male_livestock_price: '0' })
    await expect(top.getByText('x77')).toBeVisible()
  })
}

test('a merchant without an account here, or without a number, is not written to or called', async ({ visit, world }) => {
  const { purchases, partners } = world.local.world.trade
  // The first item of `create_uid` is the id by which the merchant is found among the partners.
  const {
    id,
    create_uid: [merchant],
  } = purchases[0]!
  // Done before the visit, so that the page reads a merchant with neither account nor number.
  Object.assign(
    partners.find((one) => one.id === merchant)!,
    { userId: false, phone: false, mobile: false },
  )
  const page = await visit(`/pages/ranch/cn/purchase/purchaseDetail?id=${id}`, { as: '13800000001' })
  for (const way of [request.write.cn, request.call.cn]) {
    await page.getByRole('button', { name: way }).click()
    await expect(page.getByText(request.noUser.cn)).toBeVisible()
    // The message must be gone before the next round, or the second button would pass on the
    // message of the first.
    await expect(page.getByText(request.noUser.cn)).toBeHidden()
  }
  // Neither button has led away to a chat or another page.
  await expect(page).toHaveURL(/purchaseDetail/)
})

test('an order that was cancelled waits for no payment', async ({ visit, world }) => {
  // Ranch 1 is the one whose orders this account sees; the order must still be waiting for its
  // payment.
  const unpaid = world.local.world.trade.orders.find(({ payment_state, ranch_id }) => payment_state === 'processing' && ranch_id === 1)!
  const page = await visit(`/pages/ranch/cn/business/order/orderDetail?id=${unpaid.id}`, { as: '13800000001' })
  const top = page.locator('uni-page').last()
  await expect(top.getByText(order.unpaid.cn)).toBeVisible()
  await top.getByRole('button', { name: actions.cancel.name.cn }).click()
  await page.waitForTimeout(500)
  // "取消" would say yes and no.
  await expect(top.locator('.box').getByRole('button')).toHaveText([general.back.cn, general.confirm.cn])
  await top.getByRole('button', { name: '确认' }).last().click()
  await expect(top.getByText(states.cancel.cn, { exact: true })).toBeVisible()
  // Checked after the cancelled state is on the page, so the missing line is not just one that has
  // yet to load.
  await expect(top.getByText(order.unpaid.cn)).toHaveCount(0)
})

test('an order that another phone has refused is accepted no more, and says so', async ({ visit, world }) => {
  const waiting = world.local.world.trade.orders.find(({ state, ranch_id }) => state === 'ranch_pending' && ranch_id === 1)!
  const page = await visit(`/pages/ranch/cn/business/order/orderDetail?id=${waiting.id}`, { as: '13800000001' })
  const accept = page.getByRole('button', { name: actions.accept.name.cn })
  await accept.waitFor()
  await page.waitForTimeout(450)
  // The order changes after the page has shown it. The first tap must not accept it but say so and
  // show the new animals; the name holds both languages, parted by a comma.
  waiting.livestock_type = [1, '骆驼,ᠲᠡᠮᠡᠭᠡ']
  await accept.click()
  await expect(page.getByText(changedMeanwhile.cn)).toBeVisible()
  await expect(page.getByText('骆驼')).toBeVisible()
  await page.waitForTimeout(450)
  await accept.click()
  // Waiting for the question puts the cancellation between question and answer: what was true when
  // he was asked is no longer true when he says yes.
  await page.getByText(actions.accept.sure.cn).waitFor()
  waiting.state = 'cancel'
  await sayYes(page)
  await expect(page.locator('uni-page').getByText(states.cancel.cn, { exact: true })).toBeVisible()
  // What has been cancelled offers no further acceptance.
  await expect(accept).toHaveCount(0)
})

test('an accepted order says so though the answer was lost, and the next tap does not cancel it', async ({ visit, world }) => {
  const waiting = world.local.world.trade.orders.find(({ state, ranch_id }) => state === 'ranch_pending' && ranch_id === 1)!
  const page = await visit(`/pages/ranch/cn/business/order/orderDetail?id=${waiting.id}`, { as: '13800000001' })
  // The server accepts the order and the answer is lost, so the page has to find out by itself
  // that it succeeded.
  await local(world, 'fail', { path: `api/lx_ranch/order/${waiting.id}/accept`, silent: true, after: true })
  // Where accepting was offered, cancelling may stand a moment later. The second tap must not
  // reach it, which the state `ordered` at the end proves.
  await page.getByRole('button', { name: actions.accept.name.cn }).dblclick()
  await sayYes(page)
  await expect(page.getByText(actions.accept.done.cn)).toBeVisible()
  await expect(page.getByText(order.unpaid.cn)).toBeVisible()
  expect(waiting.state).toBe('ordered')
})

test('a reason for refusing an order stays until it has arrived', async ({ visit, world }) => {
  const waiting = world.local.world.trade.orders.find(({ state, ranch_id }) => state === 'ranch_pending' && ranch_id === 1)!
  const page = await visit(`/pages/ranch/cn/business/order/orderDetail?id=${waiting.id}`, { as: '13800000001' })
  // Without `after` the refusal does not reach the order. This is used up by the first round, so
  // the second one arrives.
  await local(world, 'fail', { path: `api/lx_ranch/order/${waiting.id}/reject`, silent: true })
  const refuse = page.getByRole('button', { name: actions.reject.name.cn })
  const reason = page.locator('.box textarea')
  // What the box holds when it opens: nothing in round one, and in round two the reason that got
  // lost on its way.
  for (const written of ['', '价格太低']) {
    await refuse.click()
    await expect(reason).toHaveValue(written)
    await reason.fill('价格太低')
    await page.waitForTimeout(450)
    await page.getByRole('button', { name: general.confirm.cn }).click()
    await expect(reason).toHaveCount(0)
  }
  await expect.poll(() => waiting.ranch_reject_reason).toBe('价格太低')
})

// The same count sent again is told as done. A different one, 15 after 12, is told that the
// earlier offer had arrived, since the order shown is not the one just typed.
for (const [second, told] of [
  ['12', offer.done.cn],
  ['15', earlierArrived.cn],
] as const) {
  test(`after a lost answer an offer of 12 is shown its order, also when it is sent again as ${second}`, async ({ visit, world }) => {
    const { trade } = world.local.world
    const page = await visit(`/pages/ranch/cn/business/order/orderConfirm?id=${trade.purchases[0]!.id}`, { as: '13800000001' })
    const before = trade.orders.length
    const submit = page.getByRole('button', { name: offer.submit.cn, exact: true })
    const count = page.locator('uni-page input')

    await count.fill('12')
    // Loses the answer in the browser instead of on the server. It holds for one request, so the
    // second sending goes through undisturbed.
    await page.route(
      /provide_livestock/,
      async (route) => {
        // Passes the offer on, so the order of 12 exists from here on.
        await route.fetch()
        // Has to be set before the abort: as soon as the page learns of the failure it may look
        // for the order in the list, and this look must fail too. That leaves it unable to tell,
        // hence `mayHaveArrived`.
        await local(world, 'fail', { path: 'api/lx_ranch/orders', status: 503 })
        await route.abort()
      },
      { times: 1 },
    )
    await submit.click()
    await expect(page.getByText(mayHaveArrived.cn)).toBeVisible()
    await count.fill(second)
    await submit.dblclick()
    await expect(page.getByText(told)).toBeVisible()
    await expect(page).toHaveURL(/orderDetail/)

    // Whoever comes back from it does not offer the same once more.
    await pause(page)
    await page.goBack()
    // Back on the form nothing is left to offer, so this tap is answered with `offer.none` and the
    // count stays at `before + 1`.
    await submit.click()
    await expect(page.getByText(offer.none.cn)).toBeVisible()
    expect(trade.orders.length).toBe(before + 1)
  })
}
