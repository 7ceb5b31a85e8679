/*
 * Plays the disputes over one animal of an order, from a refused delivery to the confirmed money,
 * in both languages. `begin` prepares the order on the local server, opens it as the herdsman and
 * returns the helpers that the tests share. The page is worked by taps, while `others` does what
 * the buyer or customer service would do. `animal` and `order` are the server's own objects, so a
 * test can check them after a tap, and can also change them without the page being told. The pair
 * of an animal tells how far its dispute has come.
 */
import type { Page, Route } from '@playwright/test'
import type { Pair } from '../../server/orders/states'
import type { Running } from '../../server/serve'
import { changedMeanwhile, mayHaveArrived, noNetwork } from '../../src/common/texts/failures'
import { general } from '../../src/common/texts/general'
import { herdsman } from '../../src/common/texts/herdsman'
import { leaveSending } from '../../src/common/texts/leaving'
import { pasture } from '../../src/common/texts/pasture'
import { waits } from '../../src/model/orders/texts'
import { animal as terms, arbitration, payment, refusal, steps, withdrawal } from '../../src/screens/orders/animal/texts'
import { answered, texts as collection } from '../../src/screens/orders/collection/texts'
import { decisions } from '../../src/screens/orders/order/texts'
import { expect, local, test } from '../journey'

type Lang = 'cn' | 'mn'
type Words = Record<Lang, string>

const detail = { cn: '/pages/pasture/cn/Sell/sellnew', mn: '/pages/pasture/mn/share/management/Haseder' }

/** A herdsman with an order of one animal before him, and the others who have a say in it. */
async function begin(world: Running, lang: Lang, visit: (route: string, how: object) => Promise<Page>, pair: Pair) {
  const { orders } = world.local.world
  const { orderId } = (await (await local(world, 'buyerOrders', { count: 1 })).json()) as { orderId: number }
  await local(world, 'orderState', { orderId, status: 4 })
  const order = orders.get(orderId)!
  const animal = order.animals[0]!
  // The pair sets where a test begins, so none has to play the steps that lead there.
  await local(world, 'orderAnimalState', { animalId: animal.id, pair })

  const page = await visit(`${detail[lang]}?id=${orderId}`, { lang, as: '13800000001', pasture: order.ranchId })
  // Pages that were opened before stay in the document, so only the last one is on top.
  const top = page.locator('uni-page').last()
  /** However hurried he is */
  const press = (text: Words) => top.getByRole('button', { name: text[lang], exact: true }).last().dblclick()
  // The push service knows this phone since he signed in on it.
  const clientId = await page.evaluate(() => localStorage.getItem('browserId'))
  // The page hears by push what others do. Without this `others` would wait in vain for it to ask
  // the server again.
  world.local.world.push.register(world.local.world.people.withMobile('13800000001')!.id, clientId!)
  // The question mark ends the path, so a longer address that merely begins the same does not
  // pass.
  const isAtOrder = () => expect(page).toHaveURL(new RegExp(`${detail[lang]}\\?`))

  return {
    page,
    top,
    order,
    animal,
    press,
    isAtOrder,
    // The Chinese pages ask with the uni-app modal and the Mongolian ones with a dialog of their
    // own, hence two selectors here and in `no`.
    yes: () =>
      page
        .locator(lang === 'cn' ? '.uni-modal__btn_primary' : '.buttons .yes')
        .last()
        .click(),
    no: () =>
      page
        .locator(lang === 'cn' ? '.uni-modal__btn_default' : '.buttons .button:not(.yes)')
        .last()
        .click(),
    /** What others do shows at once. */
    async others(what: string, fields: object = {}) {
      // The wait begins before the deed, as the page may ask again before `local` has returned,
      // and a later wait would miss that.
      const shown = page.waitForResponse((response) => response.url().includes('/api/purchase/'))
      await local(world, what, { orderId, animalId: animal.id, ...fields })
      await shown
    },
    async open() {
      await isAtOrder()
      await top.getByText(animal.animal.code).click()
      // Until the address has changed, a press could still look for its button on the order's
      // page.
      await expect(page).toHaveURL(/livestockDetail/)
    },
    field: (label: Words) => top.locator('.line', { hasText: label[lang] }).locator('input'),
    /** The amounts of all payments about the animal */
    paid: () => orders.receiptsOf(order).flatMap(({ status, amount }) => (status === 3 ? amount : [])),
  }
}

