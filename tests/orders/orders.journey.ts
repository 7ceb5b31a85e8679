/*
 * Plays a pasture's dealings with its orders in a real browser, in both languages, against a
 * server in the same process. Steps of the buying point and failures of the network are brought
 * about through local, while the pasture's own steps go through the page. What came of them is
 * read both on the screen and in the server's own objects. Since those objects are live, an order
 * taken at the start of a test shows each later change, and expect.poll waits for it.
 */
import type { Page } from '@playwright/test'
import type { Running } from '../../server/serve'
import { changedMeanwhile, noNetwork } from '../../src/common/texts/failures'
import { general } from '../../src/common/texts/general'
import { pasture } from '../../src/common/texts/pasture'
import { texts as list } from '../../src/screens/orders/list/texts'
import { decisions, terms, texts } from '../../src/screens/orders/order/texts'
import { expect, local, pause, test } from '../journey'

/** Has the push service reach this browser, as after a sign-in. */
async function hearPushes(page: Page, { local: { world } }: Running) {
  // The id is read anew at each poll, as the app may write it some time after the page has loaded.
  const id = () => page.evaluate(() => localStorage.getItem('browserId'))
  await expect.poll(id).toBeTruthy()
  world.push.register(1, (await id())!)
}

/**
 * The Chinese pages ask with the modal of uni-app, the Mongolian ones with a layer of their own.
 * The last match is taken, as an earlier question may still be in the document.
 */
const sayYes = (page: Page, lang: 'cn' | 'mn') =>
  page
    .locator(lang === 'cn' ? '.uni-modal__btn_primary' : '.over .button.yes')
    .last()
    .tap()

