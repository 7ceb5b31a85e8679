/*
 * Drives the ways in which an account proves who it is: by photographs of a card, by a face check
 * on an outside page, by name and number, or as a firm. The tests share one account without a
 * verification, and `photograph`, which fills the empty picture places from first to last.
 * Triggers of the local server lose answers, refuse or grant, after which the page and the record
 * in the world must agree. The record is read once and without waiting, so those reads come after
 * the page has shown that the request is through.
 */
import type { Page } from '@playwright/test'
import { herdsman } from '../../src/common/texts/herdsman'
import { words } from '../../src/common/texts/words'
import { texts } from '../../src/screens/identity/card/texts'
import { expect, local, pause, press, test, top } from '../journey'

const newcomer = '13800000005'
const cards = 'server/pictures/cards'

/** Photographs what the next empty place wants. */
async function photograph(page: Page, card: string) {
  const places = page.locator('[aria-label="+"]:visible')
  // `count` does not wait: on a page not yet drawn it would give 0, and the last line would then
  // wait for -1 places.
  await expect(places.first()).toBeVisible()
  const left = await places.count()
  const chooser = page.waitForEvent('filechooser')
  await places.first().click()
  await (await chooser).setFiles(`${cards}/${card}.png`)
  // A filled place loses its plus: of two empty ones, one is left. Waiting for that keeps the next
  // call from tapping the same place again.
  await expect(places).toHaveCount(left - 1)
}

for (const lang of ['cn', 'mn'] as const) {
  test(`a newcomer proves who he is by his card and his portrait (${lang})`, async ({ visit, world }) => {
    // Looked up anew at each call, as the verification is missing at first and is put there later
    // by the server.
    const record = () => world.local.world.people.withMobile(newcomer)!.verification
    const page = await visit(`/pages/herdsman/${lang}/my/realNameAuthentication/realNameAuthenticationBank`, { lang, as: newcomer })
    const go = page.locator('.end .button:visible')

    // The server's first answer is lost, or it fails: nothing of what was photographed is.
    await local(world, 'fail', { path: 'user/realauthentication/idcard/ocr', ...(lang === 'cn' ? { silent: true } : { status: 500 }) })
    await photograph(page, 'tuya-front')
    await photograph(page, 'back')
    await go.click()
    const box = page.locator('.box')
    // The name can show only if the reading that failed above was made up for, without new
    // photographs.
    await expect(box.getByText('图雅')).toBeVisible()
    await box.getByText(lang === 'cn' ? '确认提交' : words.submit.mn, { exact: true }).click()

    await expect(page).toHaveURL(/realNameAuthPhoto/)
    await photograph(page, 'tuya-front')
    await local(world, 'fail', { path: 'user/realauthentication/idcard/validity', code: 500, msg: '人脸与身份证不符' })
    await go.click()
    await expect(page.getByText('人脸与身份证不符')).toBeVisible()
    // A refused portrait must leave no record behind, not even an unfinished one.
    expect(record()).toBeUndefined()
    await local(world, 'fail', { path: 'user/realauthentication/idcard/validity', silent: true, after: true })
    // The check succeeds but its answer is lost, and the button is tapped twice: he must still get
    // away from the page, with one granted record.
    await go.dblclick()
    // The pattern fits the addresses of both the card page and the portrait page, so it is met
    // only when he has left the two.
    await expect(page).not.toHaveURL(/realNameAuth/)
    expect(record()).toMatchObject({ type: 0, status: 1, personalAuthEntity: { name: '图雅' } })
  })

  test(`where the facts of a card would stand he reads that it could not be read, and no message lies over it (${lang})`, async ({
    visit,
  }) => {
    const page = await visit(`/pages/herdsman/${lang}/my/realNameAuthentication/realNameAuthenticationBank`, { lang, as: newcomer })
    // The wrong side
    await photograph(page, 'back')
    await photograph(page, 'back')
    await page.locator('.end .button:visible').click()
    await expect(page.locator('.box').getByText(texts.unreadable[lang])).toBeVisible()
    // One match is the text in the box; a message over the page would be a second. The short
    // timeout matters, because this check is repeated until it holds, and a message that fades by
    // itself would go unnoticed in a longer wait.
    await expect(page.getByText(texts.unreadable[lang])).toHaveCount(1, { timeout: 1000 })
  })
}