for (const lang of ['cn', 'mn'] as const) {
  test(`a refusal to deliver goes to customer service, and is paid once though the answer is lost (${lang})`, async ({ visit, world }) => {
    const { animal, field, isAtOrder, open, others, page, paid, press, top, yes, no } = await begin(world, lang, visit, '4-4')
    await open()
    await press(steps.refuse)
    // The comma is turned down before anything changes, so the pair stays '4-4'. The '150元' below
    // is taken as 150, its unit left out.
    await field(refusal.amount).fill('1,500')
    await press(refusal.submit)
    await expect(page.getByText(general.wrongNumber[lang])).toBeVisible()
    expect(animal.pair).toBe('4-4')
    await field(refusal.amount).fill('150元')
    await press(refusal.submit)
    await isAtOrder()
    expect([animal.pair, animal.pending!.amount]).toEqual(['20-20', 150])

    await others('buyerAnswersAnimal', { no: true })
    await open()
    await press(steps.arbitrateRefusal)
    if (lang === 'cn') await top.locator('textarea').fill('兽医让先留下')
    else {
      // The Mongolian field is filled by the app's own keyboard, which opens on a tap and needs a
      // moment before its keys can be pressed.
      await top.locator('.field').click()
      await page.waitForTimeout(500)
      await page.locator('.ime').getByLabel('ᠮ', { exact: true }).last().click()
      await page.locator('.ime').getByLabel('done', { exact: true }).click()
    }
    await press(arbitration.submit)
    await yes()
    await expect(page.getByText(arbitration.done[lang])).toBeVisible()
    // The first yes sends the request. This one closes the message that it was received, and only
    // then does the page go back.
    await yes()
    await isAtOrder()
    expect(animal.pair).toBe('53-22')

    await others('serviceDecides', { amount: 80.5 })
    await open()
    await press(steps.payCompensation)
    await expect(top.getByText('80.5')).toBeVisible()
    // Changed on the server without a push, so the page still shows 80.5. The press must not pay
    // either sum, but tell of the change and show 70.25.
    animal.pending!.amount = 70.25
    await press(payment.online)
    await expect(page.getByText(changedMeanwhile[lang])).toBeVisible()
    await expect(top.getByText('70.25')).toBeVisible()
    // What cannot be read is not paid.
    await local(world, 'fail', { path: 'purchase/livestockorderreceiptlivestockorderreceipt/pending', silent: true })
    await press(payment.online)
    await expect(page.getByText(noNetwork[lang])).toBeVisible()
    expect(paid()).toEqual([])
    // With `after` the server carries out the refund and only its answer is lost. The delay of 3
    // seconds leaves time to go back while that answer is awaited.
    await local(world, 'fail', { path: 'purchase/alipay/refund', silent: true, after: true, delay: 3000 })
    await press(payment.online)
    await yes()
    await page.waitForTimeout(500)
    await page.goBack()
    await expect(page.getByText(leaveSending[lang])).toBeVisible()
    await page.waitForTimeout(500)
    // He stays, so he is still there when the answer fails and is told that the outcome is
    // unknown.
    await no()
    await expect(page.getByText(payment.unknown[lang])).toBeVisible()
    await isAtOrder()
    // A single 70.25 shows that the refund was booked, and not a second time when its answer was
    // lost.
    expect([animal.pair, paid()]).toEqual(['55-25', [70.25]])
  })

  test(`a lost animal is made good with what customer service decides (${lang})`, async ({ visit, world }) => {
    const { animal, isAtOrder, open, others, paid, press, yes } = await begin(world, lang, visit, '4-4')
    await open()
    await press(steps.markLost)
    await yes()
    await isAtOrder()
    await others('buyerOffersRefund', { amount: 600 })
    await open()
    await press(steps.lossRefund)
    await press(pasture.refuseARefundScheme)
    await yes()
    await isAtOrder()
    expect(animal.pair).toBe('10-12')

    await others('buyerAsksService')
    await others('serviceDecides', { amount: 90 })
    // In the first round the buyer denies that the cash came, which lets the herdsman pay again.
    // In the second he confirms it. Cash counts only from then on, so `paid` is still empty at the
    // check in both rounds, and holds one 90 after the loop.
    for (const arrives of [false, true]) {
      await open()
      await press(steps.payDecision)
      await press(payment.cash)
      await yes()
      await isAtOrder()
      expect([animal.pair, paid()]).toEqual(['51-14', []])
      await others('buyerAnswersAnimal', { no: !arrives })
    }
    expect([animal.pair, animal.animal.status, paid()]).toEqual(['55-14', 3, [90]])
  })

  test(`two who work in a pasture pay the refund for a refused animal once (${lang})`, async ({ visit, world }) => {
    const { animal, isAtOrder, open, paid, press, top, yes } = await begin(world, lang, visit, '30-30')
    await open()
    await press(steps.buyersRefusal)
    await press(pasture.accept)
    await yes()
    await isAtOrder()
    await open()
    await press(steps.payRefund)
    // The page must have loaded the payment before the other one makes it, or it would never offer
    // a payment that is already settled.
    await expect(top.getByText(String(animal.pending!.amount))).toBeVisible()
    // This is the second person's payment, made on the server while the page of the first still
    // offers it.
    world.local.world.orders.moveAnimals([animal], 'pay', animal.pending!)
    await press(payment.online)
    await expect(top.getByText(waits.settled[lang]).first()).toBeVisible()
    expect([animal.pair, paid()]).toEqual(['55-31', [animal.pending!.amount]])
  })

  test(`time that runs out leads back to the order, where the animal is as before (${lang})`, async ({ visit, world }) => {
    const { animal, isAtOrder, open, others, page, top } = await begin(world, lang, visit, '50-21')
    await others('orderDeadline', { seconds: 5 })
    await open()
    // The message comes only when the 5 seconds are over, so it gets up to 10 to appear.
    await expect(page.getByText(terms.outOfTime[lang])).toBeVisible({ timeout: 10_000 })
    await isAtOrder()
    await expect(top.getByText(animal.animal.code)).toBeVisible()
    // Polled, as the server may set the animal back a little later than the page leaves.
    await expect.poll(() => animal.pair).toBe('4-4')
  })

  test(`what runs out while he is elsewhere, or while an answer is awaited, is not told (${lang})`, async ({ page, visit, world }) => {
    // The page's timers must be faked before it starts them, or `fastForward` could not run them
    // out.
    await page.clock.install()
    const { animal, isAtOrder, open, press, top, yes } = await begin(world, lang, visit, '50-21')
    // Gives the text of whichever message comes first, so a word about the time is caught even if
    // the expected message follows it.
    const toldFirst = (text: Words) => page.getByText(terms.outOfTime[lang]).or(page.getByText(text[lang])).first().textContent()
    // One second more than the 30 that `deadline` grants.
    const runOut = () => page.clock.fastForward(31_000)
    const deadline = () => local(world, 'orderDeadline', { animalId: animal.id, seconds: 30 })
    await deadline()
    await open()
    await press(steps.payCompensation)
    await expect(top.getByText(payment.amount[lang])).toBeVisible()
    await runOut()
    // Only the page's clock was moved. The server's own has hardly gone on, so its deadline is put
    // into the past by hand.
    animal.pending!.autoCancelTime = Date.now() - 1
    await page.goBack()
    expect(await toldFirst(waits.normal)).toContain(waits.normal[lang])

    await page.goBack()
    await isAtOrder()
    // The first half used up the deadline, so the animal is put back to where a withdrawal is
    // possible.
    await local(world, 'orderAnimalState', { animalId: animal.id, pair: '50-21' })
    await deadline()
    await open()
    // The server has withdrawn the refusal once `fetch` returns, but the page learns it only after
    // its time has run out. The half second gives a wrong message the chance to show.
    await page.route(/efuse\/sell\/cancel/, async (route) => {
      const response = await route.fetch()
      await runOut()
      await page.waitForTimeout(500)
      await route.fulfill({ response })
    })
    await press(steps.withdraw)
    await yes()
    expect(await toldFirst(withdrawal.done)).toContain(withdrawal.done[lang])
    await isAtOrder()
  })

  test(`a refusal that never arrived is sent no more once the buyer collects the animal (${lang})`, async ({ visit, world }) => {
    const { animal, field, open, page, press } = await begin(world, lang, visit, '4-4')
    await open()
    await press(steps.refuse)
    await field(refusal.amount).fill('150')
    const sent: string[] = []
    // The request ends here, so the server never sees the refusal. Being offline, the page cannot
    // find out either and can only say that it may have arrived.
    await page.route(/refuse\/sold/, async (route) => {
      sent.push(route.request().url())
      await page.context().setOffline(true)
      await route.abort()
    })
    await press(refusal.submit)
    await expect(page.getByText(mayHaveArrived[lang])).toBeVisible()
    // Done with `local`, as `others` would wait for an answer that a page without a network cannot
    // get.
    await local(world, 'buyerCollects', { orderId: animal.order.id })
    await page.context().setOffline(false)
    // The second try shows that a warning once seen does not let the refusal through. Each waits
    // for the old message to go, so as not to take it for the new one.
    for (let tries = 0; tries < 2; tries++) {
      await expect(page.getByText(changedMeanwhile[lang])).toBeHidden()
      await press(refusal.submit)
      await expect(page.getByText(changedMeanwhile[lang])).toBeVisible()
    }
    await expect(field(refusal.amount)).toHaveValue('150')
    // The route is still in place and would have counted another refusal. The one in the list is
    // the one that was cut off.
    expect([animal.pair, sent.length]).toEqual(['40-40', 1])
  })

  test(`who is asked whether he leaves while the page looks agrees to no weights by that (${lang})`, async ({ visit, world }) => {
    const { animal, field, no, others, page, press, top, yes } = await begin(world, lang, visit, '4-4')
    await others('buyerCollects')
    await press(pasture.closingRequest)
    // The text holds %1 where a value is filled in, so only the part before it is looked for.
    await top.getByText(collection.collects[lang].split('%1')[0]!).click()
    await expect(page).toHaveURL(/collectRequestDetail/)
    await field(collection.weight).fill('3')
    const leaving = page.locator('.uni-modal:visible, .over', { hasText: leaveSending[lang] })
    const agreeing = page.locator('.uni-modal:visible, .over', { hasText: decisions.askToAcceptPart[lang] })
    async function agreeAndGoBack() {
      const path = 'purchase/livestockorderreceiptlivestockorderreceipt/entry/list'
      // The page reads this list before it asks about the weights. The delay lets him go back
      // while it is still reading.
      await local(world, 'fail', { path, delay: 2000 })
      const looked = page.waitForResponse((response) => response.url().includes(path))
      await press(collection.agree)
      await page.goBack()
      await expect(leaving).toBeVisible()
      await looked
      // Time for the second question to appear, if it were wrongly laid over the first, where a
      // yes meant for leaving would agree to the weights.
      await page.waitForTimeout(500)
      await expect(leaving).toBeVisible()
      await expect(agreeing).toHaveCount(0)
    }

    await agreeAndGoBack()
    // Once he has chosen to stay, the question that was held back comes up, and he declines it
    // with the second no.
    await no()
    await expect(agreeing).toBeVisible()
    await page.waitForTimeout(500)
    await no()
    await expect(agreeing).toHaveCount(0)

    await agreeAndGoBack()
    // Now he leaves, which ends the matter: he is told that nothing was submitted, and the server
    // has neither his yes nor the 3.
    await yes()
    await expect(page.getByText(pasture.tips.submitFail[lang])).toBeVisible()
    await expect(page).toHaveURL(/collectRequest\?/)
    expect(animal.pair).toBe('40-40')
    expect(animal.pending!.weights.get(animal)).not.toBe(3)
  })

  test(`an animal is collected by its last weight, and its money confirmed (${lang})`, async ({ visit, world }) => {
    const { animal, field, isAtOrder, order, others, page, press, top, yes } = await begin(world, lang, visit, '4-4')
    await others('buyerCollects')
    const openRequest = async () => {
      await top.getByText(collection.collects[lang].split('%1')[0]!).click()
      await expect(page).toHaveURL(/collectRequestDetail/)
    }
    await press(pasture.closingRequest)
    await openRequest()
    await field(collection.weight).fill('')
    await press(collection.agree)
    await expect(page.getByText(collection.noWeight[lang])).toBeVisible()
    expect(animal.pair).toBe('40-40')
    await field(collection.weight).fill('50.5')
    await press(collection.agree)
    // He is told what these weights bring, and who goes back has agreed to nothing.
    const question = page.locator('.uni-modal:visible, .over', { hasText: decisions.askToAcceptPart[lang] })
    // What the weights bring is price times weight, less the deposit, with two decimals.
    await expect(question).toContainText((animal.unitPrice * 50.5 - animal.unitDeposit).toFixed(2))
    await page.goBack()
    await expect(question).toHaveCount(0)
    expect(animal.pending!.weights.get(animal)).not.toBe(50.5)
    // Here the weights themselves do not get through, so his yes must not be sent without them.
    await local(world, 'fail', { path: 'purchase/livestockorderreceiptlivestock/batch', silent: true })
    await press(collection.agree)
    await yes()
    await expect(page.getByText(noNetwork[lang])).toBeVisible()
    // The page has read it anew by then.
    await page.waitForTimeout(1000)
    // The page knows the old price, so it must ask nothing and send nothing until he has seen the
    // new one. The weight he typed stays in its field.
    animal.unitPrice = 3.21
    await press(collection.agree)
    await expect(page.getByText(changedMeanwhile[lang])).toBeVisible()
    expect(animal.pair).toBe('40-40')
    await expect(field(collection.weight)).toHaveValue('50.5')
    // The weights arrive, and his yes does not.
    const cut = async (route: Route) => {
      await page.context().setOffline(true)
      await route.abort()
    }
    // Cuts off the first yes only, so that the same steps succeed when he repeats them below.
    await page.route(/apply\/entry\/y/, cut, { times: 1 })
    await press(collection.agree)
    await yes()
    await expect(page.getByText(mayHaveArrived[lang])).toBeVisible()
    await page.waitForTimeout(1000)
    await expect(field(collection.weight)).toHaveValue('50.5')
    await page.context().setOffline(false)
    await press(collection.agree)
    await yes()
    await expect(page.getByText(answered.done[lang])).toBeVisible()
    await expect(page).toHaveURL(/collectRequest\?/)
    expect([animal.pair, animal.pending!.weights.get(animal)]).toEqual(['60-60', 50.5])

    // He first denies that the money came, so the buyer has to pay a second time before it can be
    // confirmed.
    await others('buyerPays')
    await openRequest()
    await press(collection.noMoney)
    await yes()
    await expect(page).toHaveURL(/collectRequest\?/)
    await others('buyerPays')
    await openRequest()
    // The first password is wrong and must leave him where he can try again with the right one.
    for (const password of ['wrong', 'lanxi123']) {
      await press(collection.money)
      await page.waitForTimeout(500)
      const typed = top.locator('.box input')
      await typed.fill('forgotten')
      await press(herdsman.settings.changePassword)
      await expect(page).toHaveURL(/Password/)
      await page.waitForTimeout(500)
      await page.goBack()
      // What was typed before he went to change his password is gone when he comes back, so it
      // cannot be sent by mistake.
      await expect(typed).toHaveValue('')
      await page.waitForTimeout(500)
      await typed.fill(password)
      // The confirmation takes effect and its answer is lost, yet the page has to find its way
      // back to the order.
      await local(world, 'fail', {
        path: 'purchase/livestockorderreceiptlivestockorderreceipt/offline/balance/y',
        silent: true,
        after: true,
      })
      await press(general.confirm)
    }
    await isAtOrder()
    expect([animal.pair, animal.animal.status, order.status]).toEqual(['70-70', 2, 7])
    // Who clears his register goes on seeing what he has sold.
    world.local.world.registry.delete(animal.animal)
    // Read anew, the page shows a dash for what the register told. The price of 3.21 is kept with
    // the order and remains.
    await page.reload()
    await expect(top.getByText('—')).toBeVisible()
    await expect(top.getByText('3.21')).toBeVisible()
  })
}
