import type { Page } from '@playwright/test'
import type { Receipt } from '../../server/orders/records'
import type { Pair } from '../../server/orders/states'
import type { Running } from '../../server/serve'
import { texts as collection } from '../../src/screens/orders/collection/texts'
import { arbitration, payment, refusal, steps } from '../../src/screens/orders/animal/texts'
import { schemePages } from '../../src/screens/orders/animal/schemes'
import { expect, local, test } from '../journey'

type Lang = 'cn' | 'mn'
type Words = Record<Lang, string>

const detail = { cn: '/pages/pasture/cn/Sell/sellnew', mn: '/pages/pasture/mn/share/management/Haseder' }

/** A herdsman with an order of one animal before him, and the others who have a say in it. */
async function begin(world: Running, lang: Lang, visit: (route: string, how: object) => Promise<Page>, pair: Pair = '4-4') {
  const { orders } = world.local.world
  const { orderId } = (await (await local(world, 'buyerOrders', { count: 1 })).json()) as { orderId: number }
  await local(world, 'orderState', { orderId, status: 4 })
  const order = orders.get(orderId)!
  const animal = order.animals[0]!
  await local(world, 'orderAnimalState', { animalId: animal.id, pair })

  const page = await visit(`${detail[lang]}?id=${orderId}`, { lang, as: '13800000001', pasture: order.ranchId })
  const top = page.locator('uni-page').last()
  /** However hurried he is */
  const press = (text: Words) => top.getByRole('button', { name: text[lang], exact: true }).last().dblclick()
  const yes = () => page.locator(lang === 'cn' ? '.uni-modal__btn_primary' : '.buttons .yes').last().click()
  const isThere = () => expect(page).toHaveURL(new RegExp(`${detail[lang]}\\?`))

  return {
    page,
    top,
    animal,
    press,
    yes,
    isThere,
    /** Whoever else has a say */
    others: (what: string, fields: object = {}) => local(world, what, { orderId, animalId: animal.id, ...fields }),
    async open() {
      await isThere()
      await top.getByText(animal.animal.code).click()
      await expect(page).toHaveURL(/livestockDetail/)
    },
    /** What was paid about the animal, each payment once */
    paid: () => orders.receiptsOf(order).filter(({ status }: Receipt) => status === 3).map(({ amount }: Receipt) => amount),
    requests: (path: string) => world.local.requests().filter((request) => request.path.startsWith(path)).length,
  }
}

for (const lang of ['cn', 'mn'] as const) {
  test(`a refusal to deliver goes to customer service, and is paid once though the answer is lost (${lang})`, async ({ visit, world }) => {
    const { animal, isThere, open, others, page, paid, press, top, yes } = await begin(world, lang, visit)
    await open()
    await press(steps.refuse)
    await press(refusal.submit)
    await expect(page.getByText(refusal.noAmount[lang])).toBeVisible()
    await top.locator('.line', { hasText: refusal.amount[lang] }).locator('input').fill('1,500')
    await press(refusal.submit)
    expect(animal.pair).toBe('4-4')
    await top.locator('.line', { hasText: refusal.amount[lang] }).locator('input').fill('150元')
    await press(refusal.submit)
    await isThere()
    expect([animal.pair, animal.pending!.amount]).toEqual(['20-20', 150])

    await others('buyerAnswersAnimal', { no: true })
    await open()
    await press(steps.arbitrateRefusal)
    if (lang === 'cn') await top.locator('textarea').fill('兽医让先留下')
    else {
      await top.locator('.field').click()
      await page.keyboard.type('a')
    }
    await press(arbitration.submit)
    await yes()
    await yes()
    await isThere()
    expect(animal.pair).toBe('53-22')

    await others('serviceDecides', { amount: 80.5 })
    await open()
    await press(steps.payCompensation)
    await expect(top.getByText('80.5')).toBeVisible()
    await local(world, 'fail', { path: 'purchase/alipay/refund', silent: true, after: true })
    await press(payment.online)
    await yes()
    await expect(page.getByText(payment.unknown[lang])).toBeVisible()
    await isThere()
    await expect(top.getByText(animal.animal.code)).toBeVisible()
    expect([animal.pair, paid()]).toEqual(['55-25', [80.5]])
  })
}
