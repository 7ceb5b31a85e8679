/*
 * Follows users through choosing a region, joining a pasture by its code, verifying a name and
 * entering a pasture, including what happens when the server or the network fails. The tests check
 * the page first and then the other side: the objects of the local world, or the list of requests
 * that its server returns under `/local/requests`. That list also shows what was not sent. The
 * helpers at the top look only at the visible page, because several `uni-page` elements can be in
 * the document at once.
 */
import type { Page } from '@playwright/test'
import { expect, local, test } from '../journey'

const rows = (page: Page) => page.locator('uni-page:visible .row')
const confirm = (page: Page) => page.locator('uni-page:visible .uni-page-head-btn').last()

/** Chooses in a row, and tells what. */
async function choose(page: Page, row: number, option: number): Promise<string> {
  // Both indexes count from zero: `choose(page, 1, 10)` opens the second row and takes the
  // eleventh option.
  await rows(page).nth(row).click()
  const chosen = page.locator('uni-page:visible .option').nth(option)
  // Read before the click, as the option need not be there any more afterwards.
  const name = (await chosen.textContent())!
  await chosen.click()
  // Waits until the choice has landed in its row, so that a following call starts from the new
  // state.
  await expect(rows(page).nth(row)).toContainText(name)
  return name
}

for (const lang of ['cn', 'mn'] as const) {
  test(`a herdsman moves his market to another league (${lang})`, async ({ visit, world }) => {
    const page = await visit('/pages/tabBar/home', { lang, as: '13800000001' })
    await page.locator('.place').click()
    await choose(page, 1, 10)
    const banner = await choose(page, 2, 2)
    // The order matters: a banner is chosen first, then another league above it. The banner
    // belongs to the former league and has to disappear from its row.
    const league = await choose(page, 1, 4)
    await expect(rows(page).nth(2)).not.toContainText(banner)

    // The second click of the pair must not lead anywhere beyond the home page.
    await confirm(page).dblclick()
    await expect(page).toHaveURL(/tabBar\/home$/)
    await expect(page.locator('.place')).toHaveText(league)
    const { regions } = world.local.world
    // The page shows names only, so the region is found by its name in the language of the test,
    // to get the id that the search must have carried.
    const chosen = regions.all.find(({ name, nameMn }) => league === (lang === 'cn' ? name : nameMn))!
    const searches = (await (await fetch(`${world.url}/local/requests`)).json()) as { path: string; fields?: { regionId?: string } }[]
    const last = searches.filter(({ path }) => path.startsWith('search/')).pop()
    // The field is compared as a number. Without a search or without the field,
    // `Number(undefined)` gives NaN, which fails the check.
    expect(Number(last?.fields?.regionId)).toBe(chosen.id)
  })
}

test('a role is applied for in a village', async ({ visit }) => {
  const page = await visit('/pages/herdsman/cn/home/regionChoose?type=role', { as: '13800000005' })
  await choose(page, 1, 10)
  // Only the league is set at this point. For a role that is not deep enough, so the page asks for
  // the village and stays open.
  await confirm(page).click()
  await expect(page.getByText('请填写到嘎查村')).toBeVisible()
  await expect(page).toHaveURL(/regionChoose/)
})

test('a newcomer asks by its code to join a pasture, and opens the card of a person', async ({ visit, world }) => {
  const { pastures, people } = world.local.world
  const page = await visit('/pages/tabBar/home', { as: '13800000005' })
  // Enters the content of a code as text, in the place where a camera would otherwise supply it.
  const scan = async (text: string) => {
    await page.locator('.menu').click()
    await page.locator('.entry').click()
    await page.getByPlaceholder('二维码内容').fill(text)
    await page.getByRole('button', { name: '确认' }).click()
  }

  // The first code names another app, the second names this app but a pasture that does not exist.
  // Only the second may reach the server, as the requests counted at the end show.
  await scan('https://other.example/?app=other&biz=ranch&val=1')
  await scan('?app=lanxi&biz=ranch&val=no%26such')
  await expect(page.getByText('二维码无效')).toBeVisible()
  await scan(`https://lanxi.example/?app=lanxi&biz=ranch&val=${pastures.get(1)!.qrCode}`)
  await expect(page.getByText('已发送加入牧场申请!')).toBeVisible()
  expect(pastures.applications).toMatchObject([{ ranchId: 1, userId: 5, status: 0 }])

  await scan(`?app=lanxi&biz=herdsman&val=${people.get(2)!.code}`)
  await expect(page).toHaveURL(/cn\/home\/businessInformation\?userId=2$/)
  const sent = (await (await fetch(`${world.url}/local/requests`)).json()) as { path: string; fields?: object }[]
  const asked = sent.filter(({ path }) => path === 'ranch/ranchapplication').map(({ fields }) => fields)
  // Three pasture codes were scanned, but exactly two requests are expected, since an array in
  // `toMatchObject` must also match in length. The value arrives as `no%26such`: it is passed on
  // as written in the code, not decoded to `no&such`.
  expect(asked).toMatchObject([{ ranchQrCode: 'no%26such' }, { ranchQrCode: pastures.get(1)!.qrCode }])
})

