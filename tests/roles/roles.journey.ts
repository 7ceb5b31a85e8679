/*
 * Follows role applications from the form to the new home, and the ways between the homes. An
 * application is filled in, sent through arranged failures, decided by calling `reviewRole` on the
 * local world, and then used to switch. After sending, the tests look into the world's lists of
 * applications, where a repeated request would show as a second entry. Pages that expect a record
 * receive it as JSON in their address.
 */
import { herdsman } from '../../src/common/texts/herdsman'
import { expect, local, test } from '../journey'

/**
 * Quotes, braces or an ampersand in the record would break the address, hence the encoding. The
 * result brings its own question mark and is appended directly to a path.
 */
const item = (record: object) => `?item=${encodeURIComponent(JSON.stringify(record))}`

test('a herdsman applies to manage his village, is refused with a reason, mends it and moves into the new home', async ({
  visit,
  world,
}) => {
  const page = await visit('/pages/herdsman/cn/my/myRole/myRole', { as: '13800000002' })
  const button = (text: string) => page.locator('.button:visible', { hasText: text })
  await page.getByText('嘎查村管理员').click()
  await button('申请').click()

  // The names of the village come with the choice.
  await local(world, 'fail', { path: 'config/region/1525260201/parents', times: 9, silent: true })
  await page.getByText('请选择地区').click()
  // The loop walks this object in the order it is written, from the league down to the village.
  // Keep that order: each level offers its names only after the one above is chosen.
  const levels = { 盟市: '锡林郭勒盟', 旗县: '西乌珠穆沁旗', 苏木镇: '乌兰哈拉嘎苏木', 嘎查村: '萨如拉努特格嘎查' }
  for (const [level, name] of Object.entries(levels)) {
    await page.getByText(level, { exact: true }).last().click()
    await page.getByText(name).last().click()
  }
  await page.locator('.uni-page-head-btn:visible').last().click()
  await page.locator('input:visible').nth(0).fill('其其格')
  // The last digit is wrong on purpose. The weighted sum of the first 17 digits is 212, and 212
  // mod 11 = 3 calls for the check digit 9, so 8 is refused and the later 9 accepted. The spaces
  // must not matter in either case.
  await page.locator('input:visible').nth(1).fill('152526 19800101 0018')
  await button('生成模板').click()
  await expect(page.getByText('请输入正确的身份证号')).toBeVisible()
  await page.locator('input:visible').nth(1).fill('152526 19800101 0019')
  // Correcting the number alone draws nothing. The paper appears only once the template is asked
  // for again.
  await expect(page.locator('.paper')).toHaveCount(0)
  await button('生成模板').click()
  await expect(page.locator('.paper')).toBeVisible()

  // Sent without the attachment first, which the form has to notice by itself.
  await button('提交').click()
  await expect(page.getByText('请上传证明')).toBeVisible()
  const chooser = page.waitForEvent('filechooser')
  await page.locator('.add:visible').click()
  await (await chooser).setFiles('src/static/logo.png')
  await expect(page.getByText('上传成功')).toBeVisible()
  await local(world, 'fail', { path: 'village/villagemanagerapply', method: 'POST', code: 500, msg: '服务繁忙' })
  await button('提交').click()
  await expect(page.getByText('申请失败,服务繁忙')).toBeVisible()
  // After the plain refusal comes an answer that gets lost, together with a double click. The page
  // must still arrive at the waiting state.
  await local(world, 'fail', { path: 'village/villagemanagerapply', method: 'POST', silent: true, after: true })
  await button('提交').dblclick()
  await expect(page.getByText('审核中')).toBeVisible()
  // A function, so that each check filters the list afresh. Comparing with an array of one also
  // fails when there are two applications.
  const own = () => world.local.world.villageApplies.filter(({ userId, roleId }) => userId === 2 && roleId === 8)
  expect(own()).toMatchObject([{ name: '其其格', mobile: '13800000002', regionId: 1525260201, status: 1 }])

  // With a reason the application is turned down. The same call without one, further below,
  // accepts it.
  await local(world, 'reviewRole', { mobile: '13800000002', reason: '证明看不清' })
  await page.getByText('审核中').click()
  await expect(page.getByText('证明看不清')).toBeVisible()
  await button('修改').click()
  await expect(page.getByText('审核中')).toBeVisible()
  // Still one entry, again with status 1: mending an application does not leave the refused one
  // beside a new one.
  expect(own()).toMatchObject([{ status: 1 }])

  await local(world, 'reviewRole', { mobile: '13800000002' })
  await page.goto(`${world.url}/#/pages/herdsman/cn/my/myRole/ApplicationRoleapply`)
  // The address before differs only behind the `#`, which does not load the document again. The
  // reload makes the app start afresh and ask for the decided application.
  await page.reload()
  // The number is shown masked, with only its first and last three digits readable.
  await expect(page.getByText('152*********019')).toBeVisible()
  await button('切换').click()
  await expect(page).toHaveURL(/pages\/index\/index/)
  expect(await page.evaluate(() => localStorage.getItem('userCurrentRole'))).toContain('villageAdmin')
})

