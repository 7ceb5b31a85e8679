/*
 * Walks through the village manager's pages: the register, its forms, the applications, the
 * village's own profile and the tabs. Each test acts in the browser and then compares the live
 * records of the server's world, which it also changes in between to play a colleague. Requests
 * are made to fail, to be late or to lose their answer by a `local(world, 'fail', …)` placed
 * before the tap concerned. Many steps wait for a text before they go on, and this order matters:
 * a check that something is absent proves little while the page is still loading.
 */
import type { Page } from '@playwright/test'
import type { Villager } from '../../server/village/villagers'
import { general } from '../../src/common/texts/general'
import { herdsman } from '../../src/common/texts/herdsman'
import { expect, local, pause, sayYes, test } from '../journey'

const manager = '13800000003'
const village = 1525260201
/**
 * Pages underneath stay in the document but hidden, and `:visible` leaves them out. The text may
 * be part of a longer label.
 */
const button = (page: Page, text: string) => page.locator('.button:visible', { hasText: text })
/**
 * Taps the last button in the title bar. On a form it saves; on the page of one villager the same
 * place opens the form.
 */
const submit = (page: Page) => page.locator('.uni-page-head-btn:visible').last().click()

test('the manager finds one of 2,000 by letter and by name, and corrects his number', async ({ visit, world }) => {
  const page = await visit('/pages/index/index?userType=villageAdmin', { as: manager })
  await page.getByText('嘎查村牧民').click()
  // The three numbers belong together: 1200 and 800 make up the 2000.
  await expect(page.getByText('总人数2000人，已认证1200人，未认证800人')).toBeVisible()
  const index = page.locator('.bar .letter')
  await expect(index.last()).toHaveText('#')
  // At its edge a person is nearer.
  await index.last().tap({ position: { x: 4, y: 8 } })
  await expect(page.locator('.line .letter', { hasText: '#' })).toBeInViewport()
  // Only the rows near the screen are in the document. Were all 2,000 drawn, this count would show
  // it.
  expect(await page.locator('.person-row').count()).toBeLessThan(60)

  // The live record. It is given a remark that the form must not lose when it saves other fields.
  const wanted = world.local.world.villagers.of(village).find(({ userId }) => !userId)!
  wanted.remarks = '冬营地在北山'
  // A copy, because `wanted` itself changes with the correction.
  const before = { ...wanted }
  await page.evaluate(() => scrollTo(0, 0))
  await expect(page.locator('.person-row').first()).toBeInViewport()
  // Another person comes under a finger as it lifts.
  const tapped = page.evaluate(
    () =>
      new Promise<void>((done) => {
        // Looked up each time, as the list may replace the element of the row.
        const first = () => document.querySelector<HTMLElement>('.person-row')!
        const { textContent } = first()
        const watching = new MutationObserver(() => {
          // Changes that leave the same person in the first row are not yet the moment to tap.
          if (first().textContent === textContent) return
          // Stops watching before the tap, so that what the tap changes does not set off another.
          watching.disconnect()
          first().click()
          done()
        })
        watching.observe(document.querySelector('.people')!, { subtree: true, childList: true, characterData: true })
      }),
  )
  // The search makes the first row change, so the watcher has to be there already. That is why
  // `tapped` is started above and awaited only below; awaited at once, it would wait forever.
  await page.locator('input:visible').fill(wanted.mobile)
  await tapped
  await pause(page)
  // The tap meant for the former person has opened nobody. The `$` tells the list from the pages
  // whose address goes on after `villager`.
  await expect(page).toHaveURL(/home\/villager$/)
  await page.getByText(wanted.mobile).click()
  await expect(page.getByText(wanted.idNumber)).toBeVisible()
  // The page shows the identity number, but the address, which is kept in histories, must not
  // carry it.
  expect(page.url()).not.toContain(wanted.idNumber)

  await submit(page)
  const mobile = page.locator('input:visible').last()
  // Written as people copy it; it is to be stored as 13811112222, without country code and
  // hyphens.
  await mobile.fill('+86 138-1111-2222')
  // An empty name is refused before the question is asked, so nothing is saved until the name is
  // filled in.
  await page.locator('input:visible').first().fill('')
  await submit(page)
  await expect(page.getByText('请输入姓名').last()).toBeVisible()
  await page.locator('input:visible').first().fill('乌日图')
  await submit(page)
  await sayYes(page)
  await expect(page.getByText('修改成功')).toBeVisible()
  await expect(page.getByText('总人数2000人')).toBeVisible()
  await expect(page.locator('.bar .letter').first()).toBeVisible()
  // Name and number have changed and nothing else has, the remark included.
  expect(wanted).toEqual({ ...before, name: '乌日图', mobile: '13811112222' })
  // The list is compared with its length: exactly one message went out, and to the new number.
  expect(world.local.world.textMessages).toMatchObject([{ mobile: '13811112222' }])
})