for (const lang of ['cn', 'mn'] as const) {
  test(`a firm that wants to publish reads that it has to be taken back first, and then finds the form (${lang})`, async ({
    visit,
    world,
  }) => {
    const firm = { id: 900, type: 1, status: 0, companyAuthEntity: {} } as const
    const user = world.local.world.people.withMobile(newcomer)!
    // A copy, so that `firm` keeps its first state for the comparison below even if the server
    // changes the user's record in place.
    user.verification = { ...firm }
    const page = await visit('/pages/tabBar/home', { lang, as: newcomer })
    // The Chinese pages ask with the framework's own modal, the Mongolian ones with a box of the
    // app.
    const yes = page.locator(lang === 'cn' ? '.uni-modal__btn_primary:visible' : '.buttons .yes:visible')
    // Both `top` and this locator are evaluated at each use, so they follow whichever page lies on
    // top at that moment.
    const photos = top(page).locator('[aria-label="+"]')
    await page.locator('.uni-tabbar__item').nth(1).click()
    await page.locator('.button:visible', { hasText: words.post[lang] }).click()
    await expect(page.getByText(words.isItCertifiedNow[lang])).toBeVisible()
    await yes.click()

    await expect(top(page).getByText(herdsman.common.businessesApply[lang])).toBeVisible()
    await expect(top(page).getByText(texts.firmFirst[lang])).toBeVisible()
    await expect(photos).toHaveCount(0)
    // The single button leads to the application; while the firm's record stands, nothing else is
    // offered.
    await expect(top(page).locator('.button')).toHaveCount(1)
    await press(page, herdsman.viewApplication[lang])
    // Looking at the application must not alter it; only the answer to the question below takes it
    // back.
    expect(user.verification).toEqual(firm)
    await press(page, words.revokeCertification[lang])
    await yes.click()
    // The two empty places appear when the form is there, so by the next line the record has been
    // removed.
    await expect(photos).toHaveCount(2)
    expect(user.verification).toBeUndefined()
  })
}

test('who has his face checked on an outside page comes back by himself, and no link chooses that page', async ({ visit, world }) => {
  const own = '/pages/herdsman/cn/my/realNameAuthentication'
  const page = await visit(`${own}/realNameAuthentication`, { as: newcomer })
  await photograph(page, 'tuya-front')
  await photograph(page, 'back')
  await page.locator('.end .button:visible').click()
  // The outside page runs in a frame and takes its time, hence the longer wait.
  await expect(page.frameLocator('iframe').getByText('识别完成')).toBeVisible({ timeout: 15_000 })
  expect(world.local.world.people.withMobile(newcomer)!.verification).toMatchObject({ status: 0, personalAuthEntity: { name: '图雅' } })
  // The end of the pattern holds for the page he started from, but not for the progress page.
  await expect(page).toHaveURL(/realNameAuthentication$/)
  await expect(page.locator('iframe')).toHaveCount(0)

  await visit(`${own}/realNameProgress?url=${encodeURIComponent(`${world.url}/static/logo.png`)}`, { as: newcomer })
  // Awaited first, because the absence of a frame would also hold on a page that has not drawn
  // anything yet.
  await expect(page.getByText('实名认证进度')).toBeVisible()
  await expect(page.locator('iframe')).toHaveCount(0)
})