test('who works somewhere has his certificate stamped, and a herdsman is at home in his village', async ({ visit, world }) => {
  const applicant = {
    roleId: 4,
    regionId: 152526,
    name: '其其格',
    mobile: '13800000002',
    idCard: '152526198611021284',
    workUnit: '公安局',
    workDepart: '治安大队',
  }
  const as = '13800000002'
  const page = await visit(`/pages/herdsman/mn/my/myRole/SubmitAttachments${item(applicant)}`, { as, lang: 'mn' })
  await expect(page.locator('.paper')).toBeVisible()
  const chooser = page.waitForEvent('filechooser')
  await page.locator('.add:visible').click()
  await (await chooser).setFiles('src/static/logo.png')
  // The add button goes away once the picture is in place, so this waits for the upload before the
  // form is sent.
  await expect(page.locator('.add:visible')).toHaveCount(0)
  await local(world, 'fail', { path: 'permission/roleapply/save/user', method: 'POST', silent: true, after: true })
  await page.locator('.end .button:visible').first().dblclick()
  // Exactly one application is expected, in spite of the double click and the lost answer.
  await expect.poll(() => world.local.world.identityApplies).toMatchObject([{ userId: 2, status: 0, identity: { roleId: 4 } }])
  await expect(page.locator('.paper')).toHaveCount(0)

  // The returned page is not kept. The steps below go on with `page`, so this call has to open the
  // address in that same page.
  await visit(`/pages/herdsman/cn/my/myRole/SwitchRoles${item({ id: 1, roleId: 9, roleName: '牧民' })}`, { as })
  await page.locator('.button:visible', { hasText: '切换' }).click()
  await expect(page.getByText('萨如拉努特格嘎查').first()).toBeVisible()
})

test('everybody finds the other homes from his own tab, and the way back', async ({ visit, world }) => {
  const page = await visit('/pages/herdsman/mn/my/myRole/myRole', { as: '13800000005', lang: 'mn' })
  // `hasText` matches part of a row's text, so a row is found even when it also shows a state such
  // as the current role.
  const choose = (text: string) => page.locator('.row:visible', { hasText: text }).click()
  await choose(herdsman.common.herdsmanHelpMn.mn)
  await expect(page).toHaveURL(/pages\/index\/index/)
  // Another language begins in the market, where nobody is in a role.
  await page.goto(`${world.url}/#/pages/herdsman/mn/my/systemSettings/SetLanguage`)
  await choose('简体中文')
  await page.locator('.uni-tabbar__item').last().click()
  await choose('我的角色')
  await expect(page.locator('.row:visible', { hasText: '生产帮' })).toContainText('点击切换')
  await choose('生产帮')
  await expect(page).toHaveURL(/pages\/index\/index/)
  // This home has its own `.tab` elements, unlike the market above, whose tabs are
  // `.uni-tabbar__item`.
  await page.locator('.tab:visible').last().click()
  await choose('我的角色')
  // The same row offered to switch before. Now that the user has entered this home, it must name
  // it as the current role.
  await expect(page.locator('.row:visible', { hasText: '生产帮' })).toContainText('当前角色')
  await choose('首页')
  await expect(page.getByText('更多分类')).toBeVisible()
})