test('who has gone back from a correction sees it once it is saved', async ({ visit, world }) => {
  const { id } = world.local.world.villagers.of(village).find(({ userId }) => !userId)!
  const page = await visit(`/pages/villageAdmin/cn/home/villagerInfo?id=${id}`, { as: manager })
  await expect(page.getByText('未认证')).toBeVisible()
  await submit(page)
  await page.locator('input:visible').last().fill('13811112222')
  // The answer takes two seconds, which leaves time to go back before the correction is saved.
  await local(world, 'fail', { path: `village/villageherdsman/${id}`, method: 'PUT', delay: 2000 })
  await submit(page)
  await sayYes(page)
  // The question about saving has to be gone first, or the next yes could be given to the wrong
  // one.
  await expect(page.locator('.uni-modal:visible')).toHaveCount(0)
  await page.goBack()
  // Leaving while the saving is under way is asked about as well.
  await sayYes(page)
  await expect(page.getByText('修改成功')).toBeVisible()
  // This page was opened before the correction, so it must have taken over the new number.
  await expect(page.getByText('13811112222')).toBeVisible()
})

test('the text message goes to the number that a colleague has corrected', async ({ visit, world }) => {
  const villager = world.local.world.villagers.of(village).find(({ userId }) => !userId)!
  const page = await visit(`/pages/villageAdmin/cn/home/villagerEdit?id=${villager.id}`, { as: manager })
  await page.locator('input:visible').first().fill('乌日图')
  // A colleague corrects the number after the form has read it. Only the name was edited here, so
  // saving must not bring the old number back, and the message goes to 13811113333.
  villager.mobile = '13811113333'
  await submit(page)
  await sayYes(page)
  await expect.poll(() => world.local.world.textMessages).toMatchObject([{ mobile: '13811113333' }])
  expect(villager).toMatchObject({ name: '乌日图', mobile: '13811113333' })
})

test('who was deleted or registered meanwhile is told so, and not as saved', async ({ visit, world }) => {
  const { villagers } = world.local.world
  // Two people without an account: one to be deleted, one to be added a second time. The cast
  // gives the type checker the two entries.
  const [gone, known] = villagers.of(village).filter(({ userId }) => !userId) as [Villager, Villager]
  const page = await visit(`/pages/villageAdmin/cn/home/villagerEdit?id=${gone.id}`, { as: manager })
  await page.locator('input:visible').last().fill('13811112222')
  // Deleted while the form is open, so the correction no longer has anybody to go to.
  villagers.remove(gone)
  await submit(page)
  await sayYes(page)
  await expect(page.getByText('内容已删除')).toBeVisible()

  // Leads the same `page` on to the form for adding.
  await visit('/pages/villageAdmin/cn/home/villagerAdd', { as: manager })
  const { name, idNumber, mobile } = known
  // The fields stand in the order name, identity number, mobile. The number differs from the known
  // one, so that an overwritten record would be noticed.
  for (const [at, text] of [name, idNumber, '13811112222'].entries()) await page.locator('input:visible').nth(at).fill(text)
  // Lost before it takes effect: nobody is added, and the page must not claim that somebody was.
  await local(world, 'fail', { path: 'village/villageherdsman', method: 'POST', silent: true })
  await submit(page)
  await sayYes(page)
  // Waits for some message first, so that the missing success below is a real answer and not mere
  // haste.
  await expect(page.locator('uni-toast')).toBeVisible()
  await expect(page.getByText('添加成功')).toHaveCount(0)
  await submit(page)
  await sayYes(page)
  await expect(page.getByText('该身份证号已登记')).toBeVisible()
  // Being refused as already registered has left the existing record with its old number.
  expect(known.mobile).toBe(mobile)
})