/**
 * Builds a successful answer, with code 0, around a verification record. The cases below use
 * status 0 for one that is still being examined and 2 for a rejected one.
 */
const verification = (type: number, status: number) => ({ code: 0, msg: 'ok', result: { id: 1, type, status } })

// Each case gives a title, the server's answer, the expected standing and the question asked
// before verifying again. Where the question is undefined, the click leads straight to the
// verification page.
for (const [what, answer, state, question] of [
  ['nobody has verified', { code: 7, msg: '未实名认证' }, '实名认证(未认证)牧民权限(实名认证后确定)', undefined],
  ['is under review', verification(0, 0), '实名认证(审核中)牧民权限(审核中)', '实名认证审核中,您是否要重新认证?'],
  ['was rejected', verification(0, 2), '实名认证(已拒绝)牧民权限(实名认证后确定)', '实名认证已拒绝,您是否要重新认证?'],
] as const) {
  test(`a name that ${what} is verified from the own page`, async ({ visit, world }) => {
    await local(world, 'fail', { path: 'user/realauthentication/user', times: 9, body: JSON.stringify(answer) })
    const page = await visit('/pages/tabBar/mine', { as: '13800000001' })
    await expect(page.locator('.standing')).toHaveText(state)
    await expect(rows(page).first()).toContainText('已锁定(牧民权限解锁)')
    await page.locator('.standing').click()
    if (question) {
      await expect(page.getByText(question)).toBeVisible()
      await page.getByText('重新认证', { exact: true }).click()
    }
    await expect(page).toHaveURL(/cn\/my\/realNameAuthentication\/realNameAuthenticationBank$/)
  })
}

for (const lang of ['cn', 'mn'] as const) {
  test(`a villager enters his pasture, with or without a network (${lang})`, async ({ visit, world }) => {
    // A server that is busy once ends no login.
    await local(world, 'fail', { path: 'user/user', code: 500, msg: '服务繁忙' })
    const page = await visit('/pages/tabBar/mine', { lang, as: '13800000001' })
    await expect(page.locator('.name')).toHaveText('巴雅尔')
    await expect(page.locator('.mark').first()).toHaveText(/\(.+\)/)
    await expect(page.locator('.locked')).toHaveCount(0)

    // Cut off only after the page has loaded, so that just the step into the pasture fails: it has
    // to say so and stay where it is.
    await page.context().setOffline(true)
    await rows(page).first().click()
    await expect(page.getByText(lang === 'cn' ? '请求失败' : 'ᠰᠦᠯᠵᠢᠶ᠎ᠡ')).toBeVisible()
    await expect(page).toHaveURL(/tabBar\/mine$/)
    await page.context().setOffline(false)
    // The double click must open the pasture page once. The single `goBack` further down relies on
    // that to arrive at the own page again.
    await rows(page).first().dblclick()
    await expect(page).toHaveURL(new RegExp(`ranch/${lang}/tabBar/ranchIndex$`))

    // A user whom the server no longer knows is signed out. What the page was still asking before he left it does not count.
    await local(world, 'fail', { path: 'user/user', times: 3, code: 500, msg: '用户不存在' })
    await page.goBack()
    // The two address checks follow in this order because the own page appears first and is left
    // for the login only after the server has answered.
    await expect(page).toHaveURL(/tabBar\/mine$/)
    await expect(page).toHaveURL(/login\/cn\/login$/)
    expect(await page.evaluate(() => localStorage.getItem('token'))).toBeNull()
  })
}