test('who fails the face check stays, who passes sees it, and can take it back', async ({ visit, world }) => {
  const page = await visit('/pages/herdsman/cn/my/Realname/realName', { as: newcomer })
  await page.getByText('现在认证').click()
  await page.getByText('个人', { exact: true }).click()
  const go = page.locator('.end .button:visible')
  const [name, number] = [page.locator('input:visible').nth(0), page.locator('input:visible').nth(1)]
  await name.fill('浩道')
  // The number ends in 8 where its first 17 digits call for 7, so it is refused before a face
  // check is asked for.
  await number.fill('152525199104231278')
  await go.click()
  await expect(page.getByText('请填写正确的身份证号!')).toBeVisible()

  // The right check digit this time, typed in groups: the spaces must not make the number wrong.
  await number.fill('152525 19910423 1277')
  // Sets the outcome of the next check only; it has to be in place before the button is tapped.
  await local(world, 'nextFace', { remark: 204 })
  await go.click()
  await expect(page.getByText('人脸比对不一致!')).toBeVisible()
  // A code that sounds like success counts for nothing while the record says otherwise.
  await local(world, 'nextFace', { remark: 200 })
  await pause(page)
  await go.click()
  await expect(page.getByText('未认证')).toBeVisible()
  await expect(page).toHaveURL(/modifyrealpeople/)
  await pause(page)
  // No outcome is set for this round. The answer to the reading of the result is lost once, and
  // the page must show the success all the same.
  await local(world, 'fail', { path: 'user/realauthentication/third', method: 'GET', silent: true, after: true })
  await go.click()
  await expect(page.getByText('个人已认证')).toBeVisible()
  // The number stands in no address, and is masked where it need not be read.
  const requests = (await (await fetch(`${world.url}/local/requests`)).json()) as { method: string }[]
  // The eight digits are the birth date inside the number, its 7th to 14th digit. Finding them in
  // a request that carries its data in the address would mean that the number was sent there.
  expect(JSON.stringify(requests.filter(({ method }) => method === 'GET'))).not.toContain('19910423')
  await page.getByText('查看申请').click()
  await expect(page.getByText('152*********277')).toBeVisible()
  expect(page.url()).not.toContain('19910423')

  await page.getByText('撤销认证').click()
  await page.getByText('确认', { exact: true }).click()
  await expect(page.getByText('未认证')).toBeVisible()
  expect(world.local.world.people.withMobile(newcomer)!.verification).toBeUndefined()
})

test('a firm applies, is refused, and applies again', async ({ visit, world }) => {
  const record = () => world.local.world.people.withMobile(newcomer)!.verification
  const page = await visit('/pages/herdsman/cn/my/Realname/realName', { as: newcomer })
  const go = page.locator('.end .button:visible')

  // Runs twice, the second time after a refusal, and fills in the whole form each time.
  async function apply(companyName: string) {
    await page.getByText('现在认证').click()
    await page.getByText('企业', { exact: true }).click()
    const line = (label: string) => page.locator('.line:visible', { hasText: label })
    await line('企业类型').locator('.picked').click()
    // The wheel is accepted as it stands; this choice is the type 231 in the record and the kind
    // of company that is read at the end.
    await page.locator('.answer.yes').click()
    await line('企业名称').locator('textarea').fill(companyName)
    await line('统一社会信用代码').locator('input').fill('91152525MA0N1A2B3C')
    await line('法人代表').locator('input').fill('图雅')
    await line('法人身份证号码').locator('input').fill('152526198611021284')
    await line('注册资金').locator('input').fill('50万元')
    // Sent too early on purpose: date, address and pictures are still missing, and the form has to
    // hold it back.
    await go.click()
    await expect(page.getByText('请填写完整')).toBeVisible()
    await line('成立日期').locator('.picked').click()
    await page.getByLabel('«').click()
    await page.getByText('15', { exact: true }).nth(1).click()
    await page.getByText('确认', { exact: true }).click()
    await line('住所').locator('textarea').fill('乌里雅斯太镇')
    // One after another, since each call takes the first empty place. The order is thus that of
    // the places, and the last two pictures become the front and the back of the card.
    for (const card of ['back', 'tuya-front', 'back']) await photograph(page, card)
    await local(world, 'fail', { path: 'user/realauthentication/save', method: 'POST', silent: true, after: true })
    await go.click()
    await expect(page.getByText('企业审核中')).toBeVisible()
  }

  await apply('乌珠穆沁牧业')
  await local(world, 'reviewVerification', { mobile: newcomer, refused: true })
  await page.reload()
  await expect(page.getByText('企业审核已驳回')).toBeVisible()
  // Another name than before, so that the record shows whether the second application took the
  // place of the first.
  await apply('乌珠穆沁牧业合作社')
  const { companyAuthEntity: firm } = record()!
  expect(firm).toMatchObject({ companyName: '乌珠穆沁牧业合作社', typeId: 231 })
  // Ids rise with each upload: if the front is file 12, the back is 13. Pictures put in each
  // other's place would give 13 and 12, and fail here.
  expect(firm!.cardBackFileId).toBe(Number(firm!.cardFrontFileId) + 1)
  await local(world, 'reviewVerification', { mobile: newcomer })
  await page.getByText('查看申请').click()
  await expect(page.getByText('有限责任公司')).toBeVisible()
})