test('somebody is added once though the answer is lost, and deleted', async ({ visit, world }) => {
  const { villagers } = world.local.world
  const page = await visit('/pages/villageAdmin/cn/home/villager', { as: manager })
  await expect(page.getByText('总人数2000人')).toBeVisible()
  await pause(page)
  // A second tap while the form's code is on its way opens no second form.
  await page.route(/villagerAdd[^/]*\.js$/, async (code) => {
    // Holds the code of the form back for half a second, so that the second tap falls into the
    // gap.
    await page.waitForTimeout(500)
    await code.continue()
  })
  await page.locator('.uni-page-head-btn:visible').last().dblclick()
  await page.locator('input:visible').nth(0).fill('欧日格')
  // Typed in groups, as on the card, and stored without the spaces: 152526199001010013.
  await page.locator('input:visible').nth(1).fill('1525 2619 9001 0100 13')
  // Without a number nobody is told anything, and the switch doesn't say so either.
  await page.locator('uni-switch:visible').click()
  await expect(page.locator('.uni-switch-input-checked:visible')).toHaveCount(0)
  // The person is added and the answer is lost. The page must report success, and the total must
  // be 2001, not 2002.
  await local(world, 'fail', { path: 'village/villageherdsman', method: 'POST', silent: true, after: true })
  await submit(page)
  await sayYes(page)
  await expect(page.getByText('添加成功')).toBeVisible()
  await expect(page.getByText('总人数2001人')).toBeVisible()
  // A function, so that each check reads the register as it is by then.
  const added = () => villagers.of(village).filter(({ name }) => name === '欧日格')
  // One entry exactly, with an empty number, since none was given.
  expect(added()).toMatchObject([{ idNumber: '152526199001010013', mobile: '' }])

  await page.locator('input:visible').fill('欧日格')
  await page.getByText('欧日格').last().click()
  await button(page, '在线联系').click()
  await expect(page.getByText('此牧民尚未认证，无法在线联系')).toBeVisible()
  // Who could not be deleted is still looked at.
  await local(world, 'fail', { path: 'village/villageherdsman', method: 'DELETE', silent: true })
  await button(page, '删除').click()
  await sayYes(page)
  await expect(page.getByText('请求失败, 请检查网络连接')).toBeVisible()
  await page.waitForTimeout(1000)
  await button(page, '删除').click()
  await expect(page.getByText('您确定删除欧日格吗？')).toBeVisible()
  await sayYes(page)
  // Back from 2001 to 2000 after the second attempt.
  await expect(page.getByText('总人数2000人')).toBeVisible()
  expect(added()).toEqual([])

  // One of those whom the page has shown first does not come back when the register cannot be read anew.
  const { name, mobile } = villagers.of(village).find(({ userId, mobile }) => !userId && mobile)!
  // The search is by number, which is why somebody with a number was chosen above.
  await page.locator('input:visible').fill(mobile)
  await page.locator('.person-row:visible', { hasText: name }).click()
  // The deletion works, but reading the list afterwards fails. The page must then show no rows at
  // all instead of the earlier ones, in which the deleted person would still stand.
  await local(world, 'fail', { path: 'village/villageherdsman/manager', method: 'GET', silent: true })
  await button(page, '删除').click()
  await sayYes(page)
  await expect(page.getByText('加载失败')).toBeVisible()
  await expect(page.locator('.person-row:visible')).toHaveCount(0)
})

test('who is accepted stands in the register, and who is refused reads why', async ({ visit, world }) => {
  const { villagers, villageApplies } = world.local.world
  // The application is made on the server, which answers with the name to look for in the list.
  const { name } = (await (await local(world, 'applyToVillage')).json()) as { name: string }
  const page = await visit('/pages/villageAdmin/mn/home/applyherdsman', { as: manager, lang: 'mn' })
  await page.locator('.row', { hasText: name }).first().click()
  const accept = page.locator('.button:visible').first()
  await expect(accept).toBeVisible()
  // He has corrected his name since: the manager reads it first.
  const newest = villageApplies[villageApplies.length - 1]!
  newest.name = '乌日图'
  // The first tap accepts nothing, because the name is no longer the one he was shown. It brings
  // the new name, and the status stays 1 until he taps again.
  await accept.click()
  await expect(page.getByText('乌日图').last()).toBeVisible()
  expect(newest.status).toBe(1)
  await pause(page)
  // The acceptance is carried out and its answer lost; the manager still has to get back to the
  // list.
  await local(world, 'fail', { path: 'village/villageherdsmanapply', method: 'PUT', silent: true, after: true })
  await accept.click()
  await expect(page.locator('.row:visible').nth(5)).toBeVisible()
  expect(newest.status).toBe(2)
  // Being accepted puts the herder into the register of this village, with the corrected name and
  // tied to his account.
  expect(villagers.withAccount({ ...world.local.world.people.get(newest.userId)! })).toMatchObject({ name: '乌日图', regionId: village })

  // `filter` gives a new array, so `pop` takes the last open application from that one and leaves
  // the world's list whole.
  const next = villageApplies.filter(({ status }) => status === 1).pop()!
  await page.goto(`${world.url}/#/pages/villageAdmin/cn/home/herdsmandetails?id=${next.id}`)
  // The address differs only after the `#`, which does not load the document anew; the reload
  // does.
  await page.reload()
  await button(page, '拒绝').click()
  await page.locator('textarea:visible').fill('户口不在本嘎查')
  // Closing the box keeps what was written: it is opened again and confirmed without typing, and
  // the reason still arrives.
  await button(page, '取消').click()
  await button(page, '拒绝').click()
  await button(page, '确认').click()
  await expect.poll(() => next).toMatchObject({ status: 3, rejectReason: '户口不在本嘎查' })

  // What a colleague has decided meanwhile stays so, and is seen.
  const third = villageApplies.filter(({ status }) => status === 1).pop()!
  await page.goto(`${world.url}/#/pages/villageAdmin/cn/home/herdsmandetails?id=${third.id}`)
  await page.reload()
  await button(page, '拒绝').click()
  await page.locator('textarea:visible').fill('户口不在本嘎查')
  // The colleague accepts while the reason is being written. The refusal must neither replace that
  // nor look as if it had succeeded: the box closes, the page shows the acceptance, and the status
  // stays 2.
  third.status = 2
  await button(page, '确认').click()
  await expect(page.getByText('审核已通过')).toBeVisible()
  await expect(page.locator('textarea:visible')).toHaveCount(0)
  expect(third.status).toBe(2)
})