for (const lang of ['cn', 'mn'] as const) {
  const [orders, detail] = lang === 'cn' ? ['cn/My/myorder', 'cn/Sell/sellnew'] : ['mn/share/order/list', 'mn/share/management/Haseder']
  /** In a column the figure is a piece of its own. */
  const acceptsTwo = new RegExp(`^${decisions.accept[lang]} \\( ?2 ?\\)$`)

  test(`a pasture lowers a price, keeps one animal back, and hears at once what the buying point says (${lang})`, async ({
    visit,
    world,
  }) => {
    const { orders: all } = world.local.world
    await local(world, 'buyerOrders', { count: 3 })
    await local(world, 'buyerAnswers')
    // The order just made is taken from the head of the list. It is the server's own object and
    // not a copy, so the expectations below need not look it up again.
    const order = all.list[0]!
    const [first, second] = order.animals
    const page = await visit(`/pages/pasture/${orders}`, { lang, as: '13800000001', pasture: 1 })
    await hearPushes(page, world)
    // Pages that were left stay in the document, so the last uni-page is the one on top. Locators
    // are resolved at each use, and top therefore means the list at first and the order after the
    // next tap.
    const top = page.locator('uni-page').last()
    const button = (name: string | RegExp) => top.getByRole('button', { name, exact: true }).last()
    const ticked = top.locator('.animal [role=checkbox][aria-checked=true]')

    await top.locator('.small').first().tap()
    await expect(ticked).toHaveCount(3)
    // Takes the first animal out of the sale. The price is changed on the second, so that the two
    // changes can't be mistaken for one another.
    await top.locator('.animal [role=checkbox]').first().tap()
    await top.locator('.animal .code').nth(1).tap()
    const price = top.locator('.box input').first()
    await price.fill('9999')
    // Leaving the field has the price checked. 9999 is refused with a message, and the field goes
    // back to the price that the server holds.
    await price.blur()
    await expect(page.getByText(terms.priceTooHigh[lang])).toBeVisible()
    await expect(price).toHaveValue(String(second!.unitPrice))
    await price.fill('20.05')

    // What he has ticked and written stays when a push reloads the order.
    const seen = page.waitForResponse(new RegExp(`livestockorder/${order.id}\\b`))
    // The new deadline reaches the page as a push, which makes it load the order again. The
    // waiting for that answer began one line earlier, as it could otherwise pass unnoticed. The \b
    // in its pattern keeps order 4 from matching 43.
    await local(world, 'orderDeadline', { orderId: order.id, seconds: 3600 })
    await seen
    await expect(price).toHaveValue('20.05')
    await button(pasture.confirm[lang]).tap()
    await sayYes(page, lang)
    // The price counts once the server has it. The number in the field alone would prove nothing.
    await expect.poll(() => second!.unitPrice).toBe(20.05)
    await expect(ticked).toHaveCount(2)

    await button(acceptsTwo).tap()
    await sayYes(page, lang)
    await expect.poll(() => order.status).toBe(8)
    // The animal without a tick ends at '8-1' and the two sold ones at '8-0', in the order of
    // order.animals.
    expect(order.animals.map(({ pair }) => pair)).toEqual(['8-1', '8-0', '8-0'])
    await expect(page).toHaveURL(new RegExp(orders!))

    // The page is neither reloaded nor touched from here on, so the new status can reach the list
    // only by the push registered above.
    await local(world, 'buyerAnswers', { orderId: order.id })
    await expect(top.getByText(pasture.orderStatus.songgeToBePaid[lang]).first()).toBeVisible()
    expect(first!.animal.status).toBe(0)
  })

  // Goes through the ways in which terms can change behind the reader's back: before he taps,
  // while the question stands open, and while he is on another page. Each time the sale has to
  // wait until he has seen the new price.
  test(`what he has unticked stays so until his answer has arrived, and he accepts no terms that he has not seen (${lang})`, async ({
    visit,
    world,
  }) => {
    await local(world, 'buyerOrders', { count: 3 })
    await local(world, 'buyerAnswers')
    const order = world.local.world.orders.list[0]!
    const [first, second, third] = order.animals
    const page = await visit(`/pages/pasture/${orders}`, { lang, as: '13800000001', pasture: 1 })
    const top = page.locator('uni-page').last()
    const ticked = top.locator('.animal [role=checkbox][aria-checked=true]')
    const button = top.getByRole('button', { name: acceptsTwo }).last()
    async function accept() {
      await button.tap()
      await sayYes(page, lang)
    }

    await top.locator('.small').first().tap()
    await top.locator('.animal [role=checkbox]').first().tap()
    // The request for the animal kept back gets no answer, so the sale fails halfway. His ticks
    // must outlive both that and the reload below.
    await local(world, 'fail', { path: 'purchase/livestockordercancel/ranch', silent: true })
    await accept()
    await expect(page.getByText(noNetwork[lang])).toBeVisible()
    await expect(ticked).toHaveCount(2)
    await page.reload()
    await expect(ticked).toHaveCount(2)

    // The price is changed in the server's data while the page still shows the old one. The tap
    // must therefore bring the message and the new price instead of the question.
    second!.unitPrice = 3.21
    await button.tap()
    await expect(page.getByText(changedMeanwhile[lang])).toBeVisible()
    await expect(top.getByText('3.21')).toBeVisible()
    // A question can stand open for long.
    await button.tap()
    await expect(page.getByText(decisions.askToAccept[lang])).toBeVisible()
    // Now the change comes between the question and the yes. That yes was given to the old price,
    // so the page shows 2.34 and sells nothing.
    third!.unitPrice = 2.34
    await sayYes(page, lang)
    await expect(top.getByText('2.34')).toBeVisible()
    // What changes while he is elsewhere he has not seen either, though the page has loaded anew.
    await top.getByText(texts.write[lang], { exact: true }).last().tap()
    await expect(page).toHaveURL(/msg.*chat/)
    third!.unitPrice = 1.23
    // Its card in the chat opens the same order once more, with the same ticks.
    const { createUid } = world.local.world.buyingPoints.find(({ id }) => id === order.songgeId)!
    // The card must come from the buying point of this very order, so its user is looked up by
    // songgeId first.
    await local(world, 'message', { from: createUid, to: 1, type: 'ORDER' })
    await top.locator('.small').tap()
    // Found by the animal's code and not by its place, so that the same locator serves both pages
    // that show the order.
    const kept = top.locator('.animal', { hasText: first!.animal.code }).getByRole('checkbox')
    await expect(ticked).toHaveCount(2)
    await kept.tap()
    // The tick set in the copy opened from the chat has to appear on the first page too, two steps
    // back. Both show one choice: 2 ticks become 3 here, and are still 3 there.
    await expect(ticked).toHaveCount(3)
    await page.goBack()
    // Waits until the first step back is done, so that the second one starts from the chat.
    await expect(page).toHaveURL(/msg.*chat/)
    await page.goBack()
    await expect(ticked).toHaveCount(3)
    // Leaves two ticks again, which the button needs to be found, as acceptsTwo matches a count of
    // 2 and no other.
    await kept.tap()
    await expect(top.getByText(texts.changed[lang], { exact: true }).first()).toBeVisible()
    await button.tap()
    await expect(page.getByText(changedMeanwhile[lang])).toBeVisible()
    // Still 2 means that none of the attempts so far has sold anything. The accept that follows is
    // the first made with the current terms in sight.
    expect(order.status).toBe(2)
    await accept()
    await expect.poll(() => order.status).toBe(8)
    expect([first, second, third].map((one) => one!.pair)).toEqual(['8-1', '8-0', '8-0'])
  })

  test(`a tap that lands elsewhere, as the buyer has just come, ticks nothing (${lang})`, async ({ visit, world }) => {
    await local(world, 'buyerOrders', { count: 3 })
    await local(world, 'buyerAnswers')
    const [order] = world.local.world.orders.list
    // Holds back the buyer's details for two seconds, so that the order is drawn first and moves
    // when they come in.
    await local(world, 'fail', { path: `songge/songge/${order!.songgeId}`, delay: 2000 })
    const page = await visit(`/pages/pasture/${detail}?id=${order!.id}`, { lang, as: '13800000001', pasture: 1 })
    const ticked = page.locator('.animal [role=checkbox][aria-checked=true]')
    await expect(ticked).toHaveCount(3)
    // Makes sure that the buyer is still missing. Without this the tap below might fall on a page
    // that has already settled.
    await expect(page.locator('.buyer')).toHaveCount(0)
    // Sooner than any finger
    await page.evaluate(
      () =>
        new Promise<void>((tapped) =>
          new MutationObserver((_, watching) => {
            if (!document.querySelector('.buyer')) return
            // The click changes the document itself, so the observer stops before it and can't
            // fire a second time.
            watching.disconnect()
            // Measures where the checkbox is at that instant and clicks whatever lies at the
            // point, as a finger would. A click on the element itself would bypass anything that
            // covers it or guards it.
            const { x, y } = document.querySelector('.animal [role=checkbox]')!.getBoundingClientRect()
            ;(document.elementFromPoint(x + 5, y + 5) as HTMLElement).click()
            tapped()
          }).observe(document.body, { childList: true, subtree: true }),
        ),
    )
    await pause(page)
    await expect(ticked).toHaveCount(3)
    // An ordinary tap a moment later works, 3 ticks becoming 2. So the first one was ignored for
    // its moment, and not because the checkbox is dead.
    await page.locator('.animal [role=checkbox]').first().tap()
    await expect(ticked).toHaveCount(2)
  })

  test(`he sells no animal that a colleague has marked as lost (${lang})`, async ({ visit, world }) => {
    await local(world, 'buyerOrders', { count: 3 })
    await local(world, 'buyerAnswers')
    const order = world.local.world.orders.list[0]!
    await local(world, 'animalState', { id: order.animals[1]!.animal.id, status: 3 })
    const page = await visit(`/pages/pasture/${detail}?id=${order.id}`, { lang, as: '13800000001', pasture: 1 })
    // The lost animal is the second in the order but is expected first on the page, so places on
    // the screen must not be taken for places in order.animals.
    await expect(page.locator('.animal').first().getByText(texts.lost[lang], { exact: true })).toBeVisible()
    // Matches the beginning of the label only, as the count behind it is about to change.
    await page
      .getByRole('button', { name: new RegExp(`^${decisions.accept[lang]}`) })
      .last()
      .tap()
    await expect(page.getByText(decisions.lostAnimal[lang])).toBeVisible()
    await page.waitForTimeout(500)
    // After the message the lost animal no longer counts: 3 less 1 gives the (2) that this button
    // has to show.
    await page.getByRole('button', { name: acceptsTwo }).last().tap()
    await sayYes(page, lang)
    await expect.poll(() => order.animals.map(({ pair }) => pair)).toEqual(['8-0', '8-1', '8-0'])
  })

  test(`an order runs out while it is read, and leads back to the list of orders (${lang})`, async ({ visit, world }) => {
    const { orders: all } = world.local.world
    await local(world, 'orderState', { orderId: 37, status: 2 })
    await local(world, 'orderDeadline', { orderId: 37, seconds: 6 })
    const page = await visit(`/pages/pasture/${detail}?id=37`, { lang, as: '13800000001', pasture: 1 })
    // The deadline is six seconds off and loading takes time too, so the usual patience might not
    // do.
    await expect(page.getByText(texts.outOfTime[lang])).toBeVisible({ timeout: 15_000 })
    // Nothing lies below: the list of orders takes its place.
    await expect(page).toHaveURL(new RegExp(orders!))
    expect(all.get(37)!.status).toBe(0)
    // Asks only that the title be in the document, not that it be visible.
    await expect(page.locator('uni-page').last().getByText(list.title[lang]).first()).toBeAttached()
  })

  test(`on a new phone an order that a link opens stays open, and back leads to the pastures (${lang})`, async ({ page, visit, world }) => {
    const { id } = world.local.world.orders.list.find(({ ranchId }) => ranchId === 1)!
    // By the time that it comes the list below would have led away.
    await page.route(/OrderDetail[^/]*\.js$/, (code) => setTimeout(() => void code.continue(), 2500))
    // Pasture 0 stands for a phone on which none has been chosen yet. The link names the list, and
    // the list opens the order from orderId.
    await visit(`/pages/pasture/${orders}?orderId=${id}`, { lang, as: '13800000001', pasture: 0 })
    await expect(page.getByText(texts.title[lang]).last()).toBeVisible({ timeout: 15_000 })
    await expect(page).toHaveURL(new RegExp(detail))
    await page.goBack()
    await expect(page).toHaveURL(new RegExp(`${lang}/mypasture`))
  })

  test(`before he sells a part of an order he reads how many animals that is (${lang})`, async ({ visit, world }) => {
    await local(world, 'buyerOrders', { count: 3 })
    const order = world.local.world.orders.list[0]!
    await local(world, 'buyerWantsPart', { orderId: order.id, count: 2 })
    const page = await visit(`/pages/pasture/${detail}?id=${order.id}`, { lang, as: '13800000001', pasture: 1 })
    const accept = page.locator('uni-page').last().getByRole('button', { name: decisions.accept[lang], exact: true })
    await accept.tap()
    // The question must begin with the number 2. The \D after it keeps 20 or 23 from passing.
    await expect(page.locator('.uni-modal__bd, .question')).toHaveText(/^2\D/)
    await sayYes(page, lang)
    // A sale of the part that the buyer asked for ends in status 3, where holding back an animal
    // in the tests above led to 8.
    await expect.poll(() => order.status).toBe(3)
  })

  test(`a pasture keeps an order that the buying point wants to cancel (${lang})`, async ({ visit, world }) => {
    const { orders: all } = world.local.world
    await local(world, 'orderState', { orderId: 43, status: 4 })
    await local(world, 'buyerCancels', { orderId: 43 })
    const page = await visit(`/pages/pasture/${detail}?id=43`, { lang, as: '13800000001', pasture: 1 })
    const button = (name: string) => page.locator('uni-page').last().getByRole('button', { name, exact: true })
    // Whoever taps the wrong one goes back, and has agreed to nothing.
    const question = page.getByText(decisions.askToCancel[lang])
    await button(decisions.agreeToCancel[lang]).tap()
    await expect(question).toBeVisible()
    await expect(page.getByText(general.back[lang], { exact: true })).toBeVisible()
    await page.goBack()
    await expect(question).toBeHidden()
    // Going back closed the question and sent nothing: 6 is the status that the wish to cancel
    // gave the order.
    expect(all.get(43)!.status).toBe(6)

    // The first refusal fails with a message from the server, which the page must show as it is.
    // The second tap gets through and returns the order to 4, where it stood before the wish to
    // cancel.
    await local(world, 'fail', { path: 'purchase/livestockordercancel/43', code: 500, msg: '稍后再试' })
    const keep = button(decisions.refuseToCancel[lang])
    await keep.tap()
    await expect(page.getByText('稍后再试')).toBeVisible()
    await keep.tap()
    await expect.poll(() => all.get(43)!.status).toBe(4)
  })
}