test('a village keeps what it says of itself when it could not be read', async ({ visit, world }) => {
  // Fetched anew at each call, so it also holds if the record is replaced by another object.
  const profile = () => world.local.world.villageProfiles.get(village)!
  const before = { ...profile() }
  await local(world, 'fail', { path: 'village/village/manager', code: 500, msg: '服务繁忙' })
  const page = await visit('/pages/villageAdmin/cn/home/villageInfo', { as: manager })
  await expect(page.getByText('重试')).toBeVisible()
  // The form could not be filled from the server, so saving now must not write its empty fields
  // over the profile.
  await submit(page)
  await page.getByText('重试').click()
  await page.locator('input:visible').fill('138 1111 2222')
  await submit(page)
  await sayYes(page)
  await expect(page.getByText('修改成功')).toBeVisible()
  // The number is stored without spaces and the introductions stay. A new contact in Chinese
  // leaves the Mongolian one empty, so that the two do not contradict each other.
  expect(profile()).toEqual({ ...before, contact: '13811112222', contactMn: '' })
})

test('what a village says of itself in Mongolian leaves the Chinese as it is', async ({ visit, world }) => {
  const profile = () => world.local.world.villageProfiles.get(village)!
  const before = { ...profile() }
  const page = await visit('/pages/villageAdmin/mn/home/villageInfo', { as: manager, lang: 'mn' })
  // Opens the keyboard that the page itself draws for Mongolian; its keys are found by their
  // labels.
  await page.locator('.field.lines').click()
  await page.getByLabel('phone', { exact: true }).click()
  await page.locator('.phone textarea').fill('ᠮᠠᠯᠴᠢᠳ')
  // In this order: the text is put into the field first, then the keyboard is closed.
  for (const key of ['insert', 'done']) await page.getByLabel(key, { exact: true }).click()
  await button(page, herdsman.common.submit.mn).click()
  await page.getByText(general.confirm.mn, { exact: true }).last().click()
  // The new text stands behind what the introduction already said. The Chinese fields are as they
  // were.
  await expect.poll(profile).toEqual({ ...before, contactMn: '', introductionMn: `${before.introductionMn}ᠮᠠᠯᠴᠢᠳ` })
})

test('the tabs of his home lead the manager to whom he writes, and to himself', async ({ visit }) => {
  const page = await visit('/pages/index/index?userType=villageAdmin', { as: manager })
  // Counted from 0, so `tab(2)` is the third one.
  const tab = (at: number) => page.locator('.tab:visible').nth(at).click()
  await tab(2)
  await expect(page.getByText('宝音')).toBeVisible()
  await tab(1)
  await page.getByRole('button', { name: '联系人' }).click()
  await page.getByText('草原站').click()
  await expect(page.locator('textarea:visible')).toBeVisible()
  // Going back from the chat must lead to the contacts again, not past them to the tabs.
  await page.goBack()
  await expect(page.getByText('草原站')).toBeVisible()
  await page.locator('.row:visible', { hasText: '牧民' }).first().click()
  await expect(page.getByText('总人数2000人')).toBeVisible()
})

// Opened with an account other than the manager's, the same kind of list has to show zero in all
// three counts and say that it is empty, instead of showing the people of a real village.
test('a herder who tries the register out finds nobody there', async ({ visit }) => {
  const page = await visit('/pages/herdsman/cn/my/Realname/alyadopt', { as: '13800000001' })
  await expect(page.getByText('总人数0人，已认证0人，未认证0人')).toBeVisible()
  await expect(page.getByText('暂无')).toBeVisible()
})
